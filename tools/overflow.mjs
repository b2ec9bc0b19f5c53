// node tools/overflow.mjs              finds texts that are cut, overlap, run out of their place or in the wrong direction
// node tools/overflow.mjs de fi ta     in some of them; with PICTURES=folder, it also saves what the pages look like
// node tools/overflow.mjs de chat      on some of the pages
// It opens each of the main pages once, and then changes the language of the open app. Pages scale with the phone's width,
// so that one width shows what happens on all. Letters that this machine lacks are boxes of another width: install
// fonts-noto-core and fonts-noto-cjk before.
import { mkdirSync, readdirSync, readFileSync, statSync } from 'node:fs'
import { mkdtemp, rm } from 'node:fs/promises'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { chromium as browsers } from 'playwright-core'
import { createServer } from 'vite'
import { chromium } from './chromium.mjs'

const pictures = process.env.PICTURES

/** @typedef {{ tab?: string, route?: string, args?: object, withBot?: boolean, tap?: string, sheet?: string }} Place */

/** Where the pages are. Whatever is tapped has its English name; `sheet` opens anew for each language. */
const places = /** @type {Record<string, Place>} */ ({
  settings: { route: '/setting' },
  account: { route: '/myAccount' },
  store: { route: '/store', args: { from: 'mine_store' } },
  tasks: { route: '/taskCenter', args: { from: 'mine' } },
  transactions: { route: '/transactions' },
  'creator centre': { route: '/customBotList' },
  'creator levels': { route: '/creatorLevelCenter', args: { from: 'mine' } },
  'new character': { route: '/createBot', args: { from: 'mine_page' } },
  persona: { route: '/persona' },
  profile: { route: '/profile', args: { from: 'home' }, withBot: true },
  chat: { route: '/normalChatPage', args: { from: 'home' }, withBot: true },
  'chat starters': { route: '/normalChatPage', args: { from: 'home' }, withBot: true, sheet: 'Chat Starter' },
  'chat settings': { route: '/normalChatPage', args: { from: 'home' }, withBot: true, tap: 'More' },
  selfie: { route: '/selfie', args: { from: 'chat_bottom' }, withBot: true },
  voices: { route: '/customVoice', withBot: true },
  modes: { route: '/messageMode', args: { from: 'chat' }, withBot: true },
  decorations: { route: '/decorationsPage', args: { from: 'chat' }, withBot: true },
  questions: { route: '/creatorClub' },
  'profile form': { route: '/editProfile' },
  interests: { route: '/onboarding', args: { chosen: [] } },
  'e-mail': { route: '/emailLogin' },
  phone: { route: '/phone_login' },
  devices: { route: '/devices' },
  'delete account': { route: '/deleteAccount' },
  languages: { route: '/localLanguage' },
  'app icons': { route: '/changeAppIcon' },
  backup: { route: '/chatBackup' },
  feedback: { route: '/feedback' },
  report: { route: '/report', args: { from: 'chat' }, withBot: true },
  notifications: { route: '/notifications' },
  activities: { route: '/activitiesList' },
  'blocked people': { route: '/blockList' },
  comments: { route: '/commentsDetail', args: { from: 'profile' }, withBot: true },
  'persona form': { route: '/editPersona', args: {} },
  'chat histories': { route: '/chatHistory', withBot: true },
  memories: { route: '/coreMemory', withBot: true },
  background: { route: '/changeBackground', withBot: true },
  film: { route: '/generateVideo', args: { from: 'chat' }, withBot: true },
  comic: { route: '/comic', args: { from: 'chat' }, withBot: true },
  'new story': { route: '/storyUgcCreate', args: { from: 'mine', draftId: 'new' } },
  'new world': { route: '/storyUgcWorldCreate', args: {} },
  'new collection': { route: '/createCollection' },
  novels: { route: '/novelHome' },
  popular: { route: '/mostPopular', args: { from: 'search_page' } },
  earnings: { route: '/creatorEarnings' },
  exchange: { route: '/availableQuors' },
  ranks: { route: '/creatorRank', args: { from: 'mine' } },
  'level rules': { route: '/creatorLevelSystemRules' },
  'creator score': { route: '/creatorScoreDetails' },
  'featured characters': { route: '/forFeaturedCharacter' },
  'creator notes': { route: '/creatorNotes' },
  home: { tab: 'match' },
  'for you': { tab: 'match', tap: 'For You' },
  stories: { tab: 'match', tap: 'Stories' },
  messages: { tab: 'message' },
  search: { tab: 'search' },
  contest: { tab: 'search', tap: 'Contest' },
  mine: { tab: 'mine' },
  create: { tab: 'mine', sheet: 'Create' },
})

