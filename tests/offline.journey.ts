import type { Page } from 'playwright-core'
import { expect } from 'vitest'
import { built } from '../tools/build.mjs'
import { journey } from './journey'

const guest = (page: Page) => page.getByRole('button', { name: 'Continue as Guest' })
const filesAreKept = (page: Page) => page.waitForFunction(() => navigator.serviceWorker.controller)
const scriptOf = (page: Page) => page.locator('script[src]').getAttribute('src')

journey('the app opens again without a server', async ({ page, service, reopen }) => {
  await filesAreKept(page)
  await service.stop()
  await guest(await reopen()).waitFor()
})

journey('a new version takes over as a whole', async ({ page, service }) => {
  const next = built({ VITE_FLAVOR: 'develop' })
  await filesAreKept(page)
  const former = await scriptOf(page)
  await service.stop()
  await service.start(next)

  // Whoever uses the app keeps the version that they opened, with all its files.
  await page.mouse.click(1, 1)
  await page.evaluate(async () => {
    const workers = navigator.serviceWorker
    const takenOver = new Promise(resolve => workers.addEventListener('controllerchange', resolve))
    await (await workers.ready).update()
    await takenOver
  })
  expect(await scriptOf(page)).toBe(former)
  expect(await page.evaluate(async path => (await fetch(path!)).ok, former)).toBe(true)

  await page.reload()
  await guest(page).waitFor()
  expect(await scriptOf(page)).not.toBe(former)
})
