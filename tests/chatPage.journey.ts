/*
 * Changes the settings of one chat and checks them twice: right after each change, and again after
 * the app has been reopened. The background, the picture for the home screen and the message mode
 * are set in turn, and a message is sent in between to see the chosen story carried on. The order
 * matters, since the last part expects the colour and the story chosen before.
 */
import { expect } from 'vitest'
import { journey } from './journey'
import { beginAs, openChat, see, tap } from './steps'

journey('what is set for a chat takes effect at once, and stays', async ({ page, service, reopen }) => {
  await beginAs(page)
  await openChat(page)
  await page.getByRole('log').getByRole('article').first().waitFor()

  await tap(page, 'More')
  await page.getByRole('button', { name: 'Background' }).click()
  // Finds photos by whether they are selected, so after the click the selected one has to be
  // looked up anew.
  const photo = (pressed: boolean) => page.getByRole('button', { name: 'Photo', exact: true, pressed }).first()
  await photo(false).click()
  await photo(true).waitFor()
  await service.fail({ path: '/user/setChatImages', errCode: 500 })
  await tap(page, 'Colour 3')
  await see(page, 'Something went wrong. Please try again.')
  const colour = page.getByRole('button', { name: 'Colour 3', pressed: true })
  // A colour that could not be saved must not look selected.
  expect(await colour.count()).toBe(0)
  await tap(page, 'Colour 3')
  await colour.waitFor()
  await tap(page, 'Back')

  // The user chooses another picture for the home screen.
  await page.getByRole('button', { name: 'Add to Home Screen' }).click()
  await tap(page, 'Photo 2')
  await tap(page, 'Confirm')
  await page.getByRole('button', { name: 'Photo 2', pressed: true }).waitFor()
  await tap(page, 'Back')

  // A story begins in full screen, and each answer carries it on.
  await page.getByRole('button', { name: 'Message Mode Standard' }).click()
  await page.getByRole('button', { name: /^Story 2/ }).click()
  await tap(page, 'Try it for free!')
  await tap(page, 'Tap to continue')
  await page.getByRole('textbox', { name: 'Type here' }).fill('Good morning')
  await tap(page, 'Send')
  await page.getByRole('log').getByText('The radio has said your name since Tuesday').waitFor()
  await page.getByRole('button', { name: 'Regenerate' }).waitFor()

  const again = await reopen()
  await openChat(again)
  await again.getByRole('heading', { name: 'Isaura Venn' }).locator('..').getByText('Story').waitFor()
  await tap(again, 'More')
  // The button's name includes the current mode, so finding it shows that the story was kept.
  await again.getByRole('button', { name: 'Message Mode Story' }).click()
  await see(again, '4 free')
  await tap(again, 'Back')
  await again.getByRole('button', { name: 'Background' }).click()
  await again.getByRole('button', { name: 'Colour 3', pressed: true }).waitFor()
})
