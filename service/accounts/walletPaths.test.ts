import { expect, test } from 'vitest'
import { TestApp, TestService } from '../TestApp'

test('every gem that came or went is listed, with what was left', async () => {
  const service = new TestService(undefined, { GEMS: '100' })
  const [app, friend] = [new TestApp(service), new TestApp(service)]
  await app.signIn()
  await friend.signIn('friend')
  const list = async (more: object = {}, whose = app) =>
    (await whose.post('/transaction/v2/list', more)).data.list.map((entry: Record<string, unknown>) => [
      ...[entry.type, entry.gems, entry.balance],
    ])
  const atFirst = ['A gift to begin with', 100, 100]
  expect(await list()).toEqual([atFirst])

  service.now += 1000
  await app.post('/user/persona/slot/purchase', { operationID: 'one' })
  service.now += 1000
  await app.post('/user/reward', { operationID: 'two', gems: 20, toUserId: friend.userId })
  const gift = ['A gift to a creator', -20, 50]
  const persona = ['Room for a persona', -30, 70]
  expect(await list()).toEqual([gift, persona, atFirst])
  expect([await list({ filter: 'used' }), await list({ filter: 'added' })]).toEqual([[gift, persona], [atFirst]])
  expect(await list({ page: 2, pageSize: 1 })).toEqual([persona])
  expect((await list({}, friend))[0][0]).toBe('A gift from somebody')
})
