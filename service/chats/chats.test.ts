/*
 * Tests the chat service through its requests, as an app would use it. Most tests say something
 * first, which gives the user's message number 1 and the reply number 2, and then look at the
 * history or at the error code. Ids such as "a" are chosen by the test, and the first reply is
 * found as "reply 1". Apps that are made from the same service share its data, which is how a
 * second user comes in.
 */
import { expect, test } from 'vitest'
import type { MessageModel } from '../../src/models'
import { TestApp, TestService } from '../TestApp'

/**
 * Signs a user in and picks the first character on offer, so the tests that use `botId` must not
 * depend on who that is.
 */
async function chatting() {
  const app = new TestApp(new TestService())
  await app.signIn()
  const { list } = (await app.post('/character/swipe', { offset: 0, pageSize: 1 })).data
  const botId: string = list[0].userId
  const say = (message: string, id: string) => app.say(botId, message, id)
  return { app, botId, say }
}

test('messages of one user are not those of another', async () => {
  const { app, botId, say } = await chatting()
  await (await say('Hi', 'a')).text()
  const other = new TestApp(app.service)
  await other.signIn('b')
  // The request names the first user on purpose: the history follows who is signed in, not the
  // `userId` in the body.
  expect((await other.messages('/msg/history', { botId, userId: app.userId, pageSize: 50 })).data.history).toEqual([])
  // This app shares the service too, but never signed in.
  expect(await new TestApp(app.service).messages('/msg/get_max_seq')).toMatchObject({ errCode: 21402 })
})

test('a character knows what the user told in former talks', async () => {
  const { app, botId } = await chatting()
  // Nothing was said in this chat before, so the cat can only come from the memories sent along.
  const ex = { memoryParam: { memories: '#### Relevant Memories\n- [user] My cat is called Mimi.' } }
  expect(await (await app.say(botId, 'What do you remember about me?', 'a', { ex })).text()).toContain('Mimi')
})

test('a reply can be put into other words, unlike what the user said, or what is gone', async () => {
  const { app, botId, say } = await chatting()
  await (await say('Hi', 'a')).text()
  const edit = async (clientMsgId: string, content = 'Ho') =>
    (await app.messages('/msg/reset_msg', { clientMsgId, content })).errCode
  // The edits run one after the other. The user's own message and a blank text are refused with
  // 1001, and only the last one goes through.
  expect([await edit('a'), await edit('reply 1', ' '), await edit('reply 1')]).toEqual([1001, 1001, 0])
  expect((await app.messages('/msg/get_msg', { seq: 2, pageSize: 1 })).data.history).toMatchObject([{ content: 'Ho' }])
  await app.messages('/msg/del_msg', { botId, seqList: [2] })
  expect(await edit('reply 1')).toBe(1001)
})

test('a message that is sent again has its old place, also after it was deleted', async () => {
  const { app, botId, say } = await chatting()
  await (await say('Hi', 'a')).text()
  const before = (await app.messages('/msg/get_msg', { seq: 1, pageSize: 1 })).data.history
  // Naming another character must leave the message as it is, even though the number fits.
  await app.messages('/msg/del_msg', { botId: 'somebody else', seqList: [1] })
  expect((await app.messages('/msg/get_msg', { seq: 1, pageSize: 1 })).data.history).toEqual(before)
  await app.messages('/msg/del_msg', { botId, seqList: [1] })
  // Status 4 marks a deleted message, which keeps its number.
  expect((await app.messages('/msg/get_msg', { seq: 1, pageSize: 1 })).data.history).toMatchObject([{ status: 4 }])
  // The same id "a" brings the message back under number 1, equal to what it was before.
  await (await say('Hi', 'a')).text()
  expect((await app.messages('/msg/get_msg', { seq: 1, pageSize: 1 })).data.history).toEqual(before)
})

