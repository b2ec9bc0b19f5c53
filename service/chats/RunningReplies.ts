import type { Events } from './Reply'

interface Running {
  chat: string
  reply: SharedReply
  ending: AbortController
}

/** Replies in progress. Each of them is completed, whether or not the app is still listening. */
export class RunningReplies {
  readonly #running = new Map<string, Running>()

  /** Streams the reply to a question. A repeated question gets the same reply while it is in progress. */
  listen(userId: string, botId: string, questionId: string, write: (ended: AbortSignal) => Events): Events {
    const chat = chatOf(userId, botId)
    const key = `${chat} ${questionId}`
    let running = this.#running.get(key)
    if (!running) {
      const ending = new AbortController()
      running = { chat, reply: new SharedReply(write(ending.signal)), ending }
      this.#running.set(key, running)
      void this.#finish(key, running)
    }
    return running.reply.events()
  }

  /** Stops the reply in a chat, because the user takes the question back. */
  end(userId: string, botId: string) {
    for (const { chat, ending } of this.#running.values()) if (chat === chatOf(userId, botId)) ending.abort()
  }

  async #finish(key: string, { reply, ending }: Running) {
    try {
      for await (const _ of reply.events()) if (ending.signal.aborted) break
    } catch (error) {
      if (!ending.signal.aborted) console.error('A reply broke off.', error)
    } finally {
      this.#running.delete(key)
      reply.end()
    }
  }
}

const chatOf = (userId: string, botId: string) => `${userId} ${botId}`

/** Can be read by several clients, each from the beginning. */
class SharedReply {
  readonly #source: Events
  readonly #heard: ReturnType<Events['next']>[] = []

  constructor(source: Events) {
    this.#source = source
  }

  async *events(): Events {
    for (let i = 0; ; i++) {
      this.#heard[i] ??= this.#source.next()
      const { done, value } = await this.#heard[i]!
      if (done) return
      yield value
    }
  }

  /** Stops writing. */
  end() {
    void this.#source.return()
  }
}
