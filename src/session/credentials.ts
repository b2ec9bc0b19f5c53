import { bytesToHex } from '@noble/hashes/utils.js'
import type { Credentials } from '../api'
import { type Account, perAccount } from '../common/account'
import { log } from '../common/log'
import { once } from '../common/once'
import { packed, type RecordOf, record, text } from '../common/record'
import { Secret } from './Secret'

const Keys = record({ userId: text(), sessionKey: text(), messageToken: text() })
const kept = new Secret('CREDENTIALS')

/** The keys that sign a user's requests. They are stored encrypted until the user signs out. */
class UserCredentials implements Credentials {
  readonly #account: Account
  #keys = Keys.make()

  constructor(account: Account) {
    this.#account = account
  }

  get sessionKey(): string {
    return this.#keys.sessionKey
  }

  set sessionKey(sessionKey: string) {
    this.renew({ sessionKey })
  }

  get messageToken(): string {
    return this.#keys.messageToken
  }

  renew(keys: Partial<RecordOf<typeof Keys>>) {
    const { userId, gone } = this.#account
    this.#keys = { ...this.#keys, ...keys, userId }
    if (!userId || gone.aborted) return
    kept.write(JSON.stringify(this.#keys)).catch(error => log.error('failed to store the keys', 'CREDENTIALS', error))
  }
}

export const credentials = perAccount(account => new UserCredentials(account))

/** The keys stored for this user. */
export async function keptCredentials(userId: string) {
  const keys = packed(Keys).parse(await kept.read())
  return keys?.userId === userId ? keys : Keys.make()
}

export const forgetCredentials = () => kept.remove()

const guest = new Secret('GUEST_LOGIN_ID')

/** Identifies this device's guest to the service, so it is a secret. It survives signing out. */
export const guestId = once(async (): Promise<string> => {
  const known = await guest.read()
  if (known) return known
  const made = bytesToHex(crypto.getRandomValues(new Uint8Array(16)))
  await guest.write(made)
  return made
})
