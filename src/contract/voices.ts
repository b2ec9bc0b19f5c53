import { flag, list, maybe, record, text, whole } from '../common/record'
import { UserModel, VoiceModel } from '../models'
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

/** A day. After that, a second costs a gem. */
export const freeVoiceMinutes = 60

/** Pays for a message once it was spoken. A repeated request costs nothing. */
export const payForVoice = post(
  '/chat/voiceMsg/purchase/v2',
  {
    operationID,
    userId,
    botId: text(),
    msgId: text(),
    /** The free seconds are over, as far as the app knows. */
    payByGems: flag(),
    resetTimes: whole(),
    unlockType: text(),
    from: text(),
  },
  record({ isSuccess: flag(), freeSeconds: maybe(whole()), user: maybe(UserModel) }),
)

const voicesPerPage = 20
const page = { operationID, page: whole(1), pageSize: whole(voicesPerPage) }
export const listVoices = post('/voice/v2/list', { ...page, gender: maybe(whole()) }, list(VoiceModel))
export const findVoices = post('/voice/search', { ...page, search: text() }, list(VoiceModel))
export const getVoice = get('/voice/info', { operationID, voiceId: text() }, VoiceModel)
