import { flag, list, maybe, part, type RecordOf, record, text, whole } from '../common/record'
import { BotHistoryModel, Favor, LikeStatus, NovelDetailModel, NovelListItemModel, UserModel } from '../models'
import { CharacterPage, characterList, cursor, numbered, offset } from './pages'
import { get, operationID, operationId, post, userId } from './request'

// A single character

export const findCharacter = post(
  '/character/v5/findOne',
  { targetId: text() },
  record({
    kind: whole(),
    characterInfo: maybe(UserModel),
    rolePlayInfo: maybe(UserModel),
    novelInfo: maybe(NovelDetailModel),
  }),
)
/** Finds the character that a shared link leads to. */
export const findSharedCharacter = post('/character/find/code', { operationID, code: text() }, part(UserModel))
/** Finds the characters that these chats belong to, each in one of the three lists. */
export const findChatCharacters = post(
  '/character/chat',
  { operationId, botIdList: list(text()) },
  record({ botList: list(UserModel), rolePlayBotList: list(UserModel), novelBotList: list(NovelListItemModel) }),
)

export const getFavor = get('/bot/favorValue', { operationID, botId: text() }, Favor)
export const likeCharacter = post('/character/like', { operationID, botId: text(), status: whole(LikeStatus.like) })
export const unlikeCharacter = post('/character/unlike', {
  operationID,
  botId: text(),
  originalBotId: text(),
  cloneBotId: text(),
})
export const getLiked = get(
  '/character/likes',
  { operationId, ...cursor },
  record({ list: characterList, hasMore: flag(), nextCursor: maybe(whole()) }),
)
/** Whether a character may write while the user is away. */
export const setAwayMessages = post('/character/awayMessages', { operationID, userId, botId: text(), status: flag() })
/** With a tag, applies to all characters that have it. */
export const showLessOf = post('/character/uninterest', { operationId, botId: text(), tag: maybe(text()) })
export const unmatch = post('/character/unmatch', {
  operationID,
  userId,
  botId: text(),
  botKind: whole(),
  reason: text(),
  messageId: maybe(text()),
})
/** Whether the main picture of a character who wasn't featured was refused. */
export const auditBackground = get(
  '/character/background/audit',
  { operationId, botId: text() },
  record({ auditPassed: flag(true) }),
)
export const blockCharacter = post('/character/block', {
  operationID,
  userId,
  botId: text(),
  content: text(),
  messageId: maybe(text()),
})
export const getBlockedCharacters = post('/character/v2/block/list', { operationID, userId }, characterList)
/** If the creator is blocked too, the refusal names them. */
export const unblockCharacter = post(
  '/character/v2/block/del',
  { operationID, userId, botId: text() },
  record({ user: maybe(part(UserModel)) }),
)

/** The state of a character's chat histories after a change. */
export const Histories = record({ currentHistoryBotId: text(), personaId: text(), historyList: list(BotHistoryModel) })
export type Histories = RecordOf<typeof Histories>
const history = { operationId, originalBotId: text(), historyBotId: text() }
export const createHistory = post(
  '/character/history/create',
  { operationId, originalBotId: text(), title: text() },
  Histories,
)
export const switchHistory = post('/character/history/switch', history, Histories)
export const renameHistory = post('/character/history/rename', { ...history, title: text() }, Histories)
export const deleteHistory = post('/character/history/delete', history, Histories)

// Feeds

const wish = { showMeType: maybe(whole()) }
export const usesRecommendations = get('/character/use/recommend', { operationId }, record({ useRecommend: flag() }))
export const recommend = get('/character/recommend', { operationId, ...offset, ...wish }, CharacterPage)
const feed = { operationID, userId, ...offset, ...wish, tagList: list(text()) }
export const listCharacters = post('/character/v14/listCharacters', feed, CharacterPage)
export const swipeCharacters = post('/character/swipe', feed, CharacterPage)
export const listTags = get(
  '/character/listTag',
  { operationID, userId, version: whole(1) },
  record({ list: list(text()), showIndex: whole() }),
)

export const listOwnCharacters = post(
  '/character/v2/listSelfBot',
  { operationID, userId, ...numbered, visibility: maybe(whole()), sortType: whole() },
  record({ list: characterList }),
)
