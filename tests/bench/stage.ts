import { cpSync, mkdtempSync, rmSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join, resolve } from 'node:path'
import type { BrowserContext, Page } from 'playwright-core'
import { build, built } from '../../tools/build.mjs'
import { chromium } from '../../tools/chromium.mjs'
import { openPhone } from '../openPhone'
import { TestService } from '../TestService'
import { withEnd } from './measure'

/** A phone with the app and, served in the same way, the pages of the benchmark. */
export interface Stage {
  phone: BrowserContext
  app: TestService
  /** Only mounts React. */
  emptyPage: TestService
  /** A list whose rows have different heights. */
  unevenRows: TestService
  /** The folder with the service's data. */
  data: string
}

export async function onStage(measure: (stage: Stage) => Promise<void>) {
  const folder = mkdtempSync(join(tmpdir(), 'quorvel-'))
  const data = join(folder, 'data')
  const ourBuild = await built()
  const app = new TestService(ourBuild, data)
  const emptyPage = new TestService(await buildPage('emptyPage', ourBuild), join(folder, 'empty-data'))
  const unevenRows = new TestService(await buildPage('unevenRows', ourBuild), join(folder, 'uneven-data'))
  const services = [app, emptyPage, unevenRows]
  const phone = await openPhone(join(folder, 'phone'), chromium())
  try {
    await Promise.all(services.map(service => service.start()))
    await measure({ phone, app, emptyPage, unevenRows, data })
  } finally {
    await withEnd('closing the phone', phone.close())
    await Promise.all(services.map(service => service.stop()))
    rmSync(folder, { recursive: true })
  }
}

async function buildPage(name: string, ourBuild: string): Promise<string> {
  const outDir = resolve('dist', name)
  await build(process.env, `tests/${name}`, '--outDir', `${outDir}/app`, '--emptyOutDir')
  cpSync(`${ourBuild}/service`, `${outDir}/service`, { recursive: true })
  return outDir
}

export async function inNewPage<T>(phone: BrowserContext, work: (page: Page) => Promise<T>): Promise<T> {
  const page = await phone.newPage()
  try {
    return await work(page)
  } finally {
    await page.close()
  }
}
