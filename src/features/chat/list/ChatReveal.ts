import { makeAutoObservable, observable, reaction } from 'mobx'
import { isFromCharacter, type MessageModel, MessageStatus, messageReceived, messageText } from '../../../models'
import { type RevealFrame, replies, rowKey, TextReveal } from '../../../replies'
import type { Chat } from '../Chat'

/**
 * In milliseconds: after such a gap between frames, the page was hidden, and everything that arrived meanwhile is shown
 * at once.
 */
const absence = 1000

/** Reveals the character's messages at reading pace, one after the other. */
export class ChatReveal {
  /** The visible parts of messages that are still being revealed, by row key. */
  readonly frames = observable.map<string, RevealFrame>({}, { deep: false })
  /** The messages of the last reply, in order. */
  readonly #reveals = new Map<string, TextReveal>()
  readonly #chat: Chat
  #nextFrame = 0
  #lastFrame = 0

  constructor(chat: Chat) {
    this.#chat = chat
    makeAutoObservable(this, { frames: false }, { autoBind: true })
    this.enter()
    reaction(
      () => [chat.id, this.#reply] as const,
      ([id, reply], [before]) => (id === before ? this.follow(reply) : this.enter()),
      { signal: chat.gone },
    )
    messageReceived.on(this.receive, chat.gone)
    chat.gone.addEventListener('abort', () => cancelAnimationFrame(this.#nextFrame))
  }

  /** Something is still appearing. */
  get isBusy(): boolean {
    return this.frames.size > 0
  }

  /** A message is partly visible. */
  get isWriting(): boolean {
    return [...this.frames.values()].some(hasBegun)
  }

  /** Nothing of the message is visible yet. */
  isWaiting(message: MessageModel): boolean {
    const frame = this.frames.get(rowKey(message))
    return frame !== undefined && !hasBegun(frame)
  }

  /** Shows everything that is already there, since the user has just arrived and need not wait for it. */
  enter() {
    this.follow(this.#reply)
    for (const [key, reveal] of this.#reveals) {
      reveal.finish()
      if (reveal.isFinished) this.frames.delete(key)
      else this.frames.set(key, reveal.frame)
    }
  }

  follow(messages: readonly MessageModel[]) {
    const keys = new Set(messages.map(rowKey))
    for (const key of [...this.#reveals.keys()]) {
      if (keys.has(key)) continue
      this.#reveals.delete(key)
      this.frames.delete(key)
    }
    // A message that is followed by another one is complete.
    for (const message of messages) this.#show(message, message !== messages.at(-1))
  }

  /** For messages that arrive complete, such as greetings. */
  receive(message: MessageModel) {
    if (message.bot_id === this.#chat.id && !this.#reveals.has(rowKey(message))) this.#show(message)
  }

  advance(now: number) {
    const elapsed = this.#lastFrame ? now - this.#lastFrame : 0
    this.#lastFrame = now
    this.#nextFrame = 0
    if (elapsed > absence) for (const reveal of this.#reveals.values()) reveal.finish()
    const [key, reveal] = this.#current ?? []
    const goesOn = reveal?.advance(elapsed)
    if (reveal) this.frames.set(key!, reveal.frame)
    for (const [key, reveal] of this.#reveals) if (reveal.isFinished) this.frames.delete(key)
    if (goesOn || (reveal?.isFinished && this.#current)) this.#run()
    else this.#lastFrame = 0
  }

  get #current(): [string, TextReveal] | undefined {
    return [...this.#reveals].find(([, reveal]) => !reveal.isFinished)
  }

  get #reply(): readonly MessageModel[] {
    return replies().of(this.#chat.id)?.messages ?? []
  }

  #show(message: MessageModel, isWhole = false) {
    const text = messageText(message)
    if (!isFromCharacter(message) || !text || message.attached_info?.isFilter) return
    const key = rowKey(message)
    let reveal = this.#reveals.get(key)
    if (!reveal) {
      reveal = new TextReveal()
      this.#reveals.set(key, reveal)
    }
    reveal.setText(text, isWhole || message.status !== MessageStatus.sending)
    if (reveal.isFinished) {
      // All of it could be read before it was complete.
      this.frames.delete(key)
      return
    }
    this.frames.set(key, reveal.frame)
    this.#run()
  }

  #run() {
    this.#nextFrame ||= requestAnimationFrame(this.advance)
  }
}

/** Until then, the row is empty. */
export const hasBegun = ({ solid, fading }: RevealFrame) => solid > 0 || fading.length > 0
