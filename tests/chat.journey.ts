/*
 * Plays written conversations from the first greeting to long histories, with failures, lost
 * connections and restarts along the way. The helpers at the top read the chat from the page:
 * `ids` shows whether messages are still the same ones, `texts` what they say, and `answered` when
 * the last reply is complete. Journeys usually make one request fail with `service.fail`, check
 * what the user sees, and then repeat the same tap to show that nothing was lost. Those that stop
 * the service or end the app compare the messages before and after.
 */
import type { Page } from 'playwright-core'
import { expect, vi } from 'vitest'
import { journey, roughJourney } from './journey'
import { beginAs, keepApp, kill, see, signInWith, tap } from './steps'

const bubbles = (page: Page) => page.locator('[data-message] article')
const ids = (page: Page) => page.locator('[data-message]').evaluateAll(rows => rows.map(row => row.dataset.message))
/**
 * Line breaks and runs of spaces become one space, so that rendered text can be compared with
 * plain strings.
 */
const texts = async (page: Page) => (await bubbles(page).allInnerTexts()).map(text => text.replaceAll(/\s+/g, ' '))
const field = (page: Page) => page.getByRole('textbox', { name: 'Type here' })
const typingSign = (page: Page) => page.getByRole('log').getByRole('status', { name: 'Loading' })
/**
 * Without `exact`, Playwright also accepts buttons whose names merely contain the given one.
 */
const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true })
const retry = (page: Page) => page.getByRole('log').getByRole('button', { name: 'Retry' })
/** The buttons appear once the last reply is completely revealed. */
const answered = (page: Page) => button(page, 'Regenerate').waitFor()

/**
 * Waiting for the first bubble keeps a following `texts` or `ids` from reading a list that is
 * still empty.
 */
async function openChat(page: Page, name = 'Isaura Venn') {
  await page.getByRole('button', { name }).first().click()
  await bubbles(page).first().waitFor()
}

/** Waits until these are the messages. */
const become = (page: Page, expected: string[]) =>
  vi.waitFor(async () => expect(await texts(page)).toEqual(expected), { timeout: 60_000, interval: 100 })

async function arrive(page: Page) {
  await beginAs(page)
}

/** A double click must send the text only once. */
async function write(page: Page, text: string) {
  await field(page).fill(text)
  await button(page, 'Send').dblclick()
}

async function ask(page: Page, text: string) {
  await write(page, text)
  await answered(page)
}

journey('a character greets whoever comes, and answers what was written on their card', async ({ page }) => {
  await arrive(page)
  await openChat(page)
  await see(page, 'She sets the lantern down and counts the cups, though there are two.')
  await tap(page, 'Back')

  await tap(page, 'For You')
  await page.getByRole('region', { name: 'For You' }).tap()
  await page.locator('[data-place="0"]').getByRole('button', { name: 'Chat' }).click()
  await bubbles(page).first().waitFor()
  await tap(page, 'Back')

  await page.keyboard.press('ArrowDown')
  await page.getByRole('textbox', { name: 'Chat with' }).fill('Good evening')
  await tap(page, 'Chat Now')
  await answered(page)
  // The greeting has index 0, so the text from the card has to be the very next message.
  expect((await texts(page)).indexOf('Good evening')).toBe(1)
  await tap(page, 'Back')
  expect(await page.getByRole('textbox', { name: 'Chat with' }).inputValue()).toBe('')
})

journey(
  'a reply grows before the eyes of whoever waits, and leaves those alone who read further up',
  async ({ page }) => {
    // In a low window even a short conversation is taller than the screen, which leaves room to
    // scroll up.
    await page.setViewportSize({ width: 375, height: 560 })
    await arrive(page)
    await openChat(page)
    await ask(page, 'Where are we?')
    await write(page, 'Tell me a story')
    await page.getByRole('log').getByText('Tell me a story', { exact: true }).waitFor()
    await typingSign(page).waitFor()
    // Whoever has to wait can already write the next message.
    const field = page.getByRole('textbox', { name: 'Type here' })
    await field.fill('And then?')
    expect(await button(page, 'Send').isDisabled()).toBe(true)
    await field.fill('')

    await typingSign(page).waitFor({ state: 'detached' })
    // Scrolls up by `up` pixels, then reports where the second message is and how long the text of
    // the last one has grown. With 0 it measures without moving anything.
    const look = (up: number) =>
      page.getByRole('log').evaluate((box, up) => {
        box.scrollTop -= up
        const rows = box.querySelectorAll<HTMLElement>('[data-message]')
        return { top: rows[1]!.getBoundingClientRect().top, length: [...rows].at(-1)!.textContent.length }
      }, up)
    const { length } = await look(200)
    // Wait until the scrolling has stopped.
    await page.waitForTimeout(250)
    const { top } = await look(0)
    await answered(page)
    const after = await look(0)
    // The reply must have grown since the first look, or the unmoved position below would prove
    // nothing.
    expect(after.length).toBeGreaterThan(length)
    expect(Math.abs(after.top - top)).toBeLessThan(2)
  },
)

