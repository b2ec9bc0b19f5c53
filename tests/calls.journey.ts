/*
 * Plays voice calls through the interface in three journeys: a call from the chat, one that the
 * character is asked to make and that loses the service, and one whose line is refused. `call`
 * builds on `begin` and returns once the call can be left. `record` finds the entry that a call
 * leaves in the chat, which each journey looks for at its end or close to it.
 */
import type { Page } from 'playwright-core'
import { expect } from 'vitest'
import { roughJourney } from './journey'
import { beginAs, keepApp, openChat, see, tap } from './steps'

async function begin(page: Page) {
  await beginAs(page)
  await openChat(page)
}

async function call(page: Page) {
  await begin(page)
  await tap(page, 'Call')
  await page.getByRole('button', { name: 'Leave Call' }).waitFor()
}

const record = (page: Page) => page.getByRole('log').getByText('Voice call')

roughJourney(
  'whoever calls a character is understood and answered, can read the chat meanwhile, and finds the call there later',
  async ({ page }) => {
    await call(page)
    await page
      .getByText(/long day at work/)
      .first()
      .waitFor()
    await page.locator('[data-agent=speaking]').waitFor()
    await page.locator('[data-agent=listening]').waitFor()

    await tap(page, 'Mute')
    await tap(page, 'Make the call small')
    await page.getByRole('textbox', { name: 'Type here' }).waitFor()
    await tap(page, 'More')
    // During a call the chat cannot be deleted; the tap brings up a notice and the chat stays.
    await tap(page, 'Delete Chat')
    await see(page, 'On a call now, please try again later.')
    await tap(page, 'Back')
    await tap(page, 'Back to the call')
    // Making the call small and returning to it must not unmute the microphone.
    expect(await page.getByRole('button', { name: 'Mute' }).getAttribute('aria-pressed')).toBe('true')

    await tap(page, 'Leave Call')
    await tap(page, '4 / 4')
    await see(page, 'Thank you for your feedback!')
    await record(page).waitFor()
    await tap(page, 'Call')
    await tap(page, 'Leave Call')
  },
  { says: 'I had a very long day at work today.', after: 8 },
)

roughJourney(
  'a character can be asked to call, and a recording waits; when the service is lost, the call says so, and is in the chat later',
  async ({ page, service }) => {
    await begin(page)
    await keepApp(page)
    await page.getByRole('textbox', { name: 'Type here' }).fill('Can you call me?')
    await tap(page, 'Send')
    // The recording starts before the call is answered, so it has to outlast the call and offer to
    // go on afterwards.
    await tap(page, 'Record a voice message')
    await tap(page, 'Answer')
    await page.locator('[data-agent=speaking]').waitFor()
    await service.stop()
    await see(page, 'Reconnecting')
    await see(page, 'The call was interrupted.')
    await page.getByRole('button', { name: 'Go on recording' }).waitFor()
    await service.start()
    await record(page).waitFor()
    // Exactly one entry, although the service was away when the call broke off.
    expect(await record(page).count()).toBe(1)
  },
  { says: 'Where are you now?', after: 60 },
)

roughJourney(
  'a character can also be called where sockets are blocked, and the call ends with the app',
  async ({ page, service, reopen }) => {
    // One failure could be made good by a second try, so up to 100 requests for the line are
    // refused.
    await service.fail({ path: '/call/line$', status: 500, count: 100 })
    await call(page)
    await page
      .getByText(/long day at work/)
      .first()
      .waitFor()
    await page.locator('[data-agent=speaking]').waitFor()
    // Nobody taps 'Leave Call' here; reopening the app has to be enough for the call to be
    // recorded.
    const later = await reopen()
    await openChat(later)
    await record(later).waitFor()
  },
  { says: 'I had a very long day at work today.', after: 10 },
)
