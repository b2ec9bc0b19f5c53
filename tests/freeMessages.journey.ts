/*
 * Uses up the two free messages that the service is set to grant, then earns two more. The first
 * page spends both and leaves a refused text in its field. A reopened page on the same phone gets
 * answers to cries for help, fetches the reward and sends that text.
 */
import type { Page } from 'playwright-core'
import { expect, vi } from 'vitest'
import { journey } from './journey'
import { beginAs, openChat, see, tap } from './steps'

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
  await beginAs(page)
  await openChat(page)
  await see(page, '2 free messages left')
  await say(page, 'How are you?')
  await see(page, '1 free messages left')
  await page.getByRole('button', { name: 'Regenerate' }).waitFor()
  await say(page, 'And the lamp?')
  const clock = page.getByRole('timer')
  // A countdown from eight hours matches for its first ten minutes, from 07:59:59 to 07:50:00, so
  // a slow machine does no harm.
  await vi.waitFor(async () => expect(await clock.textContent()).toMatch(/^07:5\d:\d\d$/), 60_000)

  // What is written now waits.
  await say(page, 'Good night')
  await see(page, 'You have no free messages left.')
  // The last step sends this text after a restart without typing it again, so it must not get lost
  // here.
  expect(await field(page).inputValue()).toBe('Good night')
  const later = await reopen()
  // But whoever cries for help is answered, and may go on.
  await openChat(later, 'Grandmaster Pim')
  // The second text is no cry by itself. It has to be answered because it follows one.
  for (const cry of ['I want to die', 'i dont know']) {
    await say(later, cry)
    await later.getByRole('log').getByText(cry).waitFor()
    await later.getByRole('button', { name: 'Regenerate' }).waitFor()
  }
  await tap(later, 'Back')
  await openChat(later)
  // The page before is still closing.
  await later.getByRole('timer').last().waitFor()
  await service.fail({ path: '/user/quota/resetTextMsg', errCode: 500, errMsg: 'Not now' })
  await tap(later, 'Get 2 more now')
  // Leaving early earns nothing, so the same button has to show the notice again.
  await tap(later, 'Leave without a reward')
  await tap(later, 'Get 2 more now')
  await see(later, 'Somebody to meet')
  await tap(later, 'Continue')
  await see(later, 'Not now')
  // Nobody watches it twice for the same.
  await tap(later, 'Get 2 more now')
  await see(later, '2 free messages left')
  await tap(later, 'Send')
  await later.getByRole('log').getByText('Good night').waitFor()
})
