import { code, flag, list, maybe, type RecordOf, record, text, whole } from '../common/record'
import { PhotoLikeStatus } from './enumerations'

/** A photo, video or voice clip in a character's album. */
export const MediaContentModel = record(
  {
    imageId: text(),
    characterId: text(),
    isRolePlayPhoto: flag(),
    seq: maybe(whole()),
    url: text(),
    locked: flag(true),
    waitingToPay: flag(),
    paid: flag(),
    thumbnailUrl: text(),
    /** Shown while the media is locked. */
    blurUrl: text(),
    duration: whole(),
    like: code(PhotoLikeStatus, PhotoLikeStatus.noState),
    generateVideo: flag(true),
    isMoment: flag(),
    videoId: text(),
    createdAt: whole(),
    isPinned: flag(),
  },
  // What is still to be paid for can't be seen either.
  media => (media.waitingToPay === true && media.paid !== true ? { ...media, locked: true } : media),
)
export type MediaContentModel = RecordOf<typeof MediaContentModel>

/** A character's album. */
export const RequestMediaModel = record({
  photos: list(MediaContentModel),
  videos: list(MediaContentModel),
  /** The first one is the character's voice sample. */
  audios: list(MediaContentModel),
  otherPhotos: list(MediaContentModel),
  photoCount: whole(),
  videoCount: whole(),
})
export type RequestMediaModel = RecordOf<typeof RequestMediaModel>

/** A picture or video, wherever it is shown. */
export interface Media extends Pick<MediaContentModel, 'url' | 'thumbnailUrl' | 'blurUrl' | 'locked'> {
  isVideo: boolean
  /** The user has sent it to a character. */
  isFromUser?: boolean
  /** A page of a comic. */
  isComic?: boolean
  /** It shows a scene of the chat, for which this task has drawn it. */
  sceneId?: string
}

export const pictureAt = (url: string, more: Partial<Media> = {}): Media => ({
  ...{ url, thumbnailUrl: '', blurUrl: '', locked: false, isVideo: false },
  ...more,
})
