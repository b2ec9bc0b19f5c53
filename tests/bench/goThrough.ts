import type { Page } from 'playwright-core'
import { drag } from '../finger'
import { blockedTime, least, sideBySide, sizeOf, slowDown, tasksDuring, tell } from './measure'
import { inNewPage, type Stage } from './stage'

export interface Pictures {
  addresses: string[]
  columns: number
}

interface Way {
  what: string
  /** Leads to the list. */
  open: (page: Page) => Promise<unknown>
  /** The first and the last picture. */
  begin: string
  end: string
  /** Shows the same pictures and nothing else. */
  showBareList: (pictures: Pictures) => void
  pictures: Pictures
}

/** Goes through a long list, next to one that shows the same pictures and nothing else. */
export async function goThrough({ phone, emptyPage }: Stage, way: Way) {
  let moves = 0
  let growth = 0
  const throughApp = () =>
    inNewPage(phone, async page => {
      await way.open(page)
      await page.locator(way.begin).waitFor()
      const before = await sizeOf(page)
      await slowDown(page)
      await swipe(page)
      const tasks = await tasksDuring(page, async () => {
        for (moves = 0; !(await page.locator(way.end).count()); moves++) await swipe(page)
      })
      growth = (await sizeOf(page)).memory - before.memory
      return blockedTime(tasks)
    })
  const throughBareList = () =>
    inNewPage(phone, async page => {
      await page.goto(emptyPage.url)
      await page.evaluate(way.showBareList, way.pictures)
      await slowDown(page)
      const swipeOn = async () => {
        for (let move = 0; move < moves; move++) await swipe(page)
      }
      return blockedTime(await tasksDuring(page, swipeOn))
    })

  const [ours, bare] = await sideBySide(3, throughApp, throughBareList, least)
  const limit = `at most 100 ms more than a bare list (${bare.toFixed()} ms)`
  tell(`${way.what} blocks the screen`, `${ours.toFixed()} ms`, limit, ours <= bare + 100)
  tell(`${way.what} leaves behind`, `${growth.toFixed(1)} MB`, 'at most 3 MB', growth <= 3)
}

async function swipe(page: Page) {
  await drag(page, [180, 650], [180, 200])
  await page.waitForTimeout(300)
}

/** Runs in the page. */
export function showGrid({ addresses, columns }: Pictures) {
  const style = 'width: 100%; aspect-ratio: 3 / 4; object-fit: cover'
  const images = addresses.map(src => `<img src="${src}" loading="lazy" decoding="async" style="${style}">`)
  const grid = `display: grid; grid-template-columns: repeat(${columns}, 1fr); gap: 8px`
  document.body.innerHTML = `<div style="${grid}">${images.join('')}</div>`
}
