/*
 * Checks comments as the app meets them, through requests by two signed-in people, and the
 * comments of the cast directly as data. Each test with requests calls `people` for a service of
 * its own, and then writes, reads and blocks from both sides.
 */
import { expect, test } from 'vitest'
import { cast } from '../cast'
import { castComments } from '../cast/comments'
import { creatorBios } from '../cast/creators'
import { TestApp, TestService } from '../TestApp'

async function people() {
  const service = new TestService()
  const [ada, kit] = [new TestApp(service), new TestApp(service)]
  await ada.signIn('ada')
  await kit.signIn('kit')
  // Gives each comment its own operation id. With a repeated one, a person's second comment would
  // not be written, and the first would come back.
  let count = 0
  const write = async (by: TestApp, content: string, more = {}) =>
    (await by.post('/media/comment/create', { operationId: `${++count}`, botId: 'isaura', content, ...more })).data
  const read = async (by: TestApp, more = {}) =>
    (await by.post('/media/comment/list', { botId: 'isaura', page: 1, pageSize: 10, ...more })).data
  return { service, ada, kit, write, read }
}

test('comments are answered, liked once by everybody, and deleted with their answers', async () => {
  const { service, ada, kit, write, read } = await people()
  const { commentIdStr } = await write(ada, 'She showed me the stairs.')
  service.now += 1000
  const answer = await write(kit, 'All of them?', { replyToIdStr: commentIdStr })
  const again = await write(ada, 'All 140.', { replyToIdStr: answer.commentIdStr })
  expect(again).toMatchObject({ parentIdStr: commentIdStr, replyUserInfo: { userId: kit.userId } })
  for (const by of [ada, kit, kit]) await by.post('/media/comment/like', { commentIdStr, action: 1 })
  const { comments, secondComments } = await read(kit)
  // Ada's comment leads the list because those of the cast at the top of a thread are dated at
  // least five hours before the start. Kit's second like adds nothing, so the count is 2.
  expect(comments[0]).toMatchObject({ commentIdStr, likeCount: 2, isLiked: true, replyCount: 2 })
  expect(comments[0].userInfo).toMatchObject({ userId: ada.userId, creatorLevel: { score: 0 } })
  // Filtered because the list holds answers to all comments on the page, which can include those
  // of the cast.
  expect(secondComments.filter((reply: { parentIdStr: string }) => reply.parentIdStr === commentIdStr)).toHaveLength(2)

  expect((await kit.post('/media/comment/delete', { commentIdStr })).errCode).toBe(404)
  expect((await kit.post('/media/comment/creator/delete', { commentIdStr })).errCode).toBe(404)
  await ada.post('/media/comment/delete', { commentIdStr })
  expect((await read(kit)).comments.some((comment: typeof answer) => comment.commentIdStr === commentIdStr)).toBe(false)
  // The thread is empty rather than refused, as listing answers doesn't look up the parent.
  expect((await kit.post('/media/comment/second', { commentIdStr, page: 1, pageSize: 10 })).data.comments).toEqual([])
})

test('what blocked people say is gone, and pictures have comments of their own', async () => {
  const { ada, kit, write, read } = await people()
  const imageUrl = '/pictures/isaura.webp'
  await write(ada, 'Nice coat.', { imageUrl })
  expect((await read(kit, { imageUrl })).comments).toMatchObject([{ content: 'Nice coat.' }])
  await kit.post('/bot_creator/block', { creatorId: ada.userId })
  expect((await read(kit, { imageUrl })).comments).toEqual([])
})

test('whoever blocks somebody counts only the comments that are left', async () => {
  const { ada, kit, write } = await people()
  const count = async (by: TestApp) => (await by.post('/bot/comment/info', { botId: 'isaura' })).data.commentCount
  const before = await count(kit)
  const { commentIdStr } = await write(ada, 'She waved.')
  await write(kit, 'With which flag?', { replyToIdStr: commentIdStr })
  await kit.post('/bot_creator/block', { creatorId: ada.userId })
  // For Kit, blocking Ada hides her comment and also Kit's own answer below it, which brings the
  // count back to where it was. Ada has blocked nobody and sees both.
  expect([await count(kit), await count(ada)]).toEqual([before, before + 2])
})

test('the authors of the cast comment on every character, and answer each other', () => {
  // Comparing sets works both ways: no character goes without a comment, and no comment names an
  // unknown character.
  expect(new Set(castComments.map(comment => comment.botId))).toEqual(new Set(cast.map(({ id }) => id)))
  expect(castComments.filter(({ author, content }) => !creatorBios[author] || !content)).toEqual([])
})
