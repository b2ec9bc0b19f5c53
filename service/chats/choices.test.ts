import { expect, test } from 'vitest'
import { TestApp, TestService } from '../TestApp'

test('whoever keeps rejecting answers picks one of two, and the first pick counts', async () => {
  const app = new TestApp(new TestService())
  await app.signIn()
  const { list } = (await app.post('/character/swipe', { offset: 0, pageSize: 1 })).data
  const botId: string = list[0].userId
  const newest = async () => (await app.messages('/msg/history', { botId, pageSize: 1 })).data.history[0]
  await (await app.say(botId, 'Tell me more', 'a')).text()
  while ((await newest()).content_type !== 127) {
    await app.messages('/msg/del_msg', { botId, seqList: [(await newest()).seq], action: 2 })
    await (await app.say(botId, 'Tell me more', 'a')).text()
  }
  const { client_msg_id: clientMsgId, content } = await newest()
  const [first, second] = JSON.parse(content).choices
  expect(first.content).not.toBe(second.content)
  const choose = async (msgId: string) => (await app.post('/chat/choose/msg', { clientMsgId, msgId })).data
  expect([await choose('other'), await choose(second.msgId), await choose(first.msgId)]).toMatchObject([
    {},
    { msgId: second.msgId },
    { msgId: second.msgId },
  ])
  expect(JSON.parse((await newest()).content).choices).toMatchObject([{ selected: false }, { selected: true }])
})
