import { EventSourceParserStream } from 'eventsource-parser/stream'
import { list, record, text } from '../../src/common/record'

export interface ModelSettings {
  /** The base address of its API, such as "http://localhost:8080/v1". */
  url: string
  name: string
  key: string
}

export interface ModelMessage {
  role: 'system' | 'user' | 'assistant'
  content: string
  /** A JPEG that belongs to it. Many models refuse messages with pictures. */
  picture?: Uint8Array
}

const Choice = record({ delta: record({ content: text() }), finish_reason: text() })
const Piece = record({ choices: list(Choice) })
const usualLength = 600
/** Small machines are slow to produce the first word. */
const longestSilence = 60_000

/** A language model with the usual chat completions API, such as those that people run themselves. */
export class LanguageModel {
  readonly #settings: ModelSettings

  constructor(settings: ModelSettings) {
    this.#settings = settings
  }

  /** Streams its answer. Throws if it doesn't respond or falls silent for longer than `patience`, in milliseconds. */
  async *answer(messages: ModelMessage[], mostTokens = usualLength, patience = longestSilence): AsyncGenerator<string> {
    const { url, name, key } = this.#settings
    const silence = new AbortController()
    let timer = setTimeout(() => silence.abort(), patience)
    try {
      const response = await fetch(`${url.replace(/\/+$/, '')}/chat/completions`, {
        method: 'POST',
        headers: { 'content-type': 'application/json', ...(key && { authorization: `Bearer ${key}` }) },
        body: JSON.stringify({ model: name, messages: messages.map(written), stream: true, max_tokens: mostTokens }),
        signal: silence.signal,
      })
      if (!response.ok || !response.body) throw new Error(`The language model answers with ${response.status}`)
      const events = response.body.pipeThrough(new TextDecoderStream()).pipeThrough(new EventSourceParserStream())
      for await (const { data } of events) {
        if (data === '[DONE]') return
        clearTimeout(timer)
        timer = setTimeout(() => silence.abort(), patience)
        const { delta, finish_reason } = Piece.read(JSON.parse(data)).choices[0] ?? Choice.make()
        if (delta.content) yield delta.content
        if (finish_reason) return
      }
      throw new Error('The language model broke off')
    } finally {
      clearTimeout(timer)
      silence.abort()
    }
  }
}

const written = ({ role, content, picture }: ModelMessage) => {
  if (!picture) return { role, content }
  const url = `data:image/jpeg;base64,${Buffer.from(picture).toString('base64')}`
  return {
    role,
    content: [
      { type: 'text', text: content },
      { type: 'image_url', image_url: { url } },
    ],
  }
}
