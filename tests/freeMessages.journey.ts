import type { Page } from 'playwright-core'
import { expect, vi } from 'vitest'
import { journey } from './journey'
import { see, setUpProfile, tap } from './steps'

const field = (page: Page) => page.getByRole('textbox', { name: 'Type here' })

async function say(page: Page, text: string) {
  await field(page).fill(text)
  await tap(page, 'Send')
}

journey('whoever has used up the free messages sees when there are new ones, and loses no word', async walk => {
  const { service, reopen } = walk
  await service.stop()
  service.settings = { MESSAGES: '2' }
  await service.start()
  const page = await reopen()
  await tap(page, 'Continue as Guest')
  await setUpProfile(page)
  await page.getByRole('button', { name: 'Isaura Venn' }).first().click()
  await see(page, '2 free messages left')
  await say(page, 'How are you?')
  await see(page, '1 free messages left')
  await page.getByRole('button', { name: 'Regenerate' }).waitFor()
  await say(page, 'And the lamp?')
  const clock = page.getByRole('timer')
  await vi.waitFor(async () => expect(await clock.textContent()).toMatch(/^07:5\d:\d\d$/), 60_000)

  // What is written now waits.
  await field(page).fill('Good night')
  expect(await page.getByRole('button', { name: 'Send', exact: true }).isDisabled()).toBe(true)
  const later = await reopen()
  await later.getByRole('button', { name: 'Isaura Venn' }).first().click()
  await later.getByRole('timer').waitFor()
  await service.fail({ path: '/user/quota/resetTextMsg', errCode: 500, errMsg: 'Not now' })
  await tap(later, 'Get 2 more now')
  await see(later, 'Not now')
  await tap(later, 'Get 2 more now')
  await see(later, '2 free messages left')
  await tap(later, 'Send')
  await later.getByRole('log').getByText('Good night').waitFor()
})
