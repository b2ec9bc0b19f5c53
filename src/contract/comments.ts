import { list, maybe, record, text, whole } from '../common/record'
import { CommentModel } from '../models'
import { numbered } from './pages'
import { operationId, post } from './request'

const comment = { operationId, commentIdStr: text() }
/** 1 for comments on a character, 0 for those on a picture. */
const place = { botId: text(), imageUrl: maybe(text()), commentType: whole() }

/** The pinned comment comes first. `secondComments` are the first answers to each. */
export const listComments = post(
  '/media/comment/list',
  { operationId, ...place, ...numbered },
  record({ comments: list(CommentModel), secondComments: list(CommentModel) }),
)
export const listReplies = post(
  '/media/comment/second',
  { ...comment, ...numbered },
  record({ comments: list(CommentModel) }),
)
/** A comment with its thread: the one that began it, and the first answers. */
export const findComment = post(
  '/media/comment/single',
  { ...comment, ...numbered },
  record({ queryComment: CommentModel, parentComment: CommentModel, secondComments: list(CommentModel) }),
)
/** A repeated operation adds nothing new. */
export const createComment = post(
  '/media/comment/create',
  {
    operationId: text(),
    ...place,
    content: text(),
    parentIdStr: maybe(text()),
    replyToIdStr: maybe(text()),
    replyToUserId: maybe(text()),
  },
  CommentModel,
)
/** `action`: 1 to like, 2 to take it back. */
export const likeComment = post('/media/comment/like', { ...comment, action: whole() })
export const pinComment = post('/media/comment/pin', { ...comment, botId: text() })
export const unpinComment = post('/media/comment/unpin', { ...comment, botId: text() })
export const reportComment = post('/media/comment/report', { ...comment, reason: list(text()) })
export const deleteComment = post('/media/comment/delete', comment)
/** For the character's creator, who can delete comments of others. */
export const deleteCommentOfOther = post('/media/comment/creator/delete', comment)

export const countComments = post(
  '/bot/comment/info',
  { operationId, botId: text() },
  record({ commentCount: whole() }),
)
