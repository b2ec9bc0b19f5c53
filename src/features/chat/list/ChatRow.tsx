/*
 * Turns one message into a row of the chat: a button for an open choice, a card for a call,
 * nothing while there is nothing to see, or else a bubble with its labels and actions. The cases
 * are tried in that order, and the first that fits ends the render. What the bubble offers follows
 * from the controller's parts: the reveal frame limits the visible text, and editing, answering or
 * ringing takes the actions away.
 */
import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { arm } from '../../../analytics'
import { callIn } from '../../../calls'
import { personas } from '../../../characters'
import { byTesters } from '../../../common/byTesters'
import { flag } from '../../../common/record'
import { serviceTime } from '../../../common/serviceTime'
import { timeLabel } from '../../../common/timeLabel'
import { currentLocale, t } from '../../../i18n'
import { outbox } from '../../../messaging'
import {
  canBeOverridden,
  canBeReworded,
  isFromUser,
  isOpenChoice,
  type MessageModel,
  MessageType,
  messageText,
} from '../../../models'
import { open } from '../../../navigation'
import { rowKey } from '../../../replies'
import { stored } from '../../../storage'
import { Button } from '../../../ui'
import type { ChatController } from '../ChatController'
import { CallCard } from '../cell/CallCard'
import { FilmButton } from '../cell/FilmButton'
import { hasLook, MsgCell } from '../cell/MsgCell'
import { ReplyActions, SceneActions } from '../cell/ReplyActions'
import { VoiceButton } from '../cell/VoiceButton'
import { goOnButton } from '../info/goOnButton'
import { showReplyChoice } from '../showReplyChoice'
import { hasBegun } from './ChatReveal'

interface Props {
  logic: ChatController
  message: MessageModel
  /**
   * Set for the first loaded row and after a long pause.
   */
  showTime: boolean
  /** An answer of the character begins with it. */
  isAnswer: boolean
  /** The mode in which the character answers from here on. */
  newMode: string | undefined
  /**
   * The last message that isn't an incoming call, with nothing newer left to load. It alone can
   * have actions, and it is the one the Tab key reaches.
   */
  isLast: boolean
}

/**
 * While this is on, the first message of an answer has the seconds from list.secondsToAnswer above
 * it.
 */
const tellsSpeed = stored('SHOW_MESSAGE_RECEIVE_TIME', byTesters(flag()))

/** In milliseconds: younger messages were only just sent. */
const justNow = 1000

