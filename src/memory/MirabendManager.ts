import { arm } from '../analytics'
import { characters } from '../characters'
import { type Account, perAccount } from '../common/account'
import { event } from '../common/event'
import { list, readField } from '../common/record'
import { serviceTime } from '../common/serviceTime'
import { messages } from '../messages'
import { chatHistory } from '../messaging'
import {
  audioContent,
  contentObject,
  isFromUser,
  MemoryParamModel,
  type MessageModel,
  MessageStatus,
  MessageType,
} from '../models'
import { userManager } from '../session'
import { config } from './config'
import { HookLog } from './HookLog'
import { keptByService } from './keptByService'
import { type ChatMessage, FactChange, MirabendSDK, type Role, type MemoryItem as StoredItem } from './mirabend'
import { note, noteFailure, report } from './reports'

/** Another device has changed what characters remember. */
export const memoriesArrived = event()

/** A fact that a character knows. */
export interface MemoryItem extends Omit<StoredItem, 'id'> {
  id: string
}

export interface MemoryPage {
  role?: Role
  limit: number
  offset: number
}

export const databaseOf = (userId: string) => `${userId}_mirabend_sdk.db`

/** The longest delay of a message by its memories, in milliseconds. */
const longestRecall = 3000

/**
 * Connects the app with the memory library, which is opened when it is first needed. The app also works if the memory
 * fails.
 */
class MirabendManager {
  readonly #account: Account
  #opened: { sdk: MirabendSDK; log: HookLog } | null = null

  constructor(account: Account) {
    this.#account = account
  }

  /** Depends on an experiment. Otherwise, the service remembers. */
  get isOn(): boolean {
    const arms = [arm('ab_mirabend_vs_self_mem0_ab_test'), arm('ab_test_mirabend_vs_selfmem0_four_round')]
    return this.#account.userId !== '' && arms.includes('Mirabend')
  }

  /** Characters learn from what they are told: because the user wants it, or as a part of the story modes. */
  get isActive(): boolean {
    return arm('ab_platinum_benefit_test') === 'New' || userManager.user.chatConfig.permanentMemory
  }

