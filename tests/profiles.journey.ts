import { expect } from 'vitest'
import { journey } from './journey'
import { see, setUpProfile, tap } from './steps'

journey('a shared link leads to a character, who gets a nickname, is heard, and is met', async ({ page, service }) => {
  await page.goto(`${service.url}/?character=isaura`)
  await tap(page, 'Continue as Guest')
  await setUpProfile(page)
  await tap(page, 'Set nickname')
  await page.getByRole('textbox').fill('  My lighthouse ')
  await service.fail({ path: '/character/nickname$', errCode: 500 })
  await tap(page, 'Save')
  await see(page, 'Something went wrong. Please try again.')
  expect(await page.getByRole('textbox').inputValue()).toBe('  My lighthouse ')
  await tap(page, 'Save')
  await page.getByRole('heading', { name: 'My lighthouse' }).first().waitFor()
  await see(page, 'Isaura Venn')

  const voice = page.getByRole('button', { name: 'Voice' })
  await voice.click()
  await page.getByRole('button', { name: 'Voice', pressed: true }).waitFor()
  await page.getByRole('button', { name: 'Voice', pressed: false }).waitFor()

  // Whoever comes from the chat returns to it, and the other way round.
  await tap(page, 'Chat')
  await page.getByRole('log').getByRole('article').first().waitFor()
  await page.getByRole('heading', { name: 'My lighthouse' }).last().click()
  await page.getByRole('log').waitFor({ state: 'detached' })
  await tap(page, 'Back')
  await page.getByRole('button', { name: 'Set nickname' }).waitFor({ state: 'detached' })
  await page.reload()
  await see(page, 'My lighthouse')
  expect(await page.getByRole('button', { name: 'Set nickname' }).count()).toBe(0)
})
