import type { Credentials } from '../api'
import { type Account, perAccount } from '../common/account'
import { log } from '../common/log'
import { record, text } from '../common/record'
import { Secret } from './Secret'

const Keys = record({ userId: text(), sessionKey: text(), messageToken: text() })
const kept = new Secret('CREDENTIALS')

/** The keys with which a user's requests are made. Those of a user are kept, sealed, until the user signs out. */
class UserCredentials implements Credentials {
  readonly #account: Account
  #sessionKey = ''
  #messageToken = ''

  constructor(account: Account) {
    this.#account = account
  }

  get sessionKey(): string {
    return this.#sessionKey
  }

  set sessionKey(value: string) {
    this.renew({ sessionKey: value })
  }

  get messageToken(): string {
    return this.#messageToken
  }

  /** Takes over the keys that are not empty. */
  renew({ sessionKey, messageToken }: { sessionKey?: string; messageToken?: string }) {
    if (sessionKey) this.#sessionKey = sessionKey
    if (messageToken) this.#messageToken = messageToken
    const { userId, gone } = this.#account
    if (!userId || gone.aborted) return
    kept
      .write(JSON.stringify({ userId, sessionKey: this.#sessionKey, messageToken: this.#messageToken }))
      .catch(error => log.error('the keys could not be kept', 'CREDENTIALS', error))
  }
}

export const credentials = perAccount(account => new UserCredentials(account))

export async function keptCredentials(userId: string) {
  try {
    const keys = Keys.read(JSON.parse((await kept.read()) || '{}'))
    if (keys.userId === userId) return keys
  } catch (error) {
    log.error('the keys cannot be read', 'CREDENTIALS', error)
  }
  return Keys.make()
}

export const forgetCredentials = () => kept.remove()

const guest = new Secret('GUEST_LOGIN_ID')

/** By this the service knows the guest of this device, so it is a secret. It outlives signing out. */
export async function guestId(): Promise<string> {
  const known = await guest.read()
  if (known) return known
  const made = crypto.randomUUID()
  await guest.write(made)
  return made
}
