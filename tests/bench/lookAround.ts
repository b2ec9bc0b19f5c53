import type { Page } from 'playwright-core'
import { setUpProfile, tap } from '../steps'
import { goThrough, type Pictures, showGrid } from './goThrough'
import { inNewPage, type Stage } from './stage'

interface Character {
  userId: string
  backgroundUrl: string
  backgroundThumbnailUrl: string
}

/** Scrolls through a grid of characters and swipes through a deck, as a newcomer would. */
export async function lookAround(stage: Stage) {
  const crowd = await gatherCrowd(stage)
  const open = (title: string) => async (page: Page) => {
    await meet(page, crowd)
    await page.goto(stage.app.url)
    for (const name of [title, 'Home']) await page.getByRole('button', { name, exact: true }).tap()
  }
  await goThrough(stage, {
    what: 'Scrolling through 500 characters',
    open: open('Explore'),
    begin: 'img[src$="?0"]',
    end: 'img[src$="?499"]',
    showBareList: showGrid,
    pictures: { columns: 2, addresses: crowd.map(character => character.backgroundThumbnailUrl) },
  })
  await goThrough(stage, {
    what: 'Swiping through 30 cards',
    open: open('For You'),
    begin: '[data-place="0"] img[src$="?0"]',
    // A quick finger can pass a card before it has settled.
    end: '[data-place="0"] img:is([src$="?30"], [src$="?31"], [src$="?32"])',
    showBareList: showDeck,
    pictures: { columns: 1, addresses: crowd.slice(0, 32).map(character => character.backgroundUrl) },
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

function showDeck({ addresses }: Pictures) {
  const style =
    'display: block; width: 100%; height: 100%; object-fit: cover; scroll-snap-align: start; scroll-snap-stop: always'
  const images = addresses.map(src => `<img src="${src}" loading="lazy" decoding="async" style="${style}">`)
  const deck = 'position: fixed; inset: 0; overflow: auto; scroll-snap-type: y mandatory'
  document.body.innerHTML = `<div style="${deck}">${images.join('')}</div>`
}
