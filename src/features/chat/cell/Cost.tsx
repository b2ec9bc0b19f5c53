import { Icon } from '../../../ui'

/** What the user has paid just now. It rises and is gone. */
export const Cost = ({ gems, className }: { gems: number; className: string }) => (
  <b
    className={`pointer-events-none flex items-center gap-4 text-14 text-shadow-photo [animation:earned_2100ms_both] ${className}`}
  >
    -{gems}
    <Icon name="gem" size={12} className="text-bright" />
  </b>
)
