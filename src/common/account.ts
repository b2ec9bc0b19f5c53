import { observable, observableRef, runInAction, untracked } from 'mobx'

/** Thrown by whatever was still running for an account that signed out. The app's error handler ignores it. */
export class SessionEnded extends Error {
  override name = 'SessionEnded'
}

/**
 * One user's stay on this device, from signing in to signing out. While nobody is signed in, there is an account
 * without an id.
 */
export class Account {
  readonly #end = new AbortController()
  readonly userId: string

  constructor(userId: string) {
    this.userId = userId
  }

  /** Aborts when the user signs out or another one signs in. */
  get gone(): AbortSignal {
    return this.#end.signal
  }

  end() {
    this.#end.abort(new SessionEnded())
  }
}

const current = observable({ account: new Account('') }, { account: observableRef })

/** The account of the signed-in user. Observable. */
export const currentAccount = (): Account => current.account

/** Only for `session`. */
export function changeAccount(userId: string): Account {
  const former = current.account
  runInAction(() => {
    current.account = new Account(userId)
  })
  former.end()
  return current.account
}

/**
 * Creates an object per account: on first use, and dropped when the account ends. A late response can therefore only
 * reach an object that nobody shows any more.
 */
export function perAccount<T extends object>(make: (account: Account) => T): () => T {
  const made = new WeakMap<Account, T>()
  return () => {
    const account = currentAccount()
    let mine = made.get(account)
    if (!mine) {
      mine = untracked(() => make(account))
      made.set(account, mine)
    }
    return mine
  }
}
