import { gzipSync } from 'node:zlib'
import type { Page, Response } from 'playwright-core'

/** What scripts and styles of the first page may weigh, compressed. */
export const mostKilobytes = 220

/** Opens the app, and tells how many KB of scripts and styles, compressed, came before its first button. */
export async function kilobytesOfFirstPage(page: Page, url: string): Promise<number> {
  const code: Response[] = []
  page.on('response', response => {
    if (['script', 'stylesheet'].includes(response.request().resourceType())) code.push(response)
  })
  await page.goto(url)
  await page.getByRole('button').first().waitFor()
  const sizes = await Promise.all(code.map(async response => gzipSync(await response.body()).length))
  return sizes.reduce((sum, size) => sum + size) / 1024
}
