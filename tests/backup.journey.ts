/*
 * Takes one message through backup and restore, by file to a second phone and by cloud on the same
 * one. Both journeys end the app in the middle of the work and then expect a full restore to
 * succeed. `findRestored` closes each of them, since a repeated restore could lose the message or
 * add it twice.
 */
import { readFile } from 'node:fs/promises'
import type { Page } from 'playwright-core'
import { expect } from 'vitest'
import { roughJourney } from './journey'
import { beginAs, kill, openChat, say, see, tap } from './steps'

/** After a restore, the message is in its chat, and only once. */
async function findRestored(page: Page) {
  await tap(page, 'Back')
  await tap(page, 'Back')
  await tap(page, 'Messages')
  await page.locator('[data-id="isaura"]').click()
  // Waiting comes first, because `count` below takes the page as it is at that moment.
  await see(page, 'The kettle is on the roof.')
  expect(await page.getByRole('log').getByText('The kettle is on the roof.', { exact: true }).count()).toBe(1)
}

roughJourney('chats go with their user to another phone, in a file that only its password opens', async phones => {
  const { expect, page, service, openElsewhere } = phones
  await beginAs(page)
  await openChat(page)
  await say(page, 'The kettle is on the roof.')
  await tap(page, 'Back')
  for (const name of ['Mine', 'Settings', 'Chat Backup', 'Back up now']) await tap(page, name)
  await page.getByRole('textbox', { name: 'Password' }).fill('ships and cups')
  // The wait for the download starts together with the tap, or the event could pass before anybody
  // listens.
  const [saved] = await Promise.all([page.waitForEvent('download'), tap(page, 'Continue')])

  // Replaced after the kill below. `choose` and `unlock` read this variable at each call, so they
  // then act on the reopened page.
  let other = await openElsewhere()
  await beginAs(other, 'Grace')
  const choose = async (buffer: Buffer) => {
    const [chooser] = await Promise.all([other.waitForEvent('filechooser'), tap(other, 'Restore')])
    await chooser.setFiles({ name: 'Quorvel.backup', mimeType: '', buffer })
  }
  const unlock = async (password: string) => {
    const field = other.getByRole('textbox', { name: 'Password' })
    // The sheet before it is still closing.
    await expect.poll(() => field.count()).toBe(1)
    await field.fill(password)
    await tap(other, 'Continue')
  }
  const backup = await readFile(await saved.path())
  for (const name of ['Mine', 'Settings', 'Chat Backup']) await tap(other, name)
  // A foreign file is turned down before any password is asked for. The backup that lacks its last
  // 5 bytes is noticed only once the right password is given.
  await choose(Buffer.from('A holiday in Lisbon'))
  await see(other, 'This file is no backup of Quorvel.')
  await choose(backup.subarray(0, -5))
  await unlock('ships and cups')
  await see(other, 'This backup is damaged. Nothing has been changed.')

  // A restore that was cut off can be repeated.
  await choose(backup)
  // After a wrong password the sheet asks again, so the file isn't chosen a second time.
  await unlock('cups and ships')
  await see(other, 'This is not the password of the backup.')
  await unlock('ships and cups')
  await see(other, 'The kettle is on the roof.')
  // The import is held up for 3 seconds, which leaves time to end the app while the count is still
  // 0.
  await service.fail({ path: '/batch_import$', delay: 3000 })
  await tap(other, 'Confirm')
  await see(other, 'Messages restored: 0')
  await kill(other)
  other = await openElsewhere()
  for (const name of ['Mine', 'Settings', 'Chat Backup']) await tap(other, name)
  await choose(backup)
  await unlock('ships and cups')
  await tap(other, 'Confirm')
  await see(other, 'Restore success!')
  await findRestored(other)
})

roughJourney(
  'a backup is whole, and so are the chats, at whatever moment the app ends',
  async ({ page, service, reopen }) => {
    let phone = page
    const openBackup = async () => {
      for (const name of ['Mine', 'Settings', 'Chat Backup', 'Cloud backup']) await tap(phone, name)
    }
    const act = async (name: string) => {
      await tap(phone, name)
      await phone.getByRole('textbox', { name: 'Password' }).fill('ships and cups')
      await tap(phone, 'Continue')
    }
    // Ends the app the given time after the last tap and comes back to the same screen, ready for
    // the next `act`.
    const endAfter = async (milliseconds: number) => {
      await phone.waitForTimeout(milliseconds)
      await kill(phone)
      phone = await reopen()
      await openBackup()
    }
    await beginAs(phone)
    await openChat(phone)
    await say(phone, 'The kettle is on the roof.')
    await tap(phone, 'Back')
    await openBackup()
    await act('Back up now')
    await see(phone, 'Backup success!')
    // The moments are counted from the tap on Continue, so the app ends at once, shortly after, or
    // nearly a second into the backup.
    for (const moment of [0, 300, 900]) {
      await act('Back up now')
      await endAfter(moment)
    }
    for (const path of ['/batch_import$', '/get_msg$']) {
      await act('Restore')
      // The delay is set after the password, just before the restore is confirmed. The app ends
      // after 500 of the 3000 ms, with the request still waiting: once while messages are written,
      // once while they are fetched.
      await service.fail({ path, delay: 3000 })
      await tap(phone, 'Confirm')
      await endAfter(500)
    }
    // No new backup is made before this, so it has to work with what the interrupted ones have
    // left.
    await act('Restore')
    await tap(phone, 'Confirm')
    await see(phone, 'Restore success!')
    await findRestored(phone)
  },
)
