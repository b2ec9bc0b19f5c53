import { observable, runInAction } from 'mobx'
import { ask } from '../api'
import { type Account, perAccount } from '../common/account'
import { log } from '../common/log'
import { type Field, maybe, text } from '../common/record'
import { type AnswerOf, findCharacter, findChatCharacters, type Histories } from '../contract'
import { botOfNovel, type NovelListItemModel, storyKind, UserModel, withCloneRelations } from '../models'
import { boxes, type Stored, storedPerUser } from '../storage'
import { novels } from './NovelStore'

/** The service's code for a character that no longer exists. */
export const characterGone = 2022

const novelKind = 7

/** In milliseconds: younger records are not fetched again. */
const recent = 10_000

/**
 * The characters as the signed-in user knows them. Views show the record kept here, so they follow its changes. A
 * chat's id is that of its character, or of one of the separate histories with them.
 */
class CharacterStore {
  readonly #account: Account
  /** Characters that the user has opened, written to or liked. They are stored on the device. */
  readonly #records = new Map<string, Stored<UserModel | null>>()
  /** Characters that lists have shown since the app started. */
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

  /** Fetches a character. If the result is `undefined`, `failureOf` explains why. */
  find(id: string): Promise<UserModel | undefined> {
    const known = this.get(id)
    if (!id || (known && Date.now() - (this.#foundAt.get(id) ?? 0) < recent)) return Promise.resolve(known)
    return this.#once(`find ${id}`, () => this.#find(id))
  }

  /** Fetches a character who was changed. */
  renew(id: string): Promise<UserModel | undefined> {
    this.#foundAt.delete(id)
    return this.find(id)
  }

  /** A message for the user. */
  failureOf(id: string): string {
    return this.#failures.get(id) ?? ''
  }

  /** Fetches a character that this device doesn't know yet. */
  findOfChat(chatId: string): Promise<UserModel | undefined> {
    const known = this.ofChat(chatId)
    if (known || !chatId) return Promise.resolve(known)
    return this.#once(`chat ${chatId}`, async () => {
      await this.loadOfChats([chatId])
      return this.ofChat(chatId)
    })
  }

  /** Fetches the characters of these chats. Returns `false` if the request failed. */
  async loadOfChats(chatIds: readonly string[]): Promise<boolean> {
    const { result, data } = await ask(findChatCharacters, { botIdList: chatIds }, { signal: this.#account.gone })
    if (!result) return false
    for (const character of [...data.botList, ...data.rolePlayBotList]) this.save(character, { withHistories: true })
    for (const character of this.receiveNovels(data.novelBotList)) this.save(character)
    return true
  }

  /** Reads the novels of a list, as the characters by whom chats know them. */
  receiveNovels(found: readonly NovelListItemModel[]): UserModel[] {
    return this.receive(found.map(told => botOfNovel(told, this.get(told.botId))))
  }

  /** Adds characters that were stored with a list. */
  remember(kept: readonly UserModel[]) {
    this.receive(kept.filter(bot => !this.get(bot.userId)))
  }

  /**
   * Also refreshes them from the service, since likes may have changed on another device. Returns `false` if that
   * fails.
   */
  async recall(kept: readonly UserModel[]): Promise<boolean> {
    this.remember(kept)
    const botIdList = kept.map(bot => bot.userId)
    const { result, data } = await ask(findChatCharacters, { botIdList }, { signal: this.#account.gone })
    this.receive([...data.botList, ...data.rolePlayBotList])
    this.receiveNovels(data.novelBotList)
    return result
  }

  /**
   * Reads the characters of a list. Everything that shows one of them is updated; fields that the list leaves out are
   * kept.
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

  /** Lists contain no histories or outdated ones, so the known ones are kept unless `withHistories` is set. */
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

  /** Applies the service's answer after a history was created, selected, renamed or deleted. */
  applyHistories(id: string, histories: Histories) {
    this.change(id, histories)
  }

  async #find(id: string): Promise<UserModel | undefined> {
    const choices = novels().choicesIn(id)
    const answer = await ask(findCharacter, { targetId: id }, { signal: this.#account.gone })
    this.#failures.set(id, answer.errorMsg)
    if (answer.errorCode === characterGone)
      this.save({ ...(this.get(id) ?? UserModel.make({ userId: id })), deleted: true })
    const { kind, novelInfo } = answer.data
    const isNovel = kind === novelKind && novelInfo?.botId === id && novelInfo.novelId !== ''
    const character = isNovel
      ? botOfNovel(novels().save(novelInfo, choices), this.get(id))
      : answer.result && characterIn(answer.data, id)
    if (!character) return undefined
    this.save(character, { withHistories: true })
    this.#foundAt.set(character.userId, Date.now())
    return this.get(character.userId)
  }

  /** Concurrent calls with the same key share one search. */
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

/** A listed character exists, so it isn't deleted. Links to clones are merged separately when it is saved. */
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

/** Returns a record only if it is the requested one, by its own id or that of one of its histories. */
function characterIn({ kind, characterInfo, rolePlayInfo }: Found, id: string): UserModel | undefined {
  const found = kind === storyKind ? rolePlayInfo : characterInfo
  const userId = found?.userId || id
  const isAsked = userId === id || found?.historyList.some(({ historyBotId }) => historyBotId === id)
  if (!found || !isAsked || (kind === storyKind && !found.storyId)) {
    log.error(`no usable record of ${id}, kind ${kind}`, 'CHARACTER_API')
    return undefined
  }
  return kind === storyKind
    ? { ...found, userId, novelId: '', cloneRelationsLoaded: true }
    : { ...found, userId, novelId: '', storyId: '' }
}
