import { fromDataUrl, isDataUrl, uploadFile } from '../media'
import { AudioMessageModel, audioContent, type MessageModel } from '../models'

/** Uploads the recording in a voice message. Returns null if it didn't reach the service; then the message keeps it. */
export async function uploadVoice(message: MessageModel): Promise<MessageModel | null> {
  const voice = audioContent(message)
  const sent = await uploadRecording(voice)
  if (sent === voice) return message
  return sent && { ...message, content: JSON.stringify(sent) }
}

export async function uploadRecording(voice: AudioMessageModel): Promise<AudioMessageModel | null> {
  if (!isDataUrl(voice.soundPath)) return voice
  const sourceUrl = await uploadFile(fromDataUrl(voice.soundPath), 'mp3')
  return sourceUrl ? AudioMessageModel.make({ ...voice, soundPath: '', sourceUrl }) : null
}
