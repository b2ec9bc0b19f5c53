import type { BrowserContext } from 'playwright-core'
import { kilobytesOfFirstPage, mostKilobytes } from '../firstPage'
import { sideBySide, slowDown, tell, whenReachable } from './measure'
import { inNewPage, type Stage } from './stage'

export async function firstPage({ phone, app, emptyPage }: Stage) {
  // This first visit also shows the slogan, so that the next ones don't.
  const size = await inNewPage(phone, page => kilobytesOfFirstPage(page, app.url))
  tell(
    'Scripts and styles of the first page',
    `${size.toFixed()} KB`,
    `at most ${mostKilobytes} KB`,
    size <= mostKilobytes,
  )

  const [ours, empty] = await sideBySide(
    21,
    () => timeToUse(phone, app.url),
    () => timeToUse(phone, emptyPage.url),
  )
  const times = `${(ours / empty).toFixed(2)} times an empty page (${empty.toFixed()} ms), at most 2`
  tell('First page can be used', `${ours.toFixed()} ms`, times, ours <= 2 * empty)
}

/** Measures from opening the address, with an empty cache, until the first button can be touched. */
const timeToUse = (phone: BrowserContext, url: string): Promise<number> =>
  inNewPage(phone, async page => {
    const browser = await phone.newCDPSession(page)
    await browser.send('Network.clearBrowserCache')
    await browser.send('Storage.clearDataForOrigin', { origin: url, storageTypes: 'service_workers,cache_storage' })
    await slowDown(page)
    await page.addInitScript(`(${whenReachable})('button').then(time => console.log('usable', time))`)
    // Polling the page would slow it down.
    const usable = page.waitForEvent('console', message => message.text().startsWith('usable'))
    await page.goto(url, { waitUntil: 'commit' })
    return Number((await usable).text().split(' ')[1])
  })
