import { makeAutoObservable, observableRef } from 'mobx'
import type { ReactNode } from 'react'
import { ask } from '../../../api'
import { contests, isOpen } from '../../../characters'
import { flag, list, text } from '../../../common/record'
import { track } from '../../../common/track'
import { getTopSearches, SearchTopModel, SortType } from '../../../contract'
import { ShowMeType } from '../../../models'
import { closePage, loadPage, shownTab, undoByBack } from '../../../navigation'
import { onReconnect } from '../../../session'
import { storedPerUser } from '../../../storage'
import { PopularListRepository } from '../popular/PopularListRepository'
import { contestPage } from '../tabs'
import { currentHint } from './SearchHint'
import { type Filter, SearchResults, type SearchResultType } from './SearchResults'

interface MatchSearchPageArgs {
  from: 'explore'
  /** What to search for. Characters, if it isn't given. */
  resultType?: SearchResultType
}
declare module '../../../navigation' {
  interface Routes {
    '/matchSearchPage': MatchSearchPageArgs
  }
}

/** The former searches, oldest first. */
const searchHistory = storedPerUser('MATCH_SEARCH_HISTORY', list(text()))
const longestHistory = 30
const longestKeyword = 200
const topSearches = storedPerUser('SEARCH_TOP_LIST', list(SearchTopModel))

export type SearchContentTab = 'search' | 'contest'
const hasEnteredContestPage = storedPerUser('HAS_ENTERED_CONTEST_PAGE', flag())

/** In milliseconds. A search begins when the user stops typing for so long. */
const pauseInTyping = 200

/** Searches stories, characters and creators, either on a page of its own or on a main tab, which also shows what is popular. */
export class MatchSearchPageLogic {
  /** What the field contains. */
  text = ''
  /** The text is a topic that the user has picked from those that people talk about. */
  isTopic = false
  /** The field is in use. The tab shows what is popular otherwise. */
  isOpen: boolean
  /** What an open field suggests: the tag that it showed when it was tapped. */
  hint = currentHint()
  /** What the main tab shows while nobody searches. */
  contentTab: SearchContentTab = 'search'
  /** Loaded when it is first shown. */
  contest: ReactNode = null
  resultType: SearchResultType
  filter: Filter = { sortType: SortType.defaultSort, showMeType: ShowMeType.Everyone }
  /** The visible results. */
  results: SearchResults | null = null
  /** The results for the latest keyword. They replace the visible ones when they arrive. */
  latest: SearchResults | null = null
  readonly popular: PopularListRepository
  readonly #isTab: boolean
  readonly #gone: AbortSignal
  #pause: ReturnType<typeof setTimeout> | undefined

  constructor(args: MatchSearchPageArgs | undefined, gone: AbortSignal) {
    this.#gone = gone
    this.#isTab = !args
    this.isOpen = !!args
    this.resultType = args?.resultType ?? 'bot'
    this.popular = new PopularListRepository(gone)
    makeAutoObservable(
      this,
      { popular: false, contest: observableRef, results: observableRef, latest: observableRef },
      { autoBind: true },
    )
    track('SearchPageShow', { from: args?.from ?? 'tab' })
    if (!args) undoByBack(() => Number(this.isOpen && shownTab() === 'search'), this.close, gone)
    gone.addEventListener('abort', () => clearTimeout(this.#pause))
    void this.loadTopics()
    onReconnect(this.loadTopics, gone)
  }

  /** Newest first. */
  get history(): string[] {
    return searchHistory.get().toReversed()
  }

  /** What people talk about, as it was known last. */
  get topics(): readonly SearchTopModel[] {
    return topSearches.get()
  }

  /** Contests are beside the search, while there are any. */
  get contentTabs(): readonly SearchContentTab[] {
    return this.#isTab && !this.isOpen && contests().all.some(isOpen) ? ['search', 'contest'] : ['search']
  }

  get shownContent(): SearchContentTab {
    return this.contentTabs.includes(this.contentTab) ? this.contentTab : 'search'
  }

  get isContestNew(): boolean {
    return !hasEnteredContestPage.get()
  }

  showContent(tab: SearchContentTab) {
    if (tab === this.contentTab) return
    track('SearchTabClick', { tab, from: 'search_page' })
    this.contentTab = tab
    if (tab !== 'contest') return
    void hasEnteredContestPage.set(true)
    if (!this.contest) void this.#loadContest()
  }

  setContest(contest: ReactNode) {
    this.contest = contest
  }

  get isSearching(): boolean {
    return this.results !== this.latest
  }

  open() {
    if (!this.isOpen) this.hint = currentHint()
    this.isOpen = true
  }

  close() {
    if (!this.#isTab) return closePage(this.#gone)
    this.isOpen = false
    this.type('')
  }

  type(text: string) {
    this.text = [...text].slice(0, longestKeyword).join('')
    this.isTopic = false
    clearTimeout(this.#pause)
    if (this.text.trim()) this.#pause = setTimeout(() => void this.#search(), pauseInTyping)
    else this.begin(null)
  }

  /** Searches without waiting for more. An empty field searches for what it suggests. */
  submit() {
    if (this.text) this.searchFor(this.text)
    else this.searchTag(this.hint)
  }

  searchFor(keyword: string) {
    this.open()
    this.type(keyword.trim())
    clearTimeout(this.#pause)
    if (!this.text) return
    track('FeedSearchClick', { type: this.resultType })
    this.remember()
    void this.#search()
  }

  searchTopic({ content }: SearchTopModel) {
    track('TrendingTagClick', { tag_name: content })
    this.searchTag(content)
    this.isTopic = true
  }

  searchTag(tag: string) {
    // Creators have no tags.
    if (this.resultType === 'creator') this.select('bot')
    this.searchFor(tag)
  }

  select(type: SearchResultType) {
    this.resultType = type
  }

  change(filter: Partial<Filter>) {
    this.filter = { ...this.filter, ...filter }
  }

  /** Adds the keyword to the history, once the user has searched for it or opened a result. */
  remember() {
    const keyword = this.text.trim()
    const others = searchHistory.get().filter(former => former !== keyword)
    void searchHistory.set([...others, keyword].slice(-longestHistory))
  }

  forgetHistory() {
    void searchHistory.remove()
  }

  async loadTopics() {
    const { result, data } = await ask(getTopSearches, {}, { signal: this.#gone })
    if (result) void topSearches.set(data.list)
  }

  async #loadContest() {
    const page = await loadPage(contestPage)
    if (!this.#gone.aborted) this.setContest(page.render(undefined, this.#gone))
  }

  /** Former results stay visible until newer ones replace them, so that the page doesn't flicker with every letter. */
  async #search() {
    const keyword = this.text.trim()
    if (keyword === this.latest?.keyword) return
    const results = new SearchResults(keyword, this.#gone)
    this.begin(results)
    await results.listOf(this.resultType, this.filter).loadNext()
    if (results === this.latest) this.show(results)
  }

  begin(results: SearchResults | null) {
    this.latest?.end()
    this.latest = results
    if (!results || !this.results) this.show(results)
  }

  show(results: SearchResults | null) {
    this.results = results
  }
}
