/*
 * Keeps the paged list of pinned messages and the actions of each row's menu. The list loads
 * through messages().pinned and then follows messagesChanged, which removes rows that are no
 * longer pinned and refreshes the list when a new pin turns up. The gone signal ends that
 * subscription with the page, and also identifies the page when it closes with a message to show.
 */
import { makeAutoObservable } from 'mobx'
import { track } from '../../../common/track'
import { t } from '../../../i18n'
import { messages } from '../../../messages'
import { pinMessage } from '../../../messaging'
import {
  botEventParams,
  chatIdOf,
  isFromUser,
  type MessageModel,
  type MessagePosition,
  MessageStatus,
  messagesChanged,
  type UserModel,
} from '../../../models'
import { closePage } from '../../../navigation'
import { busy, CustomPagingController, showMenu, toast } from '../../../ui'
import { applyHistory } from '../histories/requests'
import { copyText, reportMessage } from '../MessageMenu'

interface PinnedMessagesPageArgs {
  bot: UserModel
}
declare module '../../../navigation' {
  interface Routes {
    /** Returns the message to show in the chat. */
    '/pinnedMessages': PinnedMessagesPageArgs
  }
}

const pageSize = 10

/** Pinned messages from all chats with a character, oldest first. */
export class PinnedMessagesLogic {
  readonly bot: UserModel
  readonly list: CustomPagingController<MessageModel, MessagePosition>
  readonly #gone: AbortSignal

  constructor({ bot }: PinnedMessagesPageArgs, gone: AbortSignal) {
    this.bot = bot
    this.#gone = gone
    // Covers the current chat and the earlier ones in historyList. The listener below uses the
    // same ids to tell whether a changed message belongs here.
    const chats = [bot.userId, ...bot.historyList.map(history => history.historyBotId)]
    const load = async (after?: MessagePosition) => {
      const items = await messages().pinned(chats, { after, limit: pageSize })
      // A full page means there may be more, so its last message becomes the position to go on
      // from. Seven items end the list; exactly ten cause one more request, which may come back
      // empty.
      return { items, next: items.length === pageSize ? items.at(-1)! : null }
    }
    this.list = new CustomPagingController<MessageModel, MessagePosition>(load, gone)
    makeAutoObservable(this, { bot: false, list: false }, { autoBind: true })
    track('MessagePinnedPageShow', botEventParams(bot))
    const isGone = ({ pin, status }: MessageModel) => !pin || status === MessageStatus.deleted
    // Rows are removed in place, but a new pin needs a refresh, because its position among the
    // loaded pages isn't known here. A change to a message that is already listed and still pinned
    // does neither.
    messagesChanged.on(changed => {
      const ids = new Set(changed.filter(isGone).map(message => message.client_msg_id))
      this.list.change(items => items.filter(message => !ids.has(message.client_msg_id)))
      const isListed = ({ client_msg_id: id }: MessageModel) => this.list.items.some(item => item.client_msg_id === id)
      const isNew = (message: MessageModel) => chats.includes(message.bot_id) && !isGone(message) && !isListed(message)
      if (changed.some(isNew)) void this.list.refresh()
    }, gone)
  }

  showMenu(message: MessageModel, bubble: HTMLElement) {
    return showMenu('PinnedMessageMenu', bubble, [
      { label: t('viewInChat'), icon: 'message-circle', run: () => this.#viewInChat(message) },
      { label: t('copy'), icon: 'copy', run: () => copyText(message) },
      { label: t('unpin'), icon: 'pin-off', run: () => this.#unpin(message) },
      ...(isFromUser(message)
        ? []
        : [{ label: t('report'), icon: 'flag', run: () => reportMessage(this.bot, message) } as const]),
    ])
  }

  async #viewInChat(message: MessageModel) {
    const { bot_id: chatId } = message
    // A message from another history can be shown only once that history is applied. If that
    // fails, the page stays open.
    if (chatId !== chatIdOf(this.bot) && !(await applyHistory(this.bot, chatId)).result) return
    closePage(this.#gone, message)
  }

  /**
   * Doesn't touch the list itself; removing the row is left to the messagesChanged listener.
   */
  async #unpin(message: MessageModel) {
    if (!(await busy(pinMessage(message, false)))) toast.failed()
  }
}
