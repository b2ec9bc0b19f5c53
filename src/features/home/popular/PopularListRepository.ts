/*
 * Holds what the popular view shows: paged sections, faces for the ranking banners and past
 * contests. The sections are cached, and the ranking faces come along with their pages, while
 * creators and contests have requests of their own, started by the constructor and again by
 * `refresh`. Answers reach the observable fields through the actions `ranked`, `found` and
 * `remind`, because code after an `await` no longer runs inside a MobX action.
 */
import { makeAutoObservable, observableRef } from 'mobx'
import { ask, type NetResultData } from '../../../api'
import { characters, tagName } from '../../../characters'
import { list, type RecordOf, record } from '../../../common/record'
import { track } from '../../../common/track'
import { getMaxLevelCreators, getPastEvents, getPopular, getTopCreators } from '../../../contract'
import { t } from '../../../i18n'
import { type EventCollectionModel, PopularListModel, UserModel } from '../../../models'
import { onReconnect } from '../../../session'
import { CustomPagingController, type PageOf } from '../../../ui'

/** A popular list with its first characters. */
const PopularSection = record({ ...PopularListModel.fields, data: list(UserModel) })
export type PopularSection = RecordOf<typeof PopularSection>

const titles: Record<string, 'popular' | 'new' | 'stories'> = { popular: 'popular', new: 'new', stories: 'stories' }

/** Most lists are called after their tag. */
export function titleOf({ logName, title }: PopularSection): string {
  // The log name 'new' has a key and gives a translated text. One without a key, such as
  // 'romance', falls back to the section's `title` as a tag.
  const key = titles[logName]
  return key ? t(key) : tagName(title)
}

const eventsInSight = 2

/** The popular lists. They first appear as they were at the last visit. */
export class PopularListRepository {
  readonly list: CustomPagingController<PopularSection>
  /** The faces of the first characters in the ranking. Empty while nobody is ranked. */
  leaderboard: readonly string[] = []
  /** Likewise, of the best creators, and of those who have reached the last level. */
  creators: readonly string[] = []
  masters: readonly string[] = []
  readonly #gone: AbortSignal
  /** Recent contests with characters of theirs. */
  events: readonly { event: EventCollectionModel; members: readonly UserModel[] }[] = []
  /**
   * Goes out with the page requests. It starts at 0 and counts only calls of `refresh()`;
   * reloading after a reconnect or from the cache keeps the number.
   */
  #refreshes = 0

  constructor(gone: AbortSignal) {
    this.#gone = gone
    this.list = new CustomPagingController((page, signal) => this.#load(page, signal), gone, {
      id: ({ titleId }) => String(titleId),
      cacheKey: 'popular_lists',
      item: PopularSection,
      onCacheExpired() {},
      afterInitFromCacheSuccess: () => {
        // Cached sections haven't passed through `#load`, where `receive` takes in their
        // characters, so that is made up for here.
        characters().remember(this.list.items.flatMap(({ data }) => data))
        // Refreshes the list alone, since the constructor already asks for creators and contests.
        void this.list.refresh()
      },
    })
    // Without a connection, the lists are those of the last visit, and nobody is ranked.
    onReconnect(() => this.list.items.length > 0 && !this.leaderboard.length && void this.list.refresh(), gone)
    // `autoBind` lets the view pass `popular.refresh` as a bare callback. The ref fields notify
    // only when they are replaced, so assign a new array instead of pushing into the old one.
    makeAutoObservable(
      this,
      {
        ...{ list: false, leaderboard: observableRef, events: observableRef },
        ...{ creators: observableRef, masters: observableRef },
      },
      { autoBind: true },
    )
    void this.#loadCreators()
    void this.#loadEvents()
  }

  /**
   * The promise tells about the sections only; creators and contests arrive in their own time.
   */
  refresh(): Promise<boolean> {
    this.#refreshes++
    void this.#loadCreators()
    void this.#loadEvents()
    return this.list.refresh()
  }

  ranked(faces: readonly string[]) {
    this.leaderboard = faces
  }

  found(creators: readonly { avatarUrl: string }[], masters: readonly { avatarUrl: string }[]) {
    const faceOf = ({ avatarUrl }: { avatarUrl: string }) => avatarUrl
    this.creators = creators.map(faceOf)
    this.masters = masters.map(faceOf)
  }

  async #loadCreators() {
    const signal = this.#gone
    const [top, masters] = await Promise.all([
      ask(getTopCreators, {}, { signal }),
      ask(getMaxLevelCreators, { page: 1, pageSize: 2 }, { signal }),
    ])
    // Both answers must succeed. If either fails, neither field changes and the earlier faces
    // stay.
    if (top.result && masters.result) this.found(top.data.list, masters.data.maxLevelCreatorList)
  }

  remind(events: readonly EventCollectionModel[]) {
    this.events = events
      .filter(({ data }) => data.length > 0)
      .map(event => ({ event, members: characters().receive(event.data) }))
  }

  async #load(page = 1, signal: AbortSignal): Promise<PageOf<PopularSection, number> | NetResultData> {
    track('SearchPopularRefresh', { refresh: this.#refreshes })
    const answer = await ask(getPopular, { refresh: this.#refreshes, page, pageSize: 10 }, { signal })
    if (!answer.result) return answer
    const { list, hasMore, leaderboard } = answer.data
    // A page without a leaderboard leaves the former faces in place. An empty array is truthy, so
    // it does clear them.
    if (leaderboard) this.ranked(leaderboard)
    const sections = list.map(section => ({ ...section, data: characters().receive(section.data) }))
    // `next` follows `hasMore` and not the number of items, because sections without characters
    // are dropped: a page of 10 that shrinks to 7, or even to none, still leads to the next one.
    return { items: sections.filter(({ data }) => data.length > 0), next: hasMore ? page + 1 : null }
  }

  async #loadEvents() {
    const wish = { page: 1, pageSize: eventsInSight }
    const { result, data } = await ask(getPastEvents, wish, { signal: this.#gone })
    if (result) this.remind(data.themeUgcConfigList)
  }
}
