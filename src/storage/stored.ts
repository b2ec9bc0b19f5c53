import { currentAccount } from '../common/account'
import { type Field, readField } from '../common/record'
import type { CustomBox } from './CustomBox'
import { hive } from './HiveManager'

/** A value that the device keeps, with its type. A damaged one reads as its default. */
export class Stored<T> {
  readonly #box: CustomBox
  readonly #key: () => string
  readonly #field: Field<T>
  #last: { raw: unknown; value: T } | null = null

  constructor(box: CustomBox, key: () => string, field: Field<T>) {
    this.#box = box
    this.#key = key
    this.#field = field
  }

  get(): T {
    const raw = this.#box.get(this.#key())
    // The same stored value gives the same object, so that views can compare it.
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

/** A key of a user: their id stands before the name, with nothing between. */
export const userScopedKey = (key: string) => currentAccount().userId + key

/** One value for the whole installation. */
export const stored = <T>(key: string, field: Field<T>, box = hive.settingBox) => new Stored(box, () => key, field)

/** One value for each user of the device. */
export const storedPerUser = <T>(key: string, field: Field<T>, box = hive.settingBox) =>
  new Stored(box, () => userScopedKey(key), field)
