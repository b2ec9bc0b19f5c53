import { ask } from '../api'
import { hearCry } from '../contract'
import type { AudioMessageModel } from '../models'
import { userManager } from '../session'
import { uploadRecording } from './uploadVoice'

/** Whoever cries for help needs neither free messages nor gems. Without a connection, nobody could answer. */
export async function isCry(chatId: string, text: string): Promise<boolean> {
  if (!text.trim() || userManager.isOffline) return false
  const { result, data } = await ask(hearCry, { botId: chatId, message: text, recordingUrl: '' })
  return result && data.isCry
}

/** The same for a recording. Returns it with its words, or null if it is no cry for help. */
export async function recordedCry(chatId: string, voice: AudioMessageModel): Promise<AudioMessageModel | null> {
  const sent = userManager.isOffline ? null : await uploadRecording(voice)
  if (!sent) return null
  const { result, data } = await ask(hearCry, { botId: chatId, message: sent.content, recordingUrl: sent.sourceUrl })
  return result && data.isCry ? { ...sent, content: data.words } : null
}
