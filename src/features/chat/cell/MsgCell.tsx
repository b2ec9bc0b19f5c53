import { type ReactNode, useRef } from 'react'
import { t } from '../../../i18n'
import { lastMessagePreview } from '../../../messaging'
import {
  audioContent,
  isFilteredForUser,
  isFromCharacter,
  isFromUser,
  messageText,
  type UserModel,
  type XMPPMessageModel,
  XMPPMsgStatus,
  XMPPMsgType,
} from '../../../models'
import type { RevealFrame } from '../../../replies'
import { ActionField, ActionText, Avatar, type ChatPageTextFieldController, Dots, Icon, press } from '../../../ui'
import { AnimatedRichText } from './AnimatedRichText'
import { LinkedText } from './LinkedText'

interface BodyProps {
  message: XMPPMessageModel
  /** What is to be seen of it, while it still appears. */
  frame?: RevealFrame
  /** In which the user puts it into other words. */
  editField?: ChatPageTextFieldController
  onOpenLink?: (address: string) => unknown
}

interface Props extends BodyProps {
  /** The character of the chat. */
  bot: UserModel
  userAvatarUrl: string
  /** Where the keyboard can reach it. */
  tabIndex?: number
  /** The message is held for more. `bubble` is what it looks like. */
  onHold?: (bubble: HTMLElement) => unknown
  onResend?: () => unknown
  onTapAvatar?: () => unknown
  /** Hangs below the message. */
  children?: ReactNode
}

/** A message, beside the face of whoever says it. */
export function MsgCell({ bot, userAvatarUrl, tabIndex, onHold, onResend, onTapAvatar, children, ...body }: Props) {
  const { message, editField } = body
  const bubble = useRef<HTMLDivElement>(null)
  const hold = onHold && (() => onHold(bubble.current!))
  const isMine = isFromUser(message)
  const speaker = speakerOf(message, bot)
  const show = (look: string) => (
    <article
      ref={bubble}
      tabIndex={tabIndex}
      onKeyDown={event => event.key === 'Enter' && event.target === bubble.current && hold?.()}
      {...(hold && press(() => {}, hold))}
      className={`min-w-0 wrap-anywhere [-webkit-touch-callout:none] pointer-coarse:select-none ${look}`}
    >
      {speaker?.name && <b className="block pb-4 text-12 font-medium text-white/64">{speaker.name}</b>}
      <MessageBody {...body} />
    </article>
  )
  if (message.content_type === XMPPMsgType.rolePlayNarration) {
    return (
      <div className="relative px-24">
        {show('rounded-16 bg-black/32 px-16 py-12 text-14 text-white/80')}
        {children}
      </div>
    )
  }
  const shape = 'max-w-263 rounded-20 px-16 py-10'
  const pin = message.pin && <Icon name="pin" size={14} fill className="mb-4 rotate-45 text-white/50" />
  if (isMine) {
    return (
      <div className="flex items-end justify-end gap-8">
        <SendStatus status={message.status} onResend={onResend} />
        {pin}
        {show(`${shape} rounded-br-8 bg-mine`)}
        <Avatar src={userAvatarUrl} size={32} />
      </div>
    )
  }
  return (
    <div className="relative flex items-end gap-8">
      <button
        type="button"
        aria-label={speaker?.name || bot.name}
        tabIndex={tabIndex}
        onClick={onTapAvatar}
        className="tap relative"
      >
        <Avatar src={speaker?.avatarUrl || bot.avatarUrl} size={32} />
      </button>
      {show(`${shape} rounded-bl-8 bg-theirs ${editField ? 'w-full edge-white' : ''}`)}
      {pin}
      {children}
    </div>
  )
}

/** What a message shows. Pictures, calls and the like are named, once they are there. */
export const wordsOf = (message: XMPPMessageModel): string =>
  messageText(message) || (isBeingWritten(message) ? '' : lastMessagePreview(message))

const isBeingWritten = (message: XMPPMessageModel) =>
  isFromCharacter(message) && message.status === XMPPMsgStatus.sending

const MessageBody = ({ message, frame, editField, onOpenLink }: BodyProps) => {
  const text = wordsOf(message)
  if (editField) return <ActionField controller={editField} label={t('edit')} autoFocus />
  if (isFilteredForUser(message)) return <p className="italic text-white/64">{t('verifyAgeForExplicitContent')}</p>
  if (frame) return <AnimatedRichText text={text} frame={frame} open={isBeingWritten(message)} />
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
  if (!isFromCharacter(message) || message.content_type === XMPPMsgType.rolePlayNarration) return undefined
  if (characters.length === 1) return characters[0]
  const { character_id: id } = audioContent(message)
  return characters.find(character => character.characterId === id)
}