test('a device whose clock is ahead puts nothing into the future', async () => {
  const { app, botId } = await chatting()
  // The service counts in milliseconds and messages in microseconds, hence the factor. The device
  // is a day ahead.
  const sendTime = (app.service.now + 86_400_000) * 1000
  const said = { botId, contentType: 101, message: 'Hi', userMsgId: 'a', clientMsgId: 'b', sendTime }
  await (await app.stream('/chat/v2/llm/stream', said)).text()
  const clearing = { botId, contentType: 1100, clientMsgId: 'clear', sendTime, status: 1 }
  await app.messages('/msg/v2/batch_create/client', { messages: [clearing] })
  const history: MessageModel[] = (await app.messages('/msg/history', { botId, pageSize: 50 })).data.history
  // The clearing has to come after the message and its reply, although both claim the same wrong
  // time. Only then is it the one message left with status 1.
  expect(history.filter(({ status }) => status === 1)).toMatchObject([{ client_msg_id: 'clear' }])
  // Back in milliseconds, the latest message may be less than a second ahead of the service.
  expect(Math.max(...history.map(({ send_time }) => send_time)) / 1000 - app.service.now).toBeLessThan(1000)
})

test('what the app notes is kept, and carried out once', async () => {
  const { app, botId, say } = await chatting()
  await (await say('Tell me of the sea and of the ships', 'a')).text()
  const note = (clientMsgId: string, contentType: number, sendTime: number, more = {}) => ({
    messages: [{ botId, clientMsgId, contentType, sendTime, status: 1, ...more }],
  })
  const create = async (body: object) => (await app.messages('/msg/v2/batch_create/client', body)).data
  const history = async () => {
    const page = (await app.messages('/msg/history', { botId, pageSize: 50 })).data.history as MessageModel[]
    // Keyed by id, each message is reduced to its status and whether it is pinned.
    return Object.fromEntries(page.map(message => [message.client_msg_id, [message.status, message.pin]]))
  }
  // The same kind of note pins with status 1 and frees with status 4; its content names the
  // message that is meant.
  const [pinned, freed] = [1, 4].map(status =>
    note(`pin ${status}`, 128, 1, { status, content: '{"clientMsgId":"a"}' }),
  ) as [object, object]
  expect(await create(pinned)).toEqual({
    status: 'accepted',
    accepted: 1,
    messages: [{ clientMsgId: 'pin 1', seq: 3 }],
  })
  expect(await history()).toMatchObject({ a: [1, true] })
  await create(freed)
  // The first note arrives once more after the pin was taken off. It must not pin "a" again.
  await create(pinned)
  expect(await history()).toMatchObject({ a: [1, false], 'pin 1': [1, false], 'pin 4': [4, false] })

  // Lies 100 microseconds after the present, and so behind all that was said up to here.
  const cleared = note('clear', 1100, app.service.now * 1000 + 100)
  await create(cleared)
  await (await say('Hi', 'b')).text()
  // Sent again after "b" was said, the clearing must not take "b" away as well.
  await create(cleared)
  expect(await history()).toMatchObject({ a: [4, false], 'reply 1': [4, false], clear: [1, false], b: [1, false] })
  // A note of this type is not accepted here, and the answer has no data.
  expect(await create(note('c', 101, 1))).toBeNull()
})

test('a device that waits for news hears of them at once', async () => {
  const { app } = await chatting()
  const { state } = (await app.messages('/msg/get_max_seq')).data
  // A pause that never ends: the waiting request can then be answered only by news, not because
  // its time ran out.
  app.service.pause = () => new Promise(() => {})
  // Not awaited yet, since it stays open until the import below.
  const news = app.messages('/msg/get_max_seq', { seen: state })
  const note = { botId: 'isaura', clientMsgId: 'a', msgFrom: 100, contentType: 101, content: 'Hi', sendTime: 1 }
  await app.messages('/msg/v2/batch_import', { messages: [note] })
  expect((await news).data.state).not.toBe(state)
})

test('other devices learn what became of messages that they know', async () => {
  const { app, botId, say } = await chatting()
  await (await say('Hi', 'a')).text()
  let changed = 0
  /** Does something on one device, and returns the numbers of the messages that another one fetches again. */
  const after = async (path: string, body: object) => {
    await app.messages(path, body)
    const { data } = await app.messages('/msg/get_max_seq', { changed })
    // Each answer says how far this device has got, and the next request starts from there. That
    // is why the later lists name only what the latest step changed.
    changed = data.changed
    return data.seqList
  }
  expect(await after('/msg/reset_msg', { clientMsgId: 'reply 1', content: 'Ho' })).toEqual([2])
  expect(await after('/msg/display', { clientMsgIdList: ['reply 1'] })).toEqual([2])
  expect(await after('/msg/del_msg', { botId, seqList: [1, 2] })).toEqual([1, 2])
  expect(await after('/msg/restore_msg', { botId, seqList: [1] })).toEqual([1])
})
