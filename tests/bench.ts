import { chat } from './bench/chat'
import { firstPage } from './bench/firstPage'
import { lookAround } from './bench/lookAround'
import { onStage } from './bench/stage'

await onStage(async stage => {
  await firstPage(stage)
  await lookAround(stage)
  await chat(stage)
})
