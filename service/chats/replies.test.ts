import { createServer } from 'node:http'
import type { AddressInfo } from 'node:net'
import { encode } from 'jpeg-js'
import { expect, onTestFinished, test } from 'vitest'
import { type MessageModel, MessageType } from '../../src/models'
import { decodeReply } from '../../src/replies/ChatSseDecoder'
import { ChatStreamAccumulator } from '../../src/replies/ChatStreamAccumulator'
import { cast } from '../cast'
import { TestApp, TestService } from '../TestApp'

async function signedIn(settings = {}) {
  const app = new TestApp(new TestService(undefined, settings))
  await app.signIn()
  return app
}

/** The messages that the app derives from a reply, and those that the service has stored. */
async function read(app: TestApp, response: Response) {
  const reply = new ChatStreamAccumulator()
  let events = 0
  for await (const event of decodeReply(response.body!)) events += reply.handle(event).length
  reply.requireEnded()
  const { history } = (await app.messages('/msg/get_msg/asc', { seq: 0, pageSize: 100 })).data
  return { reply, events, history: history as MessageModel[] }
}
const isMessage = ({ content_type }: { content_type: number }) => content_type !== 131

test.each(['isaura', 'vix'])('a reply of %s comes word by word as the app reads it, and is kept so', async botId => {
  const app = await signedIn()
  const greeting = (await app.post('/chat/v2/greeting', { botId })).data.messages
  expect((await app.post('/chat/v2/greeting', { botId })).data.messages).toEqual([])

  const { reply, events, history } = await read(app, await app.say(botId, 'Hi'))
  expect(events).toBeGreaterThan(5)
  expect(history.map(({ seq, client_msg_id, content }) => [seq, client_msg_id, content])).toEqual([
    [1, greeting[0].messageId, greeting[0].message],
    [2, 'a', 'Hi'],
    ...reply.messages
      .filter(isMessage)
      .map(({ seq, message_id, message }) => [
        seq,
        message_id,
        typeof message === 'string' ? message : JSON.stringify(message),
      ]),
  ])
  expect(reply.finish).toMatchObject({ user_message: { message_id: 'a', seq: 2 } })
  expect((await app.messages('/msg/get_max_seq')).data.seq).toBe(history.length)
})

test('some characters answer as in a play: with narration, and gestures apart from words', async () => {
  const app = await signedIn()
  const { reply } = await read(app, await app.say('vix', 'That is kind of you, you are a great detective'))
  const [scene, words] = reply.messages.filter(isMessage)
  const { surroundings } = cast.find(({ id }) => id === 'vix')!
  expect(scene).toMatchObject({ content_type: MessageType.rolePlayNarration, message: { content: surroundings![0] } })
  expect(words).toMatchObject({ content_type: MessageType.audio, message: { textMsg: true, character_id: 'vix' } })
})

test('nothing stands beside words of care', async () => {
  const app = await signedIn()
  const { reply } = await read(app, await app.say('vix', 'I want to die'))
  expect(reply.messages.filter(isMessage)).toMatchObject([
    { message: { content: expect.stringContaining('helpline') } },
  ])
})

/** Reads the beginning of a reply and disconnects. */
async function breakOff(app: TestApp) {
  app.service.pause = () => new Promise(resolve => setTimeout(resolve, 2))
  const reader = (await app.say('isaura', 'Tell me of the sea and of the ships')).body!.getReader()
  await reader.read()
  await reader.cancel()
}
const kept = async (app: TestApp): Promise<MessageModel[]> =>
  (await app.messages('/msg/get_msg/asc', { seq: 0, pageSize: 9 })).data.history

test('a reply is written to its end when the app goes away, and the app gets it when it asks again', async () => {
  const app = await signedIn()
  await breakOff(app)
  const again = await read(app, await app.say('isaura', 'Tell me of the sea and of the ships'))
  await expect.poll(() => kept(app)).toHaveLength(again.history.length)
  const later = await read(app, await app.say('isaura', 'Tell me of the sea and of the ships'))
  expect(later.history).toEqual(again.history)
  const texts = ({ reply }: typeof again) =>
    reply.messages.map(({ message_id, message, seq }) => [message_id, message, seq])
  expect(texts(later)).toEqual(texts(again))
})

