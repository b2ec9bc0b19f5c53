/*
 * Plays characters' messages as speech, one at a time: a tapped one, or new ones as they arrive if
 * the user's settings ask for it. Both ways lead to one loop that takes messages from a waiting
 * array and ends early when one isn't heard to its end. A newly generated sound is kept for
 * replays and then paid for, with free seconds or gems. Repeated requests can also switch
 * automatic playing on.
 */
import { makeAutoObservable, reaction } from 'mobx'
import { ask } from '../../api'
import { speak } from '../../characters'
import { flag } from '../../common/record'
import { track } from '../../common/track'
import { payForVoice } from '../../contract'
import { t } from '../../i18n'
import { SoundPlayer } from '../../media'
import { chatFilter } from '../../messaging'
import {
  botEventParams,
  canBeHeard,
  type MessageModel,
  MessageStatus,
  messageReceived,
  messagesChanged,
  messageText,
} from '../../models'
import { saveChatConfig, userManager } from '../../session'
import { stored } from '../../storage'
import { toast, waitsForCall } from '../../ui'
import type { Chat } from './Chat'
import { showVoiceCharge } from './showVoiceCharge'
import { tellAutoPlay } from './tellAutoPlay'
import type { ChatRecorder } from './voice/ChatRecorder'

/**
 * How many sounds stay in memory.
 */
const mostKept = 10
/** Whoever has asked to hear so many messages wants to hear the next ones, too. */
const manyAsked = 3
const knowsAutoPlay = stored('AUTO_OPENED_PLAY_TEXT_MESSAGE', flag())
const unlockType = 'text_voice_msg'

/** Characters say their messages aloud: those that the user taps, or every new one. */
export class ChatVoice {
  /** The message that is heard, or was last. */
  messageId = ''
  /** What the user has paid for it just now, in gems. */
  cost = 0
  readonly player: SoundPlayer
  readonly #chat: Chat
  readonly #recorder: ChatRecorder
  readonly #sounds = new Map<string, Blob>()
  /**
   * The same array that the running loop in #say empties, so a message pushed here is still
   * reached by that loop.
   */
  #waiting: MessageModel[] = []
  #askedCount = 0

  constructor(chat: Chat, recorder: ChatRecorder) {
    this.#chat = chat
    this.#recorder = recorder
    this.player = new SoundPlayer(chat.gone)
    makeAutoObservable(this, { player: false }, { autoBind: true })
    messageReceived.on(this.receive, chat.gone)
    messagesChanged.on(this.follow, chat.gone)
    reaction(() => chat.id, this.stop, { signal: chat.gone })
  }

