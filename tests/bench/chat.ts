import { join } from 'node:path'
import type { Page } from 'playwright-core'
import { SqliteStorage } from '../../service'
import { Messages } from '../../service/messages/Messages'
import { MessageFrom, MessageType } from '../../src/models'
import { drag } from '../finger'
import { tap } from '../steps'
import { least, sideBySide, sizeOf, slowDown, tasksDuring, tell, whenReachable } from './measure'
import { inNewPage, type Stage } from './stage'

interface Chat {
  /** The character's id. */
  id: string
  count: number
}
const long: Chat = { id: 'isaura', count: 20_000 }
const short: Chat = { id: 'arvid', count: 50 }
/** In milliseconds: then a page has opened and does nothing more. */
const untilAtRest = 1000
/** Writes long replies. */
const narrator: Chat = { id: 'battuta', count: 50 }

/** Opens and scrolls a long chat, looks at a picture in it, then reads a long reply as it streams. Needs a signed-in user. */
export async function chat(stage: Stage) {
  await stage.app.stop()
  // The newest message comes last, so that no character writes because the user was away.
  fill(stage.data, [short, narrator, long])
  await stage.app.start()
  await inNewPage(stage.phone, async page => {
    await page.goto(stage.app.url)
    await tap(page, 'Messages')
    await row(page, long).getByText(`Message ${long.count}`).waitFor()
    await open(page)
    await scroll(page)
  })
  await look(stage)
  await read(stage)
}

const row = (page: Page, { id }: Chat) => page.locator(`[data-id="${id}"]`)
const message = ({ id }: Chat, number: number) => `[data-message="${id}-${number}"]`

/** Adds chats to the service that the phone doesn't know yet. */
function fill(data: string, chats: Chat[]) {
  const storage = new SqliteStorage(join(data, 'service.sqlite'))
  const messages = new Messages(storage, Date.now)
  const userId = String(storage.get('select userId from user')!.userId)
  const begin = Date.now() * 1000 - long.count * 60_000_000
  storage.transaction(() => {
    for (const { id, count } of chats) {
      for (let number = 1; number <= count; number++) {
        messages.keep(userId, {
          bot_id: id,
          client_msg_id: `${id}-${number}`,
          msg_from: number % 2 ? MessageFrom.botMsgType : MessageFrom.userMsgType,
          ...contentOf(number, count),
          send_time: begin + number * 60_000_000,
        })
      }
    }
  })
  storage.close()
}

const picture = '/pictures/ember.webp'
/** Of the newest messages in the long chat, every fourth is a picture, and every fourth a voice message. */
const mixed = 400

function contentOf(number: number, count: number) {
  const text = `${'The harbour was quiet that night. '.repeat(number % 4)}Message ${number}`
  const kind = count > mixed && number > count - mixed ? number % 4 : 0
  if (kind === 3)
    return {
      content_type: MessageType.image,
      content: JSON.stringify({ sourcePicture: { url: picture }, textMsg: text }),
    }
  if (kind === 1) {
    const wave = Array.from({ length: 100 }, (_, i) => (i * number) % 100)
    const voice = { sourceUrl: `/uploads/${number}`, duration: 5000, wave, content: text }
    return { content_type: MessageType.audio, content: JSON.stringify(voice) }
  }
  return { content_type: MessageType.text, content: text }
}

async function open(page: Page) {
  const [ours, few] = await sideBySide(
    9,
    () => timeToOpen(page, long),
    () => timeToOpen(page, short),
  )
  const times = `${(ours / few).toFixed(2)} times one of ${short.count} (${few.toFixed()} ms), at most 1.3`
  tell(`A chat of ${long.count} messages opens`, `${ours.toFixed()} ms`, times, ours <= 1.3 * few)
}

/** Measures from the tap until the last message can be touched. */
async function timeToOpen(page: Page, chat: Chat): Promise<number> {
  const tapped = page.evaluate(
    () => new Promise<number>(resolve => addEventListener('click', event => resolve(event.timeStamp), { once: true })),
  )
  const seen = page.evaluate(whenReachable, message(chat, chat.count))
  await row(page, chat).tap()
  const time = (await seen) - (await tapped)
  await tap(page, 'Back')
  await page.locator('[data-message]').first().waitFor({ state: 'detached' })
  return time
}

