import { ask } from '../api'
import { listPhotos } from '../contract'

/** Where a page of an album begins. */
export interface AlbumPlace {
  cursor: number
  subCursor: number
}

const start: AlbumPlace = { cursor: 0, subCursor: 0 }
const pageSize = 30

/** Loads a page of a character's photos, as lists need it. */
export async function pageOfPhotos(botId: string, at: AlbumPlace = start, signal: AbortSignal) {
  const answer = await ask(listPhotos, { botId, ...at, pageSize }, { signal })
  if (!answer.result) return answer
  const { photos, hasMore, nextCursor: cursor, nextSubCursor: subCursor } = answer.data
  return { items: photos, next: hasMore ? { cursor, subCursor } : null }
}

/** The first photos of a character, or none if they can't be loaded. */
export async function firstPhotos(botId: string, pageSize: number, signal: AbortSignal) {
  return (await ask(listPhotos, { botId, ...start, pageSize }, { signal })).data.photos
}
