/*
 * Fails unless the scripts and styles transferred before the first button stay below 220 KB.
 */
import { expect } from 'vitest'
import { kilobytesOfFirstPage, mostKilobytes } from './firstPage'
import { journey } from './journey'

journey('the first page is light', async ({ page, service }) => {
  expect(await kilobytesOfFirstPage(page, service.url)).toBeLessThan(mostKilobytes)
})
