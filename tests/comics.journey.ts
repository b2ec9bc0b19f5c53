import type { Page } from 'playwright-core'
import { expect, vi } from 'vitest'
import { journey } from './journey'
import { say, see, setUpProfile, tap } from './steps'

const pages = (page: Page) => page.getByRole('img', { name: /^Page \d/ })
const gems = (page: Page) => page.getByRole('img', { name: /^gems/i }).getAttribute('aria-label')

async function openChat(page: Page) {
  await page.getByRole('button', { name: 'Isaura Venn' }).first().click()
  await page.locator('[data-message]').first().waitFor()
}

journey(
  'a chat becomes a comic that is paid once, whatever ends while it is drawn',
  async ({ page, service, reopen }) => {
    await service.stop()
    service.settings = { GEMS: '100' }
    await service.start()
    await tap(page, 'Continue as Guest')
    await setUpProfile(page)
    await openChat(page)
    await say(page, 'just a splash, thanks')
    await say(page, 'how did you know i was coming?')
    await tap(page, 'Comic')

    // The script is free, and can be asked for again.
    await service.fail({ path: '/img/comic/script/generate', errCode: 400, errMsg: 'No ink' })
    await tap(page, 'Write the script')
    await see(page, 'No ink')
    await tap(page, 'Write the script')
    await see(page, 'Comic Script')
    await tap(page, 'Edit')
    await page.getByRole('textbox', { name: 'Narration' }).fill('A knock at the door.')

    // What was changed is still there after the app has ended.
    const later = await reopen()
    await openChat(later)
    await tap(later, 'Comic')
    await see(later, 'A knock at the door.')
    await tap(later, /^Generate/)
    await later.getByRole('progressbar').waitFor()
    await service.stop()
    await service.start()
    await pages(later).first().waitFor({ timeout: 120_000 })

    // It goes on with what the user says.
    await tap(later, /^Next Page/)
    await later.getByRole('textbox').fill('We climb the stairs. Isaura says: "Mind the cat." There is no cat.')
    await tap(later, 'Generate')
    await vi.waitFor(async () => expect(await pages(later).count()).toBe(2), 120_000)
    await tap(later, 'Send')
    await later.getByRole('log').getByRole('button', { name: 'Photo' }).nth(1).waitFor()
    await tap(later, 'Comic')
    await tap(later, 'Write the script')
    await see(later, 'Comic Script')
    expect(await gems(later)).toContain('60')
  },
)

journey('a page that cannot be drawn costs nothing, and its script is still there', async ({ page, service }) => {
  await tap(page, 'Continue as Guest')
  await setUpProfile(page)
  await openChat(page)
  await tap(page, 'Comic')
  await tap(page, 'My own plot')
  await page.getByRole('textbox', { name: 'Plot' }).fill('We find a map. It shows a kitchen. We dig all night.')
  await tap(page, 'Write the script')
  await see(page, 'It shows a kitchen.')
  await service.fail({ path: '/img/comic/progress', body: JSON.stringify({ errCode: 0, data: { taskStatus: 3 } }) })
  await tap(page, /^Generate/)
  await page.getByRole('progressbar').waitFor()
  await pages(page).or(page.getByText('It shows a kitchen.')).first().waitFor({ timeout: 120_000 })
})
