import {
  isFilteredForUser,
  isFromCharacter,
  isValidMessage,
  type MessageModel,
  MessageStatus,
  messageText,
  PushDataModel,
  pushOf,
} from '../../src/models'
import type { Sessions } from '../accounts/Sessions'
import type { Characters } from '../characters/Characters'
import type { AwayMessages } from '../chats/AwayMessages'
import type { Messages } from '../messages/Messages'
import { inLanguage } from '../requests/inLanguage'
import type { Storage } from '../storage'
import { inBackground } from '../storage/inBackground'
import type { Push } from './pushKeys'

// In milliseconds.
/** An open app has fetched its messages by then. */
const patience = 10_000
/** Older messages are no news. */
const oldest = 30 * 60_000
const pauseBetweenLooks = 10 * 60_000

/** In letters. */
const longestText = 200

interface Options {
  storage: Storage
  clock: () => number
  wait: (milliseconds: number) => Promise<unknown>
  sessions: Sessions
  messages: Messages
  characters: Characters
  awayMessages: AwayMessages
  /** Without it, apps tell their users only while they run. */
  push: Push | null
}

/** Tells devices on which the app is closed that a character has written. Each message is told once. */
export class MessageNotices {
  readonly #options: Options
  /** How often each user's messages have changed while somebody waits for them to settle. */
  readonly #changes = new Map<string, number>()
  /** The sessions that were heard from since then. */
  readonly #awake = new Set<string>()

  constructor(options: Options) {
    this.#options = options
    const { storage, messages, push } = options
    storage.create(`
      create table pushAddress (
        session text primary key references session on delete cascade,
        userId text not null, subscription text not null, toldUntil integer not null,
        language text not null default ''
      );
      create index pushAddressOfUser on pushAddress (userId);
    `)
    if (!push) return
    messages.bell.rung.on(userId => void inBackground(() => this.#changed(userId)))
    setInterval(inBackground, pauseBetweenLooks, () => this.#lookForAwayMessages()).unref()
  }

  /** Where a device can be reached while the app is closed. Empty: nowhere. */
  reach(userId: string, session: string, subscription: string, language: string) {
    const { storage, messages } = this.#options
    storage.run('delete from pushAddress where session = ? or subscription = ?', session, subscription)
    if (!subscription) return
    const last = messages.last(userId)
    const sql = 'insert into pushAddress (session, userId, subscription, toldUntil, language) values (?, ?, ?, ?, ?)'
    storage.run(sql, session, userId, subscription, last, language)
  }

  /** The app on a device speaks another language now. */
  speak(session: string, language: string) {
    this.#options.storage.run('update pushAddress set language = ? where session = ?', language, session)
  }

  /** An app that asks for news is running, and tells its user by itself. */
  heardFrom(messageKey: string) {
    if (this.#changes.size > 0) this.#awake.add(messageKey)
  }

  /** Sends something else than a message to all of a user's devices. Those in view keep quiet. */
  async send(userId: string, notice: Partial<PushDataModel> & { title: string; text: string }) {
    for (const { session, subscription, language } of this.#devices(userId))
      await this.#push(session, subscription, {
        ...PushDataModel.make({ userId, ...notice }),
        text: notice.text,
        title: inLanguage(notice.title, language),
      })
  }

  async #push(session: string, subscription: string, notice: object) {
    if (!(await this.#options.push?.(subscription, JSON.stringify(notice))))
      this.#options.storage.run('delete from pushAddress where session = ?', session)
  }

  async #changed(userId: string) {
    const count = this.#changes.get(userId)
    if (count === undefined && this.#devices(userId).length === 0) return
    this.#changes.set(userId, (count ?? 0) + 1)
    for (const { messageKey } of this.#devices(userId)) this.#awake.delete(messageKey)
    if (count !== undefined) return
    let seen: number | undefined
    do {
      seen = this.#changes.get(userId)
      await this.#options.wait(patience)
    } while (this.#changes.get(userId) !== seen)
    this.#changes.delete(userId)
    await this.#tell(userId)
  }

  async #tell(userId: string) {
    const { storage, messages } = this.#options
    const last = messages.last(userId)
    for (const { session, messageKey, subscription, toldUntil } of this.#devices(userId)) {
      storage.run('update pushAddress set toldUntil = ? where session = ?', last, session)
      if (this.#awake.delete(messageKey)) continue
      for (const notice of this.#notices(userId, toldUntil)) await this.#push(session, subscription, notice)
    }
  }

  /** The last news of each character. */
  #notices(userId: string, after: number) {
    const { messages, characters, clock } = this.#options
    const isNews = (message: MessageModel) =>
      isFromCharacter(message) &&
      isValidMessage(message) &&
      !message.display &&
      message.status !== MessageStatus.deleted &&
      message.send_time / 1000 > clock() - oldest
    const news = messages.after(userId, after, 100).filter(isNews)
    const newest = new Map(news.map(message => [characters.histories.characterOf(userId, message.bot_id), message]))
    const isAllowed = characters.allowedTo(userId)
    return characters
      .named(userId, newest.keys())
      .filter(isAllowed)
      .map(characters.seenBy(userId))
      .map(character => {
        const message = newest.get(character.userId)!
        const push = pushOf(message, character, userId)
        const text = isFilteredForUser(message) ? '' : messageText(message).slice(0, longestText)
        return { ...push, title: push.botName, text }
      })
  }

  #lookForAwayMessages() {
    const { storage, awayMessages } = this.#options
    for (const { userId } of storage.all('select distinct userId from pushAddress')) awayMessages.write(String(userId))
  }

  #devices(userId: string) {
    const { storage } = this.#options
    return storage
      .all(
        `select pushAddress.session, messageKey, subscription, toldUntil, language
        from pushAddress join session on session.key = pushAddress.session where pushAddress.userId = ?`,
        userId,
      )
      .map(({ session, messageKey, subscription, toldUntil, language }) => ({
        ...{ session: String(session), messageKey: String(messageKey) },
        ...{ subscription: String(subscription), toldUntil: Number(toldUntil), language: String(language) },
      }))
  }
}
