import { makeAutoObservable, observableRef } from 'mobx'
import { ask } from '../api'
import { type Account, perAccount } from '../common/account'
import { track } from '../common/track'
import { getMe, login, type OwnUser } from '../contract'
import { currentLocale } from '../i18n'
import { UserModel } from '../models'
import { stored } from '../storage'
import { Connection } from './Connection'
import { credentials } from './credentials'
import { UserSubscriptionQuota } from './UserSubscriptionQuota'

export const storedUser = stored('userInfoKey', UserModel)

/** The service does not know the session any more. */
const refused: readonly (number | null)[] = [21402, 21414]

/** Whoever is signed in, from signing in to signing out. */
export class UserState {
  user: UserModel
  /** "Social Ambassador", "Creative Pioneer" or nothing. */
  userTag = ''
  /** The service has said that the session is still good. */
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

  /** Puts a newer record in the place of the user's own. */
  update(values: Partial<UserModel>) {
    const { userId, gone } = this.#account
    // An answer that names somebody else, or nobody, says nothing about them.
    if (gone.aborted || (values.userId ?? userId) !== userId) return
    this.user = { ...this.user, ...values }
    void storedUser.set(this.user)
  }

  /** Takes over what an answer says about the user; `false` when it is about somebody else. */
  receive({ user, userTag, xmppToken }: OwnUser): boolean {
    if (user.userId !== this.#account.userId) return false
    this.update(user)
    if (userTag) this.userTag = userTag
    if (xmppToken) credentials().renew({ messageToken: xmppToken })
    return true
  }

  /** Asks the service for the user's own record: the balance, the level, the followers. */
  refresh(): Promise<boolean> {
    const before = this.user
    const mine: Promise<boolean> = this.#ask(getMe).then(({ result, data }) => {
      // A later question has a newer answer.
      if (this.#latest !== mine) return this.#latest
      // What was changed meanwhile may be missing in this one.
      if (this.user !== before) return this.refresh()
      return result && this.receive(data)
    })
    this.#latest = mine
    return mine
  }

  /** `false` when the service says that the session is over. */
  async confirm(): Promise<boolean> {
    const isGood = await this.connection.insist(async () => {
      const { result, data, errorCode, isNetworkError } = await this.#ask(login)
      if (!isNetworkError)
        track('ServerLogin', { type: 'login', success: result, errorCode, 'x-language': currentLocale() })
      if (refused.includes(errorCode)) return false
      return (result && this.receive(data)) || null
    })
    if (isGood) this.confirmed()
    return isGood
  }

  confirmed() {
    this.isConfirmed = true
  }

  #ask(request: typeof getMe) {
    return ask(request, {}, { signal: this.#account.gone })
  }
}

export const userState = perAccount(account => new UserState(account))
