import { expect } from 'vitest'
import { journey } from './journey'
import { see, setUpProfile, tap } from './steps'

journey('a character remembers what they are told, until the user deletes it', async ({ page, service, reopen }) => {
  await tap(page, 'Continue as Guest')
  await setUpProfile(page)
  await page.getByRole('button', { name: 'Isaura Venn' }).first().click()
  const say = async (text: string, on = page) => {
    await on.getByRole('textbox', { name: 'Type here' }).fill(text)
    await tap(on, 'Send')
    await on.getByRole('button', { name: 'Regenerate' }).waitFor()
  }
  await say('My cat is called Mimi.')
  for (let i = 0; i < 6; i++) await say('Tell me more of the sea and the ships, please. '.repeat(18))
  await tap(page, 'Core Memory')
  await page.getByRole('textbox', { name: 'Pinned Memory' }).fill('I am afraid of spiders.')
  await tap(page, 'Save')

  const again = await reopen()
  await tap(again, 'Messages')
  await again.locator('[data-id="isaura"]').click()
  await service.stop()
  await tap(again, 'Core Memory')
  await see(again, 'No connection')
  await tap(again, 'About you')
  const fact = (text: string) => again.getByRole('button', { name: text })
  await fact('My cat is called Mimi.').waitFor()
  await service.start()
  await tap(again, 'Pinned Memory')
  await see(again, 'I am afraid of spiders.')
  await tap(again, 'About you')
  await fact('My cat is called Mimi.').click()
  await tap(again, 'Edit')
  await again.getByRole('textbox', { name: 'Memory' }).fill('My cat is called Momo.')
  await tap(again, 'Save')
  await fact('My cat is called Momo.').click()
  await tap(again, 'Delete')
  await again.getByRole('dialog', { name: 'Are you sure' }).getByRole('button', { name: 'Delete' }).click()
  await see(again, 'No memories?')

  // The message is still there, but the character doesn't know it from there either.
  await tap(again, 'Back')
  await say('What is my cat called?', again)
  expect(await again.getByRole('log').innerText()).not.toMatch(/your cat is called/i)
})
