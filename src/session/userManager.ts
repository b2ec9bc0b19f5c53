import { reaction, runInAction } from 'mobx'
import { ask, messageNetRequest, netRequest, unanswered } from '../api'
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

/** The service has ended the session; the user is signed out by now. */
export const sessionRefused = event()
/** The account of this user was deleted: whoever keeps files of theirs removes them. */
export const userForgotten = event<string>()

/** Who is signed in, and what they have. Views that ask follow a change. */
class UserManager {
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

  /** The service does not answer: what is shown is what this device has kept. */
  get isOffline(): boolean {
    return userState().connection.isLost
  }

  /** Called once, when the app starts: whoever was signed in is so again at once. */
  async restore(): Promise<void> {
    netRequest.credentials = credentials
    messageNetRequest.credentials = credentials
    whileSignedIn(watchConnection)
    afterSignIn(({ gone }) => onForeground(this.refreshUser, gone))
    const { userId } = storedUser.get()
    if (!userId) return
    const keys = await keptCredentials(userId)
    // What starts with the account needs its keys.
    runInAction(() => {
      changeAccount(userId)
      credentials().renew(keys)
    })
    void this.#confirm()
  }

  /** Takes over the answer to a sign-in; `false` when it names nobody. Is done when all is there that the first page needs. */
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

  /** `forget` also removes what the device has kept of the user, for an account that was deleted. */
  async signOut({ forget = false } = {}): Promise<void> {
    const { userId } = currentAccount()
    if (!userId) return
    // The service ends the session. Without a network the user is signed out here all the same.
    await ask(removeFcmToken, {}, { timeout: 1500 })
    await this.#end()
    if (!forget) return
    await boxes.forget(userId)
    userForgotten.emit(userId)
  }

  /** Changes the user's own record, after the service has done so. */
  updateUser(values: Partial<UserModel>) {
    userState().update(values)
  }

  /** Asks the service for the user's own record. Tells whether it came. */
  refreshUser(): Promise<boolean> {
    return userState().refresh()
  }

  async #confirm() {
    const { gone } = currentAccount()
    if (await userState().confirm()) {
      void userState().quota.refresh()
      void loadAppConfig(gone)
    } else {
      await this.#end()
      sessionRefused.emit()
    }
  }

  async #end() {
    changeAccount('')
    await Promise.all([storedUser.remove(), forgetCredentials()])
  }
}

export const userManager = new UserManager()

/** Runs whenever the service answers again after it was away: what failed meanwhile can be had now. */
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
 * Starts what a user needs as long as they are signed in: at once if someone is, and whenever someone signs in.
 * `account.gone` ends it.
 */
export const whileSignedIn = (start: Start) =>
  startFor(() => (currentAccount().userId ? currentAccount() : null), start)

/** The same, but not before the service has confirmed the session. */
export const afterSignIn = (start: Start) =>
  startFor(() => (userManager.isSignedIn && userState().isConfirmed ? currentAccount() : null), start)

function startFor(account: () => Account | null, start: Start) {
  const begin = async (found: Account) => {
    try {
      await start(found)
    } catch (error) {
      if (!found.gone.aborted) log.error('a service of the user has ended', 'SESSION', error)
    }
  }
  reaction(account, found => found && void begin(found), { fireImmediately: true })
}
