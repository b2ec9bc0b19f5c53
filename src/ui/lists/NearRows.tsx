import { type ReactElement, type ReactNode, useLayoutEffect, useRef, useState } from 'react'
import { useScrollArea } from '../ScrollArea'
import { type Range, RowHeights } from './RowHeights'

interface Props {
  count: number
  /** Heights that are known from before. */
  heights?: RowHeights
  /** The initial scroll position. */
  at?: number
  /** Renders a row. Its key should identify the content. */
  children: (row: number) => ReactElement
}

/** A column of rows, each in a box of its own. Only those near the screen are rendered. */
export function NearRows({ count, heights: before, at, children }: Props) {
  const box = useRef<HTMLDivElement>(null)
  const area = useScrollArea()
  const [heights] = useState(() => before ?? new RowHeights())
  const [near, setNear] = useState<Range>([0, 0])

  useLayoutEffect(() => {
    if (at) area.scrollTop = at
    const follow = () => {
      const scrolled = area.getBoundingClientRect().top - box.current!.getBoundingClientRect().top
      const next = heights.near(scrolled, area.clientHeight)
      setNear(near => (near[0] === next[0] && near[1] === next[1] ? near : next))
    }
    follow()
    area.addEventListener('scroll', follow, { passive: true })
    const observer = new ResizeObserver(follow)
    observer.observe(area)
    return () => {
      area.removeEventListener('scroll', follow)
      observer.disconnect()
    }
  }, [])

  const from = Math.min(near[0], count)
  const to = Math.min(near[1], count)
  return (
    <div ref={box} style={{ paddingTop: heights.sum(0, from), paddingBottom: heights.sum(to, count) }}>
      {Array.from({ length: to - from }, (_, i) => {
        const row = children(from + i)
        return (
          <NearRow key={row.key} heights={heights} row={from + i}>
            {row}
          </NearRow>
        )
      })}
    </div>
  )
}

function NearRow({ heights, row, children }: { heights: RowHeights; row: number; children: ReactNode }) {
  const box = useRef<HTMLDivElement>(null)
  useLayoutEffect(() => heights.watch(box.current!, row), [row])
  return (
    <div ref={box} className="relative contain-layout">
      {children}
    </div>
  )
}
