import { fromDataUrl, isDataUrl, uploadFile } from '../media'
import { AudioMessageModel, audioContent, type MessageModel } from '../models'

/** Uploads the recording in a voice message. Returns null if it didn't reach the service; then the message keeps it. */
export async function uploadVoice(message: MessageModel): Promise<MessageModel | null> {
  const voice = audioContent(message)
  if (!isDataUrl(voice.soundPath)) return message
  const sourceUrl = await uploadFile(fromDataUrl(voice.soundPath), 'mp3')
  const sent = AudioMessageModel.make({ ...voice, soundPath: '', sourceUrl })
  return sourceUrl ? { ...message, content: JSON.stringify(sent) } : null
}
