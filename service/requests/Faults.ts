import { Hono, type MiddlewareHandler } from 'hono'
import { flag, maybe, type RecordOf, record, text, whole } from '../../src/common/record'
import { type MessageModel, MessageStatus } from '../../src/models'
import { Refusal, refusal } from './envelope'
import { streamed } from './eventStream'

/** Ways in which requests fail, for testing how the app copes. */
const Fault = record({
  /** A regular expression for the affected paths, such as "/api/user/me$". */
  path: text(),
  /** The number of affected requests. */
  count: whole(1),
  /** Milliseconds to wait first. Without another fault, the correct response follows. */
  delay: whole(),
  /** Refuses the request with this code. */
  errCode: whole(),
  errMsg: text('Something went wrong. Please try again.'),
  status: whole(200),
  /** Responds with this text. */
  body: maybe(text()),
  /** Breaks the connection off in the middle of the response. */
  cut: flag(),

  /** In a stream: only the event of this name is affected. `cut` ends the stream there; `body` replaces the event. */
  event: text(),
  /** Which event of that name. */
  nth: whole(1),
  /** Sends the event twice. */
  twice: flag(),
  /** Sends the event after the next one. */
  late: flag(),
  /** Sends neither this event nor anything after it. */
  stall: flag(),

  /**
   * Changes the messages in the response: "reversed", "twice", "unreadable" (the newest), "unfinished" (the newest).
   */
  history: text(),
})
export type Fault = RecordOf<typeof Fault>

export class Faults {
  #faults: Fault[] = []

  /** Runs before all other handlers. */
  readonly befall: MiddlewareHandler = async (c, next) => {
    const fault = this.#next(c.req.path, false)
    if (!fault) return next()
    const { delay, cut, body, errCode, errMsg, status, event } = fault
    await new Promise(resolve => setTimeout(resolve, delay))
    if (event) {
      await next()
      if (c.res.body) c.res = new Response(streamed(spoilt(c.res.body, fault)), c.res)
      return
    }
    if (cut) return new Response(brokenOff())
    if (body !== null) return new Response(body, { status })
    if (errCode || status !== 200)
      return Response.json(refusal(new Refusal(errCode || status, errMsg), Date.now()), { status })
    return next()
  }

  readonly paths = new Hono()
    .post('/', async c => {
      this.#faults.push(Fault.read(await c.req.json()))
      return c.body(null, 204)
    })
    .delete('/', c => {
      this.#faults = []
      return c.body(null, 204)
    })

  /** Changes the data of a response. */
  readonly spoil = (path: string, data: unknown): unknown => {
    const kind = this.#next(path, true)?.history
    if (!kind) return data
    const { history } = data as { history: MessageModel[] }
    const newest = Math.max(...history.map(message => message.seq))
    const withNewest = (change: (message: MessageModel) => unknown) => ({
      history: history.map(message => (message.seq === newest ? change(message) : message)),
    })
    if (kind === 'reversed') return { history: history.toReversed() }
    if (kind === 'twice') return { history: [...history, ...history] }
    if (kind === 'unreadable') return withNewest(() => 'nonsense')
    return withNewest(message => ({ ...message, status: MessageStatus.sending }))
  }

  #next(path: string, isOfHistory: boolean): Fault | undefined {
    const fault = this.#faults.find(
      fault => Boolean(fault.history) === isOfHistory && new RegExp(fault.path).test(path),
    )
    if (fault && --fault.count <= 0) this.#faults.splice(this.#faults.indexOf(fault), 1)
    return fault
  }
}

const brokenOff = () =>
  new ReadableStream({
    start: stream => stream.enqueue(new TextEncoder().encode('{"errCode":0,"data":{')),
    pull: () => Promise.reject(new Error('broken off for a test')),
  })

/** The service sends each event as one chunk. */
async function* spoilt(events: ReadableStream<Uint8Array>, fault: Fault): AsyncGenerator<Uint8Array> {
  let left = fault.nth
  let late: Uint8Array | undefined
  for await (const event of events) {
    if (!new TextDecoder().decode(event).startsWith(`event: ${fault.event}\n`) || --left !== 0) {
      yield event
      if (late) yield late
      late = undefined
    } else if (fault.cut) throw new Error('broken off for a test')
    else if (fault.stall) await new Promise(() => {})
    else if (fault.late) late = event
    else if (fault.body !== null) yield new TextEncoder().encode(fault.body)
    else {
      yield event
      if (fault.twice) yield event
    }
  }
  if (late) yield late
}
