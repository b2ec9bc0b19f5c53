/*
 * Follows a contest with two users, from an entry to the prize: one enters a character, the other
 * likes it, and a week later the first finds the notice and the gems. The two pages meet only
 * through the service, so the like has to reach it before the time moves on.
 */
import type { Page } from 'playwright-core'
import { journey } from './journey'
import { beginAs, bringPicture, see, tap } from './steps'

const week = 7 * 86_400_000

async function openContest(page: Page) {
  await page.getByRole('navigation').getByRole('button', { name: 'Search' }).first().click()
  await page.getByRole('button', { name: /^Contest/ }).click()
}
const field = (page: Page, name: string) => page.getByRole('textbox', { name, exact: true })

journey('whoever wins a contest is told and paid once', async ({ page: ada, service, openElsewhere }) => {
  await beginAs(ada)
  await openContest(ada)
  await see(ada, 'Nobody has entered yet')
  await tap(ada, 'Submit Your Entry')
  await bringPicture(ada)
  await ada.getByRole('button', { name: "Crop your character's face for the avatar." }).waitFor()
  await tap(ada, 'Continue')
  await field(ada, 'Name').fill('Odo')
  await tap(ada, 'Write for me')
  // The greeting is written once its placeholder is gone, that is, once the field has a value.
  await field(ada, 'Greeting').and(ada.locator(':not(:placeholder-shown)')).waitFor()
  await tap(ada, 'Continue')
  await see(ada, 'Private')
  await tap(ada, 'Create')
  await see(ada, 'Odo takes part in “The Night Shift”. Good luck!')

  const kit = await openElsewhere()
  await beginAs(kit, 'Kit')
  await openContest(kit)
  // Whoever then puts their phone away has voted all the same.
  const isLiked = kit.waitForResponse('**/character/like')
  // The wait for the answer was set up before this tap, because a quick answer would otherwise be
  // missed.
  await tap(kit, 'Likes')
  await isLiked

  await service.later(week)
  // A restart after the end must not pay again: a second prize would turn the 810 gems below into
  // 1110.
  await service.stop()
  await service.start()
  await ada.goto(service.url)
  await ada.getByRole('button', { name: /Messages/ }).click()
  await ada.getByText('Odo has won 300 gems').click()
  await tap(ada, /^Odo has won 300 gems/)
  await ada.getByRole('link', { name: 'The Night Shift' }).click()
  await ada.getByRole('heading', { name: 'The Night Shift' }).last().waitFor()
  for (const _ of ['event', 'notice', 'notices']) await tap(ada, 'Back')
  await tap(ada, 'Mine')
  // The first character has brought a level, and that ten more.
  await tap(ada, 'Gems: 810')
})
