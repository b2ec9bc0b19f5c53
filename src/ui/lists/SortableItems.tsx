import { observer } from 'mobx-react-lite'
import { memo, type PointerEvent, type ReactNode, startTransition, useLayoutEffect, useRef, useState } from 'react'
import { haptic } from '../../platform/haptic'
import { ignoreTapOfThisFinger, whenHeld } from '../press'
import { useScrollArea } from '../ScrollArea'
import { type CellSize, dragCell } from './dragCell'
import type { AnyPaged } from './PagedFrame'
import type { Range } from './RowHeights'

export interface SortableProps<T> {
  /** What nobody needs while something is dragged should be `in-data-sorting:hidden`: the list then moves more smoothly. */
  show: (item: T) => ReactNode
  columns?: number
  /** Gives a cell its height, which is the same for all. */
  cellClass: string
  /** Moves an item. Without it, everything stays in its place. */
  onMove?: (from: number, to: number) => void
  /** Returns `false` for items that stay in their place. */
  canMove?: (item: T) => boolean
  /** The user wants to move one of those. */
  onMoveRefused?: () => unknown
}

// biome-ignore lint/suspicious/noExplicitAny: what its list holds is the concern of `show`
type Props = SortableProps<any> & Pick<AnyPaged, 'list'>

/** In design units. */
const gap = 2
/** In pixels: how far beyond the screen cells are rendered. */
const margin = 600

/**
 * Equal cells, which can be dragged to another place after a long press. Only those near the screen are rendered. The
 * list itself changes when the finger lets go, so that a phone has little to do until then.
 */
export const SortableItems = observer(
  ({ list, show, columns = 1, cellClass, onMove, canMove = () => true, onMoveRefused }: Props) => {
    const area = useScrollArea()
    const box = useRef<HTMLUListElement>(null)
    const [size, setSize] = useState<CellSize>()
    /** The cells near the screen, and those that are rendered, which follow. */
    const [wanted, setWanted] = useState<Range>()
    const [near, setNear] = useState<Range>()
    /** What is being dragged, and the place that it is over. */
    const [lifted, setLifted] = useState<{ id: string; over: number } | null>(null)
    const { items } = list
    const idOf = list.id!
    const isSortable = onMove !== undefined

    useLayoutEffect(() => {
      const unit = () => Number.parseFloat(getComputedStyle(document.documentElement).fontSize) / 16
      const measure = () => {
        const cell = box.current!.firstElementChild as HTMLElement | null
        if (cell) setSize({ width: cell.offsetWidth + gap * unit(), height: cell.offsetHeight + gap * unit() })
      }
      measure()
      const observer = new ResizeObserver(measure)
      observer.observe(box.current!)
      return () => observer.disconnect()
    }, [])

    useLayoutEffect(() => {
      if (!size) return
      const look = () => {
        const top = area.getBoundingClientRect().top - box.current!.getBoundingClientRect().top
        const from = Math.max(Math.floor((top - margin) / size.height), 0)
        const to = Math.ceil((top + area.clientHeight + margin) / size.height)
        const next: Range = [from * columns, to * columns]
        setWanted(wanted => (wanted && isSame(wanted, next) ? wanted : next))
      }
      look()
      area.addEventListener('scroll', look, { passive: true })
      return () => area.removeEventListener('scroll', look)
    }, [size])

    useLayoutEffect(() => {
      if (!near || !wanted) return setNear(wanted)
      if (isSame(near, wanted)) return
      const frame = requestAnimationFrame(() => startTransition(() => setNear(towards(near, wanted))))
      return () => cancelAnimationFrame(frame)
    }, [near, wanted])

    // Otherwise the browser would scroll while an item is being dragged.
    useLayoutEffect(() => {
      const element = box.current!
      const hold = (event: TouchEvent) => element.querySelector('[data-lifted]') && event.preventDefault()
      if (isSortable) element.addEventListener('touchmove', hold, { passive: false })
      return () => element.removeEventListener('touchmove', hold)
    }, [isSortable])

    const placeOf = (id: string) => list.items.findIndex(item => idOf(item) === id)

    const lift = (touch: PointerEvent, cell: HTMLElement, id: string) => {
      haptic.medium()
      ignoreTapOfThisFinger()
      let over = placeOf(id)
      setLifted({ id, over })
      dragCell(touch, {
        area,
        box: box.current!,
        cell,
        size: size!,
        onOver(column, row) {
          const place = Math.max(row, 0) * columns + Math.min(Math.max(column, 0), columns - 1)
          const next = Math.min(place, list.items.length - 1)
          if (next === over || !canMove(list.items[next])) return
          over = next
          setLifted({ id, over })
        },
        onEnd() {
          const from = placeOf(id)
          setLifted(null)
          if (from >= 0 && from !== over) onMove!(from, over)
          haptic.selection()
        },
      })
    }

    const hold = (event: PointerEvent<HTMLElement>, item: unknown) => {
      const { currentTarget } = event
      if (!isSortable || event.button !== 0) return
      whenHeld(event, () => {
        if (canMove(item)) return lift(event, currentTarget, idOf(item))
        haptic.medium()
        ignoreTapOfThisFinger()
        onMoveRefused?.()
      })
    }
    const latestHold = useRef(hold)
    latestHold.current = hold
    const [onHold] = useState(
      () => (event: PointerEvent<HTMLElement>, item: unknown) => latestHold.current(event, item),
    )

    const from = lifted ? placeOf(lifted.id) : -1
    /** The others make room. */
    const placeFor = (index: number) => {
      if (!lifted || from < 0) return index
      if (index === from) return lifted.over
      if (from < index && index <= lifted.over) return index - 1
      return lifted.over <= index && index < from ? index + 1 : index
    }
    const [first, end] = near ?? [0, 1]
    const shown = items.slice(first, end).map((_, i) => first + i)
    // The finger may have carried it far away from its place.
    if (from >= 0 && !shown.includes(from)) shown[from < first ? 'unshift' : 'push'](from)
    return (
      <ul
        ref={box}
        data-sorting={lifted !== null || undefined}
        className="relative select-none [-webkit-touch-callout:none]"
        style={{ height: size && Math.ceil(items.length / columns) * size.height }}
      >
        {shown.map(index => {
          const place = placeFor(index)
          return (
            <Cell
              key={idOf(items[index])}
              item={items[index]}
              show={show}
              isLifted={index === from}
              x={size && (place % columns) * size.width}
              y={size && Math.floor(place / columns) * size.height}
              width={`calc((100% - ${((columns - 1) * gap) / 16}rem) / ${columns})`}
              onHold={onHold}
              className={cellClass}
            />
          )
        })}
      </ul>
    )
  },
)

