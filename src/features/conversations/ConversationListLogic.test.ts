import '@vitest/web-worker'
import { expect, test, vi } from 'vitest'
import { startApp } from '../../../tests/startApp'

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
  const entries = people.map(({ id: conversationId, hasHistory = true, ...character }, i) => {
    characters().save(UserModel.make({ userId: conversationId, name: conversationId, ...character }))
    const lastMessage = MessageModel.make({ send_time: i + 1 })
    return ConversationModel.make({ conversationId, lastMessage, hasHistory })
  })
  conversations().setEntries(entries)
  return { logic: new ConversationListLogic(undefined, new AbortController().signal), conversations, ...messaging }
}

test('what is pinned comes first, then what is new; two rows stand for all that is not shown', async () => {
  const people = [{ id: 'old' }, { id: 'away' }, { id: 'seen', hasHistory: false }, { id: 'middle' }, { id: 'new' }]
  const { logic, pinnedConversation, archivedConversation } = await openList(people)
  pinnedConversation.set('old', true)
  archivedConversation.set('away', true)
  expect(logic.shown).toEqual(['old', 'new', 'middle', 'recently_viewed', 'archived'])
})

test('a search finds names, the best match first, among those of the chosen kind', async () => {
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
  vi.stubGlobal('Worker', undefined)
  const { logic, conversations } = await openList([])
  await expect(conversations().load()).rejects.toThrow()
  expect(logic.state).toBe('unreadable')
})
