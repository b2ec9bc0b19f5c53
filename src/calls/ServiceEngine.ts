/*
 * Runs a voice call over one line at a time, a socket or plain requests, and reports to the given
 * events. `open` starts the microphone, and `join` keeps the token, connects and waits until the
 * service says `joined`. Incoming text is JSON and goes to `#receive`, while binary data is sound
 * and goes to `#play`. A line that closes leads to `#lose`, which connects again with the same
 * token until the gap grows too long. `leave` aborts `#gone`, which the microphone, the timer and
 * pending retries all depend on.
 */
import { parseJson } from '../common/record'
import { type CallRoom, CallSignal } from '../contract'
import { openMicrophone } from '../media'
import { type CallLine, callEnded, openLineByRequests, openLineBySocket } from './CallLine'
import { CallSound } from './CallSound'
import { LineMeter } from './LineMeter'
import type { AgentState, CallEvents, VoiceEngine } from './VoiceEngine'

// In milliseconds.
const longestJoin = 15_000
const longestGap = 15_000
const retryAfter = 1000
const sampleEvery = 2000

const agentStates: readonly string[] = ['silent', 'listening', 'thinking', 'speaking'] satisfies AgentState[]

/** Carries the voices to the service, which speaks for the character. */
export class ServiceEngine implements VoiceEngine {
  readonly #events: CallEvents
  readonly #gone = new AbortController()
  readonly #sound = new CallSound()
  readonly #meter = new LineMeter()
  #line: CallLine | null = null
  #canUseSockets = true
  #token = ''
  #caption = ''
  #isMuted = false
  #isJoined = false
  /**
   * When the present gap began, or 0 if no loss is pending. `#measure` also reads it as whether
   * the line is connected.
   */
  #lostAt = 0
  #joined = () => {}

  constructor(events: CallEvents) {
    this.#events = events
  }

  get loudness(): number {
    return this.#sound.loudness
  }

  async open() {
    const hear = (samples: Int16Array<ArrayBuffer>) => {
      // `#isJoined` stays true during a gap, so this holds sound back only before the first
      // `joined`.
      if (!this.#isMuted && this.#isJoined) this.#line?.send(samples)
    }
    const onWords = (heard: string) => this.#isMuted || this.#send({ heard })
    await openMicrophone({ hear, onWords, onTaken: this.#events.onMicrophone, gone: this.#gone.signal })
  }

  async join({ token }: CallRoom) {
    this.#token = token
    await new Promise<void>((resolve, reject) => {
      this.#joined = resolve
      const signal = AbortSignal.any([this.#gone.signal, AbortSignal.timeout(longestJoin)])
      signal.addEventListener('abort', () => reject(signal.reason))
      this.#connect()
    })
    const timer = setInterval(() => this.#measure(), sampleEvery)
    this.#gone.signal.addEventListener('abort', () => clearInterval(timer))
  }

  leave() {
    this.#gone.abort()
    this.#line?.close()
    this.#sound.close()
  }

  mute(isMuted: boolean) {
    this.#isMuted = isMuted
    if (isMuted) this.#send({ muted: true })
  }

  setLoud(isLoud: boolean) {
    this.#sound.setLoud(isLoud)
  }

  write(said: string) {
    this.#send({ said })
  }

  #connect() {
    let isOpen = false
    const events = {
      onOpen: () => {
        isOpen = true
        // A socket gets the token as its first message, whereas the line by requests received it
        // when it was made.
        if (this.#canUseSockets) this.#send({ token: this.#token })
      },
      onMessage: (data: string | ArrayBuffer) => {
        if (this.#gone.signal.aborted) return
        if (typeof data === 'string') this.#receive(CallSignal.read(parseJson(data)))
        else this.#play(data)
      },
      onClose: (code: number) => {
        // A line that closes before it opened makes the next attempt use the other kind. If a
        // socket fails, requests follow a second later, and if they fail too, a socket is tried
        // again.
        if (!isOpen) this.#canUseSockets = !this.#canUseSockets
        this.#lose(code === callEnded)
      },
    }
    this.#line = this.#canUseSockets ? openLineBySocket(events) : openLineByRequests(this.#token, events)
  }

  /** Tries again for a while, unless the call has ended. */
  #lose(hasEnded: boolean) {
    if (this.#gone.signal.aborted) return
    // Keeps the time of the first loss, so failed attempts add up to one gap instead of each
    // starting a new one.
    this.#lostAt ||= Date.now()
    this.#sound.stop()
    if (this.#isJoined) this.#events.onConnection(false)
    if (hasEnded || Date.now() - this.#lostAt > longestGap) return this.#events.onEnd()
    setTimeout(() => this.#gone.signal.aborted || this.#connect(), retryAfter)
  }

  #measure() {
    // Sampling comes before asking, and an unanswered ping keeps its first time. One that has
    // waited 2000 ms counts as a delay of at least 1000 ms, which gives quality 5.
    this.#events.onSample(this.#meter.sample(!this.#lostAt))
    this.#send({ ping: this.#meter.ask() })
  }

  #receive({ state, object, text, quiet, pong }: CallSignal) {
    if (pong !== null) this.#meter.answer()
    if (quiet) this.#sound.stop()
    if (object === 'user.transcription') this.#events.onCaption(text, true)
    if (object === 'assistant.transcription') this.#caption = text
    if (state === 'joined') {
      this.#lostAt = 0
      // Checked before the flag is set, so the first `joined` resolves `join` and only later ones
      // report a connection that is back.
      if (this.#isJoined) this.#events.onConnection(true)
      this.#isJoined = true
      this.#joined()
    } else if (state === 'left') this.#events.onEnd()
    else if (agentStates.includes(state)) this.#events.onAgentState(state as AgentState)
  }

  #play(mp3: ArrayBuffer) {
    // Taken now, because a newer text may have replaced the field by the time this sound plays.
    const caption = this.#caption
    this.#meter.receive(mp3.byteLength)
    this.#sound.play(mp3, () => this.#events.onCaption(caption, false))
  }

  #send(request: { token?: string; muted?: boolean; said?: string; heard?: string; ping?: number }) {
    this.#line?.send(JSON.stringify(request))
  }
}
