import { makeAutoObservable, reaction } from 'mobx'
import { arm } from '../../analytics'
import { botDrafts, hasContent, isOpen } from '../../characters'
import { whole } from '../../common/record'
import { track } from '../../common/track'
import { type PhotoWish, photo, WishCheck } from '../../generation'
import { CustomBotDraftModel, CustomBotStatus, Gender, type ThemeCreationConfigModel, UserModel } from '../../models'
import { beforeBack, closePage, open, stepChanged } from '../../navigation'
import { storedPerUser } from '../../storage'
import { busy } from '../../ui'
import { askHowToLeave, confirmDiscard } from './askHowToLeave'
import { CharacterForm, type CharacterText } from './CharacterForm'
import { CharacterWriter } from './details/CharacterWriter'
import { genderIn } from './details/genderIn'
import { CharacterPhotos } from './photos/CharacterPhotos'
import { showPhotos } from './photos/showPhotos'
import { publish } from './publish'
import { type CreateBotStep, steps } from './steps'
import { voices } from './voices/voices'

interface Creation {
  /** The place where the user came from, by its name in events. */
  from: string
  /** Continues this draft. */
  draftId?: string
  /** The character is made for it. */
  contest?: ThemeCreationConfigModel
}
/** Changes one thing about the character of a form. */
interface Change {
  step: CreateBotStep
  form: CharacterForm
}
declare module '../../navigation' {
  interface Routes {
    '/createBot': Creation | Change
  }
}

const timesOpened = storedPerUser('CREATE_BOT_PAGE_SHOW_TIMES', whole())

/** In milliseconds: a draft is saved this soon after a change. */
const savePause = 300

/** Guides the user through making a character, or through changing one thing about them. */
export class CreateBotLogic {
  step: CreateBotStep
  isGoingBack = false
  /** How often the user wanted to go on although something was missing, which then shows. */
  missed = 0
  readonly steps: readonly CreateBotStep[]
  readonly form: CharacterForm
  readonly photos: CharacterPhotos
  readonly writer: CharacterWriter
  readonly #check: WishCheck<PhotoWish>
  readonly #change: Change | undefined
  readonly #before: UserModel | undefined
  readonly #from: string
  readonly #gone: AbortSignal
  readonly #draft: CustomBotDraftModel
  #savedAt: number
  /** The voice that was chosen for the user. It follows what they say about the character, until they choose one. */
  #suggestedVoice: string
  isGenderChosen: boolean
  /** The character is published, or the user doesn't want to keep them. */
  #isOver = false

