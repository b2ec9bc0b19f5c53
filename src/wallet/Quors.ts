import { makeAutoObservable, observableRef } from 'mobx'
import { ask } from '../api'
import { type Account, perAccount } from '../common/account'
import { event } from '../common/event'
import { type RecordOf, record, text, whole } from '../common/record'
import { track } from '../common/track'
import { type CreatorEarningsOverview, convertQuors, getEarnings, quorUnits } from '../contract'
import { appConfig, userManager } from '../session'
import { type Stored, storedPerUser } from '../storage'
import { toast } from '../ui'

/** Some Quors became gems. */
export const quorsExchanged = event()

/** The service counts in parts of a Quor; people see whole ones. */
export const wholeQuors = (units: number): number => Math.trunc(units / quorUnits)

/** So many Quors, in whole steps, become so many gems. */
export function exchangeRules() {
  const config = appConfig()
  const step = Math.max(1, config.creatorRevenueShareExchangeQuors)
  const minimum = config.creatorRevenueShareMinimumQuors
  return {
    ...{ step, gems: Math.max(1, config.creatorRevenueShareExchangeGems) },
    least: Math.ceil((minimum > 0 ? minimum : 400) / step) * step,
  }
}

const Attempt = record({ requestId: text(), quors: whole() })
type Attempt = RecordOf<typeof Attempt>

/** What the user has earned with stories. */
class Quors {
  /** Null until the service has told. */
  overview: CreatorEarningsOverview | null = null
  /** Of the last request. What was known before stays. */
  hasFailed = false
  readonly #account: Account
  /** An exchange without an answer is asked for again with the same id, even after a restart. */
  readonly #attempt: Stored<Attempt>

  constructor(account: Account) {
    this.#account = account
    this.#attempt = storedPerUser('QUORS_EXCHANGE', Attempt, { account })
    makeAutoObservable(this, { overview: observableRef }, { autoBind: true })
  }

  get available(): number | null {
    return this.overview && wholeQuors(this.overview.available_quor_unit)
  }

  get canExchange(): boolean {
    return this.overview?.can_convert === true && (this.available ?? 0) >= exchangeRules().least
  }

  async load(): Promise<boolean> {
    const { result, data } = await ask(getEarnings, {}, { signal: this.#account.gone })
    this.loaded(result ? data : null)
    return result
  }

  loaded(overview: CreatorEarningsOverview | null) {
    this.hasFailed = !overview
    if (overview) this.overview = overview
  }

  /** Returns the gems, or null if it failed. The user then knows why. */
  async exchange(quors: number): Promise<number | null> {
    const before = this.#attempt.get()
    const requestId = (before.quors === quors && before.requestId) || crypto.randomUUID()
    await this.#attempt.set({ requestId, quors })
    const wish = { request_id: requestId, redeem_quor_unit: quors * quorUnits }
    const { result, data, errorCode, errorMsg } = await ask(convertQuors, wish, { signal: this.#account.gone })
    const isAnswered = result || errorCode === 400 || errorCode === 409
    if (isAnswered) await this.#attempt.remove()
    track('ExchangeGemsResult', { result: result ? 'success' : 'fail', quors_amount: quors })
    if (result) quorsExchanged.emit()
    else toast.refused(errorMsg)
    if (!isAnswered) return null
    // Whoever doesn't have that many may have exchanged some without hearing of it.
    await Promise.all([userManager.refreshUser(), this.load()])
    return result ? data.converted_gems : null
  }
}

export const quors = perAccount(account => new Quors(account))
