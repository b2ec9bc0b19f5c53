import { type RefCallback, useCallback, useState } from 'react'

/** Tells whether an element is on the screen, for what appears once it has scrolled away. */
export function useIsSeen(): [ref: RefCallback<HTMLElement>, isSeen: boolean] {
  const [isSeen, setSeen] = useState(true)
  const ref = useCallback((element: HTMLElement | null) => {
    if (!element) return
    // A page that slides in starts beside the screen.
    let isThere = false
    const observer = new IntersectionObserver(entries => {
      const { isIntersecting } = entries.at(-1)!
      isThere ||= isIntersecting
      if (isThere) setSeen(isIntersecting)
    })
    observer.observe(element)
    return () => observer.disconnect()
  }, [])
  return [ref, isSeen]
}
