/*
 * Holds the state and the actions of the page that lists a user's chats with one character. The
 * list is computed from the character's stored history and from a local map of last messages,
 * which is filled in the background and refreshed when messages change. Actions ask the user
 * first, then send the request, and touch local data or close the page only after it succeeds. The
 * `gone` signal ties the subscription and the closing to this page.
 */
import { makeAutoObservable, observable } from 'mobx'
import { ask } from '../../../api'
import { characters } from '../../../characters'
import { track } from '../../../common/track'
import { createHistory, deleteHistory, renameHistory } from '../../../contract'
import { t } from '../../../i18n'
import { memory } from '../../../memory'
import { messages } from '../../../messages'
import { forgetDraft } from '../../../messaging'
import {
  botEventParams,
  chatIdOf,
  displayName,
  type MessageModel,
  messagesChanged,
  type UserModel,
} from '../../../models'
import { closePage } from '../../../navigation'
import { appConfig } from '../../../session'
import { askForText, confirm, toast, waitsForCall } from '../../../ui'
import { applyHistory, changeHistories } from './requests'

interface ChatHistoryPageArgs {
  bot: UserModel
}
/**
 * Adds the route to the navigation's types, so its arguments are checked.
 */
declare module '../../../navigation' {
  interface Routes {
    '/chatHistory': ChatHistoryPageArgs
  }
}

/** One of the user's chats with a character. */
export interface ChatHistory {
  /**
   * The character's own user id for the original chat, otherwise the `historyBotId`.
   */
  id: string
  title: string
  /** The first chat has no title and can't be deleted. */
  isOriginal: boolean
  isCurrent: boolean
  /**
   * Undefined until it has been read, and for a chat without messages.
   */
  lastMessage: MessageModel | undefined
}

/** Lists the chats with a character. The user can start a new one or continue an earlier one. */
export class ChatHistoryLogic {
  readonly #bot: UserModel
  readonly #gone: AbortSignal
  /** By chat id. */
  readonly #lastMessages = observable.map<string, MessageModel>({}, { deep: false })

  constructor({ bot }: ChatHistoryPageArgs, gone: AbortSignal) {
    this.#bot = bot
    this.#gone = gone
    makeAutoObservable(this, {}, { autoBind: true })
    // Nothing waits for these reads: the list appears at once and is sorted again as they finish.
    for (const { id } of this.histories) void this.#readLast(id)
    messagesChanged.on(changed => {
      // Many messages of one chat may change together; the set has it read only once.
      const chats = new Set(changed.map(message => message.bot_id))
      for (const { id } of this.histories) if (chats.has(id)) void this.#readLast(id)
    }, gone)
    track('HistoryPageShow', {
      ...botEventParams(bot),
      history_count: this.histories.length,
      max_history_count: this.mostHistories,
      current_history_id: chatIdOf(bot),
    })
  }

  /**
   * Looked up again each time, because the bot passed to the page would not show later changes to
   * its `historyList`.
   */
  get bot(): UserModel {
    return characters().get(this.#bot.userId) ?? this.#bot
  }

  /**
   * A limit that is missing or 0 counts as 2. The original chat is included, so that leaves room
   * for one more.
   */
  get mostHistories(): number {
    return appConfig().maxConversationCount || 2
  }

  /** There can be no more chats with this character. */
  get isFull(): boolean {
    return this.histories.length >= this.mostHistories
  }

  /** The current one first, then the most recent ones. */
  get histories(): ChatHistory[] {
    const { userId, historyList } = this.bot
    const others = historyList.map(({ historyBotId: id, title }) => ({ id, title, isOriginal: false }))
    // With send times 100 for the current chat and 300 and 200 for others, the order is 100, 300,
    // 200.
    return [{ id: userId, title: '', isOriginal: true }, ...others]
      .map(history => ({
        ...history,
        isCurrent: history.id === chatIdOf(this.bot),
        lastMessage: this.#lastMessages.get(history.id),
      }))
      .sort((a, b) => Number(b.isCurrent) - Number(a.isCurrent) || timeOf(b) - timeOf(a))
  }

  async create() {
    const { userId: originalBotId } = this.bot
    const name = displayName(this.bot)
    if (this.isFull) return toast.error(t('chatLimitReached', this.mostHistories, name))
    const title = t('startNewChatWith', name)
    const isSure = await confirm({ name: 'NewChatHistoryDialog', title, text: t('currentChatSavedAutomatically') })
    // The request is built only after the user has agreed, since `||` stops at the first refusal.
    if (!isSure || !(await changeHistories(this.bot, ask(createHistory, { originalBotId, title: '' }))).result) return
    track('NewChatHistory', { ...botEventParams(this.bot), history_id: chatIdOf(this.bot) })
    closePage(this.#gone)
  }

  async apply({ id, isOriginal }: ChatHistory) {
    // Built before the switch, so that all events of this attempt carry the same parameters.
    const event = { ...botEventParams(this.bot), history_id: id, is_original: isOriginal }
    track('HistoryClick', event)
    if (!(await confirm({ name: 'LoadChatHistoryDialog', title: t('loadChatQuestion') }))) return
    const { result, errorCode, errorMsg } = await applyHistory(this.bot, id)
    if (!result) {
      const reason = { error_code: errorCode, ...(errorMsg && { error_msg: errorMsg }) }
      // The page stays open after a failure, so the user can choose again.
      return track('HistoryApplyFailed', { ...event, ...reason })
    }
    track('HistoryApply', event)
    closePage(this.#gone)
  }

  async rename({ id, title }: ChatHistory) {
    // The parameter hides the chat's old title: the new one is sent.
    const named = (title: string) => ({ originalBotId: this.bot.userId, historyBotId: id, title })
    const question = { title: t('editTitle'), label: t('enterATitle'), value: title, maxLength: 50 }
    await askForText('EditChatHistoryTitleSheet', question, async next => {
      const { result } = await changeHistories(this.bot, ask(renameHistory, named(next)))
      // Tells the sheet whether the new title was accepted.
      return result
    })
  }

  /**
   * Meant for chats other than the original, whose id is no `historyBotId`. The page stays open
   * afterwards.
   */
  async delete({ id }: ChatHistory) {
    if (waitsForCall()) return
    const isSure = await confirm({
      name: 'DeleteChatHistoryDialog',
      title: t('deleteChatQuestion'),
      text: t('cannotBeRestored'),
      confirm: t('delete'),
      danger: true,
    })
    const chat = { originalBotId: this.bot.userId, historyBotId: id }
    if (!isSure || !(await changeHistories(this.bot, ask(deleteHistory, chat))).result) return
    // Messages, draft and memories go only after the server has deleted the chat. If it refuses,
    // they are all still there.
    await messages().deleteChat(id)
    forgetDraft(id)
    memory().forgetAll(id)
    track('HistoryDelete', { ...botEventParams(this.bot), history_id: id })
  }

  /**
   * The map is changed in this public method because `makeAutoObservable` makes it an action. The
   * private reader can't be wrapped, and after its `await` it would run outside any action.
   */
  setLast(chatId: string, message: MessageModel | undefined) {
    if (message) this.#lastMessages.set(chatId, message)
    else this.#lastMessages.delete(chatId)
  }

  async #readLast(chatId: string) {
    // An empty chat gives undefined, which removes an entry left from before, for instance when
    // its last message was deleted.
    const [last] = await messages().page(chatId, { limit: 1 })
    this.setLast(chatId, last)
  }
}

/**
 * Chats without a known message count as 0 and go to the end.
 */
const timeOf = ({ lastMessage }: ChatHistory): number => lastMessage?.send_time ?? 0
