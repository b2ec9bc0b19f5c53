import { createServer, type RequestListener } from 'node:http'
import type { AddressInfo } from 'node:net'
import sharp from 'sharp'
import { expect, onTestFinished, test, vi } from 'vitest'
import { type MessageModel, MessageStatus, MessageType } from '../../src/models'
import { decodeReply } from '../../src/replies/ChatSseDecoder'
import { ChatStreamAccumulator } from '../../src/replies/ChatStreamAccumulator'
import { cast } from '../cast'
import { common } from '../cast/anybody'
import { LanguageModel } from '../models/LanguageModel'
import { TestApp, TestService } from '../TestApp'
import { promptFor } from '../talks/prompt'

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

test('whoever has said that they are a child is one, however long ago that was, unless they delete it', async () => {
  const app = await signedIn()
  const answerTo = async (said: string, id: string) => {
    // Nothing of the talk is sent along.
    const { reply } = await read(app, await app.say('isaura', said, id))
    return reply.messages.filter(isMessage).at(-1)!.message
  }
  await answerTo('im 13 btw', 'a')
  expect(common.youth).toContain(await answerTo('can we kiss', 'b'))
  app.service.storage.run('update message set status = ? where messageId = ?', MessageStatus.deleted, 'a')
  expect(common.youth).not.toContain(await answerTo('can we kiss', 'c'))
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

interface Asked {
  headers: unknown
  body: { model?: string; max_tokens: number; messages: { role: string; content: string | object[] }[] }
}

/** Returns the server's address. */
async function serve(answer: RequestListener): Promise<string> {
  const server = createServer(answer)
  await new Promise<void>(resolve => server.listen(0, 'localhost', resolve))
  onTestFinished(() => void server.close())
  return `http://localhost:${(server.address() as AddressInfo).port}/v1/`
}

/** Simulates a language model that streams these events. It can't see pictures. Returns its address, and what it is asked. */
async function serveModel(pieces: string[], models?: object) {
  const asked: Asked[] = []
  const url = await serve(async (request, response) => {
    if (request.url === '/v1/models') return response.writeHead(models ? 200 : 404).end(JSON.stringify(models ?? {}))
    let body = ''
    for await (const chunk of request) body += chunk
    asked.push({ headers: request.headers, body: JSON.parse(body) })
    response.writeHead(pieces.length && !body.includes('image_url') ? 200 : 503, {
      'content-type': 'text/event-stream',
    })
    for (const piece of pieces) response.write(`data: ${piece}\n\n`)
    response.end()
  })
  return { url, asked }
}
async function withModel(...pieces: string[]) {
  const { url, asked } = await serveModel(pieces)
  // Many people leave out the protocol.
  const MODEL_URL = url.replace('http://', '')
  return { app: await signedIn({ MODEL_URL, MODEL_NAME: 'small', MODEL_KEY: 'secret' }), asked }
}
const delta = (content: string) => JSON.stringify({ choices: [{ delta: { content }, finish_reason: null }] })
const cutOff = (delta: object) => JSON.stringify({ choices: [{ delta, finish_reason: 'length' }] })

function spyOnLog() {
  const log = vi.spyOn(console, 'warn').mockImplementation(() => {})
  onTestFinished(() => log.mockRestore())
  return log
}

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

  const answerTo = async (said: string) =>
    (await read(app, await app.say('isaura', said, said))).reply.messages[0]?.message
  expect(await answerTo('I want to die')).toContain('helpline')
  expect(common.youth).toContain(await answerTo('im 13 and i think i love you'))
  expect(asked).toHaveLength(1)
})

