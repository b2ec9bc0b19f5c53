/*
 * Declares the requests that link users with creators: finding a creator's characters, sending
 * gems, following, blocking, and reading the questions of creators with their answers. Each is
 * built by `get` or `post` from a path, the fields to send and, where something is read back, the
 * shape of the answer. Blocked creators come in numbered pages, followed ones by a cursor.
 */
import { flag, list, maybe, type RecordOf, record, text, whole } from '../common/record'
import { SimpleUserInfo, UserModel } from '../models'
import { characterList, cursor, numbered } from './pages'
import { get, operationID, operationId, post, userId } from './request'

/** `botType`: 1 for everything public, 2 for featured characters. */
export const searchByCreator = post(
  '/character/searchByCreator',
  { operationID, userId, ...numbered, creatorUserId: text(), botType: whole(1) },
  record({ user: SimpleUserInfo, total: maybe(whole()), list: characterList, hasNewBot: flag() }),
)

/** A gift of gems. `url` is its picture. A repeated operation gives nothing more. */
export const rewardCreator = post(
  '/user/reward',
  { operationID: text(), fromUserId: userId, botId: text(), gems: whole(), toUserId: text(), url: text() },
  record({ isSuccess: flag() }),
)

export const follow = post('/follow', { operationId, creatorId: text() })
export const unfollow = post('/follow/unfollow', { operationId, creatorId: text() })
/**
 * Both follow lists share this shape, so a change here reaches both. `nextCursor` may be absent,
 * which a caller has to handle before asking for more.
 */
const people = record({ list: list(SimpleUserInfo), nextCursor: maybe(whole()) })
export const getFollowed = get('/follow/list', { operationId, ...cursor }, people)
export const getFollowers = get('/follow/follower/list', { operationId, ...cursor }, people)

/**
 * `botId` and `messageId` may be left out, since a creator can be blocked without naming a
 * character or a message.
 */
export const blockCreator = post('/bot_creator/block', {
  operationID,
  userId,
  creatorId: text(),
  content: text(),
  botId: maybe(text()),
  messageId: maybe(text()),
})
export const unblockCreator = post('/bot_creator/unblock', { operationID, userId, creatorId: text() })
export const getBlockedCreators = post(
  '/bot_creator/block/list',
  { operationID, userId, ...numbered },
  record({ list: list(UserModel) }),
)

const FAQModel = record({
  question: text(),
  /** In Markdown. */
  answer: text(),
  type: text(),
  seq: whole(),
})
export type FAQModel = RecordOf<typeof FAQModel>
/** What creators ask. */
export const getCreatorFaq = get('/character/creator/faq', { operationId }, record({ faqList: list(FAQModel) }))
