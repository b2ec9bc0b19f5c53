import { observer } from 'mobx-react-lite'
import { currentLocale } from '../../../i18n'
import { messageText, type XMPPMessageModel } from '../../../models'
import { rowKey } from '../../../replies'
import { userManager } from '../../../session'
import type { ChatController } from '../ChatController'
import { MsgCell } from '../cell/MsgCell'
import { hasBegun } from './ChatReveal'
import { timeLabel } from './timeLabel'

interface Props {
  logic: ChatController
  message: XMPPMessageModel
  showTime: boolean
  isLast: boolean
}

/** A message in the open chat. */
export const ChatRow = observer(({ logic, message, showTime, isLast }: Props) => {
  const { chat, reveal, turns } = logic
  const frame = reveal.frames.get(rowKey(message))
  // It says nothing yet, or waits for the one before it.
  if (frame ? !hasBegun(frame) : !messageText(message)) return null
  return (
    <div data-message={message.client_msg_id}>
      {showTime && (
        <time className="mx-auto mb-12 block w-fit rounded-full bg-black/32 px-8 py-3 text-12 text-white/80">
          {timeLabel(message.send_time / 1000, currentLocale())}
        </time>
      )}
      <MsgCell
        message={message}
        bot={chat.bot}
        userAvatarUrl={userManager.user.avatarUrl}
        frame={frame}
        onResend={() => turns.resend(message)}
        onTapAvatar={logic.openCharacter}
        onOpenLink={link => chat.track('SocialAccountLinkClick', { from: 'bot_chatpage', link })}
      />
    </div>
  )
})
