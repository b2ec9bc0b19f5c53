import type { BrowserContext } from 'playwright-core'
import { album } from './bench/album'
import { chat } from './bench/chat'
import { crowd } from './bench/crowd'
import { firstPage } from './bench/firstPage'
import { lookAround } from './bench/lookAround'
import { withEnd } from './bench/measure'
import { memory } from './bench/memory'
import { novel } from './bench/novel'
import { search } from './bench/search'
import { onStage } from './bench/stage'
import { unevenRows } from './bench/unevenRows'
import { voices } from './bench/voices'

await withEnd('memory', memory())
await withEnd('search', search())
await withEnd('voices', voices())
await withEnd('crowd', crowd())
await onStage(async stage => {
  for (const measure of [firstPage, lookAround, album, unevenRows, chat, novel]) {
    await withEnd(measure.name, measure(stage))
    // Whatever was given up must not slow down what follows.
    await withEnd('closing', tidyUp(stage.phone))
  }
})
// The thread that speaks would wait for more.
process.exit()

/** Ends the recording and the pages of what was given up. */
async function tidyUp(phone: BrowserContext) {
  await phone
    .browser()
    ?.stopTracing()
    .catch(() => {})
  for (const page of phone.pages().slice(1)) await page.close()
}
