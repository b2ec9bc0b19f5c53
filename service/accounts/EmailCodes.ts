import { Refusal, Refused } from '../requests/envelope'
import { randomDigits, sameText } from './secrets'

const minute = 60_000
const day = 24 * 60 * minute
const validFor = 10 * minute
/** A mail that was sent so short a time ago is still on its way. */
const justSent = minute / 2
/** What is tried more often is being guessed. */
const triesOfCode = 5
const triesOfDay = 20

interface Address {
  code: string
  sentAt: number
  /** Wrong tries at this code. */
  wrong: number
  /** Those at all codes since the first one. */
  wrongInAll: number
  firstSentAt: number
}

/** Codes that prove ownership of an e-mail address. They are too short-lived to be stored. */
export class EmailCodes {
  readonly #clock: () => number
  readonly #addresses = new Map<string, Address>()

  constructor(clock: () => number) {
    this.#clock = clock
  }

  /**
   * The code to send; null when it was just sent. As long as it is good it stays the same, whoever asks: so nobody can
   * spoil it for the owner of the address.
   */
  next(email: string): string | null {
    this.#forgetOld()
    const now = this.#clock()
    const known = this.#addresses.get(email)
    if (known && known.wrongInAll >= triesOfDay)
      throw new Refusal(Refused.tooOften, 'Too many wrong codes were entered for this address. Please wait a day.')
    if (known && this.#isGood(known)) {
      if (known.sentAt > now - justSent) return null
      known.sentAt = now
      return known.code
    }
    const code = randomDigits(6)
    this.#addresses.set(email, { wrongInAll: 0, firstSentAt: now, ...known, code, sentAt: now, wrong: 0 })
    return code
  }

  /** The currently valid code. */
  last(email: string): string {
    const address = this.#addresses.get(email)
    return address && this.#isGood(address) ? address.code : ''
  }

  /** Refuses a code that is wrong, too old or was tried too often. A right one is used up. */
  check(email: string, code: string) {
    const address = this.#addresses.get(email)
    if (!address || !this.#isGood(address))
      throw new Refusal(Refused.codeWrong, 'This code is no longer valid. Please ask for a new one.')
    if (!sameText(code, address.code)) {
      address.wrong++
      address.wrongInAll++
      throw new Refusal(Refused.codeWrong, 'This code is wrong.')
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
