/*
 * Measures how smoothly a long photo list scrolls, and how smoothly one photo can be dragged
 * through it. It writes a character with many photos straight into the service's database, then
 * opens them in the app as a user would. The same pictures in a bare grid, with a minimal drag of
 * its own, give the speed that this device can reach at best. The app is judged against that, so
 * the result depends less on the machine.
 */
import { readdirSync } from 'node:fs'
import { join } from 'node:path'
import type { Page } from 'playwright-core'
import { SqliteStorage } from '../../service'
import { Accounts } from '../../service/accounts/Accounts'
import { MadeCharacters } from '../../service/characters/creation/MadeCharacters'
import { CustomBotStatus, MediaContentModel, RequestMediaModel } from '../../src/models'
import { betweenTaps } from '../steps'
import { goThrough, showGrid } from './goThrough'
import { least, sideBySide, slowDown, tasksDuring, tell } from './measure'
import { inNewPage, type Stage } from './stage'
import { viewer } from './viewer'

const count = 500

/** Scrolls through the many photos of the user's own character, and moves one of them. Needs a signed-in user. */
export async function album(stage: Stage) {
  // The service is stopped while `fill` writes to its database file, and starts again with the new
  // character in it.
  await stage.app.stop()
  const addresses = fill(stage.data)
  await stage.app.start()
  // By finger only: a mouse would stay over the list, and the browser would follow what passes below it.
  const open = async (page: Page) => {
    await page.goto(stage.app.url)
    await page.getByRole('button', { name: 'Mine', exact: true }).tap()
    await page.getByRole('button', { name: /^Odo/ }).tap()
    await page.getByRole('log').getByRole('article').first().waitFor()
    await page.getByRole('heading', { name: 'Odo' }).last().tap()
    await page.waitForTimeout(betweenTaps)
    await page.getByRole('button', { name: 'Photos', exact: true }).last().tap()
  }
  const pictures = { columns: 3, addresses }
  await goThrough(stage, {
    what: `Scrolling through ${count} photos of a character`,
    open,
    begin: 'img[src$="?20"]',
    end: `img[src$="?${count - 1}"]`,
    showBareList: showGrid,
    pictures,
  })
  await viewer(stage, open, addresses)
  const [ours, bare] = await sideBySide(
    3,
    () =>
      inNewPage(stage.phone, async page => {
        await open(page)
        await page.locator('img[src$="?20"]').waitFor()
        return longestWhileDragging(page, 'li:has(img[src$="?4"])')
      }),
    () =>
      inNewPage(stage.phone, async page => {
        await page.goto(stage.emptyPage.url)
        await page.evaluate(showGrid, pictures)
        // Comes after the grid, since it collects the pictures and their places once, when it is
        // called.
        await page.evaluate(letDrag)
        return longestWhileDragging(page, 'img[src$="?4"]')
      }),
    least,
  )
  // A longest task of 20 ms makes 50 frames per second. If the bare list needs 10 ms, it counts as
  // 60, not 100, and the app would have to reach 54.
  const frames = framesPerSecond(ours)
  const most = framesPerSecond(bare)
  const limit = `at least 0.9 times what a bare list has (${most.toFixed()})`
  tell('Frames per second while a photo is dragged far', frames.toFixed(), limit, frames >= 0.9 * most)
}

/** Gives the user a character with many photos, none of which is cached. */
function fill(data: string) {
  const files = readdirSync('service/cast/pictures').filter(file => /-\d\.webp$/.test(file))
  // The files repeat, but the number after the question mark makes each address different, so the
  // browser loads each one anew. The selectors above find photos by that number too.
  const addresses = Array.from({ length: count }, (_, i) => `/pictures/${files[i % files.length]}?${i}`)
  // The first address becomes the background and the avatar, which leaves 499 photos. Their `seq`
  // starts at 1 and so equals the number in their address.
  const [backgroundUrl, ...others] = addresses as [string, ...string[]]
  const photos = others.map((url, i) => MediaContentModel.make({ url, seq: i + 1, locked: false }))
  const storage = new SqliteStorage(join(data, 'service.sqlite'))
  const made = new MadeCharacters(storage, new Accounts(storage, Date.now), Date.now)
  made.publish(String(storage.get('select userId from user')!.userId), 'album', '', {
    ...{ name: 'Odo', career: 'Baker', visibility: CustomBotStatus.Private, backgroundUrl, avatarUrl: backgroundUrl },
    promptInfo: { description: 'Odo bakes at night.', hiddenSecret: 'Odo cannot read.', greeting: 'A roll?' },
    media: RequestMediaModel.make({ photos, photoCount: photos.length }),
  })
  storage.close()
  return addresses
}

