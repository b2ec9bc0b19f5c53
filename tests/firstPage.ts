import type { Page, Response } from 'playwright-core'

/** The limit for the scripts and styles of the first page, as transferred. */
export const mostKilobytes = 220

/**
 * Opens the app and returns the transferred size, in KB, of the scripts and styles loaded before the first button
 * appeared.
 */
export async function kilobytesOfFirstPage(page: Page, url: string): Promise<number> {
  const code: Response[] = []
  page.on('response', response => {
    if (['script', 'stylesheet'].includes(response.request().resourceType())) code.push(response)
  })
  await page.goto(url)
  await page.getByRole('button').first().waitFor()
  const sizes = await Promise.all(code.map(async response => (await response.request().sizes()).responseBodySize))
  return sizes.reduce((sum, size) => sum + size) / 1024
}
