import { type PointerEvent, useRef, useState } from 'react'

/** In pixels: a finger that moves less taps. */
const slack = 8

/** Props for something that floats above the pages. It can be dragged out of the way; `place` is where it was put. */
export function useDragged(onTap: () => unknown) {
  const start = useRef({ x: 0, y: 0, isDragged: false })
  const [place, setPlace] = useState<{ x: number; y: number } | null>(null)
  const handlers = {
    onPointerDown({ currentTarget, pointerId, clientX, clientY }: PointerEvent<HTMLElement>) {
      currentTarget.setPointerCapture(pointerId)
      const { offsetLeft, offsetTop } = currentTarget
      start.current = { x: clientX - offsetLeft, y: clientY - offsetTop, isDragged: false }
    },
    onPointerMove({ currentTarget, buttons, clientX, clientY }: PointerEvent<HTMLElement>) {
      if (!buttons) return
      const to = { x: clientX - start.current.x, y: clientY - start.current.y }
      const { offsetLeft, offsetTop } = currentTarget
      start.current.isDragged ||= Math.hypot(to.x - offsetLeft, to.y - offsetTop) > slack
      if (start.current.isDragged) setPlace(to)
    },
    onClick: () => void (start.current.isDragged || onTap()),
  }
  return { place, handlers }
}
