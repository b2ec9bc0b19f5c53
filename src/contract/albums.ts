import { flag, list, maybe, record, text, whole } from '../common/record'
import { MediaContentModel } from '../models'
import { numbered } from './pages'
import { get, operationId, post } from './request'

// The pictures and films of a character.

/** Both start at 0. */
const cursors = { cursor: whole(), subCursor: whole() }
const next = { hasMore: flag(), nextCursor: whole(), nextSubCursor: whole() }
const album = { operationId, botId: text(), ...cursors, pageSize: numbered.pageSize }

export const listPhotos = get('/character/photos/v2', album, record({ photos: list(MediaContentModel), ...next }))
export const listMoments = get('/character/video/v2', album, record({ videoList: list(MediaContentModel), ...next }))

/** Each entry lists pictures that were moved together, between the neighbours that stay where they are. */
export const sortPhotos = post('/bot/sort/images', {
  operation_id: operationId,
  bot_id: text(),
  sort: list(list(record({ seq: maybe(whole()), image_url: maybe(text()) }))),
})
