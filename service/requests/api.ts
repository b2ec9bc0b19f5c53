import { type Context, Hono } from 'hono'
import { signatureOf } from '../../src/common/signature'
import { sameText } from '../accounts/secrets'
import type { Sessions } from '../accounts/sessions'
import type { ServiceSettings } from '../settings'
import { answer, type Envelope, encrypted, Refusal, Refused, refusal } from './envelope'

/** A request whose signature is right. */
export interface Call {
  /** The parameters of a GET, the body of a POST. They come from outside: read them as a record. */
  input: unknown
  /** The language that the app shows, such as "en". */
  language: string
  /** Hands the app the key of a new session. */
  giveSession(key: string): void
}

export interface OwnCall extends Call {
  /** Whoever is signed in. */
  userId: string
  /** The key of the session. */
  session: string
}

interface Options {
  settings: ServiceSettings
  sessions: Sessions
  clock: () => number
}

const allowedClockError = 10 * 60_000

/** Answers that hold the keys of an account. */
const isEncrypted = (path: string) => /^\/(auth|user)\//.test(path)

/** The paths below `/api`, named like "POST /user/me". Each answers with what its function gives, or throws a `Refusal`. */
export class Api {
  readonly hono = new Hono()
  readonly #options: Options

  constructor(options: Options) {
    this.#options = options
  }

  /** For anybody. */
  open(route: string, handle: (call: Call) => unknown) {
    const [method = '', path = ''] = route.split(' ')
    this.hono.on(method, path, c => this.#answer(c, path, async () => handle(await this.#read(c))))
  }

  /** For whoever is signed in. */
  own(route: string, handle: (call: OwnCall) => unknown) {
    const [method = '', path = ''] = route.split(' ')
    this.hono.on(method, path, c =>
      this.#answer(c, path, async () => {
        const call = await this.#read(c)
        const session = c.req.header('x-token') ?? ''
        const userId = this.#options.sessions.userOf(session)
        if (!userId) throw new Refusal(Refused.sessionUnknown, 'Please sign in again.')
        return handle({ ...call, userId, session })
      }),
    )
  }

  async #read(c: Context): Promise<Call> {
    const { settings, clock } = this.#options
    const json = c.req.method === 'GET' ? JSON.stringify(sorted(c.req.query())) : (await c.req.text()) || '{}'
    const timestamp = c.req.header('x-timestamp') ?? ''
    if (!sameText(c.req.header('x-signature') ?? '', signatureOf(json, timestamp, settings.signingSalt)))
      throw new Refusal(Refused.badSignature, 'The request is not signed as it should be.')
    if (!(Math.abs(clock() - Number(timestamp)) <= allowedClockError))
      throw new Refusal(Refused.clockOff, 'The clock of this device is wrong.')
    return {
      input: parsed(json),
      language: c.req.header('x-language') ?? 'en',
      giveSession: key => c.header('x-token', key),
    }
  }

  async #answer(c: Context, path: string, work: () => Promise<unknown>): Promise<Response> {
    const envelope = await this.#envelope(path, work)
    return c.json(isEncrypted(path) ? await encrypted(envelope, this.#options.settings.responseKey) : envelope)
  }

  async #envelope(path: string, work: () => Promise<unknown>): Promise<Envelope> {
    const now = this.#options.clock()
    try {
      return answer(await work(), now)
    } catch (error) {
      if (error instanceof Refusal) return refusal(error, now)
      console.error(`${path} failed`, error)
      return refusal(new Refusal(Refused.failed, 'That did not work. Please try again.'), now)
    }
  }
}

const sorted = (query: Record<string, string>) =>
  Object.fromEntries(Object.entries(query).sort(([a], [b]) => (a < b ? -1 : a > b ? 1 : 0)))

function parsed(json: string): unknown {
  try {
    return JSON.parse(json)
  } catch {
    throw new Refusal(Refused.unreadable, 'The request is no JSON.')
  }
}
