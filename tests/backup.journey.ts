import { expect } from 'vitest'
import { journey } from './journey'
import { see, setUpProfile, tap } from './steps'

journey('chats go with their user to another phone, in a file that only its password opens', async phones => {
  const { page, openElsewhere } = phones
  await tap(page, 'Continue as Guest')
  await setUpProfile(page)
  await page.getByRole('button', { name: 'Isaura Venn' }).first().click()
  await page.getByRole('textbox', { name: 'Type here' }).fill('The kettle is on the roof.')
  await tap(page, 'Send')
  await page.getByRole('button', { name: 'Regenerate' }).waitFor()
  await tap(page, 'Back')
  for (const name of ['Mine', 'Settings', 'Chat Backup', 'Back up now']) await tap(page, name)
  await page.getByRole('textbox', { name: 'Password' }).fill('ships and cups')
  const [saved] = await Promise.all([page.waitForEvent('download'), tap(page, 'Continue')])

  const other = await openElsewhere()
  await tap(other, 'Continue as Guest')
  await setUpProfile(other, 'Grace')
  for (const name of ['Mine', 'Settings', 'Chat Backup']) await tap(other, name)
  const [chooser] = await Promise.all([other.waitForEvent('filechooser'), tap(other, 'Restore')])
  await chooser.setFiles(await saved.path())
  const unlock = async (password: string) => {
    await other.getByRole('textbox', { name: 'Password' }).fill(password)
    await tap(other, 'Continue')
  }
  await unlock('cups and ships')
  await see(other, 'This is not the password of the backup.')
  await unlock('ships and cups')
  await other.getByText('The kettle is on the roof.').waitFor()
  await tap(other, 'Confirm')
  await see(other, 'Restore success!')
  await tap(other, 'Back')
  await tap(other, 'Back')
  await tap(other, 'Messages')
  await other.locator('[data-id="isaura"]').click()
  await other.getByText('The kettle is on the roof.').waitFor()
  expect(await other.getByText('The kettle is on the roof.').count()).toBe(1)
})
