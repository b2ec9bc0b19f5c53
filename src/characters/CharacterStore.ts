import { observable, runInAction } from 'mobx'
import { ask } from '../api'
import { type Account, perAccount } from '../common/account'
import { log } from '../common/log'
import { type Field, maybe, text } from '../common/record'
import { type AnswerOf, findCharacter, findChatCharacters, type Histories } from '../contract'
import { UserModel, withCloneRelations } from '../models'
import { boxes, type Stored, storedPerUser } from '../storage'

/** The character no longer exists. */
export const characterGone = 2022

const rolePlay = 6

/** In milliseconds: a record that the service gave so short a time ago is not asked for again. */
const recent = 10_000

/**
 * The characters as the signed-in user has them. Whoever shows one follows the record kept here. A chat goes by its
 * character's id, or by that of one of the separate histories with them.
 */
class CharacterStore {
  readonly #account: Account
  /** Whom the user has to do with: the device keeps them. */
  readonly #records = new Map<string, Stored<UserModel | null>>()
  /** Those that lists have shown since the app started. */
  readonly #seen = observable.map<string, UserModel>({}, { deep: false })
  readonly #searches = new Map<string, Promise<UserModel | undefined>>()
  readonly #foundAt = new Map<string, number>()
  readonly #failures = new Map<string, string>()

  constructor(account: Account) {
    this.#account = account
  }

