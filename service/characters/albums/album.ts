import { type Move, moved } from '../../../src/common/moves'
import { en } from '../../../src/i18n/en'
import { MediaContentModel, RequestMediaModel } from '../../../src/models'
import { castFilm, castFilmTime, castPhotos } from '../../cast/album'
import { Refusal, Refused } from '../../requests/envelope'
import type { Character } from '../Characters'

interface Cursors {
  /** The `seq` of the last one shown, or 0. */
  cursor: number
  /** Its position, in case it is gone. */
  subCursor: number
  pageSize: number
}

/** The most photos that a creator can add. */
const mostPhotos = 500

/** All pictures of a character but the main one, in order. Their `seq` stays the same when they are moved. */
export const photosOf = ({ userId, media }: Character): MediaContentModel[] =>
  media?.photos.length
    ? media.photos.map((photo, i) => MediaContentModel.make({ ...photo, seq: photo.seq ?? i + 1 }))
    : castPhotos(userId)

/** The films that everybody sees on a character's page. That of the main picture comes first. */
export const momentsOf = ({ userId, motionVideoUrl: url, backgroundThumbnailUrl = '', media }: Character) => [
  ...(url
    ? [
        MediaContentModel.make({
          ...{ imageId: url, characterId: userId, url, thumbnailUrl: backgroundThumbnailUrl },
          ...{ locked: false, isMoment: true, createdAt: castFilm(userId) ? castFilmTime(userId) : 0 },
        }),
      ]
    : []),
  ...(media?.videos ?? []),
]

export function withMoment(character: Character, film: Pick<MediaContentModel, 'url' | 'thumbnailUrl' | 'createdAt'>) {
  const { userId: characterId, media } = character
  const moment = MediaContentModel.make({ ...film, imageId: film.url, characterId, locked: false, isMoment: true })
  return momentsOf(character).some(({ url }) => url === film.url)
    ? media
    : RequestMediaModel.make({ ...media, videos: [moment, ...(media?.videos ?? [])] })
}

export const withoutMoment = ({ media }: Character, url: string): RequestMediaModel =>
  RequestMediaModel.make({ ...media, videos: media?.videos.filter(moment => moment.url !== url) ?? [] })

/** A page of an album. Nothing is skipped or repeated when others are added or removed in the meantime. */
export function albumPage(all: MediaContentModel[], { cursor, subCursor, pageSize }: Cursors) {
  // Films have no number.
  const last = cursor ? all.findIndex(({ seq }) => seq === cursor) : -1
  const start = last >= 0 ? last + 1 : subCursor
  const page = all.slice(start, start + pageSize)
  const end = start + page.length
  return { page, hasMore: end < all.length, nextCursor: page.at(-1)?.seq ?? 0, nextSubCursor: end }
}

export function withPhotos(character: Character, urls: string[]): RequestMediaModel {
  const photos = photosOf(character)
  const added = urls.filter(url => !photos.some(photo => photo.url === url))
  if (photos.length + added.length > mostPhotos) throw new Refusal(Refused.tooLong, en.noImageSlotsLeft)
  const last = Math.max(0, ...photos.map(({ seq }) => seq ?? 0))
  const fresh = added.map((url, i) => MediaContentModel.make({ url, seq: last + i + 1, locked: false }))
  return albumOf(character, [...fresh, ...photos])
}

export const withoutPhotos = (character: Character, urls: string[]) =>
  albumOf(
    character,
    photosOf(character).filter(({ url }) => !urls.includes(url)),
  )

/** A photo that becomes the main picture changes places with it. */
export function withMain(character: Character, url: string): RequestMediaModel | undefined {
  const { backgroundUrl = '' } = character
  const photos = photosOf(character).filter(photo => photo.url !== backgroundUrl)
  const at = photos.findIndex(photo => photo.url === url)
  if (at < 0) return undefined
  return albumOf(character, photos.with(at, MediaContentModel.make({ ...photos[at], url: backgroundUrl })))
}

/** Pictures are named by their addresses. */
export function withOrder(character: Character, moves: Move[]) {
  const photos = new Map(photosOf(character).map(photo => [photo.url, photo]))
  return albumOf(
    character,
    moved([...photos.keys()], moves).map(url => photos.get(url)!),
  )
}

const albumOf = ({ media }: Character, photos: MediaContentModel[]) =>
  RequestMediaModel.make({ ...media, photos, photoCount: photos.length })
