import type { Page } from 'playwright-core'
import { expect, vi } from 'vitest'
import { drag } from './finger'
import { journey } from './journey'
import { kill, say, see, setUpProfile, tap } from './steps'

const openChat = async (page: Page) => {
  await page.getByRole('button', { name: 'Isaura Venn' }).first().click()
  await page.locator('[data-message]').first().waitFor()
}
const gems = (page: Page) => page.getByRole('img', { name: /^Gems: / })

journey('what is drawn is paid once and gets there, whatever ends in the middle', async ({ page, service, reopen }) => {
  service.settings = { GEMS: '100' }
  await service.stop()
  await service.start()
  await page.reload()
  await tap(page, 'Continue as Guest')
  await setUpProfile(page)
  await openChat(page)
  // Characters take photos for those whom they know, and also ring them.
  for (const text of ['Hello!', 'I like lighthouses', 'Tell me about the sea', 'It is raining', 'I made some tea'])
    await say(page, text)
  await page.getByRole('textbox', { name: 'Type here' }).fill('How are the gulls?')
  await tap(page, 'Send')
  await tap(page, 'Decline')
  await tap(page, 'Selfie')
  const wish = page.getByRole('textbox', { name: 'Image Description' })
  await wish.fill('riding a horse at the beach')
  await see(page, "I can't draw riding or a horse yet.")
  await wish.fill('waving at the beach')
  await tap(page, /^Generate \d+$/)
  await page.getByRole('progressbar').waitFor()

  // The service and the app end while they draw.
  await service.stop()
  await kill(page)
  await service.start()
  const again = await reopen()
  await openChat(again)
  await tap(again, 'Selfie')
  await again.getByRole('button', { name: 'Regenerate' }).waitFor({ timeout: 120_000 })
  await tap(again, 'Photo 1')
  await tap(again, 'Photo 2')

  // The connection breaks while they are sent.
  await service.stop()
  await tap(again, 'Send')
  await again.getByRole('status').getByText('This will be sent as soon as you are online again.').waitFor()
  await kill(again)
  await service.start()
  const later = await reopen()
  await openChat(later)
  const photos = later.getByRole('log').getByRole('button', { name: 'Photo' })
  await vi.waitFor(async () => expect(await photos.count()).toBe(2), 60_000)

  await photos.last().click()
  await later.getByText('2/2').waitFor()
  await drag(later, [187, 300], [187, 620])
  await later.getByText('2/2').waitFor({ state: 'detached' })
  await photos.last().click()
  await tap(later, 'More')
  await tap(later, 'Create Video')
  await tap(later, 'Snowfall')
  await tap(later, /^Generate \d+$/)
  await tap(later, 'Send')
  await later.getByRole('log').getByRole('button', { name: 'Video' }).waitFor({ timeout: 60_000 })
  await tap(later, 'Selfie')
  await vi.waitFor(async () => expect(await gems(later).getAttribute('aria-label')).toBe('Gems: 50'), 20_000)
})
