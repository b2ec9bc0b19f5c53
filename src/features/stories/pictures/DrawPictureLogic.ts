/*
 * Turns the settings kept in a story's draft into a wish for pictures, and takes the chosen
 * results over into the story. Edits go through `change` into the draft, and the getters derive
 * people, gender and model from it again, so the page and the next wish share one state. The
 * `DrawingOrder` gets the wish as a callback, with `#mayDraw` as its `before`. On confirming,
 * `take` finishes the order, closes the page and hands the images to `StoryPictures`.
 */
import { makeAutoObservable } from 'mobx'
import { storyLimits } from '../../../contract'
import {
  askForPictureModel,
  DrawingOrder,
  pictureModels,
  type StoryPictureWish,
  storyPicture,
} from '../../../generation'
import { t } from '../../../i18n'
import {
  BotStyle,
  Gender,
  type ImgGeneratorBotStyleModel,
  type SelfieGenerateModel,
  StoryGender,
  StoryImageSettings,
  type StoryUgcCharacter,
  StoryUgcImage,
} from '../../../models'
import { closePage } from '../../../navigation'
import { toast } from '../../../ui'
import type { StoryForm } from '../StoryForm'
import { cover, type PictureTarget, type StoryPictures, typeOf } from './StoryPictures'
import { withTitle } from './withTitle'

interface DrawPictureArgs {
  form: StoryForm
  pictures: StoryPictures
  target: PictureTarget
}
declare module '../../../navigation' {
  interface Routes {
    '/storyUgcImages': DrawPictureArgs
  }
}

export const longestNotes = 400

const genders: Record<StoryGender, Gender> = {
  [StoryGender.none]: Gender.unknown,
  [StoryGender.nonBinary]: Gender.unknown,
  [StoryGender.female]: Gender.female,
  [StoryGender.male]: Gender.male,
}

/** Has pictures drawn for the cover of a story, or of somebody in it. What the user wants is kept with the draft. */
export class DrawPictureLogic {
  readonly order
  readonly #args: DrawPictureArgs
  readonly #gone: AbortSignal

