import { makeAutoObservable } from 'mobx'
import { characters } from '../../api'
import type { UserModel } from '../../models'

export interface BotInfoDetailArgs {
  bot: UserModel
  /** The list from which it was opened, as events name it. */
  from: string
}
declare module '../../navigation' {
  interface Routes {
    '/botInfoDetail': BotInfoDetailArgs
  }
}

/** Who a character is, in full. */
export class BotInfoDetailLogic {
  readonly #bot: UserModel

  constructor({ bot }: BotInfoDetailArgs) {
    this.#bot = bot
    makeAutoObservable(this)
  }

  get bot(): UserModel {
    return characters().get(this.#bot.userId) ?? this.#bot
  }
}
