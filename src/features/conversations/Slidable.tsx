import { type ReactNode, useEffect, useLayoutEffect, useRef, useState } from 'react'
import { Icon, type IconName } from '../../ui'

export interface SlidableAction {
  /** As events name it. */
  name: string
  icon: IconName
  label: string
  run: () => unknown
}

export type Side = 'start' | 'end'

interface Props {
  /** What appears at the left. */
  start: readonly SlidableAction[]
  /** What appears at the right. */
  end: readonly SlidableAction[]
  /** Called once for each complete opening. */
  onOpened: (side: Side) => void
  onAction: (action: SlidableAction) => void
  children: ReactNode
}

/** A row that is pushed aside for what can be done with it. The browser moves it, like everything that scrolls. */
export function Slidable({ start, end, onOpened, onAction, children }: Props) {
  const box = useRef<HTMLDivElement>(null)
  const content = useRef<HTMLDivElement>(null)
  const [open, setOpen] = useState<Side | null>(null)

  useLayoutEffect(() => {
    box.current!.scrollLeft = content.current!.offsetLeft
  }, [start.length])

  const follow = () => {
    const { scrollLeft, scrollWidth, clientWidth } = box.current!
    if (start.length > 0 && scrollLeft < 1) setOpen('start')
    else if (end.length > 0 && scrollLeft > scrollWidth - clientWidth - 1) setOpen('end')
    else setOpen(null)
  }

  useEffect(() => {
    if (!open) return
    onOpened(open)
    const closed = new AbortController()
    const first = { capture: true, signal: closed.signal }
    const close = () => box.current!.scrollTo({ left: content.current!.offsetLeft, behavior: 'smooth' })
    document.addEventListener('scroll', event => event.target !== box.current && close(), first)
    document.addEventListener(
      'click',
      event => {
        close()
        // Whoever taps a row now wants the actions to go away, not to open something.
        if ((event.target as Element).closest('[data-slides]')) event.stopPropagation()
      },
      first,
    )
    return () => closed.abort()
  }, [open])

  const pane = (side: Side, actions: readonly SlidableAction[]) => (
    <div inert={open !== side} className={`flex shrink-0 ${side === 'start' ? 'snap-start' : 'snap-end'}`}>
      {actions.map((action, i) => (
        <button
          key={action.name}
          type="button"
          onClick={() => onAction(action)}
          className={`flex w-76 flex-col items-center justify-center gap-4 text-12 font-medium ${(side === 'end') === (i === actions.length - 1) ? 'bg-white/20' : 'bg-white/10'}`}
        >
          <Icon name={action.icon} size={22} />
          {action.label}
        </button>
      ))}
    </div>
  )

  return (
    <div
      ref={box}
      onScroll={follow}
      className="relative flex h-80 snap-x snap-mandatory overflow-x-auto overflow-y-hidden overscroll-x-contain bg-page"
    >
      {pane('start', start)}
      <div ref={content} data-slides className="w-full shrink-0 snap-start snap-always">
        {children}
      </div>
      {pane('end', end)}
    </div>
  )
}
