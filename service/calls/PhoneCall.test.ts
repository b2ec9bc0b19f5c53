/*
 * Holds real calls between a `PhoneCall` and a cast character, with the hearing replaced by events
 * that the test sends. `called` sets up the parts, an account and a connected call; `say` then
 * plays the caller, and `told` gathers what the line reports. The calls run on the real clock, so
 * the tests wait or poll for what they expect.
 */
import { setTimeout as wait } from 'node:timers/promises'
import { MessageChannel } from 'node:worker_threads'
import { afterEach, expect, test } from 'vitest'
import { cast } from '../cast'
import type { Heard } from '../hearing/Ear'
import { createParts } from '../parts'
import { serviceSettings } from '../settings'
import { SqliteStorage } from '../storage/SqliteStorage'
import { PhoneCall } from './PhoneCall'

/**
 * Replaced by `called`, so that the call is ended even when a test fails halfway.
 */
let end = () => {}
afterEach(() => end())

/** A call whose ear hears what the test says. */
async function called(prepare = (_parts: ReturnType<typeof createParts>, _userId: string) => {}) {
  // The `wait` handed to the parts returns at once, unlike the timer of the same name that the
  // tests use.
  const parts = createParts({ storage: new SqliteStorage(), settings: serviceSettings({}), wait: async () => {} })
  const { userId } = parts.accounts.enter(0, 'ada')
  prepare(parts, userId)
  let hear: (event: Heard) => void = () => {}
  async function* heard() {
    // Each round puts a new resolver into `hear`. An event sent before the loop has come round
    // again would be lost, which is why `say` pauses after each one.
    for (;;) yield await new Promise<Heard>(resolve => (hear = resolve))
  }
  const hearing = { listen: () => ({ line: new MessageChannel().port1, heard: heard() }) } as never
  const character = cast.find(({ id }) => id === 'isaura')!
  const of = { userId, callId: 'a', botId: 'isaura', character, voice: 'keeper' as const, minutePrice: 20 }
  // Seconds are noted only for a call that has begun; without this the bill would stay at 0.
  parts.calls.begin(userId, 'a', 'isaura', 20)
  // Made after `prepare`, so the call finds what that has put into the chat or the memories.
  const call = new PhoneCall({ ...parts, hearing }, of)
  end = () => call.end()
  const told: { state: string; object: string; text: string; quiet: boolean }[] = []
  // Keeps the text messages, which are JSON, and leaves out the rest.
  void call.connect(message => typeof message === 'string' && told.push(JSON.parse(message)))
  const say = async (words: string) => {
    hear({ begins: true })
    await wait(20)
    // These 16,000 samples count as one second of speech, though they arrive at once.
    hear({ begins: false, words, sound: new Int16Array(16_000) })
    await wait(20)
  }
  return { parts, userId, call, told, say }
}

test('whoever interrupts a character is listened to, and pays only for what was spoken', async () => {
  const start = performance.now()
  const { parts, userId, call, told, say } = await called()
  const isSpeaking = () => expect.poll(() => told.at(-1)?.object).toBe('assistant.transcription')
  await isSpeaking()
  await say('Where do')
  expect(told.some(({ quiet }) => quiet)).toBe(true)
  await isSpeaking()
  await say('you live?')
  // The words before and after the interruption come together as one sentence.
  expect(told.findLast(({ object }) => object === 'user.transcription')?.text).toBe('Where do you live?')
  await isSpeaking()
  // Longer than a second, because the spoken time is noted once a second.
  await wait(1100)
  call.end()
  const { seconds } = parts.calls.bill(userId, 'a')
  const past = (performance.now() - start) / 1000
  // Time that passes after the end must not be added to the bill.
  await wait(1100)
  expect(parts.calls.bill(userId, 'a').seconds).toBe(seconds)
  expect(seconds).toBeGreaterThanOrEqual(3)
  // The caller has spoken for two seconds, in no time.
  expect(seconds).toBeLessThan(past + 2)
})

test('whoever is interrupted does not begin the same again', async () => {
  const { call, told } = await called()
  const captions = () => told.filter(({ object }) => object === 'assistant.transcription').map(({ text }) => text)
  const tale = 'The radio has said your name since Tuesday, you know.'
  call.read('Yes.')
  await expect.poll(captions).toContain(tale)
  await wait(4000)
  const before = captions().length
  call.read('Yes.')
  // At least two new captions, so that not just the first words of the new answer are looked at.
  await expect.poll(() => captions().length).toBeGreaterThan(before + 1)
  expect(captions().filter(text => text === tale)).toHaveLength(1)
})

/** Says something in the chat, and small talk until that is long ago. */
function chat({ messages }: ReturnType<typeof createParts>, userId: string, text: string) {
  // The text comes first and a hundred others follow. The index gives each message its own id and
  // a later time.
  for (const [i, content] of [text, ...Array(100).fill('Nice.')].entries()) {
    const message = { bot_id: 'isaura', client_msg_id: `${i}`, msg_from: 100, content_type: 101, content }
    messages.say(userId, { ...message, send_time: i + 1 })
  }
}

test.each<[string, Parameters<typeof called>[0]]>([
  ['pinned', ({ pinnedMemories }, userId) => pinnedMemories.set(userId, 'isaura', 'My sister is called Wilhelmina.')],
  ['told long ago', (parts, userId) => chat(parts, userId, 'My sister is called Wilhelmina.')],
])('characters know on the phone what the user has %s in the chat', async (_, prepare) => {
  const { call, told } = await called(prepare)
  // Lets the character begin before the question is put.
  await expect.poll(() => told.length).toBeGreaterThan(1)
  call.read('What is my sister called?')
  await expect.poll(() => told.map(({ text }) => text).join(' ')).toContain('Wilhelmina')
})

test('whoever has said on the phone that they are a child is one in a long chat, too', async () => {
  const { parts, userId, call, told, say } = await called()
  await expect.poll(() => told.length).toBeGreaterThan(1)
  await say("I'm 13 years old")
  await expect.poll(() => told.at(-1)?.object).toBe('assistant.transcription')
  // Whoever hangs up at once hasn't been answered.
  await wait(1600)
  call.end()
  // What was said aloud must be found under the same chat as written messages.
  expect(parts.saidAges.in(userId, 'isaura')).toEqual(["I'm 13 years old"])
})
