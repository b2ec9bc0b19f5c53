import { isObject, type JsonObject, parseJson } from '../../../common/record'
import type { SDKConfig } from '../SDKConfig'

interface Request {
  /** Used in log messages and errors. */
  name: string
  url: string
  /** Sent as POST. Without a body, the request is a GET. */
  body?: JsonObject
  headers?: Record<string, string>
  /** Identifies repeated requests. */
  operationId?: string
  /** In milliseconds. */
  timeout: number
}

/** Sends the requests of all clients. Throws unless the service answers properly. */
export class ServiceClient {
  readonly #config: () => SDKConfig
  readonly #gone: AbortSignal

  /** `gone` aborts all requests. */
  constructor(config: () => SDKConfig, gone: AbortSignal) {
    this.#config = config
    this.#gone = gone
  }

  get config(): SDKConfig {
    return this.#config()
  }

  get gone(): AbortSignal {
    return this.#gone
  }

  async ask({ name, url, body, headers, timeout, operationId = crypto.randomUUID() }: Request): Promise<JsonObject> {
    const started = performance.now()
    const response = await fetch(url, {
      method: body ? 'POST' : 'GET',
      headers: { 'content-type': 'application/json', 'x-token': this.config.token(), ...headers },
      body: body ? JSON.stringify({ ...body, operationId }) : null,
      signal: AbortSignal.any([this.#gone, AbortSignal.timeout(timeout)]),
    })
    const text = await response.text()
    const { status } = response
    const ms = Math.round(performance.now() - started)
    this.config.log(`${name} ${ms}ms status=${status} opId=${operationId}`)
    if (status !== 200 && status !== 202) throw new Error(`${name} error ${status}`)
    return this.#opened(text)
  }

  /** If decryption fails, the response is used as it is. */
  async #opened(text: string): Promise<JsonObject> {
    const answer = parseJson(text)
    if (!isObject(answer)) throw new Error('The answer holds no object')
    if (typeof answer.d !== 'string' || !answer.d) return answer
    try {
      return await this.config.decrypt(answer.d)
    } catch (error) {
      this.config.log(`response decrypt failed, fallback to raw: ${error}`)
      return answer
    }
  }
}
