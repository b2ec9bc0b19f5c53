import { type BrowserContext, chromium, type LaunchOptions } from 'playwright-core'

/** Opens a browser that behaves like a phone's. Its data is kept in `folder`. */
export async function openPhone(folder: string, browser: LaunchOptions): Promise<BrowserContext> {
  const phone = await chromium.launchPersistentContext(folder, {
    ...browser,
    viewport: { width: 375, height: 812 },
    deviceScaleFactor: 2,
    isMobile: true,
    hasTouch: true,
    locale: 'en-US',
  })
  // A busy machine can be slow.
  phone.setDefaultTimeout(60_000)
  // Otherwise the app would ask about them in the middle of any journey.
  await phone.addInitScript(() => {
    if (Notification.permission === 'default') Object.defineProperty(Notification, 'permission', { value: 'denied' })
  })
  return phone
}
