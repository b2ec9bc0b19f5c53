import { createHash } from 'node:crypto'
import { createMp3Encoder } from 'wasm-media-encoders'
import { effectsOf } from './effects'
import { Synthesizer, sampleRate } from './Synthesizer'
import { type Sentence, sentencesOf } from './sentences'
import { type Voice, type VoiceId, voices } from './voices'

export interface Speech {
  text: string
  voice: VoiceId
  /**
   * A character's id. It changes the voice slightly and consistently, so that characters who share one sound different.
   */
  who: string
  /** Also speaks the text between asterisks, lower and flatter. */
  withNarration: boolean
}

let synthesizer: Synthesizer | undefined

/** Streams speech as MP3, sentence by sentence. */
export async function* speak({ text, voice, who, withNarration }: Speech): AsyncGenerator<Uint8Array<ArrayBuffer>> {
  synthesizer ??= new Synthesizer()
  const own = voiceOf(voice, who)
  const effects = effectsOf(own)
  const encoder = await createMp3Encoder()
  encoder.configure({ sampleRate, channels: 1, bitrate: 48 })
  for (const sentence of sentencesOf(text, withNarration)) {
    yield encoder.encode([soundOf(sentence, own, effects, synthesizer)]).slice()
    await new Promise(setImmediate) // others want to be served, too
  }
  yield encoder.finalize().slice()
}

function voiceOf(id: VoiceId, who: string): Voice {
  const voice: Voice = voices[id]
  const turn = [...createHash('sha256').update(who).digest()].map(byte => (who ? byte / 127.5 - 1 : 0))
  const turned = (value: number, reach: number, i: number) => value * (1 + reach * (turn[i] ?? 0))
  return {
    ...voice,
    pitch: turned(voice.pitch, 0.15, 0),
    size: turned(voice.size ?? 1, 0.04, 1),
    pace: turned(voice.pace, 0.12, 2),
    melody: turned(voice.melody, 0.3, 3),
  }
}

/** Adjusts all voices to the same volume. */
function soundOf(
  { text, isNarration }: Sentence,
  voice: Voice,
  effects: (sample: number) => number,
  synthesizer: Synthesizer,
): Float32Array {
  const tone = isNarration ? { ...voice, pitch: 0.94 * voice.pitch, melody: 0.5 * voice.melody } : voice
  const first = synthesizer.speak(text, tone)
  // The pitch doesn't affect the length, so both heads stay in sync.
  const second = voice.second && synthesizer.speak(text, { ...tone, pitch: tone.pitch * voice.second })
  const sound = first.map((sample, i) => effects(second ? 0.7 * sample + 0.5 * (second[i] ?? 0) : sample))
  const loud = sound.filter(sample => Math.abs(sample) > 0.02)
  const power = loud.reduce((sum, sample) => sum + sample * sample, 1e-9) / (loud.length || 1)
  const gain = (isNarration ? 0.08 : 0.12) / Math.sqrt(power)
  return sound.map(sample => Math.tanh(gain * sample))
}
