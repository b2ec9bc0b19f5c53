import { ask, type NetResultData } from '../api'
import { event } from '../common/event'
import { updateCharacter } from '../contract'
import { characters } from './CharacterStore'

/** A photo has come into the album of one of the user's characters. */
export const photoAdded = event<{ botId: string; url: string }>()

/** Puts a photo into the album of one's own character, where everybody sees it. */
export async function addToAlbum(botId: string, url: string, signal?: AbortSignal): Promise<NetResultData> {
  const photos = [{ url, is_public: true }]
  const answer = await ask(updateCharacter, { botId, action: 0, photos }, { signal })
  if (!answer.result) return answer
  characters().receive([answer.data])
  photoAdded.emit({ botId, url })
  return answer
}
