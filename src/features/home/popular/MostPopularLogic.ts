/*
 * Holds the selected ranking and one list of characters for each ranking. Both lists are created
 * at the start and stay for as long as the page's logic, so switching changes only `ranking` and
 * keeps what a list has loaded.
 */
import { makeAutoObservable } from 'mobx'
import { ask } from '../../../api'
import { characters } from '../../../characters'
import { track } from '../../../common/track'
import { getRanking } from '../../../contract'
import type { UserModel } from '../../../models'
import { CustomPagingController } from '../../../ui'

interface MostPopularArgs {
  from: 'search_page' | 'notification'
}
declare module '../../../navigation' {
  interface Routes {
    '/mostPopular': MostPopularArgs
  }
}

/** The rankings of characters, by their names in requests. */
export const rankings = ['global', 'weekly'] as const
export type Ranking = (typeof rankings)[number]

export class MostPopularLogic {
  ranking: Ranking = 'global'
  readonly lists: Record<Ranking, CustomPagingController<UserModel>>
  readonly #from: string

  constructor({ from }: MostPopularArgs, gone: AbortSignal) {
    this.#from = from
    const list = (rankType: Ranking) => {
      // The offset is ignored because a ranking arrives in one answer, and `next: null` ends the
      // list there. A failed answer is handed to the paging controller as it is.
      const load = async (_: unknown, signal: AbortSignal) => {
        const answer = await ask(getRanking, { rankType }, { signal })
        return answer.result ? { items: characters().receive(answer.data.list), next: null } : answer
      }
      return new CustomPagingController<UserModel>(load, gone, { id: bot => bot.userId })
    }
    this.lists = { global: list('global'), weekly: list('weekly') }
    // `autoBind` lets the page pass `select` as a bare callback.
    makeAutoObservable(this, { lists: false }, { autoBind: true })
    track('CustomizedLeaderboardShow', { from })
  }

  select(ranking: Ranking) {
    // Selecting the current ranking again sends no event.
    if (ranking === this.ranking) return
    this.ranking = ranking
    track('CustomizedLeaderboardTabChange', { from: this.#from, tab: ranking })
  }
}