journey('what was said can be continued, replaced, edited, copied and taken back', async ({ page, service }) => {
  await page.context().grantPermissions(['clipboard-read', 'clipboard-write'])
  await arrive(page)
  await openChat(page)
  await ask(page, 'Where are we?')
  await tap(page, 'More')
  await page.getByRole('switch', { name: 'Go On Button' }).click()
  await tap(page, 'Back')
  const before = await ids(page)
  // Another answer needs the old one deleted first. When that fails, all messages must keep their
  // ids.
  await service.fail({ path: '/del_msg$', errCode: 500 })
  await tap(page, 'Regenerate')
  await see(page, 'Something went wrong. Please try again.')
  expect(await ids(page)).toEqual(before)
  await tap(page, 'Regenerate')
  // The old button may still be there right after the tap, and `answered` alone could take it for
  // the new one. The sign shows that a new reply is under way.
  await typingSign(page).waitFor()
  await answered(page)
  const after = await ids(page)
  // Of the earlier messages only the greeting and the question remain; the old reply is gone, not
  // just rewritten under its id.
  expect(after.filter(id => before.includes(id))).toEqual(before.slice(0, 2))

  await service.fail({ path: '/llm/stream$', errCode: 500 })
  await tap(page, 'Continue')
  await see(page, 'Oops! Message sending failed. Please try again later.')
  await tap(page, 'Regenerate')
  await typingSign(page).waitFor()
  await answered(page)
  const said = await texts(page)

  await tap(page, 'Continue')
  await typingSign(page).waitFor()
  await answered(page)
  // Continuing adds one message at the end and leaves the ones before it as they were.
  expect((await texts(page)).slice(0, -1)).toEqual(said)

  await tap(page, 'Edit')
  const editField = page.getByRole('textbox', { name: 'Edit' })
  // Ten letters 1001 times make 10010, just over the limit. The field keeps the whole text instead
  // of cutting it, and only saving is blocked.
  await editField.fill('Too much. '.repeat(1001))
  await see(page, 'Too long: 10010 of 10000 letters')
  expect([(await editField.inputValue()).length, await button(page, 'Save').isDisabled()]).toEqual([10_010, true])
  await editField.fill('*nods* On the edge of a map.')
  // After a failed save the editor stays open with its text, so the second tap can save it.
  await service.fail({ path: '/reset_msg$', errCode: 500 })
  await tap(page, 'Save')
  await see(page, 'Could not save your changes. Please try again.')
  await tap(page, 'Save')
  await editField.waitFor({ state: 'detached' })

  // Places count from the end when negative: -1 is the newest message, -2 the one before it.
  const hold = async (place: number, option: string) => {
    await bubbles(page).nth(place).click({ button: 'right' })
    await tap(page, option)
  }
  await hold(-1, 'Copy')
  expect(await page.evaluate(() => navigator.clipboard.readText())).toBe('*nods* On the edge of a map.')
  // The newest message is the continuation that was just edited. Rewinding to the one before it
  // removes it, which leaves exactly what `said` recorded.
  await hold(-2, 'Rewind')
  await see(page, 'Rewind will also delete related memories. Continue?')
  // Listening begins before the click, since a quick response could otherwise be missed.
  const deleted = page.waitForResponse(/del_msg/)
  await button(page, 'Rewind').last().click()
  await deleted
  await become(page, said)
  // After a reload the deleted message must not come back.
  await page.reload()
  await become(page, said)
})

