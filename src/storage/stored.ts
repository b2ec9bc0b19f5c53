import { type Account, currentAccount } from '../common/account'
import { type Field, readField } from '../common/record'
import type { Box } from './Box'
import { boxes } from './Boxes'
import { userScopedKey } from './userKeys'

/** A typed value on the device. Damaged values read as the default. */
export class Stored<T> {
  readonly #box: Box
  readonly #key: () => string
  readonly #field: Field<T>
  #last: { raw: unknown; value: T } | null = null

  constructor(box: Box, key: () => string, field: Field<T>) {
    this.#box = box
    this.#key = key
    this.#field = field
  }

  get(): T {
    const raw = this.#box.get(this.#key())
    // Returns the same object while the stored value is unchanged, so that views can compare it.
    if (!this.#last || this.#last.raw !== raw) this.#last = { raw, value: readField(this.#field, raw) }
    return this.#last.value
  }

  set(value: T): Promise<void> {
    return this.#box.put(this.#key(), value)
  }

  remove(): Promise<void> {
    return this.#box.delete(this.#key())
  }
}

/** One value for the whole installation. */
export const stored = <T>(key: string, field: Field<T>) => new Stored(boxes.settings, () => key, field)

interface Place {
  box?: Box
  /** For objects that belong to an account, as they must not touch the next user's value. */
  account?: Account
}

/** One value per user, by default for the signed-in one. */
export const storedPerUser = <T>(name: string, field: Field<T>, { box = boxes.settings, account }: Place = {}) =>
  new Stored(box, () => userScopedKey((account ?? currentAccount()).userId, name), field)
