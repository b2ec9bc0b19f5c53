import { ask } from '../../api'
import { openBot } from '../../characters'
import { type RecordOf, record, text, whole } from '../../common/record'
import { generateContextImage, getContextImageProgress, rateContextImage, regenerateContextImage } from '../../contract'
import { t } from '../../i18n'
import { ContextImgTaskModel, PhotoLikeStatus, TaskStatus } from '../../models'
import { haptic } from '../../platform/haptic'
import { appConfig } from '../../session'
import { boxes, type Stored, storedPerUser } from '../../storage'
import { toast } from '../../ui'
import { finishedResults, type GenerateKind } from '../GenerateTask'
import { missingIn } from './missingIn'
import { trackFirstPicture } from './trackTasks'

const SceneWish = record({
  botId: text(),
  from: text(),
  /** The message that tells of the scene. */
  msgId: text(),
  seq: whole(),
  /** The picture to draw anew, if there is one. */
  taskId: text(),
})
type SceneWish = RecordOf<typeof SceneWish>

/** A picture of what a message tells. Its subject is the message's id. The chat shows it from `scenePicture`. */
export const scene: GenerateKind<SceneWish> = {
  type: 'chatStory',
  wish: SceneWish,
  subject: ({ msgId }) => msgId,
  price: () => appConfig().generateStoryImgPrice,
  unlockType: () => 'story_img',
  trackFirst: trackFirstPicture,
  missing: ({ botId, msgId }) => missingIn({ botId, msgId }),
  start: ({ botId, msgId, seq, taskId }, operationId) =>
    taskId
      ? ask(regenerateContextImage, { operationId, taskId, botId })
      : ask(generateContextImage, { operationId, botId, msgId, seq }),
  progress: taskId => ask(getContextImageProgress, { taskId }),
  keep(task) {
    const { taskId, botId } = task
    const picture = { taskId, botId, taskStatus: TaskStatus.successful, images: finishedResults(task) }
    void scenePicture(taskId).set(ContextImgTaskModel.make(picture))
  },
  miss({ taskId, botId }) {
    const picture = scenePicture(taskId)
    // If it was to be drawn anew, there is still the former one.
    if (taskId) void picture.set({ ...picture.get(), taskId, botId, taskStatus: TaskStatus.failed })
  },
  readyText: () => t('yourImageIsReady'),
  show: ({ botId, msgId: messageId }) => openBot(botId, 'context_img_notification_toast', { messageId }),
}

/** The finished picture of a scene, by the `taskId` in its message. It has no `images` until then. */
export const scenePicture = (taskId: string): Stored<ContextImgTaskModel> =>
  storedPerUser(`CONTEXT_IMG_${taskId}`, ContextImgTaskModel, { box: boxes.data })

/** A second tap on the same takes it back. */
export async function rateScenePicture(taskId: string, tapped: PhotoLikeStatus) {
  const { like, noState } = PhotoLikeStatus
  const picture = scenePicture(taskId)
  const likeStatus = picture.get().likeStatus === tapped ? noState : tapped
  if (likeStatus === like) haptic.doubleLight()
  const { result } = await ask(rateContextImage, { taskId, likeStatus })
  if (result) await picture.set({ ...picture.get(), likeStatus })
  else toast.failed()
}
