/*
 * Renders tappable options in three shapes that share one colour rule and keep no state of their
 * own. The parent passes `chosen` in and changes it from `onClick`, so a tap shows nothing new
 * until the parent renders again. `Chip` and `Choice` send their taps through `choosing`, which
 * adds a vibration, while `WordChip` calls `onClick` directly.
 */
import type { ReactNode } from 'react'
import { haptic } from '../platform/haptic'
import { Icon } from './Icon'

interface Props {
  label: string
  /**
   * Also announced through `aria-pressed`. In a `Chip`, a check takes the place of the icon while
   * this is true.
   */
  chosen: boolean
  onClick: () => unknown
  disabled?: boolean
}

const ground = (chosen: boolean) =>
  `transition active:scale-96 ${chosen ? 'bg-accent/20 text-white edge-bright' : 'bg-white/5 text-white/80'}`

/** One of many options, of which several can be selected. `icon` is 18 wide. */
export const Chip = ({ label, chosen, onClick, disabled, icon }: Props & { icon: ReactNode }) => (
  <button
    type="button"
    aria-pressed={chosen}
    disabled={disabled}
    onClick={choosing(onClick)}
    className={`tap relative flex h-40 items-center gap-8 rounded-full pr-13 pl-4 text-14 font-medium ${ground(chosen)}`}
  >
    <span
      className={`flex size-32 items-center justify-center rounded-full transition ${chosen ? 'bg-accent' : 'bg-white/8'}`}
    >
      {chosen ? <Icon name="check" size={18} stroke={2.5} /> : icon}
    </span>
    <span>{label}</span>
  </button>
)

/** A word to search or filter by. */
export const WordChip = ({ label, chosen = false, onClick }: Omit<Props, 'chosen'> & { chosen?: boolean }) => (
  <button
    type="button"
    aria-pressed={chosen || undefined}
    onClick={() => void onClick()}
    className={`tap relative min-h-32 max-w-full shrink-0 rounded-full px-12 py-6 text-14 ${ground(chosen)}`}
  >
    <span className="line-clamp-2">{label}</span>
  </button>
)

/** One of a few options in a column, of which one is selected. */
export const Choice = ({ label, chosen, onClick, disabled }: Props) => (
  <button
    type="button"
    aria-pressed={chosen}
    disabled={disabled}
    onClick={choosing(onClick)}
    className={`flex h-56 w-full items-center justify-center rounded-16 px-16 text-16 font-medium ${ground(chosen)}`}
  >
    <span>{label}</span>
  </button>
)

/**
 * Called during render to build the click handler. The result of `onClick` is dropped, so a
 * returned promise isn't awaited and a second tap isn't held back.
 */
const choosing = (onClick: Props['onClick']) => () => {
  haptic.selection()
  void onClick()
}
