/*
 * Checks the list of gem transactions and the exchange of Quors for gems, through the same
 * requests that the app sends. `GEMS` sets what a new account starts with, and the clock is moved
 * by hand.
 */
import { expect, test } from 'vitest'
import { TestApp, TestService } from '../TestApp'
import { Gems } from './Gems'
import { Quors } from './Quors'

test('every gem that came or went is listed, with what was left', async () => {
  const service = new TestService(undefined, { GEMS: '100' })
  const [app, friend] = [new TestApp(service), new TestApp(service)]
  await app.signIn()
  await friend.signIn('friend')
  // Cuts each entry down to its type, character, change and the balance after it.
  const list = async (more: object = {}, whose = app) =>
    (await whose.post('/transaction/v2/list', more)).data.list.map((entry: Record<string, unknown>) => [
      ...[entry.type, entry.botName, entry.gems, entry.balance],
    ])
  const atFirst = ['Free Gems Bonus', '', 100, 100]
  expect(await list()).toEqual([atFirst])

  // Moves the clock so that the entries differ in time; the list shows the newest first. The
  // balance goes from 100 to 70 to 50.
  service.now += 1000
  await app.post('/user/persona/slot/purchase', { operationID: 'one' })
  service.now += 1000
  await app.post('/user/reward', { operationID: 'two', gems: 20, toUserId: 'mirelle', botId: 'isaura' })
  const gift = ['Give a Reward', 'Isaura Venn', -20, 50]
  const persona = ['Purchase Persona Slot', '', -30, 70]
  expect(await list()).toEqual([gift, persona, atFirst])
  expect([await list({ filter: 'used' }), await list({ filter: 'added' })]).toEqual([[gift, persona], [atFirst]])
  // With one entry to a page, the second page holds the second newest.
  expect(await list({ page: 2, pageSize: 1 })).toEqual([persona])
  await app.post('/user/reward', { operationID: 'three', gems: 20, toUserId: friend.userId })
  expect((await list({}, friend))[0][0]).toBe('A gift from somebody')
})

test('Quors become gems once, however often the exchange is sent', async () => {
  const more = { GEMS: '10' }
  const service = new TestService(undefined, more)
  const app = new TestApp(service)
  await app.signIn()
  const quors = new Quors(service.storage, new Gems(service.storage, () => service.now), () => service.now)
  // The ids repeat after 120, so the last ten earn nothing and 120 Quors remain.
  for (let i = 0; i < 130; i++) quors.earn(app.userId, `${i % 120}`, 'story')
  const left = async () => [
    (await app.get('/creator/revenue-share/summary')).data.available_quor_unit / 10_000,
    (await app.post('/user/me')).data.user.gems,
  ]
  const convert = async (request_id: string, whole: number) =>
    (await app.post('/creator/revenue-share/convert', { request_id, redeem_quor_unit: whole * 10_000 })).errCode
  expect(await left()).toEqual([120, 10])
  // Both requests succeed, but just one exchange takes place.
  expect(await Promise.all([convert('one', 60), convert('one', 60)])).toEqual([0, 0])
  // A new service on the same storage, as after a restart: the repeated request must still be
  // recognised.
  Object.assign(app, { service: new TestService(service.storage, more) })
  expect([await convert('one', 60), await left()]).toEqual([0, [60, 70]])
  // Another amount, too little, too much, half of one.
  expect(await Promise.all([convert('one', 50), convert('two', 49), convert('two', 61), convert('two', 50.5)])).toEqual(
    Array(4).fill(400),
  )
  // None of the refused exchanges has moved anything.
  expect(await left()).toEqual([60, 70])
})
