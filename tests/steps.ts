import type { Locator, Page } from 'playwright-core'
import { Gender, ShowMeType } from '../src/models'
import type { TestService } from './TestService'

// Steps that many journeys share.

/** In milliseconds: the app takes faster taps for a double tap. */
export const betweenTaps = 450

/** The last match is on top: a closing dialog is still there for a moment. */
export async function tap(page: Page, name: string | RegExp) {
  await page.waitForTimeout(betweenTaps)
  await page.getByRole('button', { name, exact: true }).last().click()
}

/**
 * Opens the chat with a character that the home page recommends. While that page fades in, taps don't reach it, and
 * the browser would look for the character by moving to another of its tabs.
 */
export async function openChat(page: Page, name = 'Isaura Venn') {
  await page.waitForTimeout(betweenTaps)
  await page.waitForFunction(
    () => document.elementFromPoint(innerWidth / 2, innerHeight / 2) !== document.documentElement,
  )
  await page.getByRole('button', { name }).first().click()
  await page.locator('[data-message]').first().waitFor()
}

/** Follows a link to a character, and opens what people say about them. */
export async function openComments(page: Page) {
  await page.goto(`${new URL(page.url()).origin}/?code=isaura`)
  await page.getByRole('log').getByRole('article').first().waitFor()
  await page.getByRole('heading', { name: 'Isaura Venn' }).last().click()
  await tap(page, 'Comments')
}

/** Says something in the open chat, and waits until the character has answered. */
export async function say(page: Page, text: string) {
  await page.getByRole('textbox', { name: 'Type here' }).fill(text)
  await tap(page, 'Send')
  await page.getByRole('button', { name: 'Regenerate' }).waitFor()
}

/** For a new character. The app finds the face by itself. */
export async function bringPicture(page: Page) {
  const chooser = page.waitForEvent('filechooser')
  await page.getByRole('button', { name: 'Upload Photo' }).first().click()
  await (await chooser).setFiles('service/cast/pictures/arvid.webp')
  await tap(page, 'Confirm')
}

/** The user looks at the app, or at something else. */
export const look = (page: Page, isVisible: boolean) =>
  page.evaluate(isVisible => {
    const values = { hidden: !isVisible, visibilityState: isVisible ? 'visible' : 'hidden' }
    for (const [name, value] of Object.entries(values))
      Object.defineProperty(document, name, { value, configurable: true })
    document.dispatchEvent(new Event('visibilitychange'))
  }, isVisible)

export const see = (page: Page, text: string) => page.getByText(text, { exact: true }).first().waitFor()

export async function enterBirthday(page: Page, year: number) {
  await page.getByRole('textbox', { name: 'month' }).pressSequentially('0228')
  await page.getByRole('textbox', { name: 'year' }).pressSequentially(String(year))
}

/** The last one at each service. */
const beginnings = new Map<string, Promise<unknown>>()

/** Begins as a guest whose profile is filled in. */
export const beginAs = (page: Page, name = 'Ada'): Promise<void> =>
  begin(page, name, () => tap(page, 'Continue as Guest'))

/** Signs in by email, on any phone. The profile of a new user is filled in. */
export const signInWith = (page: Page, service: TestService, email: string, name = 'Ada'): Promise<void> =>
  begin(page, name, async () => {
    await tap(page, 'Continue With Email')
    await enterEmail(page, service, email)
  })

/** One after the other, since the service gives the profile to whoever comes next. */
function begin(page: Page, name: string, signIn: () => Promise<void>): Promise<void> {
  const { origin } = new URL(page.url())
  const beginning = Promise.resolve(beginnings.get(origin)).then(async () => {
    const profile = { name, birthday: Date.UTC(2000, 1, 28), gender: Gender.female, showMeType: ShowMeType.Everyone }
    const data = { ...profile, hasSetProfile: true }
    await page.request.post(`${origin}/test/newcomer`, { data })
    await signIn()
    await see(page, 'Home')
  })
  beginnings.set(
    origin,
    beginning.catch(() => {}),
  )
  return beginning
}

/** From then on, the app opens without its service. */
export async function keepApp(page: Page) {
  await page.evaluate(() => (window as unknown as { keepApp(): void }).keepApp())
  await page.waitForFunction(() => navigator.serviceWorker.controller)
}

/** From the next page load on, characters move in their pictures. */
export const playFilms = (page: Page): Promise<unknown> =>
  page.addInitScript(() => Object.defineProperty(navigator, 'connection', { value: undefined }))

/** Fills in the profile like a newcomer. */
export async function setUpProfile(page: Page, name = 'Ada', interests: string[] = []) {
  await page.getByRole('textbox', { name: 'Enter Your Name' }).pressSequentially(name)
  await tap(page, 'Next')
  await enterBirthday(page, 2000)
  await tap(page, 'Female')
  await tap(page, 'Next')
  await see(page, 'Choose Your Interests')
  for (const interest of interests) await tap(page, interest)
  await tap(page, interests.length ? 'Done' : 'Skip')
}

export async function chooseFiles(page: Page, button: Locator, files: string | string[]) {
  const [chooser] = await Promise.all([page.waitForEvent('filechooser'), button.click()])
  await chooser.setFiles(files)
}

/** Publishes a public character with a picture of their own, and opens the chat with them. */
export async function makeCharacter(page: Page) {
  await tap(page, 'Create')
  await page.getByRole('button', { name: /^Create Character/ }).click()
  await chooseFiles(
    page,
    page.getByRole('button', { name: 'Upload Photo' }).first(),
    'service/cast/pictures/arvid.webp',
  )
  await tap(page, 'Confirm')
  await page.getByRole('button', { name: "Crop your character's face for the avatar." }).waitFor()
  await tap(page, 'Continue')
  await page.getByRole('textbox', { name: 'Name', exact: true }).fill('Odo')
  await tap(page, 'Write for me')
  await page.getByRole('textbox', { name: 'Greeting' }).and(page.locator(':not(:placeholder-shown)')).waitFor()
  await tap(page, 'Continue')
  await see(page, 'Private')
  await tap(page, 'Create')
  await page.getByRole('log').waitFor()
}

export async function enterEmail(page: Page, service: TestService, email: string) {
  await page.getByRole('textbox', { name: 'Email' }).fill(email)
  await tap(page, 'Continue')
  await see(page, 'Enter 6-digit code')
  await page.getByRole('textbox').pressSequentially(await service.codeFor(email))
}

export async function openAccount(page: Page) {
  await tap(page, 'Mine')
  await tap(page, 'Settings')
  await tap(page, 'My Account')
}

export async function signOut(page: Page) {
  await openAccount(page)
  await tap(page, 'LOG OUT')
  await tap(page, 'Confirm')
}

/** Ends the browser immediately, without saving anything. */
export async function kill(page: Page) {
  const browser = await page.context().newCDPSession(page)
  const gone = page.context().waitForEvent('close')
  browser.send('Browser.crash').catch(() => {})
  await gone
}
