import { createContext, type ReactNode, useContext, useEffect, useRef, useState } from 'react'
import { followFinger, isScrolled } from '../common/followFinger'
import { Dots } from './Dots'
import { toast } from './layers/Overlays'

const AreaContext = createContext<HTMLElement | null>(null)

/** The element that scrolls around a component. */
export function useScrollArea(): HTMLElement {
  const area = useContext(AreaContext)
  if (!area) throw new Error('This component must be inside a ScrollArea')
  return area
}

interface Props {
  /** Called when the user pulls the content down. `false` means that it failed. */
  onRefresh?: () => Promise<unknown>
  /** For the scrolling content. */
  className?: string
  children: ReactNode
}

/** A scrolling container, usually everything below the top bar. */
export function ScrollArea({ onRefresh, className = '', children }: Props) {
  const [area, setArea] = useState<HTMLElement | null>(null)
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
    // The resistance grows with the distance.
    const way = (offset: number) => (offset * room * 2.5) / (offset + room * 2.5)
    const place = (offset: number, transition: string) => {
      content!.style.transition = transition
      content!.style.translate = offset ? `0 ${offset}px` : ''
      sign!.style.opacity = String(Math.min(1, offset / room))
      sign!.toggleAttribute('data-pulled', offset > 0)
    }
    return followFinger(area, 'down', {
      begins: ({ target }) => !isScrolled(target, area.parentElement!),
      moves: offset => place(way(offset), 'none'),
      ends: async offset => {
        const far = way(offset) >= room
        place(far ? room : 0, 'translate 300ms var(--ease-out)')
        if (!far) return
        setRefreshing(true)
        const done = await refresh.current().catch(() => false)
        place(0, 'translate 300ms var(--ease-out)')
        setRefreshing(false)
        if (done === false) toast.failed()
      },
    })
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
