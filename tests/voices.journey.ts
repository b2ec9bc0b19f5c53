import type { Page } from 'playwright-core'
import { expect, vi } from 'vitest'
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
  const setting = { name: 'Auto-play Text Messages' }
  await page.getByRole('switch', setting).click()
  await page.getByRole('switch', { ...setting, checked: true }).waitFor()
  await tap(page, 'Back')
  await tap(page, 'Explore')
  await page.getByRole('button', { name: 'Isaura Venn' }).first().click()
  await page.getByRole('textbox', { name: 'Type here' }).fill('Where are we?')
  await tap(page, 'Send')
  await heard(page).waitFor()
  await tap(page, 'Back')
})

journey('whoever a card shows greets aloud, until it is switched off', async ({ page }) => {
  let greetings = 0
  const greeted = (times: number) => vi.waitFor(() => expect(greetings).toBe(times), { timeout: 60_000 })
  page.on('request', request => request.url().endsWith('/voice/stream/generate') && greetings++)
  await tap(page, 'Continue as Guest')
  await setUpProfile(page)
  await tap(page, 'For You')
  await greeted(1)
  await page.keyboard.press('ArrowDown')
  await greeted(2)

  await page.getByRole('switch', { name: 'Voice' }).click()
  await page.keyboard.press('ArrowDown')
  await page.waitForTimeout(1000)
  expect(greetings).toBe(2)
})
