import { makeAutoObservable, observableRef, reaction } from 'mobx'
import { ask } from '../../../api'
import {
  type AlbumPlace,
  askForNewPhoto,
  characters,
  momentUpdates,
  pageOfPhotos,
  photoAdded,
  unlockMedia,
  usesOfPicture,
} from '../../../characters'
import { movesBetween } from '../../../common/moves'
import { flag } from '../../../common/record'
import { track } from '../../../common/track'
import { auditBackground, listMoments, removeMoment, sortPhotos, updateCharacter } from '../../../contract'
import { t } from '../../../i18n'
import { unlockedMedia } from '../../../media'
import {
  botEventParams,
  isMine,
  type Media,
  MediaContentModel,
  pictureAt,
  ReviewStatus,
  type UserModel,
} from '../../../models'
import { open } from '../../../navigation'
import { storedPerUser } from '../../../storage'
import { busy, CustomPagingController, pickPhotos, showMoreOptions, toast } from '../../../ui'
import { albumUploads } from './AlbumUploads'
import { deleteMedia } from './deleteMedia'

/** The most photos to pick at once. */
const atOnce = 9

/** A photo or moment of an album, as it is shown. */
export const mediaOf = (media: MediaContentModel): Media => ({ ...media, isVideo: media.isMoment })

/** The photos and films of a character. The main picture comes first. */
export class PhotoAlbum {
  readonly list: CustomPagingController<MediaContentModel, AlbumPlace>
  /** Short films that everybody sees. */
  moments: readonly MediaContentModel[] = []
  /** The addresses of the photos in the order that the service has, as far as it is loaded. */
  order: readonly string[] = []
  readonly #bot: () => UserModel

  constructor(bot: () => UserModel, gone: AbortSignal) {
    this.#bot = bot
    this.list = new CustomPagingController<MediaContentModel, AlbumPlace>(
      (at, signal) => this.#load(at, signal),
      gone,
      {
        id: photo => photo.url,
        // Creators see at once what they have changed elsewhere.
        cacheKey: isMine(bot()) ? '' : `PHOTOS_${bot().userId}`,
        item: MediaContentModel,
        cacheExpiredDuration: 5 * 60_000,
        madeFor: () => bot().backgroundUrl,
        onCacheExpired: () => this.list.refresh(),
      },
    )
    makeAutoObservable(this, { list: false, moments: observableRef, order: observableRef }, { autoBind: true })
    reaction(() => bot().backgroundUrl, this.becameMain, { signal: gone })
    // Those that were interrupted go on.
    albumUploads()
    photoAdded.on(({ botId, url }) => botId === bot().userId && this.added(url), gone)
  }

  get bot(): UserModel {
    return this.#bot()
  }

  get isOwn(): boolean {
    return isMine(this.bot)
  }

  /** There is nothing but the main picture. */
  get isEmpty(): boolean {
    return this.list.items.length === 1 && this.uploads.length === 0
  }

  get uploads() {
    return albumUploads().of(this.bot.userId)
  }

  /** The user has moved photos, and the service doesn't know yet. Nobody moves those of others. */
  get isMoved(): boolean {
    return this.isOwn && this.#moves.length > 0
  }

  /** Only the creator learns that a reviewer doesn't want the main picture. */
  isRefused(photo: Pick<Media, 'url'>): boolean {
    return this.isOwn && this.isMain(photo) && (this.#wasRefused.get() || this.bot.reviewRejectReason.trim() !== '')
  }

  refusalOf(photo: Pick<Media, 'url'>): string {
    return this.isRefused(photo) ? this.bot.reviewRejectReason.trim() || t('imageFlaggedForReview') : ''
  }

  get #wasRefused() {
    return storedPerUser(`BOT_BACKGROUND_IMAGE_NOT_SAFE_${this.bot.userId}`, flag())
  }

