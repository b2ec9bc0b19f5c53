import { Comments } from '../../../comments'
import type { CommentModel, UserModel } from '../../../models'

interface CommentsDetailPageArgs {
  bot: UserModel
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

  constructor({ bot, comment }: CommentsDetailPageArgs, gone: AbortSignal) {
    this.comments = new Comments(bot, gone, comment && { first: comment })
  }
}
