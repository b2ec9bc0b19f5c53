import { type ReactNode, type Ref, useEffect, useRef, useState } from 'react'
import { followFinger } from '../../common/followFinger'
import { Icon, type IconName } from '../../ui'

export interface SlidableAction {
  /** Its name in events. */
  name: string
  icon: IconName
  label: string
  run: () => unknown
}

type Side = 'start' | 'end'

interface Props {
  /** Actions on the left. */
  start: readonly SlidableAction[]
  /** Actions on the right. */
  end: readonly SlidableAction[]
  /** Called each time the actions open. */
  onOpened: (side: Side) => void
  onAction: (action: SlidableAction) => void
  children: ReactNode
}

/** In pixels: the phone's own gestures start this close to the edge. */
const edge = 24
/** In milliseconds: the row keeps moving for this long after the finger lets go. */
const swing = 100
/** In milliseconds: the row closes first, since an action may change its own label. */
const closing = 200

/** A row that a finger pushes aside to reveal actions. */
export function Slidable({ start, end, onOpened, onAction, children }: Props) {
  const row = useRef<HTMLDivElement>(null)
  const [left, right] = [useRef<HTMLDivElement>(null), useRef<HTMLDivElement>(null)]
  const [open, setOpen] = useState<Side | null>(null)

  const settle = (side: Side | null) => {
    const place = { start: left.current!.offsetWidth, end: -right.current!.offsetWidth }
    Object.assign(row.current!.style, { transition: '', translate: side ? `${place[side]}px` : '' })
    setOpen(side)
  }

  useEffect(() => {
    const { style } = row.current!
    let begin = 0
    const placeAt = (offset: number) =>
      Math.max(-right.current!.offsetWidth, Math.min(left.current!.offsetWidth, begin + offset))
    return followFinger(row.current!, 'x', {
      begins({ clientX }) {
        begin = Number.parseFloat(style.translate) || 0
        return clientX > edge
      },
      moves(offset) {
        Object.assign(style, { transition: 'none', translate: `${placeAt(offset)}px` })
      },
      ends(offset, speed) {
        const place = placeAt(offset + speed * swing)
        if (place > left.current!.offsetWidth / 2) settle('start')
        else settle(place < -right.current!.offsetWidth / 2 ? 'end' : null)
      },
    })
  }, [])

  useEffect(() => {
    if (!open) return
    onOpened(open)
    const closed = new AbortController()
    const first = { capture: true, signal: closed.signal }
    const close = () => settle(null)
    document.addEventListener('scroll', close, first)
    document.addEventListener('touchmove', ({ target }) => row.current!.contains(target as Node) || close(), first)
    window.addEventListener('resize', close, first)
    document.addEventListener(
      'click',
      event => {
        close()
        // While the actions are open, a tap on the row closes them instead of opening it.
        if ((event.target as Element).closest('[data-slides]')) event.stopPropagation()
      },
      first,
    )
    return () => closed.abort()
  }, [open])

  return (
    <div className="relative h-80 overflow-hidden">
      <Actions
        ref={left}
        actions={start}
        isOpen={open === 'start'}
        onAction={onAction}
        className="left-0 *:first:bg-white/20"
      />
      <Actions
        ref={right}
        actions={end}
        isOpen={open === 'end'}
        onAction={onAction}
        className="right-0 *:last:bg-white/20"
      />
      <div
        ref={row}
        data-slides
        className="relative size-full touch-pan-y bg-page transition-[translate] duration-200 ease-out"
      >
        {children}
      </div>
    </div>
  )
}

interface ActionsProps extends Pick<Props, 'onAction'> {
  ref: Ref<HTMLDivElement>
  actions: readonly SlidableAction[]
  isOpen: boolean
  className: string
}

/** Slightly lower than the row, so that nothing shows at its edges. */
const Actions = ({ ref, actions, isOpen, onAction, className }: ActionsProps) => (
  <div ref={ref} inert={!isOpen} className={`absolute inset-y-px flex ${className}`}>
    {actions.map(action => (
      <button
        key={action.name}
        type="button"
        onClick={() => setTimeout(onAction, closing, action)}
        className="flex w-76 flex-col items-center justify-center gap-4 bg-white/10 text-12 font-medium"
      >
        <Icon name={action.icon} size={22} />
        {action.label}
      </button>
    ))}
  </div>
)
