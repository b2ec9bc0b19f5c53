/*
 * Earns, spends and exchanges gems, and compares the balances with sums that build up over a
 * journey from the 500 at its start. In between, the service refuses a request or its answer gets
 * lost, and the repeat must neither lose a reward nor count anything twice. Changing an amount or
 * a step therefore changes the numbers expected after it.
 */
import type { Page } from 'playwright-core'
import { journey } from './journey'
import { beginAs, betweenTaps, openChat, say, see, tap } from './steps'

/**
 * Pages that lie below can show the balance too, so the last match is taken. The name matches in
 * part: 50 would also find a balance of 505.
 */
const balance = (page: Page, gems: number) =>
  page
    .getByRole('button', { name: `Gems: ${gems}` })
    .last()
    .waitFor()

journey('whoever does something for gems gets them once, and sees where they came from', async walk => {
  const { page, service, reopen } = walk
  await beginAs(page)
  await tap(page, 'Mine')
  await tap(page, 'Gems: 500')
  await tap(page, /^Earn Free Gems/)
  await service.fail({ path: '/task/check-in', errCode: 500, errMsg: 'Not now' })
  await tap(page, 'Check in and claim 5 gems')
  await see(page, 'Not now')
  await tap(page, 'Check in and claim 5 gems')
  // 500 and 5 for the check-in. The refused try must not have added anything.
  await balance(page, 505)

  await tap(page, 'Watch')
  const name = () => page.getByRole('heading', { level: 1 }).last().innerText()
  const unwanted = await name()
  await tap(page, 'More Options')
  await tap(page, 'Report ad')
  await tap(page, 'Violence, hate or exploitation')
  await tap(page, 'Back')
  await tap(page, 'Impersonation')
  await service.fail({ path: '/user/feedback', errCode: 500, errMsg: 'Not now' })
  await tap(page, 'Submit')
  await see(page, 'Not now')
  await tap(page, 'Submit')
  await tap(page, 'Done')
  // A reported notice has to make way for another. Its heading may change some time after the tap,
  // hence the polling.
  await walk.expect.poll(name).not.toBe(unwanted)
  await see(page, 'Somebody to meet')
  await service.fail({ path: '/user/gems/ad/claim', errCode: 500, errMsg: 'Not now' })
  await tap(page, 'Continue')
  await see(page, 'Not now')
  // What was watched is still rewarded, even after the app has ended.
  const later = await reopen()
  await tap(later, 'Mine')
  await tap(later, /^Gems: /)
  await tap(later, /^Earn Free Gems/)
  // 505 and 5 for the notice. Its claim was refused before the restart, and no tap here asks for
  // it again.
  await balance(later, 510)
  await tap(later, 'Back')
  await tap(later, 'Transactions')
  await see(later, 'Watch a short notice')
  await see(later, 'Daily Check-in')
})

journey('a character wears what was bought for them, at once and wherever they are seen', async ({ page }) => {
  await beginAs(page)
  await openChat(page)
  await say(page, 'Hello')
  await tap(page, 'More')
  await tap(page, 'Decorations')
  await tap(page, /^Moonlight/)
  await tap(page, 'Buy')
  await tap(page, 'Put it on')
  await tap(page, 'Chat Bubble')
  await tap(page, /^Starry night/)
  await tap(page, 'Buy')
  await tap(page, 'Put it on')
  // The two purchases cost 60 of the 500 gems together.
  await balance(page, 440)
  await tap(page, 'Back')
  await tap(page, 'Back')
  await page.locator('[role=log] [style*="bubble-night"]').first().waitFor()
  await tap(page, 'Back')
  await tap(page, /^Messages/)
  await page.locator('img[src*="frame-moon"]').last().waitFor()
})

journey('what a story has earned is exchanged once, though it is asked for twice', async ({ page, service }) => {
  await beginAs(page)
  await service.earn('story-ferry', 90)
  await tap(page, 'Mine')
  await tap(page, 'Quors: 90')
  await tap(page, 'Exchange to Gems')
  await page.getByRole('textbox', { name: 'Quors' }).fill('60')
  // Takes hold 28 pixels inside the corner of the button and pulls to the right by the button's
  // own width. The steps in between make it a movement instead of a jump.
  const slide = async () => {
    await page.waitForTimeout(betweenTaps)
    const knob = (await page.getByRole('button', { name: 'Slide to Exchange' }).boundingBox())!
    const [x, y] = [knob.x + 28, knob.y + 28]
    await page.mouse.move(x, y)
    await page.mouse.down()
    await page.mouse.move(x + knob.width, y, { steps: 5 })
    await page.mouse.up()
  }
  // The exchange is done, but its answer gets lost.
  const loseAnswer = async () => {
    // `fetch` lets the service carry out the exchange, and `abort` then keeps the result from the
    // page. To the app it looks as if the request had failed.
    await page.route('**/creator/revenue-share/convert', async route => {
      await route.fetch()
      await route.abort()
    })
    await slide()
    await page.getByRole('button', { name: 'Slide to Exchange' }).waitFor()
    await page.unroute('**/creator/revenue-share/convert')
  }
  service.troubled = true
  await loseAnswer()
  // Asks again for the 60 Quors that are already exchanged. Only 30 are left, too few for 60 more,
  // so this can complete only if it is taken for the same exchange.
  await slide()
  await see(page, 'Exchange completed')
  await tap(page, 'Confirm')
  await see(page, '30')
  await tap(page, 'Earning details')
  await see(page, '+90 Quors')
  await see(page, '−60 Quors')
  await tap(page, 'Back')
  await tap(page, 'Back')

  // Whoever then wants to exchange more learns what is left.
  await service.earn('story-train', 90)
  await tap(page, 'Quors: 30')
  await tap(page, 'Exchange to Gems')
  await loseAnswer()
  await tap(page, 'Max')
  // The page doesn't know that the lost exchange went through, so its maximum is more than what is
  // left.
  await slide()
  await page.getByText(/within your available balance/).waitFor()
  // 30 left over and 90 newly earned make 120, of which the lost exchange took 50.
  await see(page, '70')
  await tap(page, 'Cancel')
  await tap(page, 'Back')
  // Finding this button is the check: 500 + 60 + 50 = 610, so each lost exchange was credited once
  // and the refused one not at all.
  await tap(page, 'Gems: 610')
})
