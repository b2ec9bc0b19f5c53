import { makeAutoObservable, observableRef, reaction } from 'mobx'
import { characters, novels, openingRead } from '../../../characters'
import { currentAccount } from '../../../common/account'
import { log } from '../../../common/log'
import { whole } from '../../../common/record'
import { track } from '../../../common/track'
import { t } from '../../../i18n'
import { messages } from '../../../messages'
import {
  budget,
  chatEntered,
  chatHistory,
  chatRestarted,
  FreeMessages,
  isCry,
  outbox,
  reportServerEvent,
} from '../../../messaging'
import {
  botEventParams,
  botOfNovel,
  type MessageModel,
  MessageStatus,
  MessageType,
  messagesChanged,
  messageText,
  type NovelCharacter,
  type NovelChoice,
  type NovelDetailModel,
  newOutgoing,
  standingUrl,
  type UserModel,
} from '../../../models'
import { open } from '../../../navigation'
import { pause } from '../../../platform/network'
import { greetings, type RevealFrame, replies } from '../../../replies'
import { userManager } from '../../../session'
import { isDeviceFull, storedPerUser } from '../../../storage'
import { ChatPageTextFieldController, toast } from '../../../ui'
import { clock } from '../playback/clock'
import { isTelling, type Line, Playback, type Stage } from '../playback/Playback'
import { showOptions } from '../showOptions'
import { Roles } from './Roles'

declare module '../../../navigation' {
  interface Routes {
    /** `botId` is the character that stands for the novel. `from` names the place in events. */
    '/novelChat': { botId: string; from: string }
  }
}

const enterTimes = (botId: string) => storedPerUser(`CHAT_PAGE_ENTER_TIMES_${botId}`, whole())

/** More than the lines between two answers. What is older is in the history. */
const recently = 200
/** In milliseconds. */
const retryAfter = 5000

/** Reads a novel: wires the playback to the messages, and the reader's answers to the service. */
export class NovelChatLogic {
  readonly botId: string
  readonly field = new ChatPageTextFieldController()
  readonly roles: Roles
  readonly freeMessages: FreeMessages
  stage: Stage
  /** The visible part of the current line. Null once all of it is there. */
  frame: RevealFrame | null = null
  /** The story can't be read from the device, or the novel can't be loaded. */
  hasFailed = false
  /** The reader holds the page to see only the picture. */
  isAlone = false
  readonly #playback: Playback
  readonly #gone: AbortSignal
  readonly #offered = new Set<string>()
  /** When the reader went on from the opening, to measure how long the first line takes. */
  #begun = 0