  constructor(args: Creation | Change, gone: AbortSignal) {
    this.#gone = gone
    this.#change = 'form' in args ? args : undefined
    this.#before = this.#change?.form.bot
    this.#from = 'from' in args ? args.from : ''
    const known = 'from' in args && args.draftId ? botDrafts().get(args.draftId) : undefined
    this.#draft = known ?? newDraft(this.#before, 'from' in args ? args.contest : undefined)
    this.#savedAt = this.#draft.updateTime
    this.form = new CharacterForm(this.#draft.character)
    this.photos = new CharacterPhotos(this.form, this.#draft, this.isNew, gone)
    this.writer = new CharacterWriter(this.form, this.#draft.themeCreationConfig?.id, gone)
    this.steps = this.#change ? [this.#change.step] : stepsOfCreation()
    this.step = (known && this.#lastStep()) ?? this.steps[0]!
    this.#suggestedVoice = this.#draft.suggestedVoiceId
    this.isGenderChosen = this.#draft.isGenderChosen || this.form.bot.gender !== Gender.unknown
    makeAutoObservable(this, {}, { autoBind: true })
    this.#check = new WishCheck({ kind: photo, wish: () => this.photos.wanted, isOpen: () => this.isDrawing }, gone)
    beforeBack(gone, this.mayGoBack)
    this.#trackStep('forward')
    reaction(() => this.#manner, this.chooseVoice, { delay: savePause, signal: gone })
    if (!('from' in args)) return
    track('CreateBotPageShow', { from: args.from })
    void timesOpened.set(timesOpened.get() + 1)
    reaction(() => this.draft, this.saveDraft, { delay: savePause, signal: gone })
    // The phone may end an app that is out of sight.
    document.addEventListener('visibilitychange', this.saveDraft, { signal: gone })
    void voices().load(this.form.bot.voiceId)
    void this.chooseVoice()
  }

  get isNew(): boolean {
    return !this.#change
  }

  get draft(): CustomBotDraftModel {
    const { wish, isUploading } = this.photos
    return {
      ...this.#draft,
      character: this.form.bot,
      isGenderChosen: this.isGenderChosen,
      suggestedVoiceId: this.#suggestedVoice,
      isAiGenerate: !isUploading,
      isAiPrompt: this.#draft.isAiPrompt || this.writer.hasWritten,
      generatePhotoFieldText: wish.prompt,
      lastGenPrompt: wish.written,
      promptReferenceUrl: wish.referenceUrl,
      generatePhotoPrompts: [...wish.likenesses],
      photos: this.photos.chosen,
    }
  }

  /** The contest that the character is made for, unless it has ended. */
  get contest(): ThemeCreationConfigModel | null {
    const { themeCreationConfig: contest } = this.#draft
    return contest && isOpen(contest) ? contest : null
  }

  get isLastStep(): boolean {
    return this.step === this.steps.at(-1)
  }

  get isIncomplete(): boolean {
    return this.missed > 0
  }

  get isDone(): boolean {
    return steps[this.step].isDone?.(this) ?? true
  }

  /** Otherwise the button waits until the step is done. */
  get saysWhatIsMissing(): boolean {
    return this.step === 'addDetails' || this.isDrawing
  }

  get continueLabel(): 'continue' | 'create' | 'done' | 'generate' | 'generateAnyway' | 'regenerate' {
    if (this.isDrawing) return this.photos.task ? 'regenerate' : this.missing ? 'generateAnyway' : 'generate'
    // The page that it was opened from saves it.
    if (!this.isNew) return 'done'
    return this.isLastStep ? 'create' : 'continue'
  }

  /** The user describes the picture, which is drawn next. */
  get isDrawing(): boolean {
    return this.step === 'generatePhoto' && !this.photos.isUploading
  }

  /** What will not be in the pictures that the user describes. */
  get missing(): string {
    return this.isDrawing ? this.#check.missing : ''
  }

  /** Whoever comes back to the description can go on with the pictures that they have. */
  get canKeepPictures(): boolean {
    return this.isNew && this.isDrawing && this.photos.task !== undefined
  }

  /** Others may see a public character only with the pictures that the service knows. */
  get canUpload(): boolean {
    return this.isNew || this.#before?.visibility !== CustomBotStatus.Public
  }

  /** Of the next step, in gems. */
  get price(): number {
    return this.isDrawing ? this.photos.price : 0
  }

  get canPreview(): boolean {
    return this.step !== 'profile' && !this.isDrawing
  }

  show(step: CreateBotStep) {
    this.isGoingBack = this.steps.indexOf(step) < this.steps.indexOf(this.step)
    this.missed = 0
    this.step = step
    stepChanged()
    this.#trackStep(this.isGoingBack ? 'back' : 'forward')
  }

  showNext() {
    this.show(this.steps[this.steps.indexOf(this.step) + 1]!)
  }

  chooseGender(gender: Gender) {
    this.photos.chooseGender(gender)
    this.form.change({ gender })
    this.isGenderChosen = true
  }

  /** The gender that the user has chosen, or else the one that the character has by their texts and their picture. */
  get gender(): Gender | undefined {
    return this.#genderTold ?? (this.photos.genderShown || undefined)
  }

  get #genderTold(): Gender | undefined {
    const { form, photos } = this
    if (this.isGenderChosen) return form.bot.gender as Gender
    return genderIn(form.bot, photos.isUploading ? '' : photos.wish.prompt) || undefined
  }

  /** There must be a picture to write about, or its description. */
  get canWriteForMe(): boolean {
    return this.photos.task !== undefined || this.form.bot.backgroundUrl !== ''
  }

  /** Writes what is missing, to fit the picture. */
  writeForMe() {
    const { backgroundUrl } = this.form.bot
    const look = this.photos.task ? { text: this.photos.wish.prompt } : { url: backgroundUrl }
    // Until the user has chosen one of the pictures, the texts must fit all of them.
    const shown = this.photos.hasChosen ? this.photos.genderShown : Gender.unknown
    return this.writer.write(look, this.#genderTold ?? shown)
  }

  async onTapContinue() {
    if (this.step === 'addDetails' && !this.form.unfinished && !(await this.#hasVoice())) return this.openStep('voice')
    if (!this.isDone) return this.markIncomplete()
    const { isDrawing } = this
    if (isDrawing && !((await this.#check.isTold()) && (await this.photos.draw()))) return
    if (this.#change) {
      if (!isDrawing) return this.#finishChange(this.#change)
      this.photos.upload(true)
      return showPhotos(this.photos, this.form)
    }
    // One of the new ones takes its place.
    if (isDrawing) this.form.change({ avatarUrl: '', backgroundUrl: '' })
    if (this.step === 'addDetails' && !this.form.hasPictures && !(await this.#findPicture())) return
    if (!this.isLastStep) return this.showNext()
    this.saveDraft()
    const character = { ...this.form.bot, gender: this.gender ?? Gender.unknown }
    if (await publish({ ...this.draft, character }, this.photos.task, this.#from)) this.#end()
  }

  /** Opens a page for one thing about the character. */
  openStep(step: CreateBotStep) {
    void open('/createBot', { step, form: this.form })
  }

  openStyle() {
    track('CreateBotConversationStyleClick', { photo_type: this.form.photoType })
    this.openStep('style')
  }

  markIncomplete() {
    this.missed++
  }

  /** Shows the character as others will see them. */
  preview() {
    track('CustomizeBotPreviewShow', { page_type: this.isNew ? 'create' : 'modify', step: this.step })
    const type = this.step === 'prompt' || this.step === 'style' ? 'prompts' : 'basics'
    // The face in a drawn picture may still be on its way.
    const { bot } = this.form
    void open('/createBotPreview', { type, bot: { ...bot, avatarUrl: bot.avatarUrl || bot.backgroundUrl } })
  }

  /** Back leads through the steps before it leaves the page. */
  mayGoBack(): boolean | Promise<boolean> {
    const { isUploading } = this.photos
    // The other way to a picture lies a step further, in the same place.
    if (this.step === 'generatePhoto' && this.step === this.steps[0] && isUploading === this.isNew) {
      this.photos.upload(!isUploading)
      return false
    }
    const before = this.steps[this.steps.indexOf(this.step) - 1]
    if (!before) return this.#mayLeave()
    this.show(before)
    return false
  }

  async leave() {
    if (await this.#mayLeave()) closePage(this.#gone)
  }

  saveDraft() {
    if (this.#isOver || !this.isNew) return
    this.#savedAt = botDrafts().save({ ...this.draft, updateTime: this.#savedAt }).updateTime
  }

  /** What a voice has to fit: the gender, who the character is and how they look. */
  get #manner(): string {
    const { wish, isUploading } = this.photos
    return [this.gender, this.form.bot.career, isUploading ? '' : wish.prompt].join(' ')
  }

  /** Never replaces a voice that the user has chosen. */
  async chooseVoice() {
    const manner = this.#manner
    const { voiceId } = this.form.bot
    if (voiceId && voiceId !== this.#suggestedVoice) return
    const voice = await voices().fitting(this.gender, manner)
    if (!voice || this.#manner !== manner || this.form.bot.voiceId !== voiceId) return
    if (voice.voiceId === voiceId) return
    this.#suggestedVoice = voice.voiceId
    this.form.change({ voiceId: voice.voiceId })
  }

  #finishChange({ form }: Change) {
    const { doneEvent } = steps[this.step]
    if (doneEvent) track(doneEvent, { page_type: 'modify', photo_type: this.form.photoType })
    form.merge(this.#before!, this.form.bot)
    if (this.step === 'generatePhoto') this.photos.discard()
    closePage(this.#gone)
  }

  async #mayLeave(): Promise<boolean> {
    if (this.#change) return this.form.bot === this.#before || confirmDiscard()
    if (hasContent(this.draft)) {
      track('CustomizeBackDialogShow', { page_type: 'create' })
      const type = await askHowToLeave(this.form.bot.avatarUrl)
      if (!type) return false
      const lacks = (field: CharacterText) => !this.form.text(field)
      track('CustomizeBackDialogExit', {
        ...{ page_type: 'create', from: this.step, click_type: type },
        ...{ lack_name: lacks('name'), lack_identity: lacks('identity') },
        ...{ lack_history: lacks('history'), lack_description: lacks('description') },
      })
      this.saveDraft()
      if (type === 'exit_save') return true
      this.photos.discard()
    }
    this.#end()
    return true
  }

  /** Without a picture, the user chooses one now. The face in it may still be on its way. */
  async #findPicture(): Promise<boolean> {
    const { backgroundUrl } = this.form.bot
    if (backgroundUrl) await this.photos.take(backgroundUrl)
    else if (this.photos.isDrawing || this.photos.drawn.length) await showPhotos(this.photos, this.form)
    else this.show('generatePhoto')
    return this.form.hasPictures
  }

  /** Where the user has left a draft. */
  #lastStep(): CreateBotStep | undefined {
    const { form, photos } = this
    if (form.bot.backgroundUrl || photos.task || form.isBegun) return 'addDetails'
    return photos.wish.isBegun ? 'generatePhoto' : undefined
  }

  /** The voices may have been out of reach before. */
  async #hasVoice(): Promise<boolean> {
    if (!this.form.bot.voiceId) await busy(this.chooseVoice())
    return this.form.bot.voiceId !== ''
  }

  #end() {
    this.#isOver = true
    botDrafts().remove(this.#draft.draftId)
  }

  #trackStep(action: 'forward' | 'back') {
    const page_type = this.isNew ? 'create' : 'modify'
    const { photoType: photo_type } = this.form
    track(steps[this.step].event, { page_type, action, photo_type, page_times: timesOpened.get() })
  }
}

/** The newer arm has no page of its own for choosing between a drawn picture and an own one. */
const stepsOfCreation = (): CreateBotStep[] => [
  ...(arm('ab_upload_test') === 'New' ? [] : (['profile'] as const)),
  'generatePhoto',
  'addDetails',
  'visibility',
]

const newDraft = (bot?: UserModel, contest?: ThemeCreationConfigModel) =>
  CustomBotDraftModel.make({
    draftId: `${Date.now()}_${Math.floor(Math.random() * 10_000_000)}`,
    character: bot ?? UserModel.make({ visibility: CustomBotStatus.Public }),
    isAiGenerate: !bot,
    themeCreationConfig: contest ?? null,
  })
