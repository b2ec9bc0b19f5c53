/*
 * Reads novels the way a user does, tapping from line to line until choices or another landmark
 * appear. `readUntil` is the motor of it, and `told` fetches the history, by which the journeys
 * check that nothing was lost, repeated or different on another device. They cover playing as a
 * new persona, streams that are slow, break off or can't start, and a place in the story shared by
 * two devices.
 */
import type { Page } from 'playwright-core'
import { expect, vi } from 'vitest'
import { journey, roughJourney } from './journey'
import { beginAs, keepApp, kill, see, signInWith, tap } from './steps'

/**
 * For `vi.waitFor`: a new try every 100 ms, for a minute at most.
 */
const soon = { timeout: 60_000, interval: 100 }

/** What the reader can do or say now. */
const choices = (page: Page) => page.locator('section[aria-label="Choose a response"] button:enabled:not([aria-label])')
const scene = (page: Page) => page.getByRole('button', { name: 'Tap to continue' })
const goOn = (page: Page) => scene(page).click({ position: { x: 180, y: 300 } })
/** The line that is told now. */
const line = (page: Page) => page.getByRole('article').last()
const role = (page: Page) => page.getByRole('heading', { name: 'Choose Your Identity' })

/**
 * Returns as soon as the sign for loading shows, not when it has gone.
 */
const waits = (page: Page) => page.getByRole('status', { name: 'Loading' }).last().waitFor()

/** Goes on until something is to be seen. */
const readUntil = (page: Page, isThere: () => Promise<number>) =>
  vi.waitFor(async () => {
    // Looks before it taps, so it never taps past what it seeks. The error below makes
    // `vi.waitFor` try again, which gives at most one tap in each round.
    if (await isThere()) return
    await goOn(page)
    throw new Error('There is more to read')
  }, soon)

const readOn = (page: Page) => readUntil(page, () => choices(page).count())

/**
 * Doesn't wait for a reply; the caller has to.
 */
async function say(page: Page, text: string) {
  await page.getByRole('textbox', { name: 'Type here' }).fill(text)
  await tap(page, 'Send')
}

async function open(page: Page, title: string) {
  await tap(page, 'Novel')
  await page.getByText(title).last().click()
  await tap(page, 'Start reading')
}

/** All that was told and said so far. */
async function told(page: Page): Promise<string[]> {
  await tap(page, 'History')
  const dialog = page.getByRole('dialog')
  // `allInnerTexts` doesn't wait, so the first entry has to be there before the texts are read.
  await dialog.getByRole('article').first().waitFor()
  const texts = await dialog.getByRole('article').allInnerTexts()
  await tap(page, 'Cancel')
  // The entries are articles like the lines of the story. While the dialog is there, `line` could
  // pick one of them.
  await dialog.waitFor({ state: 'detached' })
  return texts.reverse()
}

journey('a novel is found by its kind, read line by line, and played as somebody else', async ({ page }) => {
  await beginAs(page)
  await tap(page, 'Novel')
  await tap(page, 'Eerie')
  await page.getByText('The Second Knock').last().click()
  await tap(page, /^Liv/)
  await see(page, 'Liv Aske')
  await tap(page, 'Start reading')
  await readUntil(page, () => role(page).count())
  await page.getByRole('button', { name: 'Create Persona' }).last().click()
  await page.getByRole('textbox', { name: 'Name your Persona' }).fill('Ottoline')
  await tap(page, 'Save')
  await page.getByRole('button', { name: 'Ottoline', pressed: true }).waitFor()
  await tap(page, 'Continue')

  // What one writes is a choice, or somebody answers it.
  const first = await choices(page).allInnerTexts()
  // This is none of the choices, so the story must not move on: after the reply the same choices
  // have to be offered again.
  await say(page, 'How are you?')
  await see(page, 'Ottoline')
  await readOn(page)
  expect(await choices(page).allInnerTexts()).toEqual(first)
  await choices(page).first().click()
  await see(page, first[0]!)
  await readOn(page)
  expect(await choices(page).allInnerTexts()).not.toEqual(first)
  // The two are the question that was typed and the choice that was tapped.
  expect((await told(page)).filter(text => text.startsWith('Ottoline'))).toHaveLength(2)

  // A finger that rests on the page leaves only the picture.
  await page.mouse.move(180, 200)
  await page.mouse.down()
  // The choices stay in the document while the finger is down, but within something inert. The
  // locator stops matching once that is lifted, which counts as detached.
  const hidden = page.locator('[inert] section[aria-label="Choose a response"]')
  await hidden.waitFor()
  await page.mouse.up()
  await hidden.waitFor({ state: 'detached' })
})

