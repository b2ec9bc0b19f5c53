import {
  type Browser,
  type BrowserContext,
  type BrowserContextOptions,
  chromium,
  type LaunchOptions,
} from 'playwright-core'

const likeAPhone: BrowserContextOptions = {
  viewport: { width: 375, height: 812 },
  deviceScaleFactor: 2,
  isMobile: true,
  hasTouch: true,
  locale: 'en-US',
}

/** Opens a browser that behaves like a phone's. Its data is kept in `folder`. */
export async function openPhone(folder: string, browser: LaunchOptions): Promise<BrowserContext> {
  return setUp(await chromium.launchPersistentContext(folder, { ...browser, ...likeAPhone }))
}

let shared: Promise<Browser> | undefined

/** A phone within a browser that others use, too, which takes a fifth of the time. Its data is gone when it is closed. */
export async function openLightPhone(browser: LaunchOptions): Promise<BrowserContext> {
  shared ??= chromium.launch(browser)
  const phone = await setUp(await (await shared).newContext(likeAPhone))
  await phone.newPage()
  return phone
}

async function setUp(phone: BrowserContext): Promise<BrowserContext> {
  // A busy machine can be slow.
  phone.setDefaultTimeout(60_000)
  // Otherwise the app would ask about them in the middle of any journey.
  await phone.addInitScript(() => {
    if (Notification.permission === 'default') Object.defineProperty(Notification, 'permission', { value: 'denied' })
  })
  return phone
}
