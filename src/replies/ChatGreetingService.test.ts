/*
 * Plays greetings from a stubbed `fetch` into a fake message store and records what is announced.
 * `device` stands for the stored chat, `heard` for what listeners of `messageReceived` got, in
 * order. The tests compare the two, because messages are stored all at once but heard one by one.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { changeAccount } from '../common/account'
import { log } from '../common/log'
import { type MessageModel, messageReceived } from '../models'
import { greetings } from '.'

/**
 * The mock below reads this object only when its methods are called, so a test can change it at
 * any time before.
 */
const device = { isEmpty: true, kept: [] as MessageModel[] }
vi.mock('../messages', () => ({
  messages: () => ({
    hasBegun: async () => !device.isEmpty,
    complete: async (message: MessageModel) => {
      device.kept.push(message)
      return { message, newlyCompleted: true }
    },
  }),
}))

const text = { messageId: 'a', msgFrom: 101, contentType: 101, sendTime: 5, message: 'Milk?', delayMs: 0 }
const narration = { ...text, messageId: 'b', contentType: 132, message: { content: 'Rain.' }, delayMs: 200 }
const fetch = vi.fn<() => Promise<Response>>()
const serve = (...messages: object[]) =>
  fetch.mockImplementation(async () => Response.json({ errCode: 0, data: { messages } }))

const heard: string[] = []
messageReceived.on(message => heard.push(message.client_msg_id))

beforeEach(() => {
  changeAccount('me')
  Object.assign(device, { isEmpty: true, kept: [] })
  // Emptied in place, because the listener above is registered once and keeps pushing to this same
  // array.
  heard.length = 0
  fetch.mockClear()
  vi.stubGlobal('fetch', fetch)
  vi.stubGlobal('document', new EventTarget())
  vi.stubGlobal('addEventListener', () => {})
})

test('a character speaks first, one message after another, and only once', async () => {
  serve(text, narration)
  // Both calls come before the first greeting is done, so they share it and lead to a single
  // request.
  const all = Promise.all([greetings().greet('isaura'), greetings().greet('isaura')])
  // The second message waits 200 ms, which leaves time to look at the state in between: both are
  // stored, one is heard.
  await expect.poll(() => heard).toEqual(['a'])
  // A reply that is asked for now knows all of it.
  expect(device.kept.map(message => greetings().isComing(message))).toEqual([false, true])
  await all
  expect(heard).toEqual(['a', 'b'])
  expect(fetch).toHaveBeenCalledOnce()
  expect(device.kept).toMatchObject([
    { client_msg_id: 'a', user_id: 'me', bot_id: 'isaura', content: 'Milk?', send_time: 5, status: 1 },
    { client_msg_id: 'b', msg_from: 101, content: '{"content":"Rain."}' },
  ])
})

test.each([
  ['the chat is cleared', () => greetings().cancel('isaura')],
  ['the user signs out', () => void changeAccount('')],
])('falls silent when %s', async (_, end) => {
  const warning = vi.spyOn(log, 'warning')
  serve(text, narration)
  const done = greetings().greet('isaura')
  await expect.poll(() => heard).toEqual(['a'])
  end()
  await done
  expect(heard).toEqual(['a'])
  // An intended end is no failure, so nothing is logged.
  expect(warning).not.toHaveBeenCalled()
})

test('says the rest at once when the user speaks', async () => {
  // With a pause of an hour, the test can only finish in time if `hurry` cuts it short.
  serve(text, { ...narration, delayMs: 3_600_000 })
  const done = greetings().greet('isaura')
  await expect.poll(() => heard).toEqual(['a'])
  greetings().hurry('isaura')
  await done
  expect(heard).toEqual(['a', 'b'])
})

test('says nothing where something was said', async () => {
  device.isEmpty = false
  await greetings().greet('isaura')
  expect(fetch).not.toHaveBeenCalled()
})

// Each fault changes one field of the text: wrong sender, kinds that don't fit a plain string, a
// negative pause, no time, and the id of the narration.
test.each([
  { msgFrom: 100 },
  { contentType: 102 },
  { contentType: 103 },
  { delayMs: -1 },
  { sendTime: 0 },
  { messageId: 'b' },
])('a greeting that breaks a rule is dropped whole: %j', async fault => {
  // The narration is sound and comes first, yet it must not be stored either. `greet` still
  // resolves.
  serve(narration, { ...text, ...fault })
  await greetings().greet('isaura')
  expect(device.kept).toEqual([])
})
