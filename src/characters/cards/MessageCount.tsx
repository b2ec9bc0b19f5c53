import { shortCount } from '../../models'
import { Icon } from '../../ui'

interface Props {
  count: number
  /** The background. */
  className: string
}

/** The number of messages that a character has received, if any. */
export const MessageCount = ({ count, className }: Props) =>
  count > 0 && (
    <span className={`flex h-22 shrink-0 items-center gap-4 rounded-full px-8 text-12 font-medium ${className}`}>
      <Icon name="message-circle" size={12} fill />
      {shortCount(count)}
    </span>
  )
