import { makeAutoObservable, observable, when } from 'mobx'
import { storyLimits } from '../../../contract'
import { drawnFace, type GenerateTask, generations, pictureSubject, storyPicture } from '../../../generation'
import { t } from '../../../i18n'
import { pictureAt, StoryUgcImage } from '../../../models'
import { navigation, open } from '../../../navigation'
import { askForFace, askForPart, busy, confirm, openPicture, showMoreOptions, toast, uploadPart } from '../../../ui'
import type { storyFlow } from '../flow'
import type { StoryForm } from '../StoryForm'
import { askForSource } from './askForSource'

/** The cover, or the id of somebody in the story. */
export type PictureTarget = string
export const cover = 'cover'
/** For events. */
export const typeOf = (target: PictureTarget): 'cover' | 'character' => (target === cover ? 'cover' : 'character')

/** The pictures of a story. A face is always cut out of the first picture of its target. */
export class StoryPictures {
  /** Whose face is being cut out, and of which picture. */
  readonly #cutting = observable.map<PictureTarget, string>()
  readonly #form: StoryForm
  readonly track: ReturnType<typeof storyFlow>
  /** Returns `false` if something must be known first; the user is led there. */
  readonly #mayDraw: (target: PictureTarget) => boolean

  constructor(form: StoryForm, track: ReturnType<typeof storyFlow>, mayDraw: (target: PictureTarget) => boolean) {
    this.#form = form
    this.track = track
    this.#mayDraw = mayDraw
    makeAutoObservable(this, { track: false }, { autoBind: true })
  }

  isCutting(target: PictureTarget): boolean {
    return this.#cutting.has(target)
  }

