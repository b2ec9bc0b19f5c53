import { type ReactElement, type ReactNode, useLayoutEffect, useRef, useState } from 'react'
import { flushSync } from 'react-dom'
import { useScrollArea } from '../ScrollArea'
import { type Range, RowHeights } from './RowHeights'

interface Props {
  count: number
  /** Heights that are known from before. */
  heights?: RowHeights
  /** The initial scroll position. */
  at?: number
  /** New rows are empty at first, so they don't have to be there before the next frame. */
  canWait?: boolean
  /** Renders a row. Its key should identify the content. */
  children: (row: number) => ReactElement
}

/** A column of rows, each in a box of its own. Only those near the screen are rendered. */
export function NearRows({ count, heights: before, at, canWait, children }: Props) {
  const box = useRef<HTMLDivElement>(null)
  const area = useScrollArea()
  const [heights] = useState(() => before ?? new RowHeights())
  const [near, setNear] = useState<Range>([0, 0])
  const shown = useRef(near)
  useLayoutEffect(() => {
    shown.current = near
  }, [near])

  useLayoutEffect(() => {
    if (at) area.scrollTop = at
    const follow = (scroll?: Event) => {
      const top = area.getBoundingClientRect().top - box.current!.getBoundingClientRect().top
      const next = heights.near(top, area.clientHeight)
      const [from, to] = shown.current
      if (from === next[0] && to === next[1]) return
      const isMissing = top < heights.sum(0, from) || top + area.clientHeight > heights.sum(0, to)
      // Rows that are already in view can't wait for the next frame.
      if (scroll && isMissing && !canWait) flushSync(() => setNear(next))
      else setNear(next)
    }
    follow()
    area.addEventListener('scroll', follow, { passive: true })
    const observer = new ResizeObserver(() => follow())
    observer.observe(area)
    // When a row shrinks, more rows may be needed.
    observer.observe(box.current!)
    return () => {
      area.removeEventListener('scroll', follow)
      observer.disconnect()
    }
  }, [])

  const from = Math.min(near[0], count)
  const to = Math.min(near[1], count)
  return (
    <div ref={box}>
      <Room height={heights.sum(0, from)} />
      {Array.from({ length: to - from }, (_, i) => {
        const row = children(from + i)
        return (
          <NearRow key={row.key} heights={heights} row={from + i}>
            {row}
          </NearRow>
        )
      })}
      <Room height={heights.sum(to, count)} />
    </div>
  )
}

/** Stands in for rows that are not rendered. Scroll anchoring keeps the others in place when its height was wrong. */
const Room = ({ height }: { height: number }) => <div style={{ height, overflowAnchor: 'none' }} />

function NearRow({ heights, row, children }: { heights: RowHeights; row: number; children: ReactNode }) {
  const box = useRef<HTMLDivElement>(null)
  useLayoutEffect(() => heights.watch(box.current!, row), [row])
  return (
    <div ref={box} className="relative contain-layout">
      {children}
    </div>
  )
}
