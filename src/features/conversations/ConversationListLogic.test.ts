/*
 * Tests the order, search, archive and failure state of the conversation list against the app's
 * own stores, with the network replaced by `startApp`. `openList` signs in, waits for the first
 * load and then puts its own chats in place; the tests change pins, archive or filters and read
 * `shown` or `state` afterwards.
 */
import '@vitest/web-worker'
import { expect, test, vi } from 'vitest'
import { network, startApp } from '../../../tests/startApp'

/** Opens a list with one chat per character, the last one newest. */
async function openList(people: { id: string; name?: string; kind?: number; hasHistory?: boolean }[]) {
  const { signIn } = await startApp()
  const { characters } = await import('../../characters')
  const { conversations, ...messaging } = await import('../../messaging')
  const { ConversationModel, UserModel, MessageModel } = await import('../../models')
  const { ConversationListLogic } = await import('./ConversationListLogic')
  await signIn()
  // The app has begun to load the list, which would take the place of this one.
  await conversations()
    .load()
    .catch(() => {})
  // The name defaults to the id, and `character` may override it. Times count up from 1, so each
  // chat is newer than the one before it.
  const entries = people.map(({ id: conversationId, hasHistory = true, ...character }, i) => {
    characters().save(UserModel.make({ userId: conversationId, name: conversationId, ...character }))
    const lastMessage = MessageModel.make({ send_time: i + 1 })
    return ConversationModel.make({ conversationId, lastMessage, hasHistory })
  })
  conversations().setEntries(entries)
  return { logic: new ConversationListLogic(undefined, new AbortController().signal), conversations, ...messaging }
}

test('what is pinned comes first, then what is new; two rows stand for all that is not shown', async () => {
  // The times are 1 to 5. `old` is pinned and leads in spite of its 1; `new` and `middle` follow
  // with 5 and 4. `seen` has no history, so it is folded into `recently_viewed` at 3, and `away`
  // into `archived` at 2.
  const people = [{ id: 'old' }, { id: 'away' }, { id: 'seen', hasHistory: false }, { id: 'middle' }, { id: 'new' }]
  const { logic, pinnedConversation, archivedConversation } = await openList(people)
  pinnedConversation.set('old', true)
  archivedConversation.set('away', true)
  expect(logic.shown).toEqual(['old', 'new', 'middle', 'recently_viewed', 'archived'])
})

test('notices are archived like chats, and no longer count then', async () => {
  const { logic, conversations, activities, archivedConversation } = await openList([{ id: 'chat' }])
  // A `sendTime` of 5 counts as 5000 and so beats the chat's 1. Once archived, the notice passes
  // that time on to the folder, which therefore takes the same place.
  const data = { record: [{ id: 1, type: 'user_follow', sendTime: 5 }] }
  network.send = async (path, request) =>
    path.includes('/notification/') ? Response.json({ errCode: 0, data }) : network.works(path, request)
  await activities().refresh()
  // Taken as a plain number before archiving, to compare with afterwards.
  const { unreadTotal } = conversations()
  expect(logic.shown).toEqual(['activities', 'chat'])
  archivedConversation.set('activities', true)
  expect(logic.shown).toEqual(['archived', 'chat'])
  expect(conversations().unreadTotal).toBe(unreadTotal - 1)
  const { ArchivedLogic } = await import('./ArchivedLogic')
  expect(new ArchivedLogic(undefined, new AbortController().signal).shown).toEqual(['activities'])
})

test('a search finds names, the best match first, among those of the chosen kind', async () => {
  // For `ann`, both Anns score 100, Annabel 50 and Joanna 28. `a` goes before the newer `b`
  // because it is pinned.
  const people = [{ id: 'Joanna' }, { id: 'a', name: 'Ann' }, { id: 'b', name: 'Ann', kind: 101 }, { id: 'Annabel' }]
  const { logic, pinnedConversation } = await openList([...people, { id: 'Ben' }, { id: 'seen', hasHistory: false }])
  pinnedConversation.set('a', true)
  logic.openSearch()
  logic.search(' ANN')
  expect(logic.shown).toEqual(['a', 'b', 'Annabel', 'Joanna'])
  logic.select('Customized')
  expect(logic.shown).toEqual(['b'])
  logic.select('Novel')
  expect(logic.shown).toEqual([])
})

test('chats that the device does not give out are no empty list', async () => {
  // Has to happen before the app starts. `openList` swallows the failed load, so the test can ask
  // for it again.
  vi.stubGlobal('Worker', undefined)
  const { logic, conversations } = await openList([])
  await expect(conversations().load()).rejects.toThrow()
  expect(logic.state).toBe('unreadable')
})
