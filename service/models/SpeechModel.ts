import { record, text } from '../../src/common/record'

export interface SpeechSettings {
  /** The base address of its API, such as "http://localhost:8880/v1". */
  url: string
  name: string
  /** The name of its model for hearing. */
  ear: string
  key: string
}

const Heard = record({ text: text() })

const longestWait = 20_000

/** A program that speaks and hears better than ours, for instance one that users run themselves. */
export class SpeechModel {
  readonly #settings: SpeechSettings

  constructor(settings: SpeechSettings) {
    this.#settings = settings
  }

  async *speak(input: string, voice: string): AsyncGenerator<Uint8Array<ArrayBuffer>> {
    const request = { model: this.#settings.name, input, voice, response_format: 'mp3' }
    const { body } = await this.#ask('speech', JSON.stringify(request), { 'content-type': 'application/json' })
    if (body) yield* body
  }

  /** Returns the words of a recording. */
  async hear(sound: Blob): Promise<string> {
    const form = new FormData()
    form.set('model', this.#settings.ear)
    form.set('file', sound, sound.type === 'audio/wav' ? 'sound.wav' : 'sound.mp3')
    return Heard.read(await (await this.#ask('transcriptions', form)).json()).text.trim()
  }

  async #ask(what: string, body: BodyInit, headers = {}): Promise<Response> {
    const { url, key } = this.#settings
    const response = await fetch(`${url.replace(/\/+$/, '')}/audio/${what}`, {
      method: 'POST',
      headers: { ...headers, ...(key && { authorization: `Bearer ${key}` }) },
      body,
      signal: AbortSignal.timeout(longestWait),
    })
    if (!response.ok) throw new Error(`The speech model answers with ${response.status}`)
    return response
  }
}
