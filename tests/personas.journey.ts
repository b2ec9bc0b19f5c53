/*
 * Creates a persona with a photo from within a chat and checks that the character answers by it,
 * then that it outlasts a restart without the service. The photo carries a readable marker, so
 * that the stored file can be fetched and searched for it. The service stops only after the
 * questions, as the answers and the stored photo need it.
 */
import { readFileSync } from 'node:fs'
import { expect } from 'vitest'
import { journey } from './journey'
import { beginAs, keepApp, openChat, tap } from './steps'

journey('characters talk to whoever the user is, and know them by face', async ({ page, service, reopen }) => {
  const photo = {
    name: 'me.webp',
    mimeType: 'image/webp',
    buffer: readFileSync('service/cast/pictures/aldith-face.webp'),
  }
  // These bytes go after the end of the image data and stand for a place that a photo might give
  // away.
  const place = Buffer.from('48.2 N, 16.4 E')

  await beginAs(page)
  await keepApp(page)
  await openChat(page)
  await tap(page, 'More')
  await page.getByRole('button', { name: 'Persona' }).click()
  await tap(page, 'Create Persona')
  // The wait starts before the tap that opens the chooser, or the event could be missed.
  const chooser = page.waitForEvent('filechooser')
  await tap(page, 'Change Avatar')
  await tap(page, 'Upload Photo')
  await (await chooser).setFiles({ ...photo, buffer: Buffer.concat([photo.buffer, place]) })
  await tap(page, 'Confirm')
  await page.locator('img[src^="/uploads/"]').waitFor()
  await page.getByRole('textbox', { name: 'Name your Persona' }).fill('Elena')
  await tap(page, 'Age')
  // The keys go to whatever has the focus, so tapping Age has to put it there.
  await page.keyboard.type('33')

  // After a failure, everything is still there.
  await service.fail({ path: '/persona/add', body: '' })
  await tap(page, 'Save')
  await page.getByRole('status').getByText('network').waitFor()
  // Nothing is filled in again, so this succeeds only if the form has kept its values.
  await tap(page, 'Save')
  // Made in a chat, she is who the user is there.
  await page.getByRole('button', { name: 'Elena', pressed: true }).waitFor()
  await tap(page, 'Back')
  await page.getByRole('button', { name: 'Persona Elena' }).waitFor()
  await tap(page, 'Back')

  const ask = async (question: string, answer: string) => {
    await page.getByRole('textbox', { name: 'Type here' }).fill(question)
    await tap(page, 'Send')
    await page.getByRole('log').getByText(answer).waitFor()
  }
  await ask('Who am I?', 'You are Elena')
  await ask('How old am I?', '33')
  const face = await page.getByRole('log').locator('img[src^="/uploads/"]').first().getAttribute('src')
  const stored = Buffer.from(await (await fetch(service.url + face)).arrayBuffer())
  // The length rules out an empty or tiny response, which would lack the marker as well.
  expect([stored.length > 1000, stored.includes(place)]).toEqual([true, false])

  // Without the service, they are still there, and nothing looks saved that is not.
  await service.stop()
  const again = await reopen()
  await tap(again, 'Mine')
  await tap(again, 'Settings')
  await tap(again, 'Persona')
  await again.getByRole('button', { name: 'Elena' }).click()
  await again.getByRole('textbox', { name: 'Name your Persona' }).fill('Ellen')
  await tap(again, 'Save')
  await again.getByRole('status').getByText('network').waitFor()
  await tap(again, 'Back')
  // The new name was not saved, so the list must still say Elena, not Ellen.
  await tap(again, 'Discard')
  await again.getByRole('button', { name: 'Elena' }).waitFor()
})