/** A message in an open chat. */
export const ChatRow = observer(({ logic, message, showTime, isAnswer, newMode, isLast }: Props) => {
  const { chat, list, reveal, turns, favor, edit, menu, voice, media, scenes, calls } = logic
  // Decided once, when the row mounts, so later renders neither start nor cut off the animation.
  // send_time is in microseconds: 5,000,000 becomes 5000 ms, so at a service time of 5900 the
  // message is 900 ms old and rises, while at 6000 it doesn't. Messages loaded by scrolling up are
  // usually older and just appear. As a hook, it has to stay above the early returns.
  const [rises] = useState(() => isFromUser(message) && serviceTime() - message.send_time / 1000 < justNow)
  // This button has no data-message, so neither the scroll position nor the arrow keys use it as a
  // row.
  if (isOpenChoice(message)) {
    return (
      <Button kind="quiet" onClick={() => showReplyChoice(chat, message)} className="mx-auto">
        {t('chooseAResponse')}
      </Button>
    )
  }
  // Comes before the check for something visible, so a call gets its card whether or not the
  // message has a look of its own.
  const call = callIn(message.client_msg_id)
  if (call) return <CallCard bot={chat.bot} call={call} />
  // Missing once a message is completely revealed, and for those that were never revealed bit by
  // bit, such as the user's. The bubble then gets no frame, and the message needs a look of its
  // own to appear.
  const frame = reveal.frames.get(rowKey(message))
  // The message has no text yet, or waits for the previous one.
  if (frame ? !hasBegun(frame) : !hasLook(message) || calls.comingId === message.client_msg_id) return null
  const isEdited = edit.message?.client_msg_id === message.client_msg_id
  // Waits until the text is completely revealed and no answer is under way, since regenerating or
  // editing would interfere with it. Editing any message hides the actions, not just editing this
  // one.
  const hasActions = isLast && !frame && !edit.message && !turns.isAnswering && !calls.isRinging
  // While the text is still appearing, the button is there only if the voice is already doing
  // something with this message. Once the frame is gone, canSay alone decides, except during
  // editing.
  const canHear = !isEdited && voice.canSay(message) && (!frame || voice.stateOf(message) !== 'silent')
  // Either the handler for the film button or nothing, in which case there is no button.
  const film = media.filmOf(message)
  // Needs the test arm, the switch and some text together; otherwise ReplyActions gets no onGoOn.
  const canGoOn = arm('ab_go_on_test') === 'New' && goOnButton.get() && messageText(message) !== ''
  return (
    <div
      data-message={message.client_msg_id}
      data-answer={isAnswer || undefined}
      // The actions are below the message, where a missed call may follow.
      className={`${rises ? '[animation:rise_300ms_var(--ease-out)]' : ''} ${hasActions ? 'not-last:pb-40' : ''}`}
    >
      {showTime && (
        <time className="mx-auto mb-12 block w-fit rounded-full bg-black/32 px-8 py-3 text-12 text-white/80">
          {timeLabel(message.send_time / 1000, currentLocale())}
        </time>
      )}
      {newMode && (
        <p className="mx-auto mb-12 w-fit rounded-full bg-black/32 px-12 py-3 text-12 text-white/80">
          {t('currentModeCaps')} <b className="px-4 font-medium text-white">{newMode}</b>
        </p>
      )}
      {tellsSpeed.get() && isAnswer && (
        <p className="mb-8 px-10 text-12 text-white/50">{list.secondsToAnswer(message)?.toFixed(2)}s</p>
      )}
      <MsgCell
        message={message}
        bot={chat.bot}
        userAvatarUrl={personas().avatarIn(chat.bot)}
        frame={frame}
        editField={isEdited ? edit.field : undefined}
        isWaiting={outbox().isWaiting(message)}
        tabIndex={isLast ? 0 : -1}
        onHold={frame || isEdited ? undefined : bubble => menu.show(message, bubble)}
        gain={favor.gains.get(message.client_msg_id)}
        cost={turns.paid?.messageId === message.client_msg_id ? turns.paid.cost : undefined}
        onResend={() => turns.resend(message)}
        onTapAvatar={
          isFromUser(message) ? () => logic.openPersona('msg_cell_avatar') : () => logic.openSpeaker(message)
        }
        onOpenLink={link => chat.track('SocialAccountLinkClick', { from: 'bot_chatpage', link })}
        onTapFilter={() => open('/chatFilters', { bot: chat.bot, messageId: message.client_msg_id })}
        onOpenMedia={media.onTap}
        onRedraw={scenes.draw}
        voice={chat.bot.voiceId ? canHear && <VoiceButton voice={voice} message={message} /> : undefined}
        beside={film && <FilmButton onClick={film} />}
        actions={
          hasActions &&
          (message.content_type === MessageType.aiGenerateImg ? (
            <SceneActions message={message} onDraw={scenes.draw} />
          ) : (
            canBeOverridden(message) && (
              <ReplyActions
                onGoOn={canGoOn ? turns.goOn : undefined}
                onEdit={canBeReworded(message, chat.bot) ? () => edit.start(message) : undefined}
                onDraw={messageText(message) ? () => scenes.draw(message) : undefined}
                onRegenerate={turns.regenerate}
              />
            )
          ))
        }
      />
    </div>
  )
})
