/*
 * Keeps an observable count per character for the current account: `add` shifts it locally, and
 * `refresh` replaces it with the service's number.
 */
import { observable, runInAction } from 'mobx'
import { ask } from '../api'
import { perAccount } from '../common/account'
import { countComments } from '../contract'
import type { UserModel } from '../models'

/** How many comments characters have, as far as the app has asked. */
class CommentCounts {
  readonly #counts = observable.map<string, number>()

  of({ userId }: UserModel): number {
    // `add` may come before the first `refresh`, so -1 can be stored; it reads as 0.
    return Math.max(this.#counts.get(userId) ?? 0, 0)
  }

  add({ userId }: UserModel, change: number) {
    runInAction(() => this.#counts.set(userId, (this.#counts.get(userId) ?? 0) + change))
  }

  async refresh({ userId, cloneBotId }: UserModel): Promise<void> {
    // Asked by `cloneBotId` if there is one, but stored under `userId`, where `of` looks.
    const { result, data } = await ask(countComments, { botId: cloneBotId || userId })
    if (result) runInAction(() => this.#counts.set(userId, data.commentCount))
  }
}

export const commentCounts = perAccount(() => new CommentCounts())
