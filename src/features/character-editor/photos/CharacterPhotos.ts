import { makeAutoObservable, observableRef, reaction, when } from 'mobx'
import { arm } from '../../../analytics'
import { ask } from '../../../api'
import { characters, firstPhotos } from '../../../characters'
import { track } from '../../../common/track'
import { beginCharacter } from '../../../contract'
import {
  askForPictureModel,
  drawnFace,
  finishedResults,
  type GenerateTask,
  generations,
  isTaskFinished,
  PhotoWish,
  photo,
  pictureModels,
  pictureStyles,
  showFirstPictureGuide,
} from '../../../generation'
import { t } from '../../../i18n'
import {
  BotStyle,
  type CustomBotDraftModel,
  Gender,
  type ImgGeneratorBotStyleModel,
  type Media,
  pictureAt,
  type SelfieGenerateModel,
} from '../../../models'
import { askForFace, confirm, toast } from '../../../ui'
import type { CharacterForm } from '../CharacterForm'
import { PhotoForm } from './PhotoForm'
import { askForPortrait } from './portraits'

const mostPhotos = 30

/** The pictures of a character that is being made: drawn for the user, or their own. */
export class CharacterPhotos {
  /** The user brings a picture instead of having one drawn. */
  isUploading: boolean
  readonly wish: PhotoForm
  /** Several of the drawn pictures can be kept. */
  readonly hasAlbum: boolean
  /** The user has chosen one of the drawn pictures, and hasn't just got the first. */
  hasChosen = false
  /** By their addresses: what goes into the album besides the picture of the character. */
  kept: readonly string[]
  /** Chosen here, and not yet used. */
  newModel: SelfieGenerateModel | undefined = undefined
  /** The photos that the character already has. */
  album: readonly Media[] = []
  readonly #form: CharacterForm
  readonly #draftId: string
  readonly #contestId: string | undefined
  readonly #gone: AbortSignal
  /** By the address of the picture. */
  readonly #faces = new Map<string, Promise<string | undefined>>()

