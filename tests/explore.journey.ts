/*
 * Scrolls, pulls, swipes and long-presses the grid of characters, and checks what it shows when
 * the feed fails, comes late or is replaced. Most journeys make the feed misbehave just before the
 * gesture that loads it, so the order of the two matters. The grid tells its state by three signs:
 * a Retry button, a loading status, and the text at its end. Places and choices are checked again
 * after reopening the app.
 */
import type { Page } from 'playwright-core'
import { expect, vi } from 'vitest'
import { drag } from './finger'
import { journey } from './journey'
import { beginAs, see, tap } from './steps'

const feed = '/character/recommend$'
const card = (page: Page, name: string) => page.getByRole('button', { name }).first()
const theEnd = (page: Page) => page.getByText('no more character').first()
const retry = (page: Page) => page.getByRole('button', { name: 'Retry' })

async function arrive(page: Page) {
  await beginAs(page)
  // The card is there and can be tapped.
  await card(page, 'Isaura Venn').click({ trial: true })
}

async function scrollTo(page: Page, wanted: ReturnType<Page['locator']>) {
  // The wheel acts on what lies under the mouse, so it has to be over the grid first.
  await page.mouse.move(180, 500)
  while (!(await wanted.isVisible())) {
    await page.mouse.wheel(0, 1000)
    await page.waitForTimeout(50)
  }
}

/** The element in the middle of the screen, and its height. */
const inSight = (page: Page) =>
  page.evaluate(() => {
    const card = document.elementFromPoint(100, 400)?.closest('button')
    // The text tells which card it is and the rounded top edge how far it is scrolled, so both
    // together make a place that can be compared.
    return card && [card.textContent, Math.round(card.getBoundingClientRect().y)]
  })

const pullDown = (page: Page) => drag(page, [180, 300], [180, 600], 200)
async function hold(page: Page) {
  // It ends where it began, which makes it a long press and not a swipe.
  await drag(page, [100, 300], [100, 300], 2000)
  await page.waitForTimeout(200)
}

journey('a grid of characters grows to the last one, and waits where it was left', async ({ page, reopen }) => {
  await arrive(page)
  await scrollTo(page, theEnd(page))
  await page.mouse.wheel(0, -1500)
  // The scrolling has to come to rest, and the place to be kept, before it is measured.
  await page.waitForTimeout(1000)
  const left = await inSight(page)
  const again = await reopen()
  await vi.waitFor(async () => expect(await inSight(again)).toEqual(left), 60_000)
})

journey('a grid that breaks off in the middle does not look finished', async ({ page, service }) => {
  await arrive(page)
  await service.fail({ path: feed, errCode: 503 })
  await scrollTo(page, retry(page))
  // Retry and the text at the end exclude each other: a failed page is not the last one.
  expect(await theEnd(page).count()).toBe(0)
  // Nothing fails this time. The answer is only held back so that the loading status can be seen.
  await service.fail({ path: feed, delay: 500 })
  await retry(page).click()
  await page.getByRole('status', { name: 'Loading' }).first().waitFor()
  await scrollTo(page, theEnd(page))
})

journey(
  'a grid that is pulled down, or whose tab is tapped again, comes anew or stays as it is',
  async ({ page, service }) => {
    await arrive(page)
    await service.fail({ path: feed, errCode: 503 })
    await pullDown(page)
    await see(page, 'Something went wrong. Please try again.')
    // A failed refresh leaves the old cards where they were.
    await card(page, 'Isaura Venn').waitFor()

    const newcomer = { userId: 'new', name: 'Somebody New' }
    // A feed of a single character, so that old and new can't be mixed up and the end is reached
    // at once.
    await service.fail({ path: feed, body: JSON.stringify({ errCode: 0, data: { list: [newcomer] } }) })
    await tap(page, 'Home')
    await card(page, 'Somebody New').waitFor()
    await theEnd(page).waitFor()
    expect(await card(page, 'Isaura Venn').count()).toBe(0)
  },
)

journey(
  'whoever is not wanted goes from all tabs, once the service has heard it',
  async ({ page, service, reopen }) => {
    await arrive(page)
    await hold(page)
    await tap(page, 'Not Interested')
    // The first choice fails, so Isaura has to stay. The choices stay open as well: Patient is
    // tapped next without another long press.
    await service.fail({ path: '/character/uninterest$', errCode: 500 })
    await tap(page, 'Isaura Venn')
    await see(page, 'Something went wrong. Please try again.')
    await tap(page, 'Patient')
    await see(page, "We'll suggest fewer Characters of this type.")
    await card(page, 'Isaura Venn').waitFor({ state: 'detached' })

    // Swipe to the next tab, which starts with another card.
    await drag(page, [300, 400], [100, 400], 200)
    const chosen = page.getByRole('navigation').locator('[aria-current]', { hasText: 'Comedy' })
    await chosen.waitFor()
    // Time for the app to keep the chosen tab, which has to be the current one after reopening.
    await page.waitForTimeout(500)
    const again = await reopen()
    await again.getByRole('button', { name: 'Comedy' }).and(again.locator('[aria-current]')).waitFor()
    await tap(again, 'Recommend')
    // Somebody else's card must be there first; in a grid still empty, the count of 0 below would
    // prove nothing.
    await card(again, 'Ember Quill').waitFor()
    expect(await card(again, 'Isaura Venn').count()).toBe(0)
  },
)
