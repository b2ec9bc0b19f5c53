/*
 * Switches languages and compares the words on the pages with the app's own texts. The first
 * journey sets the languages of chats and app by hand, the second goes through one language for
 * each script with many pages open, and the third starts the app anew for each language of the
 * phone. The last two rely on `leftOn`, where an empty list means that no old text was found.
 */
import { readFileSync } from 'node:fs'
import type { Page } from 'playwright-core'
import { expect } from 'vitest'
import { en } from '../src/i18n/en'
import { journey } from './journey'
import { beginAs, openChat, see, tap } from './steps'

/**
 * The button's name goes on with the current language, as in "Chat Language Français", so the
 * pattern fixes only its start.
 */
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
  // `fail` is used here to give a regular answer with error code 0, which leaves just two
  // languages to choose from.
  await service.fail({ path: '/chat/supportedLang$', body: JSON.stringify({ errCode: 0, data: { languages } }) })
  await beginAs(page)
  await tap(page, 'Mine')
  await tap(page, 'Settings')
  // This mark lasts as long as the document, so a reload would remove it.
  await page.evaluate(() => Object.assign(window, { isSamePage: true }))
  await choose(page, 'Chat Language', 'Français')
  await page.getByRole('button', { name: 'Chat Language Français' }).waitFor()

  await choose(page, 'App Language', 'Deutsch')
  await see(page, 'Mein Konto')
  // The pages below have changed too, without a reload.
  await page.getByText('Startseite').waitFor({ state: 'attached' })
  // Gives `false` in place of a language if the mark is gone, so one comparison checks both.
  expect(await page.evaluate(() => 'isSamePage' in window && document.documentElement.lang)).toBe('de')
  await see(await reopen(), 'Startseite')
})

type Texts = Record<keyof typeof en, string>
/**
 * English comes from the module, the others from files below the folder that the tests run in.
 * Nothing checks those files against the type, so a missing key gives `undefined`.
 */
const textsOf = (language: string): Texts =>
  language === 'en' ? en : JSON.parse(readFileSync(`src/i18n/locales/${language}.json`, 'utf8'))

/** One for each script, by the name that the language has for itself. */
const scripts = {
  am: 'አማርኛ',
  ar: 'بالعربية',
  bn: 'বাংলা',
  el: 'Ελληνικά',
  gu: 'ગુજરાતી',
  he: 'עברית',
  hi: 'हिंदी',
  ja: '日本語',
  km: 'ខ្មែរ',
  ko: '한국어',
  lo: 'ລາວ',
  my: 'မြန်မာ',
  ru: 'Русский',
  si: 'සිංහල',
  ta: 'தமிழ்',
  te: 'తెలుగు',
  th: 'ไทย',
  'zh-Hant': '繁體中文',
}

/** A rare tag, and what speakers of English call it. */
const names = ['Witch', 'English']

/** All that can be read or heard, also on the pages below. */
const wordsOn = (page: Page) =>
  page.evaluate(() => {
    const words: string[] = []
    // Takes text whether it is visible or not, which is how the pages below are covered.
    const texts = document.createTreeWalker(document.body, NodeFilter.SHOW_TEXT)
    while (texts.nextNode()) words.push(texts.currentNode.textContent!.trim())
    for (const name of ['aria-label', 'placeholder'])
      for (const element of document.querySelectorAll(`[${name}]`)) words.push(element.getAttribute(name)!)
    return [...new Set(words)]
  })

/** Texts that are still in English, or in the language before. */
async function leftOn(page: Page, texts: Texts, before: Texts = en) {
  // A word that both languages share is in both sets and isn't reported. Words in neither, such as
  // what was said in a chat, don't count either.
  const known = new Set([...names, ...Object.values(texts)])
  const old = new Set([...Object.values(en), ...Object.values(before)])
  return (await wordsOn(page)).filter(word => old.has(word) && !known.has(word))
}

journey('every page changes at once, whatever the script', async ({ page, expect }) => {
  await beginAs(page)
  await openChat(page)
  // A reload brings back the pages that were open, one above the other.
  await page.evaluate(() => {
    // Changes the app's own record of open pages. The chat is the first of them, and its arguments
    // are reused for the profile put below it.
    const place = JSON.parse(sessionStorage.getItem('quorvel-place')!)
    const [{ args }] = place.pages
    const others = ['/persona', '/store', '/taskCenter', '/transactions', '/customBotList', '/myAccount', '/setting']
    place.pages.unshift({ name: '/profile', args })
    // The settings come last and so end up on top, where the language is changed.
    place.pages.push(...others.map(name => ({ name, args: { from: 'mine' } })))
    // Written only when the page is left, so that what the app stores in the meantime doesn't
    // replace it.
    addEventListener('pagehide', () => sessionStorage.setItem('quorvel-place', JSON.stringify(place)))
  })
  await page.reload()

  // Unlike a finger, a script can press at once what has just come up.
  const press = (name: string) => page.getByRole('button', { name }).last().dispatchEvent('click')
  // The buttons still carry the language of the round before, so `before` finds them and `texts`
  // checks the result. The first round presses English names and then expects Amharic.
  let before = textsOf('en')
  for (const [language, name] of Object.entries(scripts)) {
    await press(before.appLanguage)
    await press(name)
    await press(before.save)
    await press(before.saveAppLanguage)
    const texts = textsOf(language)
    await page.getByRole('heading', { name: texts.settings, exact: true }).waitFor()
    // The chat lies below the settings, so its field is in the document but can't be waited for as
    // visible.
    await page.getByRole('textbox', { name: texts.typeHere, includeHidden: true }).waitFor({ state: 'attached' })
    // Pages may change one after the other, hence the polling. `before` also catches words left
    // from the last round, which aren't English.
    await expect.poll(() => leftOn(page, texts, before), { message: language }).toEqual([])
    before = texts
  }
})

journey(
  'whoever opens the app for the first time finds it in the language of their phone',
  async ({ page, expect }) => {
    const { origin } = new URL(page.url())
    const phone = await page.context().newCDPSession(page)
    await page.addInitScript(() => {
      // Asked at each load, so one script serves all languages. What is in the session storage
      // stays when the tab goes elsewhere and comes back.
      Object.defineProperty(navigator, 'language', { get: () => sessionStorage.getItem('language') ?? 'en' })
    })
    for (const language of Object.keys(scripts)) {
      await page.evaluate(language => sessionStorage.setItem('language', language), language)
      // Leaves the app first, so that it doesn't hold its databases open or write to them while
      // they are cleared. The session storage isn't cleared, as it holds the language.
      await page.goto('about:blank')
      await phone.send('Storage.clearDataForOrigin', { origin, storageTypes: 'indexeddb' })
      await page.goto(origin)
      const texts = textsOf(language)
      await page.getByRole('button', { name: texts.continueAsGuest }).waitFor()
      expect(await leftOn(page, texts), language).toEqual([])
    }
  },
)
