import { chat } from './bench/chat'
import { firstPage } from './bench/firstPage'
import { lookAround } from './bench/lookAround'
import { memory } from './bench/memory'
import { onStage } from './bench/stage'

await memory()
await onStage(async stage => {
  await firstPage(stage)
  await lookAround(stage)
  await chat(stage)
})
