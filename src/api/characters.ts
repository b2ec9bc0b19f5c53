import { type Account, perAccount } from '../common/account'
import { list, maybe, record, text } from '../common/record'
import { BotHistoryModel, UserModel } from '../models'
import { hive, Stored } from '../storage'
import { netRequest, newOperationId } from './services'

const ChatCharacters = record({ botList: list(UserModel), rolePlayBotList: list(UserModel) })
const Histories = record({ currentHistoryBotId: text(), personaId: text(), historyList: list(BotHistoryModel) })

/**
 * The characters that this device knows, as the signed-in user has them. Whoever shows one follows the record kept here.
 * A chat goes by its character's id, or by that of one of the separate histories with them.
 */
class CharacterStore {
  readonly #account: Account
  readonly #records = new Map<string, Stored<UserModel | null>>()
  readonly #searches = new Map<string, Promise<UserModel | undefined>>()

  constructor(account: Account) {
    this.#account = account
  }

  get(id: string): UserModel | undefined {
    return (id && this.#record(id).get()) || undefined
  }

  ofChat(chatId: string): UserModel | undefined {
    return this.get(chatId) ?? this.get(this.#ownerOf(chatId).get())
  }

  /** Asks the service for a character that this device doesn't know yet. */
  findOfChat(chatId: string): Promise<UserModel | undefined> {
    const known = this.ofChat(chatId)
    if (known || !chatId) return Promise.resolve(known)
    let search = this.#searches.get(chatId)
    if (!search) {
      search = this.loadOfChats([chatId])
        .then(() => this.ofChat(chatId))
        .finally(() => this.#searches.delete(chatId))
      this.#searches.set(chatId, search)
    }
    return search
  }

  /** Asks the service for the characters of these chats. `false` when it gave no answer. */
  async loadOfChats(chatIds: readonly string[]): Promise<boolean> {
    const body = { operationId: newOperationId(), botIdList: chatIds }
    const { result, data } = await netRequest.post('/character/chat', body, { signal: this.#account.gone })
    if (!result) return false
    const { botList, rolePlayBotList } = ChatCharacters.read(data)
    for (const character of [...botList, ...rolePlayBotList]) this.save(character, { withHistories: true })
    return true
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
    void this.#record(userId).set({ ...character, currentHistoryBotId, personaId, historyList })
  }

  change(id: string, values: Partial<UserModel>) {
    const character = this.get(id)
    if (character) this.save({ ...character, ...values }, { withHistories: true })
  }

  /** Takes over what the service says after a history was made, chosen, renamed or deleted. */
  applyHistories(id: string, answer: unknown) {
    this.change(id, Histories.read(answer))
  }

  #record(id: string): Stored<UserModel | null> {
    let record = this.#records.get(id)
    if (!record) {
      record = new Stored(hive.dataBox, () => this.#account.userId + id, maybe(UserModel))
      this.#records.set(id, record)
    }
    return record
  }

  #ownerOf(historyId: string): Stored<string> {
    const key = `${this.#account.userId}ORIGINAL_BOT_ID_BY_CHAT_BOT_${historyId}`
    return new Stored(hive.dataBox, () => key, text())
  }
}

export const characters = perAccount(account => new CharacterStore(account))
