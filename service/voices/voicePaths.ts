import { Hono } from 'hono'
import { findVoices, generateVoice, getVoice, listVoices, payForVoice } from '../../src/contract/voices'
import { en } from '../../src/i18n/en'
import { VoiceGender, VoiceModel } from '../../src/models'
import type { Parts } from '../parts'
import type { Api } from '../requests/Api'
import { Refusal, Refused } from '../requests/envelope'
import { streamed } from '../requests/eventStream'
import { pageOf } from '../requests/pages'
import { secondsOf } from '../uploads/mp3'
import { sentencesOf } from './sentences'
import { type Voice, type VoiceId, voices } from './voices'

export const isVoice = (id: string): id is VoiceId => Object.hasOwn(voices, id)

/** Stands in place of a message's id. */
const introduction = 'generate_about'

const all = Object.entries(voices).map(([id, { name, tags, gender }]: [string, Voice]) =>
  VoiceModel.make({
    voiceId: id,
    name,
    gender: gender === 'woman' ? VoiceGender.feminine : VoiceGender.masculine,
    previewUrl: `/voices/${id}.mp3`,
    tag: tags,
  }),
)

/** Requests for the characters' voices. */
export function voicePaths(api: Api, { characters, speaker, spokenMessages, profiles }: Parts) {
  api.own(generateVoice, ({ userId, input }) => {
    const { text, msg_id: messageId, bot_id: who, voice_id: wanted, generate_narration: withNarration } = input
    if (!sentencesOf(text, withNarration).length) throw new Refusal(Refused.unreadable, en.onlyNarrationDetected)
    const voice = isVoice(wanted) ? wanted : characters.open(userId, who).voiceId
    if (!voice || !isVoice(voice)) throw new Refusal(Refused.notFound, en.noLongerThere)
    const speech = speaker.speak({ text, voice, who, withNarration })
    if (!messageId || messageId === introduction) return sound(speech)
    spokenMessages.check(userId, messageId)
    return sound(timed(speech, seconds => spokenMessages.spoken(userId, messageId, seconds)))
  })

  api.own(payForVoice, ({ userId, input: { botId, msgId, payByGems } }) => ({
    isSuccess: spokenMessages.pay(userId, msgId, { gems: payByGems }, botId),
    freeSeconds: spokenMessages.freeSeconds(userId),
    user: profiles.own(userId),
  }))

  api.own(
    listVoices,
    ({ input }) =>
      pageOf(input.gender === null ? all : all.filter(({ gender }) => gender === input.gender), input).list,
  )

  api.own(findVoices, ({ input }) => {
    const wanted = input.search.trim().toLowerCase()
    const found = all.filter(({ name, tag }) => [name, ...tag].join(' ').toLowerCase().includes(wanted))
    return pageOf(found, input).list
  })

  api.own(getVoice, ({ input: { voiceId } }) => {
    const voice = all.find(voice => voice.voiceId === voiceId)
    if (!voice) throw new Refusal(Refused.notFound, en.noLongerThere)
    return voice
  })
}

/** A sample of each voice. */
export const voiceSamples = ({ speaker }: Parts) =>
  new Hono().get('/:file{[a-z]+\\.mp3}', c => {
    const id = c.req.param('file').slice(0, -4)
    if (!isVoice(id)) return c.notFound()
    return sound(speaker.speak({ text: voices[id].sample, voice: id, who: '', withNarration: false }))
  })

async function* timed(pieces: AsyncGenerator<Uint8Array<ArrayBuffer>>, tell: (seconds: number) => void) {
  const spoken: Uint8Array[] = []
  for await (const piece of pieces) {
    spoken.push(piece)
    yield piece
  }
  tell(secondsOf(Buffer.concat(spoken)))
}

const sound = (pieces: AsyncGenerator<Uint8Array<ArrayBuffer>>) =>
  new Response(streamed(pieces), { headers: { 'content-type': 'audio/mpeg' } })
