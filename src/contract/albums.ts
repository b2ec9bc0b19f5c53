import { code, flag, list, maybe, record, text, whole } from '../common/record'
import { MediaContentModel, PhotoLikeStatus } from '../models'
import { numbered } from './pages'
import { get, operationId, post, userId } from './request'

// The pictures and films of a character.

/** Both start at 0. */
const cursors = { cursor: whole(), subCursor: whole() }
const next = { hasMore: flag(), nextCursor: whole(), nextSubCursor: whole() }
const album = { operationId, botId: text(), ...cursors, pageSize: numbered.pageSize }

export const listPhotos = get('/character/photos/v2', album, record({ photos: list(MediaContentModel), ...next }))
export const listMoments = get('/character/video/v2', album, record({ videoList: list(MediaContentModel), ...next }))
/** The newest moment of each character who has one. */
export const getMomentUpdates = get(
  '/character/video/update/v2',
  { operationId },
  record({ list: list(record({ botId: text(), timestamp: whole() })) }),
)

/** `like` is what the user thinks. */
export const getPictureInfo = post(
  '/media/info',
  { operationId, botId: text(), url: text(), mediaType: text() },
  record({ likeCount: whole(), commentCount: whole(), like: code(PhotoLikeStatus, PhotoLikeStatus.noState) }),
)
export const likePictures = post('/bot/like/image', {
  operationID: operationId,
  userId,
  botId: text(),
  imgStatusList: list(record({ imgUrl: text(), status: code(PhotoLikeStatus, PhotoLikeStatus.noState) })),
})

/** Each entry lists pictures that were moved together, between the neighbours that stay where they are. */
export const sortPhotos = post('/bot/sort/images', {
  operation_id: operationId,
  bot_id: text(),
  sort: list(list(record({ seq: maybe(whole()), image_url: maybe(text()) }))),
})