journey('whatever was refused can be sent again, and without a connection all waits', async walk => {
  const { page, service, reopen } = walk
  await arrive(page)
  await keepApp(page)
  await openChat(page)
  await service.fail({ path: '/llm/stream$', errCode: 500 })
  await write(page, 'How are you?')
  await see(page, 'Oops! Message sending failed. Please try again later.')
  const [greeting] = await texts(page)
  await become(page, [greeting!, 'How are you?'])
  // This fault names the fourth `d` event of the stream instead of refusing the request. The reply
  // still has to be completed without another tap.
  await service.fail({ path: '/llm/stream$', event: 'd', nth: 4, cut: true })
  await retry(page).click()
  await answered(page)
  const said = await texts(page)
  expect(said.slice(0, 2)).toEqual([greeting, 'How are you?'])

  await service.stop()
  const offline = await reopen()
  await openChat(offline)
  expect(await texts(offline)).toEqual(said)
  await write(offline, 'Hello?')
  await write(offline, 'Anybody?')
  const waiting = offline.getByRole('img', { name: 'Waiting to be sent' })
  await vi.waitFor(async () => expect(await waiting.count()).toBe(2), 60_000)
  await service.start()
  await answered(offline)
  const all = await texts(offline)
  expect(all.slice(0, said.length + 1)).toEqual([...said, 'Hello?'])
  // The two waiting messages are answered one after the other. If `said` holds 3 messages,
  // 'Hello?' is at index 3 and 'Anybody?' at 5 or later, with at least one reply between them.
  expect(all.indexOf('Anybody?')).toBeGreaterThan(said.length + 1)
  expect(await waiting.count()).toBe(0)
})

journey('a long chat leads to its first message, and back to the newest', async ({ page }) => {
  const count = 300
  // Answers requests for the history within the browser, with the user id taken from each request,
  // so the 300 messages need not be written first.
  const answer = (path: string, data: (userId: string) => object) =>
    page.route(`**/msg/${path}`, route =>
      route.fulfill({ json: { errCode: 0, data: data(route.request().postDataJSON().userId) } }),
    )
  await answer('get_max_seq', () => ({ seq: count }))
  // `seq` runs from 1 to 300, in step with the highest number reported above, so 'Message 299.' is
  // the newest. Up to 19 repeated sentences give the rows different heights.
  await answer('get_msg', user_id => ({
    history: Array.from({ length: count }, (_, i) => ({
      ...{ user_id, bot_id: 'isaura', client_msg_id: `${i}`, msg_from: i % 2 ? 100 : 101, content_type: 101 },
      ...{ content: `Message ${i}. ${'So it was said. '.repeat(i % 20)}`, send_time: i + 1, seq: i + 1, status: 1 },
    })),
  }))
  await arrive(page)
  await openChat(page)
  const list = page.getByRole('log')
  const first = bubbles(page).filter({ hasText: 'Message 0.' })
  const last = bubbles(page).filter({ hasText: `Message ${count - 1}.` })
  // Being in the document is not enough: the element at the centre of the message must belong to
  // it. A message that is covered there, or whose centre is off the screen, does not count.
  const isSeen = (message: typeof first) =>
    message.evaluate(row => {
      const { x, y, width, height } = row.getBoundingClientRect()
      return row.contains(document.elementFromPoint(x + width / 2, y + height / 2))
    })
  const seeIt = (message: typeof first) => vi.waitFor(async () => expect(await isSeen(message)).toBe(true), 60_000)
  await last.waitFor()
  await list.evaluate(box => box.scrollBy(0, -900))
  await tap(page, 'Oldest')
  await first.waitFor()
  // Wait until rows far from the screen have been removed.
  await last.waitFor({ state: 'detached' })
  await page.waitForTimeout(500)
  await seeIt(first)
  await list.getByRole('button', { name: 'more' }).click()
  await page.waitForTimeout(400)
  await seeIt(list.getByRole('button', { name: 'less' }))
  await list.evaluate(box => box.scrollBy(0, 50))
  await tap(page, 'Newest')
  await last.waitFor()
  await seeIt(last)

  // The user is reading a message right below the one they rewind to, which will be deleted.
  const kept = bubbles(page).filter({ hasText: `Message ${count - 9}.` })
  const gone = bubbles(page).filter({ hasText: `Message ${count - 8}.` })
  // Puts the top of the first message to be deleted 5 px above a third of the box's height. In a
  // box 600 px high it ends up 195 px from the top, with the kept message directly above.
  await gone.evaluate(row => {
    const box = row.closest('[role=log]')!
    const { top, height } = box.getBoundingClientRect()
    box.scrollTop += row.getBoundingClientRect().top - top - height / 3 + 5
  })
  await kept.click({ button: 'right' })
  await tap(page, 'Rewind')
  await button(page, 'Rewind').last().click()
  await gone.waitFor({ state: 'detached' })
  // The eight messages below are gone and the list is shorter, yet the kept message must still be
  // on the screen.
  await seeIt(kept)
})

