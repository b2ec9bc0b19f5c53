import { Icon } from '../Icon'

/** Why the input is refused, shown below the field. */
export const Reason = ({ id, children }: { id?: string; children: string }) => (
  <p id={id} role="alert" className="flex items-center gap-6 pt-8 text-14 text-danger">
    <Icon name="circle-alert" size={16} />
    {children}
  </p>
)
