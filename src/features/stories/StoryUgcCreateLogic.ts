import { makeAutoObservable, reaction } from 'mobx'
import { characters, openBot } from '../../characters'
import type { PublishedStory } from '../../contract'
import { storyPicturesWanted } from '../../generation'
import { t } from '../../i18n'
import { isWorldBegun, type StoryUgcDraft, StoryUgcWorld } from '../../models'
import { beforeBack, closePage, navigation, open, stepChanged, tabWanted } from '../../navigation'
import { hasNews, newStory, ownStoriesChanged, storyDrafts } from '../../stories'
import { busy, confirm, toast } from '../../ui'
import { Cast } from './Cast'
import { faultsBeforeDrawing, faultsIn, type StoryStep, storySteps } from './faultsIn'
import { storyFigures, storyFlow } from './flow'
import { IntroComposer } from './intro/IntroComposer'
import { type PictureTarget, StoryPictures } from './pictures/StoryPictures'
import { publish } from './publish'
import { type Faults, StoryForm } from './StoryForm'

interface StoryUgcCreateArgs {
  /** The place where the user came from, by its name in events. */
  from: string
  /** Continues this draft. A new one gets this id. */
  draftId: string
  /** Leads on to what was drawn for it. */
  picturesOf?: PictureTarget
}
declare module '../../navigation' {
  interface Routes {
    '/storyUgcCreate': StoryUgcCreateArgs
  }
}

type Published = Pick<PublishedStory, 'botId' | 'storyId'>
/** How it ended to send a story, for events. */
interface Attempt {
  stage: string
  result: string
  error_code?: string
  story?: Published
}

/** In milliseconds: a draft is saved this soon after a change. */
const savePause = 700

/** Guides the user through writing a story, or through changing one of theirs. */
export class StoryUgcCreateLogic {
  step: StoryStep
  /** How often the user was led to something that is missing. */
  missed = 0
  readonly form: StoryForm
  readonly cast: Cast
  readonly pictures: StoryPictures
  readonly composer: IntroComposer
  readonly #track: ReturnType<typeof storyFlow>
  readonly #gone: AbortSignal
  readonly #openedAt = Date.now()
  #furthest: number
  /** The world that the user took over, as it was then. */
  #chosenWorld: StoryUgcWorld | undefined
  /** The story is published, or the user doesn't want to keep it. */
  #isOver = false

  constructor({ from, draftId, picturesOf }: StoryUgcCreateArgs, gone: AbortSignal) {
    const known = storyDrafts().get(draftId)
    const draft = known ?? newStory(draftId)
    this.#gone = gone
    this.form = new StoryForm(draft)
    this.cast = new Cast(this.form)
    this.composer = new IntroComposer(this.form, gone)
    this.step = storySteps[draft.step] ?? 'basic'
    this.#furthest = draft.step
    this.#track = storyFlow(draft, known !== undefined, from)
    this.pictures = new StoryPictures(this.form, this.#track, target => this.mayDraw(target))
    makeAutoObservable(this, {}, { autoBind: true })
    this.#track('StoryUgcEditorShow', { initial_step: this.place })
    this.#trackStep(known ? 'resume' : 'initial')
    beforeBack(gone, this.mayLeave)
    reaction(() => this.form.draft, this.save, { delay: savePause, signal: gone })
    // The phone may end an app that is out of sight.
    document.addEventListener('visibilitychange', this.save, { signal: gone })
    storyPicturesWanted.on(wanted => wanted.draftId === draftId && this.pictures.showDrawn(wanted.target), gone)
    if (picturesOf) this.pictures.showDrawn(picturesOf)
  }

  /** Counted from 0. */
  get place(): number {
    return storySteps.indexOf(this.step)
  }

  /** It changes a published story. */
  get isPublished(): boolean {
    return this.form.draft.storyId !== ''
  }

  faultsIn(step: StoryStep): Faults {
    return faultsIn(step, this.form.draft)
  }

  show(step: StoryStep, source: 'tab' | 'next' | 'back' | 'review_jump' = 'tab') {
    if (step === this.step) return
    this.step = step
    this.#furthest = Math.max(this.#furthest, this.place)
    this.form.change({ step: this.place })
    stepChanged()
    this.#trackStep(source)
  }

  showBefore() {
    this.show(storySteps[this.place - 1]!, 'back')
  }

  showNext() {
    // Whoever goes on is finished with what stands in the field.
    if (this.step === 'intro') this.composer.add()
    const faults = this.faultsIn(this.step)
    const [first = ''] = Object.keys(faults)
    this.#track('StoryUgcStepNextClick', {
      step_name: this.step,
      validation_result: first ? 'fail' : 'success',
      invalid_field_count: Object.keys(faults).length,
      first_invalid_field: first,
    })
    if (this.#isWhole(faults)) this.show(storySteps[this.place + 1]!, 'next')
  }

