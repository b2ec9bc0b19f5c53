import { observer } from 'mobx-react-lite'
import { useEffect } from 'react'
import { generations, scene } from '../../../generation'
import { Picture } from '../../../media'
import { sceneContent } from '../../../models'
import { Icon, ProgressRing } from '../../../ui'
import { Photo } from './Photo'
import { drawingOf, mediaOf } from './scenes'
import type { BodyProps } from './Words'

/** A picture of what is being told, also while it is being drawn. */
export const Scene = observer((props: BodyProps) => {
  const { message } = props
  const hasPicture = mediaOf(message).length > 0
  const drawing = drawingOf(message)
  useEffect(() => {
    if (hasPicture || drawing) return
    // It was ordered on another device.
    const { bot_id: botId, client_msg_id: msgId, seq } = message
    const { taskId } = sceneContent(message)
    void generations().adopt(scene, { botId, from: 'chat', msgId, seq, taskId }, taskId)
  }, [])
  if (hasPicture && !drawing) return <Photo {...props} />
  const sketch = drawing?.results.findLast(({ thumbnailUrl }) => thumbnailUrl)?.thumbnailUrl ?? ''
  return (
    <div className="relative -mx-12 -my-6 flex size-208 items-center justify-center overflow-hidden rounded-16 bg-black/32">
      <div className="absolute inset-0">
        <Picture src={sketch} className="scale-110 object-cover blur-sm" />
      </div>
      <ProgressRing progress={drawing?.progress ?? 0} className="size-56 bg-black/50">
        <Icon name="image" size={22} />
      </ProgressRing>
    </div>
  )
})
