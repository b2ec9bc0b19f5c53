/*
 * Checks feeds, blocks, follows, likes, gifts and favor through the requests of signed-in users.
 * `signedIn` makes a new service unless it is given one, so tests about two users pass the same
 * service to both. `wholeFeed` reads a feed page by page and lets a test act between pages, which
 * shows whether changes disturb a reading that has already begun.
 */
import { expect, test } from 'vitest'
import { en } from '../../src/i18n/en'
import { TestApp, TestService } from '../TestApp'
import type { Character } from './Characters'

/**
 * The default is evaluated anew on each call, so two calls without arguments share no data.
 */
async function signedIn(service = new TestService(), guest = 'a') {
  const app = new TestApp(service)
  await app.signIn(guest)
  return app
}

const idsOf = (characters: Character[]) => characters.map(character => character.userId)

/** Reads a feed to its end and calls `meanwhile` after each page. */
async function wholeFeed(app: TestApp, path: string, offset: number, meanwhile: (ids: string[]) => unknown = () => {}) {
  const pages: string[][] = []
  // `more` starts as true so that at least one page is read; after that, the service's own answers
  // decide where to go on and when to stop.
  for (let next = offset, more = true; more; ) {
    const { data } = await app.post(path, { offset: next, pageSize: 7 })
    pages.push(idsOf(data.list))
    next = data.nextOffset
    more = data.hasNewBot
    // Awaited before the next page is asked for, so that page already meets the change.
    await meanwhile(pages.at(-1)!)
  }
  return pages
}

test.each([
  ['/character/v14/listCharacters', -1],
  ['/character/swipe', 0],
])('%s shows everybody once', async (path, offset) => {
  const pages = await wholeFeed(await signedIn(), path, offset)
  // The number comes from a second, fresh service, so nothing that the reading left behind can
  // affect it.
  const { data } = await (await signedIn()).get('/user/interest/v2/list')
  expect(pages.length).toBeGreaterThan(3)
  // The set would be too small if somebody were missing, and the list below too long if somebody
  // came twice.
  expect(new Set(pages.flat()).size).toBe(data.waitingPageStats.characterCount)
  expect(pages.flat().length).toBe(data.waitingPageStats.characterCount)
})

test('nobody is skipped when somebody is sent away while the feed is read', async () => {
  const app = await signedIn()
  const everybody = (await wholeFeed(app, '/character/v14/listCharacters', -1)).flat()
  // Sends away the first character of each page. If positions were counted anew, those behind
  // would move up by one and the next page would miss somebody.
  const again = await wholeFeed(app, '/character/v14/listCharacters', -1, ([botId]) =>
    app.post('/character/uninterest', { botId }),
  )
  expect(again.flat()).toEqual(everybody)
  // Only a reading that starts over leaves out those who were sent away.
  const left = (await wholeFeed(app, '/character/v14/listCharacters', -1)).flat()
  expect(left).toEqual(everybody.filter(id => !again.some(([first]) => first === id)))
})

test('who was blocked, or made by somebody who was, stays away until unblocked', async () => {
  const app = await signedIn()
  const first = async (): Promise<Character> =>
    (await app.post('/character/swipe', { offset: 0, pageSize: 1 })).data.list[0]
  // Both the character and their creator are blocked, so that each block can be lifted separately.
  const { userId: botId, creator: creatorId } = await first()
  await app.post('/character/block', { botId })
  await app.post('/bot_creator/block', { creatorId })
  expect((await first()).userId).not.toBe(botId)
  // Blocking the creator puts nobody else on the list of blocked characters.
  expect(idsOf((await app.post('/character/v2/block/list')).data)).toEqual([botId])
  expect((await app.post('/bot_creator/block/list', { page: 1, pageSize: 50 })).data.list).toMatchObject([
    { userId: creatorId },
  ])

  // The character can't be unblocked before the creator, and the answer says who that is.
  expect(await app.post('/character/v2/block/del', { botId })).toMatchObject({
    errCode: 2600,
    data: { user: { userId: creatorId } },
  })
  // Writing to them is refused as well, with an error in JSON.
  expect(await (await app.say(botId, 'Hello')).json()).toMatchObject({ errMsg: en.youBlockedThisUser })
  await app.post('/bot_creator/unblock', { creatorId })
  await app.post('/character/v2/block/del', { botId })
  expect((await first()).userId).toBe(botId)
})

test('whoever was removed from the chats returns to the feeds once the user writes to them again', async () => {
  const app = await signedIn()
  const first = async () => idsOf((await app.post('/character/swipe', { offset: 0, pageSize: 1 })).data.list)[0]!
  const botId = await first()
  await app.post('/character/unmatch', { botId })
  expect(await first()).not.toBe(botId)
  // Reading the answer to its end makes sure that the message has been dealt with before the feed
  // is asked again.
  await (await app.say(botId, 'Hello again')).text()
  expect(await first()).toBe(botId)
})

