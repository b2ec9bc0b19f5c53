import { translated } from '../i18n'
import { Icon } from '../ui'

/** Above the button that asks for a picture: what will not be in it. */
export const WishNote = ({ missing }: { missing: string }) =>
  missing && (
    <p role="status" className="flex items-center gap-8 text-14 text-white/80 [animation:rise_300ms_var(--ease-out)]">
      <Icon name="circle-alert" size={20} className="shrink-0 text-warn" />
      {translated(missing)}
    </p>
  )
