import { record, text } from '../common/record'
import { characterList } from './pages'
import { operationID, operationId, post, userId } from './request'

// What only the pages of characters and creators ask for.

export const findSimilar = post('/character/similar', { operationId, botId: text() }, characterList)
export const giveNickname = post('/character/nickname', { userId, botId: text(), nickname: text() })
export const deleteNickname = post('/character/nickname/delete', { userId, botId: text() })
/** How the character sounds to this user. */
export const giveVoice = post('/character/voice', { operationId, botId: text(), voiceId: text() })
/** A picture for the user's chat with a character. Without one, the character's own is shown. */
export const setChatBackground = post('/user/setChatImages', {
  operationID,
  userId,
  botId: text(),
  chatImageUrl: text(),
})
/** What the user sees in place of a character's own picture and face. */
export const setCover = post('/user/setBotSpaceCoverImage', {
  operationID,
  userId,
  botId: text(),
  botSpaceCoverUrl: text(),
})
export const setFace = post('/user/setBotAvatarImage', { operationID, userId, botId: text(), botAvatarUrl: text() })

/** The link may be relative to the app's address. */
const Link = record({ shareLink: text() })
export const shareCharacter = post('/bot/share', { operationID, userId, botId: text() }, Link)
/** Here, `userId` is the creator. */
export const shareCreator = post('/user/homepage/shareLink', { operationId, userId: text() }, Link)
