import { makeAutoObservable } from 'mobx'
import { track } from '../../common/track'
import { open } from '../../navigation'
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
  constructor() {
    makeAutoObservable(this, {}, { autoBind: true })
    void userManager.refreshUser()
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
