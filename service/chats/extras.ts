import { callRecordId } from '../../src/contract'
import { ChatConfigModel, MessageType, VoiceCallMessageModel, VoiceCallStatusType } from '../../src/models'
import type { Character } from '../cast/character'
import { voiceCallPrice } from '../characters/Characters'
import type { Parts } from '../parts'
import type { Talk } from './listening/answer'
import { hear } from './listening/hearing/hear'
import { selfieFor, wantsSelfie } from './selfies'
import { wantsCall } from './wantsCall'

/** A message of the user, who waits for an answer. */
interface Occasion {
  userId: string
  botId: string
  character: Character
  said: string
  /** They need an answer, and no surprise. */
  isCare: boolean
}

interface Extra {
  /** What the character knows of it while they answer. */
  known: Partial<Talk>
  /** Sent after the answer, or null if nothing came of it. */
  sent: Sent | Promise<Sent | null>
  /** What it takes at least, in milliseconds. */
  time?: number
}

interface Sent {
  type: number
  message: object
  id?: string
}

const day = 24 * 60 * 60_000
/** The ids of calls that nobody has asked for begin like this. */
const byThemselves = 'first-'

/** A character calls by themselves once the user has reached this level with them. */
const callsAtLevel = 3

/** What characters do besides answering, in the order in which it arrives. */
const extras: ((parts: Parts, occasion: Occasion) => Extra | null)[] = [selfie, call]

export const extrasFor = (parts: Parts, occasion: Occasion): Extra[] =>
  extras.flatMap(begin => begin(parts, occasion) ?? [])

/** They take it while they write. */
function selfie(parts: Parts, { userId, botId, said }: Occasion): Extra | null {
  if (!wantsSelfie(said)) return null
  const photo = selfieFor(said, parts, userId, botId)
  const sent = photo.then(message => message && { type: MessageType.image, message })
  return { known: { sendsSelfie: true }, sent, time: 1500 }
}

/**
 * Whoever asks for a call gets one. Each character also calls once by themselves, at a calm moment after the user has
 * come close to them, and only one of them a day. Nobody rings who couldn't be answered.
 */
function call(parts: Parts, occasion: Occasion): Extra | null {
  const { userId, character, said, isCare } = occasion
  if (!parts.characters.open(userId, character.id).voiceId || !parts.calls.canGoOn(userId, voiceCallPrice)) return null
  if (wantsCall(said)) return { known: { calls: true }, sent: invitation(crypto.randomUUID(), '') }
  const id = `${byThemselves}${character.id}`
  if (isCare || !isFirstCallDue(parts, occasion, id) || hear(said).kind.name === 'goodbye') return null
  return { known: {}, sent: invitation(id, 'system') }
}

function isFirstCallDue({ accounts, favors, messages, clock }: Parts, { userId, character }: Occasion, callId: string) {
  const last = messages.lastTime(userId, callRecordId(byThemselves))
  return (
    favors.of(userId)(character.id).favorLevel >= callsAtLevel &&
    ChatConfigModel.read(accounts.get(userId).chatConfig).incomingCalls &&
    last / 1000 < clock() - day &&
    !messages.has(userId, callRecordId(callId))
  )
}

/** Rings the user's phone. Nobody misses a call that they have asked for. */
const invitation = (voiceCallId: string, from: string): Sent => ({
  type: MessageType.voiceCall,
  message: VoiceCallMessageModel.make({ status: VoiceCallStatusType.pending, voiceCallId, from }),
  id: callRecordId(voiceCallId),
})
