/*
 * Sends pictures in a chat under bad conditions: a broken file, a restart with an unsent draft, no
 * connection, and a refused upload. The same drawing is used throughout, and the app is reopened
 * twice, so later steps use the newest page. Each photo stays in the chat, which is why the counts
 * near the end build on the earlier steps.
 */
import type { Page } from 'playwright-core'
import { expect, vi } from 'vitest'
import { journey } from './journey'
import { beginAs, keepApp, openChat, see, tap } from './steps'

/**
 * One plain blue area, 3000 by 2000. The character's words about blue show that the content was
 * looked at, not just received.
 */
const sea = {
  name: 'sea.svg',
  mimeType: 'image/svg+xml',
  buffer: Buffer.from(
    '<svg xmlns="http://www.w3.org/2000/svg" width="3000" height="2000"><path fill="#1464b4" d="M0 0h3000v2000H0z"/></svg>',
  ),
}

async function pick(page: Page, file: typeof sea) {
  const chooser = page.waitForEvent('filechooser')
  await tap(page, 'Send pictures')
  await (await chooser).setFiles(file)
}

journey('a picture waits until it can be sent, is answered, and opens in full', async ({ page, service, reopen }) => {
  const photos = (page: Page) => page.getByRole('log').getByRole('button', { name: 'Photo' })
  await beginAs(page)
  await keepApp(page)
  await openChat(page)
  await page.locator('[data-message]').first().waitFor()

  // Name and type still claim an SVG, so the app has to find out from the content.
  await pick(page, { ...sea, buffer: Buffer.from('no picture') })
  await page.getByRole('status').getByText('This file is not a picture').waitFor()

  // Neither the draft nor what was sent without a connection is lost with the app.
  await pick(page, sea)
  await page.getByRole('img', { name: 'Photo' }).waitFor()
  await service.stop()
  const offline = await reopen()
  await openChat(offline)
  await offline.getByRole('img', { name: 'Photo' }).waitFor()
  await tap(offline, 'Send')
  await photos(offline).waitFor()
  // The service is back before the app is, so the waiting message goes out without another tap on
  // Send.
  await service.start()
  const online = await reopen()
  await openChat(online)
  await see(online, 'So much blue. Is that the sea?')
  await online.locator('[data-message] img[src^="/uploads/"]').waitFor()

  await photos(online).click()
  const picture = online.getByRole('application', { name: 'Photo' }).getByRole('presentation')
  const width = async () => (await picture.boundingBox())!.width
  // The picture fills the width of the screen first. Its size may still be changing, hence the
  // repeated measuring.
  await vi.waitFor(async () => expect(await width()).toBe(375), 60_000)
  await picture.dblclick()
  // From 375, this takes a zoom of more than 2.4 times.
  await vi.waitFor(async () => expect(await width()).toBeGreaterThan(900), 60_000)
  await tap(online, 'Back')

  // What the service refuses can be sent again.
  await service.fail({ path: '/file/get_upload_url', body: '', count: 2 })
  await pick(online, sea)
  await online.getByRole('textbox', { name: 'Type here' }).fill('How are you?')
  await tap(online, 'Send')
  await online.getByRole('log').getByRole('button', { name: 'Retry' }).click()
  await see(online, 'So much blue.')
  // One from before and one sent again. A retry that sent a second copy would make it three.
  expect(await photos(online).count()).toBe(2)

  // Characters have photos, too.
  await tap(online, 'Selfie')
  await tap(online, 'Send')
  // Counted from zero, this is the third photo: the character's own, after the user's two.
  await photos(online).nth(2).waitFor()
})
