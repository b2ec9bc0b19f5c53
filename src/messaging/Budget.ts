import { makeAutoObservable, observable } from 'mobx'
import { modeOfMessage } from '../characters'
import { type Account, perAccount } from '../common/account'
import { messages } from '../messages'
import { effectivePrice, isQuestion, kindOf, type MessageModel, MessageStatus, messagesChanged } from '../models'
import { userManager } from '../session'

/**
 * What users can still spend on messages, once everything that waits has been answered. Without a connection, that may
 * be a lot.
 */
class Budget {
  readonly #waiting = observable.map<string, MessageModel>({}, { deep: false })

  constructor({ gone }: Account) {
    makeAutoObservable(this, {}, { autoBind: true })
    messagesChanged.on(this.follow, gone)
    // If the device can't read them, it can't keep new ones either.
    messages()
      .questions()
      .then(this.follow, () => {})
  }

  /** Free messages. */
  get free(): number {
    const counted = [...this.#waiting.values()].filter(message => kindOf(message.content_type).answered === 'counted')
    return Math.max(0, userManager.quota.freeTextMessages - counted.length)
  }

  /** Answers that users can try a story mode with, and gems. */
  get forStories(): { trials: number; gems: number } {
    let { msgTrailCount: trials } = userManager.quota.remaining
    let { gems } = userManager.user
    for (const mode of [...this.#waiting.values()].map(modeOfMessage)) {
      const price = effectivePrice(mode)
      if (price && mode.canTrail && trials > 0) trials--
      else gems -= price
    }
    return { trials, gems }
  }

  follow(changed: readonly MessageModel[]) {
    for (const message of changed) {
      const isWaiting = isQuestion(message) && message.status === MessageStatus.sending
      if (isWaiting) this.#waiting.set(message.client_msg_id, message)
      else this.#waiting.delete(message.client_msg_id)
    }
  }
}

export const budget = perAccount(account => new Budget(account))
