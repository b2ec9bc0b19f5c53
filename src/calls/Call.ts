/*
 * Runs one voice call: `prepare` opens the microphone, then `start` asks for a room, joins it,
 * places the order and sets the clock and the regular ticks going. Meanwhile the engine's
 * callbacks bring captions, agent states and connection changes into observable fields. The state
 * goes from calling to talking, may switch between talking and paused, and ends as over. The
 * `gone` signal ties requests, timers and the ringing to the call, so `#end` stops them together;
 * hanging up and failing both settle the price after it.
 */
import { makeAutoObservable } from 'mobx'
import { ask } from '../api'
import { currentMessageMode } from '../characters'
import { type Account, currentAccount, SessionEnded } from '../common/account'
import { log } from '../common/log'
import { track } from '../common/track'
import { type AnswerOf, CallOrderStatus, type CallRoom, createCallOrder, getCallRoom, tickCallOrder } from '../contract'
import { t } from '../i18n'
import { silenceFor } from '../media'
import { botEventParams, type UserModel } from '../models'
import { navigation } from '../navigation'
import { keepAwake } from '../platform/keepAwake'
import { userManager } from '../session'
import { toast } from '../ui'
import { CallQuality } from './CallQuality'
import { ring } from './ring'
import { ServiceEngine } from './ServiceEngine'
import { noteCall, settleCall } from './settleCall'
import type { AgentState, VoiceEngine } from './VoiceEngine'

/** The page of the call is there, and needs no tile. */
export const isCallOpen = () => navigation.layers.some(layer => layer.name === '/agoraCall')

export type CallStart = 'card_call' | 'pop_up' | 'bottom_button'

const attempts = 4
// In milliseconds.
const pause = 1000
const tickEvery = 10_000

const unlockType = 'voice_call'
/** The user can't pay for more. */
const notEnoughGems = 1100

/** A call with a character, from dialling to hanging up. */
export class Call {
  readonly bot: UserModel
  /** The chat that it belongs to. */
  readonly chatId: string
  readonly id: string
  readonly from: CallStart
  state: 'calling' | 'talking' | 'paused' | 'over' = 'calling'
  isConnected = true
  isMicrophoneTaken = false
  isMuted = false
  isLoud = true
  seconds = 0
  /** What it costs so far, in gems. They are taken at the end. */
  price = 0
  agentState: AgentState = 'silent'
  /** What the character is saying, sentence by sentence, or said last. */
  captions: readonly string[] = []
  /** What was understood of the user's last words. */
  ownCaption = ''
  readonly #account: Account = currentAccount()
  readonly #engine: VoiceEngine
  readonly #gone = new AbortController()
  #quality: CallQuality | null = null
  /**
   * True from the start, so that the first sentence opens a new list of captions.
   */
  #isNewTurn = true
  #startedAt = 0
  #freeSeconds = 0

