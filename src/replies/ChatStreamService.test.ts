/*
 * Runs replies from request to storage, with a stubbed `fetch` as the service and a mock as the
 * device's message store. `ask` starts a reply and waits for its stream request, `send` writes
 * events into the open response and advances the fake clock, and the tests compare what is
 * published with what `device` has recorded. Each stream request that the default `answer` serves
 * replaces the shared `body`, so after an interruption a test must wait for the new request before
 * it sends more.
 */
import { reaction } from 'mobx'
import { beforeEach, expect, test, vi } from 'vitest'
import { characters } from '../characters'
import { changeAccount } from '../common/account'
import { MessageModel, MessageStatus, MessageType, messageReceived, UserModel } from '../models'
import { boxes } from '../storage'
import { replies, rowKey } from '.'

await boxes.open()

const question = MessageModel.make({
  client_msg_id: 'q',
  user_id: 'me',
  bot_id: 'isaura',
  content_type: MessageType.text,
  content: 'Hello?',
  send_time: 1000,
})
const before = { ...question, client_msg_id: 'p', content: 'Anybody?', send_time: 900, status: MessageStatus.succeeded }

/** Simulates the device's store and records what it receives. */
const device = { kept: [] as MessageModel[], confirmed: vi.fn(async () => {}) }
// Vitest moves this call above the imports, so the factory can run before `device` exists. It
// therefore reads `device` only inside functions that are called later.
vi.mock('../messages', () => ({
  messages: () => ({
    hasBegun: async () => true,
    context: async (_: MessageModel, count: number) => [before].slice(0, count),
    complete: async (message: MessageModel) => {
      device.kept.push(message)
      return { message, newlyCompleted: true }
    },
    confirm: device.confirmed,
  }),
}))

/** Simulates the service: the test writes the response into `body`. */
let body: ReadableStreamDefaultController<Uint8Array>
let answer: () => Response
const requests: [path: string, request: RequestInit][] = []
const event = (type: string, data: object) => `event: ${type}\ndata: ${JSON.stringify(data)}\n\n`
/** Sends data and lets the app process it. */
async function send(...parts: string[]) {
  for (const part of parts) body.enqueue(new TextEncoder().encode(part))
  // Longer than the 50 ms between two publications, so text that was waiting for the timer is
  // visible when this resolves.
  await vi.advanceTimersByTimeAsync(60)
}

beforeEach(() => {
  vi.useFakeTimers()
  // `generateReply` returns false without a user id, and one of the tests signs out.
  changeAccount('me')
  device.kept = []
  device.confirmed.mockClear()
  requests.length = 0
  // The stream's constructor calls `start` at once, so `body` is ready as soon as the response
  // exists.
  answer = () =>
    new Response(new ReadableStream({ start: controller => void (body = controller) }), {
      headers: { 'content-type': 'text/event-stream; charset=utf-8' },
    })
  // The defaults are 0 and the limits of mode 3 are not, so a history in the request proves that
  // the limit of the character's mode was used.
  const limits = {
    ...{ default_subscriber_history_count: 0, default_non_subscriber_history_count: 0 },
    modes: [{ mode: 3, subscriber_history_count: 2, non_subscriber_history_count: 1 }],
  }
  vi.stubGlobal('fetch', async (path: string, request: RequestInit) => {
    requests.push([path, request])
    return path.includes('/limits') ? Response.json({ errCode: 0, data: limits }) : answer()
  })
  characters().save(UserModel.make({ userId: 'isaura', messageMode: 3 }))
})

/** Sends the user's message. Resolves when the app has requested a reply. */
async function ask(message = question) {
  // An earlier stream request would otherwise satisfy the poll below before the new one is made.
  requests.length = 0
  const whole = replies().generateReply(message)
  await expect.poll(() => requests.at(-1)?.[0]).toContain('/llm/stream')
  // Wrapped in an object, because an async function that returned the promise itself would resolve
  // only at the end of the reply.
  return { whole }
}
const texts = () =>
  replies()
    .of('isaura')!
    .messages.map(message => message.content)

