import { observable, runInAction } from 'mobx'
import { ask } from '../../api'
import { characters } from '../../characters'
import { getFavor } from '../../contract'
import { t } from '../../i18n'
import { favorNeededForLevel, favorOf, type MessageModel, MessageStatus, messageSent, withFavor } from '../../models'
import { haptic } from '../../platform/haptic'
import { appConfig } from '../../session'
import { toast } from '../../ui'
import type { Chat } from './Chat'
import type { ChatTurns } from './ChatTurns'
import type { ChatMessageList } from './list/ChatMessageList'

/** Delays in milliseconds. */
const shownFor = 1200
const pauseBeforeLevel = 1600

/** Counts the affection points that the user's messages earn, and announces new levels. */
export class ChatFavor {
  /** Points to show next to a message, by message id. */
  readonly gains = observable.map<string, number>()
  readonly #chat: Chat
  readonly #list: ChatMessageList
  readonly #turns: ChatTurns

  constructor(chat: Chat, list: ChatMessageList, turns: ChatTurns) {
    this.#chat = chat
    this.#list = list
    this.#turns = turns
    messageSent.on(message => message.bot_id === chat.id && void this.#sent(message), chat.gone)
  }

  async #sent(message: MessageModel) {
    const { client_msg_id: id, status } = message
    const { bot, gone } = this.#chat
    const points = favorOf(appConfig(), bot, message)
    if (status !== MessageStatus.succeeded || points === 0 || this.#turns.regenerated.includes(id)) return
    // Nobody in danger or grief wants to hear about points.
    const isTold = !this.#list.isCare
    if (isTold) this.#show(id, points)
    let favor = withFavor(appConfig(), bot, points)
    // Close to the next level, the service's values decide.
    const left = favorNeededForLevel(appConfig(), bot.favorLevel) - bot.currentLevelFavorValue - points
    if (left < 3 * points) {
      const { result, data } = await ask(getFavor, { botId: bot.userId })
      if (result) favor = data
    }
    characters().change(bot.userId, favor)
    if (isTold && favor.favorLevel > bot.favorLevel)
      setTimeout(() => !gone.aborted && tellLevel(favor.favorLevel), pauseBeforeLevel)
  }

  #show(id: string, points: number) {
    runInAction(() => this.gains.set(id, points))
    setTimeout(() => runInAction(() => this.gains.delete(id)), shownFor)
  }
}

function tellLevel(level: number) {
  haptic.medium()
  toast.success(t('youReachedLevel', level))
}
