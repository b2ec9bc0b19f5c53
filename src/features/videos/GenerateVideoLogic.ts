/*
 * Turns a picture of a character into a film. The user's choices land in `url`, `styleId` or
 * `prompt`, `ownUrl` and `length`; `#wish` makes a request of them, or null if something is
 * lacking, and `#prepare` checks the closeness, remembers the style and joins two pictures where
 * the style needs it. The `DrawingOrder` made in the constructor gets both as callbacks and holds
 * the task, on which `made` and `isSending` depend. `send` then passes on the rating, offers the
 * film as a moment and puts it into the chat, in that order.
 */
import { makeAutoObservable, observableRef, reaction } from 'mobx'
import { ask } from '../../api'
import { characters, firstPhotos, openBot, reportPicture, selfiesOf } from '../../characters'
import { map, text } from '../../common/record'
import { track } from '../../common/track'
import { addMoment, listFilmStyles, rateFilm } from '../../contract'
import { DrawingOrder, film, isCloseEnough, knowsFilms, refusalOf } from '../../generation'
import { t } from '../../i18n'
import { chosenPictures } from '../../messaging'
import { botEventParams, chatIdOf, isMine, pictureAt, type UserModel, type VideoStyleModel } from '../../models'
import { closePage } from '../../navigation'
import { hasShareSheet } from '../../platform/files'
import { onReconnect, selfieData } from '../../session'
import { storedPerUser } from '../../storage'
import {
  askForPicture,
  askForRating,
  busy,
  confirm,
  mostStars,
  type Rating,
  saveMedia,
  showMoreOptions,
  toast,
} from '../../ui'
import { FilmLength } from './FilmLength'
import { joinPictures } from './joinPictures'

interface GenerateVideoArgs {
  bot: UserModel
  /** The place where the user asked for it, by its name in events. */
  from: string
  /** The picture that shall come alive. Without it, the user chooses one. */
  url?: string
}
declare module '../../navigation' {
  interface Routes {
    '/generateVideo': GenerateVideoArgs
  }
}

/**
 * Asked for before locked and unsuitable photos are sorted out, so fewer may be offered. Selfies
 * come on top of it.
 */
const mostPictures = 12
/** By the art style of the character. */
const lastStyles = storedPerUser('VIDEO_SELECTED_STYLE', map(text()))

/** Has a picture of a character come alive, in a style or as the user says. */
export class GenerateVideoLogic {
  /**
   * The picture that was chosen, never the joined one. It is empty if no suitable picture is left,
   * and then there is no wish.
   */
  url: string
  /** To choose from. */
  pictures: readonly string[] = []
  styles: readonly VideoStyleModel[] = []
  hasFailed = false
  /**
   * Empty for no style. It can also name one that isn't in `styles`, while these load or if the
   * remembered one is not among them; `style` is undefined then.
   */
  styleId: string
  prompt = ''
  /** A photo of the user, for films in which they stand beside the character. */
  ownUrl = ''
  /** How the user likes the film. */
  rating: Rating | null = null
  readonly length = new FilmLength()
  readonly order
  /** Two pictures that have become one, and its address. */
  #joined = { of: '', url: '' }
  /** The film that was offered to everybody. */
  #offered = ''
  /**
   * The character as it was on opening. Its id doesn't change, so that is read from here; for the
   * rest, `bot` looks for a newer state.
   */
  readonly #bot: UserModel
  readonly #from: string
  readonly #gone: AbortSignal
  /** The ids of the styles that have come into view, and of those that were tapped. */
  readonly #seen = new Set<string>()
  readonly #clicked = new Set<string>()