  canSay(message: MessageModel): boolean {
    return !chatFilter.hides(message) && canBeHeard(message, this.#chat.bot, userManager.user.chatConfig.audioNarration)
  }

  stateOf({ client_msg_id: id }: MessageModel): SoundPlayer['state'] {
    return id === this.messageId ? this.player.state : 'silent'
  }

  costOf({ client_msg_id: id }: MessageModel): number {
    return id === this.messageId ? this.cost : 0
  }

  onTap(message: MessageModel) {
    if (waitsForCall()) return
    this.#chat.track('TextToVoiceClick')
    // Must be read before stop() changes the player's state. A tap on the message being heard only
    // stops it; a tap on another one switches to that.
    const isHeard = this.stateOf(message) !== 'silent'
    this.stop()
    if (!isHeard) void this.#say([message])
  }

  receive(message: MessageModel) {
    const { id, isOnTop } = this.#chat
    const canSpeak = isOnTop && !document.hidden && !this.#recorder.isOn
    const isWanted = userManager.user.chatConfig.autoTextToVoice && canSpeak && this.#canPay
    if (!isWanted || message.bot_id !== id || !this.canSay(message)) return
    this.#waiting.push(message)
    // While the player is busy, the push above is enough, as the running loop takes the message
    // up. Only a silent player needs a new loop.
    if (this.player.state === 'silent') void this.#say(this.#waiting)
  }

  /** Nobody says what was taken back. */
  follow(changed: readonly MessageModel[]) {
    // Includes the waiting messages, so deleting one of them also stops the one being heard.
    const ids = new Set([this.messageId, ...this.#waiting.map(message => message.client_msg_id)])
    if (changed.some(({ client_msg_id: id, status }) => status === MessageStatus.deleted && ids.has(id))) this.stop()
  }

  stop() {
    // A new array instead of clearing the old one: a loop that is still running holds the old one,
    // and empties only that when its message is cut short.
    this.#waiting = []
    this.player.stop()
  }

  begin(messageId: string) {
    this.messageId = messageId
    // The cost belongs to one message, so it mustn't carry over to the next.
    this.cost = 0
  }

  paid(cost: number) {
    this.cost = cost
  }

  /** One after the other, until the user stops it. */
  async #say(messages: MessageModel[]) {
    this.#waiting = messages
    for (let next = messages.shift(); next; next = messages.shift()) {
      // Nobody wants to hear the rest later.
      if (!(await this.#sayOne(next))) messages.length = 0
    }
  }

  /** Returns whether it was heard to its end. */
  async #sayOne(message: MessageModel): Promise<boolean> {
    const { client_msg_id: id } = message
    const startTime = Date.now()
    const text = messageText(message)
    // The text and the narration setting belong to the key, so a changed text or setting leads to
    // a new sound rather than an outdated one.
    const key = JSON.stringify([id, text, userManager.user.chatConfig.audioNarration])
    const kept = this.#sounds.get(key)
    this.begin(id)
    try {
      return await this.player.play(
        async signal => (kept ? new Response(kept) : speak(this.#chat.bot, text, id, signal)),
        {
          onWhole: sound => {
            this.#keep(key, sound)
            // A kept sound went through the payment below when it was generated, so a replay
            // neither asks for it again nor counts as another request.
            if (kept) return
            this.#chat.track('MessageGenerateAudio', {
              ...{ message_id: id, word_count: text.length, msg_type: unlockType },
              cost_time: ((Date.now() - startTime) / 1000).toFixed(2),
              current_mode: this.#chat.bot.messageMode,
            })
            void this.#pay(id)
            void this.#playOn()
          },
        },
      )
    } catch (error) {
      this.#chat.track('GenerateAudioErr', { error: String(error), from: 'generate_message_audio' })
      const reason = this.#canPay ? 'playVoiceFailed' : 'notEnoughGems'
      toast.error(t(userManager.isOffline ? 'noInternetConnectionRetry' : reason))
      return false
    }
  }

  get #canPay(): boolean {
    return userManager.quota.remaining.voiceMessageSeconds > 0 || userManager.user.gems > 0
  }

  async #playOn() {
    const { autoTextToVoice } = userManager.user.chatConfig
    // The count rises only while automatic playing is off and the user hasn't been told about it.
    // Requests 1 and 2 return here, 3 goes on, and 4 returns again because the comparison is for
    // equality.
    if (autoTextToVoice || knowsAutoPlay.get() || ++this.#askedCount !== manyAsked) return
    // The flag below is set only after the setting was saved.
    if (!(await saveChatConfig({ autoTextToVoice: true })).result) return
    void knowsAutoPlay.set(true)
    this.#chat.track('AutoplayTipShow')
    tellAutoPlay()
  }

  #keep(key: string, sound: Blob) {
    // A Map keeps insertion order, and setting an existing key wouldn't move it. Deleting first
    // puts the sound last, so the first key is the one unused for longest; an 11th sound pushes it
    // out.
    this.#sounds.delete(key)
    this.#sounds.set(key, sound)
    const [oldest] = this.#sounds.keys()
    if (this.#sounds.size > mostKept) this.#sounds.delete(oldest!)
  }

  /** Only once the message is heard and complete, so that nobody pays for silence. */
  async #pay(msgId: string) {
    const { quota, user } = userManager
    // Noted before the request, as the quota is updated from the answer below.
    const wasFree = quota.remaining.voiceMessageSeconds > 0
    const payment = { msgId, payByGems: !wasFree, resetTimes: 0, unlockType, from: 'chat_page' }
    const { result, data } = await ask(payForVoice, { botId: this.#chat.id, ...payment })
    if (!result) return
    const { freeSeconds, user: paying } = data
    if (freeSeconds !== null) quota.hear(freeSeconds)
    if (paying) userManager.updateUser({ gems: paying.gems })
    const cost = paying ? user.gems - paying.gems : 0
    if (cost > 0) {
      track('GemsPaidSuccess', { unlock_type: unlockType, cost, ...botEventParams(this.#chat.bot) })
      // Another message may have begun during the request, and its cost must not be overwritten.
      if (this.messageId === msgId) this.paid(cost)
    }
    // True only for the payment that used up the last free seconds: some were left before, 0 are
    // left after.
    if (wasFree && freeSeconds === 0) {
      this.#chat.track('VoiceMessageChargeShow')
      void showVoiceCharge()
    }
  }
}
