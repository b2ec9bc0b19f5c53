import type { Page } from 'playwright-core'
import { drag } from '../finger'
import { setUpProfile, tap } from '../steps'
import { blockedTime, least, sideBySide, sizeOf, slowDown, tasksDuring, tell } from './measure'
import { inNewPage, type Stage } from './stage'

interface Character {
  userId: string
  backgroundUrl: string
  backgroundThumbnailUrl: string
}

interface Way {
  what: string
  /** The title of the page in the home tab. */
  title: string
  /** The first and the last picture. */
  begin: string
  end: string
  /** Shows the same pictures and nothing else. */
  showBareList: (addresses: string[]) => void
  addresses: string[]
}

/** Scrolls through a grid of characters and swipes through a deck, as a newcomer would. */
export async function lookAround(stage: Stage) {
  const crowd = await gatherCrowd(stage)
  await go(stage, crowd, {
    what: 'Scrolling through 500 characters',
    title: 'Explore',
    begin: 'img[src$="?0"]',
    end: 'img[src$="?499"]',
    showBareList: showGrid,
    addresses: crowd.map(character => character.backgroundThumbnailUrl),
  })
  await go(stage, crowd, {
    what: 'Swiping through 30 cards',
    title: 'For You',
    begin: '[data-place="0"] img[src$="?0"]',
    end: '[data-place="0"] img[src$="?30"]',
    showBareList: showDeck,
    addresses: crowd.slice(0, 32).map(character => character.backgroundUrl),
  })
}

/** Multiplies the service's characters, each with a picture that isn't cached. */
async function gatherCrowd({ phone, app }: Stage): Promise<Character[]> {
  const known = await inNewPage(phone, async page => {
    const answer = page.waitForResponse(/\/character\/recommend/)
    await page.goto(app.url)
    await tap(page, 'Continue as Guest')
    await setUpProfile(page)
    return (await (await answer).json()).data.list as Character[]
  })
  return Array.from({ length: 500 }, (_, i) => {
    const character = known[i % known.length]!
    return {
      ...character,
      userId: `${character.userId}-${i}`,
      backgroundUrl: `${character.backgroundUrl}?${i}`,
      backgroundThumbnailUrl: `${character.backgroundThumbnailUrl}?${i}`,
    }
  })
}

async function go({ phone, app, emptyPage }: Stage, crowd: Character[], way: Way) {
  let moves = 0
  let growth = 0
  const throughApp = () =>
    inNewPage(phone, async page => {
      await meet(page, crowd)
      await page.goto(app.url)
      for (const name of [way.title, 'Home']) await page.getByRole('button', { name, exact: true }).tap()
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
      await page.evaluate(way.showBareList, way.addresses)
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

const pageSize = 20

/** Shows these characters in all of the app's lists. */
async function meet(page: Page, crowd: Character[]) {
  const browser = await page.context().newCDPSession(page)
  browser.on('Fetch.requestPaused', ({ requestId, request: { url, postData = '{}' } }) => {
    const begin = Number(new URL(url).searchParams.get('offset') ?? JSON.parse(postData).offset)
    const end = begin + pageSize
    const data = {
      list: crowd.slice(begin, end),
      hasNewBot: end < crowd.length,
      nextOffset: end < crowd.length ? end : -1,
    }
    const body = Buffer.from(JSON.stringify({ errCode: 0, data })).toString('base64')
    void browser.send('Fetch.fulfillRequest', { requestId, responseCode: 200, body })
  })
  const patterns = ['*/character/recommend?*', '*/character/swipe'].map(urlPattern => ({ urlPattern }))
  await browser.send('Fetch.enable', { patterns })
}

function showGrid(addresses: string[]) {
  const style = 'width: 100%; aspect-ratio: 3 / 4; object-fit: cover'
  const images = addresses.map(src => `<img src="${src}" loading="lazy" decoding="async" style="${style}">`)
  const grid = 'display: grid; grid-template-columns: 1fr 1fr; gap: 8px'
  document.body.innerHTML = `<div style="${grid}">${images.join('')}</div>`
}

function showDeck(addresses: string[]) {
  const style =
    'display: block; width: 100%; height: 100%; object-fit: cover; scroll-snap-align: start; scroll-snap-stop: always'
  const images = addresses.map(src => `<img src="${src}" loading="lazy" decoding="async" style="${style}">`)
  const deck = 'position: fixed; inset: 0; overflow: auto; scroll-snap-type: y mandatory'
  document.body.innerHTML = `<div style="${deck}">${images.join('')}</div>`
}
