import { type MouseEvent, type ReactNode, useRef, useState } from 'react'
import { Dots } from './Dots'
import { Icon, type IconName } from './Icon'

const kinds = {
  accent: 'bg-accent text-white',
  /** Beside the main one. */
  quiet: 'bg-white/10 text-white',
  /** What can't be undone. */
  danger: 'bg-danger-deep text-white',
  /** These two are for signing in: as wide as the page, their icon at its edge. */
  light: 'bg-white text-ink',
  outline: 'border border-white/20 text-white',
}

interface Props {
  kind?: keyof typeof kinds
  /** While the promise that it returns is open, the button shows that it works and takes no further tap. */
  onClick?: (event: MouseEvent) => unknown
  /** Works for a reason of its own, such as the state of a page. */
  working?: boolean
  disabled?: boolean
  icon?: IconName
  /** `submit` sends the form around it. */
  type?: 'button' | 'submit'
  className?: string
  children: ReactNode
}

export function Button({
  kind = 'accent',
  onClick,
  working = false,
  disabled,
  icon,
  type,
  className,
  children,
}: Props) {
  const [tap, ownWork] = useTap(onClick)
  const busy = working || ownWork
  return (
    <button
      type={type ?? 'button'}
      onClick={busy ? undefined : tap}
      disabled={disabled}
      aria-disabled={busy || undefined}
      className={`relative flex h-48 items-center justify-center rounded-full px-24 text-16 font-bold transition active:scale-96 ${disabled ? 'bg-white/8 text-white/50' : kinds[kind]} ${className ?? ''}`}
    >
      <span className={`flex items-center gap-8 ${busy ? 'invisible' : ''}`}>
        {icon &&
          (kind === 'light' || kind === 'outline' ? (
            <Icon name={icon} size={20} className="absolute left-20" />
          ) : (
            <Icon name={icon} size={20} stroke={2} />
          ))}
        {children}
      </span>
      {busy && <Dots className="absolute inset-0" />}
    </button>
  )
}

/** A tap whose work is under way is not repeated. */
export function useTap(action: Props['onClick']): [(event: MouseEvent) => void, boolean] {
  const [working, setWorking] = useState(false)
  const running = useRef(false)
  const tap = async (event: MouseEvent) => {
    if (running.current) return
    const work = action?.(event)
    if (!(work instanceof Promise)) return
    running.current = true
    setWorking(true)
    try {
      await work
    } finally {
      running.current = false
      setWorking(false)
    }
  }
  return [tap, working]
}
