/*
 * Looks for old messages by search, by pin and in the history of a chat, first with the service
 * and then without it. Searching has to work offline, while changes have to be refused and leave
 * the chat as it was. Both journeys go through the chat's menu with `choose`, and count the
 * stories by the heading of the history.
 */
import type { Page } from 'playwright-core'
import { journey } from './journey'
import { beginAs, keepApp, openChat, say, see, tap } from './steps'

/**
 * Waits for an entry of the menu first, so that the next tap doesn't come before the menu is
 * there.
 */
const choose = async (page: Page, option: string) => {
  await tap(page, 'More')
  await see(page, 'Restart Chat')
  await tap(page, option)
}
/** Characters may repeat what they are told, so there can be several matches. */
const found = (page: Page) => page.getByText(/^\d\/\d$/).waitFor()

journey('what was said is found again: by its words, by its pin, and in a former story', async ({ page }) => {
  await beginAs(page)
  await openChat(page)
  // A locator is looked up anew at each use, so this one finds the message on whichever page shows
  // it.
  const said = page.getByText("İnci's kettle is on the roof.").first()
  // In lower case, this text is longer.
  await say(page, "İnci's kettle is on the roof.")
  await say(page, 'Tell me the whole story')

  await choose(page, 'Search')
  // In lower case, "İ" turns into two characters, which moves all that follows by one. A search
  // that mixes up the two lengths would miss its place. "ROOF" checks that case doesn't matter.
  await page.getByRole('searchbox').pressSequentially('kettle is on the ROOF.')
  await found(page)
  await said.click({ button: 'right' })
  await tap(page, 'Pin')
  await tap(page, 'Cancel')

  await choose(page, 'History')
  await tap(page, 'Start new chat with Isaura Venn')
  await tap(page, 'Confirm')
  await said.waitFor({ state: 'detached' })
  await say(page, 'A new story, please.')

  await choose(page, 'Pinned')
  await said.click({ button: 'right' })
  await tap(page, 'View in Chat')
  await page.getByRole('log').getByText("İnci's kettle is on the roof.").first().waitFor()

  await choose(page, 'History')
  // Playwright refuses to click when several elements match, so this relies on a single entry of
  // the list having such a button.
  await page.locator('li').getByRole('button', { name: 'More', exact: true }).click()
  await tap(page, 'Delete')
  await see(page, 'Delete Chat?')
  await tap(page, 'Delete')
  await see(page, 'HISTORY LIST (1/2)')
})

journey('without the service a chat can be read, and nothing is gone that could not be changed', async walk => {
  const { page, service } = walk
  const said = page.getByRole('log').getByText('The kettle is on the roof.').first()
  await beginAs(page)
  // The service worker is held back until a journey asks for it. This one needs it, because the
  // service stops later.
  await keepApp(page)
  await openChat(page)
  await say(page, 'The kettle is on the roof.')

  await service.stop()
  await choose(page, 'Search')
  await page.getByRole('searchbox').pressSequentially('kettle')
  await found(page)
  await tap(page, 'Cancel')
  await said.click({ button: 'right' })
  await tap(page, 'Pin')
  await see(page, 'No internet connection. Please check and retry')
  await choose(page, 'Restart Chat')
  await tap(page, 'Restart')
  await see(page, 'No internet connection. Please check and retry')
  await tap(page, 'Back')
  // Neither the refused pin nor the refused restart may have removed the message.
  await said.waitFor()

  // However slow the service is, there is one new story.
  await service.start()
  // Creating a story now takes two seconds longer. The list must still count two afterwards, the
  // former and the new one.
  await service.fail({ path: '/history/create$', delay: 2000 })
  await choose(page, 'History')
  await tap(page, 'Start new chat with Isaura Venn')
  await tap(page, 'Confirm')
  await said.waitFor({ state: 'detached' })
  await choose(page, 'History')
  await see(page, 'HISTORY LIST (2/2)')
  for (let i = 0; i < 3; i++) await tap(page, 'Back')
  await page.getByRole('button', { name: 'Messages' }).first().click()
  // Waiting also fails if several elements match, so the chat has to be listed just once.
  await page.locator('[data-id="isaura"]').getByText('Isaura Venn').waitFor()
})
