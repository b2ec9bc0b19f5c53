import { expect, test } from 'vitest'
import { TestApp, TestService } from '../TestApp'

test('a part of a chat can be read by whoever has the link, and is shown as text', async () => {
  const service = new TestService()
  const app = new TestApp(service)
  await app.signIn()
  await (await app.say('isaura', '<b>Hi</b> *waves* there', 'a')).text()
  const share = (seqList: number[], botId = 'isaura') => app.post('/chat/share', { botId, seqList })
  const { link } = (await share([1])).data
  expect((await share([1])).data.link).toBe(link)
  const page = await (await service.fetch(link)).text()
  expect(page).toContain('&lt;b&gt;Hi&lt;/b&gt;</span><i>waves</i>')
  expect(page).toContain('Isaura Venn')

  expect([(await share([])).errCode, (await share([99])).errCode, (await share([1], 'ember')).errCode]).toEqual([
    400, 400, 400,
  ])
  const other = new TestApp(service)
  await other.signIn('other')
  expect((await other.post('/chat/share', { botId: 'isaura', seqList: [1] })).errCode).toBe(400)
  expect((await service.fetch('/shared/nothing')).status).toBe(404)
})
