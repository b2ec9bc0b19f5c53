/*
 * Gathers what a comic shall tell and how it shall look, and offers it as `request` as soon as
 * there is enough. The story comes either from messages of the chat or from a plot that the user
 * writes, depending on `mode`. Most choices are written to storage for the user as they are made,
 * and the constructor reads them back. Recent messages, styles and languages load in the
 * background, so the getters have fallbacks until they arrive. `ComicLogic` takes the request and
 * has the script written.
 */
import { makeAutoObservable, observableRef } from 'mobx'
import { code, map, text } from '../../../common/record'
import { trackWith } from '../../../common/track'
import { askForFacePhoto, askForPictureOf } from '../../../generation'
import { currentLocale, findLanguage, t } from '../../../i18n'
import { messages } from '../../../messages'
import {
  botEventParams,
  ComicColourType,
  ComicMode,
  type ComicRequestModel,
  type ComicStyleModel,
  canSelectMessageForShare,
  chatIdOf,
  isFromUser,
  type Language,
  type MessageModel,
  messageText,
  type UserModel,
} from '../../../models'
import { open } from '../../../navigation'
import { answerLanguages, onReconnect, supportedLanguages } from '../../../session'
import { type Stored, storedPerUser } from '../../../storage'
import { askForChoice } from '../../../ui'
import { comicStyles } from './comicStyles'

/**
 * These numbers are stored on the device, so changing them would change the meaning of a tab that
 * was saved earlier.
 */
export const ComicMemoryTab = { recentMemories: 0, selectMemories: 1 } as const
type ComicMemoryTab = (typeof ComicMemoryTab)[keyof typeof ComicMemoryTab]

/**
 * The keys of these choices name no character, so they carry over from one to the next. The plot,
 * the personas and the pictures have the character's id in their keys instead.
 */
const lastMode = storedPerUser('COMIC_SELECTED_MODE', code(ComicMode, ComicMode.memory))
const lastTab = storedPerUser('COMIC_MEMORY_TAB', code(ComicMemoryTab, ComicMemoryTab.recentMemories))
/** The code of a language. */
const lastLanguage = storedPerUser('COMIC_SELECTED_LANGUAGE', text())
const lastColour = storedPerUser('COMIC_SELECTED_COLOUR', code(ComicColourType, ComicColourType.colorful))
/** By the art style of the character. */
const lastStyles = storedPerUser('COMIC_SELECTED_STYLE', map(text()))

/** As many of the latest messages as make a story. */
const recentCount = 20
/** Below this, there is no story. */
const fewestChosen = 2

/** Who has a picture to follow. */
export type Side = 'user' | 'bot'

/** What the user wants a comic about, and how it shall look. */
export class ComicWish {
  mode = lastMode.get()
  memoryTab = lastTab.get()
  /** The latest messages of the chat, the oldest first. `null` until they are loaded. */
  recent: readonly MessageModel[] | null = null
  /**
   * Not stored, unlike the plot: it begins empty with each new wish.
   */
  chosen: readonly MessageModel[] = []
  plot: string
  /** How the user and the character look. */
  personas: Readonly<Record<Side, string>>
  colour = lastColour.get()
  /**
   * What the user chose, which may be empty or no longer on offer. `style` resolves it.
   */
  styleId: string
  readonly bot: UserModel
  /**
   * The stored twins of `plot` and `personas`. The fields are what the page shows; `write` and
   * `describe` update both.
   */
  readonly #plot: Stored<string>
  readonly #looks: Record<Side, Stored<string>>
  readonly #personas: Record<Side, Stored<string>>
  readonly #track
  readonly #edited = new Set<string>()
  readonly #gone: AbortSignal

