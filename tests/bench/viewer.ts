import type { Page } from 'playwright-core'
import { drag } from '../finger'
import { least, sideBySide, slowDown, tasksDuring, tell } from './measure'
import { inNewPage, type Stage } from './stage'

const count = 200
const swipes = 10

/** Swipes through the pictures of an album, one at a time. `open` leads to the album. */
export async function viewer(
  { phone, emptyPage }: Stage,
  open: (page: Page) => Promise<unknown>,
  addresses: readonly string[],
) {
  const [ours, bare] = await sideBySide(
    3,
    () =>
      inNewPage(phone, async page => {
        await open(page)
        // Only pictures near the screen exist, and a quick finger passes many of them.
        while ((await page.evaluate(furthestPicture)) < count) {
          await drag(page, [180, 650], [180, 200])
          await page.waitForTimeout(200)
        }
        await page.waitForTimeout(1000)
        await page.touchscreen.tap(180, 400)
        return longestWhileSwiping(page)
      }),
    () =>
      inNewPage(phone, async page => {
        await page.goto(emptyPage.url)
        await page.evaluate(showRow, addresses.slice(0, count))
        return longestWhileSwiping(page)
      }),
    least,
  )
  // The browser's own work counts for both.
  const limit = `at most 5 ms more than a bare row (${bare.toFixed()} ms)`
  tell(`The longest pause while swiping through ${count} pictures`, `${ours.toFixed()} ms`, limit, ours <= bare + 5)
}

async function longestWhileSwiping(page: Page): Promise<number> {
  await page.waitForTimeout(1000)
  await slowDown(page)
  const tasks = await tasksDuring(page, async () => {
    for (let i = 0; i < swipes; i++) {
      await drag(page, [60, 400], [320, 400])
      await page.waitForTimeout(500)
    }
  })
  return Math.max(...tasks)
}

/** Runs in the page. */
const furthestPicture = () => Math.max(0, ...[...document.images].map(image => Number(image.src.split('?')[1] ?? 0)))

/** Runs in the page: the same pictures side by side, beginning with the last one. */
function showRow(addresses: readonly string[]) {
  const slide = 'flex:0 0 100%;scroll-snap-align:center;scroll-snap-stop:always;height:100%'
  const pictures = addresses.map(
    src =>
      `<div style="${slide}"><img src="${src}" loading="lazy" decoding="async" style="width:100%;height:100%;object-fit:contain"></div>`,
  )
  document.body.innerHTML = `<div style="display:flex;height:812px;overflow-x:auto;scroll-snap-type:x mandatory">${pictures.join('')}</div>`
  document.body.firstElementChild!.scrollLeft = 1e9
}
