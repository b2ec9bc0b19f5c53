import { Hono, type MiddlewareHandler } from 'hono'
import { flag, maybe, type RecordOf, record, text, whole } from '../../src/common/record'
import { Refusal, refusal } from './envelope'

/** How requests go wrong, so that tests see what the app makes of it. */
const Fault = record({
  /** A regular expression for the paths that it befalls, such as "/api/user/me$". */
  path: text(),
  /** How many requests it befalls. */
  count: whole(1),
  /** Milliseconds to wait first. Without any other fault, the right answer follows. */
  delay: whole(),
  /** Refuses with this code. */
  errCode: whole(),
  errMsg: text('That did not work.'),
  status: whole(200),
  /** Answers with this text, whatever it is. */
  body: maybe(text()),
  /** Breaks the connection off in the middle of the answer. */
  cut: flag(),
})
export type Fault = RecordOf<typeof Fault>

export class Faults {
  #faults: Fault[] = []

  /** Comes before all paths. */
  readonly befall: MiddlewareHandler = async (c, next) => {
    const fault = this.#next(c.req.path)
    if (!fault) return next()
    const { delay, cut, body, errCode, errMsg, status } = fault
    await new Promise(resolve => setTimeout(resolve, delay))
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

  #next(path: string): Fault | undefined {
    const fault = this.#faults.find(fault => new RegExp(fault.path).test(path))
    if (fault && --fault.count <= 0) this.#faults.splice(this.#faults.indexOf(fault), 1)
    return fault
  }
}

const brokenOff = () =>
  new ReadableStream({
    start: stream => stream.enqueue(new TextEncoder().encode('{"errCode":0,"data":{')),
    pull: () => Promise.reject(new Error('broken off for a test')),
  })
