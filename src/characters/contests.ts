import { makeAutoObservable, observableRef } from 'mobx'
import { ask } from '../api'
import { type Account, perAccount } from '../common/account'
import { serviceTime } from '../common/serviceTime'
import { getContests } from '../contract'
import type { ThemeCreationConfigModel } from '../models'
import { languageChanged, onReconnect } from '../session'

/** Contests for which characters are made. */
class Contests {
  /** Those that go on, and those whose winners are celebrated. */
  all: readonly ThemeCreationConfigModel[] = []
  /** When the service has told of them. */
  loadedAt = 0
  readonly #gone: AbortSignal

  constructor({ gone }: Account) {
    this.#gone = gone
    makeAutoObservable(this, { all: observableRef }, { autoBind: true })
    void this.load()
    languageChanged.on(() => void this.load(), gone)
    onReconnect(() => void this.load(), gone)
  }

  /** After a failure, those that were known stay. */
  async load() {
    const { result, data } = await ask(getContests, {}, { signal: this.#gone })
    if (result) this.loaded(data.themeUgcConfigList)
  }

  loaded(contests: readonly ThemeCreationConfigModel[]) {
    this.all = contests
    this.loadedAt = serviceTime()
  }

  /** When one of them ends, and another one opens. */
  get nextEnd(): number {
    return Math.min(...this.all.map(endOf).filter(end => end > this.loadedAt))
  }
}

export const contests = perAccount(account => new Contests(account))

/** When nobody can enter any more. */
export const endOf = ({ createEndTime }: ThemeCreationConfigModel): number =>
  Date.parse(createEndTime) || Number.POSITIVE_INFINITY

export const isOpen = (contest: ThemeCreationConfigModel): boolean => serviceTime() < endOf(contest)
