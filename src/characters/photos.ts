import { ask } from '../api'
import { listPhotos, listSelfies } from '../contract'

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

/** The addresses of the newest photos that a character has taken for the user, or none if they can't be loaded. */
export async function selfiesOf(botId: string, signal: AbortSignal): Promise<string[]> {
  const { data } = await ask(listSelfies, { botId, source: 'selfie', cursor: 0 }, { signal })
  return data.imgs.filter(({ locked }) => !locked).map(({ url }) => url)
}
