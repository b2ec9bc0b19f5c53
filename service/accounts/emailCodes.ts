import { Refusal, Refused } from '../requests/envelope'
import { randomDigits, sameText } from './secrets'

const validFor = 10 * 60_000
const codesAtOnce = 5
const attempts = 5

interface Code {
  text: string
  sentAt: number
  wrong: number
}

/** The codes that prove that an e-mail address belongs to somebody. They live too short to be worth writing down. */
export class EmailCodes {
  readonly #clock: () => number
  readonly #codes = new Map<string, Code[]>()

  constructor(clock: () => number) {
    this.#clock = clock
  }

  /** A new code takes the place of the one before. */
  next(email: string): string {
    const sent = this.#valid(email)
    if (sent.length >= codesAtOnce)
      throw new Refusal(Refused.tooOften, 'Too many codes were sent to this address. Please wait ten minutes.')
    const text = randomDigits(6)
    this.#codes.set(email, [...sent, { text, sentAt: this.#clock(), wrong: 0 }])
    return text
  }

  /** The code that is valid now. */
  last(email: string): string {
    return this.#valid(email).at(-1)?.text ?? ''
  }

  /** Refuses a code that is wrong, too old or was tried too often. A right one is used up. */
  check(email: string, text: string) {
    const last = this.#valid(email).at(-1)
    if (!last || last.wrong >= attempts)
      throw new Refusal(Refused.codeWrong, 'This code is no longer valid. Please ask for a new one.')
    if (!sameText(text, last.text)) {
      last.wrong++
      throw new Refusal(Refused.codeWrong, 'This code is wrong.')
    }
    this.#codes.delete(email)
  }

  #valid(email: string): Code[] {
    return (this.#codes.get(email) ?? []).filter(({ sentAt }) => sentAt > this.#clock() - validFor)
  }
}
