import { makeAutoObservable, reaction } from 'mobx'
import { ask } from '../../api'
import { track } from '../../common/track'
import { getEarnings, quorUnits } from '../../contract'
import { navigation, open } from '../../navigation'
import { userManager } from '../../session'
import { showGemUseTips } from './showGemUseTips'

interface StorePageArgs {
  /** Where the user comes from. */
  from: string
}

declare module '../../navigation' {
  interface Routes {
    '/store': StorePageArgs
  }
}

/** What the user has, how to get more, and what it is good for. */
export class StoreLogic {
  /** Only those who have some need to know of them. */
  quors = 0

  constructor(_: StorePageArgs, gone: AbortSignal) {
    makeAutoObservable(this, {}, { autoBind: true })
    reaction(
      () => navigation.top?.gone.signal === gone,
      isOnTop => isOnTop && this.refresh(),
      { signal: gone, fireImmediately: true },
    )
  }

  async refresh() {
    const [{ data }] = await Promise.all([ask(getEarnings), userManager.refreshUser()])
    this.#show(data.available_quor_unit / quorUnits)
  }

  #show(quors: number) {
    this.quors = quors
  }

  onTapTaskEntry() {
    void open('/taskCenter', { from: 'store' })
  }

  onTapTransactions() {
    track('TransactionShow')
    void open('/transactions')
  }

  onTapGemUseTip() {
    track('GemGuidanceShow', { from: 'info_button' })
    void showGemUseTips()
  }
}
