import { Refusal, Refused } from '../requests/envelope'
import { newSecret, sameText } from '../requests/secrets'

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
}

/** In milliseconds. */
const validFor = 5 * 60_000
const longestWait = 20_000
const most = 10_000

/** Browsers that are signed in by a phone. They are too short-lived to be stored. */
export class WebLogins {
  readonly #clock: () => number
  /** By their public ids. */
  readonly #logins = new Map<string, WebLogin>()

  constructor(clock: () => number) {
    this.#clock = clock
  }

  begin(device: string): { uuid: string; qrCode: string; key: string } {
    this.#forgetOld()
    if (this.#logins.size >= most) throw new Refusal(Refused.tooOften, 'Too many are signing in. Please try again.')
    const [uuid, qrCode, key] = [crypto.randomUUID(), newSecret().slice(0, 32), newSecret()]
    this.#logins.set(uuid, { qrCode, key, device, begunAt: this.#clock(), userId: '', confirmed: () => {} })
    return { uuid, qrCode, key }
  }

  /** Signs the user in wherever the token is used first. */
  tokenFor(userId: string): string {
    const { uuid, qrCode, key } = this.begin('')
    this.confirm(userId, uuid, qrCode)
    return `${uuid}.${key}`
  }

  /** The device that wants to be signed in. Refuses what is unknown, over, or was used before. */
  find(uuid: string, qrCode: string): WebLogin {
    this.#forgetOld()
    const login = this.#logins.get(uuid)
    if (!login || login.userId || !sameText(qrCode, login.qrCode))
      throw new Refusal(Refused.notFound, 'This code is no longer valid. Please scan the new one.')
    return login
  }

  confirm(userId: string, uuid: string, qrCode: string) {
    const login = this.find(uuid, qrCode)
    login.userId = userId
    login.confirmed()
  }

  /** Waits a while for the phone. Returns undefined if it hasn't confirmed yet. Each login is given out once. */
  async collect(uuid: string, key: string): Promise<{ userId: string; device: string } | undefined> {
    this.#forgetOld()
    const login = this.#logins.get(uuid)
    if (!login || !sameText(key, login.key)) throw new Refusal(Refused.notFound, 'This code is no longer valid.')
    if (!login.userId)
      await new Promise<void>(resolve => {
        login.confirmed = resolve
        setTimeout(resolve, longestWait).unref()
      })
    if (!login.userId || !this.#logins.delete(uuid)) return undefined
    return login
  }

  #forgetOld() {
    for (const [uuid, { begunAt }] of this.#logins) if (begunAt <= this.#clock() - validFor) this.#logins.delete(uuid)
  }
}
