import { observer } from 'mobx-react-lite'
import { type CSSProperties, type ReactNode, useRef } from 'react'
import { personas } from '../../../characters'
import { t } from '../../../i18n'
import { isFromUser, MessageStatus, speakerOf, type UserModel } from '../../../models'
import { Avatar, Icon, press } from '../../../ui'
import { bubbleLook, decorations } from '../../../wallet'
import { Cost } from './Cost'
import type { BodyProps } from './Words'

export interface ShapeProps extends Pick<BodyProps, 'message'> {
  /** The character of the chat. */
  bot: UserModel
  /** Without it, the user has no face. */
  userAvatarUrl?: string
  isEdited: boolean
  /** It has not left the phone yet. */
  isWaiting?: boolean
  /** For keyboard navigation. */
  tabIndex?: number
  /** Called on a long press, with the message's element. */
  onHold?: (bubble: HTMLElement) => unknown
  /** Points that the message has just earned. */
  gain?: number
  /** What the user has just paid for the message, in gems. */
  cost?: number
  onResend?: () => unknown
  onTapAvatar?: () => unknown
  /** Shown on the upper edge of a character's bubble. `false` only leaves room for it. */
  voice?: ReactNode
  /** Shown beside a character's bubble. */
  beside?: ReactNode
  /** Shown below the message. */
  actions?: ReactNode
  children: ReactNode
}

/** A speech bubble next to the speaker's face. */
export const Bubble = observer((props: ShapeProps) => {
  const { message, bot, userAvatarUrl, isEdited, gain, cost, voice, beside, actions, children } = props
  const bubble = 'max-w-263 rounded-20 px-16 py-10'
  const pin = message.pin && <Icon name="pin" size={14} fill className="mb-4 rotate-45 text-white/50" />
  if (isFromUser(message)) {
    const persona = personas().in(bot)
    const worn = persona ? decorations().of(persona) : {}
    return (
      <div className="flex items-end justify-end gap-8">
        {gain && <b className="mb-10 flex w-0 justify-end text-shadow-photo [animation:earned_1200ms_both]">+{gain}</b>}
        <SendStatus {...props} />
        {pin}
        <Held {...props} look={bubbleLook(worn.bubble)} className={`${bubble} rounded-br-8 bg-mine`}>
          {children}
        </Held>
        {userAvatarUrl !== undefined && <Face {...props} label={t('persona')} src={userAvatarUrl} frame={worn.frame} />}
      </div>
    )
  }
  const speaker = speakerOf(message, bot)
  const worn = speaker?.name ? {} : decorations().of(bot)
  return (
    <div className={`relative flex items-end gap-8 ${voice === undefined ? '' : 'pt-10'}`}>
      <Face {...props} label={speaker?.name || bot.name} src={speaker?.avatarUrl || bot.avatarUrl} frame={worn.frame} />
      <Held
        {...props}
        look={isEdited ? undefined : bubbleLook(worn.bubble)}
        className={`${bubble} rounded-bl-8 bg-theirs ${isEdited ? 'w-full edge-white' : ''}`}
      >
        {speaker?.name && <b className="block pb-4 text-12 font-medium text-white/64">{speaker.name}</b>}
        {children}
      </Held>
      {cost && <Cost gems={cost} className="mb-10 w-0" />}
      {voice}
      {beside}
      {pin}
      {actions}
    </div>
  )
})

interface FaceProps extends ShapeProps {
  label: string
  src: string
  frame?: { url: string; scale: number } | undefined
}

const Face = ({ label, src, frame, tabIndex, onTapAvatar }: FaceProps) => (
  <button type="button" aria-label={label} tabIndex={tabIndex} onClick={onTapAvatar} className="tap relative">
    <Avatar src={src} size={32} frame={frame} />
  </button>
)

/** What nobody says: it stands across the chat, without a face. In a story, it reads like one. */
export const Narration = (props: ShapeProps) => (
  <div className="relative px-24">
    <Held
      {...props}
      className={
        props.bot.storyId
          ? 'border-l-2 border-white/20 pl-16 text-16 text-white/64 italic text-shadow-photo'
          : 'rounded-16 bg-black/32 px-16 py-12 text-14 text-white/80'
      }
    />
    {props.actions}
  </div>
)

/** Something that has happened, in the middle of the chat. */
export const Note = (props: ShapeProps) => (
  <div className="flex justify-center">
    <Held {...props} className="rounded-full bg-black/32 px-12 py-6 text-14" />
  </div>
)

interface HeldProps extends ShapeProps {
  className: string
  /** A decoration in place of the plain bubble. */
  look?: CSSProperties | undefined
}

/** The message itself, which reacts to long presses. */
const Held = ({ tabIndex, onHold, className, look, children }: HeldProps) => {
  const bubble = useRef<HTMLDivElement>(null)
  const hold = onHold && (() => onHold(bubble.current!))
  return (
    <article
      ref={bubble}
      tabIndex={tabIndex}
      style={look}
      onKeyDown={event => event.key === 'Enter' && event.target === bubble.current && hold?.()}
      {...(hold && press(() => {}, hold))}
      className={`min-w-0 wrap-anywhere [-webkit-touch-callout:none] pointer-coarse:select-none ${className}`}
    >
      {children}
    </article>
  )
}

const SendStatus = ({ message, isWaiting, onResend }: ShapeProps) => {
  if (message.status === MessageStatus.failed) {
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
  return (
    isWaiting && (
      // What is soon done shows no sign of it.
      <span
        role="img"
        aria-label={t('waitingToBeSent')}
        className="mb-12 shrink-0 text-white/64 [animation:appear_200ms_500ms_backwards]"
      >
        <Icon name="clock" size={16} />
      </span>
    )
  )
}
