/*
 * Turns chats and plots of the user's own into drawn comics, in two journeys. The first interrupts
 * the work at each stage: it leaves an edited script, reopens the app, and restarts the service
 * during the drawing. The second meets refusals from the service, then adds a page, has one drawn
 * again and sends the result to the chat. Both raise the friendship with `befriend` and reload,
 * because a script is refused below a certain level.
 */
import type { Page } from 'playwright-core'
import { journey } from './journey'
import { beginAs, keepApp, openChat, say, see, tap } from './steps'

const pages = (page: Page) => page.getByRole('img', { name: /^Page \d/ })
/** A busy machine draws slowly. */
const patience = { timeout: 120_000 }

journey('a chat becomes a comic, whatever ends while it is changed and drawn', async ({ page, service, reopen }) => {
  await beginAs(page)
  await keepApp(page)
  await openChat(page)
  await say(page, 'how did you know i was coming?')
  await service.befriend('isaura')
  await page.reload()
  await tap(page, 'Comic')
  await tap(page, 'Write the script')
  await see(page, 'Comic Script')
  await tap(page, 'Edit')
  await page.getByRole('textbox', { name: 'Narration' }).fill('A knock at the door.')
  // Another look leaves the words alone.
  await tap(page, 'Back')
  // Another style is picked and the script asked for again, but the edited narration must survive.
  await tap(page, 'Pop')
  await tap(page, 'Write the script')
  await see(page, 'A knock at the door.')

  const later = await reopen()
  await openChat(later)
  await tap(later, 'Comic')
  await see(later, 'A knock at the door.')
  await tap(later, /^Generate/)
  await later.getByRole('progressbar').waitFor()
  // The service goes down while the progress is showing, and the pages must arrive all the same.
  await service.stop()
  await service.start()
  await pages(later).first().waitFor(patience)

  // The script of a new comic waits while that of another is changed.
  await tap(later, 'Back')
  await tap(later, 'Comic')
  await tap(later, 'My own plot')
  await later.getByRole('textbox', { name: 'Plot' }).fill('A gull steals my hat.')
  await tap(later, 'Write the script')
  await see(later, 'Comic Script')
  await tap(later, 'Back')
  await tap(later, 'Comic 1')
  await tap(later, 'More')
  await tap(later, 'Change the script')
  await see(later, 'A knock at the door.')
  await tap(later, 'Back')
  await tap(later, 'Back')
  await tap(later, 'Write the script')
  // Two scripts were open in turn, and neither may replace the words of the other.
  await see(later, 'A gull steals my hat.')
})

journey(
  'a page that cannot be drawn can be ordered again, and goes on in the chat',
  async ({ expect, page, service }) => {
    await beginAs(page)
    await openChat(page)
    await tap(page, 'Comic')
    await tap(page, 'My own plot')
    await page.getByRole('textbox', { name: 'Plot' }).fill('We find a map.')
    await tap(page, 'Write the script')
    // The plot is typed before the level is reached, so the refusal comes as a dialog.
    await page.getByRole('dialog', { name: 'Unlock at Level 3' }).getByRole('button', { name: 'Got it' }).click()
    await service.befriend('isaura')
    // The page comes back.
    await page.reload()
    await tap(page, 'My own plot')
    await page.getByRole('textbox', { name: 'Plot' }).fill('We find a map. It shows a kitchen.')
    // The service's own message is shown to the user, not a general one.
    await service.fail({ path: '/img/comic/script/generate', errCode: 400, errMsg: 'No ink' })
    await tap(page, 'Write the script')
    await see(page, 'No ink')
    await tap(page, 'Write the script')
    await see(page, 'It shows a kitchen.')
    await service.fail({ path: '/img/comic/progress', body: JSON.stringify({ errCode: 0, data: { taskStatus: 3 } }) })
    await tap(page, /^Generate/)
    await page.getByRole('progressbar').waitFor()
    // After the altered progress report either the pages or the script may appear, and both are
    // accepted.
    await pages(page).or(page.getByText('It shows a kitchen.')).first().waitFor(patience)
    // The service has drawn it, after all, so whoever is quick finds it there, and nobody pays twice.
    if (!(await pages(page).count())) await tap(page, /^Generate/)
    await page.getByRole('button', { name: /^Next Page/ }).waitFor(patience)

    await tap(page, /^Next Page/)
    await page.getByRole('textbox', { name: 'What happens next?' }).fill('We dig all night.')
    await tap(page, 'Generate')
    await expect.poll(() => pages(page).count(), patience).toBe(2)

    const addresses = () => pages(page).evaluateAll(all => all.map(image => (image as HTMLImageElement).src))
    const before = await addresses()
    // The wheel acts on whatever is under the mouse, so the pointer goes over the pages first.
    // Scrolling far up then brings the first page into view.
    await page.mouse.move(187, 400)
    await page.mouse.wheel(0, -5000)
    await tap(page, 'Draw it again')
    await tap(page, /^\d+$/)
    // A page drawn again gets a new address. Only the first may change; the second must keep its
    // own.
    await expect.poll(async () => (await addresses())[0], patience).not.toBe(before[0])
    await expect.poll(async () => (await addresses()).slice(1), patience).toEqual(before.slice(1))
    await tap(page, 'Send')
    // Index 1 is the second photo, so both pages must have reached the chat.
    await page.getByRole('log').getByRole('button', { name: 'Photo' }).nth(1).waitFor()
  },
)
