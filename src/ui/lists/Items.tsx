import { observer } from 'mobx-react-lite'
import { type ReactNode, type RefObject, startTransition, useEffect, useLayoutEffect, useRef, useState } from 'react'
import { Virtualizer, type VirtualizerHandle } from 'virtua'
import { useScrollArea } from '../ScrollArea'
import { inTurn } from './inTurn'
import type { AnyPaged } from './PagedFrame'

interface Props {
  list: AnyPaged['list']
  // biome-ignore lint/suspicious/noExplicitAny: it shows what its list holds
  show: (item: any, index: number) => ReactNode
  /** How many stand in a row. */
  columns?: number
  /** How many columns scroll beside each other, each with rows of its own. */
  lanes?: number
}

/** In milliseconds: scrolling rests, so that keeping its place holds nothing up. */
const restAfter = 500
/** In pixels: so far ahead, rows make ready to come into sight. */
const ahead = 600

/** Only what is in sight is in the page. */
export const Items = observer(({ list, show, columns = 1, lanes = 1 }: Props) => {
  const { items } = list
  const box = useRef<HTMLDivElement>(null)
  const area = useScrollArea()
  const scroller = useRef(area)
  const above = useHeightAbove(box)
  const handles = useRef<(VirtualizerHandle | null)[]>([])
  const [left] = useState(list.left)
  const isMoving = useRef(false)

  useLayoutEffect(() => {
    if (left) area.scrollTop = left.at
    let rest: ReturnType<typeof setTimeout> | undefined
    const leave = () => list.leave({ at: area.scrollTop, sizes: handles.current.map(handle => handle!.cache) })
    const leaveSoon = () => {
      isMoving.current = area.scrollTop !== left?.at
      clearTimeout(rest)
      rest = setTimeout(() => {
        isMoving.current = false
        leave()
      }, restAfter)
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

  const [heightAhead] = useState(() => (first: number) => {
    const row = Math.floor(first / lanes / columns)
    return isMoving.current ? handles.current[first % lanes]!.getItemSize(row) : null
  })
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
            bufferSize={ahead}
            data={{ length: Math.ceil((items.length - lane) / lanes / columns) }}
          >
            {(_, row) => {
              const first = row * columns * lanes + lane
              return (
                <Row key={list.id?.(items[first]) ?? first} {...{ list, show, columns, lanes, first, heightAhead }} />
              )
            }}
          </Virtualizer>
        </div>
      ))}
    </div>
  )
})

interface RowProps extends Props {
  /** The place of its first item. */
  first: number
  /** While the list is scrolled, what comes into the page takes turns: until then a row keeps so much room. */
  heightAhead: (first: number) => number | null
}

/** Those that stand beside each other. */
const Row = observer(({ list, show, columns = 1, lanes = 1, first, heightAhead }: RowProps) => (
  <div className="flex gap-8">
    {Array.from({ length: columns }, (_, column) => {
      const index = first + column * lanes
      const isThere = index < list.items.length
      const item = list.items[index]
      return (
        <Cell key={(isThere && list.id?.(item)) || index} heightAhead={() => heightAhead(first)}>
          {() => isThere && <div className={columns * lanes > 1 ? 'h-full pb-8' : ''}>{show(item, index)}</div>}
        </Cell>
      )
    })}
  </div>
))

interface CellProps {
  heightAhead: () => number | null
  children: () => ReactNode
}

const Cell = observer(({ heightAhead, children }: CellProps) => {
  const [height, setHeight] = useState(heightAhead)
  useEffect(() => (height ? inTurn(() => startTransition(() => setHeight(null))) : undefined), [])
  return (
    <div className="min-w-0 flex-1" style={{ height: height ?? undefined }}>
      {!height && children()}
    </div>
  )
})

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
