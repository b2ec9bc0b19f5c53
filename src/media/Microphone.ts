import { track } from '../common/track'
import { type DeviceEar, listenOnDevice } from '../platform/recogniser'
import { answerLanguage } from '../session'
import worklet from './microphoneWorklet.js?url&no-inline'

/** Samples per second, as whole numbers up to 32,767. They arrive in pieces of 30 ms. */
export const microphoneRate = 16_000

/** Higher sounds would be mistaken for lower ones at this rate. */
const highest = 7000

interface Options {
  hear: (samples: Int16Array<ArrayBuffer>) => void
  /** Something else has taken the microphone, such as a phone call, or gives it back. */
  onTaken?: (isTaken: boolean) => void
  onWords: (words: string) => void
  gone: AbortSignal
}

/**
 * Listens to the microphone until `gone` aborts. Throws if there is none or the user doesn't allow it. `onWords` receives
 * what the device itself understands, if it can.
 */
export async function openMicrophone({ hear, onTaken, onWords, gone }: Options): Promise<DeviceEar | null> {
  const audio = { echoCancellation: true, noiseSuppression: true, autoGainControl: true, channelCount: 1 }
  const stream = await navigator.mediaDevices.getUserMedia({ audio })
  const context = new AudioContext()
  const end = () => {
    for (const track of stream.getTracks()) track.stop()
    void context.close()
  }
  try {
    await context.audioWorklet.addModule(worklet)
    gone.throwIfAborted()
  } catch (error) {
    end()
    throw error
  }
  gone.addEventListener('abort', end)
  const sound = stream.getAudioTracks()[0]!
  sound.addEventListener('mute', () => onTaken?.(true))
  sound.addEventListener('unmute', () => onTaken?.(false))
  sound.addEventListener('ended', () => onTaken?.(true))
  const ear = new AudioWorkletNode(context, 'microphone', { numberOfOutputs: 0 })
  ear.port.onmessage = ({ data }) => gone.aborted || hear(data)
  const filter = new BiquadFilterNode(context, { type: 'lowpass', frequency: highest })
  context.createMediaStreamSource(stream).connect(filter).connect(ear)
  void context.resume()
  const words = await listenOnDevice(sound, answerLanguage().languageCode, onWords)
  if (words) {
    track('STTStartListen', { manual: true })
    gone.addEventListener('abort', () => track('STTStopListen', { manual: true, endRecognize: false }))
  }
  return words
}

/** How loud a piece of sound is, from 0 to 1, as people perceive it. */
export function loudnessOf(samples: Int16Array): number {
  const power = samples.reduce((sum, sample) => sum + sample * sample, 1) / samples.length
  const decibels = 10 * Math.log10(power / 32_767 ** 2)
  return Math.max(0, Math.min(1, (decibels + 50) / 40))
}