  constructor({ botId }: { botId: string; from: string }, gone: AbortSignal) {
    this.botId = botId
    this.#gone = gone
    this.#playback = new Playback(
      clock,
      {
        opening: () => (openingRead(this.#novelId).get() ? '' : (this.novel?.openingScene.trim() ?? '')),
        hasRoles: () => this.novel?.enableCustomPersona === true,
      },
      {
        changed: this.#show,
        drawn: frame => this.setFrame(frame),
        read: message => void chatHistory().markRead(botId, [message.client_msg_id]),
        openingRead: this.#openingRead,
      },
    )
    this.stage = this.#playback.stage
    this.roles = new Roles(
      () => this.novel,
      () => this.#playback.begin(),
    )
    this.freeMessages = new FreeMessages(gone, () =>
      track('CountdownDialogShow', {
        ...botEventParams(this.bot),
        original_bot_id: botId,
        chat_bot_id: botId,
        is_history: false,
      }),
    )
    makeAutoObservable(
      this,
      { botId: false, field: false, stage: observableRef, frame: observableRef },
      { autoBind: true },
    )
    messagesChanged.on(changed => this.#playback.hear(changed.filter(message => message.bot_id === botId)), gone)
    chatRestarted.on(id => id === botId && this.#beginAnew(), gone)
    reaction(
      () => replies().of(botId)?.messages ?? [],
      coming => this.#playback.follow(coming),
      { signal: gone },
    )
    gone.addEventListener('abort', () => this.#playback.end())
    void this.load()
    void this.#enter().catch(error => {
      if (!gone.aborted) throw error
    })
  }

  get novel(): NovelDetailModel | undefined {
    return novels().get(this.#novelId)
  }

  /** As everything that concerns chats knows the novel. */
  get bot(): UserModel {
    const { novel } = this
    return (
      characters().get(this.botId) ?? (novel ? botOfNovel(novel) : characters().receive([{ userId: this.botId }])[0]!)
    )
  }

  /** The name of whoever says the line, if it isn't told. */
  get speaker(): string | undefined {
    return this.#castOf(this.stage.line)?.name
  }

  /** The picture of whoever stands there. */
  get standing(): string {
    const { spoken } = this.stage
    const person = this.#castOf(spoken)
    return person ? standingUrl(person, spoken?.mood) : ''
  }

  /** Who the reader is in this novel. */
  get readerName(): string {
    return this.roles.current?.name || this.novel?.userRole?.name || t('you')
  }

  get hasOptions(): boolean {
    return showOptions.get() && !this.field.hasFocus
  }

  /** There is a picture worth looking at. */
  get canBeAlone(): boolean {
    const { phase } = this.stage
    return !this.field.hasFocus && !['pageLoading', 'opening', 'identitySelection', 'restarting'].includes(phase)
  }

  get canSend(): boolean {
    return this.stage.phase === 'choices' && this.field.canBeSent
  }

  async load() {
    this.setFailed(false)
    try {
      if (!this.novel) await characters().find(this.botId)
      else void characters().find(this.botId)
      if (!this.novel) throw new Error(`no novel for ${this.botId}`)
      const said = await messages().page(this.botId, { limit: recently })
      if (!this.#gone.aborted) this.#playback.load(said)
    } catch (error) {
      if (this.#gone.aborted) return
      log.warning('Load novel failed', 'NOVEL_CHAT', error)
      this.setFailed(true)
    }
  }

  setFailed(hasFailed: boolean) {
    this.hasFailed = hasFailed
  }

  setFrame(frame: RevealFrame | null) {
    this.frame = frame
  }

  setAlone(isAlone: boolean) {
    this.isAlone = isAlone
  }

  /** The reader wants to go on. */
  tap() {
    if (this.field.hasFocus) return this.field.field?.blur()
    if (this.stage.phase === 'loading') return this.#askAgain()
    this.#playback.tap()
  }

  async choose({ msgId, content }: NovelChoice, position: number) {
    track('NovelOptionClick', { novel_id: this.#novelId, option_id: msgId, option_position: position })
    await this.#say(content)
  }

  /** Lets the reader say something like it. */
  edit({ content }: NovelChoice) {
    this.field.setText(content)
    this.field.field?.focus()
  }

  async sayOwn() {
    const { text } = this.field
    if (!this.canSend) return
    track('NovelFreeInputSubmit', { novel_id: this.#novelId })
    this.field.field?.blur()
    if (await this.#say(text)) this.field.sent(text)
  }

  openSettings() {
    void open('/novelSetting', { botId: this.botId })
  }

  #castOf(line: Line | null): NovelCharacter | undefined {
    return this.novel?.characters.find(({ characterId }) => characterId === line?.who)
  }

  get #novelId(): string {
    return characters().get(this.botId)?.novelId ?? ''
  }

  /** Returns whether the answer is on its way. It then waits for a connection, if there is none. */
  async #say(text: string): Promise<boolean> {
    if (this.stage.phase !== 'choices') return false
    this.#playback.setSending(true)
    try {
      if (budget().free <= 0 && !(await isCry(this.botId, text))) {
        toast.warn(t('noFreeMessagesLeft'))
        return false
      }
      const [answer] = await messages().save([await this.#answerWith(text.trim())])
      this.#playback.hear([answer!])
      void this.#send(answer!, text)
      return true
    } catch (error) {
      if (this.#gone.aborted) return false
      log.error('the device keeps no answers', 'NOVEL_CHAT', error)
      toast.error(t(isDeviceFull() ? 'deviceFull' : 'messageSendingFailed'))
      return false
    } finally {
      this.#playback.setSending(false)
    }
  }

  /** An answer that failed is said again, so that it is told and counted only once. */
  async #answerWith(text: string): Promise<MessageModel> {
    const [last] = (await messages().page(this.botId, { limit: 1 })).filter(
      message => message.status === MessageStatus.failed && messageText(message) === text,
    )
    return last ? { ...last, status: MessageStatus.sending } : newOutgoing(this.botId, MessageType.text, text)
  }

  async #send(answer: MessageModel, text: string) {
    const { status } = await outbox().send(answer)
    if (status !== MessageStatus.failed || this.#gone.aborted) return
    // The choices are there again, and so is what the reader has written.
    if (!this.stage.choices.some(({ content }) => content === text) && !this.field.text) this.field.setText(text)
    if (!userManager.quota.hasRunOut) toast.error(t('messageSendingFailed'))
  }

  /** Nothing has followed the last answer, or the first lines never came. */
  #askAgain() {
    const { unanswered } = this.#playback
    if (replies().isGenerating(this.botId) || outbox().isBusy(this.botId)) return
    if (unanswered) void outbox().send(unanswered)
    else void greetings().greet(this.botId)
  }

  readonly #show = (stage: Stage) => {
    this.setStage(stage)
    const novel_id = this.#novelId
    if (this.#begun && isTelling(stage.phase)) {
      track('NovelFirstSentenceShow', { novel_id, duration_ms: Math.round(performance.now() - this.#begun) })
      this.#begun = 0
    }
    const [first] = stage.choices
    if (!first || !showOptions.get() || this.#offered.has(first.msgId)) return
    this.#offered.add(first.msgId)
    track('NovelOptionsShow', { novel_id, option_count: stage.choices.length })
  }

  setStage(stage: Stage) {
    this.stage = stage
  }

  readonly #openingRead = () => {
    track('NovelOpeningContinueClick', { novel_id: this.#novelId })
    this.#begun = performance.now()
    void openingRead(this.#novelId).set(true)
  }

  #beginAnew() {
    this.#playback.restart()
    this.#playback.load([])
  }

  /** The first lines are told to whoever is there. */
  async #enter() {
    const times = enterTimes(this.botId)
    const isFirst = times.get() === 0
    void times.set(times.get() + 1)
    // If only this device doesn't know the story so far, it must not begin again.
    await chatHistory()
      .refresh(this.botId)
      .catch(() => {})
    const event = isFirst ? 'firstEnterChatPage' : 'enterChatPage'
    while (!(await reportServerEvent(currentAccount(), event, this.botId))) await pause(retryAfter, this.#gone)
    if (this.#gone.aborted) return
    chatEntered.emit(this.botId)
    await greetings().greet(this.botId)
  }
}