/**
 * Milliseconds after sending: while the message is being stored, before the reply, during it, and while it is being
 * stored.
 */
const moments = [0, 15, 45, 150, 700, 1200, 2000]

// Each round sends a message, waits for one of the moments and then ends the app. Neither a lost
// message nor one sent twice is allowed, on this device or on a second one.
roughJourney('wherever the app is ended, device and service have the same messages', async walk => {
  const { service, reopen, openElsewhere } = walk
  let { page } = walk
  await signInWith(page, service, 'ada@example.com')
  await openChat(page)
  const said: string[] = []
  const sayMore = async (text: string) => {
    // The text was still in the field when the app ended.
    const unsent = await field(page).inputValue()
    // That text is already in `said`, so it is only sent. The new text is dropped for this round:
    // if 'Message 2' is still in the field, 'Message 3' is never written.
    if (unsent) return tap(page, 'Send')
    said.push(text)
    await write(page, text)
  }
  for (const [i, moment] of moments.entries()) {
    await sayMore(`Message ${i}`)
    await page.waitForTimeout(moment)
    // Odd rounds reload twice, the second time while the first start may still be fetching; even
    // rounds kill the app and open it again.
    if (i % 2) {
      await page.reload()
      // The app has started to look for new messages.
      await page.waitForTimeout(moment)
      await page.reload()
      await bubbles(page).first().waitFor()
    } else {
      await kill(page)
      page = await reopen()
      await openChat(page)
    }
  }
  await sayMore('The end')
  await answered(page)

  const kept = await texts(page)
  // Comparing the filtered list as a whole finds missing, doubled and reordered messages alike.
  expect(kept.filter(text => said.includes(text))).toEqual(said)

  const other = await openElsewhere()
  await signInWith(other, service, 'ada@example.com')
  await openChat(other)
  await become(other, kept)
})

journey('whoever does not know what to say picks a line, and keeps some of their own', async ({ page, service }) => {
  await arrive(page)
  await keepApp(page)
  await openChat(page)
  await service.fail({ path: '/propose$', errCode: 500 })
  await tap(page, 'Chat Starter')
  // The error text is itself what has to be tapped to try again.
  await tap(page, 'Something went wrong. Please try again.')
  await tap(page, 'Milk please.')
  await answered(page)
  expect((await texts(page))[1]).toBe('Milk please.')

  await tap(page, 'Chat Starter')
  await tap(page, 'Write your own')
  // The chat's own field has the same name, hence `last`.
  await page.getByRole('textbox', { name: 'Type here' }).last().fill('Guess what I found')
  await service.fail({ path: '/starter/add$', errCode: 500 })
  await tap(page, 'Save')
  await see(page, 'Something went wrong. Please try again.')
  await tap(page, 'Save')
  await button(page, 'Guess what I found').waitFor()

  await service.stop()
  // Without the service the picked line still appears in the chat, and its reply comes once the
  // service is back.
  await tap(page, 'Guess what I found')
  await page.getByRole('log').getByText('Guess what I found').waitFor()
  await service.start()
  await answered(page)
})

journey('whoever keeps asking for another answer picks one of two', async ({ page, service }) => {
  await arrive(page)
  await openChat(page)
  await ask(page, 'Tell me more')
  const choices = page.getByRole('dialog').locator('[aria-pressed]')
  for (let i = 0; i < 3; i++) {
    await tap(page, 'Regenerate')
    // The third request brings up two choices instead of a finished reply, so there is no button
    // to wait for.
    if (i < 2) await answered(page)
  }
  await choices.first().waitFor()
  // Cancelling does not discard the choices; they can be opened again from the chat.
  await tap(page, 'Cancel')
  await tap(page, 'Choose a response')
  const text = await choices.last().innerText()
  await choices.last().click()
  // A refused choice leaves the dialog and its selection in place for a second 'Confirm'.
  await service.fail({ path: '/choose/msg$', errCode: 500 })
  await tap(page, 'Confirm')
  await see(page, 'Something went wrong. Please try again.')
  await tap(page, 'Confirm')
  await choices.first().waitFor({ state: 'detached' })
  expect((await texts(page)).at(-1)).toBe(text.replaceAll(/\s+/g, ' '))
})