/** As the longest task allows. Phones show 60 at most. */
const framesPerSecond = (longest: number) => Math.min(60, 1000 / longest)

/** Lifts a photo and holds it at the lower edge until the list has moved by three screens. */
async function longestWhileDragging(page: Page, photo: string): Promise<number> {
  const { x, y } = (await page.locator(photo).last().boundingBox())!
  const browser = await page.context().newCDPSession(page)
  // The touch points are those still on the screen, so `touchEnd` is sent without any.
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', ...touchPoints: { x: number; y: number }[]) =>
    browser.send('Input.dispatchTouchEvent', { type, touchPoints })
  // In the app a part of the page scrolls, and the last such part is the one on top. The bare page
  // scrolls as a whole, so there it is the document.
  const area = await page.evaluateHandle(
    () => [...document.querySelectorAll('main .overflow-y-auto')].at(-1) ?? document.documentElement,
  )
  await touch('touchStart', { x: x + 40, y: y + 40 })
  // The finger rests first, as the app lifts a photo only after a long press. The slowdown starts
  // after that, so it doesn't affect the hold.
  await page.waitForTimeout(700)
  await slowDown(page)
  const tasks = await tasksDuring(page, async () => {
    // Eleven steps that end at 830 wherever the photo was: with `y` at 200, the finger goes from
    // 240 down by 59 at a time.
    for (let way = 0; way <= 1; way += 0.1) await touch('touchMove', { x: x + 40, y: y + 40 + (790 - y) * way })
    // The finger stays where it is, so from here on the list has to scroll by itself. This waits
    // until it has moved by 2436 pixels.
    while ((await area.evaluate(({ scrollTop }) => scrollTop)) < 3 * 812) await page.waitForTimeout(200)
  })
  await touch('touchEnd')
  return Math.max(...tasks)
}

/** Runs in the page: a picture follows the finger, the list scrolls, and the pictures in between make room. */
function letDrag() {
  // Otherwise the browser would take the touch for scrolling and cancel the pointer events.
  document.body.style.touchAction = 'none'
  const pictures = [...document.images]
  const places = pictures.map(({ offsetLeft, offsetTop }) => [offsetLeft, offsetTop] as const)
  // Shifts a picture from its own place to another by `translate` alone, so the grid needs no new
  // layout.
  const put = (picture: number, place: number) => {
    const [[x, y], [toX, toY]] = [places[picture]!, places[place]!]
    Object.assign(pictures[picture]!.style, { translate: `${toX - x}px ${toY - y}px`, transition: 'translate 0.15s' })
  }
  addEventListener('pointerdown', ({ target, clientY: start }) => {
    const picture = target as HTMLImageElement
    const lifted = pictures.indexOf(picture)
    const from = scrollY
    let y = start
    let over = lifted
    addEventListener('pointermove', event => {
      y = event.clientY
    })
    requestAnimationFrame(function follow() {
      if (y > 700) scrollBy(0, 12)
      // The picture scrolls away with the page, so the scrolled distance is added to the finger's.
      // With the finger 590 lower and 1200 scrolled, it is 1790.
      const way = y - start + scrollY - from
      picture.style.translate = `0 ${way}px`
      // Each picture whose top has been reached moves back by one place: when photo 4 is lifted, 5
      // goes to place 4, then 6 to 5. It is a loop because a whole row is reached at the same
      // time.
      while (places[over + 1] && places[over + 1]![1] <= places[lifted]![1] + way) put(++over, over - 1)
      requestAnimationFrame(follow)
    })
  })
}
