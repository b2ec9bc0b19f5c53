import type { ReactNode } from 'react'
import { Items } from './Items'
import { PagedFrame, type PagedProps } from './PagedFrame'
import { CardShapes, RowShape, repeated } from './shapes'

type Show<T> = (item: T, index: number) => ReactNode

interface ListProps<T> extends PagedProps<T> {
  row: Show<T>
  /** The shape of a row that is still to come. */
  shape?: ReactNode
}

interface GridProps<T> extends PagedProps<T> {
  card: Show<T>
  columns?: number
  /** The shape of a card that is still to come. */
  shape?: ReactNode
}

/** Rows below each other. Like the grids, it scrolls with the `ScrollArea` around it, whatever else stands in there. */
export const CustomPagedListView = <T,>({ row, shape = <RowShape />, ...frame }: ListProps<T>) => (
  <PagedFrame {...frame} shapes={repeated(8, shape)}>
    <Items list={frame.list} show={row} />
  </PagedFrame>
)

/** Cards in rows: they are equally high. */
export const CustomPagedGridView = <T,>({ card, columns = 2, shape, ...frame }: GridProps<T>) => (
  <PagedFrame {...frame} shapes={<CardShapes columns={columns} shape={shape} />}>
    <Items list={frame.list} show={card} columns={columns} />
  </PagedFrame>
)

/** Cards in columns, each as high as it needs to be. */
export const CustomPagedMasonryGridView = <T,>({ card, columns = 2, shape, ...frame }: GridProps<T>) => (
  <PagedFrame {...frame} shapes={<CardShapes columns={columns} shape={shape} />}>
    <Items list={frame.list} show={card} lanes={columns} />
  </PagedFrame>
)
