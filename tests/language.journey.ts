import type { Page } from 'playwright-core'
import { expect } from 'vitest'
import { journey } from './journey'
import { beginAs, keepApp, see, tap } from './steps'

async function choose(page: Page, kind: string, language: string) {
  await tap(page, new RegExp(`^${kind}`))
  await tap(page, new RegExp(language))
  await tap(page, 'Save')
  await tap(page, `Save ${kind}`)
}

journey('characters and the app speak the languages that the user chooses', async ({ page, service, reopen }) => {
  const languages = [
    { language: 'English', languageCode: 'en' },
    { language: 'French', languageCode: 'fr' },
  ]
  await service.fail({ path: '/chat/supportedLang$', body: JSON.stringify({ errCode: 0, data: { languages } }) })
  await beginAs(page)
  await tap(page, 'Mine')
  await tap(page, 'Settings')
  await page.evaluate(() => Object.assign(window, { isSamePage: true }))
  await choose(page, 'Chat Language', 'Français')
  await page.getByRole('button', { name: 'Chat Language Français' }).waitFor()

  await choose(page, 'App Language', 'Deutsch')
  await see(page, 'Mein Konto')
  // The pages below have changed too, without a reload.
  await page.getByText('Startseite').waitFor({ state: 'attached' })
  expect(await page.evaluate(() => 'isSamePage' in window && document.documentElement.lang)).toBe('de')

  await keepApp(page)
  await page.waitForFunction(async () => (await (await caches.open('languages')).keys()).length)
  await service.stop()
  await see(await reopen(), 'Startseite')
})