journey('a novel goes on after a slow answer, one that breaks off, and while the service is away', async walk => {
  const { page, service } = walk
  await beginAs(page)
  await keepApp(page)
  await open(page, 'Three Things')
  await readUntil(page, () => role(page).count())
  await tap(page, 'Continue')

  // Holds the next passage back, so that the reader gets to the end of what is there and has to
  // see the loading sign.
  await service.fail({ path: '/llm/stream', delay: 3000 })
  await choices(page).first().click()
  await goOn(page)
  await waits(page)
  await readOn(page)

  // The stream ends at its third 'c' event, when a part has already come. The rest has to follow
  // without a tap on anything like Retry.
  await service.fail({ path: '/llm/stream', event: 'c', nth: 3, cut: true })
  await choices(page).first().click()
  await readOn(page)

  await service.stop()
  // Read before the tap, because the choices change after it.
  const said = await choices(page).first().innerText()
  await choices(page).first().click()
  await see(page, said)
  await goOn(page)
  await waits(page)
  await service.start()
  await readOn(page)

  // Nothing is missing, and nothing was told twice.
  const all = await told(page)
  // A short or empty history would pass the check for duplicates too easily, so it needs more than
  // 15 entries first.
  expect(all.length).toBeGreaterThan(15)
  expect(new Set(all).size).toBe(all.length)
})

roughJourney('a reader goes on where they were, also after a restart and on another phone', async walk => {
  const { page: phone, service, reopen, openElsewhere } = walk
  // Enters by the shelf of begun novels, not by `open`, because the place in the story is to be
  // kept.
  const begun = async (page: Page) => {
    await tap(page, 'Novel')
    await page.getByRole('region', { name: 'Continue Reading' }).getByText('Please Touch').click()
    await line(page).waitFor()
  }
  // Both devices sign in with the same address, which is what joins their reading.
  await signInWith(phone, service, 'ada@example.com')
  await open(phone, 'Please Touch')
  await readUntil(phone, () => role(phone).count())
  await tap(phone, 'Continue')
  await choices(phone).first().click()
  const here = "It's ten o'clock."
  const isHere = (page: Page) => line(page).getByText(here)
  await readUntil(phone, () => isHere(phone).count())

  await kill(phone)
  const again = await reopen()
  await begun(again)
  // No tap comes before this check: the line has to be there as soon as the novel opens.
  await isHere(again).waitFor()

  const tablet = await openElsewhere()
  await signInWith(tablet, service, 'ada@example.com')
  await begun(tablet)
  await isHere(tablet).waitFor()
  await readOn(tablet)
  const offered = await choices(tablet).allInnerTexts()
  // The line that one is reading stays until one goes on. Then comes what nobody has read.
  expect(await isHere(again).count()).toBe(1)
  // Taps first and compares afterwards, until the phone has caught up with the choices that the
  // tablet has reached.
  await vi.waitFor(async () => {
    await goOn(again)
    expect(await choices(again).allInnerTexts()).toEqual(offered)
  }, soon)
  expect(await told(again)).toEqual(await told(tablet))

  // Whoever begins anew sees the opening again.
  await tap(tablet, 'More')
  await tap(tablet, 'Restart')
  await tablet.getByRole('dialog').getByRole('button', { name: 'Restart' }).click()
  await see(tablet, 'Tap to continue')
  // Nobody touches the phone here. The restart on the tablet has to reach it and take its choices
  // away.
  await vi.waitFor(async () => expect(await choices(again).count()).toBe(0), soon)
})
