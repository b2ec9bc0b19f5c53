/*
 * Starts loading the Quors as soon as it is created, and leads the user through an exchange: the
 * sheet first, then a dialog with the converted amounts. The balance itself stays in `quors`.
 */
import { makeAutoObservable } from 'mobx'
import { track } from '../../../common/track'
import { grouped, t } from '../../../i18n'
import { confirm } from '../../../ui'
import { exchangeRules, quors } from '../../../wallet'
import { showExchange } from './showExchange'

declare module '../../../navigation' {
  interface Routes {
    '/availableQuors': undefined
  }
}

/** What the user has earned with stories, to be exchanged into gems. */
export class AvailableQuorsLogic {
  readonly quors = quors()

  constructor() {
    makeAutoObservable(this, { quors: false }, { autoBind: true })
    void this.quors.load()
  }

  async exchange() {
    const { available, exchange } = this.quors
    if (available === null) return
    track('ExchangeGemsDialogShow', { available_quors: available })
    // The balance is passed as a function, so the sheet reads the current value. Closing without
    // an exchange ends things quietly below.
    const done = await showExchange({
      available: () => this.quors.available ?? 0,
      rules: exchangeRules(),
      convert: exchange,
    })
    if (!done) return
    const text = t('quorsConvertedToGems', grouped(done.quors), grouped(done.gems))
    await confirm({ name: 'ConversionSuccessDialog', title: t('exchangeCompleted'), text, cancel: null })
  }
}
