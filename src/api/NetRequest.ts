import { currentAccount } from '../common/account'
import { event } from '../common/event'
import { log } from '../common/log'
import { isObject, type JsonObject, json, maybe, parseJson, record, text, whole } from '../common/record'
import { hearTime } from '../common/serviceTime'
import { t } from '../i18n'
import { decryptJson } from './decryption'

/** The outcome of a request. A failed request is a result too, not an exception. */
export interface NetResultData<Data = unknown> {
  /** The service accepted the request. */
  readonly result: boolean
  readonly data: Data
  /** The service's own code, 0 for success. Without one: the HTTP status, or null if there was no response. */
  readonly errorCode: number | null
  readonly errorMsg: string
  readonly title: string
  readonly timestamp: number | null
  /** The service itself was not reached, so a retry may help. */
  readonly isNetworkError: boolean
}

/** A request went unanswered: the network or the service may be down. */
export const unanswered = event()

/** The service doesn't know the session, or not any more. */
export const refused = event()
/** Codes for that. The last one says that the user has ended it, from another device. */
const unknownSession: readonly (number | null)[] = [21402, 21414, 21415]

/** The signed-in user's keys. */
export interface Credentials {
  /** Identifies the session. Any response may bring a new one. */
  sessionKey: string
  /** Identifies the user to the message service. */
  readonly messageToken: string
}

export interface RequestOptions {
  signal?: AbortSignal
  /** How long the service may stay silent, in milliseconds. */
  timeout?: number
}

interface Service {
  tag: string
  url: () => string
  responseKey: string
  timeout: number
  /** `json` is the request body exactly as it is sent. */
  headers: (json: string, credentials: Credentials) => Record<string, string>
  received?: (headers: Headers, credentials: Credentials) => void
}

/**
 * Sends requests to a service. Each request belongs to the account that started it, and ends with `SessionEnded` when
 * that user signs out. Apart from that, only the caller's own signal makes a request throw.
 */
export class NetRequest {
  /** Set by `session`. */
  credentials: () => Credentials = () => ({ sessionKey: '', messageToken: '' })
  readonly #service: Service

  constructor(service: Service) {
    this.#service = service
  }

  /** The base address of the service. */
  get url(): string {
    return this.#service.url()
  }

  get(path: string, params: JsonObject = {}, options: RequestOptions = {}): Promise<NetResultData> {
    const texts = Object.fromEntries(Object.entries(prepared(params)).map(([key, value]) => [key, String(value)]))
    const query = Object.keys(texts).length ? `?${new URLSearchParams(texts)}` : ''
    return this.#ask('GET', path, query, texts, options)
  }

  post(path: string, body: JsonObject = {}, options: RequestOptions = {}): Promise<NetResultData> {
    return this.#ask('POST', path, '', prepared(body), options)
  }

  /** For responses that are read while they are being written. Unlike the others, this one throws as `fetch` does. */
  postStream(path: string, body: JsonObject, signal?: AbortSignal, headers?: Record<string, string>) {
    const all = { accept: 'text/event-stream', ...headers }
    return this.#fetch('POST', path, JSON.stringify(body), ending(signal), 120_000, all)
  }

  async #ask(method: string, path: string, query: string, input: JsonObject, options: RequestOptions) {
    const gone = ending(options.signal)
    const started = performance.now()
    let result: NetResultData
    try {
      const timeout = options.timeout ?? this.#service.timeout
      const ask = async () => this.#read(await this.#fetch(method, path + query, JSON.stringify(input), gone, timeout))
      result = await ask()
      // The refusal contained the correct time.
      if (result.errorCode === clockOff) result = await ask()
    } catch (error) {
      gone.throwIfAborted()
      log.warning(`${method} ${path} got no answer`, this.#service.tag, error)
      result = unreached()
    }
    gone.throwIfAborted()
    const took = Math.round(performance.now() - started)
    const outcome = result.result ? 'succeeded' : `failed with ${result.errorCode}`
    log.info(`${method} ${path} (${Object.keys(input).join(', ')}) ${outcome}, ${took} ms`, this.#service.tag)
    if (result.isNetworkError) unanswered.emit()
    if (isRefused(result)) refused.emit()
    return result
  }

  async #fetch(
    method: string,
    path: string,
    json: string,
    gone: AbortSignal,
    timeout: number,
    headers: Record<string, string> = {},
  ): Promise<Response> {
    const credentials = this.credentials()
    const silence = new Silence(timeout)
    const signal = AbortSignal.any([gone, silence.tooLong])
    const response = await fetch(this.#service.url() + path, {
      method,
      headers: { 'content-type': 'application/json', ...this.#service.headers(json, credentials), ...headers },
      body: method === 'POST' ? json : null,
      signal,
    }).finally(() => silence.end())
    if (response.ok) this.#service.received?.(response.headers, credentials)
    return response.body ? new Response(response.body.pipeThrough(silence.listener(), { signal }), response) : response
  }