  constructor(form: CharacterForm, draft: CustomBotDraftModel, hasAlbum: boolean, gone: AbortSignal) {
    this.#form = form
    this.hasAlbum = hasAlbum
    this.#gone = gone
    this.#draftId = draft.draftId
    this.#contestId = draft.themeCreationConfig?.id
    this.wish = new PhotoForm('create_bot', draft, gone)
    this.isUploading = form.bot.backgroundUrl !== '' && !draft.isAiGenerate
    this.kept = draft.photos.filter(url => url !== form.bot.backgroundUrl)
    makeAutoObservable(this, { album: observableRef }, { autoBind: true })
    void pictureModels().load(BotStyle.reality)
    // The page shows them, so no notice is needed.
    when(
      () => form.bot.userId !== '',
      () => generations().shownBy(photo, form.bot.userId, gone),
      { signal: gone },
    )
    // Whoever doesn't choose gets the first one. Pages for other things about the character leave that alone.
    if (!hasAlbum) return
    reaction(
      () => (this.isDrawing || form.bot.backgroundUrl ? undefined : this.drawn[0]),
      url => url && void this.take(url),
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

  /** Who is in the drawn picture that the user has chosen, or that comes first. */
  get genderShown(): Gender {
    const { backgroundUrl } = this.#form.bot
    const results = this.task?.results ?? []
    return (results.find(({ url }) => url && url === backgroundUrl) ?? results[0])?.gender ?? Gender.unknown
  }

  /** The drawn pictures that the character gets. */
  get chosen(): string[] {
    return this.drawn.filter(url => url === this.#form.bot.backgroundUrl || this.kept.includes(url))
  }

  /** Who draws, if there is a choice. */
  get model(): SelfieGenerateModel | undefined {
    if (arm('ab_profile_persona_model_test') === 'Old') return undefined
    return this.newModel ?? pictureModels().chosenFor(this.#form.bot.userId, BotStyle.reality)
  }

  /** What the user describes. `null` until that can be drawn. */
  get wanted(): PhotoWish | null {
    const { canGenerate, prompt } = this.wish
    return canGenerate ? this.#ordered({ prompt: prompt.trim() }) : null
  }

  /** Of drawing, in gems. */
  get price(): number {
    return photo.price(this.#ordered())
  }

  /** Whoever doesn't choose a style gets the first one. */
  get styles(): readonly ImgGeneratorBotStyleModel[] {
    const { styles } = this.wish
    return styles.length
      ? styles
      : pictureStyles()
          .of(this.#form.bot.gender as Gender)
          .items.slice(0, 1)
  }

  /** Asked for, but nothing came of it, or nothing that a reviewer likes. */
  get hasFailed(): boolean {
    const { userId, backgroundUrl } = this.#form.bot
    return userId !== '' && !backgroundUrl && !this.isDrawing && !this.drawn.length
  }

  upload(isUploading: boolean) {
    this.isUploading = isUploading
  }

  /** Has the picture drawn. The first time, the user learns how to describe one. */
  describe() {
    this.upload(false)
    void showFirstPictureGuide('photo', this.#form.bot.gender, this.#gone)
  }

  async loadAlbum() {
    const { userId } = this.#form.bot
    const { backgroundUrl, avatarUrl } = characters().get(userId) ?? this.#form.bot
    const main = pictureAt(backgroundUrl)
    // Whoever returns to it gets the face back that they have cropped.
    if (avatarUrl) this.#faces.set(backgroundUrl, Promise.resolve(avatarUrl))
    const photos = await firstPhotos(userId, mostPhotos, this.#gone)
    const others = photos.filter(({ url }) => url !== main.url)
    this.showAlbum([main, ...others.map(photo => ({ ...photo, isVideo: false }))])
  }

  showAlbum(album: readonly Media[]) {
    this.album = album
  }

  /** Shows the user's own picture. Who has none yet brings one first. */
  async showOwn() {
    const hasOwn = this.#form.bot.backgroundUrl !== '' && !this.task
    if (hasOwn || (await this.bring())) this.upload(true)
  }

  chooseGender(gender: Gender) {
    if (gender !== this.#form.bot.gender) this.wish.forgetStyles()
  }

  keep(url: string) {
    this.kept = this.kept.includes(url) ? this.kept.filter(other => other !== url) : [...this.kept, url]
  }

  async askForModel() {
    track('SelfieModelSelectClick', { from: 'create_bot' })
    const model = await askForPictureModel(pictureModels().of(BotStyle.reality), this.model)
    if (!model) return
    track('SelfieModelSelectSuccess', { from: 'create_bot', model_id: model.modelId })
    this.chooseModel(model)
  }

  chooseModel(model: SelfieGenerateModel) {
    this.newModel = model
  }

  /** Returns `false` if nothing is drawn; the user then knows why. */
  async draw(): Promise<boolean> {
    if (!generations().canPay(photo, this.#ordered())) return false
    if (!(await this.#mayReplace())) return false
    const { styles } = this
    const { prompt, written, referenceUrl } = this.wish
    const { gender } = this.#form.bot
    if (!this.#form.bot.userId) {
      const style = styles[0]?.botStyle ?? BotStyle.reality
      const { result, data, errorMsg } = await ask(beginCharacter, {
        ...{ operationID: this.#draftId, gender, style },
        theme: this.#contestId,
      })
      if (!result) {
        toast.refused(errorMsg)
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
    const wish = this.#ordered({
      ...{ botId, imageStyle, from: 'create_bot', prompt: prompt.trim(), gender: gender as Gender },
      url: referenceUrl || null,
      useAutoPrompt: prompt === written,
    })
    this.forgetChoice()
    const isStarted = await generations().start(photo, wish)
    if (isStarted && wish.model) pictureModels().choose(botId, wish.model)
    return isStarted
  }

  forgetChoice() {
    this.hasChosen = false
  }

  choose(backgroundUrl: string) {
    this.hasChosen = true
    return this.take(backgroundUrl)
  }

  /** Takes one of the pictures, and the face in it. */
  async take(backgroundUrl: string) {
    this.#form.change({ backgroundUrl, avatarUrl: '' })
    const face = this.#faces.get(backgroundUrl) ?? drawnFace(backgroundUrl)
    this.#faces.set(backgroundUrl, face)
    const avatarUrl = await face
    if (!avatarUrl) this.#faces.delete(backgroundUrl)
    else if (this.#form.bot.backgroundUrl === backgroundUrl) this.#form.change({ avatarUrl })
  }

  /** Lets the user bring a picture. */
  async bring(): Promise<boolean> {
    if (!(await this.#mayReplace())) return false
    track('CreateBotProfileUploadClick')
    const portrait = await askForPortrait()
    if (!portrait) return false
    track('CreateBotProfileUploadSuccess')
    this.discard()
    this.#form.change(portrait)
    return true
  }

  /** Lets the user choose which part of the picture is the face. */
  async cropFace() {
    track('CreateBotProfileCropClick')
    const avatarUrl = await askForFace(this.#form.bot.backgroundUrl)
    if (!avatarUrl) return
    track('CreateBotProfileCropDone')
    this.#form.change({ avatarUrl })
  }

  /** Forgets what was drawn. */
  discard() {
    if (this.task) generations().discard(this.task)
  }

  #ordered(wish: Partial<PhotoWish> = {}): PhotoWish {
    return PhotoWish.make({ ...wish, model: this.model ?? null })
  }

  /** Drawn pictures were paid for, and others would take their place. */
  async #mayReplace(): Promise<boolean> {
    if (!this.task || this.hasFailed) return true
    const text = t('resultDiscardedGemsLost', this.task.price)
    return confirm({ name: 'LeaveAddDetailsDialog', text, confirm: t('discard') })
  }
}
