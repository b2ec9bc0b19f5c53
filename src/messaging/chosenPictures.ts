import { makeAutoObservable, when } from 'mobx'
import { ask, isPassing, type NetResultData } from '../api'
import { type Account, perAccount } from '../common/account'
import { log } from '../common/log'
import { list, type RecordOf, record, text } from '../common/record'
import { rest } from '../common/rest'
import { track } from '../common/track'
import { sendDrawn, sendFilm } from '../contract'
import { generations } from '../generation'
import { t } from '../i18n'
import { userManager } from '../session'
import { type Stored, storedPerUser } from '../storage'
import { toast } from '../ui'
import { chatHistory } from './ChatHistorySync'

const Choice = record({
  /** That of the task which drew them. */
  taskId: text(),
  botId: text(),
  /** Where they go. */
  chatId: text(),
  urls: list(text()),
  /** See `sendDrawn`. Films have a request of their own. */
  source: text(),
})
type Choice = RecordOf<typeof Choice>

/** In seconds. The last one repeats. */
const pauses = [2, 4, 8, 15]

/**
 * Drawn pictures that the user has chosen for a chat. They get there once, whatever happens to the network and the app, and
 * until then, their task stays.
 */
class ChosenPictures {
  readonly #account: Account
  readonly #waiting: Stored<Choice[]>

  constructor(account: Account) {
    this.#account = account
    this.#waiting = storedPerUser('SELFIE_PICK_SUBMISSIONS', list(Choice), { account })
    makeAutoObservable(this)
  }

  /** Those of a task that are on their way. */
  of(taskId: string): Choice | undefined {
    return this.#waiting.get().find(choice => choice.taskId === taskId)
  }

  /** Returns `false` if they aren't there yet: the user knows whether they will be. */
  async send(choice: Choice): Promise<boolean> {
    if (!this.of(choice.taskId)) await this.#waiting.set([...this.#waiting.get(), choice])
    if (this.#isNext(choice)) {
      const answer = await this.#deliver(choice)
      if (!isPassing(answer)) return answer.result
    }
    toast.warn(t('sentWhenOnline'), 5)
    void this.#insist(choice)
    return false
  }

  /** Sends what the end of the app has interrupted. */
  resume() {
    for (const choice of this.#waiting.get()) void this.#insist(choice)
  }

  /** The pages of a comic get into the chat in their order. */
  #isNext({ chatId, taskId }: Choice): boolean {
    return this.#waiting.get().find(choice => choice.chatId === chatId)?.taskId === taskId
  }

  async #insist(choice: Choice) {
    const { gone } = this.#account
    for (let tries = 0; ; tries++) {
      await rest(1000 * pauses[Math.min(tries, pauses.length - 1)]!, gone)
      await when(() => !userManager.isOffline && this.#isNext(choice), { signal: gone })
      if (!isPassing(await this.#deliver(choice))) return
    }
  }

  async #deliver({ urls: images, chatId: chatBotId, ...choice }: Choice): Promise<NetResultData> {
    const { gone: signal } = this.#account
    const answer =
      choice.source === 'film'
        ? await ask(sendFilm, { videoId: choice.taskId, chatBotId }, { signal })
        : await ask(sendDrawn, { ...choice, images, chatBotId }, { signal })
    if (!answer.result && !signal.aborted)
      track('SelfiePickFailed', {
        ...{ task_id: choice.taskId, bot_id: choice.botId, chat_bot_id: chatBotId, source: choice.source },
        ...{ image_count: images.length, is_network_error: answer.isNetworkError, will_retry: isPassing(answer) },
        ...{ error_code: answer.errorCode, error_msg: answer.errorMsg },
      })
    if (isPassing(answer)) return answer
    // The task is shown until they are in the chat.
    if (answer.result)
      await chatHistory()
        .run()
        .catch(error => log.warning('chosen pictures come with the next sync', 'PICTURES', error))
    await this.#waiting.set(this.#waiting.get().filter(({ taskId }) => taskId !== choice.taskId))
    const task = generations().all.find(({ taskId }) => taskId === choice.taskId)
    if (!answer.result) toast.refused(answer.errorMsg)
    else if (task) generations().discard(task)
    return answer
  }
}

export const chosenPictures = perAccount(account => new ChosenPictures(account))