  get(id: string): UserModel | undefined {
    return (id && (this.#record(id).get() ?? this.#seen.get(id))) || undefined
  }

  ofChat(chatId: string): UserModel | undefined {
    return this.get(chatId) ?? this.get(this.#ownerOf(chatId).get())
  }

  /** Asks the service for a character; `undefined` when it gave none, and `failureOf` tells why. */
  find(id: string): Promise<UserModel | undefined> {
    const known = this.get(id)
    if (!id || (known && Date.now() - (this.#foundAt.get(id) ?? 0) < recent)) return Promise.resolve(known)
    return this.#once(`find ${id}`, () => this.#find(id))
  }

  /** A text for the user. */
  failureOf(id: string): string {
    return this.#failures.get(id) ?? ''
  }

  /** Asks the service for a character that this device doesn't know yet. */
  findOfChat(chatId: string): Promise<UserModel | undefined> {
    const known = this.ofChat(chatId)
    if (known || !chatId) return Promise.resolve(known)
    return this.#once(`chat ${chatId}`, async () => {
      await this.loadOfChats([chatId])
      return this.ofChat(chatId)
    })
  }

  /** Asks the service for the characters of these chats. `false` when it gave no answer. */
  async loadOfChats(chatIds: readonly string[]): Promise<boolean> {
    const { result, data } = await ask(findChatCharacters, { botIdList: chatIds }, { signal: this.#account.gone })
    if (!result) return false
    for (const character of [...data.botList, ...data.rolePlayBotList]) this.save(character, { withHistories: true })
    return true
  }

  /** Takes in those whom the device has kept with a list. */
  remember(kept: readonly UserModel[]) {
    this.receive(kept.filter(bot => !this.get(bot.userId)))
  }

  /** Also asks the service how they are now: likes may have been given and taken back elsewhere. `false`: no answer. */
  async recall(kept: readonly UserModel[]): Promise<boolean> {
    this.remember(kept)
    const botIdList = kept.map(bot => bot.userId)
    const { result, data } = await ask(findChatCharacters, { botIdList }, { signal: this.#account.gone })
    this.receive([...data.botList, ...data.rolePlayBotList])
    return result
  }

  /**
   * Reads what a list has brought: everybody who shows one of them gets the newer record, too. Some lists say little, and
   * what else is known of a character stays.
   */
  receive(found: readonly Partial<UserModel>[]): UserModel[] {
    return runInAction(() =>
      found.map(told => {
        const { userId = '' } = told
        const known = this.get(userId)
        const character = known ? { ...known, ...unsaid, ...told } : UserModel.make(told)
        if (this.#record(userId).get()) this.save(character)
        else if (userId) this.#seen.set(userId, character)
        return character
      }),
    )
  }

  /** Lists bring characters without their histories, or with old ones: what is known of these stays, except `withHistories`. */
  save(character: UserModel, { withHistories = false } = {}) {
    const { userId } = character
    if (!userId || this.#account.gone.aborted) return
    const before = this.get(userId)
    const { currentHistoryBotId, personaId, historyList } = withHistories ? character : (before ?? character)
    const ids = new Set(historyList.map(history => history.historyBotId))
    for (const { historyBotId } of before?.historyList ?? []) {
      if (!ids.has(historyBotId)) void this.#ownerOf(historyBotId).remove()
    }
    for (const id of ids) void this.#ownerOf(id).set(userId)
    const linked = before ? withCloneRelations(character, before) : character
    void this.#record(userId).set({ ...linked, currentHistoryBotId, personaId, historyList })
  }

  change(id: string, values: Partial<UserModel>) {
    const character = this.get(id)
    if (character) this.save({ ...character, ...values }, { withHistories: true })
  }

  /** Takes over what the service says after a history was made, chosen, renamed or deleted. */
  applyHistories(id: string, histories: Histories) {
    this.change(id, histories)
  }

  async #find(id: string): Promise<UserModel | undefined> {
    const answer = await ask(findCharacter, { targetId: id }, { signal: this.#account.gone })
    this.#failures.set(id, answer.errorMsg)
    if (answer.errorCode === characterGone)
      this.save({ ...(this.get(id) ?? UserModel.make({ userId: id })), deleted: true })
    const character = answer.result && characterIn(answer.data, id)
    if (!character) return undefined
    this.save(character, { withHistories: true })
    this.#foundAt.set(character.userId, Date.now())
    return this.get(character.userId)
  }

  /** Whoever asks for the same while it is under way gets the same answer. */
  #once(key: string, search: () => Promise<UserModel | undefined>): Promise<UserModel | undefined> {
    let running = this.#searches.get(key)
    if (!running) {
      running = search().finally(() => this.#searches.delete(key))
      this.#searches.set(key, running)
    }
    return running
  }

  #record(id: string): Stored<UserModel | null> {
    let record = this.#records.get(id)
    if (!record) {
      record = this.#kept(id, maybe(UserModel))
      this.#records.set(id, record)
    }
    return record
  }

  #ownerOf(historyId: string): Stored<string> {
    return this.#kept(`ORIGINAL_BOT_ID_BY_CHAT_BOT_${historyId}`, text())
  }

  #kept<T>(name: string, field: Field<T>): Stored<T> {
    return storedPerUser(name, field, { box: boxes.data, account: this.#account })
  }
}

/** Whom a list names is there. The links to clones follow rules of their own, when a character is saved. */
const unsaid = {
  deleted: false,
  originalBotId: '',
  cloneBotId: '',
  originalStoryId: '',
  cloneStoryId: '',
  cloneRelationsLoaded: false,
}

export const characters = perAccount(account => new CharacterStore(account))

type Found = AnswerOf<typeof findCharacter>

/** Only a record that is the one asked for: by its own id, or by that of a history with them. */
function characterIn({ kind, characterInfo, rolePlayInfo }: Found, id: string): UserModel | undefined {
  const found = kind === rolePlay ? rolePlayInfo : characterInfo
  const userId = found?.userId || id
  const isAsked = userId === id || found?.historyList.some(({ historyBotId }) => historyBotId === id)
  if (!found || !isAsked || (kind === rolePlay && !found.storyId)) {
    log.error(`no usable record of ${id}, kind ${kind}`, 'CHARACTER_API')
    return undefined
  }
  return kind === rolePlay
    ? { ...found, userId, novelId: '', cloneRelationsLoaded: true }
    : { ...found, userId, novelId: '', storyId: '' }
}
