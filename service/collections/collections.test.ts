/*
 * Tests collections through the app's requests, as two users of one service see them. `ada` owns
 * the collection that `withCollection` makes from four of the cast, and `kit` looks at it from
 * outside. The tests follow its contents through edits, then what blocking and privacy hide, and
 * last the collections that come with the cast.
 */
import { expect, test } from 'vitest'
import { TestApp, TestService } from '../TestApp'

const cast = ['isaura', 'pim', 'juno', 'ember']

/**
 * Both apps share one service, so what one user changes is there for the other. `values` replaces
 * single fields of the request.
 */
async function withCollection(values = {}) {
  const service = new TestService()
  const [ada, kit] = [new TestApp(service), new TestApp(service)]
  await ada.signIn('ada')
  await kit.signIn('kit')
  const about = { operationId: 'once', title: ' Night people ', description: '', public: 1, characterIds: cast }
  const { data } = await ada.post('/character/collections', { ...about, ...values })
  // The optional chaining lets a refused request give `undefined` instead of throwing, which the
  // test of a private collection relies on.
  const ids = async (by = ada) =>
    (await by.get('/character/collections/botIds', { collectionId: data.collectionId })).data?.botIds
  return { ada, kit, about, collection: data, collectionId: data.collectionId as string, ids }
}

test('a collection is made once, found by name, and put in order', async () => {
  const { ada, about, collection, collectionId, ids } = await withCollection()
  expect(collection).toMatchObject({ title: 'Night people', characterCount: 4, public: 1 })
  // The same operation id is sent again, so this must find the first collection and not make a
  // second.
  expect((await ada.post('/character/collections', about)).data.collectionId).toBe(collectionId)
  const find = async (keyword: string) =>
    (await ada.get('/character/collections', { page: '1', pageSize: '20', keyword })).data.list.length
  expect([await find('night'), await find('day')]).toEqual([1, 0])

  const sort = [
    [
      { seq: null, botId: null },
      { seq: null, botId: 'ember' },
      { seq: 0, botId: 'isaura' },
    ],
  ]
  await ada.post('/character/collections/characters/sort', { collectionId, sort })
  await ada.post('/character/collections/characters/remove', { collectionId, characterIds: ['pim'] })
  await ada.post('/character/collections/characters/add', { collectionId, characterIds: ['rin', 'juno'] })
  // Sorting puts ember first, then pim goes. Of the two added, juno is already there and keeps its
  // place, so only rin joins at the end.
  expect(await ids()).toEqual(['ember', 'isaura', 'juno', 'rin'])
  // With three to a page, the second page holds just the fourth character, while the count still
  // covers all four.
  const { data } = await ada.get('/character/collections/detail', { collectionId, page: '2', pageSize: '3' })
  expect([data.characterCount, data.characters.map((bot: { userId: string }) => bot.userId)]).toEqual([4, ['rin']])
})

test('others see public collections, without whom they have blocked', async () => {
  const { ada, kit, about, collectionId, ids } = await withCollection()
  const seen = async () =>
    (await kit.get('/character/creators/collections', { creatorId: ada.userId, page: '1', pageSize: '20' })).data.list
  await kit.post('/character/block', { botId: 'pim' })
  expect(await seen()).toMatchObject([{ collectionId, characterCount: 3 }])
  await ada.post('/character/collections/update', { ...about, collectionId, public: 0 })
  // Once private, the collection is gone from kit's list and its ids are refused, but its owner
  // still gets all four.
  expect([await seen(), await ids(kit), (await ids()).length]).toEqual([[], undefined, 4])
})

test('the authors of the cast have collections', async () => {
  const { kit } = await withCollection()
  const { data } = await kit.get('/character/creators/collections', { creatorId: 'mirelle', page: '1', pageSize: '20' })
  expect(data.list[0].characters.length).toBeGreaterThan(3)
})
