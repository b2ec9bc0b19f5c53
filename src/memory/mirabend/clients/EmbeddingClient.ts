/*
 * Requests embeddings for a batch of texts through `ServiceClient` and decodes each one from
 * Base64 into numbers.
 */
import { list, record, text } from '../../../common/record'
import type { ServiceClient } from './ServiceClient'

const Embeddings = record({ data: list(record({ embedding: text() })) })

/** Turns texts into vectors that are close if the texts mean the same. */
export class EmbeddingClient {
  readonly #service: ServiceClient

  constructor(service: ServiceClient) {
    this.#service = service
  }

  async embed(texts: readonly string[]): Promise<number[][]> {
    const { embeddingBaseUrl, embeddingModel, embeddingDimensions } = this.#service.config
    const answer = await this.#service.ask({
      name: 'Embedding API',
      url: `${embeddingBaseUrl}/v1/embeddings`,
      body: { model: embeddingModel, input: texts, ...(embeddingDimensions && { dimensions: embeddingDimensions }) },
      timeout: 60_000,
    })
    const vectors = Embeddings.read(answer).data.map(({ embedding }) => numbersIn(embedding))
    // Callers pair vectors with texts by position, so a missing one would leave texts without a
    // vector.
    if (vectors.length !== texts.length) throw new Error('There is not one vector for each text')
    return vectors
  }
}

/** Decodes little-endian 32-bit floats in Base64. */
function numbersIn(embedding: string): number[] {
  // `atob` yields one character per byte, so the character codes are the bytes.
  const bytes = Uint8Array.from(atob(embedding), character => character.charCodeAt(0))
  const view = new DataView(bytes.buffer)
  // Four bytes make one number, and leftover bytes are dropped: "AACAPw==" holds 00 00 80 3F,
  // which is 1.
  return Array.from({ length: Math.trunc(bytes.length / 4) }, (_, i) => view.getFloat32(4 * i, true))
}
