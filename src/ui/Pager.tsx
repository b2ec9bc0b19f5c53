/*
 * Keeps a native scroll position and the parent's `shown` in step, in both directions. A swipe
 * reports the page nearest to view through `onShow`, and a change of `shown` from outside moves
 * the scroll position.
 */
import { observer } from 'mobx-react-lite'
import { type ReactNode, useLayoutEffect, useRef } from 'react'

interface Props<K extends string> {
  pages: readonly K[]
  shown: K
  onShow: (page: K) => void
  children: (page: K) => ReactNode
}

/** Pages side by side to swipe through. Past the last one, a swipe moves the surrounding pager, if any. */
export const Pager = observer(<K extends string>({ pages, shown, onShow, children }: Props<K>) => {
  const box = useRef<HTMLDivElement>(null)
  // `shown` must be in `pages`; otherwise this is -1 and every page is inert.
  const index = pages.indexOf(shown)
  const inView = () => Math.round(box.current!.scrollLeft / box.current!.clientWidth)

  useLayoutEffect(() => {
    // After a swipe the page is already in view, and setting the position then would break off the
    // movement.
    if (inView() !== index) box.current!.scrollLeft = index * box.current!.clientWidth
  }, [index])

  return (
    <div
      ref={box}
      onScroll={() => {
        // Changes halfway: at 200 of 390 wide, 0.51 rounds to page 1.
        const page = pages[inView()]
        if (page && page !== shown) onShow(page)
      }}
      className="flex h-full snap-x snap-mandatory overflow-x-auto overflow-y-hidden [scrollbar-width:none]"
    >
      {pages.map((page, i) => (
        <div
          key={page}
          inert={i !== index}
          className="h-full w-full shrink-0 snap-center snap-always inert:[--dots:paused]"
        >
          {children(page)}
        </div>
      ))}
    </div>
  )
})
