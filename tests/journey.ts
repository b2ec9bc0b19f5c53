import { mkdir, mkdtemp, rm } from 'node:fs/promises'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import type { BrowserContext, Page } from 'playwright-core'
import { type ExpectStatic, inject, test } from 'vitest'
import { type Microphone, microphone } from './microphone'
import { openLightPhone, openPhone } from './openPhone'
import { TestService } from './TestService'

interface Journey {
  /** This journey's own: only it can poll while others run beside it. */
  expect: ExpectStatic
  /** The app, opened for the first time. */
  page: Page
  service: TestService
  /** Closes the browser, then reopens it and the app on the same phone. */
  reopen(): Promise<Page>
  /** Opens the app on another phone. */
  openElsewhere(): Promise<Page>
}

type Walk = (journey: Journey) => Promise<void>

/** A walk through the app in a real browser. It also fails if the app reports an error. */
export const journey = (name: string, walk: Walk) => go(name, walk, false)

/** Its phones have browsers of their own, which can be killed. `heard` is what their microphones hear. */
export const roughJourney = (name: string, walk: Walk, heard?: Microphone) => go(name, walk, true, heard)

function go(name: string, walk: Walk, ownBrowsers: boolean, heard?: Microphone) {
  // Journeys mostly wait, so they can run concurrently.
  test.concurrent(name, async ({ expect }) => {
    const folder = await mkdtemp(join(tmpdir(), 'quorvel-'))
    const service = new TestService(inject('build'), join(folder, 'data'))
    const errors: string[] = []
    const log: string[] = []
    const phones = new Map<string, BrowserContext>()

    const args = heard && (await microphone(join(folder, 'heard.wav'), heard))
    const started = async (name: string) => {
      const phone = await (ownBrowsers
        ? openPhone(join(folder, name), { ...inject('browser'), args })
        : openLightPhone(inject('browser')))
      phones.set(name, phone)
      await phone.addInitScript(saveTime)
      return phone.pages()[0]!
    }
    /** Its data stays. */
    const restarted = async (name: string, phone: BrowserContext) => {
      if (ownBrowsers) {
        await phone.close()
        return started(name)
      }
      for (const page of phone.pages()) await page.close()
      return phone.newPage()
    }

    const open = async (name: string) => {
      const phone = phones.get(name)
      const page = await (phone ? restarted(name, phone) : started(name))
      page.on('pageerror', error => errors.push(String(error.stack)))
      page.on('console', message => {
        log.push(message.text())
        if (message.type() === 'error' && !service.troubled)
          errors.push(`${message.text()} (${message.location().url})`)
      })
      await page.goto(service.url)
      return page
    }
    const reopen = () => open('phone')

    try {
      await service.start()
      await walk({ expect, page: await reopen(), service, reopen, openElsewhere: () => open('other phone') })
      expect(errors).toEqual([])
    } catch (error) {
      await keepPicture(phones.get('phone'), name)
      console.log(`The last that the app logged:\n${log.slice(-20).join('\n')}`)
      throw error
    } finally {
      for (const phone of phones.values()) await phone.close()
      await service.stop()
      await rm(folder, { recursive: true })
    }
  })
}

/** Runs on each page. What costs more than the rest of most walks waits for `keepApp` and `playFilms`. */
function saveTime() {
  const workers = navigator.serviceWorker as ServiceWorkerContainer | undefined
  if (workers) {
    const register = workers.register.bind(workers)
    const isWanted = new Promise<void>(resolve => Object.assign(window, { keepApp: resolve }))
    workers.register = (...given) => isWanted.then(() => register(...given))
  }
  // Without a graphics card, soft edges take longer than all else that is drawn.
  document.addEventListener('DOMContentLoaded', () => {
    const hardEdges = new CSSStyleSheet()
    hardEdges.replaceSync('* { mask: none !important }')
    document.adoptedStyleSheets = [hardEdges]
  })
  // The app then shows pictures in place of films.
  Object.defineProperty(navigator, 'connection', { value: { saveData: true }, configurable: true })
}

async function keepPicture(phone: BrowserContext | undefined, name: string) {
  const path = `test-results/${name.replaceAll(/\W+/g, '-')}.png`
  await mkdir('test-results', { recursive: true })
  await phone?.pages()[0]?.screenshot({ path })
  console.log(`What the phone showed: ${path}`)
}
