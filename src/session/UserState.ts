import { makeAutoObservable, observableRef } from 'mobx'
import { ask, isRefused, isSignedOutElsewhere } from '../api'
import { type Account, perAccount } from '../common/account'
import { byTesters } from '../common/byTesters'
import { flag } from '../common/record'
import { track } from '../common/track'
import { getMe, login, type OwnUser } from '../contract'
import { currentLocale } from '../i18n'
import { UserModel } from '../models'
import { stored } from '../storage'
import { Connection } from './Connection'
import { credentials } from './credentials'
import { UserSubscriptionQuota } from './UserSubscriptionQuota'

export const storedUser = stored('userInfoKey', UserModel)

type SessionFate = 'good' | 'over' | 'signedOutElsewhere'

/** Lets a tester see what happens when the session has ended. */
const failsNext = stored('DEBUG_LOGIN_FAILED', byTesters(flag()))

/** The signed-in user, from signing in to signing out. */
export class UserState {
  user: UserModel
  /** "Social Ambassador", "Creative Pioneer" or empty. */
  userTag = ''
  /** The service has confirmed that the session is valid. */
  isConfirmed = false
  readonly quota: UserSubscriptionQuota
  readonly connection: Connection
  readonly #account: Account
  #latest: Promise<boolean> = Promise.resolve(false)

  constructor(account: Account) {
    this.#account = account
    const user = storedUser.get()
    this.user = user.userId === account.userId ? user : UserModel.make({ userId: account.userId })
    this.quota = new UserSubscriptionQuota(account)
    this.connection = new Connection(() => this.#ask(getMe), account.gone)
    makeAutoObservable(this, { user: observableRef })
  }

  /** Replaces the user's own record. */
  update(values: Partial<UserModel>) {
    const { userId, gone } = this.#account
    // Ignore answers about somebody else.
    if (gone.aborted || (values.userId ?? userId) !== userId) return
    this.user = { ...this.user, ...values }
    void storedUser.set(this.user)
  }

  /** Applies an answer about the user. Returns `false` if it is about somebody else. */
  receive({ user, userTag, xmppToken }: OwnUser): boolean {
    if (user.userId !== this.#account.userId) return false
    this.update(user)
    if (userTag) this.userTag = userTag
    if (xmppToken) credentials().renew({ messageToken: xmppToken })
    return true
  }

  /** Fetches the user's own record: balance, level, followers. */
  refresh(): Promise<boolean> {
    const before = this.user
    const mine: Promise<boolean> = this.#ask(getMe).then(({ result, data }) => {
      // A later request has newer data.
      if (this.#latest !== mine) return this.#latest
      // This answer may lack what changed in the meantime.
      if (this.user !== before) return this.refresh()
      return result && this.receive(data)
    })
    this.#latest = mine
    return mine
  }

  /** What the service says about the session. */
  async confirm(): Promise<SessionFate> {
    const fate = await this.connection.insist<SessionFate>(async () => {
      const answer = await this.#ask(login)
      const { result, data, errorCode, isNetworkError } = answer
      if (!isNetworkError)
        track('ServerLogin', { type: 'login', success: result, errorCode, 'x-language': currentLocale() })
      if (isSignedOutElsewhere(answer)) return 'signedOutElsewhere'
      if (isRefused(answer) || failsNext.get()) return 'over'
      return result && this.receive(data) ? 'good' : null
    })
    if (fate === 'good') this.confirmed()
    void failsNext.remove()
    return fate
  }

  confirmed() {
    this.isConfirmed = true
  }

  #ask(request: typeof getMe) {
    return ask(request, {}, { signal: this.#account.gone })
  }
}

export const userState = perAccount(account => new UserState(account))
