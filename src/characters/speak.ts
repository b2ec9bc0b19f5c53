import { askForStream } from '../api'
import { isDevelop } from '../common/packageInfo'
import { settings } from '../common/settings'
import { generateVoice } from '../contract'
import type { UserModel } from '../models'
import { userManager } from '../session'

const introduction = 'generate_about'
/** Introductions that were spoken since the app started. Users listen to them again. */
const spoken = new Map<string, Blob>()
const mostKept = 20

/**
 * Asks the service to say a text in the character's voice. Responds with the sound while it is being spoken. `messageId`
 * is "generate_about" for the character's introduction.
 */
export async function speak(
  { userId: bot_id, voiceId: voice_id }: UserModel,
  text: string,
  messageId: string,
  signal: AbortSignal,
): Promise<Response> {
  const { audioNarration: generate_narration, chatLanguage } = userManager.user.chatConfig
  const key = [voice_id, chatLanguage, generate_narration, text].join(' ')
  const known = messageId === introduction && spoken.get(key)
  if (known) return new Response(known)
  const env = isDevelop ? 'dev' : 'prod'
  const message = { msg_id: messageId, reset_msg_id: '' }
  const speech = { env, bot_id, voice_id, text, ...message, audio_type: 'mp3', generate_narration }
  const response = await askForStream(generateVoice, speech, signal, {
    source: settings.voiceSource,
    'x-chat-language': chatLanguage,
  })
  if (!response.headers.get('content-type')?.startsWith('audio/')) throw new Error('The service did not speak')
  if (messageId === introduction) void keep(key, response.clone())
  return response
}

/** Keeps a sound as soon as all of it is there. */
async function keep(key: string, response: Response) {
  // Who stops listening also ends the answer.
  const sound = await response.blob().catch(() => undefined)
  if (sound?.size) spoken.set(key, sound)
  if (spoken.size > mostKept) spoken.delete(spoken.keys().next().value!)
}
