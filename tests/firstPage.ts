import type { Page, Response } from 'playwright-core'

/** What scripts and styles of the first page may weigh on their way. */
export const mostKilobytes = 220

/** Opens the app, and tells how many KB of scripts and styles came before its first button. */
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
