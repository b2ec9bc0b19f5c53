import { makeAutoObservable } from 'mobx'
import { ask } from '../../api'
import { characters } from '../../characters'
import { type Account, perAccount } from '../../common/account'
import { isObject, json, list, packed, type RecordOf, readField, record, text, whole } from '../../common/record'
import { rest } from '../../common/rest'
import {
  createHistory,
  getPinnedMemory,
  importMessages,
  type RequestInput,
  setPinnedMemory,
  switchHistory,
} from '../../contract'
import { messages } from '../../messages'
import { MessageModel } from '../../models'
import { chatHistory } from '../ChatHistorySync'
import { created } from '../MessageService'
import { memories } from './backUpWith'
import { SealError, seal, unseal } from './sealed'

const pageSize = 500
const atOnce = 200
const mostAttempts = 4
/** In milliseconds. */
const pauseBetweenAttempts = 3000

const BackedUpChat = record({ id: text(), characterId: text(), title: text(), pinnedMemory: text() })
type BackedUpChat = RecordOf<typeof BackedUpChat>
const Backup = record({
  version: whole(),
  chats: list(BackedUpChat),
  messages: list(MessageModel),
  memories: list(json()),
})
export type Backup = RecordOf<typeof Backup>

/** Saves all chats to an encrypted file and restores them. */
class ChatBackUpHelper {
  /** The number of messages restored so far, or null when not restoring. */
  restored: number | null = null
  readonly #account: Account

  constructor(account: Account) {
    this.#account = account
    makeAutoObservable(this)
  }

  /** Returns null if there are no messages. Throws if some are missing on this device and can't be loaded. */
  async save(password: string): Promise<{ file: Blob; count: number } | null> {
    const store = messages()
    await chatHistory()
      .run()
      .catch(async error => {
        const { cursor, backfill } = await store.progress()
        if (cursor < 0 || backfill > 0) throw error
      })
    const all: MessageModel[] = []
    for (let page = await store.all('', pageSize); page.length > 0; page = await store.all(idOfLast(all), pageSize))
      all.push(...page)
    if (all.length === 0) return null
    const ids = new Set(all.map(message => message.bot_id))
    const chats = await Promise.all(
      [...ids].map(async (id): Promise<BackedUpChat> => {
        const character = characters().ofChat(id)
        const title = character?.historyList.find(history => history.historyBotId === id)?.title ?? ''
        const pinnedMemory = await this.#pinnedMemoryOf(id)
        return { id, characterId: character?.userId ?? id, title, pinnedMemory }
      }),
    )
    const known = await memories().save(chats.map(({ id }) => id))
    const file = await seal(JSON.stringify({ version: 1, chats, messages: all, memories: known }), password)
    return { file, count: all.length }
  }

  /** Throws a `SealError` if that fails. */
  async open(file: Blob, password: string): Promise<Backup> {
    const json = await unseal(file, password)
    const backup = readField(packed(Backup), json)
    if (!isObject(backup) || backup.messages.length === 0) throw new SealError('damaged')
    return backup
  }

  /** Adds missing messages and keeps newer ones. Can be repeated after an interruption. Returns whether it is complete. */
  async restore({ chats, messages: saved, memories: known }: Backup): Promise<boolean> {
    this.setRestored(0)
    try {
      // Without the service, nothing changes.
      await chatHistory().run()
      const places = new Map(chats.map(({ id }) => [id, id]))
      for (const chat of chats) places.set(chat.id, await this.#placeFor(chat, [...places.values()]))
      // First, because characters learn from the messages what they should have forgotten.
      await memories().restore(known, places)
      for (let i = 0; i < saved.length; i += atOnce) {
        const part = saved
          .slice(i, i + atOnce)
          .map(message => ({ ...movedTo(places.get(message.bot_id), message), user_id: this.#account.userId }))
        const imported = part.map(message => ({ ...created(message), pin: message.pin }))
        const { result, data } = await this.#import(imported)
        if (!result) return false
        await messages().expectRestored([...new Set(part.map(message => message.bot_id))], data.seqList)
        this.setRestored(i + part.length)
      }
      for (const { id, pinnedMemory: memory } of chats) {
        const botId = places.get(id)!
        if (memory && !(await this.#pinnedMemoryOf(botId))) await ask(setPinnedMemory, { botId, memory })
      }
      await chatHistory().run()
      return true
    } finally {
      this.setRestored(null)
    }
  }

  setRestored(count: number | null) {
    this.restored = count
  }

  /** Empty if the service can't be reached. */
  async #pinnedMemoryOf(botId: string): Promise<string> {
    return (await ask(getPinnedMemory, { botId }, { signal: this.#account.gone })).data.memory
  }

  /** Short interruptions don't end a long restore. */
  async #import(imported: RequestInput<typeof importMessages>['messages']) {
    const { gone } = this.#account
    for (let attempt = 1; ; attempt++) {
      const answer = await ask(importMessages, { messages: imported }, { signal: gone })
      if (answer.result || attempt === mostAttempts) return answer
      await rest(pauseBetweenAttempts, gone)
    }
  }

  /** Creates histories that this user doesn't have. At the limit, their messages join the first chat. */
  async #placeFor({ id, characterId, title }: BackedUpChat, taken: readonly string[]): Promise<string> {
    if (id === characterId) return id
    const character = await characters().find(characterId)
    if (!character) return characterId
    if (character.historyList.some(history => history.historyBotId === id)) return id
    // Created by a restore that was interrupted.
    const earlier = character.historyList.find(
      history => history.title === title && !taken.includes(history.historyBotId),
    )
    if (earlier) return earlier.historyBotId
    const { result, data, isNetworkError } = await ask(createHistory, { originalBotId: characterId, title })
    if (isNetworkError) throw new Error('The service is unavailable')
    if (!result) return characterId
    const { currentHistoryBotId: historyBotId } = character
    const back = await ask(switchHistory, { originalBotId: characterId, historyBotId })
    characters().applyHistories(characterId, back.result ? back.data : data)
    return data.currentHistoryBotId
  }
}

/** The messages of a deleted chat can't return under their former ids. */
const movedTo = (chatId = '', message: MessageModel): MessageModel =>
  !chatId || chatId === message.bot_id
    ? message
    : { ...message, bot_id: chatId, client_msg_id: `${message.client_msg_id}-${chatId}` }

const idOfLast = (all: readonly MessageModel[]): string => all.at(-1)!.client_msg_id

export const chatBackUp = perAccount(account => new ChatBackUpHelper(account))
