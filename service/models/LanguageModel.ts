import { EventSourceParserStream } from 'eventsource-parser/stream'
import { once } from '../../src/common/once'
import { list, record, text } from '../../src/common/record'

export interface ModelSettings {
  /** The base address of its API, such as "http://localhost:8080/v1". */
  url: string
  /** Without one, the server's first model answers. */
  name: string
  key: string
}

export interface ModelMessage {
  role: 'system' | 'user' | 'assistant'
  content: string
  /** A JPEG that belongs to it. Many models refuse messages with pictures. */
  picture?: Uint8Array
}

/** Thoughts have a field of their own, whose name differs, or stand between `<think>` and `</think>`. */
const Delta = record({ content: text(), reasoning_content: text(), reasoning: text() })
const Choice = record({ delta: Delta, finish_reason: text() })
const Piece = record({ choices: list(Choice) })
const Models = record({ data: list(record({ id: text() })) })
const usualLength = 600
/** What models that think need besides, in tokens. */
const lengthOfThoughts = 2000
/** Small machines are slow to produce the first word. */
const longestSilence = 60_000
const longestSearch = 5000
/**
 * After a silence as long as this, the model has a pause, so that not every message waits in vain. Whoever is less patient
 * may only have met a slow machine.
 */
const longSilence = 9000
const pauseAfterFailure = 60_000

/** A language model with the usual chat completions API, such as those that people run themselves. */
export class LanguageModel {
  readonly #settings: ModelSettings
  readonly #firstModel = once(async () => {
    const response = await this.#ask('models', { signal: AbortSignal.timeout(longestSearch) })
    return Models.read(await response.json()).data[0]?.id ?? ''
  })
  #thinks = false
  #pausesUntil = 0

  constructor(settings: ModelSettings) {
    this.#settings = settings
  }

  /**
   * Streams its answer. Throws if that isn't complete, also when the model falls silent for longer than `patience`, in
   * milliseconds. For a while after a long silence, there is no answer.
   */
  async *answer(messages: ModelMessage[], mostTokens = usualLength, patience = longestSilence): AsyncGenerator<string> {
    if (Date.now() < this.#pausesUntil) return
    const most = this.#thinks ? mostTokens + lengthOfThoughts : mostTokens
    yield* withoutThoughts(this.#stream(messages, most, patience))
  }

  async *#stream(messages: ModelMessage[], max_tokens: number, patience: number): AsyncGenerator<string> {
    const model = this.#settings.name || (await this.#firstModel().catch(() => ''))
    const silence = new AbortController()
    let timer = setTimeout(() => silence.abort(), patience)
    let lastSign = Date.now()
    try {
      const { body } = await this.#ask('chat/completions', {
        method: 'POST',
        body: JSON.stringify({ ...(model && { model }), messages: messages.map(written), stream: true, max_tokens }),
        signal: silence.signal,
      })
      const events = body!.pipeThrough(new TextDecoderStream()).pipeThrough(new EventSourceParserStream())
      for await (const { data } of events) {
        if (data === '[DONE]') return
        clearTimeout(timer)
        timer = setTimeout(() => silence.abort(), patience)
        lastSign = Date.now()
        const { delta, finish_reason } = choiceIn(data)
        this.#thinks ||= !!(delta.reasoning_content || delta.reasoning) || delta.content.includes('<think>')
        if (delta.content) yield delta.content
        if (finish_reason === 'length')
          throw new Error(
            `The language model ${this.#thinks ? 'thinks and ' : ''}writes more than ${max_tokens} tokens`,
          )
        if (finish_reason) return
      }
      throw new Error('The language model broke off')
    } catch (error) {
      if (Date.now() - lastSign < longSilence) throw error
      this.#pausesUntil = Date.now() + pauseAfterFailure
      throw new Error("The language model doesn't answer, and isn't asked again for a minute")
    } finally {
      clearTimeout(timer)
      silence.abort()
    }
  }

  /** Errors are logged, so they don't tell the address or the key. */
  async #ask(path: string, request: RequestInit): Promise<Response> {
    const { url, key } = this.#settings
    const headers = { 'content-type': 'application/json', ...(key && { authorization: `Bearer ${key}` }) }
    const response = await fetch(`${url.replace(/\/+$/, '')}/${path}`, { ...request, headers }).catch(error => {
      throw new Error(`The language model can't be reached: ${error.cause?.code ?? error.name}`)
    })
    if (!response.ok) throw new Error(`The language model answers with ${response.status}`)
    return response
  }
}

/** The error of `JSON.parse` would quote the answer. */
function choiceIn(data: string) {
  try {
    return Piece.read(JSON.parse(data)).choices[0] ?? Choice.make()
  } catch {
    throw new Error('The language model sends something unreadable')
  }
}

/** Some models think aloud before they answer. */
async function* withoutThoughts(answer: AsyncIterable<string>): AsyncGenerator<string> {
  let text = ''
  for await (const piece of answer) {
    text = (text + piece).replace(/<think>[\s\S]*?<\/think>/g, '')
    const [ready] = /^[\s\S]*?(?=<think>|<t?h?i?n?k?$|$)/.exec(text)!
    if (ready) yield ready
    text = text.slice(ready.length)
  }
  if (text && !text.startsWith('<think>')) yield text
}

const written = ({ role, content: text, picture }: ModelMessage) => {
  // Where a text was cut within an emoji, servers can't read the half of it.
  const content = Buffer.from(text).toString()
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
