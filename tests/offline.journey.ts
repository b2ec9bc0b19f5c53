/*
 * Takes the server away and checks what the app can still do with the files the browser has kept.
 * In each journey `keepApp` comes before `service.stop`, since nothing can be fetched afterwards.
 * The last journey starts the server with another build and follows the change from the old
 * version to the new one, told apart by the address of the script.
 */
import type { Page } from 'playwright-core'
import { built } from '../tools/build.mjs'
import { journey } from './journey'
import { beginAs, keepApp, see, setUpProfile, tap } from './steps'

const guest = (page: Page) => page.getByRole('button', { name: 'Continue as Guest' })
const scriptOf = (page: Page) => page.locator('script[src]').getAttribute('src')

journey('the app opens again without a server', async ({ page, service, reopen }) => {
  await keepApp(page)
  await service.stop()
  await guest(await reopen()).waitFor()
})

journey('a shared link to a known character needs no server', async ({ page, service }) => {
  const link = `${service.url}/?code=isaura`
  await page.goto(link)
  await guest(page).click()
  await setUpProfile(page)
  // The chat has to be open once before the server stops, which makes the character known to this
  // browser.
  await see(page, 'You took your time. Nine years, if we are counting, and I have been. Milk?')
  await keepApp(page)
  await service.stop()
  await page.goto(link)
  await page.getByRole('textbox', { name: 'Type here' }).waitFor()
})

journey('a page whose code did not come can be had when the server is there again', async ({ page, service }) => {
  await keepApp(page)
  await service.stop()
  // The running page stays, but code that it loads later is now neither kept nor to be fetched.
  await loseFiles(page)
  await tap(page, 'Continue With Email')
  await tap(page, 'Retry')
  await see(page, 'No internet connection. Please check and retry')
  await service.start()
  await tap(page, 'Retry')
  await page.getByRole('button', { name: 'Retry' }).waitFor({ state: 'detached' })
  await tap(page, 'Continue With Email')
  await page.getByRole('textbox', { name: 'Email' }).waitFor()
})

journey('a new version takes over as a whole', async ({ page, service, expect }) => {
  const next = await built({ VITE_FLAVOR: 'develop' })
  await beginAs(page)
  await keepApp(page)
  const former = await scriptOf(page)
  await service.stop()
  await service.start(next)

  // Once the user has touched the app, it keeps its version with all files until they agree.
  await page.evaluate(async () => {
    const workers = navigator.serviceWorker
    // Listens before it asks for the update, or the change could happen unnoticed and the promise
    // would never resolve.
    const takenOver = new Promise(resolve => workers.addEventListener('controllerchange', resolve))
    await (await workers.ready).update()
    await takenOver
  })
  expect(await scriptOf(page)).toBe(former)
  // The server has only the new build now, so the old script has to come from what the browser
  // keeps.
  expect(await page.evaluate(async path => (await fetch(path!)).ok, former)).toBe(true)

  await tap(page, 'Not Now')
  await tap(page, 'Mine')
  await tap(page, 'Settings')
  await tap(page, 'Check for updates')
  await tap(page, 'Update now')
  // Reading the script can fail while the page reloads. That counts as the former version, so the
  // poll goes on.
  await expect.poll(() => scriptOf(page).catch(() => former), { timeout: 60_000 }).not.toBe(former)
})

async function loseFiles(page: Page) {
  // Files lie in two places: the caches of the service worker, which the page can delete, and the
  // browser's own cache, which takes a command of the DevTools protocol.
  await page.evaluate(async () => Promise.all((await caches.keys()).map(name => caches.delete(name))))
  const browser = await page.context().newCDPSession(page)
  await browser.send('Network.clearBrowserCache')
}
