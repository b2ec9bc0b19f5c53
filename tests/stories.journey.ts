/*
 * Plays, writes, publishes and edits stories in a browser, against a service that is made to fail,
 * stop or answer late. The helpers form a chain: `write` opens an empty form, `describe` fills two
 * steps and stops on the second, `finish` goes on from there to the last step, and `publish` sends
 * the story off. Each relies on the page being where the one before left it. Texts typed on the
 * way serve as landmarks later: the line about the bell, for instance, shows that the new story's
 * chat has opened.
 */
import type { Page } from 'playwright-core'
import { expect } from 'vitest'
import { journey, roughJourney } from './journey'
import { beginAs, keepApp, kill, see, signInWith, tap } from './steps'

/**
 * Exact, since a name given as plain text also matches longer labels that contain it.
 */
const field = (page: Page, name: string) => page.getByRole('textbox', { name, exact: true })
const input = (page: Page) => field(page, 'Type here')
const told = (page: Page) => page.locator('[data-message]')
/**
 * Unlike `tap`, this matches a part of the name too, and it neither clicks nor pauses by itself.
 */
const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name }).last()

async function begin(page: Page) {
  await beginAs(page)
}

async function write(page: Page) {
  await tap(page, 'Create')
  await button(page, /^Create Story/).click()
}

async function bringPicture(page: Page, opener: string | RegExp) {
  // The click below doesn't go through `tap`, so it needs a pause of its own after the tap before
  // it.
  await page.waitForTimeout(400)
  await button(page, opener).click()
  // Listening starts before the tap that opens the chooser. Started afterwards, it could miss the
  // event and wait until the timeout.
  const chooser = page.waitForEvent('filechooser')
  await tap(page, 'Upload Image')
  await (await chooser).setFiles('service/cast/pictures/arvid-1.webp')
  await tap(page, 'Confirm')
}

/** Fills in the first two steps. */
async function describe(page: Page, title: string) {
  await field(page, 'Story Title').fill(title)
  await field(page, 'Story Brief').fill('A bookshop, and a letter that knows your name.')
  await bringPicture(page, /^Add Character Images/)
  await field(page, 'Name').fill('Mara')
  await field(page, 'Age').fill('34')
  await tap(page, 'Female')
  await field(page, 'Character Definition').fill('She owns the bookshop. She is calm and curious.')
  await tap(page, 'Next')
  await field(page, 'Core Plot').fill('Mara finds a letter in an old book. It was written tomorrow.')
  await field(page, 'User Role').fill('You only wanted to get out of the rain.')
  await field(page, 'Memory').fill('The letter must stay dry.')
}

async function finish(page: Page) {
  // The names tell which step each tap leaves; the loop only counts them. `describe` ended on step
  // 2, so three taps lead to step 5, where the opening is written. The two later taps on Next lead
  // to step 7, from which `publish` works.
  for (const _ of ['plot', 'world', 'storytelling']) await tap(page, 'Next')
  await field(page, 'Narration').fill('It rains. The bell above the door rings twice.')
  await tap(page, 'Add Segment')
  // Chooses who speaks in the new segment. The name comes from `describe`, and the segment's text
  // field carries it as well.
  await tap(page, 'Mara')
  await field(page, 'Mara').fill('*looks up* You are late.')
  await tap(page, 'Next')
  await bringPicture(page, 'Add Story Cover')
  // The crop button shows that the cover has been taken in. Only then does the form move on.
  await button(page, 'Adjust the Story avatar crop').waitFor()
  await tap(page, 'Next')
}

/** The home page has a tab of the same name. */
async function openOwn(page: Page) {
  await tap(page, 'Mine')
  // Makes sure that the user's own page has come before its tab is looked for.
  await see(page, 'Liked')
  await page.locator('button:visible', { hasText: /^Stories$/ }).click()
}

/** Asks for it, and agrees to it. */
async function publish(page: Page) {
  await tap(page, 'Create')
  // The button in the dialog has the same name as the one that opened it, so the search stays
  // inside the dialog.
  await page.getByRole('dialog').getByRole('button', { name: 'Create' }).click()
}

