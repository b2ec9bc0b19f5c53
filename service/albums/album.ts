import { MediaContentModel } from '../../src/models'
import { castPhotos } from '../cast/album'
import type { Character } from '../characters/Characters'

interface Cursors {
  /** The `seq` of the last one shown, or 0. */
  cursor: number
  /** Its position, in case it is gone. */
  subCursor: number
  pageSize: number
}

/** All pictures of a character but the main one, in the order of their album. */
export const photosOf = ({ userId, media }: Character): MediaContentModel[] =>
  (media?.photos ?? castPhotos(userId)).map(photo => MediaContentModel.make(photo))

/** The films that everybody sees on a character's page. */
export const momentsOf = ({ userId, motionVideoUrl, backgroundThumbnailUrl = '' }: Character): MediaContentModel[] =>
  motionVideoUrl
    ? [
        MediaContentModel.make({
          imageId: motionVideoUrl,
          characterId: userId,
          url: motionVideoUrl,
          thumbnailUrl: backgroundThumbnailUrl,
          locked: false,
          isMoment: true,
        }),
      ]
    : []

/** A page of an album. Nothing is skipped or repeated when others are added or removed in the meantime. */
export function albumPage(all: MediaContentModel[], { cursor, subCursor, pageSize }: Cursors) {
  const last = all.findIndex(({ seq }) => seq === cursor)
  const start = !cursor ? 0 : last >= 0 ? last + 1 : subCursor
  const page = all.slice(start, start + pageSize)
  const end = start + page.length
  return { page, hasMore: end < all.length, nextCursor: page.at(-1)?.seq ?? 0, nextSubCursor: end }
}
