/*
 * Checks through requests how creators gain score, levels and gems, and how their weekly figures
 * and rankings come about. A shared helper signs a guest in and returns functions that publish a
 * character and read what the creator has reached. The tests then move the service's clock to see
 * what lasts beyond a week or a month.
 */
import { expect, test } from 'vitest'
import { CreatorScoreType, getCreatorRanks, getCreatorStats, getScoreRecords } from '../../src/contract'
import { TestApp, TestService } from '../TestApp'

/**
 * Given a service, this adds another user to it, so that several can meet in one. Without one,
 * each call starts a service of its own, where nobody has gems at the start.
 */
async function signedIn(service = new TestService(undefined, { GEMS: '0' }), guest = 'ada') {
  const app = new TestApp(service)
  await app.signIn(guest)
  const url = await app.upload()
  // The test that publishes many characters passes a different operationID for each of them.
  const publish = async (operationID = 'one'): Promise<string> => {
    const { data } = await app.post('/bot/create', {
      ...{ operationID, identity: 'Night baker' },
      baseInfo: {
        ...{ name: 'Odo', gender: 2, avatarUrl: url, backgroundUrl: url, voiceId: 'bear', visibility: 2 },
        ...{ shortBio: 'Bakes while the whole town is asleep.', interests: ['Comedy'] },
      },
      promptInfo: {
        ...{ description: 'Odo bakes at night. '.repeat(20), hiddenSecret: 'Odo cannot read.' },
        greeting: 'You are late. Roll, or the whole tray?',
      },
    })
    return data.userId
  }
  const stats = async () => (await app.get(getCreatorStats.path, { cycle: 'week' })).data
  const records = async () =>
    (await app.get(getScoreRecords.path, { page: '1', pageSize: '20' })).data.scoreRecordList.map(
      ({ scoreType, score, botName }: Record<string, unknown>) => [scoreType, score, botName],
    )
  const claim = async () => (await app.post('/character/creator/level/reward/claim')).data
  const me = async () => (await app.post('/user/me')).data.user
  return { service, app, publish, stats, records, claim, me }
}

test('the first public character brings score, a level and its gems, once', async () => {
  const { service, app, publish, stats, records, claim, me } = await signedIn()
  expect(await stats()).toMatchObject({ score: 0, level: null, claimableLevelRewards: [] })
  expect(await claim()).toEqual({ levels: [], gems: 0 })
  const botId = await publish()
  // The level is reached at once, but its gems are paid only when they are claimed.
  expect(await me()).toMatchObject({ creatorLevel: { level: 1, score: 10 }, gems: 0 })
  expect(await stats()).toMatchObject({ characterCount: 1, claimableLevelRewards: [{ level: 1, gems: 10 }] })
  // Both claims are sent before either is answered, and just one may pay. Which one is left open,
  // so the answers are sorted.
  const answers = await Promise.all([claim(), claim()])
  expect(answers.map(({ gems }) => gems).toSorted()).toEqual([0, 10])
  // The service is ended, and asked once more.
  Object.assign(app, { service: Object.assign(new TestService(service.storage, { GEMS: '0' }), { now: service.now }) })
  // The new service shares only the storage with the old one, so this shows that the claim was
  // stored and not just remembered.
  expect(await claim()).toEqual({ levels: [], gems: 0 })
  expect(await me()).toMatchObject({ gems: 10 })

  // Whoever hides the character loses what it has earned, until it is back. The gems stay.
  await app.post('/bot/update', { botId, visibility: 1 })
  expect(await me()).toMatchObject({ creatorLevel: { level: null, score: 0 }, gems: 10 })
  await app.post('/bot/update', { botId, visibility: 2 })
  expect(await me()).toMatchObject({ creatorLevel: { level: 1, score: 10 } })
  // Hiding the character and showing it again leaves a single record, so the 10 can't be earned
  // twice that way.
  expect(await records()).toEqual([[CreatorScoreType.publicCharacter, 10, 'Odo']])
})

test('what others do with a featured character counts, and what its creator does, does not', async () => {
  // The 50 gems at the start let a guest pay for two gifts of 20.
  const { service, app, publish, stats, records } = await signedIn(new TestService(undefined, { GEMS: '50' }))
  const botId = await publish()
  await app.post('/bot/feature', { botId })
  await app.post('/character/like', { botId })
  await (await app.say(botId, 'Hi')).text()
  // Publishing brought 10, as in the test above, and the other 20 came with the featuring. The
  // creator's own like and message add nothing.
  expect(await stats()).toMatchObject({ messageCount: 0, newChatCount: 0, likeCount: 0, popularityRank: 0, score: 30 })

  for (const guest of ['b', 'c', 'd', 'e', 'f']) {
    const { app: other } = await signedIn(service, guest)
    await other.post('/character/like', { botId })
    if (guest === 'b') {
      await (await other.say(botId, 'Hi')).text()
      await other.post('/user/reward', { operationID: 'gift', botId, toUserId: app.userId, gems: 20 })
      // Only those of its creator are about this character.
      await other.post('/user/reward', { operationID: 'elsewhere', botId, toUserId: 'mirelle', gems: 20 })
    }
  }
  // Five likes from others raise the score from 30 to 35. The message and the gifts from b leave
  // it as it is, though the message is counted in the figures of the week.
  expect(await stats()).toMatchObject({ messageCount: 1, newChatCount: 1, likeCount: 5, likesRank: 1, score: 35 })
  expect(await records()).toEqual(expect.arrayContaining([[CreatorScoreType.featureCharLike, 5, 'Odo']]))
  const { data } = await app.get(getCreatorRanks.path)
  expect(data.likesList).toMatchObject([{ userId: app.userId, rankSeq: 1, rankData: { weekly_new_likes: 5 } }])
  // Of the 40 gems that b gave, only the 20 for the character's own creator are ranked.
  expect(data.gemsList).toMatchObject([{ rankData: { total_gems_cost: 20, active_roles_with_spend: 1 } }])

  // A week later, the ranking is empty again, and the score stays.
  service.now += 8 * 24 * 60 * 60_000
  // Eight days put the likes outside the week. The score isn't bound to one, so it keeps them.
  expect(await stats()).toMatchObject({ likeCount: 0, likesRank: 0, score: 35 })
})

test('of many characters published in a month, the first ten count, also later', async () => {
  const { service, publish, me } = await signedIn()
  for (let i = 0; i < 12; i++) await publish(`${i}`)
  // Ten characters at 10 each make 100, and the last two of the twelve bring nothing.
  expect((await me()).creatorLevel.score).toBe(100)
  service.now += 32 * 24 * 60 * 60_000
  // No month has 32 days, so this is surely a later one, and still the two left over don't move up
  // into it.
  expect((await me()).creatorLevel.score).toBe(100)
  await publish('next')
  // The new month has room again, so the next character brings its 10.
  expect((await me()).creatorLevel.score).toBe(110)
})
