import {
  audioContent,
  compareNewestFirst,
  isFromCharacter,
  isFromUser,
  isSpoken,
  type MessageModel,
  MessageStatus,
  MessageType,
  messageText,
  type NovelChoice,
  novelChoices,
  uniqueChoices,
} from '../../../models'
import { type RevealFrame, rowKey, TextReveal } from '../../../replies'

export type Phase =
  | 'pageLoading'
  | 'opening'
  | 'narration'
  | 'dialogue'
  | 'choices'
  | 'sending'
  | 'identitySelection'
  | 'restarting'
  | 'userReply'
  | 'loading'

/** A line of the story. */
export interface Line {
  key: string
  text: string
  /** The id of whoever says it. Empty if it is told. */
  who: string
  mood: string
  /** The name of the picture behind it. */
  place: string
}

/** What is to be seen. Replaced as a whole when something changes. */
export interface Stage {
  phase: Phase
  /** The line that is told now, or was the last one. */
  line: Line | null
  /** What was said last here, since the reader's answer. Whoever said it stays while something is told. */
  spoken: Line | null
  /** All of it can be read, and there is something to go on to. */
  canGoOn: boolean
  /** The rest of the line is still being written. */
  isWaiting: boolean
  choices: readonly NovelChoice[]
  /** What the reader has said. */
  reply: string
}

/** Time as the reader feels it. Both return a function that cancels. */
export interface Clock {
  /** Calls `draw` with the milliseconds since the last time, before each new picture. */
  eachFrame(draw: (elapsed: number) => void): () => void
  after(milliseconds: number, act: () => void): () => void
}

interface Story {
  /** What is shown before the first line. Empty if there is nothing, or if it was read before. */
  opening: () => string
  /** The reader may choose whom they play, before their first answer. */
  hasRoles: () => boolean
}

interface Listener {
  changed(stage: Stage): void
  /** The visible part of the current line. */
  drawn(frame: RevealFrame | null): void
  /** The reader has gone on from this message, or sees these choices. */
  read(message: MessageModel): void
  openingRead(): void
}

/** In milliseconds: after that, whoever waits for the rest of a line is told so. */
const patienceWithLine = 500

const empty: Stage = {
  phase: 'pageLoading',
  line: null,
  spoken: null,
  canGoOn: false,
  isWaiting: false,
  choices: [],
  reply: '',
}

/** Plays a novel line by line, at the reader's pace. What is next follows from the messages alone, so they may arrive,
 * change and go at any moment. */
export class Playback {
  stage = empty
  readonly #clock: Clock
  readonly #story: Story
  readonly #listener: Listener
  /** All that was said, by row key: what is stored, and what is still being written. */
  #kept = new Map<string, MessageModel>()
  #coming: readonly MessageModel[] = []
  /** Lines and replies that the reader has gone on from, as their messages may only learn it later. */
  readonly #passed = new Set<string>()
  #isLoaded = false
  #isOpening = false
  #isSending = false
  #hasRole = false
  #reveal = new TextReveal()
  #stopFrames: (() => void) | null = null
  #stopWaiting: (() => void) | null = null

  constructor(clock: Clock, story: Story, listener: Listener) {
    this.#clock = clock
    this.#story = story
    this.#listener = listener
  }

  /** The stored messages are there. */
  load(messages: readonly MessageModel[]) {
    this.#isLoaded = true
    this.#kept = new Map()
    this.#take(messages)
    // The first lines may have come before the reader has gone on from the opening.
    this.#isOpening =
      this.#story.opening() !== '' && !this.#said.some(message => isFromUser(message) || isRead(message))
    this.#update()
  }

  /** Messages have come, changed or gone. */
  hear(messages: readonly MessageModel[]) {
    this.#take(messages)
    this.#update()
  }

  /** The messages of a reply that is being written. */
  follow(messages: readonly MessageModel[]) {
    this.#coming = messages
    this.#update()
  }

  /** The reader has answered, and it isn't clear yet whether they may. */
  setSending(isSending: boolean) {
    this.#isSending = isSending
    this.#update()
  }

