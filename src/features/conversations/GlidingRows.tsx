import { type ReactNode, type RefObject, useEffect, useLayoutEffect, useRef, useState } from 'react'
import { NearRows, useScrollArea } from '../../ui'

interface Props {
  /** In display order. */
  ids: readonly string[]
  /** All rows must have the same height. */
  row: (id: string) => ReactNode
}

/**
 * Rows that glide to their new places when the order changes. They stay put while the user touches or scrolls the list,
 * and whatever the user is reading keeps its place on the screen.
 */
export function GlidingRows({ ids, row }: Props) {
  const area = useScrollArea()
  const box = useRef<HTMLDivElement>(null)
  const shown = useWhenAtRest(ids, area)
  useMovedRows(shown, area, box)
  return (
    <div ref={box}>
      <NearRows count={shown.length}>
        {place => (
          <div key={shown[place]} data-id={shown[place]}>
            {row(shown[place]!)}
          </div>
        )}
      </NearRows>
    </div>
  )
}

/** In milliseconds: the list counts as still after this time. */
const rest = 150

function useWhenAtRest<T>(value: T, area: HTMLElement): T {
  const [isAtRest, setAtRest] = useState(true)
  const shown = useRef(value)
  useEffect(() => {
    const end = new AbortController()
    const options = { signal: end.signal, passive: true }
    let isTouched = false
    let timer: ReturnType<typeof setTimeout> | undefined
    const moved = () => {
      setAtRest(false)
      clearTimeout(timer)
      if (!isTouched) timer = setTimeout(setAtRest, rest, true)
    }
    const touch = () => {
      isTouched = true
      moved()
    }
    const letGo = () => {
      if (isTouched) {
        isTouched = false
        moved()
      }
    }
    area.addEventListener('scroll', moved, options)
    area.addEventListener('pointerdown', touch, options)
    // The finger may have left the list by then.
    for (const type of ['pointerup', 'pointercancel']) window.addEventListener(type, letGo, options)
    return () => {
      clearTimeout(timer)
      end.abort()
    }
  }, [area])
  if (isAtRest) shown.current = value
  return shown.current
}

function useMovedRows(ids: readonly string[], area: HTMLElement, box: RefObject<HTMLElement | null>) {
  const former = useRef(ids)
  useLayoutEffect(() => {
    const before = placesOf(former.current)
    const after = placesOf(ids)
    const rows = [...box.current!.querySelectorAll<HTMLElement>('[data-id]')]
    const height = rows[0]?.offsetHeight
    const firstInSight = height ? Math.floor(area.scrollTop / height) : 0
    const neighbours = former.current.slice(firstInSight, firstInSight + 3)
    former.current = ids
    if (!height || before.size === 0) return

    // Use the median, so that a single row that moves away doesn't take its neighbours along.
    const ways = neighbours.flatMap(id => (after.has(id) ? after.get(id)! - before.get(id)! : [])).sort((a, b) => a - b)
    const scrolled = firstInSight > 0 ? (ways[ways.length >> 1] ?? 0) : 0
    if (scrolled) area.scrollTop += scrolled * height

    const farthest = Math.ceil(area.clientHeight / height)
    for (const { dataset, parentElement } of rows) {
      const id = dataset.id!
      // Each row is wrapped in an element that the list positions.
      const place = parentElement!
      const way = before.has(id) ? before.get(id)! + scrolled - after.get(id)! : 0
      if (!before.has(id)) place.animate({ opacity: [0, 1] }, motion)
      else if (way && !matchMedia('(prefers-reduced-motion)').matches) {
        const from = Math.max(-farthest, Math.min(farthest, way))
        // Rows that move far pass over the others.
        const zIndex = Math.abs(way) > 1 ? 1 : 0
        place.animate({ translate: [`0 ${from * height}px`, '0 0'], zIndex: [zIndex, zIndex] }, motion)
      }
    }
  }, [ids])
}

const placesOf = (ids: readonly string[]) => new Map(ids.map((id, place) => [id, place]))
const motion = { duration: 300, easing: 'cubic-bezier(0.2, 0.7, 0.2, 1)' }
