/*
 * Takes characters from the first picture to publishing, editing and deleting, and breaks the way
 * at several points. The steps follow each other: a picture, the text about the character, then
 * the page with Private and Create, after which the chat opens. The journeys differ in where the
 * picture comes from and in what goes wrong, while the small helpers recognise each step by
 * something that is only there once it is ready. What the user has typed must survive going back,
 * a restart, a lost answer and a refusal.
 */
import type { Page } from 'playwright-core'
import { expect } from 'vitest'
import { journey } from './journey'
import { beginAs, bringPicture, see, tap } from './steps'

const field = (page: Page, name: string) => page.getByRole('textbox', { name, exact: true })
const answers = (page: Page) => page.getByRole('log').getByRole('article')

async function begin(page: Page) {
  await beginAs(page)
  await tap(page, 'Create')
  await page.getByRole('button', { name: /^Create Character/ }).click()
}

const face = (page: Page) => page.getByRole('button', { name: "Crop your character's face for the avatar." })

/** An earlier tap at the same place would belong to this one. */
const afterTap = (page: Page) => page.waitForTimeout(400)

/** The tab of the same name lies behind the page. */
async function publish(page: Page) {
  // Private is a sign that the last step is in front; before that, a tap on Create could reach the
  // tab.
  await see(page, 'Private')
  await tap(page, 'Create')
}
const isWritten = (page: Page) => field(page, 'Greeting').and(page.locator(':not(:placeholder-shown)')).waitFor()

journey('a picture is drawn while the user writes about the character', async ({ page }) => {
  await begin(page)
  await page.getByRole('button', { name: 'Moonlight' }).click()
  await tap(page, 'Write for me')
  await tap(page, 'Generate 20')
  await field(page, 'Name').waitFor()
  // The user leaves the form and comes back while the picture is being drawn, and the drawing has
  // to go on regardless.
  await tap(page, 'Back')
  await tap(page, 'Continue')
  await field(page, 'Name').waitFor()
  await tap(page, 'Write for me')
  await isWritten(page)
  // Either label will do, as the drawing may or may not be finished by now.
  await page.getByRole('button', { name: /Generating|Select/ }).click()
  // On a busy machine, drawing takes its time.
  await page.getByRole('button', { name: 'Photo 2', disabled: false }).click({ timeout: 150_000 })
  await tap(page, 'Done')
  await afterTap(page)
  await tap(page, 'Continue')
  await publish(page)
  await answers(page).first().waitFor()
  await tap(page, 'Back')
  await see(page, 'Almost Featured!')
  await tap(page, 'Not Now')
  // One question is enough: nobody is asked for stars as well.
  await page.getByRole('dialog').waitFor({ state: 'detached' })
})

journey('a character with a picture of their own is written, published, changed and deleted', async ({ page }) => {
  await begin(page)
  await bringPicture(page)
  await face(page).waitFor()
  await tap(page, 'Continue')

  await field(page, 'Name').fill('Odo')
  await tap(page, 'Write for me')
  await isWritten(page)
  // Writing by itself fills what is empty but leaves the name that the user has typed.
  expect(await field(page, 'Name').inputValue()).toBe('Odo')
  await field(page, 'Greeting').fill('You are late. Roll?')
  // 16 characters taken 20 times make a description of 320.
  await field(page, 'Description').fill('Bakes at night. '.repeat(20))
  await page.getByRole('button', { name: /^Tags/ }).click()
  for (const tag of ['Ghost', 'Robot', 'Comedy', 'Done']) await tap(page, tag)
  // Three tags were tapped, but Ghost must not be among those that stand in the end.
  await page.getByRole('button', { name: 'Tags Robot, Comedy' }).waitFor()
  await tap(page, 'Continue')
  await publish(page)

  await see(page, 'You are late. Roll?')
  await field(page, 'Type here').fill('Hello, who are you?')
  await tap(page, 'Send')
  // Index 2 is the third article: the greeting, the user's question, and the answer to it.
  await answers(page).nth(2).waitFor()

  await tap(page, 'Back')
  await see(page, 'Almost Featured!')
  await tap(page, 'Not Now')
  await tap(page, 'Mine')
  await tap(page, 'Characters')
  await tap(page, 'Edit Odo')
  await page.getByRole('button', { name: /^Character Name/ }).click()
  await field(page, 'Name').fill('Otto')
  await tap(page, 'Done')
  await page.getByRole('button', { name: 'Character Name Otto' }).waitFor()
  await tap(page, 'Save')
  // The new name on this button shows that the change has reached the list, not just the editor.
  await tap(page, 'Edit Otto')
  await tap(page, 'Delete')
  await page.getByRole('dialog').getByRole('button', { name: 'Delete' }).click()
  await see(page, 'Want your own AI buddy? Create your first character!')
})

