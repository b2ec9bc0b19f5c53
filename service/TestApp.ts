/*
 * Lets tests call a whole service directly: one class builds it with a clock, pauses and pushes
 * that a test can set or read, the other plays the client. A `get` or `post` is turned into JSON,
 * signed in `#send`, passed to `fetch` and decrypted in `opened`, while `messages` goes to the
 * message service without a signature. `signIn` has to come before `messages`, `upload` and
 * `makeCharacter` if they are to act for a user, because it sets the key that they send. The
 * session is carried from each signed response to the next request.
 */
import { createDecipheriv, createHash } from 'node:crypto'
import { createService, SqliteStorage, serviceSettings } from '.'

/**
 * Both response keys have 32 characters, because `opened` passes them to AES-256 as they are, and
 * that takes exactly 32 bytes.
 */
export const environment = {
  VITE_SIGNING_SALT: '0123456789AB',
  VITE_RESPONSE_KEY: '0123456789abcdef0123456789ABCDEF',
  VITE_MESSAGE_RESPONSE_KEY: 'fedcba9876543210FEDCBA9876543210',
  EXPERIMENTS: 'feed_card_ui=New',
  TEST_CONTROLS: 'on',
}
/**
 * The client signs and decrypts with these, so a salt or key given to a `TestService` as `more`
 * does not reach it.
 */
const settings = serviceSettings(environment)

export interface Answer {
  errCode: number
  errMsg: string
  // biome-ignore lint/suspicious/noExplicitAny: tests look at it as they expect it to be
  data: any
}

/** A service with its own data and clock. */
export class TestService {
  readonly storage: SqliteStorage
  readonly codes: string[] = []
  now = Date.UTC(2026, 5, 1, 12)
  /** The notices that devices have got while the app was closed. */
  readonly pushed: unknown[] = []
  /** What characters do between words. */
  pause = async () => {}
  readonly #service: ReturnType<typeof createService>

  constructor(storage = new SqliteStorage(), more: Record<string, string> = {}) {
    this.storage = storage
    this.#service = createService({
      storage,
      settings: serviceSettings({ ...environment, ...more }),
      // Reads `now` at every call, so a test moves the service's time by assigning to it.
      clock: () => this.now,
      wait: () => this.pause(),
      showCode: (_, code) => this.codes.push(code),
      push: async (_, text) => {
        this.pushed.push(JSON.parse(text))
        return true
      },
      pictureWidth: 8,
    })
  }

  fetch(path: string, request?: RequestInit): Promise<Response> {
    return Promise.resolve(this.#service.request(path, request))
  }
}

/** A minimal JPEG file, two by two pixels. */
const picture = [0xff, 0xd8, 0xff, 0xc0, 0, 11, 8, 0, 2, 0, 2, 1, 1, 17, 0, 0xff, 0xda, 0, 2, 1, 2, 3, 0xff, 0xd9]

type Remote = Pick<TestService, 'now' | 'fetch'>

/** A client that signs requests and reads responses as the app does. */
export class TestApp<Service extends Remote = TestService> {
  session = ''
  userId = ''
  #messageKey = ''
  #replies = 0
  readonly service: Service

  constructor(service: Service) {
    this.service = service
  }

  /**
   * Without a code the channel is 0, and JSON leaves the undefined `code` out of the body. An
   * answer without a user empties the user id and the message key.
   */
  async signIn(guestId = 'guest', code?: string): Promise<Answer> {
    const answer = await this.post('/auth/verify', { appKey: guestId, authChannel: code === undefined ? 0 : 5, code })
    this.userId = answer.data?.user?.userId ?? ''
    this.#messageKey = answer.data?.user?.xmppToken ?? ''
    return answer
  }

  async get(path: string, parameters: Record<string, string> = {}): Promise<Answer> {
    // The signature covers the sorted parameters as JSON, and the query keeps their order: `{ b:
    // '2', a: '1' }` is signed as `{"a":"1","b":"2"}` and sent as `?a=1&b=2`.
    const sorted = Object.fromEntries(Object.entries(parameters).sort())
    const response = await this.#send(`${path}?${new URLSearchParams(sorted)}`, JSON.stringify(sorted), {
      method: 'GET',
    })
    return opened(response, settings.responseKey)
  }

  async post(path: string, body: object = {}, headers: Record<string, string> = {}): Promise<Answer> {
    return opened(await this.stream(path, body, headers), settings.responseKey)
  }

  stream(path: string, body: object, headers: Record<string, string> = {}): Promise<Response> {
    const json = JSON.stringify(body)
    return this.#send(path, json, { method: 'POST', body: json, headers })
  }

  /** Sends a message to a character and returns the streamed reply. */
  say(botId: string, message: string, userMsgId = 'a', more = {}): Promise<Response> {
    // Reply ids count up from `reply 1`, but `userMsgId` stays `a` unless the caller gives
    // another. `more` is spread last and can replace any of these.
    const ids = { userMsgId, clientMsgId: `reply ${++this.#replies}`, sendTime: this.service.now * 1000 }
    return this.stream('/chat/v2/llm/stream', {
      botId,
      contentType: 101,
      message,
      history: [],
      mode: 0,
      ...ids,
      ...more,
    })
  }

  /** Publishes a character with a picture of its own, and returns its id. */
  async makeCharacter(name: string, more: object = {}): Promise<string> {
    const url = await this.upload()
    const { data } = await this.post('/bot/create', {
      operationID: `create-${name}`,
      identity: 'Night baker',
      baseInfo: { name, avatarUrl: url, backgroundUrl: url, voiceId: 'bear', visibility: 2, gender: 2 },
      promptInfo: { description: 'Bakes at night.', hiddenSecret: 'Cannot read.', greeting: 'You are late. Roll?' },
      ...more,
    })
    return data.userId
  }

  /** Sends a request to the message service. */
  async messages(path: string, body: object = {}): Promise<Answer> {
    const request = { method: 'POST', body: JSON.stringify(body), headers: { 'x-token': this.#messageKey } }
    return opened(await this.service.fetch(`/message-service${path}`, request), settings.messageResponseKey)
  }

  /** Uploads a picture, and returns its address. */
  async upload(content: Iterable<number> = picture): Promise<string> {
    const { uploadUrl, cdnUrl } = (await this.messages('/file/get_upload_url', { contentType: 'image/jpeg' })).data
    await this.service.fetch(uploadUrl, { method: 'PUT', body: new Uint8Array(content) })
    return cdnUrl
  }

  async #send(path: string, json: string, request: RequestInit): Promise<Response> {
    const timestamp = String(this.service.now)
    // Whitespace is dropped only from the signed text, even inside strings: `{"name":"Night
    // baker"}` is signed as `{"name":"Nightbaker"}`, while the body keeps its space.
    const signed = `${json}${timestamp}${settings.signingSalt}`.replace(/\s/g, '')
    const headers = {
      'x-token': this.session,
      'x-timestamp': timestamp,
      'x-signature': createHash('md5').update(signed).digest('hex'),
      ...request.headers,
    }
    const response = await this.service.fetch(`/api${path}`, { ...request, headers })
    // A response without a token, or with an empty one, leaves the session as it was.
    this.session = response.headers.get('x-token') || this.session
    return response
  }
}

async function opened(response: Response, key: string): Promise<Answer> {
  const body = await response.json()
  if (!body.d) return body
  // The first 16 characters of the key also serve as the initialisation vector.
  const cipher = createDecipheriv('aes-256-cbc', key, key.slice(0, 16))
  return JSON.parse(cipher.update(body.d, 'base64', 'utf8') + cipher.final('utf8'))
}
