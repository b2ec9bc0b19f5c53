import { makeAutoObservable, reaction } from 'mobx'
import { ask } from '../../../api'
import { track } from '../../../common/track'
import { beginCharacter } from '../../../contract'
import { finishedResults, type GenerateTask, generations, isTaskFinished, photo } from '../../../generation'
import { t } from '../../../i18n'
import { BotStyle, type CustomBotDraftModel, type Gender } from '../../../models'
import { toast } from '../../../ui'
import type { CharacterForm } from '../CharacterForm'
import { PhotoForm } from './PhotoForm'
import { askForPortrait, faceFrom } from './portraits'

/** The pictures of a character that is being made: drawn for the user, or their own. */
export class CharacterPhotos {
  /** The user brings a picture instead of having one drawn. */
  isUploading: boolean
  readonly wish: PhotoForm
  readonly #form: CharacterForm
  readonly #draftId: string

  constructor(form: CharacterForm, draft: CustomBotDraftModel, gone: AbortSignal) {
    this.#form = form
    this.#draftId = draft.draftId
    this.wish = new PhotoForm('create_bot', draft.generatePhotoFieldText, draft.lastGenPrompt)
    this.isUploading = form.bot.backgroundUrl !== '' && !draft.isAiGenerate
    makeAutoObservable(this, {}, { autoBind: true })
    // Whoever doesn't choose gets the first one.
    reaction(
      () => (this.isDrawing || form.bot.backgroundUrl ? undefined : this.drawn[0]),
      url => url && void this.choose(url),
      { fireImmediately: true, signal: gone },
    )
  }

  /** What is being drawn, or waits for the user. */
  get task(): GenerateTask | undefined {
    const { userId } = this.#form.bot
    return userId ? generations().of(photo, userId) : undefined
  }

  get isDrawing(): boolean {
    return this.task !== undefined && !isTaskFinished(this.task)
  }

  /** The addresses of the drawn pictures that are finished. */
  get drawn(): readonly string[] {
    return this.task ? finishedResults(this.task).map(({ url }) => url) : []
  }

  /** Asked for, but nothing came of it. */
  get hasFailed(): boolean {
    const { userId, backgroundUrl } = this.#form.bot
    return userId !== '' && !backgroundUrl && !this.task
  }

  upload(isUploading: boolean) {
    this.isUploading = isUploading
  }

  chooseGender(gender: Gender) {
    if (gender !== this.#form.bot.gender) this.wish.forgetStyles()
  }

  /** Returns `false` if nothing is drawn; the user then knows why. */
  async draw(): Promise<boolean> {
    const { prompt, styles, written } = this.wish
    const { gender } = this.#form.bot
    if (!this.#form.bot.userId) {
      const style = styles[0]?.botStyle ?? BotStyle.reality
      const { result, data, errorMsg } = await ask(beginCharacter, { operationID: this.#draftId, gender, style })
      if (!result) {
        toast.error(errorMsg || t('somethingWentWrongTryAgain'))
        return false
      }
      this.#form.change({ userId: data.bot.userId })
    }
    const { userId: botId } = this.#form.bot
    const imageStyle = styles.map(style => style.imageStyle)
    track('SelfieGenerateStart', {
      from: 'create_bot',
      use_auto_prompt: prompt === written,
      style_list: imageStyle.map(String),
    })
    const wish = { botId, from: 'create_bot', prompt: prompt.trim(), gender: gender as Gender, imageStyle }
    const isStarted = await generations().start(photo, photo.wish.make({ ...wish, useAutoPrompt: prompt === written }))
    if (isStarted) this.#form.change({ avatarUrl: '', backgroundUrl: '' })
    return isStarted
  }

  /** Takes one of the drawn pictures. */
  async choose(backgroundUrl: string) {
    this.#form.change({ backgroundUrl, avatarUrl: '' })
    const avatarUrl = await faceFrom(backgroundUrl)
    if (avatarUrl && this.#form.bot.backgroundUrl === backgroundUrl) this.#form.change({ avatarUrl })
  }

  /** Lets the user bring a picture. */
  async bring() {
    track('CreateBotProfileUploadClick')
    const portrait = await askForPortrait()
    if (!portrait) return
    track('CreateBotProfileUploadSuccess')
    this.discard()
    this.#form.change(portrait)
  }

  /** Lets the user choose which part of the picture is the face. */
  async cropFace() {
    track('CreateBotProfileCropClick')
    const avatarUrl = await faceFrom(this.#form.bot.backgroundUrl, { byHand: true })
    if (!avatarUrl) return
    track('CreateBotProfileCropDone')
    this.#form.change({ avatarUrl })
  }

  /** Forgets what was drawn. */
  discard() {
    if (this.task) generations().discard(this.task)
  }
}