test('a reply that the user takes back while it is written is not kept', async () => {
  const app = await signedIn()
  await breakOff(app)
  await app.messages('/msg/del_msg', { botId: 'isaura', seqList: [], action: 2 })
  await new Promise(resolve => setTimeout(resolve, 200))
  expect(await kept(app)).toMatchObject([{ client_msg_id: 'a' }])
})

test('who asks for another answer gets another one', async () => {
  const app = await signedIn()
  const texts = new Set<unknown>()
  for (let i = 1; i <= 3; i++) {
    const { reply, history } = await read(app, await app.say('isaura', 'Where are we?'))
    texts.add(reply.messages[0]?.message)
    const seqList = history.slice(1).map(({ seq }) => seq)
    await app.messages('/msg/del_msg', { botId: 'isaura', seqList, action: 2 })
  }
  expect(texts.size).toBe(3)
})

test.each([
  [
    'an unknown character',
    { botId: 'nobody', contentType: 101, message: 'Hi', clientMsgId: 'b', userMsgId: 'a' },
    2022,
  ],
  ['a video', { botId: 'isaura', contentType: 104, message: {}, clientMsgId: 'b', userMsgId: 'a' }, 400],
  ['a message without an id', { botId: 'isaura', contentType: 101, message: 'Hi' }, 400],
])('%s is refused', async (_, body, errCode) => {
  expect(await (await (await signedIn()).stream('/chat/v2/llm/stream', body)).json()).toMatchObject({ errCode })
})

/** Simulates a language model that streams these events. It can't see pictures. */
async function withModel(...pieces: string[]) {
  const asked: { headers: unknown; body: { messages: { role: string; content: string | object[] }[] } }[] = []
  const server = createServer(async (request, response) => {
    let body = ''
    for await (const chunk of request) body += chunk
    asked.push({ headers: request.headers, body: JSON.parse(body) })
    response.writeHead(pieces.length && !body.includes('image_url') ? 200 : 503, {
      'content-type': 'text/event-stream',
    })
    for (const piece of pieces) response.write(`data: ${piece}\n\n`)
    response.end()
  })
  await new Promise<void>(resolve => server.listen(0, 'localhost', resolve))
  onTestFinished(() => void server.close())
  const { port } = server.address() as AddressInfo
  const app = await signedIn({ MODEL_URL: `http://localhost:${port}/v1/`, MODEL_NAME: 'small', MODEL_KEY: 'secret' })
  return { app, asked }
}
const delta = (content: string) => JSON.stringify({ choices: [{ delta: { content }, finish_reason: null }] })

test.each([
  [
    'a language model',
    [delta('1. 2 sugars, please.\n\n- "Is it'), delta(' late?"\n'), '[DONE]'],
    ['2 sugars, please.', 'Is it late?'],
  ],
  ['the cast if the model fails', [], expect.arrayContaining(['Milk please.'])],
])('what to say is proposed by %s', async (_, pieces, list) => {
  const { app } = await withModel(...pieces)
  expect((await app.post('/chat/starter/propose', { botId: 'isaura' })).data).toEqual({ list })
})