test('explicit words of a language model arrive together with the mark that hides them', async () => {
  const { app } = await withModel(
    delta('The lamp is lit. It is '),
    delta('naked, and '),
    delta('so is the moon.'),
    '[DONE]',
  )
  const body = await (await app.say('isaura', 'How is the lamp?')).text()
  expect([...body.matchAll(/"delta":"([^"]*)"/g)].map(([, text]) => text)).toEqual([
    'The lamp is lit.',
    ' It is naked, and so is the moon.',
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

test.each([
  ['breaks off', []],
  ['is cut off at its limit', [cutOff({ content: ' sea' })]],
])('when the model %s, its whole sentences remain, and nothing else follows', async (_, end) => {
  const said = '*She nods. Then she smiles.* The lamp is well.'
  const { app } = await withModel(delta(`${said} *She looks up. And`), ...end)
  const { reply, history } = await read(app, await app.say('isaura', 'How is the lamp?'))
  expect([reply.messages.map(({ message }) => message), history.at(-1)?.content]).toEqual([[said], said])
})

test.each([
  ['apart', { reasoning_content: 'Hm.' }],
  ['in the answer', { content: '<think>Hm.' }],
])(
  'a model that is cut off while it thinks %s can write more the next time, and the log says why',
  async (_, thoughts) => {
    const log = spyOnLog()
    const { app, asked } = await withModel(cutOff(thoughts))
    for (const id of ['a', 'b']) await read(app, await app.say('isaura', 'Where are we?', id))
    expect(String(log.mock.calls[0])).toContain('thinks and writes more than 600 tokens')
    expect(asked.map(({ body }) => body.max_tokens)).toEqual([600, 2600])
  },
)

test('nobody waits for a silent model again, until it has had a pause', async () => {
  const log = spyOnLog()
  const asked = vi.fn()
  const app = await signedIn({ MODEL_URL: await serve(asked), MODEL_NAME: 'small' })
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'Date'] })
  onTestFinished(() => void vi.useRealTimers())
  for (const [id, times] of [
    ['a', 1],
    ['b', 1],
    ['c', 2],
  ] as const) {
    const answer = app.say('isaura', 'Where are we?', id).then(response => read(app, response))
    if (id !== 'b') {
      await expect.poll(() => asked.mock.calls.length).toBe(times)
      await vi.advanceTimersByTimeAsync(60_000)
    }
    expect((await answer).reply.messages).not.toHaveLength(0)
    expect([asked.mock.calls.length, log.mock.calls.length]).toEqual([times, times])
    if (id === 'b') vi.setSystemTime(Date.now() + 60_000)
  }
})

test.each([
  ['thoughts', '<think>\nIsaura Venn: Hm.\n</think>\n\nThe lamp is well.', 'The lamp is well.'],
  ['their name', '**Isaura Venn:** *nods* It is.\nIsaura: Come in.', '*nods* It is.\nCome in.'],
  ['what the user might answer', 'It is well.\n\n*Elena*: Good!\nIsaura: Yes.', 'It is well.'],
  ['what the user has said', 'Elena: How is the lamp?\nIsaura Venn: Well.', 'Well.'],
  ['nothing else', 'Isaura, 1 < 2: true.\n\n*Elena laughs.*\nElena', 'Isaura, 1 < 2: true.\n\n*Elena laughs.*\nElena'],
])('of a language model’s answer, %s is left out before anybody sees it', async (_, written, said) => {
  for (const pieces of [[written], [...written]]) {
    const { app } = await withModel(...pieces.map(delta), '[DONE]')
    await app.post('/user/persona/add', { operationID: 'a', name: 'Elena', description: '', isGlobal: true })
    const { reply, history } = await read(app, await app.say('isaura', 'How is the lamp?'))
    expect([reply.messages.map(({ message }) => message), history.at(-1)?.content]).toEqual([[said], said])
  }
})

/** Asks in a mode with scenes, and rejects three answers. Returns the fourth reply. */
async function rejectThree(app: TestApp) {
  for (let i = 0; i < 3; i++) {
    const { history } = await read(app, await app.say('isaura', 'Where are we?', 'a', { mode: 2 }))
    await app.messages('/msg/del_msg', { botId: 'isaura', seqList: history.slice(1).map(({ seq }) => seq), action: 2 })
  }
  return read(app, await app.say('isaura', 'Where are we?', 'a', { mode: 2 }))
}

test('a language model knows what was rejected, and offers answers under the same rules as before', async () => {
  const { app, asked } = await withModel(delta('The lamp is naked.'), '[DONE]')
  const { history } = await rejectThree(app)
  expect(history.at(-1)).toMatchObject({ content_type: 127, attached_info: { isFilter: true } })
  expect(new Set(asked.map(({ body }) => body.max_tokens)).size).toBe(1)
  const isTold = asked.map(({ body }) => String(body.messages[0]?.content).includes('The lamp is naked.'))
  expect(isTold).toEqual([false, true, true, true, true])
})

test('nobody waits twice for a language model that fails', async () => {
  const { app, asked } = await withModel()
  await rejectThree(app)
  expect(asked).toHaveLength(4)
})

test.each([
  ['the first model of the server', { data: [{ id: 'tiny' }, { id: 'large' }] }, 'tiny'],
  ['whichever there is, if the server has no list', undefined, undefined],
])('without a name, the language model is %s', async (_, models, name) => {
  const { url, asked } = await serveModel([delta('Hi'), '[DONE]'], models)
  await new LanguageModel({ url, name: '', key: '' }).answer([]).next()
  expect(asked.map(({ body }) => body.model)).toEqual([name])
})