  async #audit() {
    const { userId: botId, reviewStatus } = this.bot
    if (!this.isOwn) return
    const isAsked = reviewStatus === ReviewStatus.featureRejected
    const { result, data } = isAsked
      ? await ask(auditBackground, { botId })
      : { result: true, data: { auditPassed: true } }
    if (result && this.#wasRefused.get() === data.auditPassed) await this.#wasRefused.set(!data.auditPassed)
  }

  isMain({ url }: Pick<Media, 'url'>): boolean {
    return url === this.bot.backgroundUrl
  }

  canMove(photo: MediaContentModel): boolean {
    return !this.isMain(photo)
  }

  /** Shows what the device has, if it is recent. */
  async load() {
    await Promise.all([this.list.loadNext(), this.findMoments(), this.#audit()])
  }

  /** Photos that were moved stay where they are. */
  async refresh(): Promise<boolean> {
    const done = await Promise.all([this.isMoved || this.list.refresh(), this.findMoments()])
    return done.every(Boolean)
  }

  showMoments(moments: readonly MediaContentModel[]) {
    this.moments = moments
  }

  openPage() {
    return open('/album', { album: this })
  }

  /** Photos and moments, in the order in which they are shown. The main picture is always known. */
  get all(): MediaContentModel[] {
    return [...(this.list.items.length ? this.list.items : [this.#main]), ...this.moments]
  }

  /** What the character's page shows: a photo that the user prefers, or the main picture. */
  get cover(): string {
    return this.bot.botSpaceCoverUrl || this.bot.backgroundUrl
  }

  openCover() {
    const cover = pictureAt(this.cover)
    if (this.all.some(({ url }) => url === cover.url)) return this.openPhoto(cover)
    // The user may prefer one that was drawn for them.
    return open('/imagePreviewer', { pictures: [cover], bot: this.bot, from: 'bot_profile' })
  }

  /** One that is locked is unlocked first. */
  async openPhoto(photo: Media) {
    const from = photo.isVideo ? 'botprofile_video' : 'botprofile_photo'
    if (unlockedMedia().isLocked(photo)) {
      track('PhotoGemUnlockClick', { from: 'bot_profile', ...botEventParams(this.bot) })
      if (!(await unlockMedia(this.bot, photo, from))) return
    }
    if (photo.isVideo) momentUpdates().markRead(this.bot.userId)
    const pictures = this.all.map(mediaOf).filter(media => !unlockedMedia().isLocked(media))
    const found = pictures.findIndex(({ url }) => url === photo.url)
    const index = Math.max(found, 0)
    const { bot, usesOf: uses, refusalOf } = this
    await open('/imagePreviewer', { pictures, index, bot, from: 'bot_profile', isAlbum: true, uses, refusalOf })
  }

  async add() {
    const way = await askForNewPhoto()
    if (way === 'draw') await open('/selfie', { bot: this.bot, from: 'profile_photo', isForAlbum: true })
    else if (way) albumUploads().add(this.bot, await pickPhotos(atOnce))
  }

  /** The service has put it right after the main picture, unless it was there already. */
  added(url: string) {
    if (this.order.includes(url) || this.isMain({ url })) return
    this.order = [url, ...this.order]
    const photo = MediaContentModel.make({ url, locked: false })
    this.list.change(photos => photos.toSpliced(1, 0, photo))
  }

  showOptions(photo: MediaContentModel) {
    return showMoreOptions({ ...this.usesOf(photo), delete: () => this.remove(photo) })
  }

  async removeMoment({ url }: MediaContentModel) {
    const { userId: botId, motionVideoUrl } = this.bot
    if (!(await deleteMedia(this.bot, 'video', () => ask(removeMoment, { botId, url })))) return
    this.showMoments(this.moments.filter(moment => moment.url !== url))
    if (motionVideoUrl === url) characters().change(botId, { motionVideoUrl: '' })
  }

  usesOf(photo: Pick<Media, 'url'>) {
    const uses = usesOfPicture(this.bot, photo.url)
    return this.isOwn ? { ...uses, coverPhotoSet: () => this.makeMain(photo) } : uses
  }

  async makeMain({ url }: Pick<Media, 'url'>) {
    const { userId: botId } = this.bot
    const { result, data, errorMsg } = await busy(ask(updateCharacter, { botId, backgroundUrl: url }))
    if (!result) return toast.refused(errorMsg)
    characters().receive([data])
    toast.success(t('coverPhotoSet'))
  }

  /** A photo of the album has changed places with the main picture, unless a new one has replaced it. */
  becameMain(url: string, former: string) {
    this.order = this.order.map(other => (other === url ? former : other))
    this.list.change(photos => {
      if (!photos.length) return photos
      const at = photos.findIndex(photo => photo.url === url)
      if (at < 0) return photos.with(0, this.#main)
      return photos.with(0, photos[at]!).with(at, photos[0]!)
    })
  }

  async remove({ url }: MediaContentModel) {
    const request = { botId: this.bot.userId, action: 1, photos: [{ url, is_public: true }] }
    const isGone = await deleteMedia(this.bot, 'photo', async () => {
      const answer = await ask(updateCharacter, request)
      if (answer.result) characters().receive([answer.data])
      return answer
    })
    if (isGone) this.removed(url)
  }

  removed(url: string) {
    this.order = this.order.filter(other => other !== url)
    this.list.change(photos => photos.filter(photo => photo.url !== url))
  }

  move(from: number, to: number) {
    this.list.change(photos => photos.toSpliced(from, 1).toSpliced(to, 0, photos[from]!))
  }

  async saveOrder() {
    const seqOf = new Map(this.list.items.map(photo => [photo.url, photo.seq]))
    const sort = this.#moves.map(move =>
      move.map((url, i) => {
        const stays = url !== null && (i === 0 || i === move.length - 1)
        return { seq: stays ? (seqOf.get(url) ?? null) : null, image_url: url }
      }),
    )
    const { result, errorMsg } = await busy(ask(sortPhotos, { bot_id: this.bot.userId, sort }))
    if (!result) return toast.refused(errorMsg, t('saveFailed'))
    this.order = this.#shown
    toast.success(t('savedSuccessfully'))
  }

  cancelOrder() {
    const places = new Map(this.order.map((url, place) => [url, place]))
    this.list.change(photos => photos.toSorted((a, b) => (places.get(a.url) ?? -1) - (places.get(b.url) ?? -1)))
  }

  get #main(): MediaContentModel {
    const { backgroundUrl: url, backgroundThumbnailUrl: thumbnailUrl } = this.bot
    return MediaContentModel.make({ url, thumbnailUrl, locked: false })
  }

  get #shown(): string[] {
    return this.list.items.filter(photo => !this.isMain(photo)).map(photo => photo.url)
  }

  get #moves() {
    return movesBetween(this.order, this.#shown)
  }

  async findMoments(): Promise<boolean> {
    const found: MediaContentModel[] = []
    for (let at = { cursor: 0, subCursor: 0 }; ; ) {
      const { result, data } = await ask(listMoments, { botId: this.bot.userId, ...at, pageSize: 10 })
      if (!result) return false
      found.push(...data.videoList)
      const { hasMore, nextCursor: cursor, nextSubCursor: subCursor } = data
      if (!hasMore || (cursor === at.cursor && subCursor === at.subCursor)) break
      at = { cursor, subCursor }
    }
    this.showMoments(found)
    return true
  }

  async #load(at: AlbumPlace | undefined, signal: AbortSignal) {
    const { userId, backgroundUrl } = this.bot
    const page = await pageOfPhotos(userId, at, signal)
    if (!('items' in page)) return page
    const others = page.items.filter(photo => photo.url !== backgroundUrl)
    this.loaded(
      others.map(photo => photo.url),
      !at,
    )
    return { ...page, items: at ? others : [this.#main, ...others] }
  }

  loaded(urls: readonly string[], isFirst: boolean) {
    this.order = [...new Set([...(isFirst ? [] : this.order), ...urls])]
  }
}
