import { makeAutoObservable } from 'mobx'
import { ask } from '../../api'
import { type Account, perAccount } from '../../common/account'
import { text } from '../../common/record'
import { track } from '../../common/track'
import { claimAdGems } from '../../contract'
import { t } from '../../i18n'
import { userManager } from '../../session'
import { type Stored, storedPerUser } from '../../storage'
import { toast } from '../../ui'
import { watchNotice } from './watchNotice'

/** Gems for watching notices. */
class NoticeGems {
  /** What was watched and not yet rewarded. It is asked for again until the service has answered. */
  readonly #owed: Stored<string>
  readonly #account: Account

  constructor(account: Account) {
    this.#account = account
    this.#owed = storedPerUser('UNCLAIMED_NOTICE', text(), { account })
    makeAutoObservable(this, {}, { autoBind: true })
  }

  async watch() {
    track('WatchAdClick', { from: 'ad_task' })
    if (!this.#owed.get()) {
      if (!(await watchNotice('ad_task'))) return
      await this.#owed.set(crypto.randomUUID())
    }
    await this.claim()
  }

  /** Asks for what an earlier attempt didn't get, if there is something. */
  async claim() {
    const eventId = this.#owed.get()
    if (!eventId) return
    const notice = { eventId, networkName: '', revenue: '', scene: 'message_mode_store' }
    const { result, data, errorCode, errorMsg } = await ask(claimAdGems, notice, { signal: this.#account.gone })
    // Without a clear answer, nobody knows whether it was booked.
    if (result || (errorCode ?? 500) < 500) await this.#owed.remove()
    if (!result) {
      track('GemsAdClaimFailed', { error_msg: errorMsg, error_code: errorCode })
      return toast.refused(errorMsg)
    }
    if (data.gems !== null) userManager.updateUser({ gems: data.gems })
    track('RewardGems', { number: data.grantGems, from: 'ad_task', type: 'reward_ad' })
    const expiry = data.expireDays > 0 ? ` ${t('gemsExpireInDays', data.expireDays)}` : ''
    toast.success(t('gemsAdded', data.grantGems) + expiry)
    await userManager.quota.refresh({ afterPending: true })
  }
}

export const noticeGems = perAccount(account => new NoticeGems(account))