  /** The reader has chosen whom they play. */
  begin() {
    this.#hasRole = true
    this.#update()
  }

  /** Everything begins anew. Until `load`, nothing is told. */
  restart() {
    this.#isLoaded = false
    this.#isSending = false
    this.#hasRole = false
    this.#kept.clear()
    this.#coming = []
    this.#passed.clear()
    this.#leaveLine()
    this.#set({ ...empty, phase: 'restarting' })
  }

  /** Shows the rest of the line, or goes on to the next one. */
  tap() {
    const { phase, line } = this.stage
    if (phase === 'userReply') {
      this.#passed.add(rowKey(this.#reply!))
      this.#update()
    } else if (line && isTelling(phase)) {
      if (this.stage.canGoOn) return this.#goOnFrom(line)
      this.#reveal.finish()
      this.#draw()
    }
  }

  /** The reader's last answer, if nothing has followed it yet. */
  get unanswered(): MessageModel | undefined {
    const last = this.#said.at(-1)
    return last && isFromUser(last) ? last : undefined
  }

  end() {
    this.#leaveLine()
  }

  #goOnFrom({ key }: Line) {
    this.#passed.add(key)
    this.#leaveLine()
    const message = this.#kept.get(key)
    if (this.#isOpening) {
      this.#isOpening = false
      this.#listener.openingRead()
    } else if (message) this.#listener.read(message)
    this.#update()
  }

  #take(messages: readonly MessageModel[]) {
    for (const message of messages) {
      if (message.status === MessageStatus.deleted) this.#kept.delete(rowKey(message))
      else this.#kept.set(rowKey(message), message)
    }
  }

  /** The reader has the choices before them. Only what is stored can be marked as read. */
  #see(offered: MessageModel) {
    const key = rowKey(offered)
    if (!this.#kept.has(key) || isRead(offered) || this.#passed.has(key)) return
    this.#passed.add(key)
    this.#listener.read(offered)
  }

  /** The story so far, oldest first. */
  get #said(): MessageModel[] {
    const coming = this.#coming.filter(message => !this.#kept.has(rowKey(message)))
    return [...this.#kept.values(), ...coming].filter(isOfStory).sort((a, b) => compareNewestFirst(b, a))
  }

  /** The reader's last answer that wasn't refused. */
  get #reply(): MessageModel | undefined {
    return this.#said.findLast(isFromUser)
  }

  #update() {
    if (!this.#isLoaded) return
    const said = this.#said
    const at = said.findLastIndex(isFromUser)
    const reply = said[at]
    const since = said.slice(at + 1)
    const lines = since.filter(isLine)
    const shown = isTelling(this.stage.phase) ? this.stage.line : null
    const current = shown && lines.find(message => rowKey(message) === shown.key)
    if (this.#isOpening) return this.#tell('opening', openingLine(this.#story.opening()), true)
    if (current && !this.#passed.has(shown.key)) return this.#show(current, lines)
    if (reply && !this.#passed.has(rowKey(reply)) && !lines.some(isRead)) {
      this.#leaveLine()
      return this.#set({ ...empty, phase: 'userReply', line: this.#lastLine(said), reply: messageText(reply) })
    }
    const next = lines.find(message => !isRead(message) && !this.#passed.has(rowKey(message)))
    if (next) return this.#show(next, lines)
    this.#leaveLine()
    const line = this.#lastLine(said)
    const offered = since.findLast(message => message.content_type === MessageType.novelChoices)
    const choices = offered ? uniqueChoices(novelChoices(offered)) : []
    if (!choices.length) return this.#set({ ...empty, phase: 'loading', line })
    const spoken = lastSpoken(lines)
    if (!reply && !this.#hasRole && this.#story.hasRoles())
      return this.#set({ ...empty, phase: 'identitySelection', line })
    if (offered) this.#see(offered)
    this.#set({ ...empty, phase: this.#isSending ? 'sending' : 'choices', line, spoken, choices })
  }

  #show(message: MessageModel, lines: readonly MessageModel[]) {
    const line = lineOf(message)
    const spoken = lastSpoken(lines.slice(0, lines.indexOf(message) + 1))
    this.#tell(line.who ? 'dialogue' : 'narration', line, isWhole(message), spoken)
  }

  #tell(phase: Phase, line: Line, isWhole: boolean, spoken: Line | null = null) {
    const before = isTelling(this.stage.phase) ? this.stage.line : null
    if (before?.key !== line.key) {
      this.#leaveLine()
      this.#reveal = new TextReveal()
    }
    const isNews = before?.key !== line.key || before.text !== line.text
    this.#reveal.setText(line.text, isWhole)
    if (isNews || isWhole) this.#stopWaiting?.()
    if (isNews && !isWhole)
      this.#stopWaiting = this.#clock.after(patienceWithLine, () => this.#set({ ...this.stage, isWaiting: true }))
    const isWaiting = this.stage.isWaiting && !isNews && !isWhole
    this.#set({ ...empty, phase, line, spoken, isWaiting, canGoOn: this.#reveal.isFinished })
    if (!this.#reveal.isFinished) this.#stopFrames ??= this.#clock.eachFrame(this.#advance)
    this.#draw()
  }

  readonly #advance = (elapsed: number) => {
    if (!this.#reveal.advance(elapsed)) this.#rest()
    this.#draw()
  }

  #draw() {
    const { isFinished } = this.#reveal
    this.#listener.drawn(isFinished ? null : this.#reveal.frame)
    if (isFinished) this.#rest()
    if (isFinished !== this.stage.canGoOn) this.#set({ ...this.stage, canGoOn: isFinished })
  }

  #rest() {
    this.#stopFrames?.()
    this.#stopFrames = null
  }

  #leaveLine() {
    this.#rest()
    this.#stopWaiting?.()
    this.#stopWaiting = null
  }

  #lastLine(said: MessageModel[]): Line | null {
    const last = said.findLast(message => isLine(message) && (isRead(message) || this.#passed.has(rowKey(message))))
    return last ? lineOf(last) : null
  }

  #set(stage: Stage) {
    const before = this.stage
    const isSame = (Object.keys(stage) as (keyof Stage)[]).every(key => isEqual(stage[key], before[key]))
    if (isSame) return
    this.stage = stage
    this.#listener.changed(stage)
  }
}

