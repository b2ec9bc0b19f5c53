/*
 * Runs the contest tab: the open contests, a paged list of entries in a chosen order, and the
 * winners when the service sends a list of them. The entries are loaded page by page through one
 * private method, which also sets the winners from the first page. A timer set for the next end
 * refreshes both the entries and the contests, and a change to one of the user's own characters
 * refreshes the entries.
 */
import { makeAutoObservable, observableRef, reaction } from 'mobx'
import { ask } from '../../../api'
import { characters, contests, isOpen, ownCharacterChanged } from '../../../characters'
import { serviceTime } from '../../../common/serviceTime'
import { track } from '../../../common/track'
import { ContestListType, ContestSortType, getContestEntries } from '../../../contract'
import { t } from '../../../i18n'
import { EventCollectionModel, type ThemeCreationConfigModel, type UserModel } from '../../../models'
import { navigation, open, shownTab } from '../../../navigation'
import { askForChoice, CustomPagingController } from '../../../ui'

const sortLabels = (): Record<ContestSortType, string> => ({
  discover: t('discover'),
  newest: t('newest'),
  popular: t('popular'),
})

const pageSize = 20
/** Browsers can't wait longer. */
const longestWait = 2 ** 31 - 1

/** The contest that goes on, who takes part, and who has won the last one. */
export class ContestLogic {
  sort: ContestSortType = 'discover'
  winners: readonly UserModel[] = []
  readonly entries: CustomPagingController<UserModel>
  readonly #contests = contests()
  readonly #seen = new Set<string>()
  /** What the service calls the list. It changes when a contest ends. */
  #type: number | undefined

  constructor(_: undefined, gone: AbortSignal) {
    this.entries = new CustomPagingController((offset, signal) => this.#load(offset, signal), gone, {
      id: bot => bot.userId,
    })
    makeAutoObservable(this, { winners: observableRef, entries: false }, { autoBind: true })
    // Phones stop timers while they sleep, so this is also checked when somebody looks.
    let timer: ReturnType<typeof setTimeout> | undefined
    // The array is new at each run, so MobX sees a change whenever the next end, the tab or the
    // top page changes, and the timer is set anew.
    reaction(
      () => [this.#contests.nextEnd, shownTab(), navigation.top] as const,
      ([end]) => {
        clearTimeout(timer)
        // An end 5 seconds away gives 6000 ms, and one already past gives 1000. A longer delay
        // than the cap would overflow and make the browser fire at once.
        if (end < Number.POSITIVE_INFINITY)
          timer = setTimeout(this.refresh, Math.min(Math.max(end - serviceTime(), 0) + 1000, longestWait))
      },
      { fireImmediately: true, signal: gone },
    )
    gone.addEventListener('abort', () => clearTimeout(timer))
    ownCharacterChanged.on(() => void this.entries.refresh(), gone)
  }

  get open(): readonly ThemeCreationConfigModel[] {
    return this.#contests.all.filter(isOpen)
  }

  /** The contest that these winners have won. */
  get celebrated(): ThemeCreationConfigModel | undefined {
    // Judged by the first winner alone. Undefined if that contest isn't among the known ones.
    return this.#contests.all.find(({ id }) => id === this.winners[0]?.theme)
  }

  get sortLabel(): string {
    return sortLabels()[this.sort]
  }

  async refresh(): Promise<boolean> {
    const [isDone] = await Promise.all([this.entries.refresh(), this.#contests.load()])
    return isDone
  }

  async askForSort() {
    const labels = sortLabels()
    const names = Object.keys(labels) as ContestSortType[]
    // The sheet works with the service's codes, so the names are turned into codes here and the
    // answer back into a name below. An answer that fits no name, or the present order, changes
    // nothing.
    const options = names.map(name => [ContestSortType[name], labels[name]] as const)
    const code = await askForChoice('ContestSortBottomSheet', t('sortBy'), options, ContestSortType[this.sort])
    const chosen = names.find(name => ContestSortType[name] === code)
    if (chosen && chosen !== this.sort) this.sortBy(chosen)
  }

  sortBy(sort: ContestSortType) {
    for (const { id } of this.#contests.all)
      track('ContestSortClick', { contest_id: id, sort_type: sort, section: 'contest_entries' })
    // Has to be set before the restart, as loading reads the order from here.
    this.sort = sort
    void this.entries.restart()
  }

  enter(contest: ThemeCreationConfigModel) {
    track('ContestCreateClick', { contest_id: contest.id, from: 'contest_banner', create_type: 'character' })
    // It may have ended since the page was opened.
    return isOpen(contest) ? open('/createBot', { from: 'contest', contest }) : this.refresh()
  }

  showCelebrated() {
    if (this.celebrated) void open('/pastEventDetail', { event: EventCollectionModel.make({ ...this.celebrated }) })
  }

  contestSeen({ id, title }: ThemeCreationConfigModel) {
    track('ContestPageShow', { contest_id: id, contest_name: title, contest_status: 1, from: 'search_page' })
  }

  entrySeen(bot: UserModel, index: number) {
    // The order is part of the key, so a card counts once under newest and once more under
    // popular.
    const seen = `${bot.userId} ${this.sort}`
    if (this.#seen.has(seen)) return
    this.#seen.add(seen)
    track('ContestEntryShow', { ...entryIn(bot, index), sort_type: this.sort })
  }

  entryOpened(bot: UserModel, index: number, section: 'contest_entries' | 'contest_winners') {
    track('ContestEntryClick', { ...entryIn(bot, index), sort_type: this.sort, section })
  }

  celebrate(winners: readonly UserModel[]) {
    this.winners = winners
  }

  async #load(offset = 0, signal: AbortSignal) {
    const wish = { sortType: ContestSortType[this.sort], offset, pageSize }
    const answer = await ask(getContestEntries, wish, { signal })
    if (!answer.result) return answer
    const { list, type, hasMore } = answer.data
    // A contest has ended in the meantime.
    if (offset > 0 && type !== this.#type) void this.entries.restart()
    // Stored only after the comparison above. The other way round, a change between two pages
    // would go unnoticed and the list would mix two contests.
    this.#type = type
    const found = characters().receive(list)
    // Only the first page sets the winners, and a list of another type clears them. The next
    // offset counts what the service sent, not what is shown: 20 received with 3 winners gives 17
    // items, yet the offset grows by 20. An empty page ends the list even if more is promised.
    if (!offset) this.celebrate(type === ContestListType.winners ? found.filter(({ isWinner }) => isWinner) : [])
    return {
      items: found.filter(({ isWinner }) => !isWinner),
      next: hasMore && list.length ? offset + list.length : null,
    }
  }
}

/**
 * Positions in events begin at 1, so the card with index 0 is sent as 1.
 */
const entryIn = ({ theme, userId }: UserModel, index: number) => ({
  ...{ contest_id: theme, entry_id: userId, bot_id: userId },
  position: index + 1,
})
