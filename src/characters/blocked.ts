import { makeAutoObservable } from 'mobx'
import { ask } from '../api'
import { type Account, perAccount } from '../common/account'
import { event } from '../common/event'
import { list, record, text } from '../common/record'
import { getBlockedCharacters, getBlockedCreators } from '../contract'
import type { UserModel } from '../models'
import { userManager } from '../session'
import { storedPerUser } from '../storage'

/** The user has blocked a creator, by this id. None of their characters is shown any more. */
export const creatorBlocked = event<string>()

const pageSize = 50

/** Whom the user has blocked, as far as this device knows. */
class Blocked {
  readonly #account: Account
  readonly #kept

  constructor(account: Account) {
    this.#account = account
    this.#kept = storedPerUser('BLOCKED', record({ characters: list(text()), creators: list(text()) }), { account })
    makeAutoObservable(this)
    creatorBlocked.on(id => {
      const { characters, creators } = this.#kept.get()
      void this.#kept.set({ characters, creators: [...creators, id] })
      // The user follows fewer people now.
      void userManager.refreshUser()
    }, account.gone)
  }

  has(bot: UserModel): boolean {
    return this.hasCreatorOf(bot) || this.#kept.get().characters.includes(bot.userId)
  }

  hasCreatorOf({ creator }: UserModel): boolean {
    return creator !== '' && this.#kept.get().creators.includes(creator)
  }

  /** Called after each change, as blocking may have done more than that. */
  async refresh() {
    const signal = this.#account.gone
    const creators: string[] = []
    for (let page = 1; creators.length === (page - 1) * pageSize; page++) {
      const { result, data } = await ask(getBlockedCreators, { page, pageSize }, { signal })
      if (!result) return
      creators.push(...data.list.map(({ userId }) => userId))
      if (data.list.length === 0) break
    }
    const { result, data } = await ask(getBlockedCharacters, {}, { signal })
    const characters = data.flatMap(({ userId }) => userId ?? [])
    if (result) await this.#kept.set({ characters, creators })
  }
}

export const blocked = perAccount(account => new Blocked(account))