const folder = await mkdtemp(join(tmpdir(), 'overflow-'))
Object.assign(process.env, { DATA: folder, TEST_CONTROLS: 'on' })
if (pictures) mkdirSync(pictures, { recursive: true })
const server = await createServer({ server: { port: 0, hmr: false, watch: null }, logLevel: 'error' })
await server.listen()
const url = server.resolvedUrls?.local[0] ?? ''
const phone = await browsers.launchPersistentContext(join(folder, 'phone'), {
  ...chromium(),
  viewport: { width: 375, height: 812 },
  isMobile: true,
  hasTouch: true,
  locale: 'en-US',
})

try {
  const page = phone.pages()[0] ?? (await phone.newPage())
  page.setDefaultTimeout(200_000)
  await page.goto(url)
  // It can be tapped once the slogan is gone.
  await page.getByText('Continue as Guest').click({ trial: true })
  const wanted = process.argv.slice(2)
  const isPage = (/** @type {string} */ name) => name === 'sign-in' || name in places
  const some = wanted.filter(isPage)
  const named = wanted.filter(name => !isPage(name))
  const languages = named.length ? named : translated()
  if (!some.length || some.includes('sign-in')) await check(page, 'sign-in', languages)
  await signIn(page)
  for (const [name, place] of Object.entries(places)) {
    if (some.length && !some.includes(name)) continue
    await show(page, place)
    await check(page, name, languages, place.sheet)
  }
} finally {
  await phone.close()
  await server.close()
  await rm(folder, { recursive: true, force: true })
}

/** Those that have only the first texts are left out. */
function translated() {
  const files = readdirSync('src/i18n/locales')
  return files
    .filter(file => statSync(`src/i18n/locales/${file}`).size > 100_000)
    .map(file => file.replace('.json', ''))
}

/** @param {import('playwright-core').Page} page */
async function signIn(page) {
  const profile = { name: 'Ada', birthday: Date.UTC(2000, 1, 28), gender: 2, showMeType: 3, hasSetProfile: true }
  await page.request.post(`${url}test/newcomer`, { data: profile })
  await tap(page, 'Continue as Guest')
  await page.getByText('Home', { exact: true }).first().waitFor()
}

/**
 * @param {import('playwright-core').Page} page
 * @param {string} name
 */
async function tap(page, name) {
  // The app takes faster taps for a double tap.
  await page.waitForTimeout(500)
  await page.getByRole('button', { name, exact: true }).last().click()
}

/**
 * @param {import('playwright-core').Page} page
 * @param {Place} place
 */
async function show(page, { tab, route, args, withBot, tap: name }) {
  await page.evaluate(
    async ([tab, route, args, withBot]) => {
      /** @param {string} path */
      const load = path => import(path)
      const [{ navigation, open, tabWanted }, { characters }] = await Promise.all(
        ['/src/navigation/index.ts', '/src/characters/index.ts'].map(load),
      )
      navigation.closeAll()
      if (tab) return tabWanted.emit(tab)
      void open(route, withBot ? { ...args, bot: await characters().find('isaura') } : args)
    },
    /** @type {const} */ ([tab, route, args, withBot]),
  )
  await page.waitForTimeout(1000)
  if (name) await tap(page, name)
  await page.waitForTimeout(2500)
}

/**
 * @param {import('playwright-core').Page} page
 * @param {string} place
 * @param {string[]} languages
 * @param {string} [sheet]
 */
async function check(page, place, languages, sheet) {
  const button = sheet && (await page.getByRole('button', { name: sheet, exact: true }).last().elementHandle())
  /** What users wrote is the same in all languages, and may be cut. */
  const written = new Set()
  for (const language of ['en', ...languages]) {
    await speak(page, language)
    if (button) {
      await button.evaluate(element => element instanceof HTMLElement && element.click())
      await page.waitForTimeout(700)
    }
    const texts = language === 'en' ? {} : JSON.parse(readFileSync(`src/i18n/locales/${language}.json`, 'utf8'))
    for (const { text, fault } of await page.evaluate(findFaults)) {
      if (language === 'en') written.add(text)
      if (written.has(text)) continue
      const key = Object.keys(texts).find(key => texts[key] === text)
      console.log([language, place, fault, key ?? '', JSON.stringify(text)].join('\t'))
    }
    if (pictures) await page.screenshot({ path: join(pictures, `${language}-${place}.png`) })
    if (button) await page.keyboard.press('Escape')
    if (button) await page.waitForTimeout(400)
  }
  await speak(page, 'en')
}

