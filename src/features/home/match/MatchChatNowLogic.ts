import { when } from 'mobx'
import { openBot } from '../../../characters'
import type { UserModel } from '../../../models'
import { beforeBack, closeCovered, closePage, navigation, tabWanted, transitionTime } from '../../../navigation'

interface MatchChatNowArgs {
  bot: UserModel
  /** What brought them together, by its name in events. */
  from: string
}
declare module '../../../navigation' {
  interface Routes {
    '/matchChatNow': MatchChatNowArgs
  }
}

/** In milliseconds. Then the chat opens by itself. */
const celebration = 3000

/** Celebrates that the user has found a character, and leads to their first chat. Stories show how they begin. */
export class MatchChatNowLogic {
  readonly bot: UserModel
  readonly #from: string
  readonly #gone: AbortSignal
  readonly #end: ReturnType<typeof setTimeout>

  constructor({ bot, from }: MatchChatNowArgs, gone: AbortSignal) {
    this.bot = bot
    this.#from = from
    this.#gone = gone
    this.#end = setTimeout(this.chat, celebration)
    gone.addEventListener('abort', () => clearTimeout(this.#end))
    beforeBack(gone, () => false)
  }

  chat = async () => {
    clearTimeout(this.#end)
    if (!(await openBot(this.bot, `match_${this.#from}`, { autoFocus: !this.bot.storyId })))
      return closePage(this.#gone)
    // Whoever leaves the chat finds it in the list.
    tabWanted.emit('message')
    await when(() => navigation.top?.gone.signal !== this.#gone)
    setTimeout(closeCovered, transitionTime, this.#gone)
  }
}