test('a reply is asked for with what was said before, shown while it comes, and kept when it is there', async () => {
  const heard: string[] = []
  messageReceived.on(message => heard.push(message.client_msg_id))
  const { whole } = await ask()
  // The request for the limits comes first, so the stream request is the second.
  expect(JSON.parse(String(requests[1]![1].body))).toEqual({
    botId: 'isaura',
    contentType: 101,
    message: 'Hello?',
    history: [{ role: 'user', messageId: 'p', sendTime: 900, contentType: 101, content: 'Anybody?' }],
    clientMsgId: expect.stringMatching(/^[\da-f]{32}$/),
    userMsgId: 'q',
    sendTime: 1000,
    mode: 3,
  })
  // One reply at a time per chat: the second call is refused without a request, which the count at
  // the end confirms.
  expect(await replies().generateReply(question)).toBe(false)

  await send(event('s', { message_id: 'a', content_type: 101, message: '' }))
  await send(event('d', { message_id: 'a', delta: 'Even' }), event('d', { message_id: 'a', delta: 'ing.' }))
  expect(texts()).toEqual(['Evening.'])
  expect(device.kept).toEqual([])
  const user_message = { message_id: 'q', content_type: 101, seq: 7, send_time: 2000 }
  // The completion carries no text, so the streamed text stands. It isn't stored before this
  // event.
  await send(
    event('c', { message_id: 'a', seq: 8, send_time: 2001 }),
    event('f', { finish_reason: 'stop', user_message }),
  )
  expect(await whole).toBe(true)
  expect(replies().of('isaura')).toMatchObject({ state: 'done', messages: device.kept })
  expect(device.kept).toMatchObject([
    { client_msg_id: 'a', user_id: 'me', bot_id: 'isaura', msg_from: 101, content: 'Evening.', status: 1, seq: 8 },
  ])
  // The confirmation passes on the service's times, 2000 and 2001. Until then, the shown reply is
  // ordered by a local time.
  expect(device.confirmed).toHaveBeenCalledWith(question, {
    seq: 7,
    sendTime: 2000,
    replies: { a: { sendTime: 2001, seq: 8 } },
  })
  expect(heard).toEqual(['a'])
  expect(requests).toHaveLength(2)
})

test('previews of a document give way to its messages, row by row', async () => {
  const { whole } = await ask()
  const seen: string[][] = []
  const stop = reaction(
    () => replies().of('isaura')!.messages,
    messages => seen.push(messages.map(message => `${rowKey(message)} ${JSON.parse(message.content).content}`)),
  )
  const document = JSON.stringify({
    blocks: [
      { type: 'narration', text: 'Rain.' },
      { type: 'narration', text: 'Wind.' },
    ],
  })
  await send(event('s', { message_id: 'g', content_type: 131, message: '' }))
  // The first 42 letters end inside the first text, after `Rai`, so the preview has to cope with
  // JSON that breaks off in the middle of a string.
  await send(event('d', { message_id: 'g', delta: document.slice(0, 42) }))
  await send(event('d', { message_id: 'g', delta: document.slice(42) }))
  const saved_messages = [
    { message_id: 'm', content_type: 132, source_path: '/blocks/0' },
    { message_id: 'n', content_type: 132, source_path: '/blocks/1' },
  ]
  await send(event('c', { message_id: 'g', saved_messages }), event('f', { finish_reason: 'stop' }))
  expect(await whole).toBe(true)
  stop()
  const [rain, wind] = ['g:preview:/blocks/0 Rain.', 'g:preview:/blocks/1 Wind.']
  // Four publications: one for each delta, one for the saved messages, and one for the end, which
  // filters the list into a new array. The row keys stay those of the previews, although the
  // stored messages are `m` and `n`.
  expect(seen).toEqual([['g:preview:/blocks/0 Rai'], [rain, wind], [rain, wind], [rain, wind]])
  expect(device.kept.map(message => message.client_msg_id)).toEqual(['m', 'n'])
})

const unfinished = event('s', { message_id: 'b', content_type: 101, message: '' })
/**
 * Arrives whole, without a start, so it must name its type.
 */