journey(
  'whoever is interrupted goes on where they were, with several characters',
  async ({ page, service, reopen }) => {
    await begin(page)
    await tap(page, 'Upload Photo')
    await bringPicture(page)
    await face(page).waitFor()
    await tap(page, 'Continue')
    await field(page, 'Name').fill('Odo')
    await field(page, 'Description').fill('Bakes at night.')
    // Nobody saves this draft by hand, so the app gets a second to keep it before it is reopened.
    await page.waitForTimeout(1000)

    const again = await reopen()
    await tap(again, 'Create')
    await again.getByRole('button', { name: /^Create Character/ }).click()
    // Create Character begins a second character here instead of going on with Odo, whose draft
    // has to stay untouched.
    await field(again, 'Image Description').fill('a lighthouse')
    await tap(again, 'Exit now?')
    await tap(again, 'Save as draft and exit')
    await tap(again, 'Create')
    await afterTap(again)
    await again.getByRole('button', { name: /^Drafts/ }).click()
    // Index 1 is the second draft: the one kept without being asked and the one just saved on
    // leaving.
    await again.getByRole('main').getByRole('article').nth(1).waitFor()
    await again.getByRole('button', { name: 'Odo' }).click()
    expect(await field(again, 'Description').inputValue()).toBe('Bakes at night.')

    // The answer is lost, so the user tries again.
    await tap(again, 'Write for me')
    await isWritten(again)
    await tap(again, 'Continue')
    // An empty body stands in for the answer, so the app can't tell whether the character was
    // created.
    await service.fail({ path: '/bot/create$', body: '' })
    await tap(again, 'Create')
    await again.getByRole('status').getByText('network').waitFor()
    await tap(again, 'Create')
    await answers(again).first().waitFor()
    await tap(again, 'Back')
    await tap(again, 'Mine')
    await tap(again, 'Characters')
    await again.getByRole('button', { name: 'Edit Odo' }).waitFor()
    // Create was tapped twice for the same draft, and yet there must be one Odo.
    expect(await again.getByRole('button', { name: 'Edit Odo' }).count()).toBe(1)
    // The draft of Odo went when he was published, so of the two only the lighthouse is left.
    await again.getByRole('button', { name: 'Drafts 1' }).waitFor()
  },
)

journey('what the service refuses is explained, and nothing that was typed is lost', async ({ page, service }) => {
  await begin(page)
  // The wait for the chooser begins before the click that opens it; the other way round, the event
  // could be missed.
  const chooser = page.waitForEvent('filechooser')
  await page.getByRole('button', { name: 'Upload Photo' }).first().click()
  // Name and type claim a JPEG but the bytes are text, so the refusal must come from the content.
  await (await chooser).setFiles({ name: 'me.jpg', mimeType: 'image/jpeg', buffer: Buffer.from('<script>') })
  await see(page, 'This file is not a picture that can be shown here.')
  // One upload fails. The same picture brought once more has to get through without starting over.
  await service.fail({ path: '/uploads/', status: 503 })
  await bringPicture(page)
  await see(page, 'Image upload failed. Please try again.')
  await bringPicture(page)
  await face(page).waitFor()
  await tap(page, 'Continue')

  // Nothing is filled in yet, so this tap must lead to a message and not to the next step.
  await tap(page, 'Continue')
  await see(page, 'Something is missing here.')
  await field(page, 'Name').fill('<b>Odo</b>')
  // The complaint comes while typing, with no tap on Continue.
  await see(page, '< > { } are not allowed here.')
  await field(page, 'Name').fill('Odo')
  await field(page, 'Description').fill('Met a preteen.')
  await see(page, 'This contains a word that is not allowed.')
  await field(page, 'Description').fill('Bakes at night.')
  await service.fail({ path: '/img/botInfo/gen$', errCode: 500 })
  await tap(page, 'Write for me')
  await see(page, 'Nothing came to mind. Please try again.')
  await tap(page, 'Write for me')
  await isWritten(page)
  await tap(page, 'Continue')
  await service.fail({ path: '/bot/create$', errCode: 3004 })
  await publish(page)
  // Any words will do here. The filter passes over status elements that are there but empty.
  await page.getByRole('status').filter({ hasText: /\w/ }).first().waitFor()
  await tap(page, 'Back')
  expect(await field(page, 'Description').inputValue()).toBe('Bakes at night.')
})
