/*
 * Checks the list of chats from outside: what a row shows, what can be done with it, and whether
 * it is the same after a restart, on a second phone and without a network. Rows are found by the
 * name in them, and the helpers lead in and out of a chat, since most journeys need several chats
 * that have been written to. Replies come in at their own pace, so the lists are polled until they
 * fit rather than read once.
 */
import type { Page } from 'playwright-core'
import { expect, vi } from 'vitest'
import { drag } from './finger'
import { journey } from './journey'
import { beginAs, keepApp, openChat, see, signInWith, tap } from './steps'

const openList = (page: Page) => page.getByRole('button', { name: 'Messages' }).click()
const row = (page: Page, name: string) =>
  page.locator('[data-id]').filter({ has: page.locator('b', { hasText: name }) })
const names = (page: Page) => page.locator('[data-id] b').allInnerTexts()

/** Waits until the list shows these names. The order depends on who answers last, so it is mostly not checked. */
const become = (page: Page, expected: string[]) =>
  vi.waitFor(async () => expect((await names(page)).sort()).toEqual(expected.sort()), { timeout: 60_000 })

const chat = (page: Page) => page.locator('[data-message]')

async function leave(page: Page) {
  await tap(page, 'Back')
  // Until the messages are gone the chat still lies over the list, and the next tap could land in
  // it.
  await chat(page).first().waitFor({ state: 'detached' })
}

/** Writes to a character and leaves before the reply is complete. */
async function talkTo(page: Page, name: string) {
  await page.getByRole('button', { name }).first().click()
  // The character's first message has to be there before anything is sent; later counts of
  // messages build on that.
  await chat(page).first().waitFor()
  await page.getByRole('textbox', { name: 'Type here' }).fill('How are you?')
  await tap(page, 'Send')
  await page.getByRole('log').getByText('How are you?').waitFor()
  await leave(page)
}

async function more(page: Page, name: string, option: string) {
  await row(page, name).getByRole('button', { name }).first().click({ button: 'right' })
  await page.getByRole('dialog').getByRole('button', { name: option }).click()
}

async function pushAside(page: Page, name: string, way: number) {
  // The row is measured at the moment of the swipe, as rows change places when replies arrive.
  // Only x changes on the way: with a row from 0 to 360 and a way of 150, the finger goes from 180
  // to 330.
  const { x, y, width, height } = (await row(page, name).boundingBox())!
  const [middle, line] = [x + width / 2, y + height / 2]
  await drag(page, [middle, line], [middle + way, line], 200)
}

journey('what was said last stands in the list, and counts until it is read', async ({ page }) => {
  await beginAs(page)
  // The icon of the installed app has the number, too.
  await page.evaluate(() => {
    // The badge can't be read back from a page, so the call is replaced by one that writes the
    // count to the html element, where a locator finds it.
    navigator.setAppBadge = async count => void (document.documentElement.dataset.icon = String(count))
  })
  const onIcon = (count: number) => page.locator(`html[data-icon="${count}"]`).waitFor({ state: 'attached' })
  await openChat(page, 'Juno Park')
  await chat(page).first().waitFor()
  await leave(page)
  await talkTo(page, 'Isaura Venn')
  await openList(page)
  const isaura = row(page, 'Isaura Venn')
  // Only the reply counts as unread, since it came after the user had left.
  await isaura.getByText('1', { exact: true }).waitFor()
  await onIcon(1)
  await isaura.getByText(/^\d+s$/).waitFor()
  expect(await isaura.innerText()).not.toContain('How are you?')
  // Juno Park was opened but never written to, so she is not in the list herself but behind
  // Recently Viewed.
  expect(await names(page)).toEqual(['Isaura Venn', 'Recently Viewed'])

  await isaura.click()
  // Index 2 is the third message: the first one of the character, the question, and the reply.
  await chat(page).nth(2).waitFor()
  await leave(page)
  await isaura.getByText('1', { exact: true }).waitFor({ state: 'detached' })
  await onIcon(0)
  await row(page, 'Recently Viewed').click()
  await row(page, 'Juno Park').click()
  await page.locator('textarea:focus').waitFor()
})

journey('chats can be pinned, put away, found and deleted', async ({ page, service, reopen }) => {
  await beginAs(page)
  const chats = ['Isaura Venn', 'Juno Park', 'Ember Quill']
  for (const name of chats) await talkTo(page, name)
  await openList(page)
  await become(page, chats)

  await pushAside(page, 'Isaura Venn', 150)
  // A button with an inert parent can't be used, so only the one that the swipe has uncovered will
  // do.
  await row(page, 'Isaura Venn').locator(':not([inert]) > button', { hasText: 'Pin' }).click()
  // Here the order does matter: a pinned chat comes first, whoever answered last.
  await vi.waitFor(async () => expect((await names(page))[0]).toBe('Isaura Venn'), 60_000)
  await more(page, 'Ember Quill', 'Archive')
  await page.getByRole('dialog').waitFor({ state: 'detached' })
  await become(page, ['Isaura Venn', 'Archived Messages', 'Juno Park'])

  await tap(page, 'Search')
  // Capitals must not matter. The space in front also fits the gap in “Juno Park”.
  await page.getByRole('searchbox').fill(' PARK')
  await become(page, ['Juno Park'])
  await tap(page, 'Cancel')
  await tap(page, 'Filters')
  await tap(page, 'Novel')
  await see(page, 'No results found')
  await tap(page, 'All')
  await page.keyboard.press('Escape')

  // The failure is used up by one request, so the first round gets the error and the second, on
  // the row that is still there, succeeds.
  await service.fail({ path: '/unmatch$', errCode: 500 })
  for (const answer of ['Something went wrong. Please try again.', 'Deleted successfully.']) {
    await more(page, 'Juno Park', 'Delete Chat')
    await tap(page, 'Delete')
    await see(page, answer)
  }
  await become(page, ['Isaura Venn', 'Archived Messages'])
  const again = await reopen()
  await openList(again)
  await become(again, ['Isaura Venn', 'Archived Messages'])
  await row(again, 'Archived Messages').click()
  await more(again, 'Ember Quill', 'Unarchive')
  // Nobody taps Back: the page of archived chats closes when its last chat has left, and its row
  // goes from the list as well.
  await again.getByRole('heading', { name: 'Archived Messages' }).waitFor({ state: 'detached' })
  await become(again, ['Isaura Venn', 'Ember Quill'])
})

journey('the same chats stand on every phone of a user, with or without a network', async walk => {
  const { page, service, reopen, openElsewhere } = walk
  await signInWith(page, service, 'ada@example.com')
  await keepApp(page)
  await talkTo(page, 'Isaura Venn')
  await talkTo(page, 'Juno Park')
  await openList(page)

  // So many failures outlast whatever the app retries by itself, so the Retry button has to
  // appear; recover() ends them.
  await service.fail({ path: '/msg/', errCode: 500, count: 1000 })
  const other = await openElsewhere()
  await signInWith(other, service, 'ada@example.com')
  await openList(other)
  await other.getByRole('button', { name: 'Retry' }).waitFor()
  await service.recover()
  // The app may retry first.
  tap(other, 'Retry').catch(() => {})
  await become(other, ['Juno Park', 'Isaura Venn'])

  await service.stop()
  // With the service stopped, the reopened app can only show the list that it has kept.
  const offline = await reopen()
  await openList(offline)
  await become(offline, ['Juno Park', 'Isaura Venn'])
})
