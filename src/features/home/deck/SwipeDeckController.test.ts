/*
 * Runs the deck controller against a started test app, without rendering cards. The tests cover
 * which card stays current when the list shrinks, reloads or fails to reload, and what survives a
 * restart or a chat that doesn't open. App modules are imported dynamically after the app has
 * started, and the shared helper waits for the first cards.
 */
import { expect, test, vi } from 'vitest'
import { network, startApp } from '../../../../tests/startApp'
import type { SwipeDeckController } from './SwipeDeckController'

vi.stubEnv('EXPERIMENTS', 'ab_swipe_rank_test=New')

async function openDeck() {
  const { signIn } = await startApp()
  await signIn()
  const { SwipeDeckController } = await import('./SwipeDeckController')
  const deck = new SwipeDeckController(() => true, new AbortController().signal)
  await expect.poll(() => deck.cards).not.toEqual([])
  return deck
}

const idsOf = (deck: SwipeDeckController) => deck.cards.map(card => card.userId)

test('the card that shows stays, whoever leaves the deck', async () => {
  const deck = await openDeck()
  const [first, second, third, fourth, fifth] = idsOf(deck) as [string, string, string, string, string]
  for (let i = 0; i < 3; i++) deck.next()
  // After three swipes the index is 3. Removing the first card makes it 2, and removing the fifth
  // changes nothing. The third is the last passed card, so the marker first moves back to the
  // second, giving index 1. Removing the fourth, the current card, lets the sixth move up.
  for (const [gone, shown] of [
    [first, fourth],
    [fifth, fourth],
    [third, fourth],
    [fourth, idsOf(deck)[5]],
  ] as const) {
    deck.removeCard(gone)
    expect(deck.current?.userId).toBe(shown)
  }
  deck.previous()
  expect([deck.current?.userId, deck.index]).toEqual([second, 0])
})

test('a deck that is loaded anew begins with those whom the user has not met', async () => {
  const deck = await openDeck()
  const before = idsOf(deck)
  for (let i = 0; i < 4; i++) deck.next()
  // Cards are recorded as seen in a zero timeout, so let those run first. Cards 0 to 4 are then
  // filtered out, and the reload starts at before[5].
  await new Promise(done => setTimeout(done))
  const loaded = deck.reloadFromFirstCard()
  deck.next()
  expect(deck.current?.userId).toBe(before[4])
  await loaded
  expect(idsOf(deck).slice(0, 5)).toEqual(before.slice(5, 10))
  expect(deck.index).toBe(0)
})

test('a deck that cannot be loaded anew stays as it is', async () => {
  const deck = await openDeck()
  deck.next()
  const before = deck.current
  vi.useFakeTimers()
  network.send = network.isDown
  const loaded = deck.reloadFromFirstCard()
  // Four attempts with three pauses of 1000 ms between them take 3000 ms, so 4000 covers them all.
  await vi.advanceTimersByTimeAsync(4000)
  await loaded
  vi.useRealTimers()
  expect([deck.current, deck.isRefreshing]).toEqual([before, false])
})

test('a like that was given elsewhere shows in the deck that the device has kept', async () => {
  const { current } = await openDeck()
  const { ask } = await import('../../../api')
  const { likeCharacter } = await import('../../../contract')
  const { boxes } = await import('../../../storage')
  await ask(likeCharacter, { botId: current!.userId, status: 1 })
  await boxes.settings.flush()
  const deck = await openDeck()
  const { likes } = await import('../../../characters')
  expect(deck.current?.userId).toBe(current!.userId)
  await vi.waitFor(() => expect(likes().has(current!.userId)).toBe(true))
})

test('what was written to somebody who is gone stays', async () => {
  const deck = await openDeck()
  const { characters } = await import('../../../characters')
  characters().save({ ...deck.current!, deleted: true })
  deck.input.field.setText('Good evening')
  await deck.input.openChatWithInput()
  expect(deck.input.field.text).toBe('Good evening')
})
