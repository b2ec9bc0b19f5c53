import { createContext, type ReactNode, useContext, useEffect, useRef, useState } from 'react'
import { followFinger, isScrolled } from '../common/followFinger'
import { tabTappedAgain } from '../navigation'
import { Dots } from './Dots'
import { toast } from './layers/Overlays'

const AreaContext = createContext<HTMLElement | null>(null)

/** The element that scrolls around a component. */
export function useScrollArea(): HTMLElement {
  const area = useContext(AreaContext)
  if (!area) throw new Error('This component must be inside a ScrollArea')
  return area
}

/** Calls `run` when the user taps the tab on which they see this area. Returns a function that stops it. */
function whenTabTapped(area: HTMLElement, run: () => unknown): () => void {
  const gone = new AbortController()
  tabTappedAgain.on(() => void (area.closest('[inert]') || run()), gone.signal)
  return () => gone.abort()
}

interface Props {
  /** Called when the user pulls the content down, or taps their tab again. `false` means that it failed. */
  onRefresh?: () => Promise<unknown>
  /** For the scrolling content. */
  className?: string
  children: ReactNode
}

/** A scrolling container, usually everything below the top bar. */
export function ScrollArea({ onRefresh, className = '', children }: Props) {
  const [area, setArea] = useState<HTMLElement | null>(null)
  useEffect(() => (area ? whenTabTapped(area, () => area.scrollTo({ top: 0, behavior: 'smooth' })) : undefined), [area])
  return (
    <div ref={setArea} className="relative h-full overflow-x-hidden overflow-y-auto overscroll-y-contain">
      {area && (
        <AreaContext value={area}>
          {onRefresh ? (
            <PullToRefresh onRefresh={onRefresh} className={className}>
              {children}
            </PullToRefresh>
          ) : (
            <div className={className}>{children}</div>
          )}
        </AreaContext>
      )}
    </div>
  )
}

function PullToRefresh({ onRefresh, className, children }: Props & { onRefresh: () => Promise<unknown> }) {
  const area = useScrollArea()
  const signRef = useRef<HTMLDivElement>(null)
  const contentRef = useRef<HTMLDivElement>(null)
  const refresh = useRef(onRefresh)
  refresh.current = onRefresh
  const [refreshing, setRefreshing] = useState(false)

  useEffect(() => {
    if (refreshing) return
    const { current: sign } = signRef
    const { current: content } = contentRef
    const room = sign!.offsetHeight
    const glide = 'translate 300ms var(--ease-out)'
    // The resistance grows with the distance.
    const way = (offset: number) => (offset * room * 2.5) / (offset + room * 2.5)
    const place = (offset: number, transition: string) => {
      content!.style.transition = transition
      content!.style.translate = offset ? `0 ${offset}px` : ''
      sign!.style.opacity = String(Math.min(1, offset / room))
      sign!.toggleAttribute('data-pulled', offset > 0)
    }
    const load = async () => {
      place(room, glide)
      setRefreshing(true)
      const done = await refresh.current().catch(() => false)
      place(0, glide)
      setRefreshing(false)
      if (done === false) toast.failed()
    }
    const stopWaiting = whenTabTapped(area, load)
    const stopFollowing = followFinger(area, 'down', {
      begins: ({ target }) => !isScrolled(target, area.parentElement!),
      moves: offset => place(way(offset), 'none'),
      ends: offset => void (way(offset) >= room ? load() : place(0, glide)),
    })
    return () => {
      stopWaiting()
      stopFollowing()
    }
  }, [refreshing])

  return (
    <>
      <div
        ref={signRef}
        // Otherwise the dots would keep animating while they are out of sight.
        className="absolute inset-x-0 top-0 flex h-48 items-center justify-center opacity-0 transition-[opacity,visibility] not-data-pulled:invisible not-data-pulled:[--dots:paused]"
      >
        <Dots className="text-bright" />
      </div>
      <div ref={contentRef} className={`relative ${className}`}>
        {children}
      </div>
    </>
  )
}