  /** Returns what the character remembers about a message's subject, or null. */
  async recall(message: MessageModel): Promise<MemoryParamModel | null> {
    const { bot_id: botId, content_type: type } = message
    const query = type === MessageType.image ? String(contentObject(message.content).textMsg ?? '') : textIn(message)
    if (!query.trim() || !this.#remembers(botId)) return null
    const started = performance.now()
    const timeSince = () => Math.round(performance.now() - started)
    try {
      const { systemPrompt, memories } = await within(longestRecall, this.#sdk.buildContext(botId, query))
      note(`buildContext ok ${timeSince()}ms memories=${memories.length}`)
      return MemoryParamModel.make({ memories: renderMemories(systemPrompt, memories) })
    } catch (error) {
      if (this.#account.gone.aborted) return null
      const isLate = error instanceof DOMException && error.name === 'TimeoutError'
      noteFailure(`the message goes without memories after ${timeSince()} ms`, error)
      if (isLate) report('MirabendBuildMemoryParamTimeout', { ms: timeSince() })
      else report('MirabendBuildMemoryParamFail', { error: String(error) })
      return null
    }
  }

  /** Removes deleted facts from a conversation, as the character would still know them from there. */
  async withoutForgotten(messages: MessageModel[]): Promise<MessageModel[]> {
    const told = messages.filter(message => isFromUser(message) && message.content_type === MessageType.text)
    const [first] = told
    if (!first || !this.isOn) return messages
    try {
      const left = await within(longestRecall, this.#sdk.withoutForgotten(first.bot_id, told.map(toldIn)))
      const changed = new Map(told.map((message, i) => [message, left[i]!]))
      return messages
        .map(message => ({ ...message, content: changed.get(message) ?? message.content }))
        .filter(({ content }) => content !== '')
    } catch (error) {
      if (!this.#account.gone.aborted) noteFailure('the conversation is told as it is', error)
      return messages
    }
  }

  /** Adds a message to the memory. */
  hear(message: MessageModel) {
    const { bot_id: botId } = message
    if (textIn(message) && this.#remembers(botId)) this.#try('append', sdk => sdk.append(botId, [toldIn(message)]))
  }

  /** Extracts facts from the latest messages, which otherwise waits until there are more of them. */
  async learn(botId: string) {
    if (this.#remembers(botId)) await this.#sdk.learn(botId, await this.#latest(botId))
  }

  /** Exchanges facts with the user's other devices, unless the memory hasn't been needed yet. */
  async sync() {
    if (await this.#opened?.sdk.sync()) memoriesArrived.emit()
  }

  /** Follows changed and deleted messages. Deleting a message also deletes its facts. */
  follow(changed: readonly MessageModel[]) {
    if (!this.isOn) return
    const isCleared = changed.some(({ content_type: type }) => type === MessageType.deleteMsg)
    for (const botId of new Set(changed.map(message => message.bot_id))) {
      const messages = changed.filter(message => message.bot_id === botId && textIn(message))
      const gone = messages.filter(isDeleted).map(message => message.client_msg_id)
      if (gone.length > 0) this.#try('remove', sdk => sdk.remove(botId, gone, { forget: !isCleared }))
      const left = messages.filter(message => !isDeleted(message))
      const texts = left.map(message => ({ id: message.client_msg_id, content: textIn(message) }))
      if (texts.length > 0) this.#try('revise', sdk => sdk.revise(botId, texts))
    }
    for (const { bot_id: botId, content_type: type, status, send_time: time } of changed) {
      const isDeletion = type === MessageType.deleteConversation && status === MessageStatus.succeeded
      if (isDeletion) this.forgetAll(botId, time / 1000)
    }
  }

  /** Returns the facts that a character knows, newest first. */
  async items(botId: string, page: MemoryPage): Promise<MemoryItem[]> {
    if (!this.isOn) return keptByService.items(botId, page)
    return (await this.#sdk.listMemoryItems(botId, page)).map(item => ({ ...item, id: String(item.id) }))
  }

  async count(botId: string): Promise<number> {
    return this.isOn ? this.#sdk.countMemoryItems(botId) : keptByService.count(botId)
  }

  /** Only possible if `isOn`. */
  async correct(botId: string, item: MemoryItem, content: string) {
    await this.#sdk.correctMemoryItem(botId, { ...item, id: Number(item.id) }, content)
  }

  /** Deletes facts. */
  async forget(botId: string, ids: readonly string[]) {
    if (this.isOn) await this.#sdk.deleteMemoryItems(botId, ids.map(Number))
    else await keptByService.forget(ids)
  }

  /** Forgets everything about a deleted chat. If it was deleted on another device, a new one may have begun since. */
  forgetAll(botId: string, deletedAt = serviceTime()) {
    if (this.isOn) this.#try('deleteUser', sdk => sdk.deleteUser(botId, deletedAt))
  }

  /** Returns what characters have learnt and forgotten in these chats, for a backup. */
  async save(chatIds: readonly string[]): Promise<readonly unknown[]> {
    return this.isOn ? this.#sdk.factsOf(chatIds) : []
  }

  /** Adds what a backup has. `places` maps its chats to those that they are restored to. */
  async restore(saved: readonly unknown[], places: ReadonlyMap<string, string>) {
    if (this.isOn) await this.#sdk.restoreFacts(readField(list(FactChange), saved), places)
  }

  /** Returns debug information about a character's memory. */
  async status(botId: string): Promise<Record<string, unknown>> {
    const state = {
      abEnabled: this.isOn,
      sdkReady: this.#opened !== null,
      botId,
      userId: this.#account.userId,
      lastSetUserFeatureEnable: this.#remembers(botId),
      recentHookEvents: this.#opened?.log.lines ?? [],
    }
    if (!state.sdkReady) return state
    const orError = (value: Promise<unknown>) => value.catch(error => `err: ${error}`)
    const countRoles = async () => {
      const items = await this.#sdk.listMemoryItems(botId, { limit: 200, offset: 0 })
      return Object.fromEntries(
        ['user', 'assistant', null].map(role => [String(role), items.filter(item => item.role === role).length]),
      )
    }
    return {
      ...state,
      memoryItemsTotal: await orError(this.#sdk.countMemoryItems(botId)),
      'messagesCount(<=100)': await orError(this.#sdk.countMessages(botId)),
      memoryByRole: await orError(countRoles()),
    }
  }

  get #sdk(): MirabendSDK {
    if (!this.#opened) {
      const sdk = new MirabendSDK(this.#account, databaseOf(this.#account.userId), config)
      this.#opened = { sdk, log: new HookLog(sdk) }
    }
    return this.#opened.sdk
  }

  /** Returns messages that may have been written on another device, which hasn't extracted their facts yet. */
  async #latest(botId: string): Promise<ChatMessage[]> {
    const history = chatHistory().run()
    await Promise.all([history.catch(() => {}), this.#sdk.sync()])
    const [newest] = await this.#sdk.listMemoryItems(botId, { limit: 1, offset: 0 })
    const extracted = newest ? (newest.createdAt + 1) * 1000 : 0
    const since = Math.max(extracted, userManager.user.chatConfig.permanentMemorySince)
    const latest = (await messages().page(botId)).map(toldIn)
    return latest.filter(({ content, timestamp }) => content && timestamp > since)
  }

  /** Stories have no memories. */
  #remembers(botId: string): boolean {
    if (!this.isActive) return false
    const character = characters().ofChat(botId)
    return this.isOn && botId !== '' && !character?.storyId && !character?.novelId
  }

  /** Runs in the background. */
  #try(what: string, work: (sdk: MirabendSDK) => Promise<unknown>) {
    work(this.#sdk).catch(error => {
      if (!this.#account.gone.aborted) noteFailure(`${what} failed`, error)
    })
  }
}

export const memory = perAccount(account => new MirabendManager(account))

const isDeleted = ({ status }: MessageModel): boolean => status === MessageStatus.deleted

/** Returns a message's text. Voice messages only count if they are shown as text. */
function textIn(message: MessageModel): string {
  if (message.content_type === MessageType.text) return message.content
  if (message.content_type !== MessageType.audio) return ''
  const { textMsg, content } = audioContent(message)
  return textMsg ? content : ''
}

const toldIn = (message: MessageModel): ChatMessage => ({
  id: message.client_msg_id,
  role: isFromUser(message) ? 'user' : 'assistant',
  content: textIn(message),
  timestamp: Math.trunc(message.send_time / 1000),
})

function renderMemories(context: string, memories: readonly string[]): string {
  const found = memories.map(memory => `- ${memory.trim()}`)
  const list = found.length > 0 ? ['#### Relevant Memories', ...found].join('\n') : ''
  return [context.trim(), list].filter(Boolean).join('\n\n')
}

function within<T>(limit: number, work: Promise<T>): Promise<T> {
  return new Promise((resolve, reject) => {
    const late = () => reject(new DOMException('No memories in time', 'TimeoutError'))
    const timer = setTimeout(late, limit)
    work.then(resolve, reject).finally(() => clearTimeout(timer))
  })
}
