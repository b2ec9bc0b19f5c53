import type { Page } from 'playwright-core'
import { drag } from './finger'
import { journey } from './journey'
import { openChat, setUpProfile, tap } from './steps'
import type { TestService } from './TestService'

const log = (page: Page) => page.getByRole('log')
async function begin(page: Page, service: TestService) {
  await service.stop()
  service.settings = { GEMS: '100' }
  await service.start()
  await tap(page, 'Continue as Guest')
  await setUpProfile(page)
  await openChat(page)
}

journey('a photo is pulled away, or comes alive although the first answer is lost', async ({ page, service }) => {
  await begin(page, service)
  await page.getByRole('textbox', { name: 'Type here' }).fill('Send me a selfie at the beach')
  await tap(page, 'Send')
  const photo = log(page).getByRole('button', { name: 'Photo' })
  await photo.click()
  const whole = page.getByRole('application', { name: 'Photo' })
  await whole.waitFor()
  await drag(page, [187, 300], [187, 620])
  await whole.waitFor({ state: 'detached' })
  await photo.click()
  await tap(page, 'More')
  await tap(page, 'Create Video')
  await tap(page, 'Snowfall')
  await service.fail({ path: '/video/generate', cut: true })
  await tap(page, /^Generate \d+$/)
  await tap(page, 'Send')
  await log(page).getByRole('button', { name: 'Video' }).waitFor()
  await log(page).getByRole('button', { name: 'Video' }).click()
  await tap(page, 'More')
  await page.getByRole('button', { name: 'Share' }).waitFor()
})
