/*
 * Lets the browser run out of storage, or leaves its database folders half prepared, and checks
 * that chats still work. One journey shrinks the quota through DevTools and lifts it again, the
 * other removes files behind the app's back. Both set `service.troubled` before the trouble
 * starts, since errors on the console would otherwise fail them.
 */
import type { Page } from 'playwright-core'
import { journey } from './journey'
import { beginAs, see, tap } from './steps'

const isaura = (page: Page) => page.getByRole('button', { name: 'Isaura Venn' }).first()
const answered = (page: Page) => page.getByRole('button', { name: 'Regenerate' }).waitFor()
const full = (page: Page) => page.getByText('Your device is full. Free up some space, then try again.')

async function say(page: Page, text: string) {
  await page.getByRole('textbox', { name: 'Type here' }).fill(text)
  await tap(page, 'Send')
}

journey('a full device says so, still shows its chats, and goes on once there is room', async ({ page, service }) => {
  service.troubled = true
  const browser = await page.context().newCDPSession(page)
  // Without a size, the override ends and the browser's own quota applies again.
  const limit = (quotaSize?: number) =>
    browser.send('Storage.overrideQuotaForOrigin', { origin: service.url, quotaSize })
  await limit(1)
  await tap(page, 'Continue as Guest')
  await full(page).waitFor()
  await limit()
  await beginAs(page)
  await isaura(page).click()
  await say(page, 'Good evening')
  await answered(page)

  await limit(1)
  // Existing files may still have some free space.
  for (let i = 0; !(await full(page).isVisible()); i++) {
    // Each round adds 50 times 16 characters, about 800, until a message no longer fits.
    await say(page, `Message ${i}. ${'So it was said. '.repeat(50)}`)
    // The message that no longer fits may get no answer, so waiting for the answer alone could
    // hang.
    await Promise.race([answered(page), full(page).waitFor()])
  }
  await page.reload()
  await see(page, 'Good evening')
  await limit()
  await say(page, 'Are you still there?')
  await page.getByRole('log').getByText('Are you still there?').waitFor()
  await answered(page)
})

journey('an app that ended while it first made room for chats has them the next time', async ({ page, service }) => {
  await beginAs(page)
  await isaura(page).click()
  await say(page, 'Good evening')
  await answered(page)
  // Nothing of the app runs there, and the browser misses an icon.
  service.troubled = true
  await page.goto(`${service.url}/icon-192.png`)
  await page.evaluate(async () => {
    // This folder belongs to the origin, so the icon's address reaches the same one as the app.
    const databases = await (await navigator.storage.getDirectory()).getDirectoryHandle('databases')
    for await (const folder of databases.values() as AsyncIterable<FileSystemDirectoryHandle>) {
      const files = await folder.getDirectoryHandle('.opaque')
      const names: string[] = []
      for await (const name of files.keys()) names.push(name)
      // One file stays in each folder, as if the app had ended after making the first. The names
      // are collected beforehand, so that nothing is removed while the folder is still being read.
      for (const name of names.slice(1)) await files.removeEntry(name)
    }
  })
  await page.goto(service.url)
  await isaura(page).click()
  await see(page, 'Good evening')
})
