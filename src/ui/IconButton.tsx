import type { MouseEvent } from 'react'
import { useTap } from './Button'
import { Icon, type IconName } from './Icon'

interface Props {
  name: IconName
  /** What the button does, for screen readers. */
  label: string
  onClick: (event: MouseEvent) => unknown
  size?: number
  stroke?: number
  fill?: boolean
  /** For a filter: it is active. */
  chosen?: boolean
  disabled?: boolean
  className?: string
}

/** An icon as a button, 44 by 44. */
export function IconButton({ label, onClick, chosen, disabled, className = '', ...icon }: Props) {
  const [tap] = useTap(onClick)
  return (
    <button
      type="button"
      aria-label={label}
      title={label}
      onClick={tap}
      disabled={disabled}
      className={`flex size-44 shrink-0 items-center justify-center rounded-full transition active:scale-96 disabled:opacity-32 ${chosen ? 'text-bright' : 'text-white/80'} ${className}`}
    >
      <Icon {...icon} />
    </button>
  )
}
