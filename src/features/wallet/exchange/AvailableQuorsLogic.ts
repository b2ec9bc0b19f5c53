import { makeAutoObservable, observableRef } from 'mobx'
import { ask } from '../../../api'
import { currentAccount } from '../../../common/account'
import { type RecordOf, record, text, whole } from '../../../common/record'
import { track } from '../../../common/track'
import { convertQuors, getEarnings, quorUnits } from '../../../contract'
import { t } from '../../../i18n'
import { appConfig, userManager } from '../../../session'
import { type Stored, storedPerUser } from '../../../storage'
import { confirm, toast } from '../../../ui'
import { showExchange } from './showExchange'

declare module '../../../navigation' {
  interface Routes {
    '/availableQuors': undefined
  }
}

const Attempt = record({ requestId: text(), quors: whole() })
type Attempt = RecordOf<typeof Attempt>

/** What the user has earned with stories, to be exchanged into gems. */
export class AvailableQuorsLogic {
  /** Null until the service has told. */
  available: number | null = null
  canConvert = false
  hasFailed = false
  readonly #account = currentAccount()
  readonly #gone: AbortSignal
  /** An exchange without an answer is asked for again with the same id, even after a restart. */
  readonly #attempt: Stored<Attempt> = storedPerUser('QUORS_EXCHANGE', Attempt)

  constructor(_: undefined, gone: AbortSignal) {
    this.#gone = gone
    makeAutoObservable(this, { rules: observableRef }, { autoBind: true })
    void this.load()
  }

  /** So many Quors, in whole steps, become so many gems. */
  get rules() {
    const config = appConfig()
    const step = Math.max(1, config.creatorRevenueShareExchangeQuors)
    const minimum = config.creatorRevenueShareMinimumQuors
    return {
      ...{ step, gems: Math.max(1, config.creatorRevenueShareExchangeGems) },
      least: Math.ceil((minimum > 0 ? minimum : 400) / step) * step,
    }
  }

  get isEnough(): boolean {
    return this.canConvert && (this.available ?? 0) >= this.rules.least
  }

  async load() {
    const { result, data } = await ask(getEarnings, {}, { signal: this.#gone })
    this.#install(result ? data : null)
  }

  async exchange() {
    if (this.available === null) return
    track('ExchangeGemsDialogShow', { available_quors: this.available })
    const done = await showExchange({ available: this.available, rules: this.rules, convert: this.convert })
    if (!done) return
    void this.load()
    const text = t('quorsConvertedToGems', done.quors.toLocaleString('en'), done.gems.toLocaleString('en'))
    await confirm({ name: 'ConversionSuccessDialog', title: t('exchangeCompleted'), text, cancel: null })
  }

  /** Returns the gems, or null if it failed. The user then knows why. */
  async convert(quors: number): Promise<number | null> {
    const before = this.#attempt.get()
    const requestId = (before.quors === quors && before.requestId) || crypto.randomUUID()
    await this.#attempt.set({ requestId, quors })
    const wish = { request_id: requestId, redeem_quor_unit: quors * quorUnits }
    const { result, data, errorCode, errorMsg } = await ask(convertQuors, wish, { signal: this.#account.gone })
    if (result || errorCode === 400 || errorCode === 409) await this.#attempt.remove()
    track('ExchangeGemsResult', { result: result ? 'success' : 'fail', quors_amount: quors })
    if (!result) {
      toast.refused(errorMsg)
      return null
    }
    await userManager.refreshUser()
    return data.converted_gems
  }

  #install(overview: { available_quor_unit: number; can_convert: boolean } | null) {
    this.hasFailed = !overview
    if (!overview) return
    this.available = Math.trunc(overview.available_quor_unit / quorUnits)
    this.canConvert = overview.can_convert
  }
}
