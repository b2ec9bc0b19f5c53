/*
 * Has pictures and videos made in a chat and checks that they arrive once, even if an answer is
 * lost or the service and the app end meanwhile. Each journey first restarts the service with a
 * known number of gems, so that prices and balances can be told. What happens in the chat is read
 * from its log, where photos, videos and a drawing in progress have roles of their own.
 */
import type { Page } from 'playwright-core'
import { drag } from './finger'
import { journey, roughJourney } from './journey'
import { beginAs, keepApp, kill, openChat, say, see, tap } from './steps'
import type { TestService } from './TestService'

const log = (page: Page) => page.getByRole('log')
async function begin(page: Page, service: TestService) {
  await service.stop()
  // The settings are set between stop and start, so the service comes up with them, and before the
  // user is created.
  service.settings = { GEMS: '100' }
  await service.start()
  // What it was still loading is lost.
  await page.reload()
  await beginAs(page)
  await openChat(page)
}

journey('a photo is pulled away, or comes alive although the first answer is lost', async ({ page, service }) => {
  await begin(page, service)
  await page.getByRole('textbox', { name: 'Type here' }).fill('Send me a selfie at the beach')
  await tap(page, 'Send')
  const photo = log(page).getByRole('button', { name: 'Photo' })
  await photo.waitFor()
  // The page is loaded anew after this, so that it learns of the friendship before the photo is
  // opened.
  await service.befriend('isaura')
  await page.reload()
  await photo.click()
  const whole = page.getByRole('application', { name: 'Photo' })
  await whole.waitFor()
  // Whoever lets go too early can pull again.
  await drag(page, [187, 300], [187, 360], 600)
  // The first pull went 60 down and left the photo open; this one goes 320, which is far enough to
  // close it.
  await drag(page, [187, 300], [187, 620])
  await whole.waitFor({ state: 'detached' })
  await photo.click()
  await tap(page, 'Create Video')
  await tap(page, 'Snowfall')
  await tap(page, 'Audio')
  // The connection is cut at the request itself. The video must still get into the chat after the
  // user has sent the wish again.
  await service.fail({ path: '/video/generate', cut: true })
  await tap(page, /^Generate \d+$/)
  await tap(page, 'Send')
  await log(page).getByRole('button', { name: 'Video', exact: true }).waitFor()
  await log(page).getByRole('button', { name: 'Video', exact: true }).click()
  // This is only there once the browser has heard something.
  await tap(page, 'Mute')
  await tap(page, 'More')
  await page.getByRole('button', { name: 'Save', exact: true }).waitFor()
})

journey('a scene of the chat is drawn, and drawn anew from full view', async ({ page, service }) => {
  await begin(page, service)
  await say(page, 'I walked along the harbour in the rain today')
  await tap(page, 'Create Story Image')
  await tap(page, '10')
  const photo = log(page).getByRole('button', { name: 'Photo' })
  await photo.click()
  await tap(page, 'Like')
  await tap(page, 'Regenerate')
  await tap(page, '10')
  await log(page).getByRole('progressbar').waitFor()
  // The locator has to match a single element, so a second photo next to the first would fail
  // here: the new one takes its place.
  await photo.waitFor()
})

roughJourney(
  'the free selfie of the day gets into the chat, whatever ends meanwhile, and is only used once',
  async ({ expect, page, service, reopen }) => {
    await begin(page, service)
    await keepApp(page)
    // Characters take photos for those whom they know, and also ring them.
    for (const text of ['I have always liked lighthouses', 'Tell me more about the sea', 'It is raining here again'])
      await say(page, text)
    await say(page, 'I made us a pot of strong tea')
    // Not sent with say(), because the next thing to deal with is the ringing and not the reply.
    await page.getByRole('textbox', { name: 'Type here' }).fill('How are the gulls doing today?')
    await tap(page, 'Send')
    await tap(page, 'Decline')
    // Whoever has stopped writing is asked whether characters may call.
    await page.getByRole('textbox', { name: 'Type here' }).blur()
    await tap(page, 'Yes')
    await tap(page, 'Selfie')
    for (const step of ['Next', 'Next', 'Got it']) await tap(page, step)
    const wish = page.getByRole('textbox', { name: 'Image Description' })
    await wish.fill('riding a horse at the beach')
    // The wish is refused before anything is drawn, and the message names each part that can't be
    // drawn.
    await see(page, "I can't draw riding or a horse yet.")
    await wish.fill('waving at the beach')
    await tap(page, 'Generate (Free)')
    // Only when drawing has begun is there something to interrupt.
    await page.getByRole('progressbar').waitFor()

    // The service and the app end while they draw.
    await service.stop()
    await kill(page)
    await service.start()
    const again = await reopen()
    await openChat(again)
    await tap(again, 'Selfie')
    // Regenerate is offered once the photos are done, so the drawing was taken up again after the
    // restart without another wish.
    await again.getByRole('button', { name: 'Regenerate' }).waitFor()
    await tap(again, 'Photo 1')
    await tap(again, 'Photo 2')

    // The connection breaks while they are sent.
    await service.stop()
    await tap(again, 'Send')
    await again.getByRole('status').getByText('This will be sent as soon as you are online again.').waitFor()
    // The app is killed while the photos still wait to be sent, so they have to be kept beyond its
    // end.
    await kill(again)
    await service.start()
    const later = await reopen()
    await openChat(later)
    // Exactly the two chosen photos: fewer would be lost, more would have been sent twice.
    await expect.poll(() => log(later).getByRole('button', { name: 'Photo' }).count(), { timeout: 60_000 }).toBe(2)
    await tap(later, 'Selfie')
    await later.getByRole('button', { name: 'More free photos' }).waitFor()
    // The balance is still the 100 from the settings: the selfie was free, and neither the
    // interruption nor the second sending has cost anything.
    await later.getByRole('button', { name: 'Gems: 100' }).waitFor()
  },
)
