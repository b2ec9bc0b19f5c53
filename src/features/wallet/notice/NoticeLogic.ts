import { makeAutoObservable } from 'mobx'
import { openBot } from '../../../characters'
import { t } from '../../../i18n'
import type { UserModel } from '../../../models'
import { closePage, isOnTop, open } from '../../../navigation'
import { showMoreOptions } from '../../../ui'
import { hideNotice } from '../../../wallet'

interface NoticeArgs {
  bot: UserModel
  /** Called once the whole notice was seen, however the user leaves it. */
  onOver: () => void
}
declare module '../../../navigation' {
  interface Routes {
    '/notice': NoticeArgs
  }
}

/** In seconds. */
export const noticeTime = 15

/** A short notice about a character. Only the time in which it can be seen counts. */
export class NoticeLogic {
  readonly bot: UserModel
  secondsLeft = noticeTime
  readonly #onOver: () => void
  readonly #gone: AbortSignal

  constructor({ bot, onOver }: NoticeArgs, gone: AbortSignal) {
    this.bot = bot
    this.#onOver = onOver
    this.#gone = gone
    makeAutoObservable(this, { bot: false }, { autoBind: true })
    const clock = setInterval(this.tick, 1000)
    gone.addEventListener('abort', () => clearInterval(clock))
  }

  get isOver(): boolean {
    return this.secondsLeft === 0
  }

  tick() {
    const isSeen = document.visibilityState === 'visible' && isOnTop(this.#gone)
    if (!isSeen || this.isOver) return
    this.secondsLeft--
    if (this.isOver) this.#onOver()
  }

  /** Whoever leaves early gets nothing. */
  leave() {
    closePage(this.#gone)
  }

  chat() {
    this.leave()
    void openBot(this.bot, 'notice')
  }

  showOptions() {
    const giveReasons = (wish: 'hide' | 'report') => () =>
      void open('/reportAdSelection', { botId: this.bot.userId, wish, onDone: this.hide })
    return showMoreOptions(
      { block: giveReasons('hide'), report: giveReasons('report') },
      { name: 'NativeAdBottomSheet', titles: { block: t('hideAd'), report: t('reportAd') } },
    )
  }

  /** Another one takes its place. */
  async hide() {
    await hideNotice(this.bot.userId)
    this.leave()
  }
}
