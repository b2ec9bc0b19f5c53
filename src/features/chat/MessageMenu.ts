/*
 * Builds the long-press menu of a chat message and carries out what the user picks. Each call of
 * `show` works out the options afresh from the message's sender, type, status and place in the
 * list. A pick is tracked before its action runs. Rewinding and correcting are handed to
 * `ChatTurns`, while copying and reporting are exported functions that work without the menu.
 */
import { ask } from '../../api'
import { wordsLimit } from '../../characters'
import { sendFeedback } from '../../contract'
import { t } from '../../i18n'
import { memory } from '../../memory'
import { chatFilter, pinMessage } from '../../messaging'
import {
  canPinMessage,
  canSelectMessageForShare,
  chatKind,
  isFromUser,
  type MessageModel,
  MessageStatus,
  MessageType,
  messageText,
  trackTypeName,
  type UserModel,
} from '../../models'
import { open } from '../../navigation'
import { copy } from '../../platform/clipboard'
import {
  askForText,
  busy,
  confirm,
  type MenuOption,
  reasonsAgainstWords,
  showMenu,
  showReportSheet,
  toast,
} from '../../ui'
import type { Chat } from './Chat'
import type { ChatTurns } from './ChatTurns'
import type { ChatMessageList } from './list/ChatMessageList'

/** The actions for a message on long press. */
export class MessageMenu {
  readonly #chat: Chat
  readonly #list: ChatMessageList
  readonly #turns: ChatTurns

  constructor(chat: Chat, list: ChatMessageList, turns: ChatTurns) {
    this.#chat = chat
    this.#list = list
    this.#turns = turns
  }

  /** `bubble` is the message's element. */
  async show(message: MessageModel, bubble: HTMLElement) {
    // Rows are matched by id and not by object, so another copy of the same message still counts
    // as the last.
    const isLast = message.client_msg_id === this.#list.rows.at(-1)?.client_msg_id
    // Wraps an action so that the click is tracked first, then hands back whatever the action
    // returns.
    const option = (type: string, label: string, icon: MenuOption['icon'], run: () => unknown): MenuOption => ({
      label,
      icon,
      run: () => {
        this.#chat.track('MessageLongPressClick', {
          ...this.#eventParams(message),
          click_type: type,
          message_mode: this.#chat.bot.messageMode,
        })
        return run()
      },
    })
    // A condition that doesn't hold leaves `false` in the list, which the filter at the end drops.
    // The order here is the order in the menu. A character's last text that can be neither pinned
    // nor shared is left with copy and report.
    const options = [
      !chatFilter.hides(message) &&
        messageText(message) !== '' &&
        option('copy', t('copy'), 'copy', () => copyText(message)),
      isFromUser(message) &&
        message.content_type === MessageType.audio &&
        message.status === MessageStatus.succeeded &&
        option('edit', t('edit'), 'pencil', () => this.#correct(message)),
      !isLast && option('rewind', t('rewind'), 'rotate-ccw', () => this.#rewind(message)),
      canPinMessage(message) &&
        (message.pin
          ? option('unpin', t('unpin'), 'pin-off', () => this.#pin(message, false))
          : option('pin', t('pin'), 'pin', () => this.#pin(message, true))),
      canSelectMessageForShare(message, false) && option('share', t('share'), 'share-2', () => this.#share(message)),
      !isFromUser(message) && option('report', t('report'), 'flag', () => reportMessage(this.#chat.bot, message)),
    ].filter(option => option !== false)
    // Without options there is neither a menu nor a show event. That is the case for the user's
    // own last text if the filter hides it and it can't be pinned or shared.
    if (options.length === 0) return
    this.#chat.track('MessageLongPressShow', this.#eventParams(message))
    await showMenu('MessageMenu', bubble, options)
  }

  /** Lets the user choose more messages first. */
  #share({ client_msg_id: id }: MessageModel) {
    // Only messages that went through are offered. The pressed one goes along as already chosen.
    const messages = this.#list.rows.filter(({ status }) => status === MessageStatus.succeeded)
    return open('/chatShare', { bot: this.#chat.bot, messages, chosen: [id] })
  }

  async #rewind(message: MessageModel) {
    this.#chat.track('MessageRewindDialogShow', this.#eventParams(message))
    // Stories and novels have no memories.
    const hasMemories = memory().isActive && chatKind(this.#chat.bot) === 0
    // Nothing is rewound until the user agrees. The dialog's name and text depend on whether
    // memories are lost too.
    const isSure = await confirm({
      name: hasMemories ? 'RewindWithMemoryDialog' : 'RewindBotBottomSheet',
      title: t('rewind'),
      text: t(hasMemories ? 'rewindDeletesMemoriesQuestion' : 'rewindWarning'),
      confirm: t('rewind'),
      danger: true,
    })
    if (isSure) await this.#turns.rewindTo(message)
  }

  /** Writes down what the user really said. The character then answers that. */
  #correct(message: MessageModel) {
    const what = { title: t('whatYouSaid'), label: t('whatYouSaid'), value: messageText(message) }
    const limits = { maxLength: wordsLimit(this.#chat.bot), lines: 6, required: true }
    // The callback answers `true` at once and leaves the correction running, so the dialog doesn't
    // wait for the character's new reply.
    return askForText('VoiceText', { ...what, ...limits }, async text => {
      void this.#turns.correct(message, text)
      return true
    })
  }

  async #pin(message: MessageModel, pinned: boolean) {
    // A pin that fails ends here with a toast, so `messagePin` is tracked only for pins that
    // worked. Unpinning has no such event, just the click from the menu.
    if (!(await busy(pinMessage(message, pinned)))) return toast.failed()
    const { client_msg_id: message_id } = message
    if (pinned) this.#chat.track('messagePin', { type: 'pin', message_id, message_type: trackTypeName(message) })
  }

  /**
   * `msg_count` is the distance from the end of the list, with the message itself included. Of 10
   * rows, the one at index 7 gives 3 and the last gives 1. A message that isn't in the list gives
   * 0.
   */
  #eventParams(message: MessageModel) {
    const { rows } = this.#list
    const at = rows.findIndex(row => row.client_msg_id === message.client_msg_id)
    return {
      message_id: message.client_msg_id,
      message_type: trackTypeName(message),
      sender: isFromUser(message) ? 'user' : 'bot',
      msg_count: at < 0 ? 0 : rows.length - at,
    } as const
  }
}

export async function copyText(message: MessageModel) {
  if (await copy(messageText(message))) toast.success(t('copied'))
  else toast.error(t('somethingWentWrongTryAgain'))
}

/** Asks why the user reports something that a character has said. */
export function reportMessage({ userId: botId, kind: botKind }: UserModel, { client_msg_id: messageId }: MessageModel) {
  // The table of reasons to offer. The callback's parameter of the same name hides it there and
  // stands for what the sheet passes back.
  const reasons = { ...reasonsAgainstWords, Other: 'other' } as const
  return showReportSheet('ReportMessageBottomSheet', 'message_long_press', reasons, async (reasons, content) => {
    const complaint = { content, source: 'msg', score: 0, botId, botKind, messageId, reasons }
    return (await ask(sendFeedback, complaint)).result
  })
}
