import { Icon } from '../Icon'

/** Why what was entered is refused, below its field. */
export const Reason = ({ id, children }: { id?: string; children: string }) => (
  <p id={id} role="alert" className="flex items-center gap-6 pt-8 text-14 text-danger">
    <Icon name="circle-alert" size={16} />
    {children}
  </p>
)
