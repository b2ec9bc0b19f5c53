import { makeAutoObservable } from 'mobx'
import { characters } from '../../characters'
import { trackWith } from '../../common/track'
import { botEventParams, chatIdOf, type UserModel } from '../../models'
import { isOnTop } from '../../navigation'

/** The character of the chat, and the current history. */
export class Chat {
  /** The list that opened the chat, by its name in events. */
  readonly from: string
  /** Aborts when the page closes. */
  readonly gone: AbortSignal
  readonly track = trackWith(() => {
    const { bot, id } = this
    const chat = { original_bot_id: bot.userId, chat_bot_id: id, is_history: id !== bot.userId }
    return { ...botEventParams(bot), ...chat }
  })
  readonly #bot: UserModel

  constructor(bot: UserModel, from: string, gone: AbortSignal) {
    this.#bot = bot
    this.from = from
    this.gone = gone
    makeAutoObservable(this, { from: false, track: false, gone: false })
  }

  get bot(): UserModel {
    return characters().get(this.#bot.userId) ?? this.#bot
  }

  /** Identifies the chat's messages. */
  get id(): string {
    return chatIdOf(this.bot)
  }

  /** The page is the top layer. */
  get isOnTop(): boolean {
    return isOnTop(this.gone)
  }
}
