/*
 * Connects the app's comment requests to the stored comments. Before a reply goes out, the
 * handlers check what the user may see, `Comments` does the reading or writing, and `seenBy` gives
 * comments the app's shape with their people attached. What is reserved for a character's creator
 * goes through `onOwn`, while deleting one's own comment compares the author instead. New comments
 * and likes also lead to notices for the people concerned.
 */
import {
  countComments,
  createComment,
  deleteComment,
  deleteCommentOfOther,
  findComment,
  likeComment,
  listComments,
  listReplies,
  pinComment,
  reportComment,
  unpinComment,
} from '../../src/contract'
import type { Parts } from '../parts'
import type { Api } from '../requests/Api'
import { Refusal, Refused } from '../requests/envelope'
import type { Comment } from './Comments'

/** The number of answers that come with a comment. */
const answersAtOnce = 2

export function commentPaths(api: Api, { comments, characters, creators, notifications, storage, clock }: Parts) {
  // Looks up all people in one go. The result keeps the length and order of `found`, which
  // `findComment` relies on. Whoever `creators.seenBy` doesn't return is shown as an empty object.
  const seenBy = (userId: string, found: Comment[]) => {
    const authors = new Set(found.flatMap(({ author, replyToAuthor }) => [author, replyToAuthor]))
    const people = new Map(
      creators
        .seenBy(userId, authors)
        .map(({ userId, name, avatar, creatorLevel }) => [userId, { userId, name, avatar, creatorLevel }]),
    )
    return found.map(comment => ({
      commentIdStr: comment.commentId,
      botId: comment.botId,
      content: comment.content,
      createTime: comment.createdAt,
      imageUrl: comment.imageUrl,
      isLiked: comment.isLiked,
      likeCount: comment.likeCount,
      parentIdStr: comment.parentId,
      replyToIdStr: comment.replyToId,
      replyCount: comment.replyCount,
      isPined: comment.isPinned,
      userInfo: people.get(comment.author) ?? {},
      replyUserInfo: people.get(comment.replyToAuthor) ?? {},
    }))
  }

  /** A comment on a character whom the user may know of. */
  const open = (userId: string, commentId: string) => {
    // The character is taken from the stored comment, so the check is made on the one that the
    // comment really belongs to.
    const comment = comments.get(userId, commentId)
    return { comment, character: characters.open(userId, comment.botId) }
  }

  /** A comment on a character whom this user has made. */
  const onOwn = (userId: string, commentId: string) => {
    const { comment, character } = open(userId, commentId)
    if (character.creator !== userId)
      throw new Refusal(Refused.notFound, 'Only the creator of this character can do this.')
    return comment
  }

  api.own(listComments, ({ userId, input: { botId, imageUrl, page, pageSize } }) => {
    const about = { botId: characters.open(userId, botId).userId, imageUrl: imageUrl ?? '' }
    const found = comments.page(userId, about, page, pageSize)
    // Up to two answers for each comment, in one flat list: ten comments bring 20 at most.
    // `parentIdStr` tells the threads apart. Comments without visible answers cost no query.
    const answers = found.flatMap(({ commentId, replyCount }) =>
      replyCount ? comments.answers(userId, commentId, 1, answersAtOnce) : [],
    )
    return { comments: seenBy(userId, found), secondComments: seenBy(userId, answers) }
  })
  api.own(listReplies, ({ userId, input: { commentIdStr, page, pageSize } }) => {
    const answers = comments.answers(userId, commentIdStr, page, pageSize)
    // Called only for its refusal. The first answer is enough, since `Comments.add` gives an
    // answer the character of the comment it answers. With no answers there is nothing to check.
    for (const { botId } of answers.slice(0, 1)) characters.open(userId, botId)
    return { comments: seenBy(userId, answers) }
  })
  api.own(findComment, ({ userId, input: { commentIdStr, page, pageSize } }) => {
    const { comment } = open(userId, commentIdStr)
    // For an answer, the whole thread is shown around it. If the author of the top comment is
    // blocked, this refuses the request, even though the answer itself is visible.
    const parent = comment.parentId ? comments.get(userId, comment.parentId) : comment
    const [queryComment, parentComment] = seenBy(userId, [comment, parent])
    const answers = comments.answers(userId, parent.commentId, page, pageSize)
    return { queryComment: queryComment!, parentComment: parentComment!, secondComments: seenBy(userId, answers) }
  })
  api.own(countComments, ({ userId, input }) => ({
    commentCount: comments.count(userId, characters.open(userId, input.botId).userId),
  }))

  api.own(createComment, ({ userId, input: { operationId, botId, imageUrl, content, replyToIdStr } }) => {
    const about = { botId: characters.open(userId, botId).userId, imageUrl: imageUrl ?? '' }
    const comment = comments.add(userId, operationId, { ...about, content, replyToId: replyToIdStr ?? '' })
    // An answer belongs to the character of the comment it answers, which needn't be the one in
    // the request, so the creator is looked up from the stored comment.
    const { creator } = characters.open(userId, comment.botId)
    // As a set, so that a creator who is also the one being answered is told once.
    for (const concerned of new Set([comment.replyToAuthor, creator]))
      notifications.tell(concerned, {
        kind: 'pic_comment_reply',
        by: userId,
        botId: comment.botId,
        about: comment.commentId,
      })
    return seenBy(userId, [comment])[0]!
  })
  api.own(likeComment, ({ userId, input }) => {
    const { commentId, author, botId } = open(userId, input.commentIdStr).comment
    // Any action other than 1 takes the like back, and the notice with it.
    const isLiked = input.action === 1
    comments.like(userId, commentId, isLiked)
    const notice = { kind: 'pic_comment_like', by: userId, botId, about: commentId } as const
    if (isLiked) notifications.tell(author, notice)
    else notifications.takeBack(author, notice)
  })

  api.own(pinComment, ({ userId, input }) => comments.pin(onOwn(userId, input.commentIdStr), true))
  api.own(unpinComment, ({ userId, input }) => comments.pin(onOwn(userId, input.commentIdStr), false))

  api.own(deleteComment, ({ userId, input }) => {
    // The character isn't opened here, so authors can delete what they wrote even if the character
    // is no longer open to them.
    const { author, commentId } = comments.get(userId, input.commentIdStr)
    if (author !== userId) throw new Refusal(Refused.notFound, 'This is not your comment.')
    comments.delete(commentId)
  })
  api.own(deleteCommentOfOther, ({ userId, input }) => comments.delete(onOwn(userId, input.commentIdStr).commentId))

  api.own(reportComment, ({ userId, input }) => {
    const { commentId } = open(userId, input.commentIdStr).comment
    storage.run(
      'insert into feedback (userId, source, content, sentAt) values (?, ?, ?, ?)',
      userId,
      'comment_report',
      JSON.stringify({ commentId, reasons: input.reason }),
      clock(),
    )
  })
}
