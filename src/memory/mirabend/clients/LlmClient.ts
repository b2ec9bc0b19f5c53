/*
 * Sends a prompt to the service's language model and waits for the reply. `complete` starts the
 * task and, if the answer carries a task id, asks for its state until it succeeds, fails or runs
 * out of time. All requests go through `ServiceClient`, whose `gone` signal also ends the pauses
 * between them.
 */
import { isObject, type JsonObject, list, record, text } from '../../../common/record'
import { rest } from '../../../common/rest'
import type { ServiceClient } from './ServiceClient'

/** The tasks that the service can do, by the name of their model. */
export const LlmTask = {
  extract: 'XKDV-LLM-101',
  consolidate: 'XKDV-LLM-102',
  rolePlayState: 'XKDV-LLM-103',
  summarize: 'XKDV-LLM-104',
  mergeSummaries: 'XKDV-LLM-105',
} as const
export type LlmTask = (typeof LlmTask)[keyof typeof LlmTask]

const Completion = record({ choices: list(record({ message: record({ content: text() }) })) })
const Task = record({ task_id: text(), status: text(), error: text() })
const longestWait = 300_000
const pollInterval = 30_000

/** The service's language model. It may take minutes, so results are polled. */
export class LlmClient {
  readonly #service: ServiceClient

  constructor(service: ServiceClient) {
    this.#service = service
  }

  /** Aborts all requests. */
  get gone(): AbortSignal {
    return this.#service.gone
  }

  /** Returns the model's reply. Throws if there is none. */
  async complete(content: string, model: LlmTask): Promise<string> {
    const { config } = this.#service
    // One deadline covers the first request, the pauses and the polls together.
    const deadline = Date.now() + longestWait
    const operationId = crypto.randomUUID()
    const headers = { 'x-request-id': operationId }
    // JSON leaves out undefined values, so unset options aren't sent. `||` also drops an empty
    // language or a limit of 0 tokens, while `??` keeps a temperature of 0.
    const answer = await this.#service.ask({
      name: 'LLM API',
      url: `${config.llmBaseUrl}/v1/chat/completions`,
      body: {
        model,
        messages: [{ role: 'user', content }],
        stream: false,
        language: config.chatLanguage || undefined,
        async: true,
        max_tokens: config.llmMaxTokens || undefined,
        temperature: config.llmTemperature ?? undefined,
        top_p: config.llmTopP ?? undefined,
        presence_penalty: config.llmPresencePenalty ?? undefined,
        frequency_penalty: config.llmFrequencyPenalty ?? undefined,
        stop: config.llmStop?.length ? config.llmStop : undefined,
        seed: config.llmSeed ?? undefined,
      },
      headers,
      operationId,
      timeout: longestWait,
    })
    const { task_id: id } = Task.read(answer)
    // Without a task id, the answer itself has to hold the reply.
    if (!id) return replyIn(answer)
    // The first answer is checked as a state too, so a task that is already finished needs no
    // poll.
    for (let state = answer; ; state = await this.#state(id, headers, deadline - Date.now())) {
      const { status, error } = Task.read(state)
      if (status === 'succeeded') return replyIn(state.result)
      if (status === 'failed') throw new Error(`LLM async task failed: ${error}`)
      // An empty status counts as still running; only an unknown one ends the wait.
      if (status && status !== 'pending' && status !== 'running')
        throw new Error(`LLM async task unknown status: ${status}`)
      // With 100 seconds left it rests for 30 and polls again; with 10 left it rests for 10 and
      // then times out.
      const left = deadline - Date.now()
      if (left > 0) await rest(Math.min(pollInterval, left), this.gone)
      if (Date.now() >= deadline) throw new DOMException(`LLM async task timed out: ${id}`, 'TimeoutError')
    }
  }

  /**
   * The timeout is what remains until the deadline, so a slow poll can't extend the wait.
   */
  #state(id: string, headers: Record<string, string>, timeout: number): Promise<JsonObject> {
    const { llmTaskUrl } = this.#service.config
    const url = `${llmTaskUrl}/${encodeURIComponent(id)}`
    return this.#service.ask({
      name: 'LLM async task API',
      url,
      headers,
      timeout,
    })
  }
}

function replyIn(answer: unknown): string {
  // Gives false if the answer is no object and undefined if there are no choices; both lead to the
  // error. An empty string passes as a reply.
  const content = isObject(answer) && Completion.read(answer).choices[0]?.message.content
  if (typeof content !== 'string') throw new Error('The language model gave no answer')
  return content
}
