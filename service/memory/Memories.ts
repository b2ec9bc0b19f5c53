import { countMemories, deleteMemories, listMemories } from '../../src/contract'
import {
  ChatConfigModel,
  isFromUser,
  MessageFrom,
  type MessageModel,
  MessageStatus,
  messageText,
} from '../../src/models'
import type { Accounts } from '../accounts/Accounts'
import type { Messages } from '../messages/Messages'
import type { Parts } from '../parts'
import type { Api } from '../requests/Api'
import type { ServiceSettings } from '../settings'
import type { Storage } from '../storage'

/** The number of messages that are read at once. */
const pageSize = 500
/** The app asks for facts about the character with 1, and about the user with 2. */
const aboutCharacter = 1
/** So many messages later, people still put right what they said. */
const justNow = 2

/** Facts from conversations, for users whose app doesn't remember them by itself. Those of deleted messages are hidden. */
export class Memories {
  readonly #storage: Storage
  readonly #accounts: Accounts
  readonly #messages: Messages
  readonly #isAlwaysOn: boolean

  constructor(storage: Storage, accounts: Accounts, messages: Messages, { experiments }: ServiceSettings) {
    this.#storage = storage
    this.#accounts = accounts
    this.#messages = messages
    this.#isAlwaysOn = experiments.ab_platinum_benefit_test === 'New'
    storage.create(`
      create table memory (
        id integer primary key, userId text not null references user on delete cascade, botId text not null,
        messageId text not null, fact text not null, isForgotten integer not null
      );
      create index memoryOfChat on memory (userId, botId);
      create table memoryProgress (
        userId text not null primary key references user on delete cascade, seq integer not null
      ) without rowid;
    `)
  }

  /** Users can switch the memory off, unless it is a part of the story modes. */
  isOn(userId: string): boolean {
    return this.#isAlwaysOn || ChatConfigModel.read(this.#accounts.get(userId).chatConfig).permanentMemory
  }

  /** Newest first. A fact that was told repeatedly appears once. */
  async list(userId: string, botId: string, sender: number, limit: number, offset = 0) {
    await this.#learn(userId)
    const facts = `select max(id) as id, fact, max(sentAt) as sentAt from ${remembered} and sender = ? group by fact`
    const sql = `${facts} order by sentAt desc, id desc limit ? offset ?`
    return this.#storage
      .all(sql, userId, botId, sender, limit, offset)
      .map(({ id, fact, sentAt }) => ({ id: String(id), fact: String(fact), sentAt: Number(sentAt) }))
  }

  async count(userId: string, botId: string): Promise<number> {
    await this.#learn(userId)
    const sql = `select count(distinct sender || fact) as count from ${remembered}`
    return Number(this.#storage.get(sql, userId, botId)?.count)
  }

  /** Forgets these facts, however often they were told. */
  forget(userId: string, ids: readonly string[]) {
    const isMeant = 'userId = ? and id in (select cast(value as integer) from json_each(?))'
    const same = `(botId, fact) in (select botId, fact from memory where ${isMeant})`
    const sql = `update memory set isForgotten = 1 where userId = ? and ${same}`
    this.#storage.run(sql, userId, userId, JSON.stringify(ids))
  }

  /** Returns what the user has deleted, with the messages that told it. */
  forgotten(userId: string, botId: string): { messageId: string; fact: string }[] {
    return this.#storage
      .all('select messageId, fact from memory where userId = ? and botId = ? and isForgotten', userId, botId)
      .map(({ messageId, fact }) => ({ messageId: String(messageId), fact: String(fact) }))
  }

  /** Replaces the facts of a message that was changed. */
  async reread(userId: string, messageId: string) {
    const isMeant = 'userId = ? and messageId = ?'
    const seq = Number(this.#storage.get(`select seq from message where ${isMeant}`, userId, messageId)?.seq)
    if (!(seq <= this.#progress(userId))) return
    const reading = await import('./factsIn')
    this.#storage.transaction(() => {
      this.#storage.run(`delete from memory where ${isMeant}`, userId, messageId)
      this.#add(userId, this.#messages.after(userId, seq - 1, 1), reading)
    })
  }

  #progress(userId: string): number {
    return Number(this.#storage.get('select seq from memoryProgress where userId = ?', userId)?.seq ?? 0)
  }

  /** What is said while the user has switched the memory off is skipped. */
  #add(userId: string, messages: readonly MessageModel[], { factsIn, putRight }: typeof import('./factsIn')) {
    if (!this.isOn(userId)) return
    for (const message of messages) {
      if (isFromUser(message) && this.#putRight(userId, message, putRight)) continue
      for (const fact of factsIn(messageText(message), isFromUser(message))) {
        const values = [userId, message.bot_id, message.client_msg_id, fact]
        this.#storage.run('insert into memory values (null, ?, ?, ?, ?, 0)', ...values)
      }
    }
  }

  /** Changes what the user has just told, if this message puts it right. */
  #putRight(userId: string, message: MessageModel, putRight: (fact: string, said: string) => string | undefined) {
    const before = `select messageId from message where userId = ? and botId = ? and sender = ? and seq < ?
      order by seq desc limit ${justNow}`
    const facts = `select id, fact from memory where userId = ? and messageId in (${before}) order by id desc`
    const { bot_id: botId, seq } = message
    for (const { id, fact } of this.#storage.all(facts, userId, userId, botId, MessageFrom.userMsgType, seq)) {
      const right = putRight(String(fact), messageText(message))
      if (right) return this.#storage.run('update memory set fact = ? where id = ?', right, Number(id))
    }
    return 0
  }

  /** Reads the messages since the last time. */
  async #learn(userId: string) {
    // Its word lists are large.
    const reading = await import('./factsIn')
    this.#storage.transaction(() => {
      const before = this.#progress(userId)
      let seq = before
      for (let page = this.#messages.after(userId, seq, pageSize); page.length > 0; ) {
        this.#add(userId, page, reading)
        seq = page.at(-1)!.seq
        page = this.#messages.after(userId, seq, pageSize)
      }
      if (seq > before) this.#storage.run('insert or replace into memoryProgress values (?, ?)', userId, seq)
    })
  }
}

const remembered = `memory join message using (userId, messageId)
  where userId = ? and memory.botId = ? and not isForgotten and status != ${MessageStatus.deleted}`

export function keptMemoryPaths(api: Api, { memories }: Parts) {
  api.own(listMemories, async ({ userId, input: { botId, type, limit, offset } }) => {
    const sender = type === aboutCharacter ? MessageFrom.botMsgType : MessageFrom.userMsgType
    const facts = await memories.list(userId, botId, sender, limit, offset)
    return {
      results: facts.map(({ id, fact, sentAt }) => ({ id, memory: fact, createdAt: Math.trunc(sentAt / 1000) })),
      next_offset: facts.length === limit ? offset + limit : null,
    }
  })
  api.own(countMemories, async ({ userId, input: { botId } }) => ({ count: await memories.count(userId, botId) }))
  api.own(deleteMemories, ({ userId, input: { memoryIds } }) => memories.forget(userId, memoryIds))
}
