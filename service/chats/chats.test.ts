import { expect, test } from 'vitest'
import type { XMPPMessageModel } from '../../src/models'
import { decodeReply } from '../../src/replies/ChatSseDecoder'
import { ChatStreamAccumulator } from '../../src/replies/ChatStreamAccumulator'
import { TestApp, TestService } from '../TestApp'

async function chatting() {
  const app = new TestApp(new TestService())
  await app.signIn()
  const { list } = (await app.post('/character/swipe', { offset: 0, pageSize: 1 })).data
  const botId: string = list[0].userId
  const say = (message: string, id: string) =>
    app.stream('/chat/v2/llm/stream', {
      botId,
      contentType: 101,
      message,
      history: [],
      clientMsgId: `reply to ${id}`,
      userMsgId: id,
      sendTime: app.service.now * 1000,
      mode: 0,
    })
  return { app, botId, say }
}

test('a reply comes word by word as the app reads it, and is kept under the numbers it was given', async () => {
  const { app, botId, say } = await chatting()
  const greeting = (await app.post('/chat/v2/greeting', { botId })).data.messages
  expect((await app.post('/chat/v2/greeting', { botId })).data.messages).toEqual([])

  const response = await say('Hi', 'a')
  const reply = new ChatStreamAccumulator()
  let events = 0
  for await (const event of decodeReply(response.body!)) events += reply.handle(event).length
  reply.requireEnded()
  expect(events).toBeGreaterThan(5)

  const { history } = (await app.messages('/msg/get_msg/asc', { seq: 0, pageSize: 100 })).data
  expect(history.map((message: XMPPMessageModel) => [message.seq, message.client_msg_id, message.content])).toEqual([
    [1, greeting[0].messageId, greeting[0].message],
    [2, 'a', 'Hi'],
    ...reply.messages.map(({ seq, message_id, message }) => [seq, message_id, message]),
  ])
  expect(reply.finish).toMatchObject({ user_message: { message_id: 'a', seq: 2 } })
  expect((await app.messages('/msg/get_max_seq')).data.seq).toBe(history.length)
})

test('a reply that nobody waits for any more is not kept', async () => {
  const { app, say } = await chatting()
  const reader = (await say('Tell me of the sea and of the ships', 'a')).body!.getReader()
  await reader.read()
  await reader.read()
  await reader.cancel()
  expect((await app.messages('/msg/get_msg', { seq: 9, pageSize: 9 })).data.history).toMatchObject([
    { client_msg_id: 'a' },
  ])
})

test('messages of one user are not those of another', async () => {
  const { app, botId, say } = await chatting()
  await (await say('Hi', 'a')).text()
  const other = new TestApp(app.service)
  await other.signIn('b')
  expect((await other.messages('/msg/history', { botId, userId: app.userId, pageSize: 50 })).data.history).toEqual([])
  expect(await new TestApp(app.service).messages('/msg/get_max_seq')).toMatchObject({ errCode: 21402 })
})

test('a message that comes twice keeps its number, and a deleted one can come back', async () => {
  const { app, botId } = await chatting()
  const pin = { botId, clientMsgId: 'p', msgFrom: 100, contentType: 128, content: '{}', sendTime: 1 }
  const create = async (...messages: object[]) => (await app.messages('/msg/v2/batch_create/client', { messages })).data
  expect(await create(pin, { ...pin, clientMsgId: 'q' })).toMatchObject({
    accepted: 2,
    messages: [{ seq: 1 }, { seq: 2 }],
  })
  expect(await create(pin)).toMatchObject({ accepted: 1, messages: [{ clientMsgId: 'p', seq: 1 }] })

  const status = async () => (await app.messages('/msg/get_msg', { seq: 1, pageSize: 1 })).data.history[0].status
  await app.messages('/msg/del_msg', { botId, seqList: [1] })
  expect(await status()).toBe(4)
  await app.messages('/msg/restore_msg', { botId, seqList: [1] })
  expect(await status()).toBe(1)
})
