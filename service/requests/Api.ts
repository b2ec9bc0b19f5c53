import { type Context, Hono } from 'hono'
import { record, text } from '../../src/common/record'
import { signatureOf } from '../../src/common/signature'
import type { Request, Told } from '../../src/contract'
import { en } from '../../src/i18n/en'
import { answer, type Envelope, encrypted, Refusal, Refused, refusal } from './envelope'
import { checkTexts } from './lengths'
import { sameText } from './secrets'

/** A request with a valid signature. */
export interface Call<Sent> {
  /** The query of a GET, or the body of a POST. */
  input: Sent
  /** Sends a new session key to the app. */
  giveSession(key: string): void
}

interface OwnCall<Sent> extends Call<Sent> {
  /** The signed-in user. */
  userId: string
  /** The session key. */
  session: string
  /** In which the app speaks. */
  language: string
  /** The user whom the app believes to be signed in. Empty if it doesn't say. */
  named: string
}

interface Options {
  clock: () => number
  /** The owner of a session key. */
  userOf(key: string): string | null
  /** The session was ended on another device. */
  wasEndedFromAfar?(key: string): boolean
  /** Requests are signed with this salt. Without one, signatures aren't checked. */
  signingSalt?: string
  responseKey: string
  isEncrypted(path: string): boolean
  /** Lets tests change the data of a response. */
  spoil?(path: string, data: unknown): unknown
}

/** A `Response` is returned unchanged. */
type Result<Answer> = Told<Answer> | Response | Promise<Told<Answer> | Response>

const Named = record({ userId: text() })

const allowedClockError = 10 * 60_000

/** Handles the requests that `src/contract` declares. Handlers throw a `Refusal` to reject a request. */
export class Api {
  readonly hono = new Hono()
  readonly #options: Options

  constructor(options: Options) {
    this.#options = options
  }

  /** For requests that need no account. */
  open<Sent, Answer>(request: Request<Sent, Answer>, handle: (call: Call<Sent>) => Result<Answer>) {
    this.#serve(request, handle)
  }

  /** For requests of signed-in users. */
  own<Sent, Answer>(request: Request<Sent, Answer>, handle: (call: OwnCall<Sent>) => Result<Answer>) {
    this.#serve(request, (call, c, named) => {
      const session = c.req.header('x-token') ?? ''
      const userId = this.#options.userOf(session)
      if (!userId && this.#options.wasEndedFromAfar?.(session))
        throw new Refusal(Refused.signedOutElsewhere, en.signInExpired)
      if (!userId) throw new Refusal(Refused.sessionUnknown, en.signInExpired)
      return handle({ ...call, userId, session, language: c.req.header('x-language') ?? '', named })
    })
  }

  #serve<Sent>(
    { method, path, sent }: Request<Sent, unknown>,
    handle: (call: Call<Sent>, c: Context, named: string) => unknown,
  ) {
    this.hono.on(method, path, c =>
      this.#answer(c, path, async () => {
        const json = method === 'GET' ? JSON.stringify(sorted(c.req.query())) : (await c.req.text()) || '{}'
        this.#checkSignature(c, json)
        const body = parsed(json)
        const input = sent.read(body)
        checkTexts(input)
        const call = { input, giveSession: (key: string) => c.header('x-token', key) }
        return handle(call, c, Named.read(body).userId)
      }),
    )
  }

  #checkSignature(c: Context, json: string) {
    const { signingSalt, clock } = this.#options
    if (signingSalt === undefined) return
    const timestamp = c.req.header('x-timestamp') ?? ''
    if (!sameText(c.req.header('x-signature') ?? '', signatureOf(json, timestamp, signingSalt)))
      throw new Refusal(Refused.badSignature, 'The request is not signed correctly.')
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
      envelope = refusal(
        error instanceof Refusal ? error : new Refusal(Refused.failed, en.somethingWentWrongTryAgain),
        now,
      )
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
    throw new Refusal(Refused.unreadable, 'The request is not valid JSON.')
  }
}
