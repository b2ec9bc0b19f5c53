import { Refusal, Refused } from '../requests/envelope'
import type { Storage } from '../storage'
import { randomDigits, sameText } from './secrets'

const validFor = 10 * 60_000
const codesAtOnce = 5
const attempts = 5

/** The codes that prove that an e-mail address belongs to somebody. */
export class EmailCodes {
  readonly #storage: Storage
  readonly #clock: () => number

  constructor(storage: Storage, clock: () => number) {
    this.#storage = storage
    this.#clock = clock
    storage.create(
      'create table if not exists emailCode (email text, code text not null, sentAt integer not null, wrong integer not null default 0)',
    )
  }

  /** A new code takes the place of the one before. */
  next(email: string): string {
    this.#storage.run('delete from emailCode where sentAt <= ?', this.#clock() - validFor)
    const sent = this.#storage.get('select count(*) as count from emailCode where email = ?', email)
    if (Number(sent?.count) >= codesAtOnce)
      throw new Refusal(Refused.tooOften, 'Too many codes were sent to this address. Please wait ten minutes.')
    const code = randomDigits(6)
    this.#storage.run('insert into emailCode (email, code, sentAt) values (?, ?, ?)', email, code, this.#clock())
    return code
  }

  /** The code that is valid now. */
  last(email: string): string {
    return String(this.#last(email)?.code ?? '')
  }

  /** Refuses a code that is wrong, too old or was tried too often. A right one is used up. */
  check(email: string, code: string) {
    const last = this.#last(email)
    if (!last || Number(last.wrong) >= attempts)
      throw new Refusal(Refused.codeWrong, 'This code is no longer valid. Please ask for a new one.')
    if (!sameText(code, String(last.code))) {
      this.#storage.run('update emailCode set wrong = wrong + 1 where rowid = ?', last.id!)
      throw new Refusal(Refused.codeWrong, 'This code is wrong.')
    }
    this.#storage.run('delete from emailCode where email = ?', email)
  }

  #last(email: string) {
    return this.#storage.get(
      'select rowid as id, code, wrong from emailCode where email = ? and sentAt > ? order by rowid desc limit 1',
      email,
      this.#clock() - validFor,
    )
  }
}