test('whoever blocks somebody follows them no longer, nor the other way round', async () => {
  const service = new TestService()
  const [ada, kit] = [await signedIn(service, 'ada'), await signedIn(service, 'kit')]
  const figures = async (app: TestApp) => {
    const { followee, follower } = (await app.post('/user/me')).data.user
    return [followee, follower]
  }
  await ada.post('/follow', { creatorId: kit.userId })
  await kit.post('/follow', { creatorId: ada.userId })
  expect(await figures(ada)).toEqual([1, 1])
  // One block by Ada ends both follows, so all four figures fall from 1 to 0.
  await ada.post('/bot_creator/block', { creatorId: kit.userId })
  expect((await kit.post('/follow', { creatorId: ada.userId })).errCode).toBe(2600)
  expect([await figures(ada), await figures(kit)]).toEqual([
    [0, 0],
    [0, 0],
  ])
})

test('a like counts once and belongs to its user', async () => {
  const service = new TestService()
  const [app, other] = [await signedIn(service), await signedIn(service, 'b')]
  const [botId = '', ...rest] = idsOf((await app.post('/character/swipe', { offset: 0, pageSize: 5 })).data.list)
  // The first id is sent twice, and its count must still be 1.
  for (const id of [botId, botId, ...rest]) await app.post('/character/like', { botId: id, status: 1 })
  const seenBy = async (app: TestApp) =>
    (await app.post('/character/v5/findOne', { targetId: botId })).data.characterInfo
  expect(await seenBy(app)).toMatchObject({ userId: botId, likeStatus: 1, likeCount: 1 })
  // The count is the same for everybody, but the status is the user's own: 1 for whoever liked the
  // character, 2 for the other.
  expect(await seenBy(other)).toMatchObject({ likeStatus: 2, likeCount: 1 })

  const latest = (await app.get('/character/likes', { cursor: '0', pageSize: '2' })).data
  // Removes a like that the first page has already shown. The second page must still go on right
  // after that page, without skipping anybody.
  await app.post('/character/unlike', { botId: latest.list[0].userId })
  const older = (await app.get('/character/likes', { cursor: String(latest.nextCursor), pageSize: '20' })).data
  // The latest likes come first, so the order is reversed and `botId`, liked before the rest,
  // comes last.
  expect([...latest.list, ...older.list].map(character => character.userId)).toEqual([...rest.reverse(), botId])
  expect(older.hasMore).toBe(false)
})

test.each([
  ['nickname', '/character/nickname', { nickname: 'My lighthouse' }],
  ['botSpaceCoverUrl', '/user/setBotSpaceCoverImage', { botSpaceCoverUrl: '/pictures/isaura-1.webp' }],
  ['chatBackground', '/user/setChatImages', { chatImageUrl: '/uploads/1' }],
  ['voiceId', '/character/voice', { voiceId: 'fox' }],
])('only the user sees the %s that they gave a character', async (what, path, gift) => {
  const service = new TestService()
  const [app, other] = [await signedIn(service), await signedIn(service, 'b')]
  const seen = async (by: TestApp) =>
    (await by.post('/character/v5/findOne', { targetId: 'isaura' })).data.characterInfo[what]
  // What the character shows before any gift, and again once it is taken back.
  const usual = await seen(app)
  await app.post(path, { botId: 'isaura', ...gift })
  expect([await seen(app), await seen(other)]).toEqual([Object.values(gift)[0], usual])
  // The same request without a value takes the gift back.
  await app.post(path, { botId: 'isaura' })
  expect(await seen(app)).toBe(usual)
  expect((await app.post(path, { botId: 'nobody', ...gift })).errCode).toBe(2022)
})

test('a feed shows whom the user wants to meet, and their interests first', async () => {
  const app = await signedIn()
  await app.post('/user/interest/save', { interestIds: ['History'] })
  const { list } = (await app.get('/character/recommend', { offset: '0', pageSize: '40', showMeType: '1' })).data
  const interesting = list.map(({ botTagList }: Character) => botTagList.includes('History'))
  // Without this, the check of the order would also pass if nobody shared the interest.
  expect(interesting).toContain(true)
  // Sorting puts true before false, so the list equals its sorted copy only if no match comes
  // after a mismatch.
  expect(interesting).toEqual([...interesting].sort((a, b) => Number(b) - Number(a)))
  expect(new Set(list.map(({ gender }: Character) => gender))).toEqual(new Set([1]))
})

test('who talks with a character comes closer to them', async () => {
  const app = new TestApp(new TestService())
  await app.signIn()
  const say = async (message: string, id: string) => {
    await (await app.say('isaura', message, id)).text()
    return (await app.get('/bot/favorValue', { botId: 'isaura' })).data
  }
  // The id 'c' is used twice, as for a message that is sent again.
  for (const id of ['a', 'b', 'c', 'c']) await say('Hi', id)
  expect(await say('Tell me of the sea', 'd')).toEqual({
    favorValue: 50,
    favorLevel: 2,
    currentLevelFavorValue: 0,
    todayFavorValue: 50,
  })
  for (let i = 0; i < 123; i++) await say('Tell me of the sea', `e${i}`)
  // Everything so far was earned on one day, so the day's figure equals the total.
  expect(await say('Tell me of the sea', 'f')).toMatchObject({ favorValue: 2512, favorLevel: 9, todayFavorValue: 2512 })
  // Moves the clock on by one day. The total grows from 2512 to 2522, while the day's figure
  // starts again and shows only the 10 just earned.
  app.service.now += 86_400_000
  expect(await say('Hi', 'g')).toMatchObject({ favorValue: 2522, todayFavorValue: 10 })
  expect((await app.post('/character/v5/findOne', { targetId: 'isaura' })).data.characterInfo.favorLevel).toBe(9)
})