  async #read(response: Response): Promise<NetResultData> {
    const body = await response.text()
    const { errCode, errMsg, ...answer } = Envelope.read(await this.#opened(parseJson(body)))
    const errorCode = response.ok ? errCode : errCode || response.status
    if (errCode === null) return { ...unreached(), errorCode }
    if (answer.timestamp) hearTime(answer.timestamp)
    return { ...answer, result: errorCode === 0, errorCode, errorMsg: errMsg, isNetworkError: false }
  }

  async #opened(envelope: unknown): Promise<unknown> {
    if (!isObject(envelope) || typeof envelope.d !== 'string' || !envelope.d) return envelope
    try {
      return await decryptJson(envelope.d, this.#service.responseKey)
    } catch (error) {
      log.error('failed to decrypt a response', this.#service.tag, error)
      return {}
    }
  }
}

/** There was no answer, or the service was busy or out of order: the same request may succeed later. */
export const isPassing = ({ isNetworkError, errorCode }: NetResultData): boolean =>
  isNetworkError || errorCode === 429 || Math.trunc((errorCode ?? 0) / 100) === 5

/** The session has ended. */
export const isRefused = ({ errorCode }: NetResultData): boolean => unknownSession.includes(errorCode)

/** The user was signed out from another device, or their account is gone. */
export const isSignedOutElsewhere = ({ errorCode }: NetResultData): boolean => errorCode === unknownSession.at(-1)

/** The timestamp of the request was too far off. */
const clockOff = 402

const Envelope = record({
  errCode: maybe(whole()),
  errMsg: text(),
  title: text(),
  timestamp: maybe(whole()),
  data: json(),
})

const unreached = (): NetResultData => ({
  result: false,
  data: null,
  errorCode: null,
  errorMsg: t('networkIssue'),
  title: '',
  timestamp: null,
  isNetworkError: true,
})

/** Aborts when the account signs out or the caller no longer needs the answer. */
const ending = (signal?: AbortSignal): AbortSignal => {
  const { gone } = currentAccount()
  return signal ? AbortSignal.any([gone, signal]) : gone
}

/** The service expects sorted keys and no empty values. */
const prepared = (input: JsonObject): JsonObject =>
  Object.fromEntries(
    Object.entries(input)
      .filter(([key, value]) => key && value !== null && value !== undefined)
      .sort(([a], [b]) => (a < b ? -1 : 1)),
  )

/** Aborts a request that has been silent for too long. */
class Silence {
  readonly #abort = new AbortController()
  readonly #limit: number
  #timer: ReturnType<typeof setTimeout> | undefined

  constructor(limit: number) {
    this.#limit = limit
    this.#begin()
  }

  get tooLong(): AbortSignal {
    return this.#abort.signal
  }

  end() {
    clearTimeout(this.#timer)
  }

  /** Restarts the timer with every chunk that passes through. */
  listener(): TransformStream<Uint8Array, Uint8Array> {
    return new TransformStream({
      start: () => this.#begin(),
      transform: (chunk, controller) => {
        this.#begin()
        controller.enqueue(chunk)
      },
      flush: () => this.end(),
    })
  }

  #begin() {
    this.end()
    this.#timer = setTimeout(
      () => this.#abort.abort(new DOMException('No answer in time', 'TimeoutError')),
      this.#limit,
    )
  }
}
