/*
 * Tests the combined stores on a new database each time, through the same object that other code
 * gets from `makeStores`. The tests follow a change from one store to the others: a deleted fact
 * must also leave the notes, the long-term memory and the search. The helpers read the shared
 * `store`, which is replaced before each test.
 */
import { beforeEach, expect, test } from 'vitest'
import { openDatabase } from '../../../storage/database'
import type { ChatMessage } from './SessionStore'
import { makeStores, type Stores } from './stores'

/**
 * Gives each test a database name of its own, so that no test sees the rows of another.
 */
let files = 0
let store: Stores
const sizes = { chunkTokens: 8, chunkOverlapTokens: 0 }
const alike = 0.3
/**
 * Noon in UTC is still January 31 for places less than twelve hours ahead, and the daily note is
 * expected under that date. Months count from 0.
 */
const day = Date.UTC(2026, 0, 31, 12)
const fact = (content: string) => ({ content, role: 'user' as const })
/**
 * The default text has 20 letters, which count as 5 tokens. The default time is the same for all
 * messages.
 */
const said = (id: string, content = 'abcd'.repeat(5), timestamp = 1): ChatMessage => ({
  ...{ id, role: 'user', content, timestamp },
})
const facts = () => store.items('pim', { limit: 9, offset: 0 }).map(({ content }) => content)
/**
 * In the order of `facts`, newest first, so `ids().slice(1)` leaves out the fact that was added
 * last.
 */
const ids = () => store.items('pim', { limit: 9, offset: 0 }).map(({ id }) => id)
const found = (query: string) => store.search('pim', query, 9).map(({ content }) => content)

beforeEach(async () => {
  store = makeStores(await openDatabase(`memory ${files++}`), 'me')
})

test('what is forgotten is gone everywhere, also where it was told in other words, and is not written again', () => {
  const [cat, dog] = ['I have a cat called Mimi.', 'I have a dog called Rex.']
  store.addFacts('pim', day, [fact(cat), fact(dog), fact(cat)], sizes)
  expect(facts()).toEqual([dog, cat])
  // The cat is told in other words here, so comparing hashes wouldn't find it. The line about the
  // dog also says `called` but must stay.
  const lines = ['[user] Has a cat called Mimi.', '[user] Has a dog called Rex.']
  store.writeLongTerm('pim', [...lines, `[user] ${cat}`])

  store.deleteItems('pim', ids().slice(1), sizes, alike)
  expect(facts()).toEqual([dog])
  expect(found('What are my cat and my dog called?')).toEqual([`[user] ${dog}`])
  expect(store.readFile('pim', 'memory/2026-01-31.md')).toBe(`[user] ${dog}`)
  expect(store.readFile('pim', 'MEMORY.md')).toBe(lines[1])
  // The long-term memory is rewritten as if a model had brought the forgotten fact back. Only the
  // other line may be kept.
  store.writeLongTerm('pim', [`[user] ${cat}`, lines[1]!])
  expect(store.readFile('pim', 'MEMORY.md')).toBe(lines[1])
  // Repeating a fact adds it again.
  store.addFacts('pim', day, [fact(cat)], sizes)
  expect(facts()).toEqual([cat, dog])
})

test('what is forgotten is not read in former messages either, until it is told again', () => {
  store.addFacts('pim', 5000, [fact('I have a dog. His name is Rex.'), fact('I live by the sea.')], sizes)
  const text = 'Hello! I have a dog. His name is Rex. I live by the sea.'
  store.append('pim', [said('a', text, 5000)])
  const left = (time = 5000, agentId = 'pim') => store.withoutForgotten(agentId, [said('a', text, time)])[0]
  expect(left()).toBe(text)
  store.deleteItems('pim', ids().slice(1), sizes, alike)
  expect(left()).toBe('Hello! I live by the sea.')
  // A message from a later time tells the fact again, and another chat has forgotten nothing.
  expect([left(9000), left(5000, 'isaura')]).toEqual([text, text])
})

test('a corrected fact replaces what was wrong', () => {
  const [wrong, right] = ['I have a cat called Mimi.', 'I have a cat called Momo.']
  store.addFacts('pim', day, [fact(wrong)], sizes)
  // The line break in the correction must become a space again, since a note has one fact per
  // line.
  store.correctItem(
    'pim',
    store.items('pim', { limit: 1, offset: 0 })[0]!,
    right.replace(' a ', '\na '),
    day,
    sizes,
    alike,
  )
  expect(facts()).toEqual([right])
  expect(found('my cat')).toEqual([`[user] ${right}`])
})

test('the log is read on from where it was read to, and nothing in between is passed over', () => {
  store.append('pim', [said('a'), said('b'), said('c')])
  const [first, second] = store.after('pim', 0, 10)
  expect(second).toMatchObject({ tokens: 5 })
  store.markExtracted('pim', first!.timestamp)
  store.append('pim', [said('d')])
  // Only the first message is marked, so b, c and d are left with 5 tokens each, although all were
  // given the same time.
  expect(store.tokensAfter('pim', store.progress('pim').extracted)).toBe(15)

  // The summary has 12 letters, or 3 tokens, and replaces a and b, so 3 + 5 + 5 = 13 remain. Facts
  // must still be extracted from compacted messages, so `after` returns all four.
  store.compact('pim', [first!, second!], 'They talked.')
  expect(store.newest('pim', 100).map(({ isSummary }) => isSummary)).toEqual([true, false, false])
  expect(store.totals('pim').tokens).toBe(13)
  expect(store.after('pim', 0, 100)).toHaveLength(4)
})

test('a message is in the log once, and as it was said last', () => {
  store.append('pim', [said('a', 'Hi'), said('b', 'Ho')])
  store.append('pim', [said('a', 'Hey')])
  store.revise('pim', [{ id: 'b', content: 'Hello there' }])
  expect(store.newest('pim', 100).map(({ content }) => content)).toEqual(['Hey', 'Hello there'])
  // Returns the texts of the removed messages and passes over unknown ids. `Hello there` remains,
  // whose 11 letters are rounded up to 3 tokens.
  expect(store.remove('pim', ['a', 'nothing'])).toEqual(['Hey'])
  expect(store.totals('pim').tokens).toBe(3)
})

test('the vector store is told of a point until it has learnt its last text', () => {
  store.addFacts('pim', day, [fact('I have a cat called Mimi.')], sizes)
  const before = store.unsent(9)
  expect(before.changed).toHaveLength(1)
  store.deleteItems('pim', ids(), sizes, alike)
  // The confirmation comes after the point has changed again. It must not count for the deletion,
  // which the vector store hasn't heard of.
  store.sent(before)
  const { changed, gone } = store.unsent(9)
  expect([changed, gone]).toEqual([[], before.changed.map(({ pointId }) => pointId)])
  store.sent({ changed, gone })
  expect(store.hasUnsent()).toBe(false)
})

// `cats` is shortened to `cat`, so it matches the singular. A single ideograph can match, but a
// traditional one doesn't match its simplified form. Signs of the query syntax must do no harm,
// and a query without words finds nothing.
test.each([
  ['what is the name of my cats?', true],
  ['我的猫叫什么？', true],
  ['貓', false],
  ['"cat* OR (', true],
  ['?!', false],
])('words are found in any form and script: %s', (query, isThere) => {
  store.addFacts('pim', day, [fact('I have a cat called 咪咪 (我的猫).')], sizes)
  expect(found(query).length > 0).toBe(isThere)
})
