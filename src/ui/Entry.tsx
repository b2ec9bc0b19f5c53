import { observer } from 'mobx-react-lite'
import type { ReactNode } from 'react'
import { useIsOnTop } from '../navigation'
import { haptic } from '../platform/haptic'
import { useTap } from './Button'
import { Dots } from './Dots'
import { Icon, type IconName } from './Icon'

interface EntryProps {
  icon: IconName
  label: ReactNode
  /** The current choice. */
  value?: ReactNode
  onClick: () => unknown
}

const frame =
  'flex min-h-56 w-full items-center gap-12 px-16 py-8 text-left text-16 font-medium transition active:scale-96'

/** A row that leads to a page or a choice. Place it in a `RowGroup`. */
export function Entry({ icon, label, value, onClick }: EntryProps) {
  const [tap] = useTap(onClick)
  return (
    <button type="button" onClick={tap} className={frame}>
      <Icon name={icon} className="text-white/80" />
      <span className="flex-1">{label}</span>
      <span className="-mr-4 line-clamp-2 max-w-1/2 text-right text-14 font-normal text-white/50">{value}</span>
      <Icon name="chevron-right" size={20} className="text-white/50" />
    </button>
  )
}

interface SwitchProps {
  icon: IconName
  label: string
  on: boolean
  /** If it returns a promise, the switch shows progress until it settles. */
  onToggle: (on: boolean) => unknown
}

/** A row with a switch, for use in a `RowGroup`. It always shows `on`, not what was tapped. */
export const SwitchEntry = observer(({ icon, label, on, onToggle }: SwitchProps) => {
  const [tap, working] = useTap(() => {
    haptic.selection()
    return onToggle(!on)
  })
  const isOnTop = useIsOnTop()
  return (
    <button type="button" role="switch" aria-checked={on} onClick={tap} className={frame}>
      <Icon name={icon} className="text-white/80" />
      <span className="flex-1">{label}</span>
      {working && isOnTop ? (
        <Dots className="w-40 text-bright" />
      ) : (
        <i className={`h-24 w-40 rounded-full p-2 transition-colors ${on ? 'bg-bright' : 'bg-white/20'}`}>
          <i className={`block size-20 rounded-full bg-white transition-transform ${on ? 'translate-x-16' : ''}`} />
        </i>
      )}
    </button>
  )
})
