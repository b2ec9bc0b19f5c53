import { makeAutoObservable, observableRef } from 'mobx'
import { ask } from '../../api'
import { type Account, perAccount } from '../../common/account'
import { type BotDecorationModel, CreatorLevelsModel, getCreatorLevels } from '../../contract'
import { onReconnect } from '../../session'
import { type Stored, storedPerUser } from '../../storage'

/** What the levels of creators take and bring. */
class CreatorLevels {
  /** Without levels until they have loaded. */
  all: CreatorLevelsModel
  hasFailed = false
  readonly #kept: Stored<CreatorLevelsModel>
  readonly #account: Account
  #loading: Promise<void> | null = null

  constructor(account: Account) {
    this.#account = account
    this.#kept = storedPerUser('CREATOR_LEVELS', CreatorLevelsModel, { account })
    this.all = this.#kept.get()
    makeAutoObservable(this, { all: observableRef }, { autoBind: true })
    onReconnect(() => this.hasFailed && void this.reload(), account.gone)
  }

  /** The decoration of this level, or that of the last one below it that brought one. */
  decorationAt(level: number, kind: 'avatarFrame' | 'chatBubble' | 'creatorFrame'): BotDecorationModel | undefined {
    return this.all.levelData.findLast(known => known.level <= level && known[kind])?.[kind] ?? undefined
  }

  /** What a creator of this level wears around their face. Observable; fetched if it isn't known yet. */
  frameOf(level: number | null): BotDecorationModel | undefined {
    if (!level) return undefined
    if (!this.all.levelData.length) void this.load()
    return this.decorationAt(level, 'creatorFrame')
  }

  /** Finds out what there is, once while the app runs. */
  load(): Promise<void> {
    this.#loading ??= this.reload()
    return this.#loading
  }

  reload(): Promise<void> {
    this.#loading = this.#load()
    return this.#loading
  }

  async #load() {
    const { gone } = this.#account
    const { result, data } = await ask(getCreatorLevels, {}, { signal: gone })
    this.#install(result ? data : null)
  }

  #install(all: CreatorLevelsModel | null) {
    this.hasFailed = !all
    if (!all) return
    this.all = all
    void this.#kept.set(all)
  }
}

export const creatorLevels = perAccount(account => new CreatorLevels(account))
