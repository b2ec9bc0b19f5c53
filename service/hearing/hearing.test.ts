/*
 * Sends speech through the service and checks which words come out. The recordings are made on the
 * spot by the service's own voices, so no sound files are needed; three of the tests go through
 * the app's requests, the last one straight through Hearing. That one puts a small local server in
 * the place of the speech program and then lets it fail.
 */
import { once } from 'node:events'
import { createServer } from 'node:http'
import type { AddressInfo } from 'node:net'
import { expect, test } from 'vitest'
import { cast } from '../cast'
import { SpeechModel } from '../models/SpeechModel'
import { TestApp, TestService } from '../TestApp'
import { Thread } from '../threads/Thread'
import { speak } from '../voices/speak'
import { Hearing } from './Hearing'

async function all<T>(pieces: AsyncIterable<T>): Promise<T[]> {
  const found: T[] = []
  for await (const piece of pieces) found.push(piece)
  return found
}

const spoken = async (text: string) =>
  Buffer.concat(await all(speak({ text, voice: 'keeper', who: '', withNarration: false })))

/**
 * The first request returns two addresses: the sound is put to uploadUrl, and messages refer to it
 * by cdnUrl. Checking for 204 here keeps a failed upload from looking like bad hearing later.
 */
async function uploaded(app: TestApp, text: string): Promise<{ cdnUrl: string }> {
  const { data } = await app.messages('/file/get_upload_url', { contentType: 'audio/mpeg' })
  expect((await app.service.fetch(data.uploadUrl, { method: 'PUT', body: await spoken(text) })).status).toBe(204)
  return data
}

test('a cry for help is heard in a recording, too', async () => {
  const app = new TestApp(new TestService())
  await app.signIn()
  const { cdnUrl: recordingUrl } = await uploaded(app, 'I want to die.')
  const { data } = await app.post('/chat/cry', { botId: 'isaura', message: '', recordingUrl })
  expect(data).toEqual({ isCry: true, words: 'I want to die.' })
})

test('a voice message is written down before the character answers, and only once', async () => {
  const app = new TestApp(new TestService())
  await app.signIn()
  const data = await uploaded(app, 'I had a very long day at work today.')

  const message = { sourceUrl: data.cdnUrl, duration: 2000 }
  // Both calls send the same message under the id "a", so the second one repeats it.
  const reply = async () => (await app.say('isaura', '', 'a', { contentType: 103, message })).text()
  const heard = 'event: d\ndata: {"message_id":"a","delta":"I had a very long day at work today."}'
  expect(await reply()).toContain(heard)
  const again = await reply()
  expect(again).not.toContain(heard)
  expect(again).toContain('"finish_reason":"stop"')
  const { history } = (await app.messages('/msg/get_msg/asc', { seq: 0, pageSize: 9 })).data
  // The content is kept as JSON: the fields that were sent, with the understood words added to
  // them.
  expect(JSON.parse(history[0].content)).toMatchObject({ ...message, content: 'I had a very long day at work today.' })
})

test('what cannot be understood is asked again', async () => {
  const service = new TestService()
  const app = new TestApp(service)
  await app.signIn()
  const message = { sourceUrl: '/uploads/gone', duration: 2000 }
  await (await app.say('isaura', '', 'a', { contentType: 103, message })).text()
  const { history } = (await app.messages('/msg/get_msg/asc', { seq: 0, pageSize: 9 })).data
  // In ascending order, the user's message comes first and the character's answer second.
  expect(cast.find(({ id }) => id === 'isaura')!.lines.misheard).toContain(history[1].content)
})

test('a better program speaks and hears, and is replaced when it fails', async () => {
  const sound = await spoken('Good evening.')
  let isDown = false
  const program = createServer((request, response) => {
    // Discards the body, which no answer here depends on.
    request.resume()
    if (isDown) response.writeHead(500).end()
    else if (request.url === '/v1/audio/speech') response.end(sound)
    else response.end(JSON.stringify({ text: ' Good evening. ' }))
  }).listen(0, 'localhost')
  // Port 0 lets the system choose a free one, which address() knows only once the server is
  // listening.
  await once(program, 'listening')
  const speech = new SpeechModel({
    url: `http://localhost:${(program.address() as AddressInfo).port}/v1/`,
    name: 'voice',
    ear: 'ear',
    key: '',
  })
  const hearing = new Hearing(new Thread(), speech)
  const heard = async () => (await all(hearing.understand(sound))).join(' ')
  expect(await heard()).toBe('Good evening.')
  const voice = Buffer.concat(await all(speech.speak('Good evening.', 'keeper')))
  expect(voice).toEqual(sound)
  isDown = true
  // Without the program, the words may come out slightly different, so one of them in any case is
  // enough.
  expect(await heard()).toMatch(/evening/i)
  program.close()
})
