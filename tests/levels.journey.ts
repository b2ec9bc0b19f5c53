/*
 * Plays two journeys through the creator screens in a browser, while `service` makes single
 * requests slow or lets them fail. The first ends the app between the booking of a reward and its
 * answer, reopens it and checks that the gems came once; then it raises the score to see a higher
 * level. The second breaks one screen after the other, and at last swaps the account while figures
 * are on their way. Each fault has to be set up before the tap that sends the request.
 */
import type { Page } from 'playwright-core'
import { journey, roughJourney } from './journey'
import { enterEmail, keepApp, kill, makeCharacter, see, setUpProfile, signOut, tap } from './steps'

async function openCenter(page: Page) {
  await tap(page, 'Mine')
  await tap(page, 'Creator Center')
}

roughJourney('a first character brings a level, and its gems once, also if the app ends in between', async walk => {
  const { expect, page, service, reopen } = walk
  await tap(page, 'Continue as Guest')
  await setUpProfile(page)
  await openCenter(page)
  await tap(page, 'Creator Score Details')
  await see(page, 'No score yet')
  await tap(page, 'Back')
  await tap(page, 'Back')

  // The gems are booked, and the app never hears of it.
  await service.fail({ path: '/level/reward/claim$', delay: 1000 })
  // The wait begins before the taps that cause the request and is awaited after them. Begun later,
  // it could miss a request that has already gone out.
  const claim = page.waitForRequest(/reward\/claim/)
  await makeCharacter(page)
  await tap(page, 'Back')
  await tap(page, 'Not Now')
  await claim
  await kill(page)
  // This is twice the delay of 1000 set above, so the claim is through before the app opens again.
  await new Promise(resolve => setTimeout(resolve, 2000))

  const later = await reopen()
  await later.getByText(/^Congrats! You're now Creator Lv1!/).waitFor()
  await openCenter(later)
  await later.getByRole('button', { name: /Lv 1.*Creator Score 10$/ }).waitFor()
  await tap(later, 'Creator Score Details')
  await see(later, 'Created a public character')
  await tap(later, 'Back')
  await tap(later, 'Back')
  // The balance is part of the button's name, so gems booked twice would show another number here.
  await tap(later, 'Gems: 510')
  await tap(later, 'Transactions')
  await see(later, 'Creator privilege')
  // `count` doesn't wait. The line before it makes sure that the list has come, or a list still
  // loading would give 0.
  expect(await later.getByText('Creator privilege').count()).toBe(1)

  // Whoever has the score for a higher level learns what else it takes, and what it would bring.
  await service.score(12_000)
  // The app has to load anew to notice the score. 12,000 is enough for level 6 but not for level
  // 9, so the bubble of level 9 below is still out of reach.
  await later.goto(service.url)
  await later.getByText(/^Congrats! You're now Creator Lv6!/).click()
  await later.getByRole('button', { name: 'Create Story' }).waitFor()
  await tap(later, 'Exclusive Chat Bubble')
  await tap(later, 'Apply')
  await see(later, 'Applied')
  await tap(later, 'Level 9')
  await tap(later, 'Exclusive Chat Bubble')
  await see(later, 'Creators get this one at level 9, for all their characters.')
})

journey('what fails to load is no empty list, and nobody sees the score of whoever was there before', async walk => {
  const { page, service } = walk
  await tap(page, 'Continue as Guest')
  await setUpProfile(page)
  await makeCharacter(page)
  await tap(page, 'Back')
  await tap(page, 'Not Now')
  await openCenter(page)
  await page.getByRole('button', { name: /Creator Score 10$/ }).waitFor()

  await keepApp(page)
  service.troubled = true
  await page.context().setOffline(true)
  await tap(page, 'FAQ')
  await see(page, 'No connection')
  await page.context().setOffline(false)
  // Nobody taps Retry here: the page has to load by itself once the connection is back.
  await see(page, 'How the Creator Level System Works')
  await tap(page, 'Back')
  // Only the first request is meant to fail, as the Retry below has to succeed. The same holds for
  // the two failures after this one.
  await service.fail({ path: '/creator/rank/v2$', errCode: 500 })
  await tap(page, 'Creator Rankings')
  await see(page, 'Something went wrong. Try again later.')
  await tap(page, 'Retry')
  await see(page, 'Nobody is here yet')
  await tap(page, 'Back')
  await service.fail({ path: '/score/record$', errCode: 500 })
  await tap(page, 'Creator Score Details')
  await tap(page, 'Retry')
  await see(page, 'Created a public character')
  await tap(page, 'Back')
  await service.fail({ path: '/character/v2/listSelfBot$', errCode: 500 })
  await tap(page, 'Creation')
  await tap(page, 'Retry')
  await page.getByRole('main').last().getByRole('button', { name: 'Odo' }).click()
  await page.getByRole('button', { name: 'Submit to Featured' }).waitFor()
  await tap(page, 'Back')
  await tap(page, 'Back')

  // The first one's figures arrive after somebody else has signed in.
  await service.fail({ path: '/character/creator/detail$', delay: 6000 })
  // This tap sends the request that is held back for 6000. Going back and signing out at once
  // leaves its answer to arrive in the next user's session.
  await tap(page, 'Creator Center')
  await tap(page, 'Back')
  await signOut(page)
  await tap(page, 'Continue With Email')
  await enterEmail(page, service, 'ben@example.com')
  await setUpProfile(page, 'Ben')
  await openCenter(page)
  // The pattern covers the whole name of the button, so neither the former user's name nor their
  // score of 10 would match.
  await page.getByRole('button', { name: /^Ben ?Creator Score 0$/ }).waitFor()
  await tap(page, 'Creator Score Details')
  await see(page, 'No score yet')
})
