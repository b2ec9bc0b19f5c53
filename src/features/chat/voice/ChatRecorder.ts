import { makeAutoObservable, reaction } from 'mobx'
import type { MouseEvent, PointerEvent } from 'react'
import { flag } from '../../../common/record'
import { t } from '../../../i18n'
import { isOnThePhone, toDataUrl, VoiceRecorder } from '../../../media'
import { AudioMessageModel } from '../../../models'
import { stepChanged } from '../../../navigation'
import { haptic } from '../../../platform/haptic'
import { appConfig } from '../../../session'
import { storedPerUser } from '../../../storage'
import { confirm, showMicrophoneHelp, toast, waitsForCall } from '../../../ui'
import type { Chat } from '../Chat'
import type { ChatTurns } from '../ChatTurns'

/** The user has recorded something, or was told how to. */
export const knowsRecording = storedPerUser('HAS_RECORDED_VOICE', flag())

/** In milliseconds: whoever presses for longer is holding the button. */
const tapTime = 350
/** Shorter recordings were mistakes. In seconds. */
const shortest = 1
/** In pixels: whoever slides this far wants to cancel. */
const cancelDistance = 112

/**
 * Records voice messages. Whoever holds the button sends by letting go and cancels by sliding away; after a tap there are
 * buttons for that.
 */
export class ChatRecorder {
  readonly recorder: VoiceRecorder
  /** The button is being held down. */
  isHeld = false
  /** How far the finger has slid away from the button, in pixels. */
  slid = 0
  readonly #chat: Chat
  readonly #turns: ChatTurns
  #press = new AbortController()
  #isOpening = false
  /** The recording was going on when the button was pressed. */
  #wasOn = false

  constructor(chat: Chat, turns: ChatTurns) {
    this.#chat = chat
    this.#turns = turns
    this.recorder = new VoiceRecorder(chat.gone)
    makeAutoObservable(this, { recorder: false }, { autoBind: true })
    const signal = chat.gone
    signal.addEventListener('abort', () => this.#press.abort())
    reaction(
      () => this.isOn && (isOnThePhone() || !chat.isOnTop),
      isInterrupted => isInterrupted && this.interrupt(),
      { signal },
    )
    reaction(
      () => this.recorder.seconds >= appConfig().voiceRecordMaxSeconds,
      isFull => {
        if (!isFull) return
        toast.warn(t('recordingLimitReached'))
        void this.send()
      },
      { signal },
    )
  }

  get isOn(): boolean {
    return this.recorder.isRecording
  }

  /** The user is in the middle of something here. */
  get isBusy(): boolean {
    return this.isOn
  }

  /** There is something that would be lost. */
  get hasRecording(): boolean {
    return this.isOn && this.recorder.seconds >= shortest
  }

  /** Letting go now discards the recording. */
  get isInCancelZone(): boolean {
    return this.slid > cancelDistance
  }

  onPress(event: PointerEvent) {
    if (event.button !== 0) return
    this.#wasOn = this.isOn
    if (this.isOn || this.#isOpening) return
    if (waitsForCall()) return
    const { clientX, timeStamp } = event
    this.#press.abort()
    this.#press = new AbortController()
    const { signal } = this.#press
    this.hold(true)
    const options = { signal, capture: true }
    const follow = (event: globalThis.PointerEvent) => {
      // The page would follow the finger, too.
      event.preventDefault()
      this.slide(Math.max(0, clientX - event.clientX))
    }
    addEventListener('pointermove', follow, options)
    for (const end of ['pointerup', 'pointercancel'])
      addEventListener(end, event => this.#letGo(event.timeStamp - timeStamp < tapTime), options)
    void this.#start()
  }

  onClick({ detail }: MouseEvent) {
    // A keyboard can't hold the button.
    const isByKey = detail === 0
    if (this.isOn && (isByKey || this.#wasOn)) void this.send()
    else if (isByKey && !this.#isOpening) void this.#start()
  }

  pause() {
    if (waitsForCall()) return
    this.recorder.pause(!this.recorder.isPaused)
    const about = { voiceId: this.#chat.bot.voiceId }
    if (this.recorder.isPaused)
      this.#chat.track('VoiceMsgRecordPause', { ...about, duration: Math.floor(this.recorder.seconds) })
    else this.#chat.track('VoiceRecordResume', about)
  }

  /** Somebody calls, or something covers the chat. What was said until now can be sent later. */
  interrupt() {
    this.#press.abort()
    this.hold(false)
    this.recorder.pause()
  }

  /** Asks before the user leaves. */
  confirmDiscard(): Promise<boolean> {
    return confirm({ title: t('discardRecordingQuestion'), confirm: t('discard'), danger: true })
  }

  remove() {
    haptic.light()
    this.#chat.track('VoiceRecordDelete', { voiceId: this.#chat.bot.voiceId })
    this.cancel()
  }

  cancel() {
    this.#press.abort()
    this.hold(false)
    this.recorder.cancel()
  }

  async send() {
    this.#press.abort()
    this.hold(false)
    const about = { voiceId: this.#chat.bot.voiceId, total_duration: Math.floor(this.recorder.seconds) }
    if (this.recorder.seconds < shortest) {
      this.#chat.track('VoiceMessageRecordFailed', { ...about, failed_reason: 'record_short' })
      toast.warn(t('holdWhileSpeaking'))
      return this.recorder.cancel()
    }
    haptic.doubleLight()
    const { sound, seconds, wave, words: content } = await this.recorder.stop()
    const soundPath = await toDataUrl(sound)
    const duration = Math.round(1000 * seconds)
    const voice = AudioMessageModel.make({ soundPath, duration, wave, content, dataSize: sound.size })
    if (!(await this.#turns.sayAloud(voice))) return
    this.#chat.track('VoiceMsgRecordSend', about)
    this.recorder.cancel()
  }

  hold(isHeld: boolean) {
    this.isHeld = isHeld
    this.slid = 0
  }

  slide(distance: number) {
    this.slid = distance
  }

  async #start() {
    void knowsRecording.set(true)
    this.#isOpening = true
    try {
      await this.recorder.start()
      // The second tap of a double tap would send it.
      stepChanged()
      haptic.light()
      this.#chat.track('VoiceMsgRecordClick', { voiceId: this.#chat.bot.voiceId })
    } catch (error) {
      this.cancel()
      if (this.#chat.gone.aborted) return
      this.#chat.track('MicrophoneRequestShow', { request_type: 'quorvel' })
      void showMicrophoneHelp(error)
    } finally {
      this.#isOpening = false
    }
  }

  #letGo(wasTap: boolean) {
    this.#press.abort()
    const { isInCancelZone } = this
    this.hold(false)
    // After a tap, or if the user had to allow it first, the recording goes on until it is sent.
    if (wasTap || !this.isOn) return
    if (!isInCancelZone) return void this.send()
    const about = { voiceId: this.#chat.bot.voiceId, total_duration: Math.floor(this.recorder.seconds) }
    this.#chat.track('VoiceMessageRecordFailed', { ...about, reason: 'cancel' })
    haptic.light()
    this.recorder.cancel()
  }
}
