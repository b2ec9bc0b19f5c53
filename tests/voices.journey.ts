import type { Page } from 'playwright-core'
import { expect } from 'vitest'
import { journey } from './journey'
import { see, setUpProfile, tap } from './steps'

const voices = (page: Page) => page.getByRole('button', { name: 'Voice', exact: true })
const heard = (page: Page) =>
  page.getByRole('button', { name: 'Voice', pressed: true }).filter({ hasNot: page.getByRole('status') })
const silence = (page: Page) =>
  page.getByRole('button', { name: 'Voice', pressed: true }).waitFor({ state: 'detached' })

journey('a character says a message aloud when it is tapped, and new ones by themselves', async ({ page, service }) => {
  await tap(page, 'Continue as Guest')
  await setUpProfile(page)
  await page.getByRole('button', { name: 'Isaura Venn' }).first().click()

  await service.fail({ path: '/voice/stream/generate', cut: true })
  await voices(page).click()
  await see(page, 'Failed to play voice')
  await silence(page)

  await voices(page).click()
  await heard(page).waitFor()
  await silence(page)
  await service.fail({ path: '/voice/stream/generate', count: 100, status: 500 })
  await voices(page).click()
  await heard(page).waitFor()
  await voices(page).click()
  await silence(page)
  await service.recover()

  await tap(page, 'Back')
  await tap(page, 'Mine')
  await tap(page, 'Settings')
  const setting = page.getByRole('switch', { name: 'Auto-play Text Messages' })
  await setting.click()
  await expect.poll(() => setting.getAttribute('aria-checked')).toBe('true')
  await tap(page, 'Back')
  await tap(page, 'Explore')
  await page.getByRole('button', { name: 'Isaura Venn' }).first().click()
  await page.getByRole('textbox', { name: 'Type here' }).fill('Where are we?')
  await tap(page, 'Send')
  await heard(page).waitFor()
  await tap(page, 'Back')
})
