import type { ReactNode } from 'react'
import { Items } from './Items'
import { PagedFrame, type PagedProps } from './PagedFrame'
import { SortableItems, type SortableProps } from './SortableItems'
import { CardShapes, RowShape, repeated } from './shapes'

type Show<T> = (item: T, index: number) => ReactNode

interface ListProps<T> extends PagedProps<T> {
  row: Show<T>
  /** The placeholder for a row. */
  shape?: ReactNode
}

interface GridProps<T> extends PagedProps<T> {
  card: Show<T>
  columns?: number
  /** The placeholder for a card. */
  shape?: ReactNode
}

/**
 * A column of rows. Like the grids, it scrolls with the surrounding `ScrollArea`, together with whatever else is in
 * there.
 */
export const CustomPagedListView = <T,>({ row, shape = <RowShape />, ...frame }: ListProps<T>) => (
  <PagedFrame {...frame} shapes={repeated(8, shape)}>
    <Items list={frame.list} show={row} />
  </PagedFrame>
)

/** Cards in rows of equal height. */
export const CustomPagedGridView = <T,>({ card, columns = 2, shape, ...frame }: GridProps<T>) => (
  <PagedFrame {...frame} shapes={<CardShapes columns={columns} shape={shape} />}>
    <Items list={frame.list} show={card} columns={columns} />
  </PagedFrame>
)

/** Cards in columns, each as high as its content. */
export const CustomPagedMasonryGridView = <T,>({ card, columns = 2, shape, ...frame }: GridProps<T>) => (
  <PagedFrame {...frame} shapes={<CardShapes columns={columns} shape={shape} />}>
    <Items list={frame.list} show={card} lanes={columns} />
  </PagedFrame>
)

/** Equal cells in rows. The user can put them in order. */
export const CustomPagedSortableView = <T,>({ list, empty, end, ...cells }: PagedProps<T> & SortableProps<T>) => (
  <PagedFrame
    list={list}
    empty={empty}
    end={end}
    shapes={
      cells.columns ? (
        <CardShapes columns={cells.columns} shape={<i className={`block shimmer ${cells.cellClass}`} />} />
      ) : (
        repeated(8, <RowShape square />)
      )
    }
  >
    <SortableItems list={list} {...cells} />
  </PagedFrame>
)
