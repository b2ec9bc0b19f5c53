import { makeAutoObservable } from 'mobx'
import { track } from '../../common/track'
import { open, whenOnTop } from '../../navigation'
import { userManager } from '../../session'
import { quors } from '../../wallet'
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
  constructor(_: StorePageArgs, gone: AbortSignal) {
    makeAutoObservable(this, {}, { autoBind: true })
    whenOnTop(gone, this.refresh)
  }

  /** Only those who have some need to know of them. */
  get quors(): number {
    return quors().available ?? 0
  }

  async refresh(): Promise<boolean> {
    const done = await Promise.all([quors().load(), userManager.refreshUser()])
    return done.every(Boolean)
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
