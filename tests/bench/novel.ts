import type { Page } from 'playwright-core'
import { tap } from '../steps'
import { slowDown, tasksDuring, tell } from './measure'
import { inNewPage, type Stage } from './stage'

const lines = 4
/** In milliseconds: the longest line has appeared. */
const untilThere = 4500

/** Reads the first lines of a novel. Needs a signed-in user. */
export async function novel({ phone, app, emptyPage }: Stage) {
  const ours = await inNewPage(phone, async page => {
    await page.goto(app.url)
    await tap(page, 'Novel')
    await page.getByText('Three Things').last().tap()
    await tap(page, 'Start reading')
    await page.getByRole('button', { name: 'Tap to continue' }).waitFor()
    return longestWhileReading(page)
  })
  // To look into a page takes some time, too.
  const bare = await inNewPage(phone, async page => {
    await page.goto(emptyPage.url)
    return longestWhileReading(page)
  })
  const limit = `at most 50 ms, or what an empty page needs (${bare.toFixed()} ms)`
  tell(
    'The longest task while the letters of a novel appear',
    `${ours.toFixed()} ms`,
    limit,
    ours <= Math.max(50, bare),
  )
}

async function longestWhileReading(page: Page): Promise<number> {
  await page.waitForTimeout(untilThere)
  await slowDown(page)
  await page.evaluate(goOnByItself, untilThere)
  return Math.max(...(await tasksDuring(page, () => page.waitForTimeout((lines + 1) * untilThere))))
}

/** Runs in the page: whoever taps from outside makes the page work more than the app does. */
function goOnByItself(pause: number) {
  setInterval(() => document.querySelector<HTMLElement>('[aria-label="Tap to continue"]')?.click(), pause)
}
