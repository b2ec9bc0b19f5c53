import { MessageChannel, type MessagePort } from 'node:worker_threads'
import type { SpeechModel } from '../models/SpeechModel'
import type { Thread } from '../threads/Thread'
import type { Heard } from './Ear'
import { wavOf } from './wavOf'

/** Understands what users say. */
export class Hearing {
  readonly #thread: Thread
  readonly #model: SpeechModel | null

  constructor(thread: Thread, model: SpeechModel | null) {
    this.#thread = thread
    this.#model = model
  }

  /** Returns the sentences in an MP3. None if nothing was understood. */
  async *understand(recording: Uint8Array): AsyncGenerator<string> {
    const words = await this.#askModel(new Blob([new Uint8Array(recording)], { type: 'audio/mpeg' }))
    if (words) yield words
    else if (words === null) for await (const said of this.#thread.run('understand', { recording })) yield written(said)
  }

  /** Listens to a call. Samples are sent to the port; closing it ends the listening. */
  listen(): { line: MessagePort; heard: AsyncGenerator<Heard> } {
    const { port1: line, port2 } = new MessageChannel()
    return { line, heard: this.#listen(port2) }
  }

  async *#listen(line: MessagePort): AsyncGenerator<Heard> {
    for await (const heard of this.#thread.run('listen', { line }, [line])) {
      if (heard.begins) yield heard
      else yield { ...heard, words: (await this.#askModel(wavOf(heard.sound))) ?? written(heard.words) }
    }
  }

  async #askModel(sound: Blob): Promise<string | null> {
    if (!this.#model) return null
    try {
      return await this.#model.hear(sound)
    } catch (error) {
      console.error('The speech model does not hear, so we do it ourselves:', error)
      return null
    }
  }
}

/** Like something that the user might have typed. */
function written(words: string): string {
  if (!words) return ''
  const text = words.replace(/\bi\b/g, 'I')
  const isQuestion =
    /^(who|what|when|where|why|how|which|whose|do|does|did|are|is|am|was|were|can|could|will|would|shall|should|have|has|may)\b/i
  return `${text[0]!.toUpperCase()}${text.slice(1)}${isQuestion.test(words) ? '?' : '.'}`
}
