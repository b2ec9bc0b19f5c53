import { observer } from 'mobx-react-lite'
import { memo, type PointerEvent, type ReactNode, useLayoutEffect, useRef, useState } from 'react'
import { haptic } from '../../platform/haptic'
import { ignoreTapOfThisFinger, whenHeld } from '../press'
import { useScrollArea } from '../ScrollArea'
import { type CellSize, dragCell } from './dragCell'
import type { AnyPaged } from './PagedFrame'

export interface SortableProps<T> {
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

/** Equal cells, which can be dragged to another place after a long press. Only those near the screen are rendered. */
export const SortableItems = observer(
  ({ list, show, columns = 1, cellClass, onMove, canMove = () => true, onMoveRefused }: Props) => {
    const area = useScrollArea()
    const box = useRef<HTMLUListElement>(null)
    const [size, setSize] = useState<CellSize>()
    const [near, setNear] = useState<readonly [from: number, to: number]>([0, 1])
    const [lifted, setLifted] = useState<string | null>(null)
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
      const follow = () => {
        const top = area.getBoundingClientRect().top - box.current!.getBoundingClientRect().top
        const from = Math.max(Math.floor((top - margin) / size.height), 0)
        const to = Math.ceil((top + area.clientHeight + margin) / size.height)
        setNear(before => (from === before[0] && to === before[1] ? before : [from, to]))
      }
      follow()
      area.addEventListener('scroll', follow, { passive: true })
      return () => area.removeEventListener('scroll', follow)
    }, [size])

    // Otherwise the browser would scroll while an item is being dragged.
    useLayoutEffect(() => {
      const element = box.current!
      const hold = (event: TouchEvent) => element.querySelector('[data-lifted]') && event.preventDefault()
      if (isSortable) element.addEventListener('touchmove', hold, { passive: false })
      return () => element.removeEventListener('touchmove', hold)
    }, [isSortable])

    const move = (id: string, to: number) => {
      const from = list.items.findIndex(item => idOf(item) === id)
      if (from >= 0 && from !== to && to in list.items && canMove(list.items[to])) onMove?.(from, to)
    }

    const refuse = () => {
      haptic.medium()
      ignoreTapOfThisFinger()
      onMoveRefused?.()
    }

    const lift = (touch: PointerEvent, cell: HTMLElement, id: string) => {
      haptic.medium()
      ignoreTapOfThisFinger()
      setLifted(id)
      dragCell(touch, {
        area,
        box: box.current!,
        cell,
        size: size!,
        onOver(column, row) {
          const place = Math.max(row, 0) * columns + Math.min(Math.max(column, 0), columns - 1)
          move(id, Math.min(place, list.items.length - 1))
        },
        onEnd() {
          setLifted(null)
          haptic.selection()
        },
      })
    }

    const first = Math.min(near[0] * columns, items.length)
    return (
      <ul
        ref={box}
        className="relative select-none [-webkit-touch-callout:none]"
        style={{ height: size && Math.ceil(items.length / columns) * size.height }}
      >
        {items.slice(first, near[1] * columns).map((item, i) => {
          const [index, id] = [first + i, idOf(item)]
          const isLifted = id === lifted
          const isFree = isSortable && canMove(item)
          const place = size && `${(index % columns) * size.width}px ${Math.floor(index / columns) * size.height}px`
          return (
            <li
              key={id}
              data-lifted={isLifted || undefined}
              style={{
                width: `calc((100% - ${((columns - 1) * gap) / 16}rem) / ${columns})`,
                translate: isLifted ? 'var(--lifted)' : place,
              }}
              onPointerDown={event => {
                const { currentTarget } = event
                if (!isSortable || event.button !== 0) return
                whenHeld(event, () => (isFree ? lift(event, currentTarget, id) : refuse()))
              }}
              // Some phones would open a menu for the picture.
              onContextMenu={event => isSortable && event.preventDefault()}
              className={`absolute top-0 left-0 transition-[translate] data-lifted:z-1 data-lifted:transition-none ${cellClass}`}
            >
              <div className={`size-full transition ${isLifted ? 'scale-104 shadow-float' : ''}`}>
                <Content item={item} show={show} />
              </div>
            </li>
          )
        })}
      </ul>
    )
  },
)

/** Isn't rendered again while the cells change places. */
const Content = memo(({ item, show }: { item: unknown; show: Props['show'] }) => show(item))
