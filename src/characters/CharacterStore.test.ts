/*
 * Tests the store of characters against a stubbed `fetch`: how chats lead to characters, how
 * partial records merge into known ones, and which answers of the service are accepted. The store
 * belongs to the account, so tests that need one without earlier records switch to another user
 * first. Expectations read through `get` and `ofChat`, as views do, and two of the tests also
 * count requests to show that concurrent searches are shared.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { changeAccount } from '../common/account'
import { UserModel } from '../models'
import { boxes } from '../storage'
import { characters } from './CharacterStore'

// Characters are kept in `boxes.data`, so the boxes are opened before any test touches the store.
await boxes.open()
beforeEach(() => {
  changeAccount('me')
})

const isaura = UserModel.make({ userId: 'isaura', name: 'Isaura' })
const history = (historyBotId: string) => ({ historyBotId, title: '', personaId: '' })
const withHistories = { ...isaura, currentHistoryBotId: 'h2', historyList: [history('h1'), history('h2')] }

test('a chat leads to its character, by the id of any history with them', () => {
  characters().save(withHistories, { withHistories: true })
  expect(['isaura', 'h1', 'h2', 'h3', ''].map(id => characters().ofChat(id)?.name)).toEqual([
    'Isaura',
    'Isaura',
    'Isaura',
    undefined,
    undefined,
  ])

  // The new list lacks `h1`, so saving removes the link from that history to its owner, while `h2`
  // keeps its own.
  characters().applyHistories('isaura', { currentHistoryBotId: '', personaId: '', historyList: [history('h2')] })
  expect(characters().ofChat('h1')).toBeUndefined()
  expect(characters().ofChat('h2')).toMatchObject({ currentHistoryBotId: '' })
})

test('a record from a list changes no histories, and another user sees nothing of them', () => {
  characters().save(withHistories, { withHistories: true })
  // Saved without `withHistories`, so the name is taken over but the histories stay those of the
  // record before.
  characters().save({ ...isaura, name: 'Isaura Venn' })
  expect(characters().get('isaura')).toMatchObject({ name: 'Isaura Venn', currentHistoryBotId: 'h2' })

  // Holds on to the first user's store. Once the account has changed, its `save` returns early and
  // the late record is dropped.
  const mine = characters()
  changeAccount('other')
  mine.save({ ...isaura, name: 'late' })
  expect(characters().ofChat('h2')).toBeUndefined()
  expect(characters().ofChat('isaura')).toBeUndefined()
})

test('an unknown chat is asked for once', async () => {
  changeAccount('newcomer')
  const answer = { errCode: 0, data: { botList: [{ ...isaura, historyList: [history('h9')] }] } }
  const fetch = vi.fn(async () => Response.json(answer))
  vi.stubGlobal('fetch', fetch)
  // Both calls start before an answer arrives, so the second joins the search that the first has
  // registered under the same key.
  const found = await Promise.all([characters().findOfChat('h9'), characters().findOfChat('h9')])
  expect(found.map(character => character?.userId)).toEqual(['isaura', 'isaura'])
  expect(fetch).toHaveBeenCalledOnce()
})

test('whoever shows a character follows the newest record, from a list or from the service', async () => {
  changeAccount('reader')
  // Listed characters are known but were not fetched, so no time is noted for them and `find`
  // still asks the service.
  characters().receive([isaura, UserModel.make({ userId: 'pim', name: 'Pim', likeCount: 1 })])
  const answer = { kind: 1, characterInfo: { ...isaura, name: 'Isaura Venn', storyId: 'left over' } }
  const fetch = vi.fn(async () => Response.json({ errCode: 0, data: answer }))
  vi.stubGlobal('fetch', fetch)
  await Promise.all([characters().find('isaura'), characters().find('isaura')])
  // Less than ten seconds after the fetch, `find` returns the known record itself without another
  // request.
  expect(await characters().find('isaura')).toBe(characters().get('isaura'))
  expect(characters().get('isaura')).toMatchObject({ name: 'Isaura Venn', storyId: '' })
  expect(fetch).toHaveBeenCalledOnce()

  // Changing a character that was only listed saves it, so the list below is merged into a stored
  // record and the nickname survives.
  characters().change('pim', { nickname: 'Boss' })
  // The response of a list contains only part of a character.
  const [listed] = characters().receive([
    { userId: 'isaura', likeCount: 7 },
    { userId: 'pim', name: 'Pim Vos' },
  ])
  expect(listed).toMatchObject({ name: 'Isaura Venn', likeCount: 7 })
  expect(characters().get('isaura')).toMatchObject({ name: 'Isaura Venn', likeCount: 7 })
  expect(characters().get('pim')).toMatchObject({ name: 'Pim Vos', nickname: 'Boss', likeCount: 1 })
})

// Each row holds an answer and the `userId` expected for `asked`. A record counts if its own id or
// one of its histories matches, which is why `ada` is accepted and `pim` is not. A story also
// needs a `storyId`, even if its `userId` is right.
test.each([
  ['another character', { kind: 1, characterInfo: { userId: 'pim' } }, undefined],
  ['one of their histories', { kind: '1', characterInfo: { userId: 'ada', historyList: [history('asked')] } }, 'ada'],
  ['a story without its id', { kind: 6, rolePlayInfo: { userId: 'asked' } }, undefined],
  ['a story', { kind: 6, rolePlayInfo: { botId: 'asked', storyId: 's1' } }, 'asked'],
  ['nobody', {}, undefined],
])('asked for a character, the service answers with %s', async (_, data, found) => {
  changeAccount('newcomer')
  vi.stubGlobal('fetch', async () => Response.json({ errCode: 0, data }))
  expect((await characters().find('asked'))?.userId).toBe(found)
})

test('a character that no longer exists is known to be gone', async () => {
  characters().save(isaura)
  vi.stubGlobal('fetch', async () => Response.json({ errCode: 2022, errMsg: 'This character no longer exists.' }))
  // `find` yields nothing although a record remains: that one is marked as deleted, and the
  // service's message is kept for `failureOf`.
  expect(await characters().find('isaura')).toBeUndefined()
  expect([characters().get('isaura')?.deleted, characters().failureOf('isaura')]).toEqual([
    true,
    'This character no longer exists.',
  ])
})
