/*
 * Pages through the characters that have a given tag. The route supplies the tag and the character
 * it belongs to, whose id goes along with each request.
 */
import { ask } from '../../../api'
import { searchByTag } from '../../../contract'
import type { UserModel } from '../../../models'
import { CustomPagingController } from '../../../ui'
import { nextIfAny, pageIn } from '../characterPages'

interface SearchBotTagArgs {
  /** Whose tag it is. */
  bot: UserModel
  tag: string
}
declare module '../../../navigation' {
  interface Routes {
    '/searchBotTag': SearchBotTagArgs
  }
}

/** The characters that have a tag. */
export class SearchBotTagLogic {
  readonly tag: string
  readonly list: CustomPagingController<UserModel>

  constructor({ bot, tag }: SearchBotTagArgs, gone: AbortSignal) {
    this.tag = tag
    // Counts in offsets from 0, not in page numbers. `pageIn` and `nextIfAny` make the page out of
    // the answer.
    const load = async (offset = 0, signal: AbortSignal) =>
      pageIn(await ask(searchByTag, { tag, botId: bot.userId, offset, pageSize: 20 }, { signal }), nextIfAny)
    this.list = new CustomPagingController(load, gone, { id: found => found.userId })
  }
}
