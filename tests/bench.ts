import { chat } from './bench/chat'
import { firstPage } from './bench/firstPage'
import { onStage } from './bench/stage'

await onStage(async stage => {
  await firstPage(stage)
  await chat(stage)
})
