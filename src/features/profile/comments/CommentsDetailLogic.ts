import { Comments } from '../../../comments'
import { track } from '../../../common/track'
import type { CommentModel, UserModel } from '../../../models'

interface CommentsDetailPageArgs {
  bot: UserModel
  /** The place where the user came from, by its name in events. */
  from: string
  /** Shown at the top. */
  comment?: CommentModel
}
declare module '../../../navigation' {
  interface Routes {
    '/commentsDetail': CommentsDetailPageArgs
  }
}

/** All comments on a character. */
export class CommentsDetailLogic {
  readonly comments: Comments

  constructor({ bot, from, comment }: CommentsDetailPageArgs, gone: AbortSignal) {
    this.comments = new Comments(bot, gone, comment && { first: comment })
    track('BotCommentShow', { from })
  }
}
