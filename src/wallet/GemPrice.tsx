import { Icon } from '../ui'
import { useCounting } from './useCounting'

/** A price in gems. When it changes, it counts to the new one. */
export const GemPrice = ({ gems }: { gems: number }) => (
  <span className="flex shrink-0 items-center gap-4 text-14 font-medium text-bright">
    <Icon name="gem" size={16} />
    {useCounting(gems, 300, 200)}
  </span>
)
