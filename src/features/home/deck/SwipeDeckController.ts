import { makeAutoObservable, reaction } from 'mobx'
import { arm } from '../../../analytics'
import { characters, likes, swipeCount } from '../../../characters'
import { flag, text } from '../../../common/record'
import { track } from '../../../common/track'
import { botEventParams, UserModel } from '../../../models'
import { pause } from '../../../platform/network'
import { onReconnect } from '../../../session'
import { stored, storedPerUser } from '../../../storage'
import { CustomPagingController, toast } from '../../../ui'
import { fetchSwipeCharacters, listsMadeFor } from '../characterPages'
import { DeckInput } from './DeckInput'
import { swipePageCache } from './SwipePageCache'

/** The card before the current one. The position is relative to it, so that it survives changes to the deck. */
const lastPassed = storedPerUser('SWIPE_CARD_LAST_PASSED', text())
const showedGuide = stored('SHOWED_SWIPE_CARD_GUIDE', flag())

/** Load more when only this many cards are left. */
const fewLeft = 6
/** The number of passed cards that are kept for going back. */
const mostPassed = 100
/** In milliseconds: how long the titles stay hidden to leave the picture free. */
const headerPause = 10_000
const month = 30 * 24 * 3_600_000

/** A deck of characters that continues where the user left off. */
export class SwipeDeckController {
  readonly list: CustomPagingController<UserModel>
  readonly input: DeckInput
  /** Hidden while the user keeps swiping. */
  headerVisible = true
  /** The first card is pulled down far enough to reload the deck on release. */
  pullReady = false
  isRefreshing = false
  /** A finger rests on the picture, so nothing covers it. */
  isWatched = false
  /** Characters whose greeting has been shown. */
  readonly greetedCardIds = new Set<string>()
  #hasAsked = false
  /** The cards are stored copies that haven't been refreshed. */
  #isOld = false
  #headerTimer: ReturnType<typeof setTimeout> | undefined

  constructor(isShown: () => boolean, gone: AbortSignal) {
    const load: typeof nextCards = async (key, signal) => {
      const page = await nextCards(key, signal)
      if (!this.#hasAsked) track('LoginRequestBotList')
      this.#hasAsked = true
      return page
    }
    this.list = new CustomPagingController(load, gone, {
      id: bot => bot.userId,
      cacheKey: 'swipe_card',
      item: UserModel,
      cacheExpiredDuration: month,
      madeFor: listsMadeFor,
      afterInitFromCacheSuccess: () => void this.#recall(),
    })
    makeAutoObservable(this, { greetedCardIds: false }, { autoBind: true })
    this.input = new DeckInput(() => this.current, gone)
    onReconnect(() => this.#isOld && void this.#recall(), gone)
    const always = { signal: gone, fireImmediately: true }
    reaction(
      () => isShown() && this.needsMore,
      needsMore => needsMore && void this.list.loadNext(),
      always,
    )
    reaction(
      () => (isShown() ? this.current : undefined),
      // Deferred, to let the card move first.
      card => card && setTimeout(cardShown, 0, card, this.index),
      always,
    )
    reaction(isShown, shown => (shown ? track('SwipePageShow') : this.left()), { signal: gone })
  }

  get cards(): readonly UserModel[] {
    return this.list.items
  }

  /** May be one past the last card, where the deck explains why there are no more. */
  get index(): number {
    return this.cards.findIndex(card => card.userId === lastPassed.get()) + 1
  }

  get current(): UserModel | undefined {
    return this.cards[this.index]
  }

  get needsMore(): boolean {
    const { isLoading, failure, next } = this.list
    return !isLoading && !failure && next !== null && this.cards.length - this.index <= fewLeft
  }

  get showGuide(): boolean {
    return !showedGuide.get()
  }

  dismissGuide() {
    if (this.showGuide) void showedGuide.set(true)
  }

  next() {
    if (!this.current || this.isRefreshing) return
    this.dismissGuide()
    void swipeCount.set(swipeCount.get() + 1)
    this.#goTo(this.index + 1)
    this.#showHeader(this.index < 3)
    if (this.list.failure) void this.list.loadNext()
    if (this.index > mostPassed) this.list.change(cards => cards.slice(mostPassed / 2))
  }

  previous() {
    if (this.index === 0 || this.isRefreshing) return
    this.#goTo(this.index - 1)
    this.#showHeader(true)
  }

  removeCard(id: string) {
    if (id === lastPassed.get()) this.#goTo(this.index - 1)
    this.list.change(cards => cards.filter(card => card.userId !== id))
  }

  /** The preferences changed, so the deck loads again. */
  restart() {
    this.#goTo(0)
    void this.list.restart()
  }

  async reloadFromFirstCard() {
    if (this.isRefreshing) return
    this.isRefreshing = true
    this.refreshed(await this.list.refresh())
  }

  refreshed(done: boolean) {
    this.isRefreshing = false
    if (done) this.#goTo(0)
    else toast.failed()
  }

  watch(isWatched: boolean) {
    this.isWatched = isWatched
  }

  setPullReady(ready: boolean) {
    this.pullReady = ready
  }

  /** Sends only the user's final choices to the service. */
  left() {
    this.#showHeader(true)
    void likes().flush()
  }

  async #recall() {
    this.#isOld = !(await characters().recall(this.cards))
  }

  #goTo(index: number) {
    void lastPassed.set(this.cards[index - 1]?.userId ?? '')
  }

  #showHeader(visible: boolean) {
    clearTimeout(this.#headerTimer)
    this.headerVisible = visible
    if (!visible) this.#headerTimer = setTimeout(() => this.#showHeader(true), headerPause)
  }
}

/** In this experiment the service ranks the deck, and the device filters out characters that were already shown. */
const isRanked = () => arm('ab_swipe_rank_test') === 'New'

function cardShown(card: UserModel, index: number) {
  track('SwipeCardShow', { ...botEventParams(card), index })
  if (isRanked()) swipePageCache().seen(card.userId)
}

async function nextCards(key: number | undefined, signal: AbortSignal): ReturnType<typeof fetchSwipeCharacters> {
  const cache = isRanked() ? swipePageCache() : null
  const offset = key ?? cache?.savedPosition ?? 0
  const page = await untilItComes(offset, signal)
  if (!cache || !('items' in page)) return page
  // Nobody new since last time: start from the beginning.
  if (key === undefined && offset > 0 && page.items.length === 0) return nextCards(0, signal)
  return { ...page, items: cache.filterAndCacheBots(page.items, offset, page.next ?? 0) }
}

const retries = 3
const retryDelay = 1000

async function untilItComes(offset: number, signal: AbortSignal): ReturnType<typeof fetchSwipeCharacters> {
  for (let tries = 0; ; tries++) {
    const page = await fetchSwipeCharacters(offset, signal)
    if ('items' in page || tries === retries) return page
    await pause(retryDelay, signal)
  }
}