  /** Resolves when no face is being cut out. */
  async settled() {
    await when(() => this.#cutting.size === 0)
  }

  /** What is being drawn, or waits for the user to choose from it. */
  drawingOf(target: PictureTarget): GenerateTask | undefined {
    return generations().of(storyPicture, pictureSubject(this.#form.draft.draftId, target))
  }

  showDrawn(target: PictureTarget) {
    if (this.drawingOf(target) && !this.#isGone(target))
      void open('/storyUgcImages', { form: this.#form, pictures: this, target })
  }

  /** Also asked once more on the page, where the user chooses who is on the cover. */
  mayDraw(target: PictureTarget): boolean {
    const isReady = this.#mayDraw(target)
    if (!isReady) this.#returnToEditor()
    return isReady
  }

  /** The picture from which the face is cut. */
  mainOf(target: PictureTarget): string {
    return target === cover ? this.#form.draft.coverUrl : (this.#form.person(target)?.images[0]?.url ?? '')
  }

  /** Asks where the picture comes from. */
  async add(target: PictureTarget) {
    if (this.drawingOf(target)) return this.showDrawn(target)
    const room = target === cover ? 1 : storyLimits.images - this.#imagesOf(target).length
    if (room < 1) return toast.warn(t('noImageSlotsLeft'))
    const source = await askForSource()
    if (!source) return
    const about = { target_type: typeOf(target), source_type: source }
    this.track('StoryUgcImageSourceClick', { ...about, existing_image_count: this.#imagesOf(target).length })
    if (source === 'upload') await this.upload(target)
    else if (source === 'library') await this.#chooseDrawn(target, room)
    else await this.#draw(target)
  }

  async #draw(target: PictureTarget) {
    if (this.mayDraw(target)) await open('/storyUgcImages', { form: this.#form, pictures: this, target })
  }

  /** Lets the user pick a picture of their own. */
  async upload(target: PictureTarget) {
    const part = await openPicture(picture => askForPart(picture, 'cover'))
    const start = Date.now()
    const url = part && (await busy(uploadPart(part)))
    const ended = url ? 'success' : part ? 'upload_failed' : 'cancelled'
    const stage = part ? 'upload' : 'crop'
    const duration_ms = Date.now() - start
    this.track('StoryUgcImageUploadResult', { target_type: typeOf(target), result: ended, stage, duration_ms })
    if (url) await this.take(target, [StoryUgcImage.make({ url })])
  }

  async #chooseDrawn(target: PictureTarget, most: number) {
    const used = this.#imagesOf(target)
    const urls = (await open('/storyUgcImageLibrary', { used, most })) as readonly string[] | 'draw' | undefined
    if (urls === 'draw') await this.#draw(target)
    else if (urls)
      await this.take(
        target,
        urls.map(url => StoryUgcImage.make({ url, source: 'library' })),
      )
  }

  #imagesOf(target: PictureTarget): string[] {
    const { coverUrl } = this.#form.draft
    if (target === cover) return coverUrl ? [coverUrl] : []
    return this.#form.person(target)?.images.map(({ url }) => url) ?? []
  }

  /** Puts pictures into their places. A cover takes the place of the former one. */
  async take(target: PictureTarget, images: readonly StoryUgcImage[]) {
    const about = { target_type: typeOf(target), selected_count: images.length }
    this.track('StoryUgcImageSelectConfirm', { ...about, source_type: images[0]?.source ?? '' })
    if (target !== cover) {
      const isNew = (known: StoryUgcImage[]) => (image: StoryUgcImage) => !known.some(({ url }) => url === image.url)
      return this.#change(target, known => [...known, ...images.filter(isNew(known))])
    }
    this.#form.change({ coverUrl: images[0]!.url }, cover)
    await this.#findFace(cover)
  }

  /** Shows a picture of somebody, and what can be done with it. */
  preview(localId: string, index: number) {
    const images = this.#form.person(localId)?.images ?? []
    const pictures = images.map(({ url, thumbnailUrl }) => pictureAt(url, { thumbnailUrl }))
    return open('/imagePreviewer', { pictures, index, onMore: ({ url }) => this.showUses(localId, url) })
  }

  showUses(localId: string, url: string) {
    const isMain = this.mainOf(localId) === url
    return showMoreOptions(
      {
        ...(isMain
          ? { changeAvatar: () => this.cutFace(localId) }
          : {
              coverPhotoSet: () =>
                this.#change(localId, images =>
                  images.toSorted((a, b) => Number(b.url === url) - Number(a.url === url)),
                ),
            }),
        delete: () => this.remove(localId, url),
      },
      { titles: { coverPhotoSet: t('setAsMainPhoto') } },
    )
  }

  async remove(localId: string, url: string) {
    const question = { name: 'StoryUgcRemoveImageDialog', text: t('deleteImageQuestion') }
    if (await confirm({ ...question, confirm: t('delete'), danger: true }))
      await this.#change(localId, images => images.filter(image => image.url !== url))
  }

  /** Changes the pictures of somebody, who gets another face if the first one changes. */
  async #change(localId: string, edit: (images: StoryUgcImage[]) => StoryUgcImage[]) {
    const before = this.mainOf(localId)
    const images = edit(this.#form.person(localId)?.images ?? [])
    this.#form.changePerson(localId, { images }, `${localId}.images`)
    this.#returnToEditor()
    if (this.mainOf(localId) !== before) await this.#findFace(localId)
  }

  /** Somebody was removed from the cast. */
  #isGone(target: PictureTarget): boolean {
    return target !== cover && !this.#form.person(target)
  }

  #returnToEditor() {
    navigation.returnTo('/storyUgcCreate', ({ draftId }) => draftId === this.#form.draft.draftId)
  }

  /** Lets the user choose which part of the picture is the face. */
  async cutFace(target: PictureTarget) {
    const source = this.mainOf(target)
    const face = await askForFace(source)
    if (face) this.#setFace(target, source, face)
  }

  /** Until it is found, the whole picture stands for it, so that the user can go on. */
  async #findFace(target: PictureTarget) {
    const source = this.mainOf(target)
    this.#setFace(target, source, source)
    if (!source) return void this.#cutting.delete(target)
    this.#cutting.set(target, source)
    const face = await drawnFace(source)
    if (face) this.#setFace(target, source, face)
    if (this.#cutting.get(target) === source) this.#cutting.delete(target)
  }

  /** Comes too late if there is another picture by now. */
  #setFace(target: PictureTarget, source: string, avatarUrl: string) {
    if (this.mainOf(target) !== source) return
    if (target === cover) this.#form.change({ avatarUrl }, cover)
    else this.#form.changePerson(target, { avatarUrl }, `${target}.images`)
  }
}
