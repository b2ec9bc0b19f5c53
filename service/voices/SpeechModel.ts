export interface SpeechSettings {
  /** The base address of its API, such as "http://localhost:8880/v1". */
  url: string
  name: string
  key: string
}

const longestWait = 20_000

/** A program with better voices than ours, for instance one that users run themselves. */
export class SpeechModel {
  readonly #settings: SpeechSettings

  constructor(settings: SpeechSettings) {
    this.#settings = settings
  }

  async *speak(input: string, voice: string): AsyncGenerator<Uint8Array<ArrayBuffer>> {
    const { url, name, key } = this.#settings
    const response = await fetch(`${url.replace(/\/+$/, '')}/audio/speech`, {
      method: 'POST',
      headers: { 'content-type': 'application/json', ...(key && { authorization: `Bearer ${key}` }) },
      body: JSON.stringify({ model: name, input, voice, response_format: 'mp3' }),
      signal: AbortSignal.timeout(longestWait),
    })
    if (!response.ok || !response.body) throw new Error(`The speech model answers with ${response.status}`)
    yield* response.body
  }
}
