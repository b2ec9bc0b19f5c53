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

/** Everything there is to read about a character. */
export class BotInfoDetailLogic {
  readonly #bot: UserModel

  constructor({ bot }: BotInfoDetailArgs, gone: AbortSignal) {
    this.#bot = bot
    makeAutoObservable(this)
    // Sends only the user's final choice to the service.
    gone.addEventListener('abort', () => void likes().flush())
  }

  get bot(): UserModel {
    return characters().get(this.#bot.userId) ?? this.#bot
  }

  get sections(): DetailSection[] {
    return detailsOf(this.bot)
  }
}