  constructor(bot: UserModel, gone: AbortSignal) {
    this.bot = bot
    this.#gone = gone
    this.#track = trackWith(() => botEventParams(bot))
    this.#plot = storedPerUser(`COMIC_PROMPT_EDITED_${bot.userId}`, text())
    this.#looks = {
      user: storedPerUser(`COMIC_USER_REF_IMAGE_${bot.userId}`, text()),
      bot: storedPerUser(`COMIC_CHAR_REF_IMAGE_${bot.userId}`, text()),
    }
    this.#personas = {
      user: storedPerUser(`COMIC_USER_PERSONA_${bot.userId}`, text()),
      bot: storedPerUser(`COMIC_CHAR_PERSONA_${bot.userId}`, text()),
    }
    this.plot = this.#plot.get()
    this.personas = { user: this.#personas.user.get(), bot: this.#personas.bot.get() }
    // Looked up by the art style of the character, so characters drawn alike share the last
    // choice.
    this.styleId = lastStyles.get()[bot.style] ?? ''
    // With `observableRef` only a new value is noticed, not a change inside it. The lists and
    // `personas` must therefore be replaced, never altered in place.
    makeAutoObservable(
      this,
      { bot: false, recent: observableRef, chosen: observableRef, personas: observableRef },
      { autoBind: true },
    )
    void this.#load()
    // Runs now and again at each reconnect until the page is gone, so styles that failed to load
    // offline still arrive.
    const loadStyles = () => void comicStyles().load()
    loadStyles()
    onReconnect(loadStyles, gone)
    void supportedLanguages().load()
  }

  /** The messages that the comic tells. */
  get memories(): readonly MessageModel[] {
    // Messages that are not loaded yet count as none, which keeps `request` at `null` meanwhile.
    return this.memoryTab === ComicMemoryTab.recentMemories ? (this.recent ?? []) : this.chosen
  }

  get style(): ComicStyleModel | undefined {
    // Falls back to the first style when the chosen one is not in the list. It is `undefined`
    // while there are no styles at all, and `request` then sends an empty id.
    return comicStyles().all.find(({ styleId }) => styleId === this.styleId) ?? comicStyles().all[0]
  }

  /** In which the comic is written. */
  get language(): Language {
    // Read from storage each time instead of from a field, so `chooseLanguage` only has to store
    // the code. Until one is chosen, the language of the app counts.
    const code = lastLanguage.get() || currentLocale()
    return answerLanguages().find(({ languageCode }) => languageCode === code) ?? findLanguage(code)
  }

  get isRecent(): boolean {
    return this.memoryTab === ComicMemoryTab.recentMemories
  }

  /** `null` while something is missing. */
  get request(): Omit<ComicRequestModel, 'from'> | null {
    const isMemory = this.mode === ComicMode.memory
    // One recent message is enough, but of chosen ones it takes two. A plot must have more than
    // spaces.
    const isEnough = isMemory ? this.memories.length >= (this.isRecent ? 1 : fewestChosen) : this.plot.trim() !== ''
    if (!isEnough) return null
    // Only the source that fits the mode is filled: from the chat, `prompt` is empty; with an own
    // plot, `chatContent` is. What the user entered for the other mode stays in the wish but is
    // not sent.
    return {
      botId: this.bot.userId,
      mode: this.mode,
      prompt: isMemory ? '' : this.plot.trim(),
      chatContent: isMemory
        ? this.memories.map(message => ({
            messageId: message.client_msg_id,
            type: isFromUser(message) ? 'user' : 'bot',
            content: messageText(message),
          }))
        : [],
      userPersona: this.personas.user.trim(),
      botPersona: this.personas.bot.trim(),
      userRefImage: this.pictureOf('user'),
      charRefImage: this.pictureOf('bot'),
      color: this.colour,
      styleId: this.style?.styleId ?? '',
      lang: this.language.languageCode,
    }
  }

  chooseMode(mode: ComicMode) {
    this.mode = mode
    void lastMode.set(mode)
    this.#track('ComicModeSwitch', { mode })
  }

  chooseMemoryTab(tab: ComicMemoryTab) {
    this.memoryTab = tab
    void lastTab.set(tab)
    // Works because `recentMemories` is 0 and so falsy.
    this.#track('ComicMemoryTabSwitch', { tab: tab ? 'selectMemories' : 'recentMemories' })
  }

  async chooseMemories() {
    this.#track('ComicSelectMemoriesClick')
    const all = await messages().page(chatIdOf(this.bot), { limit: 200 })
    const ids = this.chosen.map(message => message.client_msg_id)
    const chosen = await open('/chatShare', { bot: this.bot, messages: all, chosen: ids, isForComic: true })
    // Leaving the page without a choice gives no array, and the earlier choice then stays.
    if (!Array.isArray(chosen)) return
    this.tell(chosen)
    this.#track('ComicSelectMemoriesSave', { count: chosen.length })
  }

  /**
   * An action of its own, because what follows an `await` in `chooseMemories` no longer runs
   * inside a MobX action.
   */
  tell(chosen: readonly MessageModel[]) {
    this.chosen = chosen
  }

  write(plot: string) {
    this.plot = plot
    void this.#plot.set(plot)
    this.#noteEdit('ComicPlotEdit')
  }

  describe(side: Side, look: string) {
    // Builds a new object, as `personas` is watched by reference only; the other side keeps its
    // text.
    this.personas = { ...this.personas, [side]: look }
    void this.#personas[side].set(look)
    this.#noteEdit('ComicPersonaEdit', side)
  }

  async chooseLanguage() {
    const all = answerLanguages()
    const names = all.map(({ languageI18n }, i) => [i, languageI18n] as const)
    const current = all.findIndex(({ languageCode }) => languageCode === this.language.languageCode)
    // The choices are indices into `all`. A closed sheet turns into -1, which finds nothing, so
    // the language stays. It has to be `??`, since 0 is the first language and not a missing
    // answer.
    const chosen = all[(await askForChoice('ComicLanguageBottomSheet', t('comicLanguage'), names, current)) ?? -1]
    if (!chosen) return
    void lastLanguage.set(chosen.languageCode)
    this.#track('ComicLanguageSelect', { language: chosen.languageCode })
  }

  chooseColour(colour: ComicColourType) {
    this.colour = colour
    void lastColour.set(colour)
    this.#track('ComicColorSelect', { type: nameOfColour(colour) })
  }

  chooseStyle({ styleId }: ComicStyleModel) {
    this.styleId = styleId
    // Spreads the stored map first, so the choices for other art styles survive.
    void lastStyles.set({ ...lastStyles.get(), [this.bot.style]: styleId })
    this.#track('ComicStyleSelect', { type: styleId })
  }

  /** The address of the picture that somebody shall look like. */
  pictureOf(side: Side): string {
    return this.#looks[side].get()
  }

  async bringPicture(side: Side) {
    const url = await (side === 'user' ? askForFacePhoto() : askForPictureOf(this.bot, this.#gone))
    if (!url) return
    // Awaited, so the event is sent only after the picture is stored.
    await this.#looks[side].set(url)
    this.#track(side === 'user' ? 'ComicUserRefImageUpload' : 'ComicCharRefImageUpload')
  }

  removePicture(side: Side) {
    void this.#looks[side].remove()
  }

  /** Once for each field. */
  #noteEdit(event: 'ComicPlotEdit' | 'ComicPersonaEdit', type?: Side) {
    // The key joins event and side, such as `ComicPersonaEdituser`, so the plot and each of the
    // two personas are told once per wish, however much is typed.
    if (this.#edited.has(event + type)) return
    this.#edited.add(event + type)
    if (type) this.#track('ComicPersonaEdit', { type })
    else this.#track('ComicPlotEdit')
  }

  async #load() {
    // Asks for 60 messages to get 20, because some cannot be selected. If 45 of them pass the
    // filter, the last 20 of those remain; if only 5 pass, it is those 5.
    const all = await messages().page(chatIdOf(this.bot), { limit: 3 * recentCount })
    this.#show(all.filter(message => canSelectMessageForShare(message, true)).slice(-recentCount))
  }

  /**
   * Set through a method for the same reason as in `tell`: `#load` has awaited by then.
   */
  #show(recent: readonly MessageModel[]) {
    this.recent = recent
  }
}

/** In events. */
export const nameOfColour = (colour: ComicColourType) => (colour === ComicColourType.colorful ? 'color' : 'black')
