import { beforeEach, vi } from 'vitest'
import { serviceSettings } from '../service'
import { replyPaths } from '../service/chats/replyPaths'
import type { Messages } from '../service/messages/Messages'
import { messagePaths } from '../service/messages/messagePaths'
import { createParts } from '../service/parts'
import { Api } from '../service/requests/Api'
import { streamed } from '../service/requests/eventStream'
import { SqliteStorage } from '../service/storage/SqliteStorage'
import { changeAccount } from '../src/common/account'
import { getMe } from '../src/contract'
import { MessageStore } from '../src/messages/MessageStore'
import { chatHistory, conversations, outbox } from '../src/messaging'
import { MessageFrom, MessageType } from '../src/models'
import { boxes } from '../src/storage'
import { openDatabase, serveStore } from '../src/storage/database'

/** Draws a random number below `sides`. */
export type Draw = (sides: number) => number

const lost = () => new TypeError('Failed to fetch')

/** The service is an hour ahead of the device. */
const clock = () => Date.now() + 3_600_000

/** The local service's chats, behind a connection that loses things. */
export class LossyService {
  readonly messages: Messages
  readonly userId: string
  /** Decides what goes wrong. Null means that nothing does. */
  draw: Draw | null
  isDown = false
  /** The service handles requests, but its responses are lost. */
  isMute = false
  readonly #api = new Api({ clock, userOf: () => this.userId, responseKey: '', isEncrypted: () => false })

  constructor(draw: Draw | null = null) {
    this.draw = draw
    const parts = createParts({ storage: new SqliteStorage(), settings: serviceSettings({}), clock, wait: sleep })
    this.userId = parts.accounts.enter(0, 'me').userId
    this.messages = parts.messages
    // The app uses this request to check the connection.
    this.#api.own(getMe, () => ({}))
    messagePaths(this.#api, parts)
    replyPaths(this.#api, parts)
    vi.stubGlobal('fetch', this.#fetch)
  }

  /** The user writes a message on another device. */
  say(botId: string, content: string) {
    this.messages.say(this.userId, {
      client_msg_id: content,
      bot_id: botId,
      content,
      content_type: MessageType.text,
      msg_from: MessageFrom.userMsgType,
      send_time: clock() * 1000,
    })
  }

  #fetch = async (url: string, request: RequestInit): Promise<Response> => {
    await sleep(this.draw?.(1000) ?? 1)
    request.signal?.throwIfAborted()
    if (this.isDown || this.#isUnlucky(12)) throw lost()
    const response = await this.#api.hono.request(url.replace(/^.*?(api|message-service)/, ''), request)
    if (this.isMute || this.#isUnlucky(12)) {
      await response.text()
      throw lost()
    }
    return new Response(streamed(this.#arriving(response.body!)), response)
  }

  async *#arriving(body: ReadableStream<Uint8Array>) {
    for await (const piece of body) {
      if (this.#isUnlucky(100)) throw lost()
      yield piece
    }
  }

  #isUnlucky = (sides: number): boolean => this.draw?.(sides) === 0
}

await boxes.open()
// Opening the first database is slow, as it loads SQLite.
await openDatabase('first')
// The service loads its word lists with the first message, which would take hours of this time.
await import('../service/memory/factsIn')

/** Time passes as fast as the app can follow, so that each test always runs the same way. */
beforeEach(() => {
  for (const level of ['info', 'warn', 'error'] as const) vi.spyOn(console, level).mockReturnValue()
  const window = new EventTarget()
  vi.stubGlobal('window', window)
  vi.stubGlobal('addEventListener', window.addEventListener.bind(window))
  vi.stubGlobal('document', new EventTarget())
  vi.stubGlobal('Worker', StoreWorker)
  vi.useFakeTimers({ now: 1e12 })
  return () => void vi.useRealTimers()
})

export const sleep = (milliseconds: number) => new Promise(resolve => setTimeout(resolve, milliseconds))

/** Starts the app, or restarts it from wherever it is. The clock stands still meanwhile. */
export async function startChats({ userId }: LossyService) {
  vi.setTimerTickMode('manual')
  changeAccount('')
  changeAccount(userId)
  await conversations().load()
  void outbox().resume()
  chatHistory()
    .keepUp()
    .catch(() => {})
  vi.setTimerTickMode('nextTimerAsync')
}

/**
 * Runs the message worker's code, which is loaded only once: a restart of the app would otherwise take longer than
 * everything else.
 */
class StoreWorker extends EventTarget {
  readonly #inside = Object.assign(new EventTarget(), { postMessage: (data: unknown) => this.#tell(this, data) })
  #hasEnded = false

  constructor() {
    super()
    serveStore(this.#inside, (database, userId) => new MessageStore(database, userId))
  }

  postMessage(data: unknown) {
    this.#tell(this.#inside, data)
  }

  terminate() {
    this.#hasEnded = true
  }

  #tell(side: EventTarget, data: unknown) {
    if (!this.#hasEnded) side.dispatchEvent(new MessageEvent('message', { data: structuredClone(data) }))
  }
}