const finished = event('c', { message_id: 'a', content_type: 101, message: 'Evening.' })
/** Waits until the app has requested the reply again. */
const askedAgain = async () => {
  requests.length = 0
  await expect.poll(() => requests.at(-1)?.[0]).toContain('/llm/stream')
}
const breakOff = () => body.error(new TypeError('network error'))
/**
 * The first fault leads to a second request, and the second hits the new `body`. After that the
 * writer gives up, because it asks again only once.
 */
const twice = (fault: () => void) => async () => {
  fault()
  await askedAgain()
  fault()
}

test('a reply that breaks off goes on where it was', async () => {
  const { whole } = await ask()
  const delta = (text: string) => event('d', { message_id: 'b', delta: text })
  await send(finished, unfinished, delta('Mind the'))
  breakOff()
  await askedAgain()
  // The new stream begins from the start. `Mind` is how the visible `Mind the` begins, so the
  // longer text stays until the stream has overtaken it.
  await send(finished, unfinished, delta('Mind'))
  expect(texts()).toEqual(['Evening.', 'Mind the'])
  await send(delta(' the step.'), event('c', { message_id: 'b' }), event('f', { finish_reason: 'stop' }))
  expect(await whole).toBe(true)
  expect(texts()).toEqual(['Evening.', 'Mind the step.'])
})

// Connection errors must happen twice before the reply fails, while the other two faults end it at
// once. The early end breaks a rule because `b` is still streaming when `f` arrives.
test.each<[string, code: string, () => unknown]>([
  ['a connection that breaks twice', 'transport_error', twice(breakOff)],
  ['a body that just ends, twice', 'unexpected_eof', twice(() => body.close())],
  ['a refusal', 'busy', () => send(event('e', { code: 'busy' }))],
  ['an end before its time', 'invalid_event', () => send(event('f', { finish_reason: 'stop' }))],
])('after %s, what was finished stays, and the user can ask again', async (_, code, fault) => {
  const { whole } = await ask()
  await send(finished, unfinished, event('d', { message_id: 'b', delta: 'Mind the' }))
  expect(texts()).toEqual(['Evening.', 'Mind the'])
  await fault()
  expect(await whole).toBe(false)
  expect(replies().of('isaura')).toMatchObject({ state: 'failed', error: { code } })
  // The end of a reply removes messages that aren't complete, so `b` disappears and `a` stays.
  expect(texts()).toEqual(['Evening.'])
  expect(device.kept).toHaveLength(1)

  const again = await ask()
  await send(finished, event('f', { finish_reason: 'stop' }))
  expect(await again.whole).toBe(true)
})

// Neither case is tried again. JSON isn't an event stream, and a video is rejected before the
// stream is requested, so that case needs no answer of its own.
test.each([
  ['no stream', 'invalid_response', question, () => Response.json({ errCode: 500 })],
  ['a kind of message that has no answer', 'invalid_input', { ...question, content_type: MessageType.video }, null],
])('%s: the reply fails at once', async (_, code, message, other) => {
  if (other) answer = other
  expect(await replies().generateReply(message)).toBe(false)
  expect(replies().of('isaura')?.error?.code).toBe(code)
})

// Cancelling ends the reply object itself. Signing out only aborts the writer, so the old object
// keeps the state `writing`.
test.each([
  ['the chat changes', () => replies().cancelGeneration('isaura'), 'cancelled'],
  ['the user signs out', () => void changeAccount(''), 'writing'],
])('nothing more is kept when %s', async (_, end, state) => {
  const { whole } = await ask()
  // Taken before the end, because after signing out `replies()` no longer leads to this reply.
  const reply = replies().of('isaura')!
  await send(finished, unfinished)
  end()
  expect(reply.state).toBe(state)
  // The reader may have closed the stream by now, and then writing to it throws. What matters is
  // that `b` isn't stored.
  await send(event('c', { message_id: 'b' }), event('f', { finish_reason: 'stop' })).catch(() => {})
  expect(await whole).toBe(false)
  expect(device.kept).toHaveLength(1)
  expect(device.confirmed).not.toHaveBeenCalled()
  expect(replies().isGenerating('isaura')).toBe(false)
})
