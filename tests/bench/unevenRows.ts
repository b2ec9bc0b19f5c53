import type { Page } from 'playwright-core'
import { drag } from '../finger'
import { slowDown, tell } from './measure'
import { inNewPage, type Stage } from './stage'

/** Simulates a search for a comment among hundreds: quickly down, then slowly up. */
export const unevenRows = ({ phone, unevenRows }: Stage) =>
  inNewPage(phone, async page => {
    await page.goto(unevenRows.url)
    await page.getByRole('button').first().waitFor()
    await slowDown(page)
    const down = await watchRows(page, async () => {
      for (let i = 0; i < 15; i++) await drag(page, [180, 700], [180, 100], 60)
    })
    const up = await watchRows(page, async () => {
      for (let i = 0; i < 15; i++) {
        await drag(page, [180, 200], [180, 600], 150)
        await page.waitForTimeout(200)
      }
    })
    const empty = down.empty + up.empty
    const frames = `never in ${down.frames + up.frames} frames`
    tell('Rows of different heights leave the screen empty', `${empty} times`, frames, empty === 0)
    // The browser predicts where the finger is going, and corrects itself.
    tell('They jump against the finger', `${up.jump.toFixed()} px`, 'at most 20 px', up.jump <= 20)
  })

interface Seen {
  frames: number
  /** The number of frames with nothing in the middle of the screen. */
  empty: number
  /** The furthest that a row moved up between two frames, in pixels. */
  jump: number
}

/** Watches the rows during `work` and until the list has come to rest. */
async function watchRows(page: Page, work: () => Promise<void>): Promise<Seen> {
  const watch = await page.evaluateHandle(() => {
    const seen: Seen = { frames: 0, empty: 0, jump: 0 }
    let row: Element | null | undefined
    let before = 0
    let frame = requestAnimationFrame(function look() {
      seen.frames++
      if (row?.isConnected) seen.jump = Math.max(seen.jump, before - row.getBoundingClientRect().top)
      row = document.elementFromPoint(innerWidth / 2, innerHeight / 2)?.closest('button')
      if (row) before = row.getBoundingClientRect().top
      else seen.empty++
      frame = requestAnimationFrame(look)
    })
    return { seen, end: () => cancelAnimationFrame(frame) }
  })
  await work()
  await page.waitForTimeout(3000)
  return watch.evaluate(({ seen, end }) => {
    end()
    return seen
  })
}
