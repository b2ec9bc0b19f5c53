/*
 * Checks sound in both directions: messages and greetings that the app speaks, and recordings that
 * the user sends. No sound is listened to. Whether a voice plays is read from the state of its
 * button, greetings are counted by their requests, and a recording is followed by its timer and
 * its slider.
 */
import type { Page } from 'playwright-core'
import { expect, vi } from 'vitest'
import { journey, roughJourney } from './journey'
import { beginAs, openChat, see, tap } from './steps'

const voices = (page: Page) => page.getByRole('button', { name: 'Voice', exact: true })
/**
 * A pressed button that contains a status is still loading. Without one, the voice is playing.
 */
const heard = (page: Page) =>
  page.getByRole('button', { name: 'Voice', pressed: true }).filter({ hasNot: page.getByRole('status') })
/**
 * Returns when no voice button is pressed any more, whether the voice ended, failed or was
 * stopped.
 */
const silence = (page: Page) =>
  page.getByRole('button', { name: 'Voice', pressed: true }).waitFor({ state: 'detached' })

journey('a character says a message aloud when it is tapped, and new ones by themselves', async ({ page, service }) => {
  await beginAs(page)
  await openChat(page)

  await service.fail({ path: '/voice/stream/generate', cut: true })
  await voices(page).click()
  await see(page, 'Failed to play voice')
  await silence(page)

  await voices(page).click()
  await heard(page).waitFor()
  await silence(page)
  // From here on the service refuses to make voices. The message must still be heard, from what
  // the app kept of the first time.
  await service.fail({ path: '/voice/stream/generate', count: 100, status: 500 })
  await voices(page).click()
  await heard(page).waitFor()
  // A tap while the voice plays stops it.
  await voices(page).click()
  await silence(page)
  await service.recover()

  await tap(page, 'Back')
  await tap(page, 'Mine')
  await tap(page, 'Settings')
  const setting = { name: 'Auto-play Text Messages' }
  await page.getByRole('switch', setting).click()
  // Leaves the settings only once the switch has really turned.
  await page.getByRole('switch', { ...setting, checked: true }).waitFor()
  await tap(page, 'Back')
  await tap(page, 'Explore')
  await openChat(page)
  await page.getByRole('textbox', { name: 'Type here' }).fill('Where are we?')
  await tap(page, 'Send')
  // Nobody taps a voice button here, so the new answer has started by itself.
  await heard(page).waitFor()
  await tap(page, 'Back')
})

journey('whoever a card shows greets aloud, until it is switched off', async ({ page }) => {
  let greetings = 0
  const greeted = (times: number) => vi.waitFor(() => expect(greetings).toBe(times), { timeout: 60_000 })
  // Listens before the user begins, so that the greeting of the very first card is counted too.
  page.on('request', request => request.url().endsWith('/voice/stream/generate') && greetings++)
  await beginAs(page)
  await tap(page, 'For You')
  await greeted(1)
  await page.keyboard.press('ArrowDown')
  await greeted(2)

  await page.getByRole('switch', { name: 'Voice' }).click()
  await page.keyboard.press('ArrowDown')
  // A request that must not come can't be waited for, so the test allows a second for it to show
  // up.
  await page.waitForTimeout(1000)
  expect(greetings).toBe(2)
})

roughJourney(
  'what somebody says is written down and answered, even if it could not be sent at first',
  async ({ page, service, reopen }) => {
    await beginAs(page)
    await openChat(page)
    const button = page.getByRole('button', { name: 'Record a voice message' })
    // A double click starts a recording that goes on without a finger on the button.
    await button.dblclick()
    const seconds = page.getByRole('timer')
    await seconds.filter({ hasText: '0:02' }).waitFor()
    await tap(page, 'Back')
    await see(page, 'Discard your voice message?')
    await tap(page, 'Cancel')
    // The question interrupted the recording. Cancel keeps it, but it stays paused until the user
    // goes on or deletes it.
    await page.getByRole('button', { name: 'Go on recording' }).waitFor()
    await tap(page, 'Delete')
    await seconds.waitFor({ state: 'detached' })

    // Measured once while nothing is recorded. `hold` uses this place each time, 24 pixels in from
    // the button's corner.
    const { x, y } = (await button.boundingBox())!
    // Presses the button until the timer shows at least `seconds`, slides left by `slide` pixels
    // and lets go. It returns when the timer is gone. A timer of `0:03` is read as 3.
    const hold = async (seconds: number, slide = 0) => {
      await page.mouse.move(x + 24, y + 24)
      await page.mouse.down()
      // A busy machine shows only some of the seconds.
      const length = async () => Number((await page.getByRole('timer').textContent())!.split(':')[1])
      await vi.waitFor(async () => expect(await length()).toBeGreaterThanOrEqual(seconds), 60_000)
      await page.mouse.move(x + 24 - slide, y + 24)
      await page.mouse.up()
      await page.getByRole('timer').waitFor({ state: 'detached' })
    }
    const sent = page.getByRole('slider', { name: 'Position' })
    // Sliding 150 pixels to the left before letting go discards the recording, so no message with
    // a slider appears.
    await hold(2, 150)
    expect(await sent.count()).toBe(0)

    // The app can't learn where to upload the recording, so the message stays unsent and offers
    // Retry.
    await service.fail({ path: '/file/get_upload_url', body: '', count: 2 })
    await hold(3)
    await page.getByRole('log').getByRole('button', { name: 'Retry' }).waitFor()
    // The unsent recording has to outlast the restart, since Retry is tapped in the new page.
    const later = await reopen()
    await openChat(later)
    await later.getByRole('log').getByRole('button', { name: 'Retry' }).click()
    // These words come from `says` at the end of this journey, so the recording has been written
    // down.
    await later.getByText(/long day at work/).waitFor()
    await later.getByRole('button', { name: 'Regenerate' }).waitFor()

    // Starts from the middle. Pause shows that it plays, and Play returns by itself at the end.
    await later.getByRole('slider', { name: 'Position' }).fill('0.5')
    await tap(later, 'Play')
    await later.getByRole('button', { name: 'Pause' }).waitFor()
    await later.getByRole('button', { name: 'Play', exact: true }).waitFor()
  },
  { says: 'I had a very long day at work today.' },
)
