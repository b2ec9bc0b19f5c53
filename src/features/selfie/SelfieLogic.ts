import { makeAutoObservable, observable, observableRef, reaction } from 'mobx'
import { ask } from '../../api'
import { addToAlbum, characters, openBot, tellPhotoProgress } from '../../characters'
import { text, whole } from '../../common/record'
import { someOf } from '../../common/someOf'
import { track } from '../../common/track'
import { sendFeedback } from '../../contract'
import {
  askForPictureModel,
  DrawingOrder,
  isCloseEnough,
  mayReplacePrompt,
  missingLevel,
  pictureModels,
  pictureStyles,
  refusalOf,
  selfie,
  showFirstPictureGuide,
} from '../../generation'
import { currentLocale, t, translated } from '../../i18n'
import { chosenPictures } from '../../messaging'
import {
  botEventParams,
  chatIdOf,
  type Gender,
  type ImgGeneratorBotStyleModel,
  localizedValue,
  type OutfitModel,
  type SelfieGenerateModel,
  type UserModel,
} from '../../models'
import { closePage } from '../../navigation'
import { appConfig, onReconnect, selfieData, userManager } from '../../session'
import { type Stored, stored, storedPerUser } from '../../storage'
import {
  askForRating,
  askForText,
  busy,
  confirm,
  mostStars,
  type Rating,
  showReportSheet,
  toast,
  usualReasons,
} from '../../ui'
import { watchNotice } from '../../wallet'

interface SelfieArgs {
  bot: UserModel
  /** The place where the user asked for it, by its name in events. */
  from: string
  /** The user liked a photo and wants another with other clothes. */
  isOutfitChange?: boolean
  /** The photos go into the character's album, not into the chat. */
  isForAlbum?: boolean
}
declare module '../../navigation' {
  interface Routes {
    '/selfie': SelfieArgs
  }
}

export const longestPrompt = 400
/** The service's code for what a photo can show. */
const photoIdea = 3
/** How often users have been asked what photos shall show. */
const timesAsked = stored('SELFIE_PROMPT_PAGE_SHOW_TIMES', whole())

/** Asks a character for photos that show what the user describes. Those that the user chooses arrive in the chat. */
export class SelfieLogic {
  prompt: string
  model: SelfieGenerateModel | undefined = undefined
  /** How the user likes the photos, by their addresses. */
  readonly ratings = observable.map<string, Rating>({}, { deep: false })
  readonly order
  readonly isOutfitChange: boolean
  readonly #bot: UserModel
  readonly #from: string
  readonly #isForAlbum: boolean
  readonly #gone: AbortSignal
  /** What the user has last asked this character for, and the ids of the clothes and the style. */
  readonly #last: Stored<string>
  readonly #lastOutfit: Stored<string>
  readonly #lastStyle: Stored<number>
  /** The ids of the clothes that have come into view, and of those that were tapped. */
  readonly #seen = new Set<string>()
  readonly #clicked = new Set<string>()
  /** The last words that we have written for the user. */
  #written = ''
  /** The user was asked why a photo has few stars. */
  #wasAsked = false
  /** Stands for a notice that was watched, until the service has given something for it. */
  #watched = ''

