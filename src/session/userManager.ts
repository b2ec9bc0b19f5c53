import { reaction, runInAction } from 'mobx'
import { ask, messageNetRequest, netRequest, refused, unanswered } from '../api'
import { type Account, changeAccount, currentAccount } from '../common/account'
import { event } from '../common/event'
import { log } from '../common/log'
import { type OwnUser, removeFcmToken } from '../contract'
import type { UserModel } from '../models'
import { onForeground } from '../platform/foreground'
import { boxes } from '../storage'
import { loadAppConfig } from './appConfig'
import { credentials, forgetCredentials, keptCredentials } from './credentials'
import { storedUser, type UserState, userState } from './UserState'

/** The service ended the session. The user is already signed out. */
export const sessionRefused = event()
/** Nothing of this user may stay here: whoever stores files for them should remove those. */
export const userForgotten = event<string>()

/** The signed-in user and what they have. Observable. */
class UserManager {
  #isConfirming = false

  get isSignedIn(): boolean {
    return currentAccount().userId !== ''
  }

  get user(): UserModel {
    return userState().user
  }

  get userTag(): string {
    return userState().userTag
  }

  get quota(): UserState['quota'] {
    return userState().quota
  }

  /** The service is unreachable, and the app shows what the device has stored. */
  get isOffline(): boolean {
    return userState().connection.isLost
  }

  /** Returns whether the service can be reached now. */
  checkConnection(): Promise<boolean> {
    return userState().connection.check()
  }

  /** Called once at startup. Signs the last user in again without waiting for the service. */
  async restore(): Promise<void> {
    netRequest.credentials = credentials
    messageNetRequest.credentials = credentials
    whileSignedIn(watchConnection)
    // The user may have ended the session on another device.
    whileSignedIn(({ gone }) => refused.on(() => this.#isConfirming || void this.#confirm(), gone))
    afterSignIn(({ gone }) => onForeground(this.refreshUser, gone))
    const { userId } = storedUser.get()
    if (!userId) return
    const keys = await keptCredentials(userId)
    // Whatever starts with the account needs its keys.
    runInAction(() => {
      changeAccount(userId)
      credentials().renew(keys)
    })
    void this.#confirm()
  }

  /**
   * Applies the response to a sign-in. Returns `false` if it names no user. Resolves when everything is there that the
   * first page needs.
   */
  async signedIn(answer: OwnUser): Promise<boolean> {
    const { user } = answer
    if (!user.userId) return false
    const { sessionKey } = credentials()
    runInAction(() => {
      changeAccount(user.userId)
      credentials().renew({ sessionKey })
      userState().receive(answer)
      userState().confirmed()
    })
    void userState().quota.refresh()
    await loadAppConfig(currentAccount().gone)
    return true
  }

  /** `forget` also removes everything stored for the user, for an account that was deleted. */
  async signOut({ forget = false } = {}): Promise<void> {
    const { userId } = currentAccount()
    if (!userId) return
    // This ends the session on the service. Without a network, the user is signed out on the device only.
    if (!forget) await ask(removeFcmToken, {}, { timeout: 1500 })
    await this.#end()
    if (forget) await this.#forget(userId)
  }

  /** Changes the user's own record after the service has done so. */
  updateUser(values: Partial<UserModel>) {
    userState().update(values)
  }

  /** Fetches the user's own record. Returns whether it succeeded. */
  refreshUser(): Promise<boolean> {
    return userState().refresh()
  }

  async #confirm() {
    const { gone, userId } = currentAccount()
    this.#isConfirming = true
    const fate = await userState()
      .confirm()
      .finally(() => {
        this.#isConfirming = false
      })
    if (fate === 'good') {
      void userState().quota.refresh()
      void loadAppConfig(gone)
    } else {
      await this.#end()
      if (fate === 'signedOutElsewhere') await this.#forget(userId)
      sessionRefused.emit()
    }
  }

  /** Removes everything that is stored for a user. */
  async #forget(userId: string) {
    await boxes.forget(userId)
    userForgotten.emit(userId)
  }

  async #end() {
    changeAccount('')
    await Promise.all([storedUser.remove(), forgetCredentials()])
  }
}

export const userManager = new UserManager()

/** Calls `run` whenever the service is reachable again, to retry what failed. */
export const onReconnect = (run: () => void, gone: AbortSignal) =>
  reaction(
    () => userManager.isOffline,
    isOffline => !isOffline && run(),
    { signal: gone },
  )

function watchConnection({ gone }: Account) {
  const { check } = userState().connection
  unanswered.on(check, gone)
  addEventListener('offline', check, { signal: gone })
}

type Start = (account: Account) => unknown

/**
 * Starts something for as long as a user is signed in: now if someone is, and after every sign-in. `account.gone` ends
 * it.
 */
export const whileSignedIn = (start: Start) =>
  startFor(() => (currentAccount().userId ? currentAccount() : null), start)

/** Like `whileSignedIn`, but waits until the service has confirmed the session. */
export const afterSignIn = (start: Start) =>
  startFor(() => (userManager.isSignedIn && userState().isConfirmed ? currentAccount() : null), start)

function startFor(account: () => Account | null, start: Start) {
  const begin = async (found: Account) => {
    try {
      await start(found)
    } catch (error) {
      if (!found.gone.aborted) log.error('background work for the user failed', 'SESSION', error)
    }
  }
  reaction(account, found => found && void begin(found), { fireImmediately: true })
}