const isSame = (one: Range, other: Range) => one[0] === other[0] && one[1] === other[1]

/** The next cells to render on the way to those that are wanted: one by one, unless the list scrolls fast. */
const towards = ([from, to]: Range, wanted: Range): Range => {
  const isFar = wanted[0] > to || wanted[1] < from
  const some = (missing: number) => Math.ceil(missing / 4)
  return isFar
    ? wanted
    : [Math.max(wanted[0], from - some(from - wanted[0])), Math.min(wanted[1], to + some(wanted[1] - to))]
}

interface CellProps extends Pick<Props, 'show'> {
  item: unknown
  isLifted: boolean
  /** In pixels. */
  x: number | undefined
  y: number | undefined
  width: string
  onHold: (event: PointerEvent<HTMLElement>, item: unknown) => void
  className: string
}

/** Is only rendered again when it changes its place. */
const Cell = memo(({ item, show, isLifted, x, y, width, onHold, className }: CellProps) => (
  <li
    data-lifted={isLifted || undefined}
    style={{ width, left: x, top: y }}
    onPointerDown={event => onHold(event, item)}
    // Some phones would open a menu for the picture.
    onContextMenu={event => event.preventDefault()}
    className={`absolute contain-layout contain-size transition-[left,top] data-lifted:z-1 data-lifted:transition-none data-lifted:will-change-transform ${className}`}
  >
    <div className={`size-full transition ${isLifted ? 'scale-104 shadow-float' : ''}`}>
      <Content item={item} show={show} />
    </div>
  </li>
))

/** Isn't rendered again while the cells change places. */
const Content = memo(({ item, show }: { item: unknown; show: Props['show'] }) => show(item))
