import type { CSSProperties } from 'react'
import { t } from '../../../i18n'
import { hueStyle, Picture } from '../../../media'
import {
  CustomBotStatus,
  chatCoverUrl,
  displayName,
  isColour,
  isCustom,
  type MessageModel,
  type UserModel,
} from '../../../models'
import { Avatar } from '../../../ui'
import { ChatBackground } from '../background/ChatBackground'
import { MsgCell } from '../cell/MsgCell'

interface Props {
  bot: UserModel
  messages: readonly MessageModel[]
}

/** A part of a chat as a picture: the character's face above, what was said below, and where it was said. */
export function ShareCard({ bot: known, messages }: Props) {
  // A colour has no face.
  const bot = isColour(known.chatBackground) ? { ...known, chatBackground: '' } : known
  return (
    <div
      className="veil-hue relative flex min-h-667 flex-col justify-end overflow-hidden bg-(--veil)"
      // The user's own text size is only for their eyes.
      style={{ ...hueStyle(chatCoverUrl(bot)), '--text-scale': 1 } as CSSProperties}
    >
      <ChatBackground bot={bot} alone={false} />
      <div className="relative flex flex-col gap-12 px-16 pt-320 pb-20">
        {messages.map(message => (
          <MsgCell key={message.client_msg_id} message={{ ...message, pin: false }} bot={bot} />
        ))}
      </div>
      <footer className="relative mx-16 flex items-center gap-12 border-t border-white/10 py-16">
        <Avatar src={bot.avatarUrl} size={40} />
        <div className="min-w-0 flex-1">
          <b className="block truncate text-16 font-medium">{displayName(bot)}</b>
          <span className="text-12 text-white/64">{t('aiCharacter')}</span>
        </div>
        {isForAll(bot) && (
          <>
            <span className="size-32 overflow-hidden rounded-8">
              <Picture src="/icon-192.png" />
            </span>
            <b className="text-16 font-bold">Quorvel</b>
          </>
        )}
      </footer>
    </div>
  )
}

/** Nobody can look for the others in the app. */
const isForAll = (bot: UserModel) => !isCustom(bot) || bot.visibility === CustomBotStatus.Public
