import { expect, test } from 'vitest'
import { type MessageModel, MessageStatus, MessageType } from '../../src/models'
import { TestApp, TestService } from '../TestApp'

test('a chat can be begun anew, beside the first one, and belongs to whoever began it', async () => {
  const service = new TestService()
  const app = new TestApp(service)
  await app.signIn()
  const step = (name: string, more = {}) => app.post(`/character/history/${name}`, { originalBotId: 'isaura', ...more })
  await (await app.say('isaura', 'Hello')).text()

  const begun = (await step('create', { title: '' })).data
  const historyBotId = begun.currentHistoryBotId
  expect(begun.historyList).toEqual([{ historyBotId, title: '', personaId: '' }])
  expect((await app.post('/chat/v2/greeting', { botId: historyBotId })).data.messages).toHaveLength(1)
  await (await app.say(historyBotId, 'Hello again', 'b')).text()
  const said = async (botId: string) => (await app.messages('/msg/history', { botId, pageSize: 50 })).data.history
  expect((await said(historyBotId)).length).toBeGreaterThan(2)
  expect(JSON.stringify(await said('isaura'))).not.toContain('Hello again')
  expect((await app.post('/character/chat', { botIdList: [historyBotId] })).data.botList).toMatchObject([
    { userId: 'isaura', currentHistoryBotId: historyBotId },
  ])

  const other = new TestApp(service)
  await other.signIn('b')
  expect(await (await other.say(historyBotId, 'Hello')).json()).toMatchObject({ errCode: 2022 })
  expect(await other.post('/character/history/delete', { originalBotId: 'isaura', historyBotId })).toMatchObject({
    errCode: 404,
  })

  expect((await step('create')).errCode).toBe(400)
  expect((await step('rename', { historyBotId, title: 'Winter' })).data.historyList[0].title).toBe('Winter')
  expect((await step('switch', { historyBotId: '' })).data.currentHistoryBotId).toBe('')
  expect((await step('delete', { historyBotId })).data.historyList).toEqual([])
  const left = (await said(historyBotId)).filter((message: MessageModel) => message.status !== MessageStatus.deleted)
  expect(left).toMatchObject([{ content_type: MessageType.deleteConversation }])
})
