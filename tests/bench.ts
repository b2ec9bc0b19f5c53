import { cpSync, mkdtempSync, rmSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join, resolve } from 'node:path'
import type { Page } from 'playwright-core'
import { build } from 'vite'
import { built } from '../tools/build.mjs'
import { chromium } from '../tools/chromium.mjs'
import { kilobytesOfFirstPage, mostKilobytes } from './firstPage'
import { openPhone } from './openPhone'
import { TestService } from './TestService'

const folder = mkdtempSync(join(tmpdir(), 'quorvel-'))
const phone = await openPhone(join(folder, 'phone'), chromium())
const ourBuild = built()
const app = new TestService(ourBuild, join(folder, 'data'))
const emptyPage = new TestService(await buildEmptyPage(), join(folder, 'empty-data'))

try {
  await Promise.all([app.start(), emptyPage.start()])

  // This first visit shows the slogan, too, so that the next ones do not.
  const size = await inNewPage(page => kilobytesOfFirstPage(page, app.url))
  tell(
    'Scripts and styles of the first page',
    `${size.toFixed()} KB`,
    `at most ${mostKilobytes} KB`,
    size <= mostKilobytes,
  )

  const [ours, empty] = await sideBySide(
    () => timeToUse(app.url),
    () => timeToUse(emptyPage.url),
  )
  const times = `${(ours / empty).toFixed(2)} times an empty page (${empty.toFixed()} ms), at most 2`
  tell('First page can be used, processor slowed four times', `${ours.toFixed()} ms`, times, ours <= 2 * empty)
} finally {
  await phone.close()
  await Promise.all([app.stop(), emptyPage.stop()])
  rmSync(folder, { recursive: true })
}

function tell(what: string, value: string, yardstick: string, good: boolean) {
  console.log(`${good ? '✓' : '✗'} ${what.padEnd(54)} ${value.padStart(8)}   ${yardstick}`)
  if (!good) process.exitCode = 1
}

type Measure = () => Promise<number>

/** The middle one of eleven values each. They take turns, so that a busy moment of the machine befalls both. */
async function sideBySide(measure: Measure, yardstick: Measure): Promise<[number, number]> {
  const values: [number, number][] = []
  for (let round = 0; round < 11; round++) values.push([await measure(), await yardstick()])
  const middle = (which: 0 | 1) => values.map(pair => pair[which]).sort((a, b) => a - b)[5]!
  return [middle(0), middle(1)]
}

async function inNewPage<T>(work: (page: Page) => Promise<T>): Promise<T> {
  const page = await phone.newPage()
  try {
    return await work(page)
  } finally {
    await page.close()
  }
}

/** From opening the address, with nothing kept from before, until the first button can be touched. */
function timeToUse(url: string): Promise<number> {
  return inNewPage(async page => {
    const browser = await phone.newCDPSession(page)
    await browser.send('Network.clearBrowserCache')
    await browser.send('Storage.clearDataForOrigin', { origin: url, storageTypes: 'service_workers,cache_storage' })
    await browser.send('Emulation.setCPUThrottlingRate', { rate: 4 })
    await page.addInitScript(() => {
      const look = () => {
        const button = document.querySelector('button')
        const { x = 0, y = 0, width = 0, height = 0 } = button?.getBoundingClientRect() ?? {}
        if (button?.contains(document.elementFromPoint(x + width / 2, y + height / 2))) performance.mark('usable')
        else requestAnimationFrame(look)
      }
      look()
    })
    await page.goto(url)
    const usable = await page.waitForFunction(() => performance.getEntriesByName('usable')[0]?.startTime)
    return (await usable.jsonValue())!
  })
}

/** A page that only mounts React, served in the same way. */
async function buildEmptyPage(): Promise<string> {
  const outDir = resolve('dist/emptyPage')
  await build({ root: 'tests/emptyPage', logLevel: 'warn', build: { outDir: `${outDir}/app`, emptyOutDir: true } })
  cpSync(`${ourBuild}/service`, `${outDir}/service`, { recursive: true })
  return outDir
}
