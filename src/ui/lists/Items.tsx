/*
 * Lays a list out in independent lanes, each a NearRows with its own RowHeights, and splits each
 * row into cells. Scroll position and row heights are handed to the list through `leave` and read
 * back from `left` at the next mount. One ref tells new cells whether the list is moving, so that
 * cards mounted during scrolling first reserve their height and fill in later through `inTurn`.
 */
import { observer } from 'mobx-react-lite'
import { type ReactNode, type RefObject, startTransition, useEffect, useLayoutEffect, useRef, useState } from 'react'
import { useScrollArea } from '../ScrollArea'
import { inTurn } from './inTurn'
import { NearRows } from './NearRows'
import type { AnyPaged } from './PagedFrame'
import { RowHeights } from './RowHeights'

interface Props {
  list: AnyPaged['list']
  // biome-ignore lint/suspicious/noExplicitAny: it shows what its list holds
  show: (item: any, index: number) => ReactNode
  /** The number of items in a row. */
  columns?: number
  /** The number of independent columns. */
  lanes?: number
}

/** In milliseconds. Saving the position waits until scrolling has stopped. */
const restAfter = 500

/** Renders only the rows near the screen. */
export const Items = observer(({ list, show, columns = 1, lanes = 1 }: Props) => {
  const area = useScrollArea()
  const isMoving = useRef(false)
  const [heights] = useState(() => Array.from({ length: lanes }, (_, lane) => new RowHeights(list.left?.heights[lane])))

  useLayoutEffect(() => {
    const before = list.left?.at
    let rest: ReturnType<typeof setTimeout> | undefined
    const leave = () => list.leave({ at: area.scrollTop, heights: heights.map(lane => lane.all) })
    const leaveSoon = () => {
      // Restoring the saved position also fires a scroll event. It ends at `before`, so it doesn't
      // count as movement and the first cards are rendered without waiting.
      isMoving.current = area.scrollTop !== before
      clearTimeout(rest)
      rest = setTimeout(() => {
        isMoving.current = false
        leave()
      }, restAfter)
    }
    area.addEventListener('scroll', leaveSoon, { passive: true })
    // A hidden page may be ended without the cleanup below ever running, so the position is saved
    // at this point too.
    document.addEventListener('visibilitychange', leave)
    return () => {
      // Without this, a pending timer would save again after unmounting, when the area may show
      // something else.
      clearTimeout(rest)
      area.removeEventListener('scroll', leaveSoon)
      document.removeEventListener('visibilitychange', leave)
      leave()
    }
  }, [])

  return (
    <div className={lanes > 1 ? 'flex gap-8' : ''}>
      {heights.map((heights, lane) => (
        <div key={lane} className="min-w-0 flex-1">
          <NearRows
            count={Math.ceil((list.items.length - lane) / lanes / columns)}
            heights={heights}
            at={list.left?.at}
            canWait={columns * lanes > 1}
          >
            {row => {
              // Lanes take items in turn: with 2 lanes and 1 column, row 3 of lane 1 starts at 3 *
              // 1 * 2 + 1 = 7.
              const first = row * columns * lanes + lane
              const key = list.id?.(list.items[first]) ?? first
              return <Row key={key} {...{ list, show, columns, lanes, heights, row, first, isMoving }} />
            }}
          </NearRows>
        </div>
      ))}
    </div>
  )
})

interface RowProps extends Props {
  heights: RowHeights
  row: number
  /** The index of its first item. */
  first: number
  isMoving: RefObject<boolean>
}

/** Items side by side. */
const Row = observer(({ list, show, columns = 1, lanes = 1, heights, row, first, isMoving }: RowProps) => {
  const areCards = columns * lanes > 1
  return (
    <div className="flex gap-8">
      {Array.from({ length: columns }, (_, column) => {
        const index = first + column * lanes
        // The last row may be short. Its spare cells stay empty but keep their width, so the
        // others don't stretch.
        const isThere = index < list.items.length
        const item = list.items[index]
        const room = () => (areCards && isMoving.current ? heights.of(row) : null)
        return (
          <Cell key={(isThere && list.id?.(item)) || index} room={room}>
            {() => isThere && <div className={areCards ? 'h-full pb-8' : ''}>{show(item, index)}</div>}
          </Cell>
        )
      })}
    </div>
  )
})

interface CellProps {
  /** While the list scrolls, new cards are rendered one after the other. Until its turn, a cell reserves its height. */
  room: () => number | null
  children: () => ReactNode
}

const Cell = observer(({ room, children }: CellProps) => {
  // `room` is called only at mounting, so a cell that is already filled never becomes empty when
  // scrolling starts.
  const [height, setHeight] = useState(room)
  // The cleanup takes a cell that leaves the page out of the queue.
  useEffect(() => (height ? inTurn(() => startTransition(() => setHeight(null))) : undefined), [])
  return (
    <div className="min-w-0 flex-1" style={{ height: height ?? undefined }}>
      {!height && children()}
    </div>
  )
})
