import { makeAutoObservable, observableRef, reaction } from 'mobx'
import type { ReactNode } from 'react'
import { creatorBlocked, matchPageType } from '../../characters'
import { flag } from '../../common/record'
import { track } from '../../common/track'
import { hueOf, preparePicture } from '../../media'
import { chatDeleted, chatEntered } from '../../messaging'
import { coverUrl } from '../../models'
import { loadPage, shownTab, tabTappedAgain, transitionTime } from '../../navigation'
import { pause } from '../../platform/network'
import { languageChanged } from '../../session'
import { type Stored, storedPerUser } from '../../storage'
import { listsMadeFor } from './characterPages'
import { DeckVoice } from './deck/DeckVoice'
import { SwipeDeckController } from './deck/SwipeDeckController'
import { WaterfallController } from './explore/WaterfallController'
import { novelHome, tabs } from './tabs'

/** The pages of the home tab, from left to right. */
export const homePageOrder = ['Novel', 'Stories', 'Waterfall', 'Swipecard'] as const
export type HomePageType = (typeof homePageOrder)[number]

/** Whether the user has been on these pages. Before, a dot draws their attention. */
const entered: Partial<Record<HomePageType, Stored<boolean>>> = {
  Novel: storedPerUser('HAS_ENTERED_NOVEL_PAGE', flag()),
  Stories: storedPerUser('HAS_ENTERED_STORIES_PAGE', flag()),
}

/** The home tab, where people discover characters. */
export class HomeController {
  readonly waterfall: WaterfallController
  readonly deck: SwipeDeckController
  readonly deckVoice: DeckVoice
  /** The page of novels. Loaded once the first page is there. */
  novels: ReactNode = null

  constructor(_: undefined, gone: AbortSignal) {
    this.waterfall = new WaterfallController(id => this.removeCharacter(id), gone)
    this.deck = new SwipeDeckController(() => this.matchPageType === 'Swipecard', gone)
    this.deckVoice = new DeckVoice(() => (this.matchPageType === 'Swipecard' ? this.deck.current : undefined), gone)
    makeAutoObservable(this, { novels: observableRef }, { autoBind: true })
    tabTappedAgain.on(this.reloadDeck, gone)
    chatDeleted.on(this.removeCharacter, gone)
    creatorBlocked.on(this.removeCreator, gone)
    // Removes characters that the user now chats with. Delayed until the chat covers the deck.
    chatEntered.on(id => setTimeout(this.deck.removeCard, transitionTime, id), gone)
    languageChanged.on(() => void this.waterfall.reloadTabsKeepingSelection(), gone)
    reaction(listsMadeFor, this.restart, { signal: gone })
    reaction(
      () => this.matchPageType,
      type => void entered[type]?.set(true),
      { signal: gone, fireImmediately: true },
    )
    void this.#loadNovels(gone)
  }

  /** The last page, if this version has it. */
  get matchPageType(): HomePageType {
    return homePageOrder.find(type => type === matchPageType.get()) ?? 'Waterfall'
  }

  isNew(type: HomePageType): boolean {
    return entered[type]?.get() === false
  }

  selectPageType(type: HomePageType) {
    if (type === this.matchPageType) return
    void matchPageType.set(type)
    track('HomePageTitleChange', { to: type })
  }

  setNovels(novels: ReactNode) {
    this.novels = novels
  }

  get isTitleBarVisible(): boolean {
    return this.matchPageType !== 'Swipecard' || (this.deck.headerVisible && !this.deck.isWatched)
  }

  /** If the user sees it. */
  reloadDeck() {
    if (shownTab() === 'match' && this.matchPageType === 'Swipecard') void this.deck.reloadFromFirstCard()
  }

  /** Removes a character from all pages. */
  removeCharacter(id: string) {
    this.waterfall.remove(bot => bot.userId === id)
    this.deck.removeCard(id)
  }

  async #loadNovels(gone: AbortSignal) {
    if (this.matchPageType !== 'Novel') await pause(transitionTime, gone)
    const page = await loadPage(novelHome)
    if (!gone.aborted) this.setNovels(page.render(undefined, gone))
  }

  removeCreator(creatorId: string) {
    this.waterfall.remove(bot => bot.creator === creatorId)
    for (const { userId, creator } of this.deck.cards) if (creator === creatorId) this.deck.removeCard(userId)
  }

  /** The preferences changed, so all pages load again. */
  restart() {
    this.waterfall.restart()
    this.deck.restart()
  }
}

const cardsInSight = 6

/** Preloads the home tab while a newcomer is still on another page. */
export function prepareHome(gone: AbortSignal) {
  void loadPage(tabs.match.page)
  const waterfall = new WaterfallController(() => {}, gone)
  const load = async (tab: string) => {
    const { list } = waterfall.repositoryFor(tab)
    await list.loadNext()
    for (const bot of list.items.slice(0, cardsInSight)) {
      preparePicture(coverUrl(bot))
      hueOf(bot.backgroundThumbnailUrl)
    }
  }
  reaction(
    () => waterfall.selectedKey,
    tab => void load(tab),
    { signal: gone },
  )
}
