/*
 * Searches for characters and looks through the popular ones while the service is slow or away.
 * The first journey depends on its order: a delayed response is overtaken by a newer one, the
 * result of that is opened, and the history is then expected to hold just this search. Both stop
 * the service and start it again, and expect results without another tap or keystroke.
 */
import type { Page } from 'playwright-core'
import { expect } from 'vitest'
import { journey } from './journey'
import { beginAs, keepApp, see, tap } from './steps'

const field = (page: Page) => page.getByRole('searchbox')
const result = (page: Page, name: string) => page.getByRole('button', { name }).last()

journey('somebody is found by a few letters, and the search waits where it was left', async ({ page, service }) => {
  await beginAs(page)
  await keepApp(page)
  // The tab, not the field on the home page.
  await page.getByRole('button', { name: 'Search' }).first().click()
  await see(page, 'New')
  // The letters are out of order, so a plain comparison with "Isaura" would find nothing.
  await field(page).pressSequentially('isuar')
  await page.getByText('maybe you want to search').waitFor()
  await result(page, 'Isaura Venn').waitFor()

  // A late response never replaces newer results.
  await service.fail({ path: '/character/v2/search$', delay: 2000 })
  await field(page).fill('fox')
  // This pause lets the request for "fox" leave and take up the delay before the next text is
  // typed.
  await page.waitForTimeout(500)
  await field(page).fill('dragon')
  await result(page, 'Bortle Ashgrove').waitFor()
  // Together with the pause above, at least 2500 ms have passed since "fox" was typed, so its
  // response, delayed by 2000 ms, should have come in before the count.
  await page.waitForTimeout(2000)
  expect(await page.getByRole('button', { name: 'Inspector Vix' }).count()).toBe(0)

  await result(page, 'Bortle Ashgrove').click()
  await page.getByRole('textbox', { name: 'Type here' }).waitFor()
  await page.goBack()
  expect(await field(page).inputValue()).toBe('dragon')
  // A trial click checks that the result is in view and can be clicked, but doesn't open it.
  await result(page, 'Bortle Ashgrove').click({ trial: true })

  await service.stop()
  await field(page).fill('juno')
  await see(page, 'No connection')
  await service.start()
  await result(page, 'Juno Park').waitFor()

  // Only what led somewhere is remembered.
  await tap(page, 'Cancel')
  await field(page).click()
  await see(page, 'Search History')
  // "juno" had a result, but nobody opened it. "dragon" led to a chat and is offered below.
  expect(await page.getByRole('button', { name: 'juno', exact: true }).count()).toBe(0)
  await tap(page, 'dragon')
  await result(page, 'Bortle Ashgrove').waitFor()
})

journey('whoever is popular can be looked through, however slow the service is', async ({ page, service, reopen }) => {
  await beginAs(page)
  await keepApp(page)
  await page.getByRole('button', { name: 'Search' }).first().click()
  await service.fail({ path: '/popular/details$', delay: 1500 })
  await tap(page, 'New')
  // The page is a parameter because the same row is looked for again after reopening.
  const row = (on: Page) => on.getByRole('main').last().getByRole('button', { name: 'Isaura Venn' }).last()
  await row(page).waitFor()

  await service.stop()
  const again = await reopen()
  await again.getByRole('button', { name: 'Search' }).first().click()
  await tap(again, 'New')
  await see(again, 'No connection')
  await service.start()
  await row(again).waitFor()
})
