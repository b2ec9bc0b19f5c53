import { observer } from 'mobx-react-lite'
import { type MouseEvent, type ReactNode, useRef, useState } from 'react'
import { useIsOnTop } from '../navigation'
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

/** How it went: for the moment before the page goes on, or gives the button back. */
const outcomes = {
  success: { icon: 'check', ground: 'bg-good text-ink' },
  error: { icon: 'x', ground: 'bg-danger-deep text-white' },
} as const

interface Props {
  kind?: keyof typeof kinds
  /** While the promise that it returns is open, the button shows that it works and takes no further tap. */
  onClick?: (event: MouseEvent) => unknown
  /** Works for a reason of its own, such as the state of a page. */
  working?: boolean
  outcome?: keyof typeof outcomes
  disabled?: boolean
  icon?: IconName
  /** `submit` sends the form around it. */
  type?: 'button' | 'submit'
  className?: string
  children: ReactNode
}

export const Button = observer(
  ({ kind = 'accent', onClick, outcome, disabled, icon, type, className, children, ...props }: Props) => {
    const [tap, ownWork] = useTap(onClick)
    const onTop = useIsOnTop()
    // What was begun with a question, or with another page, does not work while that is open.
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
        className={`relative flex h-48 items-center justify-center rounded-full px-24 text-16 font-bold transition active:scale-96 ${ground} ${className ?? ''}`}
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

/** A button that sends its form would do so again. */
const refuse = (event: MouseEvent) => event.preventDefault()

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