journey('a story is found in many places and played, also when the service is slow, refuses or is away', async walk => {
  const { expect, page, service } = walk
  // The tab loads before anybody opens it.
  await service.fail({ path: '/role-play/v1/list$', errCode: 5 })
  await begin(page)
  await keepApp(page)
  await tap(page, 'Stories')
  await tap(page, 'Retry')
  await button(page, /^The Last Ferry to Sund/).click()
  // The opening comes passage by passage.
  await page.getByText('Fog, a rusty ramp').waitFor()
  await page.getByText('mind the third step').waitFor()
  await service.fail({ path: '/chat/', delay: 3000 })
  // The answer is held back for three seconds, and has to arrive nevertheless.
  await input(page).fill('I kiss Tom.')
  await tap(page, 'Send')
  await page.getByText('Nobody told me it was that kind of crossing.').waitFor()
  // Counted once the last answer is there, so that only later messages raise the number.
  const before = await told(page).count()
  // The question is sent while nothing answers, and the service returns only afterwards. The app
  // has to deliver it by itself, without a tap on Retry.
  await service.stop()
  await input(page).fill('Where is the captain?')
  await tap(page, 'Send')
  await service.start()
  // The user's own question already adds one message. With 6 before, it makes 7, and only an 8th
  // shows that an answer came.
  await expect.poll(() => told(page).count(), { timeout: 30_000 }).toBeGreaterThan(before + 1)

  await page.goto(`${service.url}/?code=story-thessaly`)
  await see(page, 'Night sixty-one.')
  // `count` doesn't wait, so this comes after a text of the opened page has been seen. Asked
  // earlier, it could be 0 just because nothing was drawn yet.
  expect(await page.getByText('MATCH').count()).toBe(0)
  await tap(page, 'Start reading')
  await page.getByText('This is an opinion.').waitFor()
  await tap(page, 'Back')
  await page.getByText('Search', { exact: true }).last().click()
  await page.getByRole('searchbox').or(page.getByRole('textbox')).first().fill('taster')
  await tap(page, 'Stories')
  await button(page, /^The Prince's Taster/).waitFor()
})

roughJourney('a story is written in seven steps, survives a crash, and is published once', async walk => {
  const { expect, page: phone, service, reopen } = walk
  await begin(phone)
  await write(phone)
  // The form is still empty here, so Next has to complain instead of moving on.
  await tap(phone, 'Next')
  await see(phone, 'Please complete this field.')
  await describe(phone, 'The Rain Remembers')
  // A killed browser saves nothing more, so the app gets a second to store the draft before that.
  await phone.waitForTimeout(1000)
  await kill(phone)

  const page = await reopen()
  await tap(page, 'Mine')
  await button(page, /Drafts/).click()
  await button(page, /^The Rain Remembers/).click()
  // This field belongs to the second step, so the draft also opens where the writing stopped.
  // `finish` counts its taps from there.
  expect(await field(page, 'Memory').inputValue()).toBe('The letter must stay dry.')
  await finish(page)
  // The first request to create the story is cut off, and the user publishes again. The single
  // entry expected in the list below proves that two attempts don't make two stories.
  await service.fail({ path: '/role-play/ugc/create$', cut: true })
  await publish(page)
  await page.waitForTimeout(1500)
  await publish(page)
  await page.getByText('The bell above the door rings twice.').waitFor()
  await input(page).fill('I read the letter.')
  await tap(page, 'Send')
  // The opening has two passages, the narration and Mara's line, and the user's message is the
  // third. More than 3 therefore means that an answer came.
  await expect.poll(() => told(page).count(), { timeout: 30_000 }).toBeGreaterThan(3)
  await tap(page, 'Back')

  await openOwn(page)
  const mine = page.getByRole('button', { name: /^More options The Rain/i })
  await expect.poll(() => mine.count()).toBe(1)
  await mine.click()
  await tap(page, 'Delete')
  // Agrees to what the first tap asked for.
  await tap(page, 'Delete')
  await see(page, "You haven't created any Stories yet.")
})

journey('what two phones change about a story comes together', async walk => {
  const { page: phone, service, openElsewhere } = walk
  await signInWith(phone, service, 'ada@example.com')
  await write(phone)
  await describe(phone, 'The Rain Remembers')
  await finish(phone)
  await publish(phone)
  await leaveChat(phone)
  const edit = async (page: Page) => {
    await openOwn(page)
    await button(page, /^More options The Rain/i).click()
    await tap(page, 'Edit')
    await field(page, 'Story Title').waitFor()
  }
  const save = (page: Page) => tap(page, 'Save')
  // The phone opens its form before the tablet saves, so it then holds an outdated copy. In the
  // other order there would be nothing to bring together.
  await edit(phone)
  const tablet = await openElsewhere()
  await signInWith(tablet, service, 'ada@example.com')
  await edit(tablet)
  await field(tablet, 'Story Brief').fill('A bookshop, and a letter from tomorrow.')
  await save(tablet)
  await see(tablet, 'Saved successfully')

  // The phone changes the title and the tablet changed the brief. After the refused save, the form
  // must show the phone's title next to the tablet's brief.
  await field(phone, 'Story Title').fill('The Rain Forgets')
  await save(phone)
  await see(phone, 'Story details refreshed. Your edits are kept. Review them before submitting again.')
  expect(await field(phone, 'Story Title').inputValue()).toBe('The Rain Forgets')
  expect(await field(phone, 'Story Brief').inputValue()).toBe('A bookshop, and a letter from tomorrow.')
  // The same button again: now that the form knows the tablet's change, the save goes through.
  await save(phone)
  await see(phone, 'Saved successfully')
})

/** The new story's chat opens, and the user leaves it. */
async function leaveChat(page: Page) {
  await page.getByText('The bell above the door rings twice.').waitFor()
  await tap(page, 'Back')
}
