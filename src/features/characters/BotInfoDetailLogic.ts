import { makeAutoObservable } from 'mobx'
import { characters, likes } from '../../characters'
import type { UserModel } from '../../models'
import { type DetailSection, detailsOf } from './details'

interface BotInfoDetailArgs {
  bot: UserModel
}
declare module '../../navigation' {
  interface Routes {
    '/botInfoDetail': BotInfoDetailArgs
  }
}

/** Who a character is, in full. */
export class BotInfoDetailLogic {
  readonly #bot: UserModel

  constructor({ bot }: BotInfoDetailArgs, gone: AbortSignal) {
    this.#bot = bot
    makeAutoObservable(this)
    // However often the user changes their mind, the service hears of the last word.
    gone.addEventListener('abort', () => void likes().flush())
  }

  get bot(): UserModel {
    return characters().get(this.#bot.userId) ?? this.#bot
  }

  get sections(): DetailSection[] {
    return detailsOf(this.bot)
  }
}
