import { flag, list, maybe, text, whole } from '../common/record'
import { VoiceModel } from '../models'
import { get, operationID, post, userId } from './request'

/** Responds with the audio itself, streamed. */
export const generateVoice = post('/voice/stream/generate', {
  operationID,
  env: text(),
  user_id: userId,
  bot_id: text(),
  voice_id: text(),
  text: text(),
  /** Empty if the text isn't a message; "generate_about" for a character's introduction. */
  msg_id: text(),
  reset_msg_id: text(),
  audio_type: text(),
  /** Whether to speak the text between asterisks, too. */
  generate_narration: flag(),
})

const voicesPerPage = 20
const page = { operationID, page: whole(1), pageSize: whole(voicesPerPage) }
export const listVoices = post('/voice/v2/list', { ...page, gender: maybe(whole()) }, list(VoiceModel))
export const findVoices = post('/voice/search', { ...page, search: text() }, list(VoiceModel))
export const getVoice = get('/voice/info', { operationID, voiceId: text() }, VoiceModel)
