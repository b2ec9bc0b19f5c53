import { type RefObject, useLayoutEffect, useRef } from 'react'

/** Animates the box to its new height. Call the returned function before the change. */
export function useGlide(box: RefObject<HTMLElement | null>, open: boolean): () => void {
  const before = useRef(0)
  useLayoutEffect(() => {
    if (!before.current || matchMedia('(prefers-reduced-motion: reduce)').matches) return
    const heights = [before.current, box.current!.offsetHeight]
    box.current!.animate({ height: heights.map(height => `${height}px`) }, { duration: 200, easing: 'ease-out' })
  }, [open])
  return () => {
    before.current = box.current!.offsetHeight
  }
}