  constructor(bot: UserModel, chatId: string, from: CallStart, id: string) {
    this.bot = bot
    this.chatId = chatId
    this.id = id
    this.from = from
    this.#engine = new ServiceEngine({
      onCaption: (text, isOwn) => this.say(text, isOwn),
      onAgentState: state => this.act(state),
      onConnection: isConnected => this.connect(isConnected),
      onMicrophone: isTaken => this.take(isTaken),
      onEnd: () => this.#fail(t('callInterrupted')),
      onSample: sample => this.#quality?.add(sample),
    })
    // MobX can't see `#` fields, so changes to them redraw nothing. `loudness` must stay a plain
    // getter: the engine's level isn't observable, and a computed value could be kept after it is
    // outdated.
    makeAutoObservable(this, { bot: false, id: false, from: false, gone: false, loudness: false }, { autoBind: true })
    this.#account.gone.addEventListener('abort', () => this.#end(), { signal: this.gone })
  }

  /** Aborts when the call is over. */
  get gone(): AbortSignal {
    return this.#gone.signal
  }

  get isOver(): boolean {
    return this.state === 'over'
  }

  /** How loud the character is at this moment, from 0 to 1. */
  get loudness(): number {
    return this.isOver ? 0 : this.#engine.loudness
  }

  /** Opens the microphone. Throws if there is none or the user doesn't allow it. */
  async prepare() {
    try {
      await this.#engine.open()
    } catch (error) {
      this.#end()
      throw error
    }
  }

  async start() {
    silenceFor(this.gone)
    keepAwake(this.gone)
    noteCall(this)
    track('VoiceCallPageShow', { ...botEventParams(this.bot), from: this.from })
    // Apart from `gone`, because the ringing has to stop on joining while the call itself goes on.
    const joined = new AbortController()
    if (this.from === 'bottom_button') ring(AbortSignal.any([this.gone, joined.signal]))
    try {
      const input = { botId: this.chatId, voiceId: this.bot.voiceId, voiceCallId: this.id }
      const { result, data, errorMsg } = await ask(getCallRoom, input, { signal: this.gone })
      if (!result) return this.#fail(errorMsg || t('voiceCallFailed'))
      const start = Date.now()
      await this.#engine.join(data)
      joined.abort()
      this.#follow(data, Date.now() - start)
      if (!this.isOver) await this.#order()
    } catch (error) {
      // Hanging up aborts the pending request, which then rejects. That is no failure to tell the
      // user about.
      if (this.isOver || error instanceof SessionEnded) return
      log.error('a call cannot begin', 'CALL', error)
      this.#fail(t('voiceCallFailed'))
    } finally {
      joined.abort()
    }
  }

  toggleMute() {
    this.isMuted = !this.isMuted
    track('VoiceCallMuteClick', { ...botEventParams(this.bot), click_type: this.isMuted ? 'mute' : 'unmute' })
    this.#engine.mute(this.isMuted)
  }

  toggleSpeaker() {
    this.isLoud = !this.isLoud
    const click_type = this.isLoud ? 'speaker_on' : 'speaker_off'
    track('VoiceCallSpeakerClick', { ...botEventParams(this.bot), click_type })
    this.#engine.setLoud(this.isLoud)
  }

  write(text: string) {
    this.#engine.write(text)
  }

  /** Hangs up. Resolves with whether the two have talked, once the chat knows about the call. */
  async leave(from = 'call_page'): Promise<boolean> {
    if (this.isOver) return false
    // Must be read before `#end`, which replaces the state.
    const hasTalked = this.state !== 'calling'
    track('VoiceCallLeaveClick', { ...botEventParams(this.bot), from })
    track('VoiceCallEnd', {
      ...botEventParams(this.bot),
      call_run_seconds: this.seconds,
      free_duration: Math.min(this.#freeSeconds, this.seconds),
      gem_duration: Math.max(0, this.seconds - this.#freeSeconds),
      from: this.from,
      type: 'normal',
      last_discount_time: 0,
      message_mode: currentMessageMode(this.bot).logName,
    })
    this.#end()
    await this.#settle()
    return hasTalked
  }

  /**
   * Code after an `await` no longer runs inside a MobX action, so it changes the state through
   * small public methods like this one, which are actions themselves.
   */
  begin() {
    this.state = 'talking'
    this.#startedAt = Date.now()
  }

  finish() {
    this.state = 'over'
  }

  /** Nobody can talk until the user has gems again. */
  suspend(isSuspended: boolean) {
    // The page says so by itself.
    if (isSuspended && this.state === 'talking' && !isCallOpen()) toast.warn(t('callPaused'), 5)
    this.state = isSuspended ? 'paused' : 'talking'
  }

  /**
   * Works from the clock instead of counting calls, so a delayed timer catches up. While paused at
   * 42 seconds, the start is moved to 42 seconds ago at each call, the result stays 42, and
   * talking resumes from there.
   */
  advance() {
    const now = Date.now()
    // The time stands still meanwhile.
    if (this.state === 'paused') this.#startedAt = now - 1000 * this.seconds
    this.seconds = Math.floor((now - this.#startedAt) / 1000)
  }

  connect(isConnected: boolean) {
    this.isConnected = isConnected
  }

  take(isTaken: boolean) {
    this.isMicrophoneTaken = isTaken
    // `isMuted` keeps the user's own choice, so a muted user stays muted when the microphone comes
    // back.
    this.#engine.mute(isTaken || this.isMuted)
  }

  receive({ freeMinutes, user, price }: AnswerOf<typeof tickCallOrder>) {
    this.price = price
    if (freeMinutes !== null) userManager.quota.talk(freeMinutes)
    if (user) userManager.updateUser({ gems: user.gems })
  }

  say(text: string, isOwn: boolean) {
    if (isOwn) this.ownCaption = text
    else this.captions = this.#isNewTurn ? [text] : [...this.captions, text]
    // With the flag set, "Hi" replaces the old captions and clears it; "How are you?" is then
    // appended. The user's words leave the flag as it is, and "thinking" sets it again.
    this.#isNewTurn &&= isOwn
  }

  act(state: AgentState) {
    // Each answer may cost something.
    const hasSpoken = state === 'listening' && this.agentState === 'speaking'
    // Or nobody can pay for one.
    if (hasSpoken || state === 'silent') void this.#tick()
    if (state === 'thinking') this.#isNewTurn = true
    track('AgoraAgentStateChanged', { channel_id: this.id, state })
    // Set last, since `hasSpoken` compares the new state with the previous one: going from
    // speaking to listening ticks, a second "listening" doesn't.
    this.agentState = state
  }

  /** Reports how well the two can hear each other. */
  #follow(room: CallRoom, cost_time: number) {
    const { channel, uid } = room
    track('JoinChannelSuccess', { uid: Number(uid), channel_id: channel, cost_time })
    const quality = new CallQuality()
    this.#quality = quality
    this.gone.addEventListener('abort', () => quality.report(room))
  }

  /** From now on, the call is paid for. */
  async #order() {
    // Fixed before the order is placed, as later answers update the quota. With 2 free minutes
    // this is 120, so a call of 150 seconds is reported as 120 free and 30 for gems.
    this.#freeSeconds = 60 * userManager.quota.remaining.voiceCallMinutes
    for (let attempt = 1; ; attempt++) {
      const { result, data } = await ask(createCallOrder, this.#about, { signal: this.gone })
      // The user may have hung up during the request. Going on would let `begin` turn a finished
      // call back into a talking one.
      if (this.isOver) return
      if (result) {
        this.receive(data)
        break
      }
      // Four attempts have three pauses between them, so the waiting adds three seconds at most.
      if (attempt === attempts) return this.#fail(t('voiceCallFailed'))
      await new Promise(resolve => setTimeout(resolve, pause))
    }
    this.begin()
    const clock = setInterval(() => this.advance(), 1000)
    const ticks = setInterval(() => this.#tick(), tickEvery)
    // Keep this free of any `await` after the check of `isOver`: a signal that has already aborted
    // calls no new listener, and the timers would run on.
    this.gone.addEventListener('abort', () => {
      clearInterval(clock)
      clearInterval(ticks)
    })
  }

  async #tick() {
    if (this.state === 'calling') return
    const pauseAction = this.state === 'paused' ? CallOrderStatus.pause : CallOrderStatus.normal
    const { result, data, errorCode } = await ask(tickCallOrder, { ...this.#about, pauseAction }, { signal: this.gone })
    if (this.isOver) return
    if (result) this.receive(data)
    // Ticks go on during a pause, so the first success after the user has gems again resumes the
    // call. Other errors leave the state alone: one lost tick doesn't interrupt the talk.
    if (result || errorCode === notEnoughGems) this.suspend(!result)
  }

  get #about() {
    return { botId: this.bot.userId, orderId: this.id, unlockType, from: '' }
  }

  async #fail(reason: string) {
    // Several things can fail at once, but the user sees one message and the call is settled once.
    if (this.isOver) return
    toast.error(reason)
    this.#end()
    await this.#settle()
  }

  #end() {
    // Comes before the abort, whose listeners run at once and whose rejected requests check
    // `isOver` to stay quiet.
    this.finish()
    this.#gone.abort()
    this.#engine.leave()
  }

  async #settle() {
    const paid = await settleCall(this, this.#account)
    if (!paid) return
    this.receive(paid)
    if (paid.price > 0)
      track('GemsPaidSuccess', { unlock_type: unlockType, cost: paid.price, ...botEventParams(this.bot) })
  }
}
