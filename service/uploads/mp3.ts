const samplesPerSecond = [44_100, 48_000, 32_000]
const kilobitsPerSecond = {
  1: [0, 32, 40, 48, 56, 64, 80, 96, 112, 128, 160, 192, 224, 256, 320],
  2: [0, 8, 16, 24, 32, 40, 48, 56, 64, 80, 96, 112, 128, 144, 160],
}

/** A piece of an MP3 that can be heard by itself. */
interface Mp3Frame {
  at: number
  bytes: number
  samples: number
  /** Samples per second. */
  rate: number
}

/** The frames of an MP3. What lies between them is left out. */
export function* framesOf(sound: Uint8Array): Generator<Mp3Frame> {
  for (let at = 0; at + 4 <= sound.length; ) {
    const [start = 0, kind = 0, rates = 0] = sound.subarray(at, at + 3)
    const version = (kind >> 3) & 3 // 3 is MPEG 1, 2 is MPEG 2, 0 is MPEG 2.5
    const rate = (samplesPerSecond[(rates >> 2) & 3] ?? 0) / ([4, 1, 2, 1][version] ?? 1)
    const bits = 1000 * (kilobitsPerSecond[version === 3 ? 1 : 2][rates >> 4] ?? 0)
    const isFrame = start === 0xff && (kind & 0xe6) === 0xe2 && version !== 1 && rate > 0 && bits > 0
    if (!isFrame) {
      at++
      continue
    }
    const samples = version === 3 ? 1152 : 576
    const bytes = Math.floor((samples / 8) * (bits / rate)) + ((rates >> 1) & 1)
    yield { at, bytes, samples, rate }
    at += bytes
  }
}

/** The length of an MP3 in seconds. Each of its frames says how long it is. */
export function secondsOf(sound: Uint8Array): number {
  let seconds = 0
  for (const { samples, rate } of framesOf(sound)) seconds += samples / rate
  return seconds
}

export const isMp3 = (content: Uint8Array): boolean =>
  content[0] === 0xff && ((content[1] ?? 0) & 0xe0) === 0xe0 && secondsOf(content) > 0
