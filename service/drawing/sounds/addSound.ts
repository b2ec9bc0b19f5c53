import { MPEGDecoder } from 'mpg123-decoder'
import { createMp3Encoder } from 'wasm-media-encoders'
import type { Order } from '../Studio'
import { driftOf, type drifts } from '../studio/drifts'
import { createLook } from '../studio/look'
import { randomFrom } from '../studio/shapes'
import { airIn, airRate, soundOfAir } from './airs'
import { withSound } from './withSound'

export interface SoundJob {
  /** An MP4 without sound. */
  film: Uint8Array
  seconds: number
  /** Where somebody is, or what drifts through a picture. */
  of: Pick<Order, 'seed' | 'traits'> | { drift: keyof typeof drifts }
  /** What somebody says, as MP3. Empty if they are silent. */
  speech: Uint8Array
}

/** Adds to a film what is heard there, and what somebody says. */
export async function* addSound({ film, seconds, of, speech }: SoundJob): AsyncGenerator<Uint8Array<ArrayBuffer>> {
  const look = 'seed' in of ? createLook(of.seed, of.traits) : undefined
  const air = airIn('drift' in of ? of.drift : driftOf(look!, true), look?.scene)
  const sound = soundOfAir(air, seconds, randomFrom(look?.id ?? air))
  if (speech.length) mix(sound, await samplesOf(speech))
  const encoder = await createMp3Encoder()
  encoder.configure({ sampleRate: airRate, channels: 1, bitrate: 64 })
  const mp3 = Buffer.concat([encoder.encode([sound]).slice(), encoder.finalize().slice()])
  yield withSound(film, mp3)
}

/** In seconds, until somebody speaks. */
const pauseBeforeSpeech = 0.3

/** Lays a voice over what is heard, which is quieter meanwhile. */
function mix(sound: Float32Array, speech: Float32Array) {
  const first = pauseBeforeSpeech * airRate
  for (let i = 0; i < sound.length; i++) sound[i] = 0.5 * sound[i]! + (speech[i - first] ?? 0)
  // Whoever talks longer than the film isn't cut off with a click.
  for (let i = 1; i < 1000; i++) sound[sound.length - i]! *= i / 1000
}

async function samplesOf(mp3: Uint8Array): Promise<Float32Array> {
  const decoder = new MPEGDecoder()
  await decoder.ready
  const { channelData, samplesDecoded, sampleRate } = decoder.decode(mp3)
  decoder.free()
  const [samples = new Float32Array()] = channelData
  return Float32Array.from({ length: Math.floor((samplesDecoded * airRate) / sampleRate) }, (_, i) => {
    const at = (i * sampleRate) / airRate
    const before = Math.floor(at)
    return samples[before]! + (at - before) * ((samples[before + 1] ?? 0) - samples[before]!)
  })
}