  constructor({ bot, from, url = '' }: GenerateVideoArgs, gone: AbortSignal) {
    this.#bot = bot
    this.#from = from
    this.#gone = gone
    this.url = url || bot.backgroundUrl
    this.styleId = lastStyles.get()[bot.style] ?? ''
    // `length` makes itself observable, and neither it nor `order` is ever replaced, so both are
    // left out. MobX doesn't see the `#` fields, so a change to `#joined` or `#offered` updates
    // nothing on the page.
    makeAutoObservable(
      this,
      { pictures: observableRef, styles: observableRef, rating: observableRef, length: false, order: false },
      { autoBind: true },
    )
    // Functions rather than values, because the choices change after the order has been made.
    const plan = { kind: film, subject: bot.userId, wish: () => this.#wish, before: () => this.#prepare() }
    this.order = new DrawingOrder(plan, gone)
    // A task that is already there brings back what it was asked with. An address given on opening
    // still wins, then the picture chosen for the task, then the background. It has to be
    // `chosenUrl`, since the wish's `url` may be two joined pictures.
    if (this.order.task) {
      const { prompt, styleId, chosenUrl } = film.wish.read(this.order.task.wish)
      this.prompt = prompt
      this.styleId = styleId
      this.url = url || chosenUrl || this.url
    }
    this.offer([this.url, bot.backgroundUrl])
    track('VideoButtonClick', { ...botEventParams(bot), from, videoType: 'video' })
    void knowsFilms.set(true)
    void selfieData().load()
    // Runs at once and then whenever a task comes or goes, so the event tells which of the two
    // views the user has before them.
    reaction(
      () => this.order.task !== undefined,
      isBegun => track(isBegun ? 'VideoLoadingShow' : 'VideoStyleShow', this.#about),
      { fireImmediately: true, signal: gone },
    )
    // Styles seen and tapped are gathered while the page is open and reported together when it
    // closes.
    gone.addEventListener('abort', () =>
      track('VideoStyleStats', { ...botEventParams(bot), impression: [...this.#seen], click: [...this.#clicked] }),
    )
    void this.#findPictures()
    void this.findStyles()
    onReconnect(() => this.hasFailed && void this.findStyles(), gone)
  }

  /**
   * The character from the shared store, if it is there, so that changes made elsewhere show up
   * here.
   */
  get bot(): UserModel {
    return characters().get(this.#bot.userId) ?? this.#bot
  }

  /** The address of the finished film. */
  get made(): string {
    return this.order.made[0] ?? ''
  }

  get isSending(): boolean {
    return this.order.task !== undefined && chosenPictures().of(this.order.task.taskId) !== undefined
  }

  /**
   * Looked up on each change of the list or the choice, so a remembered style takes effect as soon
   * as the styles have arrived.
   */
  get style(): VideoStyleModel | undefined {
    return this.styles.find(({ styleId }) => styleId === this.styleId)
  }

  choosePicture(url: string) {
    this.url = url
  }

  /** Has a picture of the user's own come alive. */
  async bringPicture() {
    const url = await askForPicture('cover')
    if (!url) return
    this.offer([url])
    this.choosePicture(url)
  }

  /**
   * Without a new photo, the one chosen before stays.
   */
  async bringOwnPhoto() {
    track('VideoUploadPhotoClick', botEventParams(this.bot))
    const url = await askForPicture('cover')
    if (url) this.standBeside(url)
  }

  standBeside(ownUrl: string) {
    this.ownUrl = ownUrl
  }

  noteSeen({ styleId }: VideoStyleModel) {
    this.#seen.add(styleId)
  }

  /** Whoever writes what happens doesn't need a style, and the other way round. */
  toggleStyle({ styleId, name }: VideoStyleModel) {
    // A tap on the chosen style takes it back. `#clicked` notes either tap, but the event is for
    // choosing. What was written is cleared in both cases.
    const isNew = styleId !== this.styleId
    this.#clicked.add(styleId)
    if (isNew) track('VideoStyleClick', { ...botEventParams(this.bot), from: this.#from, style_id: styleId, name })
    this.styleId = isNew ? styleId : ''
    this.prompt = ''
  }

  /**
   * Emptying the text doesn't bring back the style that writing has dropped.
   */
  write(prompt: string) {
    this.prompt = prompt
    if (prompt) this.styleId = ''
  }

  /** Few stars need a reason. */
  async rate(stars: number) {
    // The stars are set before the user is asked for reasons, so they show at once and stay if no
    // reasons come. With all the stars, `rating` is false and nobody is asked.
    this.setRating({ stars, text: '', reasons: [] })
    const rating = stars < mostStars && (await askForRating('StarContentRateBottomSheet', 'video', stars))
    if (rating) this.setRating(rating)
  }

  setRating(rating: Rating | null) {
    this.rating = rating
  }

  startOver() {
    track('VideoRegenerateClick', this.#about)
    return this.order.startOver()
  }

  /**
   * The first entry is named after what the device can do, but `saveMedia` handles both cases.
   */
  showMore() {
    const made = pictureAt(this.made, { isVideo: true })
    return showMoreOptions({
      [hasShareSheet() ? 'share' : 'save']: () => saveMedia(made, { bot: this.bot, from: 'generate_video' }),
      report: () => reportPicture(this.bot, made, 'generate_video'),
    })
  }

  /** Puts the film into the chat. */
  async send() {
    // Needs a finished task. The question about the moment is awaited first, because it belongs to
    // this page, which closes once the film has been sent. If sending fails, the page stays open
    // for another try.
    const { bot, rating } = this
    const { taskId } = this.order.task!
    track('VideoSelectClick', this.#about)
    if (rating) {
      const { text: content, stars: score, reasons } = rating
      track('GenVideoStarComment', { ...this.#about, score, feedback: content !== '' })
      void ask(rateFilm, { videoId: taskId, content, score, reasons: [...reasons] })
    }
    await this.#offerMoment(taskId)
    const choice = { taskId, botId: bot.userId, chatId: chatIdOf(bot), urls: [this.made], source: 'film' }
    if (!(await busy(chosenPictures().send(choice)))) return
    closePage(this.#gone)
    await openBot(bot, 'generate_video')
  }

  get #about() {
    return { ...botEventParams(this.bot), from: this.#from, style_id: this.styleId }
  }

  /** Everybody can see a film of one's own character. */
  async #offerMoment(videoId: string) {
    const { bot, made: url } = this
    // Noted before the question is asked, so each film is offered once, whatever the answer.
    // Another try at sending doesn't ask again, while a new film has another task id and does.
    if (!isMine(bot) || this.#offered === videoId) return
    this.#offered = videoId
    track('AddToMomentDialogShow', botEventParams(bot))
    const isWanted = await confirm({
      name: 'AddVideoToMomentDialog',
      title: t('addToMomentQuestion'),
      text: t('addVideoToMoment'),
      confirm: t('add'),
      cancel: t('skip'),
    })
    track(isWanted ? 'AddToMomentClick' : 'AddToMomentSkipClick', botEventParams(bot))
    if (!isWanted) return
    const { result, errorMsg } = await busy(ask(addMoment, { botId: bot.userId, url, videoId }))
    if (result) toast.success(t('addedToMoment'))
    else toast.refused(errorMsg)
  }

  /**
   * Photos fall into three groups. Those that are unlocked and can be filmed are offered, and
   * those that can't be filmed are taken out. Locked ones that could be filmed are neither added
   * nor removed. Offering comes first so that `leaveOut` has something to fall back on.
   */
  async #findPictures() {
    const { userId: botId } = this.#bot
    const signal = this.#gone
    const [photos, selfies] = await Promise.all([firstPhotos(botId, mostPictures, signal), selfiesOf(botId, signal)])
    const free = photos.filter(({ locked, generateVideo }) => !locked && generateVideo)
    this.offer([...selfies, ...free.map(({ url }) => url)])
    this.leaveOut(photos.filter(({ generateVideo }) => !generateVideo).map(({ url }) => url))
  }

  /** These can't come alive. */
  leaveOut(urls: readonly string[]) {
    // The list must be filtered before a replacement is taken from it. If the chosen picture was
    // among those left out, the first remaining one takes its place, or none if the list is empty,
    // and the user is told.
    this.pictures = this.pictures.filter(url => !urls.includes(url))
    if (!urls.includes(this.url)) return
    this.choosePicture(this.pictures[0] ?? '')
    toast.warn(t('videoUnavailableForImage'))
  }

  offer(urls: readonly string[]) {
    // A set keeps the first of equal addresses, so known pictures hold their place and new ones go
    // to the end: a and b, offered b and c, become a, b, c.
    this.pictures = [...new Set([...this.pictures, ...urls])]
  }

  /**
   * Showing an empty list first also clears `hasFailed`, so the error goes away while another try
   * is running. The lengths are loaded alongside, without being waited for.
   */
  async findStyles() {
    this.show([])
    void this.length.load(this.#gone)
    const { result, data } = await ask(listFilmStyles, { modelId: null }, { signal: this.#gone })
    this.show(data.list, !result)
  }

  show(styles: readonly VideoStyleModel[], hasFailed = false) {
    this.styles = styles
    this.hasFailed = hasFailed
  }

  /**
   * Tells whether all is ready for the order. The closeness check comes first: if it fails,
   * nothing is tracked or remembered and the rating stays. The rating is cleared afterwards
   * because it belongs to the film before.
   */
  async #prepare(): Promise<boolean> {
    if (!(await isCloseEnough(this.bot, 'video_generate'))) return false
    const { style } = this
    const { duration, withAudio } = this.length.chosen
    track('VideoGenerateClick', {
      ...{ ...botEventParams(this.bot), from: this.#from, style_id: style?.styleId ?? '' },
      ...{ selected_model_duration: `${duration}s`, audio: withAudio ? 'on' : 'off' },
    })
    // Kept apart for each art style, so a choice for one kind of character leaves those for the
    // others as they were. If the user wrote a text instead, an empty style is remembered.
    void lastStyles.set({ ...lastStyles.get(), [this.bot.style]: style?.styleId ?? '' })
    this.setRating(null)
    return !style?.needStitch || this.#join()
  }

  /** The service only knows how to film one picture. */
  async #join(): Promise<boolean> {
    // Both addresses together identify the joined picture, photo first. The same pair is uploaded
    // once, and a change to either makes a new key and a new upload. Just the last pair is
    // remembered, and a failed join leaves it untouched.
    const { url, ownUrl } = this
    const of = `${ownUrl} ${url}`
    if (this.#joined.of === of) return true
    const joined = await joinPictures([ownUrl, url])
    if (joined) this.#joined = { of, url: joined }
    return joined !== undefined
  }

  /**
   * Null without a picture, without both text and style, without the user's photo if the style
   * needs one, or if the text is refused. Text of nothing but spaces counts as none.
   */
  get #wish() {
    const { style, ownUrl, length } = this
    const prompt = this.prompt.trim()
    const isPair = style?.needStitch === true
    if (!this.url || (!prompt && !style) || (isPair && !ownUrl) || refusalOf(prompt)) return null
    // The joined picture is used only if it was made from the present pair; until `#join` has run,
    // the address is that of the character's picture alone. Reading the wish before `#prepare`
    // therefore gives another address than reading it afterwards.
    const url = isPair && this.#joined.of === `${ownUrl} ${this.url}` ? this.#joined.url : this.url
    const about = { botId: this.#bot.userId, from: this.#from }
    return film.wish.make({
      ...about,
      url,
      chosenUrl: this.url,
      prompt,
      styleId: style?.styleId ?? '',
      ...length.chosen,
    })
  }
}
