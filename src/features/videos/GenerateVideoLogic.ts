import { makeAutoObservable, observableRef } from 'mobx'
import { ask } from '../../api'
import { characters, firstPhotos, openBot, reportPicture } from '../../characters'
import { track } from '../../common/track'
import { addMoment, listFilmStyles, listSelfies, rateFilm } from '../../contract'
import { DrawingOrder, film } from '../../generation'
import { t } from '../../i18n'
import { chosenPictures } from '../../messaging'
import { botEventParams, chatIdOf, isMine, pictureAt, type UserModel, type VideoStyleModel } from '../../models'
import { closePage } from '../../navigation'
import { hasShareSheet } from '../../platform/files'
import { busy, confirm, saveMedia, showMoreOptions } from '../../ui'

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

const mostPictures = 12

/** Has a picture of a character come alive, in a style or as the user says. */
export class GenerateVideoLogic {
  url: string
  /** To choose from. */
  pictures: readonly string[]
  styles: readonly VideoStyleModel[] = []
  style: VideoStyleModel | null = null
  prompt = ''
  /** How the user likes the film. */
  stars = 0
  readonly order
  readonly #bot: UserModel
  readonly #from: string
  readonly #gone: AbortSignal

  constructor({ bot, from, url = '' }: GenerateVideoArgs, gone: AbortSignal) {
    this.#bot = bot
    this.#from = from
    this.#gone = gone
    this.url = url || bot.backgroundUrl
    this.pictures = [...new Set([this.url, bot.backgroundUrl])]
    const refs = { pictures: observableRef, styles: observableRef, style: observableRef }
    makeAutoObservable(this, { ...refs, order: false }, { autoBind: true })
    this.order = new DrawingOrder({ kind: film, subject: bot.userId, wish: () => this.#wish }, gone)
    track('VideoButtonClick', { ...botEventParams(bot), from, videoType: 'video' })
    void this.#findPictures()
    void this.#findStyles()
  }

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

  choosePicture(url: string) {
    this.url = url
  }

  /** Whoever writes what happens doesn't need a style, and the other way round. */
  toggleStyle(style: VideoStyleModel) {
    this.style = style.styleId === this.style?.styleId ? null : style
    this.prompt = ''
  }

  write(prompt: string) {
    this.prompt = prompt
    if (prompt) this.style = null
  }

  rate(stars: number) {
    this.stars = stars
  }

  showMore() {
    const made = pictureAt(this.made, { isVideo: true })
    return showMoreOptions({
      [hasShareSheet() ? 'share' : 'save']: () => saveMedia(made),
      report: () => reportPicture(this.bot, made, 'generate_video'),
    })
  }

  /** Puts the film into the chat. */
  async send() {
    const { bot, stars } = this
    const { taskId } = this.order.task!
    if (stars) void ask(rateFilm, { videoId: taskId, content: '', score: stars, reasons: [] })
    await this.#offerMoment(taskId)
    const choice = { taskId, botId: bot.userId, chatId: chatIdOf(bot), urls: [this.made], source: 'film' }
    if (!(await busy(chosenPictures().send(choice)))) return
    closePage(this.#gone)
    await openBot(bot, 'generate_video')
  }

  /** A film of one's own character's main picture can be seen by everybody. */
  async #offerMoment(videoId: string) {
    const { bot, made: url } = this
    const { url: picture } = film.wish.read(this.order.task!.wish)
    if (!isMine(bot) || picture !== bot.backgroundUrl) return
    const isWanted = await confirm({
      name: 'AddVideoToMomentDialog',
      title: t('addToMomentQuestion'),
      text: t('addVideoToMoment'),
      confirm: t('add'),
      cancel: t('skip'),
    })
    if (isWanted) await busy(ask(addMoment, { botId: bot.userId, url, videoId }))
  }

  async #findPictures() {
    const { userId: botId } = this.#bot
    const signal = this.#gone
    const [photos, selfies] = await Promise.all([
      firstPhotos(botId, mostPictures, signal),
      ask(listSelfies, { botId, source: 'selfie', cursor: 0 }, { signal }),
    ])
    const free = photos.filter(({ locked, generateVideo }) => !locked && generateVideo)
    this.offer([...selfies.data.imgs.filter(({ locked }) => !locked), ...free].map(({ url }) => url))
  }

  offer(urls: readonly string[]) {
    this.pictures = [...new Set([...this.pictures, ...urls])]
  }

  async #findStyles() {
    const { result, data } = await ask(listFilmStyles, { modelId: null }, { signal: this.#gone })
    if (result) this.show(data.list)
  }

  show(styles: readonly VideoStyleModel[]) {
    this.styles = styles.filter(({ needStitch }) => !needStitch)
  }

  get #wish() {
    const { url, prompt, style } = this
    if (!url || (!prompt.trim() && !style)) return null
    const wish = { botId: this.#bot.userId, from: this.#from, url, prompt: prompt.trim() }
    return film.wish.make({ ...wish, styleId: style?.styleId ?? '' })
  }
}
