/*
 * Keeps the state behind the home of novels: banners, tabs, the chosen tab and lead, and a paged
 * list that fits this choice. Selecting only changes the tab or lead, and a reaction then puts a
 * new list in place. Tabs and banners load at the start and on reconnecting, while a refresh also
 * fetches a new first page of novels.
 */
import { makeAutoObservable, observableRef, reaction } from 'mobx'
import { ask, type NetResultData } from '../../../api'
import { characters } from '../../../characters'
import type { NovelBannerItemModel } from '../../../contract'
import { getNovelBanners, getNovelTabs, listNovels, type NovelLeadFilter, type NovelTabList } from '../../../contract'
import { currentLocale } from '../../../i18n'
import { NovelListItemModel, type UserModel } from '../../../models'
import { languageChanged, onReconnect } from '../../../session'
import { CustomPagingController, type PageOf } from '../../../ui'
import { novelsBegun } from './novelsBegun'

/** In milliseconds. */
const cacheTime = 30 * 60_000
const forYou = 'for_you'

/** Where people find novels: featured ones, those that they have begun, and all others by kind and leading role. */
export class NovelHomeLogic {
  banners: readonly NovelBannerItemModel[] = []
  tabs: NovelTabList['list'] = []
  tab = forYou
  lead: NovelLeadFilter = 'all'
  explore: CustomPagingController<NovelListItemModel>
  readonly #gone: AbortSignal

  constructor(_: undefined, gone: AbortSignal) {
    this.#gone = gone
    // Needs #gone and the initial tab and lead. The reaction below doesn't run for the values it
    // starts with, so the first list has to be made here.
    this.explore = this.#listFor()
    makeAutoObservable(
      this,
      { banners: observableRef, tabs: observableRef, explore: observableRef },
      { autoBind: true },
    )
    void this.load()
    onReconnect(() => void this.load(), gone)
    languageChanged.on(() => void this.refresh(), gone)
    reaction(
      () => [this.tab, this.lead],
      () => this.setExplore(this.#listFor()),
      { signal: gone },
    )
  }

  /** The last one first. */
  get begun(): readonly UserModel[] {
    return novelsBegun()
  }

  selectTab(tab: string) {
    this.tab = tab
  }

  selectLead(lead: NovelLeadFilter) {
    this.lead = lead
  }

  /** Returns `false` if nothing could be loaded. */
  async refresh(): Promise<boolean> {
    // Not shown until its first page is there, so the old list stays on the screen meanwhile, and
    // stays for good if this one fails.
    const list = this.#listFor()
    const [isLoaded] = await Promise.all([this.load(), list.loadNext()])
    if (list.failure && !isLoaded) return false
    if (!list.failure) this.setExplore(list)
    return true
  }

  async load(): Promise<boolean> {
    const options = { signal: this.#gone }
    const [tabs, banners] = await Promise.all([ask(getNovelTabs, {}, options), ask(getNovelBanners, {}, options)])
    if (tabs.result) this.setTabs(tabs.data)
    if (banners.result) this.setBanners(banners.data.list)
    return tabs.result || banners.result
  }

  setTabs({ list, defaultTab }: NovelTabList) {
    const codes = list.map(({ code }) => code)
    // Keeps the reader's tab if the new list still has it. Otherwise the default comes first, then
    // for_you, then the first tab: with codes a and b and the default x, it is a.
    if (!this.tabs.length || !codes.includes(this.tab))
      this.tab = [defaultTab, forYou].find(code => codes.includes(code)) ?? codes[0] ?? forYou
    this.tabs = list
  }

  setBanners(banners: readonly NovelBannerItemModel[]) {
    this.banners = banners
  }

  setExplore(list: CustomPagingController<NovelListItemModel>) {
    this.explore = list
  }

  #listFor() {
    // Copied, so that later pages of this list keep to its own filter after the reader has chosen
    // another.
    const { tab, lead } = this
    const load = async (
      cursor = 0,
      signal: AbortSignal,
    ): Promise<PageOf<NovelListItemModel, number> | NetResultData> => {
      const answer = await ask(listNovels, { cursor, pageSize: 20, tab, lead_filter: lead }, { signal })
      if (!answer.result) return answer
      const { list, nextCursor, hasMore } = answer.data
      characters().receiveNovels(list)
      // A cursor that doesn't grow ends the list, even if hasMore is true: 20 after 20 would ask
      // for the same page again and again.
      return { items: list, next: hasMore && nextCursor > cursor ? nextCursor : null }
    }
    return new CustomPagingController<NovelListItemModel>(load, this.#gone, {
      id: ({ novelId }) => novelId,
      cacheKey: `NOVEL_HOME_EXPLORE_${encodeURIComponent(tab)}_${lead}`,
      item: NovelListItemModel,
      cacheExpiredDuration: cacheTime,
      madeFor: currentLocale,
    })
  }
}
