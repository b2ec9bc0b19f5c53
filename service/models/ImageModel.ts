import { list, record, text } from '../../src/common/record'

export interface ImageSettings {
  /** The base address of its API, such as "http://localhost:7860/v1". */
  url: string
  name: string
  key: string
}

const Answer = record({ data: list(record({ b64_json: text(), url: text() })) })
const longestWait = 5 * 60_000

/** An image model with the usual API for image generation, such as one that people run themselves. */
export class ImageModel {
  readonly #settings: ImageSettings

  constructor(settings: ImageSettings) {
    this.#settings = settings
  }

  /** Returns a picture in any format, and as close to the size as the model can come. */
  async draw(prompt: string, { width, height }: { width: number; height: number }): Promise<Uint8Array> {
    // Models draw in blocks of 64 pixels. Some only know a few sizes, and refuse others.
    const blocks = (length: number) => 64 * Math.round(length / 64)
    const response = await this.#ask({ prompt, size: `${blocks(width)}x${blocks(height)}` })
    const answer = response.status === 400 ? await this.#ask({ prompt }) : response
    if (!answer.ok) throw new Error(`The image model answers with ${answer.status}`)
    const picture = Answer.read(await answer.json()).data[0]
    if (picture?.b64_json) return Buffer.from(picture.b64_json, 'base64')
    if (!picture?.url) throw new Error('The image model returned no picture')
    const file = await fetch(new URL(picture.url, this.#settings.url), { signal: AbortSignal.timeout(longestWait) })
    if (!file.ok) throw new Error(`The image model's picture is missing: ${file.status}`)
    return new Uint8Array(await file.arrayBuffer())
  }

  #ask(input: { prompt: string; size?: string }): Promise<Response> {
    const { url, name, key } = this.#settings
    return fetch(`${url.replace(/\/+$/, '')}/images/generations`, {
      method: 'POST',
      headers: { 'content-type': 'application/json', ...(key && { authorization: `Bearer ${key}` }) },
      body: JSON.stringify({ ...(name && { model: name }), n: 1, response_format: 'b64_json', ...input }),
      signal: AbortSignal.timeout(longestWait),
    })
  }
}
