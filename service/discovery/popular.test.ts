/*
 * Checks popularity through the requests of the app: messages and likes go in, and rankings,
 * popular lists and top searches come out. Each test signs in to a service of its own, so the
 * counts of one don't reach the other.
 */
import { expect, test } from 'vitest'
import type { Character } from '../characters/Characters'
import { TestApp, TestService } from '../TestApp'

const idsOf = (characters: Character[]) => characters.map(({ userId }) => userId)

async function signedIn() {
  const app = new TestApp(new TestService())
  await app.signIn()
  // Sends the messages one after another and reads each answer to its end before going on. The
  // last argument differs from message to message, as it is made of the character, a counter and
  // the time.
  const say = async (botId: string, times = 1) => {
    for (let i = 0; i < times; i++) await (await app.say(botId, 'Hi', `${botId} ${i} ${app.service.now}`)).text()
  }
  const ranking = async (rankType: string) => idsOf((await app.get('/character/rank', { rankType })).data.list)
  const lists = async () => (await app.get('/character/v2/popular', { refresh: '0', page: '1', pageSize: '5' })).data
  const topics = async () => (await app.get('/character/search/top')).data.list
  return { app, say, ranking, lists, topics }
}

test('what is popular follows from what people do, and is called new until they have done enough', async () => {
  const { app, say, ranking, lists, topics } = await signedIn()
  // Nobody has done anything yet, so the ranking is empty, the first list is called new, and
  // topics have rank 0.
  expect(await ranking('global')).toEqual([])
  expect(await lists()).toMatchObject({ list: [{ logName: 'new' }, {}, {}, {}, {}], hasMore: true, leaderboard: [] })
  expect((await topics())[0].rank).toBe(0)

  await say('pim', 3)
  await say('juno', 2)
  await app.post('/character/like', { botId: 'ember', status: 1 })
  // One like counts as much as ten messages, so ember has 10, ahead of pim with 3 and juno with 2.
  // The weekly ranking counts messages alone, which leaves ember out.
  expect(await ranking('global')).toEqual(['ember', 'pim', 'juno'])
  expect(await ranking('weekly')).toEqual(['pim', 'juno'])
  // Now seven characters have been liked or written to, which is more than the five it takes to be
  // called popular.
  for (const botId of ['isaura', 'rin', 'vix', 'ilse']) await say(botId)

  const [popular] = (await lists()).list
  expect(popular.logName).toBe('popular')
  expect(idsOf(popular.data).slice(0, 3)).toEqual(['ember', 'pim', 'juno'])
  const details = { titleId: popular.titleId, titleType: 0, page: 1, pageSize: 20 }
  const { list } = (await app.post('/character/v2/popular/details', details)).data
  expect([list.length, list[0].userId]).toEqual([20, 'ember'])
  expect((await topics()).map(({ rank }: { rank: number }) => rank).slice(0, 3)).toEqual([1, 2, 3])
})

test('the weekly ranking begins anew on Monday at midnight in New York', async () => {
  const { app, say, ranking } = await signedIn()
  // New York is four hours behind UTC in June, so this is 23:59 on Sunday there. Two minutes later
  // the new week has begun and the message to pim no longer counts.
  app.service.now = Date.parse('2026-06-08T03:59:00Z')
  await say('pim')
  expect(await ranking('weekly')).toEqual(['pim'])
  app.service.now = Date.parse('2026-06-08T04:01:00Z')
  expect(await ranking('weekly')).toEqual([])
  await say('juno')
  app.service.now = Date.parse('2026-06-15T03:59:00Z')
  expect(await ranking('weekly')).toEqual(['juno'])
})
