import { makeAutoObservable, observableRef } from 'mobx'
import { ask } from '../api'
import type { Account } from '../common/account'
import { earnFreeSelfie, getQuota, Quota, resetTextMessages } from '../contract'
import { AdsQuota, SubscriptionQuotaModel } from '../models'
import { type Stored, storedPerUser } from '../storage'

/** What the user may still do. The service counts; between its answers the app counts down by itself. */
export class UserSubscriptionQuota {
  remaining = SubscriptionQuotaModel.make()
  /** What they have at the start of each period. */
  granted = SubscriptionQuotaModel.make()
  ads = AdsQuota.make()
  /** The counts come from the service, though possibly from an earlier session. */
  loaded = false
  /** When free text messages return, in milliseconds. 0 if they haven't run out. */
  textMsgExpireAt = 0
  readonly #account: Account
  readonly #kept: Stored<Quota>
  #version = 0
  #refreshing: Promise<boolean> | null = null
  readonly #runOutMessageIds = new Set<string>()

  constructor(account: Account) {
    this.#account = account
    this.#kept = storedPerUser('SUBSCRIPTION_QUOTA_CACHE', Quota, { account })
    makeAutoObservable(this, {
      ...{ remaining: observableRef, granted: observableRef, ads: observableRef },
      remainingSeconds: false,
    })
    this.#install(this.#kept.get())
  }

  /** The user has to wait before they can send another text message. */
  get hasRunOut(): boolean {
    return this.freeTextMessages < 1
  }

  /** Without a limit, there are always more. */
  get freeTextMessages(): number {
    return this.loaded && !this.remaining.unlimitedTextMsg ? this.remaining.textMsgCount : Number.POSITIVE_INFINITY
  }

  /** Whole seconds until free text messages return. */
  get remainingSeconds(): number {
    return Math.max(0, Math.ceil((this.textMsgExpireAt - Date.now()) / 1000))
  }

  /**
   * Fetches the counts and returns whether it succeeded. Concurrent calls share one request; `afterPending` makes
   * another one after it.
   */
  refresh({ afterPending = false } = {}): Promise<boolean> {
    if (this.#refreshing && !afterPending) return this.#refreshing
    const before = this.#refreshing
    const mine = (before ? before.then(() => this.#request()) : this.#request()).finally(() => {
      if (this.#refreshing === mine) this.#refreshing = null
    })
    this.#refreshing = mine
    return mine
  }

  /** Applies the counts from an answer of the service. */
  apply(answer: Quota) {
    this.#install(answer)
    this.#keep()
  }

  /** A text message was sent and answered. */
  consumeTextMessage() {
    if (!this.loaded || this.remaining.unlimitedTextMsg) return
    this.#change({ textMsgCount: Math.max(0, this.remaining.textMsgCount - 1) })
    if (this.remaining.textMsgCount === 0) void this.refresh({ afterPending: true })
  }

  /** A long message was paid for with one of the trial's. */
  consumeTrial() {
    this.#change({ msgTrailCount: Math.max(0, this.remaining.msgTrailCount - 1) })
  }

  /** The service has counted how long the user has listened. */
  hear(voiceMessageSeconds: number) {
    this.#change({ voiceMessageSeconds })
  }

  /** The service has counted how long the user has talked on the phone. */
  talk(voiceCallMinutes: number) {
    this.#change({ voiceCallMinutes })
  }

  /** The service reported in a message that nothing is left. The same report may arrive twice. */
  ranOut(clientMsgId: string) {
    if (this.#runOutMessageIds.has(clientMsgId)) return
    this.#runOutMessageIds.add(clientMsgId)
    void this.refresh({ afterPending: true })
  }

  /** The wait is over. The service's next answer confirms it. */
  textMessagesReturn() {
    this.#change({ textMsgCount: this.granted.textMsgCount })
    void this.refresh({ afterPending: true })
  }

  /** Fills up the free text messages. Pass the same `attempt` for retries. Returns a reason if that isn't possible. */
  async refill(attempt: string): Promise<string | null> {
    const { result, data, errorMsg } = await ask(
      resetTextMessages,
      { operationID: attempt },
      { signal: this.#account.gone },
    )
    if (result) this.apply(data)
    return result ? null : errorMsg
  }

  /** Another free selfie, for a notice. Pass the same `attempt` for retries. Returns a reason if that isn't possible. */
  async earnSelfie(attempt: string): Promise<string | null> {
    const { result, data, errorMsg } = await ask(
      earnFreeSelfie,
      { operationID: attempt },
      { signal: this.#account.gone },
    )
    if (!result) return errorMsg
    this.ads = { ...this.ads, remainAdsSelfieCount: data.remainAdsCount }
    this.#change({ selfieCount: data.remainFreeCount })
    return null
  }

  async #request(): Promise<boolean> {
    const version = this.#version
    const { result, data } = await ask(getQuota, {}, { signal: this.#account.gone })
    // This answer doesn't include what was used in the meantime.
    if (!result || version !== this.#version || !data.remainingQuota) return false
    this.apply(data)
    return true
  }

  #install(reply: Quota) {
    this.#version++
    if (reply.remainingQuota) {
      const { textMsgDuration } = reply.remainingQuota
      this.textMsgExpireAt = reply.textMsgExpireAt ?? (textMsgDuration > 0 ? Date.now() + textMsgDuration * 1000 : 0)
      this.remaining = reply.remainingQuota
      this.loaded = true
    }
    if (reply.subscribeQuota) this.granted = reply.subscribeQuota
    if (reply.adsQuota) this.ads = reply.adsQuota
    if (reply.remainRestTimes !== null) this.ads = { ...this.ads, remainMsgRestTimes: reply.remainRestTimes }
  }

  #change(values: Partial<SubscriptionQuotaModel>) {
    this.#version++
    this.remaining = { ...this.remaining, ...values }
    this.#keep()
  }

  #keep() {
    const { remaining, granted, ads, textMsgExpireAt } = this
    const quotas = { remainingQuota: remaining, subscribeQuota: granted, adsQuota: ads }
    if (this.loaded) void this.#kept.set({ ...quotas, remainRestTimes: null, textMsgExpireAt })
  }
}
