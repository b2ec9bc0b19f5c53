import { album } from './bench/album'
import { chat } from './bench/chat'
import { firstPage } from './bench/firstPage'
import { lookAround } from './bench/lookAround'
import { memory } from './bench/memory'
import { search } from './bench/search'
import { onStage } from './bench/stage'
import { unevenRows } from './bench/unevenRows'
import { voices } from './bench/voices'

await memory()
await search()
await voices()
await onStage(async stage => {
  await firstPage(stage)
  await lookAround(stage)
  await album(stage)
  await unevenRows(stage)
  await chat(stage)
})
// The thread that speaks would wait for more.
process.exit()
