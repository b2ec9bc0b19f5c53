import { type ReactNode, useRef } from 'react'
import { t } from '../../../i18n'
import {
  audioContent,
  isFromUser,
  messageText,
  type UserModel,
  type XMPPMessageModel,
  XMPPMsgStatus,
  XMPPMsgType,
} from '../../../models'
import type { RevealFrame } from '../../../replies'
import { ActionText, Avatar, Dots, Icon, press } from '../../../ui'
import { AnimatedRichText } from './AnimatedRichText'
import { LinkedText } from './LinkedText'

interface Props {
  message: XMPPMessageModel
  /** The character of the chat. */
  bot: UserModel
  userAvatarUrl: string
  /** What is to be seen of it, while it still appears. */
  frame?: RevealFrame
  /** The message is held for more. `bubble` is what it looks like. */
  onHold?: (bubble: HTMLElement) => unknown
  onResend?: () => unknown
  onTapAvatar?: () => unknown
  onOpenLink?: (address: string) => unknown
  /** Hangs below the message. */
  children?: ReactNode
}

/** A message, beside the face of whoever says it. */
export function MsgCell({ message, bot, userAvatarUrl, onHold, onResend, onTapAvatar, children, ...body }: Props) {
  const bubble = useRef<HTMLDivElement>(null)
  const isMine = isFromUser(message)
  const speaker = speakerOf(message, bot)
  const Face = isMine ? 'span' : 'button'
  return (
    <div className={`relative flex items-end gap-8 ${isMine ? 'justify-end' : ''}`}>
      {isMine && <SendStatus status={message.status} onResend={onResend} />}
      <div
        ref={bubble}
        {...(onHold &&
          press(
            () => {},
            () => onHold(bubble.current!),
          ))}
        className={`max-w-263 min-w-0 rounded-20 px-16 py-10 wrap-anywhere select-none [-webkit-touch-callout:none] ${isMine ? 'rounded-br-8 bg-mine' : 'order-1 rounded-bl-8 bg-theirs'}`}
      >
        {speaker?.name && <b className="block pb-4 text-12 font-medium text-white/64">{speaker.name}</b>}
        <MessageBody message={message} {...body} />
      </div>
      <Face {...(!isMine && { type: 'button', 'aria-label': speaker?.name || bot.name, onClick: onTapAvatar })}>
        <Avatar src={isMine ? userAvatarUrl : speaker?.avatarUrl || bot.avatarUrl} size={32} />
      </Face>
      {children}
    </div>
  )
}

const MessageBody = ({ message, frame, onOpenLink }: Pick<Props, 'message' | 'frame' | 'onOpenLink'>) => {
  const text = messageText(message)
  if (message.attached_info?.isFilter) return <p className="italic text-white/64">{t('verifyAgeForExplicitContent')}</p>
  if (frame) return <AnimatedRichText text={text} frame={frame} open={message.status === XMPPMsgStatus.sending} />
  return (
    <ActionText
      text={text}
      actionClassName={isFromUser(message) ? 'text-white/80' : undefined}
      show={words => <LinkedText text={words} onOpen={onOpenLink} />}
    />
  )
}

const SendStatus = ({ status, onResend }: { status: XMPPMsgStatus; onResend?: () => unknown }) => {
  if (status === XMPPMsgStatus.failed) {
    return (
      <button
        type="button"
        aria-label={t('retry')}
        onClick={onResend}
        className="tap relative mb-10 flex size-20 shrink-0 items-center justify-center rounded-full bg-danger-deep transition active:scale-96"
      >
        <Icon name="rotate-ccw" size={12} stroke={2.5} />
      </button>
    )
  }
  // What is soon done shows no sign of it.
  const isSending = status === XMPPMsgStatus.sending
  return isSending && <Dots className="mb-16 scale-75 [animation:appear_200ms_500ms_backwards]" />
}

/** In a story, one of its cast. */
function speakerOf(message: XMPPMessageModel, { characters }: UserModel) {
  if (message.content_type !== XMPPMsgType.audio) return undefined
  const { character_id: id } = audioContent(message)
  return characters.find(character => character.characterId === id)
}