export const isTelling = (phase: Phase) => phase === 'opening' || phase === 'narration' || phase === 'dialogue'

const isRead = ({ display }: MessageModel) => display

/** It is told line by line, rather than offered. */
export const isLine = (message: MessageModel): boolean =>
  isFromCharacter(message) &&
  isSpoken(message.content_type) &&
  !audioContent(message).voiceCall &&
  messageText(message).trim() !== ''

/** Answers that could not be sent are taken back. */
const isOfStory = (message: MessageModel): boolean =>
  isFromUser(message)
    ? message.content_type === MessageType.text && message.status !== MessageStatus.failed
    : isLine(message) || message.content_type === MessageType.novelChoices

const isWhole = (message: MessageModel): boolean =>
  message.status === MessageStatus.succeeded && !audioContent(message).streamNotFinish

function lineOf(message: MessageModel): Line {
  const { character_id, character_image_name, scene_image_name } = audioContent(message)
  return {
    key: rowKey(message),
    text: messageText(message).trim(),
    who: message.content_type === MessageType.rolePlayNarration ? '' : character_id,
    mood: character_image_name,
    place: scene_image_name,
  }
}

/** In another place, somebody else is there. */
function lastSpoken(messages: readonly MessageModel[]): Line | null {
  const lines = messages.map(lineOf)
  return lines.findLast(({ who, place }) => who && place === lines.at(-1)!.place) ?? null
}

const openingLine = (text: string): Line => ({ key: 'opening', text, who: '', mood: '', place: '' })

const isEqual = (a: unknown, b: unknown): boolean =>
  a === b || (typeof a === 'object' && typeof b === 'object' && JSON.stringify(a) === JSON.stringify(b))