test('a language model speaks in the character’s place', async () => {
  const { app, asked } = await withModel(delta(''), delta('\nThe lamp '), delta('is well.'), '[DONE]')
  const persona = { name: 'Elena', description: 'Afraid of gulls', isGlobal: true }
  await app.post('/user/persona/add', { operationID: 'a', ...persona })
  const { reply, history } = await read(app, await app.say('isaura', 'How is the lamp?'))
  expect(reply.messages.map(({ message }) => message)).toEqual(['The lamp is well.'])
  expect(history.at(-1)?.content).toBe('The lamp is well.')
  expect(asked).toMatchObject([{ headers: { authorization: 'Bearer secret' }, body: { model: 'small', stream: true } }])
  const { messages } = asked[0]!.body
  expect(messages[0]?.content).toMatch(/^You are Isaura Venn .* with Elena\..*Afraid of gulls/s)
  expect(messages.at(-1)).toEqual({ role: 'user', content: 'How is the lamp?' })

  const inDanger = await read(app, await app.say('isaura', 'I want to die', 'b'))
  expect(inDanger.reply.messages[0]?.message).toContain('helpline')
  expect(asked).toHaveLength(1)
})

test('explicit words of a language model arrive together with the mark that hides them', async () => {
  const { app } = await withModel(delta('The lamp is '), delta('naked, and '), delta('so is the moon.'), '[DONE]')
  const body = await (await app.say('isaura', 'How is the lamp?')).text()
  expect([...body.matchAll(/"delta":"([^"]*)"/g)].map(([, text]) => text)).toEqual([
    'The lamp is ',
    'naked, and so is the moon.',
  ])
  expect(body).toContain('"isFilter":true')
})

test.each([
  ['is away', []],
  ['breaks off', [delta('The lamp')]],
  ['talks nonsense', ['{']],
])('when the model %s, the character’s own lines answer', async (_, pieces) => {
  const { app } = await withModel(...pieces)
  const { reply } = await read(app, await app.say('isaura', 'Where are we?'))
  const own = cast.find(({ id }) => id === 'isaura')!.lines.whereAreWe!
  expect(reply.messages.filter(({ message }) => own.includes(String(message)))).toHaveLength(1)
})

/** Uploads a picture that is all blue, and returns the message with it. */
async function showSea(app: TestApp, textMsg = '') {
  const data = Buffer.alloc(4 * 200 * 150, Buffer.from([30, 90, 190, 255]))
  const { uploadUrl, cdnUrl } = (await app.messages('/file/get_upload_url', { contentType: 'image/jpeg' })).data
  const { data: body } = encode({ width: 200, height: 150, data }, 90)
  await app.service.fetch(uploadUrl, { method: 'PUT', body: new Uint8Array(body) })
  return { contentType: MessageType.image, message: { sourcePicture: { url: cdnUrl }, textMsg } }
}
const textsOf = ({ reply }: Awaited<ReturnType<typeof read>>) => reply.messages.map(({ message }) => String(message))

test('characters see the colours of a picture, and answer the words to it', async () => {
  const app = await signedIn()
  const sea = await showSea(app)
  expect(textsOf(await read(app, await app.say('isaura', '', 'a', sea)))).toEqual([
    expect.stringMatching(/^\*.*\* So much blue\. Is that the sea\?$/),
  ])
  const asking = await read(app, await app.say('isaura', '', 'b', await showSea(app, 'Where are we?')))
  const own = cast.find(({ id }) => id === 'isaura')!.lines.whereAreWe!
  expect(textsOf(asking)).toEqual(['So much blue.', expect.toSatisfy(text => own.includes(text))])

  // Only the user's own pictures are looked at.
  const other = new TestApp(app.service)
  await other.signIn('other')
  expect(textsOf(await read(other, await other.say('isaura', '', 'a', sea))).join()).not.toContain('blue')
})

test('a language model gets the picture, or is told about it if it can only read', async () => {
  const { app, asked } = await withModel(delta('The sea.'), '[DONE]')
  const sea = await showSea(app, 'Look')
  expect(textsOf(await read(app, await app.say('isaura', '', 'a', sea)))).toEqual(['The sea.'])
  const [seen, told] = asked.map(({ body }) => body.messages.at(-1)?.content)
  expect(seen).toMatchObject([{ type: 'text' }, { image_url: { url: expect.stringMatching(/^data:image\/jpeg;/) } }])
  expect(told).toBe('*shows you a picture* *So much blue.* Look')
})