async function scroll(page: Page) {
  await row(page, long).tap()
  await page.locator(message(long, long.count)).waitFor()
  const sizes: Awaited<ReturnType<typeof sizeOf>>[] = []
  while (!(await page.locator(message(long, 1)).count())) {
    await drag(page, [180, 200], [180, 100_000], 1500)
    sizes.push(await sizeOf(page))
  }
  // How many messages are loaded varies all the way, so each half counts with its most.
  const half = sizes.length >> 1
  const most = (part: typeof sizes, key: 'memory' | 'nodes') => Math.max(...part.map(size => size[key]))
  const growth = (key: 'memory' | 'nodes') => most(sizes.slice(half), key) / most(sizes.slice(0, half), key)
  const times = Math.max(growth('memory'), growth('nodes'))
  tell('Scrolling to its beginning makes the page grow', `${times.toFixed(2)} times`, 'at most 1.2 times', times <= 1.2)
}

/** Opens a picture from the chat. */
async function look({ phone, app, emptyPage }: Stage) {
  const [ours, bare] = await sideBySide(
    3,
    () =>
      inNewPage(phone, async page => {
        await page.goto(app.url)
        await tap(page, 'Messages')
        await row(page, long).tap()
        const photo = page.locator(message(long, long.count - 1)).getByRole('button', { name: 'Photo' })
        await photo.getByRole('presentation').waitFor()
        await page.waitForTimeout(untilAtRest)
        await slowDown(page)
        const tasks = await tasksDuring(page, async () => {
          await photo.tap()
          await page.evaluate(whenReachable, `[role=application] img[src="${picture}"]`)
        })
        return Math.max(...tasks)
      }),
    () =>
      inNewPage(phone, async page => {
        await page.goto(emptyPage.url)
        await slowDown(page)
        return Math.max(...(await tasksDuring(page, () => page.evaluate(showPicture, picture))))
      }),
    least,
  )
  const limit = `at most 50 ms more than in a bare page (${bare.toFixed()} ms)`
  tell('The longest task while a picture opens', `${ours.toFixed()} ms`, limit, ours <= bare + 50)
}

/** Runs in the page. */
async function showPicture(src: string) {
  const image = Object.assign(new Image(), { src })
  document.body.replaceChildren(image)
  await image.decode()
}

async function read({ phone, app, emptyPage }: Stage) {
  const { longest, texts, duration } = await inNewPage(phone, async page => {
    await page.goto(app.url)
    await tap(page, 'Messages')
    await row(page, narrator).tap()
    await page.locator(message(narrator, narrator.count)).waitFor()
    await page.getByRole('textbox', { name: 'Type here' }).fill('Tell me the whole story')
    await page.waitForTimeout(untilAtRest)
    await slowDown(page)
    const start = performance.now()
    const tasks = await tasksDuring(page, async () => {
      await tap(page, 'Send')
      await page.getByRole('button', { name: 'Regenerate' }).waitFor()
    })
    const texts = await page.locator('[data-message] article').allInnerTexts()
    return { longest: Math.max(...tasks), texts, duration: performance.now() - start }
  })
  const bare = await inNewPage(phone, async page => {
    await page.goto(emptyPage.url)
    await slowDown(page)
    const tasks = await tasksDuring(page, () => page.evaluate(growList, { texts, duration }))
    return Math.max(...tasks)
  })
  const { length } = texts.at(-1)!
  const limit = `at most 50 ms more than in a bare list (${bare.toFixed()} ms)`
  tell(
    `The longest task while a reply of ${length} characters comes`,
    `${longest.toFixed()} ms`,
    limit,
    longest <= bare + 50,
  )
}

/** Runs in the page: rows of text, the last of which grows. */
function growList({ texts, duration }: { texts: string[]; duration: number }) {
  const scroller = 'position: fixed; inset: 0; overflow: auto; display: flex; flex-direction: column-reverse'
  document.body.innerHTML = `<div style="${scroller}"><div>${'<p></p>'.repeat(texts.length)}</div></div>`
  const rows = [...document.querySelectorAll('p')]
  for (const [i, row] of rows.entries()) row.textContent = texts[i]!
  const start = performance.now()
  return new Promise<void>(resolve => {
    const grow = () => {
      const share = (performance.now() - start) / duration
      rows.at(-1)!.textContent = texts.at(-1)!.slice(0, share * texts.at(-1)!.length)
      if (share < 1) requestAnimationFrame(grow)
      else resolve()
    }
    grow()
  })
}
