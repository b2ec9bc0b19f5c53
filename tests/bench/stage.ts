import { cpSync, mkdtempSync, rmSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join, resolve } from 'node:path'
import type { BrowserContext, Page } from 'playwright-core'
import { build, built } from '../../tools/build.mjs'
import { chromium } from '../../tools/chromium.mjs'
import { openPhone } from '../openPhone'
import { TestService } from '../TestService'

/** A phone with the app and, served in the same way, a page that only mounts React. */
export interface Stage {
  phone: BrowserContext
  app: TestService
  emptyPage: TestService
  /** The folder with the service's data. */
  data: string
}

export async function onStage(measure: (stage: Stage) => Promise<void>) {
  const folder = mkdtempSync(join(tmpdir(), 'quorvel-'))
  const data = join(folder, 'data')
  const ourBuild = await built()
  const app = new TestService(ourBuild, data)
  const emptyPage = new TestService(await buildEmptyPage(ourBuild), join(folder, 'empty-data'))
  const phone = await openPhone(join(folder, 'phone'), chromium())
  try {
    await Promise.all([app.start(), emptyPage.start()])
    await measure({ phone, app, emptyPage, data })
  } finally {
    await phone.close()
    await Promise.all([app.stop(), emptyPage.stop()])
    rmSync(folder, { recursive: true })
  }
}

async function buildEmptyPage(ourBuild: string): Promise<string> {
  const outDir = resolve('dist/emptyPage')
  await build(process.env, 'tests/emptyPage', '--outDir', `${outDir}/app`, '--emptyOutDir')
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