  /** Whoever is drawn must be known to be an adult. Otherwise, the user is led to what is missing. */
  mayDraw(target: PictureTarget): boolean {
    const isReady = this.#isWhole(faultsBeforeDrawing(target, this.form.draft))
    if (!isReady) this.show('basic', 'review_jump')
    return isReady
  }

  /** Takes over a world that the user keeps for several stories. */
  async chooseWorld() {
    const replace_existing = isWorldBegun(this.form.draft.world)
    this.#track('StoryUgcWorldTemplatePickerShow', { has_existing_world: replace_existing })
    const chosen = (await open('/storyUgcWorldList', undefined)) as StoryUgcWorld | undefined
    if (!chosen) return
    const question = {
      name: 'ReplaceWorldDialog',
      title: t('replaceWorldQuestion'),
      text: t('usingWorldReplacesDetails'),
    }
    if (replace_existing && !(await confirm({ ...question, confirm: t('replace') }))) return
    this.#chosenWorld = { ...chosen, id: '', version: 1 }
    this.form.change({ world: this.#chosenWorld }, 'world')
    this.#track('StoryUgcWorldTemplateApply', { replace_existing })
  }

  async clearWorld() {
    const question = { name: 'ClearWorldDialog', title: t('clearWorldQuestion'), text: t('clearingWorldKeepsSaved') }
    if (await confirm({ ...question, confirm: t('remove'), danger: true }))
      this.form.change({ world: StoryUgcWorld.make() }, 'world')
  }

  #isWhole(faults: Faults): boolean {
    const isWhole = this.form.tell(faults)
    if (!isWhole) this.missed++
    return isWhole
  }

  /** Returns `false` if the device can't keep the draft. */
  async save(): Promise<boolean> {
    const { draft } = this.form
    const isNew = !storyDrafts().get(draft.draftId)
    if (this.#isOver || (!hasNews(draft) && isNew)) return true
    const isKept = await storyDrafts().save(draft)
    if (isKept && isNew && !this.isPublished) this.#track('StoryUgcDraftCreated', { first_content_section: this.step })
    return isKept
  }

  async onTapSave() {
    if (await this.save()) toast.success(t('draftSaved'))
    else toast.error(t('saveDraftFailed'))
  }

  /** What was written stays on the device. If it is full, the user decides. */
  async mayLeave(): Promise<boolean> {
    const { draft } = this.form
    const isKept = await this.save()
    const isNeeded = hasNews(draft) || storyDrafts().drawingsFor(draft.draftId).length > 0
    if (isKept && !isNeeded) await storyDrafts().remove(draft.draftId)
    const mayGo =
      isKept ||
      (await confirm({
        name: 'StoryNotKeptDialog',
        text: t('deviceFull'),
        cancel: t('keepEditing'),
        confirm: t('exitWithoutSaving'),
        danger: true,
      }))
    if (mayGo) this.#end('back', isKept)
    return mayGo
  }

  async leave() {
    if (await this.mayLeave()) closePage(this.#gone)
  }

  /** A published story stays as it is; only what was changed here goes. */
  async delete() {
    const question = this.isPublished
      ? { title: t('discardChangesQuestion'), confirm: t('discard') }
      : { title: t('deleteDraftQuestion'), text: t('draftDeletedForever'), confirm: t('delete') }
    if (!(await confirm({ name: 'StoryUgcDeleteDraftDialog', ...question, danger: true }))) return
    await storyDrafts().remove(this.form.draft.draftId)
    this.#end('discard', false)
    closePage(this.#gone)
  }

  async submit() {
    if (this.step === 'intro') this.composer.add()
    const { draft } = this.form
    const submit_attempt_id = crypto.randomUUID()
    const start = Date.now()
    this.#track('StoryUgcSubmitClick', { submit_attempt_id, ...this.#figures })
    const { story = draft, ...ended } = await this.#submit()
    this.#track('StoryUgcSubmitResult', {
      ...{ submit_attempt_id, story_id: story.storyId, bot_id: story.botId, error_code: '' },
      ...{ ...ended, duration_ms: Date.now() - start },
    })
  }

  async #submit(): Promise<Attempt> {
    await busy(this.pictures.settled())
    const { draft } = this.form
    const unfinished = storySteps.find(step => Object.keys(this.faultsIn(step)).length)
    if (unfinished) {
      this.show(unfinished, 'review_jump')
      this.#isWhole(this.faultsIn(unfinished))
      return { stage: 'validation', result: 'validation_failed' }
    }
    if (this.isPublished && !hasNews(draft)) {
      toast.warn(t('noChangesToSave'))
      return { stage: 'update', result: 'no_changes' }
    }
    if (!this.isPublished && !(await confirm(questionAbout(draft)))) return { stage: 'confirm', result: 'cancelled' }
    // Nothing is sent that could be lost with the answer.
    if (!(await this.save())) {
      toast.error(t('saveDraftFailed'))
      return { stage: 'persist_result', result: 'failed', error_code: 'draft_save_failed' }
    }
    const stage = this.isPublished ? 'update' : 'create'
    const { story, draft: news, errorCode } = await publish(draft)
    if (news) this.form.replace(news)
    if (!story) return { stage, result: 'failed', error_code: `${errorCode}` }
    await this.#finish(story)
    return { stage, result: 'success', story }
  }

  /** Leads to the new story, or back from a changed one. */
  async #finish({ botId, storyId }: Published) {
    const { isPublished } = this
    this.#isOver = true
    await storyDrafts().remove(this.form.draft.draftId)
    ownStoriesChanged.emit()
    // Whoever knows the story sees the new version.
    void characters().renew(botId)
    if (isPublished) {
      toast.success(t('savedSuccessfully'))
      return closePage(this.#gone)
    }
    const about = { story_id: storyId, bot_id: botId }
    const duration_from_editor_show_ms = Date.now() - this.#openedAt
    this.#track('StoryUgcCreateSuccess', { ...about, ...this.#figures, duration_from_editor_show_ms })
    toast.success(t('storyCreated'))
    navigation.closeAll()
    tabWanted.emit('message')
    const start = Date.now()
    const isOpen = await openBot(botId, 'story_ugc_create')
    const ended = isOpen ? { result: 'success', error_stage: '' } : { result: 'fail', error_stage: 'open_chat' }
    this.#track('StoryUgcChatOpenResult', { ...about, ...ended, duration_ms: Date.now() - start })
  }

  #end(exit_reason: 'back' | 'discard', draft_saved: boolean) {
    this.#isOver = true
    this.#track('StoryUgcEditorExit', {
      ...{ exit_reason, draft_saved, furthest_step: this.#furthest },
      duration_ms: Date.now() - this.#openedAt,
      has_user_content: hasNews(this.form.draft),
    })
  }

  get #figures() {
    const { draft } = this.form
    return storyFigures(draft, draft.world === this.#chosenWorld ? 'template' : 'manual')
  }

  #trackStep(navigation_source: string) {
    this.#track('StoryUgcStepShow', { step_name: this.step, step_index: this.place, navigation_source })
  }
}

const questionAbout = (draft: StoryUgcDraft) => ({
  name: 'StoryUgcConfirmDialog',
  title: t(draft.public ? 'createStoryQuestion' : 'createPrivateStoryQuestion'),
  text: t(draft.public ? 'publicStoryHint' : 'privateStoryHint'),
  confirm: t('create'),
})
