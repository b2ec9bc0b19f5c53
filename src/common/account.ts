import { observable, observableRef, runInAction, untracked } from 'mobx'

/** Ends whatever still ran for an account that is gone. The app's error handler ignores it. */
export class SessionEnded extends Error {
  override name = 'SessionEnded'
}

/** One stay of one user on this device, from signing in to signing out. Nobody signed in is an account, too: without an id. */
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

/** Whoever is signed in; a view that asks follows a change. */
export const currentAccount = (): Account => current.account

/** Only `session` calls this. */
export function changeAccount(userId: string): Account {
  const former = current.account
  runInAction(() => {
    current.account = new Account(userId)
  })
  former.end()
  return current.account
}

/**
 * What belongs to a user is an object made for that account: made when it is first asked for, and forgotten with it.
 * So an answer that comes late can only reach an object that nobody shows any more.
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
