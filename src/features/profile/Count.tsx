import { shortCount } from '../../models'

/** A figure about a person, with what it counts. */
export const Count = ({ value, label }: { value: number; label: string }) => (
  <span className="whitespace-nowrap">
    <b className="text-white">{shortCount(Math.max(0, value))}</b> {label}
  </span>
)
