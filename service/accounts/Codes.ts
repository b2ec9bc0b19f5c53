import { en } from '../../src/i18n/en'
import { Refusal, Refused } from '../requests/envelope'
import { randomDigits, sameText } from '../requests/secrets'

const minute = 60_000
const day = 24 * 60 * minute
const validFor = 10 * minute
/** A code that was sent this recently is still on its way. */
const justSent = minute / 2
/** More attempts count as guessing. */
const triesOfCode = 5
const triesOfDay = 20

interface Address {
  code: string
  sentAt: number
  /** Failed attempts with this code. */
  wrong: number
  /** Failed attempts with all codes since the first one. */
  wrongInAll: number
  firstSentAt: number
}

/** Codes that prove ownership of an e-mail address or a phone number. They are too short-lived to be stored. */
export class Codes {
  readonly #clock: () => number
  readonly #addresses = new Map<string, Address>()

  constructor(clock: () => number) {
    this.#clock = clock
  }

  /**
   * Returns the code to send, or null if it was just sent. A code stays the same while it is valid, so that nobody else
   * can invalidate it by requesting another one.
   */
  next(email: string): string | null {
    this.#forgetOld()
    const now = this.#clock()
    const known = this.#addresses.get(email)
    if (known && known.wrongInAll >= triesOfDay) throw new Refusal(Refused.tooOften, en.tooManyRequests)
    if (known && this.#isGood(known)) {
      if (known.sentAt > now - justSent) return null
      known.sentAt = now
      return known.code
    }
    const code = randomDigits(6)
    this.#addresses.set(email, { wrongInAll: 0, firstSentAt: now, ...known, code, sentAt: now, wrong: 0 })
    return code
  }

  /** It could not be sent, so that the next request sends it at once. */
  unsent(address: string) {
    const known = this.#addresses.get(address)
    if (known) known.sentAt = this.#clock() - justSent
  }

  /** The currently valid code. */
  last(email: string): string {
    const address = this.#addresses.get(email)
    return address && this.#isGood(address) ? address.code : ''
  }

  /** Throws if a code is wrong, expired or was tried too often. A correct one can be used once. */
  check(email: string, code: string) {
    const address = this.#addresses.get(email)
    if (!address || !this.#isGood(address)) throw new Refusal(Refused.codeWrong, en.verificationCodeExpired)
    if (!sameText(code, address.code)) {
      address.wrong++
      address.wrongInAll++
      throw new Refusal(Refused.codeWrong, en.invalidVerificationCode)
    }
    this.#addresses.delete(email)
  }

  #isGood({ sentAt, wrong }: Address): boolean {
    return sentAt > this.#clock() - validFor && wrong < triesOfCode
  }

  #forgetOld() {
    for (const [email, address] of this.#addresses) {
      const isOver = address.wrongInAll === 0 || address.firstSentAt <= this.#clock() - day
      if (isOver && !this.#isGood(address)) this.#addresses.delete(email)
    }
  }
}