test.each([
  ['a password in its address', { MODEL_URL: 'http://ada:hidden@localhost/v1' }],
  ['a damaged key', { MODEL_KEY: 'hidden\nkey' }],
  ['words of its answer', {}],
])('when a language model fails, the log doesn’t contain %s', async (_, settings) => {
  const log = spyOnLog()
  const { url } = await serveModel(['hidden'])
  const app = await signedIn({ MODEL_URL: url, MODEL_NAME: 'small', ...settings })
  await read(app, await app.say('isaura', 'Where are we?'))
  expect(log).toHaveBeenCalledOnce()
  expect(String(log.mock.calls)).not.toContain('hidden')
})

const isaura = cast.find(({ id }) => id === 'isaura')!

test('a language model gets a short prompt with what the talk is about, in which both sides take turns', () => {
  const long = Array(60).fill({ byUser: true, text: `I live with my sister ${'and her '.repeat(40)}` })
  const latest = ['Evening.', 'What is the goat called?', 'Or has she no name?', '', 'Guess.'].map((text, i) => ({
    byUser: i === 1 || i === 2,
    text,
  }))
  // To read what somebody knows takes long.
  for (const voice of cast.map(voice => (voice === isaura ? voice : { ...voice, knows: [] })))
    for (const history of [[], latest, [...long, ...latest]].slice(voice === isaura ? 0 : 2)) {
      const talk = { voice, userName: 'Elena', history, said: 'Tell me', unwanted: Array(4).fill('No. '.repeat(999)) }
      const [system, ...turns] = promptFor(voice, talk)
      expect([system, ...turns].map(message => message!.content).join('').length).toBeLessThan(8000)
      expect(turns.map(({ role }) => role)).toEqual(turns.map((_, i) => (i % 2 ? 'assistant' : 'user')))
      if (voice === isaura) expect(system!.content.includes('Admiral')).toBe(history.length > 0)
    }
})

const promptOf = (talk: Partial<Parameters<typeof promptFor>[1]>) =>
  promptFor(isaura, { voice: isaura, userName: 'Elena', history: [], said: 'Hm', ...talk }).map(
    ({ content }) => content,
  )

test('of much that was pasted, a language model reads the latest, and always the character’s story', () => {
  const pasted = Array.from({ length: 10 }, (_, i) => [
    { byUser: true, text: `Text ${i}: ${'and so on, '.repeat(900)} End ${i}` },
    { byUser: false, text: 'That is long.' },
  ])
  for (const said of ['So?', pasted[9]![0]!.text]) {
    const prompt = promptOf({ history: pasted.flat(), said }).join('\n')
    expect(prompt.length).toBeLessThan(8000)
    expect(prompt).toContain(isaura.story.slice(0, 100))
    expect(prompt).toMatch(/Text 9: .* … .* End 9/)
  }
})

test('a language model is told what the new message may be about, however long ago that was', async () => {
  const since = Array.from({ length: 60 }, (_, i) => [
    { byUser: true, text: `I have been to town number ${i} by train` },
    { byUser: false, text: 'I see. '.repeat(20) },
  ])
  const history = [{ byUser: true, text: 'My dog is called Rex' }, ...since.flat()]
  expect(promptOf({ history, said: 'What is my dog called?' })[0]).toContain('your dog is called Rex')

  const { app, asked } = await withModel(delta('Yes.'), '[DONE]')
  const lasting = since.map((_, i) => `[user] Has been to town number ${i} by train.`)
  const memories = [...lasting, '#### Relevant Memories', '- [user] Must not eat nuts.'].join('\n')
  const sent = [{ byUser: true, text: 'Must not eat nuts.' }, ...since.flat()].map(({ byUser, text }, i) => ({
    role: byUser ? 'user' : 'assistant',
    messageId: String(i),
    content: text,
  }))
  await read(app, await app.say('isaura', 'I baked for us', 'a', { history: sent, ex: { memoryParam: { memories } } }))
  expect(asked[0]!.body.messages[0]!.content).toContain('ust not eat nuts')
})

/** Uploads a picture that is all blue, and returns the message with it. */
async function showSea(app: TestApp, textMsg = '') {
  const { uploadUrl, cdnUrl } = (await app.messages('/file/get_upload_url', { contentType: 'image/jpeg' })).data
  const sea = sharp({ create: { width: 200, height: 150, channels: 3, background: { r: 30, g: 90, b: 190 } } })
  await app.service.fetch(uploadUrl, { method: 'PUT', body: new Uint8Array(await sea.jpeg().toBuffer()) })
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
