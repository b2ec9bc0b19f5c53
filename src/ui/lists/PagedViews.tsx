import { observer } from 'mobx-react-lite'
import { type ReactNode, type RefObject, useEffect, useLayoutEffect, useRef, useState } from 'react'
import { Virtualizer, type VirtualizerHandle } from 'virtua'
import { useScrollArea } from '../ScrollArea'
import { type AnyPaged, PagedFrame, type PagedProps } from './PagedFrame'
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

interface ItemsProps {
  list: AnyPaged['list']
  // biome-ignore lint/suspicious/noExplicitAny: it shows what its list holds
  show: Show<any>
  /** How many stand in a row. */
  columns?: number
  /** How many columns scroll beside each other, each with rows of its own. */
  lanes?: number
}

/** In milliseconds: scrolling rests, so that keeping its place holds nothing up. */
const restAfter = 500

/** Only what is in sight is in the page. */
const Items = observer(({ list, show, columns = 1, lanes = 1 }: ItemsProps) => {
  const { items } = list
  const box = useRef<HTMLDivElement>(null)
  const area = useScrollArea()
  const scroller = useRef(area)
  const above = useHeightAbove(box)
  const handles = useRef<(VirtualizerHandle | null)[]>([])
  const [left] = useState(list.left)

  useLayoutEffect(() => {
    if (left) area.scrollTop = left.at
    let rest: ReturnType<typeof setTimeout> | undefined
    const leave = () => list.leave({ at: area.scrollTop, sizes: handles.current.map(handle => handle!.cache) })
    const leaveSoon = () => {
      clearTimeout(rest)
      rest = setTimeout(leave, restAfter)
    }
    area.addEventListener('scroll', leaveSoon, { passive: true })
    document.addEventListener('visibilitychange', leave)
    return () => {
      clearTimeout(rest)
      area.removeEventListener('scroll', leaveSoon)
      document.removeEventListener('visibilitychange', leave)
      leave()
    }
  }, [])

  return (
    <div ref={box} className="flex gap-8">
      {Array.from({ length: lanes }, (_, lane) => (
        <div key={lane} className="min-w-0 flex-1">
          <Virtualizer
            ref={handle => {
              handles.current[lane] = handle
            }}
            scrollRef={scroller}
            startMargin={above}
            cache={left?.sizes[lane]}
            data={{ length: Math.ceil((items.length - lane) / lanes / columns) }}
          >
            {(_, row) => {
              const first = row * columns * lanes + lane
              return <Row key={list.id?.(items[first]) ?? first} {...{ list, show, columns, lanes, first }} />
            }}
          </Virtualizer>
        </div>
      ))}
    </div>
  )
})

/** Those that stand beside each other, from the place of the first one on. */
const Row = observer(({ list, show, columns = 1, lanes = 1, first }: ItemsProps & { first: number }) => (
  <div className={columns * lanes > 1 ? 'flex gap-8 pb-8' : undefined}>
    {Array.from({ length: columns }, (_, column) => {
      const index = first + column * lanes
      const isThere = index < list.items.length
      const item = list.items[index]
      return (
        <div key={(isThere && list.id?.(item)) || index} className="min-w-0 flex-1">
          {isThere && show(item, index)}
        </div>
      )
    })}
  </div>
))

/** How high what stands above the list in its `ScrollArea` is: the list must know where it begins. */
function useHeightAbove(box: RefObject<HTMLElement | null>): number {
  const area = useScrollArea()
  const [height, setHeight] = useState(0)
  useEffect(() => {
    const measure = () => {
      let sum = 0
      for (let element = box.current; element && element !== area; ) {
        sum += element.offsetTop
        element = element.offsetParent as HTMLElement | null
      }
      setHeight(sum)
    }
    const observer = new ResizeObserver(measure)
    for (const content of area.children) observer.observe(content)
    return () => observer.disconnect()
  }, [])
  return height
}
