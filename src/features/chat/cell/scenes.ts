import { type GenerateTask, generations, scenePicture } from '../../../generation'
import { type Media, type MessageModel, MessageType, mediaIn, pictureAt, sceneContent } from '../../../models'

/** The pictures and videos that a message shows. Those of a scene are stored apart from it. */
export function mediaOf(message: MessageModel): Media[] {
  if (message.content_type !== MessageType.aiGenerateImg) return mediaIn(message)
  const { taskId: sceneId } = sceneContent(message)
  return scenePicture(sceneId)
    .get()
    .images.map(({ url, thumbnailUrl }) => pictureAt(url, { thumbnailUrl, sceneId }))
}

/** What draws the picture of a scene, while it does. */
export const drawingOf = (message: MessageModel): GenerateTask | undefined =>
  generations().all.find(({ taskId }) => taskId && taskId === sceneContent(message).taskId)
