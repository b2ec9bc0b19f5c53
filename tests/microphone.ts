import { writeFile } from 'node:fs/promises'
import { MPEGDecoder } from 'mpg123-decoder'
import { wavOf } from '../service/hearing/wavOf'
import { speak } from '../service/voices/speak'

/** What a browser hears in place of a microphone. It begins when the app listens, and is repeated. */
export interface Microphone {
  says: string
  /** In seconds: the silence before and after it. */
  after?: number
  pause?: number
}

const rate = 16_000

/** Returns the browser's options for that. */
export async function microphone(file: string, { says, after = 0.5, pause = 30 }: Microphone): Promise<string[]> {
  const decoder = new MPEGDecoder()
  await decoder.ready
  const pieces: Uint8Array[] = []
  for await (const piece of speak({ text: says, voice: 'keeper', who: '', withNarration: false })) pieces.push(piece)
  const { channelData, samplesDecoded } = decoder.decode(Buffer.concat(pieces))
  const sound = new Int16Array(samplesDecoded + (after + pause) * rate)
  for (let i = 0; i < samplesDecoded; i++) sound[i + after * rate] = 24_000 * channelData[0]![i]!
  await writeFile(file, Buffer.from(await wavOf(sound).arrayBuffer()))
  return [
    '--use-fake-ui-for-media-stream',
    '--use-fake-device-for-media-stream',
    `--use-file-for-fake-audio-capture=${file}`,
  ]
}
