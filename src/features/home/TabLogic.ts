import { makeAutoObservable, observableRef } from 'mobx'
import type { ReactNode } from 'react'
import { contests, likes } from '../../characters'
import { track } from '../../common/track'
import {
  loadPage,
  navigation,
  type Page,
  preparePage,
  shownTab,
  showTab,
  tabTappedAgain,
  tabWanted,
} from '../../navigation'
import { remindOfNotices } from './remindOfNotices'
import { type Tab, tabs } from './tabs'

/** The main tabs. A tab's page is created when it is first shown, and then kept. */
export class TabLogic {
  tab: Tab = 'match'
  pages: Partial<Record<Tab, ReactNode>> = {}
  readonly #gone: AbortSignal

  constructor(_: undefined, gone: AbortSignal) {
    this.#gone = gone
    makeAutoObservable(this, { pages: observableRef }, { autoBind: true })
    track('HomePageShow')
    showTab(this.tab)
    void this.#load(this.tab)
    // Preload the other tabs, so that the first switch is immediate.
    for (const { page } of Object.values(tabs)) void preparePage(page)
    navigation.prepare('/normalChatPage')
    // The search tab shows them, too, if there are any.
    contests()
    remindOfNotices(gone)
    tabWanted.on(tab => tab in tabs && this.changeTab(tab as Tab, false), gone)
  }

  /** The previous tab stays visible until the new one's page has loaded. */
  get shown(): string {
    return shownTab()
  }

  changeTab(tab: Tab, isTapped = true) {
    track('HomeTabChange', { tab, is_from_click_tab: isTapped })
    if (tab !== this.tab) void likes().flush()
    else if (isTapped) tabTappedAgain.emit()
    this.tab = tab
    void this.#load(tab)
  }

  async #load(tab: Tab) {
    if (this.pages[tab]) return this.show(tab)
    const page = await loadPage(tabs[tab].page)
    if (!this.#gone.aborted) this.show(tab, page)
  }

  show(tab: Tab, page?: Page<undefined>) {
    if (page && !this.pages[tab]) this.pages = { ...this.pages, [tab]: page.render(undefined, this.#gone) }
    if (tab === this.tab) showTab(tab)
  }
}
