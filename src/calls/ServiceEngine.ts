import { openSocket } from '../api'
import { parseJson } from '../common/record'
import { type CallRoom, CallSignal } from '../contract'
import { openMicrophone } from '../media'
import { CallSound } from './CallSound'
import type { AgentState, CallEvents, VoiceEngine } from './VoiceEngine'

// In milliseconds.
const longestJoin = 15_000
const longestGap = 15_000
const retryAfter = 1000

const agentStates: readonly string[] = ['silent', 'listening', 'thinking', 'speaking'] satisfies AgentState[]

/** The voices travel over a socket to the service, which speaks for the character. */
export class ServiceEngine implements VoiceEngine {
  readonly #events: CallEvents
  readonly #gone = new AbortController()
  readonly #sound = new CallSound()
  #socket: WebSocket | null = null
  #token = ''
  #caption = ''
  #isMuted = false
  #isJoined = false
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
      if (!this.#isMuted && this.#isJoined && this.#socket?.readyState === WebSocket.OPEN) this.#socket.send(samples)
    }
    await openMicrophone({ hear, onTaken: this.#events.onMicrophone, gone: this.#gone.signal })
  }

  async join({ token }: CallRoom) {
    this.#token = token
    await new Promise<void>((resolve, reject) => {
      this.#joined = resolve
      const signal = AbortSignal.any([this.#gone.signal, AbortSignal.timeout(longestJoin)])
      signal.addEventListener('abort', () => reject(signal.reason))
      this.#connect()
    })
  }

  leave() {
    this.#gone.abort()
    this.#socket?.close()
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
    const socket = openSocket('/call/line')
    socket.binaryType = 'arraybuffer'
    this.#socket = socket
    socket.onopen = () => this.#send({ token: this.#token })
    socket.onmessage = ({ data }) => {
      if (this.#gone.signal.aborted) return
      if (typeof data === 'string') this.#receive(CallSignal.read(parseJson(data)))
      else this.#play(data)
    }
    socket.onclose = ({ code }) => this.#lose(code === 4004)
  }

  /** Tries again for a while, unless the call has ended. */
  #lose(hasEnded: boolean) {
    if (this.#gone.signal.aborted) return
    this.#lostAt ||= Date.now()
    this.#sound.stop()
    if (this.#isJoined) this.#events.onConnection(false)
    if (hasEnded || Date.now() - this.#lostAt > longestGap) return this.#events.onEnd()
    setTimeout(() => this.#gone.signal.aborted || this.#connect(), retryAfter)
  }

  #receive({ state, object, text, quiet }: CallSignal) {
    if (quiet) this.#sound.stop()
    if (object === 'user.transcription') this.#events.onCaption(text, true)
    if (object === 'assistant.transcription') this.#caption = text
    if (state === 'joined') {
      this.#lostAt = 0
      if (this.#isJoined) this.#events.onConnection(true)
      this.#isJoined = true
      this.#joined()
    } else if (agentStates.includes(state)) this.#events.onAgentState(state as AgentState)
  }

  #play(mp3: ArrayBuffer) {
    const caption = this.#caption
    this.#sound.play(mp3, () => this.#events.onCaption(caption, false))
  }

  #send(request: { token?: string; muted?: boolean; said?: string }) {
    if (this.#socket?.readyState === WebSocket.OPEN) this.#socket.send(JSON.stringify(request))
  }
}
