import { type BrowserContext, chromium, type LaunchOptions } from 'playwright-core'

/** A browser as a phone has it. What it keeps lies in `folder`. */
export async function openPhone(folder: string, browser: LaunchOptions): Promise<BrowserContext> {
  const phone = await chromium.launchPersistentContext(folder, {
    ...browser,
    viewport: { width: 375, height: 812 },
    deviceScaleFactor: 2,
    isMobile: true,
    hasTouch: true,
    locale: 'en-US',
  })
  // A busy machine may rest for long.
  phone.setDefaultTimeout(60_000)
  return phone
}
