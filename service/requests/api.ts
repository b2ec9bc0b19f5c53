import { type Context, Hono } from 'hono'
import { signatureOf } from '../../src/common/signature'
import { sameText } from '../accounts/secrets'
import { answer, type Envelope, encrypted, Refusal, Refused, refusal } from './envelope'

/** A request whose signature is right. */
export interface Call {
  /** The parameters of a GET, the body of a POST. They come from outside: read them as a record. */
  input: unknown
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
  clock: () => number
  /** Whom a key belongs to. */
  userOf(key: string): string | null
  /** Requests are signed with it; those without a salt are not. */
  signingSalt?: string
  responseKey: string
  isEncrypted(path: string): boolean
  /** May put something else in the place of an answer's data, for tests. */
  spoil?(path: string, data: unknown): unknown
}

const allowedClockError = 10 * 60_000

/** Paths, named like "POST /user/me". Each answers with what its function gives (a `Response` as it is), or throws a `Refusal`. */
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
        const userId = this.#options.userOf(session)
        if (!userId) throw new Refusal(Refused.sessionUnknown, 'Please sign in again.')
        return handle({ ...call, userId, session })
      }),
    )
  }

  async #read(c: Context): Promise<Call> {
    const json = c.req.method === 'GET' ? JSON.stringify(sorted(c.req.query())) : (await c.req.text()) || '{}'
    this.#checkSignature(c, json)
    return {
      input: parsed(json),
      giveSession: key => c.header('x-token', key),
    }
  }

  #checkSignature(c: Context, json: string) {
    const { signingSalt, clock } = this.#options
    if (signingSalt === undefined) return
    const timestamp = c.req.header('x-timestamp') ?? ''
    if (!sameText(c.req.header('x-signature') ?? '', signatureOf(json, timestamp, signingSalt)))
      throw new Refusal(Refused.badSignature, 'The request is not signed as it should be.')
    if (!(Math.abs(clock() - Number(timestamp)) <= allowedClockError))
      throw new Refusal(Refused.clockOff, 'The clock of this device is wrong.')
  }

  async #answer(c: Context, path: string, work: () => Promise<unknown>): Promise<Response> {
    const { clock, isEncrypted, responseKey, spoil } = this.#options
    const now = clock()
    let envelope: Envelope
    try {
      const result = await work()
      if (result instanceof Response) return result
      envelope = answer(spoil ? spoil(c.req.path, result) : result, now)
    } catch (error) {
      if (!(error instanceof Refusal)) console.error(`${path} failed`, error)
      envelope = refusal(error instanceof Refusal ? error : new Refusal(Refused.failed, 'That did not work.'), now)
    }
    return c.json(isEncrypted(path) ? await encrypted(envelope, responseKey) : envelope)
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
