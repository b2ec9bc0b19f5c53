import { on } from 'node:events'
import type { MessagePort } from 'node:worker_threads'
import { MPEGDecoder } from 'mpg123-decoder'
import { Ear, type Heard } from './Ear'
import { heardRate } from './wavOf'

/** Listens to samples as they arrive, until the port is closed. `null` means that the line has fallen silent. */
export async function* listen({ line }: { line: MessagePort }): AsyncGenerator<Heard> {
  const ear = await Ear.open({ isLive: true })
  for await (const [samples] of on(line, 'message', { close: ['close'] }))
    yield* samples ? ear.hear(samples) : ear.finish()
}

/** Understands an MP3, sentence by sentence. */
export async function* understand({ recording }: { recording: Uint8Array }): AsyncGenerator<string> {
  const decoder = new MPEGDecoder()
  await decoder.ready
  const { channelData, samplesDecoded, sampleRate } = decoder.decode(recording)
  decoder.free()
  const [sound = new Float32Array()] = channelData
  const samples = Int16Array.from(
    { length: Math.floor((samplesDecoded * heardRate) / sampleRate) },
    (_, i) => 32_767 * sound[Math.floor((i * sampleRate) / heardRate)]!,
  )
  const ear = await Ear.open({ isLive: false })
  for (const heard of [...ear.hear(samples), ...ear.finish()]) if (!heard.begins && heard.words) yield heard.words
}
