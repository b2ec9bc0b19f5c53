/** The browser's speech recogniser. Only new ones work on the device itself, and with a microphone that is open already. */
interface Recogniser extends EventTarget {
  lang: string
  continuous: boolean
  processLocally: boolean
  start(track: MediaStreamTrack): void
  stop(): void
}
interface RecogniserClass {
  new (): Recogniser
  available?: (wanted: { langs: string[]; processLocally: true }) => Promise<string>
}
interface Results extends Event {
  resultIndex: number
  results: ArrayLike<ArrayLike<{ transcript: string }> & { isFinal: boolean }>
}

/** In milliseconds. */
const shortestWork = 2000

export interface DeviceEar {
  /** Resolves when everything said so far was reported. */
  end(): Promise<void>
}

/**
 * Lets the device understand what a microphone hears, and reports it sentence by sentence. Returns null if the device
 * can't do that by itself: nobody's voice is sent to strangers.
 */
export async function listenOnDevice(
  track: MediaStreamTrack,
  lang: string,
  onWords: (words: string) => void,
): Promise<DeviceEar | null> {
  const { SpeechRecognition } = globalThis as { SpeechRecognition?: RecogniserClass }
  const state = await SpeechRecognition?.available?.({ langs: [lang], processLocally: true }).catch(() => '')
  if (!SpeechRecognition || state !== 'available' || track.readyState === 'ended') return null
  const recogniser = new SpeechRecognition()
  Object.assign(recogniser, { lang, continuous: true, processLocally: true })
  recogniser.addEventListener('result', event => {
    const { resultIndex, results } = event as Results
    const last = results[resultIndex]
    if (last?.isFinal) onWords(last[0]!.transcript.trim())
  })
  let startedAt = 0
  let isWanted = true
  let settle = () => {}
  const ended = new Promise<void>(resolve => (settle = resolve))
  const start = () => {
    startedAt = performance.now()
    recogniser.start(track)
  }
  recogniser.addEventListener('end', () => {
    // It gives up after a long silence. If it does so at once, something is wrong.
    const isTired = performance.now() - startedAt > shortestWork
    if (isWanted && isTired && track.readyState === 'live') start()
    else settle()
  })
  start()
  return {
    end() {
      isWanted = false
      recogniser.stop()
      return ended
    },
  }
}
