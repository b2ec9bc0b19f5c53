import { flag, list, maybe, type RecordOf, record, text, whole } from '../common/record'
import { UserModel } from '../models'
import { type AnswerOf, operationID, post, userId } from './request'

/** A day, for all characters together. After that, a minute costs the character's price in gems. */
export const freeCallMinutes = 10

/** Prepares a call. `botId` is the chat's id, and `voiceCallId` a new one. `token` opens the line to the character. */
export const getCallRoom = post(
  '/call/room/v2',
  { operationID, botId: text(), voiceId: text(), voiceCallId: text() },
  record({ channel: text(), uid: text(), token: text() }),
)
export type CallRoom = AnswerOf<typeof getCallRoom>

/** The call is paused because the user can't pay for more. */
export const CallOrderStatus = { normal: 0, pause: 1, recover: 2 } as const

const CallBalance = record({
  freeMinutes: maybe(whole()),
  user: maybe(UserModel),
  /** What the call costs so far, in gems. They are taken at its end. */
  price: whole(),
  /** Seconds in which somebody spoke. Only they count. */
  seconds: whole(),
})
const order = { operationID, userId, botId: text(), orderId: text(), unlockType: text(), from: text() }
/** `orderId` is the id of the call. */
export const createCallOrder = post('/order/create', order, CallBalance)
export const tickCallOrder = post('/order/tick', { ...order, pauseAction: whole() }, CallBalance)
/** Ends a call, whether or not it was answered, and takes the gems. */
export const finishCallOrder = post('/order/finish', { operationID, userId, orderId: text() }, CallBalance)

/** `msgId` is the record of the call in the chat. */
export const rateCall = post('/chat/voiceCall/feedback', {
  operationID,
  userId,
  botId: text(),
  msgId: text(),
  content: text(),
  score: whole(),
  reasons: list(text()),
})

/** The id of the message that records a call. */
export const callRecordId = (callId: string) => `call-${callId}`

/** What the app says on the line besides sound, which is sent as 16,000 samples a second of 16 bits. */
export const CallRequest = record({
  /** Opens the line. */
  token: text(),
  muted: maybe(flag()),
  /** Typed in place of speaking, or to correct what was understood. */
  said: text(),
  /** What the device itself has understood of the last sentence. */
  heard: text(),
  /** Any number, which the service repeats at once. */
  ping: maybe(whole()),
})

/** What the service answers on the line. Each piece of sound is an MP3 and belongs to the last caption. */
export const CallSignal = record({
  /**
   * "joined" when the character picks up; then what they do: "listening", "thinking", "speaking" or "silent"; "left" when
   * the call is over.
   */
  state: text(),
  /** A caption: "user.transcription" or "assistant.transcription". */
  object: text(),
  text: text(),
  /** The character was interrupted. */
  quiet: flag(),
  pong: maybe(whole()),
})
export type CallSignal = RecordOf<typeof CallSignal>
