import { en } from '../../src/i18n/en'
import { Refusal, Refused } from '../requests/envelope'
import { newSecret, sameText } from '../requests/secrets'
import type { Sessions } from './Sessions'

interface WebLogin {
  /** Shown as a picture that a phone reads. */
  qrCode: string
  /** Known only to the browser that wants to be signed in, so that nobody else can take its place. */
  key: string
  device: string
  begunAt: number
  /** Who has confirmed it. */
  userId: string
  /** Wakes the browser that waits. */
  confirmed: () => void
  /** Given to the browser. */
  session: string
  /** Wakes the phone, which waits until the browser has asked. */
  collected: () => void
}

/** In milliseconds. */
const validFor = 5 * 60_000
const longestWait = 20_000
/** A browser that has lost its connection asks again within a few seconds. */
const longestSilence = 8000
const mostLogins = 10_000

/** Browsers that are signed in by a phone. They are too short-lived to be stored. */
export class WebLogins {
  readonly #sessions: Sessions
  readonly #clock: () => number
  /** By their public ids. */
  readonly #logins = new Map<string, WebLogin>()

  constructor(sessions: Sessions, clock: () => number) {
    this.#sessions = sessions
    this.#clock = clock
  }

  begin(device: string): { uuid: string; qrCode: string; key: string } {
    this.#forgetOld()
    if (this.#logins.size >= mostLogins) throw new Refusal(Refused.tooOften, en.tooManyRequests)
    const [uuid, qrCode, key] = [crypto.randomUUID(), newSecret().slice(0, 32), newSecret()]
    const nobody = { userId: '', confirmed: () => {}, session: '', collected: () => {} }
    this.#logins.set(uuid, { qrCode, key, device, begunAt: this.#clock(), ...nobody })
    return { uuid, qrCode, key }
  }

  /** Signs the user in wherever the token is used first. Others may find it in a list of visited pages. */
  tokenFor(userId: string): string {
    const { uuid, key } = this.begin('')
    const login = this.#logins.get(uuid)!
    login.userId = userId
    login.collected = () => this.#logins.delete(uuid)
    return `${uuid}.${key}`
  }

  /** The device that wants to be signed in. Refuses what is unknown, over, or was used before. */
  find(uuid: string, qrCode: string): WebLogin {
    this.#forgetOld()
    const login = this.#logins.get(uuid)
    if (!login || login.userId || !sameText(qrCode, login.qrCode)) throw new Refusal(Refused.notFound, en.scanNewCode)
    return login
  }

  /** Resolves when the browser has been signed in. If it isn't there any more, nobody is. */
  async confirm(userId: string, uuid: string, qrCode: string) {
    const login = this.find(uuid, qrCode)
    login.userId = userId
    const collected = new Promise<void>(resolve => {
      login.collected = resolve
      setTimeout(resolve, longestSilence).unref()
    })
    login.confirmed()
    await collected
    if (login.session) return
    this.#logins.delete(uuid)
    throw new Refusal(Refused.notFound, en.scanNewCode)
  }

  /**
   * Waits a while for the phone. Returns undefined if it hasn't confirmed yet. A browser that has lost the answer asks
   * again and gets the same session, unless the user has ended it.
   */
  async collect(uuid: string, key: string): Promise<{ userId: string; session: string } | undefined> {
    this.#forgetOld()
    const login = this.#logins.get(uuid)
    if (!login || !sameText(key, login.key) || (login.session && !this.#sessions.userOf(login.session)))
      throw new Refusal(Refused.notFound, en.verificationCodeExpired)
    if (!login.userId)
      await new Promise<void>(resolve => {
        login.confirmed = resolve
        setTimeout(resolve, longestWait).unref()
      })
    if (!login.userId) return undefined
    login.session ||= this.#sessions.begin(login.userId, login.device)
    login.collected()
    return login
  }

  #forgetOld() {
    for (const [uuid, { begunAt }] of this.#logins) if (begunAt <= this.#clock() - validFor) this.#logins.delete(uuid)
  }
}
