/*
 * Lets two users act on each other within one service and reads the lists that result. `people`
 * signs both in and names them, since the texts contain the names. Its helpers `read` and `texts`
 * fetch a page as the app would, the first as raw data, the second as plain bodies.
 */
import { expect, test } from 'vitest'
import { plain } from '../../src/i18n/filled'
import { TestApp, TestService } from '../TestApp'

async function people() {
  const service = new TestService()
  const [ada, kit] = [new TestApp(service), new TestApp(service)]
  for (const [app, name] of [
    [ada, 'Ada'],
    [kit, 'Kit'],
  ] as const) {
    await app.signIn(name)
    await app.post('/user/updateProfile', { name })
  }
  // Without an id, -1 asks for the newest page.
  const read = async (app: TestApp, filterType: number, lastUserRecordId = -1, pageSize = 20) =>
    (await app.post('/notification/v3/list', { lastGlobalRecordId: -1, lastUserRecordId, pageSize, filterType })).data
  const texts = async (app: TestApp, filterType = 8) =>
    (await read(app, filterType)).record.map((notice: { data: { body: string } }) => plain(notice.data.body))
  return { service, ada, kit, read, texts }
}

test('what others do is told once, and no longer if it was taken back', async () => {
  const { ada, kit, texts } = await people()
  const comment = await ada.post('/media/comment/create', {
    operationId: '1',
    botId: 'isaura',
    content: 'Lovely.',
    commentType: 1,
  })
  const { commentIdStr } = comment.data
  // Action 1 likes and 2 takes the like back.
  const like = (action: number) => kit.post('/media/comment/like', { commentIdStr, action })
  await like(1)
  await like(2)
  expect(await texts(ada)).toEqual([])
  // Liking again revives the stored notice instead of adding one, so the list below has a single
  // like.
  await like(1)
  await like(1)
  // Her own like must not appear, as nobody is told what they did themselves.
  await ada.post('/media/comment/like', { commentIdStr, action: 1 })
  await kit.post('/media/comment/create', {
    botId: 'isaura',
    content: 'So it is.',
    commentType: 1,
    operationId: '2',
    replyToIdStr: commentIdStr,
  })
  await kit.post('/follow', { creatorId: ada.userId })
  expect(await texts(ada)).toEqual([
    '*Kit* follows you.',
    '*Kit* replied: “So it is.”',
    '*Kit* likes your comment: “Lovely.”',
  ])
  expect(await texts(ada, 7)).toEqual(['*Kit* replied: “So it is.”'])
  expect(await texts(kit)).toEqual([])
  // The notices stay stored, but are left out when read, because the person is blocked now.
  await ada.post('/bot_creator/block', { creatorId: kit.userId })
  expect(await texts(ada)).toEqual([])
})

test('names cannot smuggle markup into a notification, and pages end', async () => {
  const { ada, kit, read, texts, service } = await people()
  await kit.post('/user/updateProfile', { name: '<img src=x onerror=alert(1)>' })
  service.storage.run("insert into gemBooking values (?, 'gift', 500, 'gift', 0, '')", kit.userId)
  for (const gems of [10, 20, 30])
    await kit.post('/user/reward', { operationID: `${gems}`, toUserId: ada.userId, gems })
  for (const body of await texts(ada, 0)) expect(body).not.toContain('<img')
  // Three notices in pages of two: the first page ends with the id to go on from, the second has
  // one entry and 0, as nothing follows.
  const first = await read(ada, 0, -1, 2)
  expect(first.record).toHaveLength(2)
  const last = await read(ada, 0, first.lastUserRecordId, 2)
  expect([last.record.length, last.lastUserRecordId]).toEqual([1, 0])
})
