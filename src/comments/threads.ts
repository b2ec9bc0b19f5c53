/*
 * Computes the next list of comments after a change, with answers nested one level deep. The
 * functions leave their input as it is and return new arrays, so a caller has to store the result.
 */
import type { CommentModel, ReplyModel } from '../models'

// Changes to a list of comments, each with its answers.

type Comments = readonly CommentModel[]

export const answersIn = (answers: Comments, { commentIdStr }: CommentModel): ReplyModel[] =>
  answers.filter(answer => answer.parentIdStr === commentIdStr)

export const changed = (
  comments: Comments,
  id: string,
  values: (comment: CommentModel | ReplyModel) => Partial<CommentModel>,
): Comments =>
  comments.map(comment => {
    if (comment.commentIdStr === id) return { ...comment, ...values(comment) }
    // Comments that neither match nor hold the reply keep their identity, so a comparison by
    // reference sees them as unchanged.
    if (!comment.replies.some(reply => reply.commentIdStr === id)) return comment
    const replies = comment.replies.map(reply => (reply.commentIdStr === id ? { ...reply, ...values(reply) } : reply))
    return { ...comment, replies }
  })

/** A new comment stands below the pinned one, and a new answer right after what it answers. */
export function withNew(comments: Comments, added: CommentModel): Comments {
  const { parentIdStr, replyToIdStr } = added
  // Without a pinned comment the index is -1, so the new one goes to 0; with pinned ones at 0 and
  // 1, it goes to 2.
  if (!parentIdStr) return comments.toSpliced(comments.findLastIndex(comment => comment.isPined) + 1, 0, added)
  return comments.map(comment => {
    if (comment.commentIdStr !== parentIdStr) return comment
    // An answer to the comment itself matches no reply, and -1 + 1 puts it first.
    const after = comment.replies.findIndex(reply => reply.commentIdStr === replyToIdStr)
    return {
      ...comment,
      replyCount: comment.replyCount + 1,
      replies: comment.replies.toSpliced(after + 1, 0, added),
    }
  })
}

export const withoutAuthor = (comments: Comments, author: string): Comments =>
  comments
    .filter(({ userInfo }) => userInfo.userId !== author)
    .map(comment => ({ ...comment, replies: comment.replies.filter(({ userInfo }) => userInfo.userId !== author) }))

/**
 * An empty `parentId` means that `id` is a comment, which goes together with its replies.
 * Otherwise the parent's count drops by one, but not below 0, even if the reply is not in the
 * list.
 */
export const without = (comments: Comments, id: string, parentId: string): Comments =>
  parentId
    ? comments.map(comment =>
        comment.commentIdStr === parentId
          ? {
              ...comment,
              replyCount: Math.max(comment.replyCount - 1, 0),
              replies: comment.replies.filter(reply => reply.commentIdStr !== id),
            }
          : comment,
      )
    : comments.filter(comment => comment.commentIdStr !== id)