  constructor({ bot, from, isOutfitChange = false, isForAlbum = false }: SelfieArgs, gone: AbortSignal) {
    this.isOutfitChange = isOutfitChange
    this.#isForAlbum = isForAlbum
    this.#bot = bot
    this.#from = from
    this.#gone = gone
    this.#last = storedPerUser(`SELFIE_PROMPT_EDITED_${bot.userId}`, text())
    this.#lastOutfit = storedPerUser(`SELFIE_OUTFIT_SELECTED_${bot.userId}`, text())
    this.#lastStyle = storedPerUser(`SELFIE_CHOOSE_STYLE_${bot.userId}`, whole())
    this.prompt = isOutfitChange ? '' : this.#last.get()
    makeAutoObservable(this, { model: observableRef, order: false }, { autoBind: true })
    this.order = new DrawingOrder(
      {
        kind: selfie,
        subject: bot.userId,
        wish: () => this.#wish,
        before: async ({ from, imageStyle, outfitId, model }) => {
          if (!(await isCloseEnough(this.bot, 'selfie'))) return false
          const chosen = { outfit_id: outfitId ?? '', model_id: model?.modelId ?? '' }
          const use_auto_prompt = this.prompt !== '' && this.prompt === this.#written
          track('SelfieGenerateStart', { from, use_auto_prompt, style_list: imageStyle.map(String), ...chosen })
          return true
        },
      },
      gone,
    )
    // Whoever doesn't choose gets all of them, unless others are on their way.
    reaction(
      () => (this.order.isRunning ? '' : this.order.task?.taskId),
      taskId => taskId && this.order.choose(chosenPictures().of(taskId)?.urls ?? this.order.made),
      { fireImmediately: true, signal: gone },
    )
    const wasBegun = this.order.task !== undefined
    reaction(
      () => this.order.task !== undefined,
      isBegun => {
        const about = { ...botEventParams(this.bot), from }
        if (this.order.isRunning) track('SelfieLoadingShow', { from, model_id: this.chosenModel?.modelId ?? '' })
        if (isBegun) return track('SelfieSelectShow', { ...about, page_from: wasBegun ? 'chat_page' : 'generate' })
        void timesAsked.set(timesAsked.get() + 1)
        track('SelfiePromptShow', { ...about, times: timesAsked.get() })
      },
      { fireImmediately: true, signal: gone },
    )
    gone.addEventListener('abort', () =>
      track('OutfitStats', { ...botEventParams(bot), impression: [...this.#seen], click: [...this.#clicked] }),
    )
    // One of the free ones is used, or comes back.
    reaction(
      () => this.order.task?.taskId,
      () => void userManager.quota.refresh({ afterPending: true }),
      { fireImmediately: true, signal: gone },
    )
    void selfieData().load()
    const loadModels = () => void pictureModels().load(bot.style)
    loadModels()
    onReconnect(loadModels, gone)
    if (!missingLevel(bot, 'selfie') && !this.order.task) void showFirstPictureGuide('selfie', bot.gender, gone)
  }

  get bot(): UserModel {
    return characters().get(this.#bot.userId) ?? this.#bot
  }

  /** Whatever was begun stays meant for its place. */
  get isForAlbum(): boolean {
    const { task } = this.order
    return task ? selfie.wish.read(task.wish).isForAlbum : this.#isForAlbum
  }

  get refusal(): string | undefined {
    return refusalOf(this.prompt)
  }

  /** What the user can ask for: its name, and the words that the service understands. */
  get ideas(): readonly { name: string; text: string }[] {
    const ideas = appConfig().localizedShortcutConfigs.filter(({ type }) => type === photoIdea)
    return ideas.flatMap(({ localizedName, localizedText }) => {
      const text = localizedValue(localizedText, currentLocale())
      return text ? { name: translated(localizedValue(localizedName, currentLocale()) || text), text } : []
    })
  }

  /** The clothes that fit the character. */
  get outfits(): readonly OutfitModel[] {
    return selfieData().value.outfitList.filter(
      ({ gender, style }) => gender === this.bot.gender && style === this.bot.style,
    )
  }

  get outfit(): OutfitModel | null {
    return this.outfits.find(({ outfitId }) => outfitId === this.#lastOutfit.get()) ?? null
  }

  get style(): ImgGeneratorBotStyleModel | null {
    const { items } = pictureStyles().of(this.bot.gender as Gender)
    return items.find(({ id }) => id === this.#lastStyle.get()) ?? null
  }

  /** Who draws, if there is a choice. */
  get models(): readonly SelfieGenerateModel[] {
    return pictureModels().of(this.bot.style)
  }

  get chosenModel(): SelfieGenerateModel | undefined {
    return this.model ?? pictureModels().chosenFor(this.bot.userId, this.bot.style)
  }

  /** Models with a price of their own are never free. */
  get isFree(): boolean {
    return this.#mayBeFree && userManager.quota.remaining.selfieCount > 0
  }

  /** How often a notice can still earn free photos. 0 while there is no need. */
  get notices(): number {
    const isNeeded = this.#mayBeFree && !this.isFree && !missingLevel(this.bot, 'selfie')
    return isNeeded ? userManager.quota.ads.remainAdsSelfieCount : 0
  }

  get #mayBeFree(): boolean {
    return this.chosenModel?.freeModel !== false
  }

  /** The chosen photos are on their way to the chat. */
  get isSending(): boolean {
    return this.order.task !== undefined && chosenPictures().of(this.order.task.taskId) !== undefined
  }

  write(prompt: string) {
    this.prompt = prompt
    void this.#last.set(prompt)
  }

  addIdea(idea: string) {
    const before = this.prompt.trimEnd()
    const words = before ? `${before}, ${idea.charAt(0).toLowerCase()}${idea.slice(1)}` : idea
    if ([...words].length <= longestPrompt) this.write(words)
  }

  /** Writes something that the character can be shown doing. */
  async writeForMe() {
    const ideas = this.ideas.map(({ text }) => text)
    const isOwn = this.prompt.trim() !== '' && !ideas.includes(this.prompt)
    track('PromptGenerateClick', { text_input: this.prompt ? 'not_empty' : 'empty', from: 'selfie' })
    if (isOwn && !(await mayReplacePrompt())) return
    const others = ideas.filter(idea => idea !== this.prompt)
    this.#written = someOf(others, 1)[0] ?? this.prompt
    this.write(this.#written)
    track('PromptGenerateSuccess', botEventParams(this.bot))
  }

  toggleOutfit(outfit: OutfitModel) {
    const isNew = outfit.outfitId !== this.outfit?.outfitId
    this.#clicked.add(outfit.outfitId)
    if (isNew) track('SelfieOutfitClick', this.#about(outfit))
    void this.#lastOutfit.set(isNew ? outfit.outfitId : '')
  }

  noteSeen(outfit: OutfitModel) {
    if (this.#seen.has(outfit.outfitId)) return
    this.#seen.add(outfit.outfitId)
    track('SelfieOutfitShow', this.#about(outfit))
  }

  toggleStyle(style: ImgGeneratorBotStyleModel) {
    void this.#lastStyle.set(style.id === this.style?.id ? 0 : style.id)
  }

  /** Free photos for a short notice. */
  async earnFree() {
    track('WatchAdClick', { from: 'selfie' })
    if (!this.#watched) {
      const question = { title: t('moreFreePhotos'), text: t('noticesLeftToday', this.notices) }
      const isWanted = await confirm({ ...question, confirm: t('watchNotice') })
      if (!isWanted || !(await watchNotice('selfie'))) return
      this.#watched = crypto.randomUUID()
    }
    const refusal = await busy(userManager.quota.earnSelfie(this.#watched))
    if (refusal === null) this.#watched = ''
    else toast.refused(refusal)
  }

  async askForModel() {
    track('SelfieModelSelectClick', { from: 'selfie' })
    const model = await askForPictureModel(this.models, this.chosenModel)
    if (!model) return
    track('SelfieModelSelectSuccess', { from: 'selfie', model_id: model.modelId })
    this.chooseModel(model)
  }

  chooseModel(model: SelfieGenerateModel) {
    this.model = model
    pictureModels().choose(this.bot.userId, model)
  }

  chooseAll() {
    track('SelfieAllClick', { ...botEventParams(this.bot), from: this.#from })
    this.order.choose(this.order.made)
  }

  async rate(url: string, stars: number) {
    this.ratings.set(url, { stars, text: '', reasons: [] })
    if (stars === mostStars || this.#wasAsked) return
    this.#wasAsked = true
    const rating = await askForRating('SelfieFeedBackDialog', 'selfie', stars)
    if (rating) this.ratings.set(url, rating)
  }

  /** Puts the chosen photos into the chat. */
  async send() {
    const { bot, order } = this
    const { taskId } = order.task!
    const choice = { taskId, botId: bot.userId, chatId: chatIdOf(bot), urls: [...order.chosen], source: 'selfie' }
    this.#tellRatings()
    if (!(await busy(chosenPictures().send(choice)))) return
    track('SelfieSendSuccess', { ...botEventParams(bot), selfie_count: choice.urls.length })
    closePage(this.#gone)
    await openBot(bot, 'selfie')
  }

  /** Puts the chosen photos into the album of the user's own character. Those that are there stay there. */
  async keep() {
    const { bot, order } = this
    for (const url of order.chosen.toReversed()) {
      const { result, errorMsg } = await busy(addToAlbum(bot.userId, url))
      if (!result) return toast.refused(errorMsg, t('saveFailed'))
    }
    this.#tellRatings()
    order.finish()
    closePage(this.#gone)
    void tellPhotoProgress(bot.userId)
  }

  /** None of the photos is good enough. Whoever says why helps to make better ones. */
  sendNone() {
    const { bot, order } = this
    track('SelfieFeedbackDialogShow', botEventParams(bot))
    const question = { title: t('whyNoSelfies'), label: t('feedback'), placeholder: t('noSelfiesBecause'), value: '' }
    const rest = { maxLength: 300, lines: 6, action: t('send') }
    return askForText('noSelectSelfieFeedBack', { ...question, ...rest }, async content => {
      const about = { botId: bot.userId, taskId: order.task?.taskId ?? null }
      if (content) void ask(sendFeedback, { ...about, content, source: 'selfie_not_choose_pic', score: 0 })
      this.#tellRatings({ with_select: false, hasWords: content !== '' })
      order.finish()
      toast.success(t('thanksForFeedback'))
      closePage(this.#gone)
      return true
    })
  }

  /** Tells the service what is wrong with the photos. */
  report() {
    const { bot, order } = this
    return showReportSheet('AiGenerateReportBottomSheet', 'selfie', usualReasons, async (reasons, content) => {
      const about = { botId: bot.userId, taskId: order.task?.taskId ?? null }
      const { result } = await ask(sendFeedback, { ...about, content, reasons, source: 'selfie_report', score: 0 })
      return result
    })
  }

  /** There may be ratings of photos that weren't good enough, too. */
  #tellRatings({ with_select = true, hasWords = false } = {}) {
    const { bot, order, ratings } = this
    const rated = order.made.filter(url => ratings.has(url))
    for (const url of rated) {
      const { stars: score, text: content, reasons } = ratings.get(url)!
      const about = { source: 'selfie_rating', botId: bot.userId, taskId: order.task!.taskId, url }
      void ask(sendFeedback, { content, score, reasons: [...reasons], ...about })
    }
    if (rated.length || hasWords)
      track('SelfieFeedbackSuccess', { ...botEventParams(bot), with_select, from: this.#from })
  }

  #about({ outfitId: outfit_id, logName: outfit_name }: OutfitModel) {
    return { ...botEventParams(this.bot), from: this.#from, outfit_id, outfit_name }
  }

  get #wish() {
    const { bot, prompt, outfit, style, chosenModel, isFree, refusal } = this
    if (refusal) return null
    return selfie.wish.make({
      ...{ botId: bot.userId, from: this.#from, prompt: prompt.trim() },
      ...{ imageStyle: style ? [style.imageStyle] : [], outfitId: outfit?.outfitId ?? null },
      ...{ model: chosenModel ?? null, isFree, isForAlbum: this.#isForAlbum },
    })
  }
}
