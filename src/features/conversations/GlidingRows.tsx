import { type ReactNode, type RefObject, useEffect, useLayoutEffect, useRef, useState } from 'react'
import { Virtualizer } from 'virtua'
import { useScrollArea } from '../../ui'

interface Props {
  /** In order. */
  ids: readonly string[]
  /** Rows are equally high. */
  row: (id: string) => ReactNode
}

/**
 * Rows that glide to their new places when their order changes. Under a finger, and while the list moves, they keep their
 * places; what the user reads further down stays where it is.
 */
export function GlidingRows({ ids, row }: Props) {
  const area = useScrollArea()
  const scroller = useRef(area)
  const box = useRef<HTMLDivElement>(null)
  const shown = useWhenAtRest(ids, area)
  useGlide(shown, area, box)
  return (
    <div ref={box}>
      <Virtualizer scrollRef={scroller} data={shown}>
        {id => (
          <div key={id} data-id={id} className="relative">
            {row(id)}
          </div>
        )}
      </Virtualizer>
    </div>
  )
}

/** In milliseconds: how long after a touch or a movement the list is at rest. */
const rest = 150

function useWhenAtRest<T>(value: T, area: HTMLElement): T {
  const [moving, setMoving] = useState(false)
  const shown = useRef(value)
  useEffect(() => {
    let touched = false
    let timer: ReturnType<typeof setTimeout> | undefined
    const end = new AbortController()
    const on = (type: string, isTouched?: boolean) =>
      area.addEventListener(
        type,
        () => {
          touched = isTouched ?? touched
          clearTimeout(timer)
          if (!touched) timer = setTimeout(setMoving, rest, false)
          setMoving(true)
        },
        { signal: end.signal, passive: true },
      )
    for (const type of ['touchstart', 'mousedown']) on(type, true)
    for (const type of ['touchend', 'touchcancel', 'mouseup', 'mouseleave']) on(type, false)
    on('scroll')
    return () => {
      clearTimeout(timer)
      end.abort()
    }
  }, [area])
  if (!moving) shown.current = value
  return shown.current
}

function useGlide(ids: readonly string[], area: HTMLElement, box: RefObject<HTMLElement | null>) {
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

    // One row that has left its neighbours does not take the others along.
    const ways = neighbours.flatMap(id => (after.has(id) ? after.get(id)! - before.get(id)! : [])).sort((a, b) => a - b)
    const scrolled = firstInSight > 0 ? (ways[ways.length >> 1] ?? 0) : 0
    if (scrolled) area.scrollTop += scrolled * height

    const farthest = Math.ceil(area.clientHeight / height)
    for (const element of rows) {
      const id = element.dataset.id!
      const way = before.has(id) ? before.get(id)! + scrolled - after.get(id)! : 0
      if (!before.has(id)) element.animate({ opacity: [0, 1] }, motion)
      else if (way && !matchMedia('(prefers-reduced-motion)').matches) {
        const from = Math.max(-farthest, Math.min(farthest, way))
        // Whoever moves up passes over the others.
        const zIndex = way > 0 ? 1 : 0
        element.animate({ translate: [`0 ${from * height}px`, '0 0'], zIndex: [zIndex, zIndex] }, motion)
      }
    }
  }, [ids])
}

const placesOf = (ids: readonly string[]) => new Map(ids.map((id, place) => [id, place]))
const motion = { duration: 300, easing: 'cubic-bezier(0.2, 0.7, 0.2, 1)' }
