/*
 * Shows one of three things for a scene message: the finished photo, a button to retry after a
 * failure, or a blurred sketch under a progress ring. The choice follows from the stored picture
 * and from a running drawing with the same `taskId`, both observed. A running drawing wins over
 * the other two.
 */
import { observer } from 'mobx-react-lite'
import { useEffect } from 'react'
import { generations, scene, scenePicture } from '../../../generation'
import { rich } from '../../../i18n'
import { Picture } from '../../../media'
import { sceneContent, TaskStatus } from '../../../models'
import { Icon, ProgressRing } from '../../../ui'
import { Photo } from './Photo'
import { drawingOf, mediaOf } from './scenes'
import type { BodyProps } from './Words'

/** A picture of what is being told, also while it is being drawn. */
export const Scene = observer((props: BodyProps) => {
  const { message, onRedraw } = props
  const { taskId } = sceneContent(message)
  const hasPicture = mediaOf(message).length > 0
  const drawing = drawingOf(message)
  const hasFailed = scenePicture(taskId).get().taskStatus === TaskStatus.failed
  // Runs once, with the values of the first render. A drawing that ends later is therefore not
  // adopted again.
  useEffect(() => {
    if (hasPicture || drawing || hasFailed) return
    // It was ordered on another device.
    const { bot_id: botId, client_msg_id: msgId, seq } = message
    void generations().adopt(scene, { botId, from: 'chat', msgId, seq, taskId }, taskId)
  }, [])
  // During a redraw the old picture is still stored, so both checks are needed for the progress to
  // replace it.
  if (hasPicture && !drawing) return <Photo {...props} />
  // A retry keeps the `taskId`, so an old failure must not hide the new drawing.
  if (hasFailed && !drawing) return <Failure onRetry={() => onRedraw?.(message, taskId)} />
  // The newest result may have no thumbnail yet, so the last one that has it stays visible.
  const sketch = drawing?.results.findLast(({ thumbnailUrl }) => thumbnailUrl)?.thumbnailUrl ?? ''
  return (
    <div className="relative -mx-12 -my-6 flex aspect-3/4 w-208 items-center justify-center overflow-hidden rounded-16 bg-black/32">
      <div className="absolute inset-0">
        <Picture src={sketch} className="scale-110 object-cover blur-sm" />
      </div>
      <ProgressRing progress={drawing?.progress ?? 0} className="size-56 bg-black/50">
        <Icon name="image" size={22} />
      </ProgressRing>
    </div>
  )
})

const Failure = observer(({ onRetry }: { onRetry: () => unknown }) => (
  <button
    type="button"
    onClick={() => void onRetry()}
    className="flex w-184 flex-col items-center gap-12 py-24 text-center text-14 text-balance text-white/80"
  >
    <Icon name="image" size={22} />
    <span>
      {rich('generationFailedRetry', word => (
        <b className="font-medium text-bright">{word}</b>
      ))}
    </span>
  </button>
))
