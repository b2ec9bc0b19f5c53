/*
 * Loads the three rankings of creators together and remembers which of them is chosen, so
 * switching between them needs no request. Opening the page reports an event and starts load,
 * which also serves for refreshing and for trying again. Its answers reach the state through
 * #install alone.
 */
import { makeAutoObservable, observableRef } from 'mobx'
import { ask } from '../../../api'
import { track } from '../../../common/track'
import { type CreatorModel, getCreatorRanks, getMaxLevelCreators } from '../../../contract'
import { open } from '../../../navigation'

interface CreatorRankArgs {
  /** The place from which it is opened, by its name in events. */
  from: string
}
declare module '../../../navigation' {
  interface Routes {
    '/creatorRank': CreatorRankArgs
  }
}

export const rankings = ['popularity', 'gems', 'likes'] as const
/**
 * Derived from the list above, so a ranking added there becomes part of the type, and every Record
 * keyed by it has to cover it.
 */
export type Ranking = (typeof rankings)[number]

/** Whose characters people have met, paid for and liked most in the last week. */
export class CreatorRankLogic {
  current: Ranking = 'popularity'
  /** Null until they have loaded. */
  boards: Record<Ranking, readonly CreatorModel[]> | null = null
  hasFailed = false
  /** Somebody has reached the last level. */
  hasMasters = false
  readonly #gone: AbortSignal

  constructor({ from }: CreatorRankArgs, gone: AbortSignal) {
    // Has to be set before load is called below, which reads it for its requests.
    this.#gone = gone
    // The boards are observed by reference: they are replaced as a whole, and a change inside one
    // of the lists would not be noticed.
    makeAutoObservable(this, { boards: observableRef }, { autoBind: true })
    track('CreatorLeaderboardShow', { from })
    void this.load()
  }

  async load(): Promise<boolean> {
    const signal = this.#gone
    // Both requests run at once. One creator on one page is enough for the second, since only
    // whether there is any matters.
    const [{ result, data }, masters] = await Promise.all([
      ask(getCreatorRanks, {}, { signal }),
      ask(getMaxLevelCreators, { page: 1, pageSize: 1 }, { signal }),
    ])
    const { popularityList: popularity, gemsList: gems, likesList: likes } = data
    // Null stands for a failed request for the rankings. Whether it failed is judged by the
    // rankings alone, not by the request for the masters.
    this.#install(result ? { popularity, gems, likes } : null, masters.data.maxLevelCreatorList.length > 0)
    return result
  }

  show(ranking: Ranking) {
    // Choosing the current ranking again changes nothing and must not count as a change in the
    // events.
    if (ranking === this.current) return
    this.current = ranking
    track('CreatorRankTabChange', { tab: ranking })
  }

  openCreator({ userId: creatorId, name: creatorName }: CreatorModel) {
    void open('/allBotByCreator', { from: 'creator_rank', creatorId, creatorName })
  }

  #install(boards: typeof this.boards, hasMasters: boolean) {
    this.hasFailed = !boards
    // A failed refresh keeps the boards from before, so only a first load that fails leaves them
    // null.
    this.boards = boards ?? this.boards
    this.hasMasters = hasMasters
  }
}
