import { firstPage } from './bench/firstPage'
import { onStage } from './bench/stage'

await onStage(async stage => {
  await firstPage(stage)
})