/**
 * @param {import('playwright-core').Page} page
 * @param {string} language
 */
async function speak(page, language) {
  await page.evaluate(async language => {
    const path = '/src/i18n/index.ts'
    await (await import(path)).loadLocale(language)
    await new Promise(requestAnimationFrame)
  }, language)
}

/** Runs in the page. What users wrote may be cut, which the page marks by the text's own direction. */
function findFaults() {
  const top = [...document.querySelectorAll('[role=dialog], .page-enter')].at(-1) ?? document.body
  /** @type {{ text: string, fault: string }[]} */
  const faults = []
  /** @type {{ text: string, lines: DOMRect[], element: Element }[]} */
  const seen = []
  const walker = document.createTreeWalker(top, NodeFilter.SHOW_TEXT)
  for (let node = walker.nextNode(); node; node = walker.nextNode()) {
    const text = node.textContent?.trim() ?? ''
    const element = node.parentElement
    if (!text || !element?.checkVisibility({ opacityProperty: true, visibilityProperty: true })) continue
    if (element.closest('[inert], [aria-hidden=true], .sr-only, svg')) continue
    const range = document.createRange()
    range.selectNodeContents(node)
    const box = range.getBoundingClientRect()
    if (box.width < 2 || box.height < 2) continue
    const fault = faultOf(element, box) ?? (isReversed(element, text) ? 'is ordered from the left' : undefined)
    if (fault) faults.push({ text, fault })
    seen.push({ text, lines: [...range.getClientRects()], element })
  }
  for (const [i, one] of seen.entries())
    for (const other of seen.slice(i + 1))
      if (one.element.parentElement === other.element.parentElement && one.element !== other.element)
        if (one.lines.some(line => other.lines.some(next => overlap(line, next))))
          faults.push({ text: one.text, fault: `overlaps ${other.text.slice(0, 30)}` })
  return faults

  /**
   * Arabic and Hebrew with a name or a dot, in a place that orders words from left to right.
   * @param {Element} element
   * @param {string} text
   */
  function isReversed(element, text) {
    if (!/[\u0590-\u08ff]/.test(text) || !/[a-z]|^\d|[.,:?!…]$/i.test(text)) return false
    for (let place = /** @type {Element | null} */ (element); place; place = place.parentElement) {
      const { direction, unicodeBidi, display } = getComputedStyle(place)
      if (direction === 'rtl') return false
      if (unicodeBidi === 'plaintext') return /^[^\u0590-\u08ff\u200f]*[a-z]/i.test(place.textContent ?? '')
      if (!display.startsWith('inline')) return true
    }
    return false
  }

  /**
   * @param {DOMRect} a
   * @param {DOMRect} b
   */
  function overlap(a, b) {
    const width = Math.min(a.right, b.right) - Math.max(a.left, b.left)
    return width > 2 && Math.min(a.bottom, b.bottom) - Math.max(a.top, b.top) > 5
  }

  /**
   * @param {Element} element
   * @param {DOMRect} box
   */
  function faultOf(element, box) {
    let scrollsDown = false
    for (let place = /** @type {Element | null} */ (element); place && place !== top; place = place.parentElement) {
      const style = getComputedStyle(place)
      const scrolls = /auto|scroll/.test(style.overflowX)
      const edge = place.getBoundingClientRect()
      if (style.display === 'inline') continue
      // Not shown at all, such as the next page of several.
      if (
        box.right < edge.left + 2 ||
        box.left > edge.right - 2 ||
        box.bottom < edge.top + 2 ||
        box.top > edge.bottom - 2
      )
        if (/hidden|clip|auto|scroll/.test(style.overflowX + style.overflowY)) return
      const isOut = box.left < edge.left - 1.5 || box.right > edge.right + 1.5
      const clips = /hidden|clip/.test(style.overflowX)
      // Dots at its end make a text narrower than it is. What can be tapped is at least 44 wide, seen or not.
      const isShortened = place === element && place.scrollWidth > Math.max(place.clientWidth, 44) + 1
      if (clips && (isOut || isShortened)) return 'cut'
      scrollsDown ||= /auto|scroll/.test(style.overflowY)
      if (
        !scrollsDown &&
        /hidden|clip/.test(style.overflowY) &&
        (box.top < edge.top - 3 || box.bottom > edge.bottom + 3)
      )
        return 'cut below'
      if (scrolls) return
      if (place.matches('button, a, [role=tab], label') && (isOut || box.bottom > edge.bottom + 2))
        return 'runs out of its button'
    }
    if (box.left < -1 || box.right > innerWidth + 1) return 'runs out of the screen'
  }
}
