import { flag, list, type RecordOf, record, text, whole } from '../common/record'
import { SimpleUserInfo } from './SimpleUserInfo'

const fields = {
  commentIdStr: text(),
  botId: text(),
  content: text(),
  /** In milliseconds. */
  createTime: whole(),
  /** Empty if the comment is about the character, not about a picture. */
  imageUrl: text(),
  isLiked: flag(),
  likeCount: whole(),
  /** The comment that began the thread. Empty for that comment itself. */
  parentIdStr: text(),
  /** The comment that this one answers. */
  replyToIdStr: text(),
  replyCount: whole(),
  /** Without an id if the author has deleted their account. */
  userInfo: SimpleUserInfo,
  replyUserInfo: SimpleUserInfo,
  isDel: flag(),
  isPined: flag(),
}

/** A comment on a character or on one of their pictures. */
export const CommentModel = record({ ...fields, replies: list(record(fields)) })
export type CommentModel = RecordOf<typeof CommentModel>
export type ReplyModel = CommentModel['replies'][number]
