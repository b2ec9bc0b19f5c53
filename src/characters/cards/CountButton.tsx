import { shortCount } from '../../models'
import { Icon, type IconName } from '../../ui'

interface Props {
  icon: IconName
  label: string
  count: number
  onClick: () => unknown
  /** For actions that can be undone: it was done. */
  isOn?: boolean
}

/** An icon on a picture, with a count. */
export const CountButton = ({ icon, label, count, onClick, isOn }: Props) => (
  <button
    type="button"
    aria-label={label}
    aria-pressed={isOn}
    onClick={onClick}
    className="tap relative flex min-w-32 flex-col items-center gap-2 text-12 font-medium text-shadow-photo transition active:scale-96"
  >
    <Icon
      name={icon}
      fill={isOn || count > 0}
      className={isOn ? 'text-bright [animation:pop_400ms_var(--ease-out)]' : ''}
    />
    <span className="h-16">{count > 0 && shortCount(count)}</span>
  </button>
)