  constructor(args: DrawPictureArgs, gone: AbortSignal) {
    this.#args = args
    this.#gone = gone
    makeAutoObservable(this, { order: false }, { autoBind: true })
    // Made from an empty prompt, because `#wish` is null until there are notes or a person with a
    // brief. It reads `#args`, which must be set by now.
    const subject = storyPicture.subject(this.#wishWith(''))
    const before = (wish: StoryPictureWish) => this.#mayDraw(wish)
    this.order = new DrawingOrder({ kind: storyPicture, subject, wish: () => this.#wish, before }, gone)
    void pictureModels().load(BotStyle.unknown)
  }

  get isCover(): boolean {
    return this.#args.target === cover
  }

  get cast(): readonly StoryUgcCharacter[] {
    return this.#args.form.draft.characters
  }

  get settings(): StoryImageSettings {
    // A target without an entry gets the defaults; `change` spreads them into the draft along with
    // the first edit.
    return this.#args.form.draft.imageSettings[this.#args.target] ?? StoryImageSettings.make()
  }

  /** Whoever shall be in the picture. On a cover, it is the first of the cast, unless the user has chosen. */
  get people(): readonly StoryUgcCharacter[] {
    const { form, target } = this.#args
    // `??` steps in only while nothing was ever chosen: an empty list stays empty, so a cover can
    // be without people. Ids for which the form finds nobody are dropped below.
    const chosen = this.settings.characterLocalIds ?? [this.cast[0]?.localId ?? '']
    return (this.isCover ? chosen : [target]).flatMap(localId => form.person(localId) ?? [])
  }

  get gender(): Gender {
    // On a cover with several people the first one decides. With nobody it is `Gender.unknown`.
    return genders[this.people[0]?.gender ?? StoryGender.none]
  }

  /** Who draws, if there is a choice. */
  get models(): readonly SelfieGenerateModel[] {
    return pictureModels().of(BotStyle.unknown)
  }

  get model(): SelfieGenerateModel | undefined {
    // A stored model that isn't on offer gives way to the first one. While the list is empty,
    // there is no model.
    return this.models.find(({ modelId }) => modelId === this.settings.model) ?? this.models[0]
  }

  change(values: Partial<StoryImageSettings>) {
    const { form, target } = this.#args
    form.change({ imageSettings: { ...form.draft.imageSettings, [target]: { ...this.settings, ...values } } })
  }

  toggleStyle({ imageStyle }: ImgGeneratorBotStyleModel) {
    this.change({ style: imageStyle === this.settings.style ? null : imageStyle })
  }

  togglePerson({ localId }: StoryUgcCharacter) {
    // Starts from `people` and not from the stored ids, so that the first of the cast, shown as
    // chosen by default, can be tapped away, and ids of removed people don't count towards the
    // limit.
    const chosen = this.people.map(person => person.localId)
    const characterLocalIds = chosen.includes(localId) ? chosen.filter(id => id !== localId) : [...chosen, localId]
    if (characterLocalIds.length <= storyLimits.coverCharacters) this.change({ characterLocalIds })
    else toast.warn(t('chooseCoverCharacters'))
  }

  async askForModel() {
    const model = await askForPictureModel(this.models, this.model)
    if (model) this.change({ model: model.modelId })
  }

  /** There is room for one cover. */
  choose(url: string) {
    if (this.isCover) this.order.choose([url])
    else this.order.toggle(url)
  }

  async take() {
    const { pictures, target, form } = this.#args
    const { includeTitle, model } = this.settings
    // Only a cover gets a title, and it has just one picture. If `withTitle` returns undefined,
    // the user has been told why; the entry is dropped below, and the page stays open with the
    // order unfinished.
    const urls =
      this.isCover && includeTitle ? [await withTitle(this.order.chosen[0]!, form.draft.title)] : this.order.chosen
    const chosen = urls.flatMap(url => (url ? StoryUgcImage.make({ url, source: 'generate', model }) : []))
    if (!chosen.length) return
    // `pictures.take` also waits for a new face to be found, so the page is closed before it and
    // the user needn't wait here.
    this.order.finish()
    closePage(this.#gone)
    await pictures.take(target, chosen)
  }

  #mayDraw(wish: StoryPictureWish): boolean {
    const { pictures, target } = this.#args
    // `mayDraw` leads the user back to the editor if something is missing; such a click isn't
    // tracked.
    if (!pictures.mayDraw(target)) return false
    pictures.track('StoryUgcImageGenerateClick', {
      ...{ target_type: typeOf(target), style_id: `${wish.style ?? ''}`, tier_id: wish.model?.modelId ?? '' },
      ...{ requested_count: wish.count, selected_character_count: wish.characters.length },
      has_reference: wish.characters.some(({ referenceImageUrl }) => referenceImageUrl !== ''),
      estimated_gems: storyPicture.price(wish),
    })
    return true
  }

  get #wish() {
    const notes = this.settings.prompt.trim()
    const isSomebodyKnown = this.people.some(({ brief }) => brief.trim() !== '')
    // Notes of nothing but blanks count as none. Without notes, one person with a brief is enough;
    // with neither, the wish is null.
    return notes || isSomebodyKnown ? this.#wishWith(notes) : null
  }

  #wishWith(prompt: string) {
    const { form, pictures, target } = this.#args
    const { title, brief, plot, draftId } = form.draft
    const { style, count } = this.settings
    // Spreading `false` adds nothing, so only a cover carries the `story`. Of each person just the
    // first picture counts, and whoever has none gets an empty `referenceImageUrl`.
    return storyPicture.wish.make({
      ...{ from: 'story_ugc', draftId, flowId: pictures.track.flowId, target },
      ...{ prompt, style, count, model: this.model ?? null },
      ...(this.isCover && { story: { title, summary: brief, corePlot: plot } }),
      characters: this.people.map(({ name, age, gender, brief: definition, images: [main], avatarUrl }) => ({
        ...{ name, age, gender: genders[gender], definition },
        // Of a photo, only the face tells how they look.
        referenceImageUrl: (main?.source === 'upload' ? avatarUrl : main?.url) ?? '',
      })),
    })
  }
}
