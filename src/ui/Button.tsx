import { observer } from 'mobx-react-lite'
import { type MouseEvent, type ReactNode, useRef, useState } from 'react'
import { useIsOnTop } from '../navigation'
import { Dots } from './Dots'
import { Icon, type IconName } from './Icon'

const kinds = {
  accent: 'bg-accent text-white',
  /** A secondary action. */
  quiet: 'bg-white/10 text-white',
  /** Can't be undone. */
  danger: 'bg-danger-deep text-white',
  /** For signing in: full width, with the icon at the edge. */
  light: 'bg-white text-ink',
  outline: 'border border-white/20 text-white',
}

/** Shown briefly before the page continues or the button is available again. */
const outcomes = {
  success: { icon: 'check', ground: 'bg-good text-ink' },
  error: { icon: 'x', ground: 'bg-danger-deep text-white' },
} as const

interface Props {
  kind?: keyof typeof kinds
  /** If it returns a promise, the button shows progress and ignores taps until it settles. */
  onClick?: (event: MouseEvent) => unknown
  /** Shows progress for another reason, such as the state of the page. */
  working?: boolean
  outcome?: keyof typeof outcomes
  disabled?: boolean
  icon?: IconName
  /** `submit` submits the surrounding form. */
  type?: 'button' | 'submit'
  className?: string
  children: ReactNode
}

export const Button = observer(
  ({ kind = 'accent', onClick, outcome, disabled, icon, type, className, children, ...props }: Props) => {
    const [tap, ownWork] = useTap(onClick)
    const onTop = useIsOnTop()
    // No progress while the task has a question or another page open on top.
    const working = props.working || (ownWork && onTop)
    const held = working || !!outcome
    const ground = outcome ? outcomes[outcome].ground : disabled ? 'bg-white/8 text-white/50' : kinds[kind]
    const atEdge = kind === 'light' || kind === 'outline'
    return (
      <button
        type={type ?? 'button'}
        onClick={held ? refuse : tap}
        disabled={disabled}
        aria-disabled={held || undefined}
        data-working={working || undefined}
        className={`relative flex min-h-48 items-center justify-center rounded-full px-24 py-4 text-16 leading-tight font-bold transition active:scale-96 ${ground} ${className ?? ''}`}
      >
        <span className={`flex items-center gap-8 ${held ? 'invisible' : ''}`}>
          {icon && (
            <Icon name={icon} size={20} stroke={atEdge ? 1.75 : 2} className={atEdge ? 'absolute left-20' : ''} />
          )}
          {children}
        </span>
        {outcome ? (
          <Icon name={outcomes[outcome].icon} stroke={2.5} className="absolute" />
        ) : (
          working && <Dots className="absolute inset-0" />
        )}
      </button>
    )
  },
)

/** Otherwise the button would submit its form again. */
const refuse = (event: MouseEvent) => event.preventDefault()

/** Ignores taps while the previous one is still being handled. */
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
