/*
 * Moves through the deck of character cards by finger and by key, and checks which card is in view
 * by its label. Cards are found by their place relative to the one in view, so the same card
 * changes its place with every move. Each journey starts with `openDeck`, which returns once a
 * card is in view.
 */
import type { Page } from 'playwright-core'
import { expect, vi } from 'vitest'
import { drag, hold } from './finger'
import { journey } from './journey'
import { beginAs, see, tap } from './steps'

/**
 * Place 0 is the card in view, 1 the one after it and -1 the one before. After two swipes forward,
 * the card from place 2 is at place 0.
 */
const cardAt = (page: Page, place: number) => page.locator(`[data-place="${place}"] article`)
const nameAt = (page: Page, place: number) => cardAt(page, place).getAttribute('aria-label')
/**
 * `by` is in pixels, and negative is upwards, to the next card. The default of 50 milliseconds
 * makes it a quick flick.
 */
const swipe = (page: Page, by: number, duration = 50) => drag(page, [180, 400], [180, 400 + by], duration)

async function openDeck(page: Page) {
  await beginAs(page)
  await tap(page, 'For You')
  await cardAt(page, 0).waitFor()
}

journey('cards follow the finger, one after the other and back', async ({ page, reopen }) => {
  await openDeck(page)
  // Read before the first swipe, since the places shift with it.
  const [first, second, third] = await Promise.all([0, 1, 2].map(place => nameAt(page, place)))
  await see(page, 'Swipe To Next')
  // 100 pixels in a whole second are too little and too slow: the card falls back. 200 pixels in
  // 50 milliseconds move on by one.
  await swipe(page, -100, 1000)
  expect(await nameAt(page, 0)).toBe(first)
  await swipe(page, -200)
  await swipe(page, -200)
  expect(await nameAt(page, 0)).toBe(third)
  await swipe(page, 200)
  expect(await nameAt(page, 0)).toBe(second)

  const again = await reopen()
  await cardAt(again, 0).waitFor()
  // The deck opens again at the card where the user left it, and the hint for beginners doesn't
  // come back.
  expect(await nameAt(again, 0)).toBe(second)
  expect(await again.getByText('Swipe To Next').count()).toBe(0)
  // The other pages are to the left and right.
  await drag(again, [60, 300], [330, 300], 100)
  await again.getByRole('button', { name: 'Isaura Venn' }).waitFor()
})

journey('who a card shows can be liked, read about, and met', async ({ page }) => {
  await openDeck(page)
  const name = (await nameAt(page, 0))!
  const card = cardAt(page, 0)
  await card.click({ position: { x: 180, y: 200 } })
  // A finger on the picture frees it.
  const field = page.getByRole('textbox', { name: `Chat with ${name}` })
  // Asks the browser itself, because Playwright takes an element with an opacity of 0 for visible.
  const isFree = () => field.evaluate(field => !field.checkVisibility({ opacityProperty: true }))
  // The finger stays down until `lift` is called, so the field can be checked in between.
  const lift = await hold(page, [180, 200])
  await vi.waitFor(async () => expect(await isFree()).toBe(true), 60_000)
  await lift()
  await vi.waitFor(async () => expect(await isFree()).toBe(false), 60_000)
  await card.getByRole('button', { name: 'Likes' }).click()
  await card.getByRole('button', { name: 'Background story' }).click()
  await page.getByRole('dialog').getByText('Background story').click()
  await page.getByRole('dialog').waitFor({ state: 'detached' })
  await card.getByRole('button', { name }).click()
  await page.getByRole('heading', { name: 'Background story' }).waitFor()
  await tap(page, 'Back')

  await card.getByRole('button', { name: 'Chat' }).click()
  await page.getByRole('log').getByRole('article').first().waitFor()
  await tap(page, 'Back')
  // Somebody the user has chatted with leaves the deck, and is then found under Mine.
  await page.getByRole('article', { name }).waitFor({ state: 'detached' })
  await tap(page, 'Mine')
  await see(page, name)
})

journey('a deck whose next cards do not come says so, and goes on', async ({ page, service }) => {
  await openDeck(page)
  // Enough failures to last until `recover`, however often the app asks for more cards.
  await service.fail({ path: '/character/swipe$', errCode: 503, count: 100 })
  const swipeTo = async (end: ReturnType<typeof cardAt>) => {
    // `isVisible` answers at once, so each round looks first and presses only if the end isn't
    // there yet.
    while (!(await end.isVisible())) await page.keyboard.press('ArrowDown')
  }
  const retry = page.getByRole('button', { name: 'Retry' })
  await swipeTo(retry)
  // The notice with Retry stands in place 0, so the last real card is at -1. After the retry a new
  // card takes place 0, and the same card must still be right before it: none was skipped.
  const last = await nameAt(page, -1)
  await service.recover()
  await retry.click()
  await cardAt(page, 0).waitFor()
  expect(await nameAt(page, -1)).toBe(last)

  await swipeTo(page.getByText('Coming Soon!'))
})
