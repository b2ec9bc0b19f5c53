import { makeAutoObservable } from 'mobx'
import { ask } from '../../../api'
import { showBotActions } from '../../../characters'
import { flag, list, maybe, text } from '../../../common/record'
import { track } from '../../../common/track'
import { type AnswerOf, listTags, showLessOf, usesRecommendations } from '../../../contract'
import { t } from '../../../i18n'
import { botEventParams, type UserModel } from '../../../models'
import { onReconnect } from '../../../session'
import { storedPerUser } from '../../../storage'
import { busy, toast } from '../../../ui'
import { everybody, recommended, storiesFeed, WaterfallBotListRepository } from './WaterfallBotListRepository'

const feedUsesRecommend = storedPerUser('FEED_USE_RECOMMEND', maybe(flag()))
/** The common tags. */
export const characterTagList = storedPerUser('CHARACTER_TAG_LIST', list(text()))
const didUseShowIndex = storedPerUser('DID_USE_SHOW_INDEX', flag())
const selectedTab = storedPerUser('SELECTED_TAG', text())

/** All characters in a grid, with a tab for each common tag. */
export class WaterfallController {
  /** Null until the service says whether it recommends characters. */
  firstTab: string | null = null
  readonly #removeCharacter: (id: string) => void
  readonly #gone: AbortSignal
  readonly #repositories = new Map<string, WaterfallBotListRepository>()

  /** `removeCharacter` removes a character from all pages. */
  constructor(removeCharacter: (id: string) => void, gone: AbortSignal) {
    this.#removeCharacter = removeCharacter
    this.#gone = gone
    makeAutoObservable(this, {}, { autoBind: true })
    void this.loadTabs()
    onReconnect(() => characterTagList.get().length || void this.loadTabs(), gone)
  }

  get tabs(): string[] {
    return this.firstTab ? [...new Set([this.firstTab, ...characterTagList.get().map(tabOf)])] : []
  }

  /** Stored, so that the user returns to the same tab. */
  get selectedKey(): string {
    return this.tabs.find(tab => tab === selectedTab.get()) ?? this.tabs[0] ?? ''
  }

  repositoryFor(tab: string): WaterfallBotListRepository {
    let repository = this.#repositories.get(tab)
    if (!repository) {
      repository = new WaterfallBotListRepository(tab, this.#gone)
      this.#repositories.set(tab, repository)
    }
    return repository
  }

  /** Adjacent tabs are rendered before the user swipes to them, but never during a swipe. */
  isPrepared(tab: string): boolean {
    const distance = Math.abs(this.tabs.indexOf(tab) - this.tabs.indexOf(this.selectedKey))
    return distance === 0 || (distance === 1 && this.isFilled)
  }

  /** The selected tab shows somebody. */
  get isFilled(): boolean {
    return this.repositoryFor(this.selectedKey).list.items.length > 0
  }

  select(tab: string) {
    if (tab === this.selectedKey) return
    void selectedTab.set(tab)
    track('TagSelectClick', { type: labelOf(tab), isSelected: true })
  }

  async loadTabs() {
    const known = feedUsesRecommend.get()
    const asked = this.#askWhetherRecommending()
    this.begin(known ?? (await asked))
    const { result, data } = await ask(listTags, { version: 1 }, { signal: this.#gone })
    if (result) this.receiveTags(data)
  }

  begin(recommending: boolean) {
    this.firstTab = recommending ? recommended : everybody
  }

  receiveTags({ list, showIndex }: AnswerOf<typeof listTags>) {
    if (list.length > 0) void characterTagList.set(list)
    if (showIndex <= 0 || didUseShowIndex.get()) return
    // The tab that the service suggests for newcomers.
    void didUseShowIndex.set(true)
    void selectedTab.set(this.tabs[showIndex] ?? this.tabs.at(-1)!)
  }

  /** The tags have new names in another language, but the user stays on the same one. */
  async reloadTabsKeepingSelection() {
    const at = this.tabs.indexOf(this.selectedKey)
    await this.loadTabs()
    void selectedTab.set(this.tabs[at] ?? this.tabs.at(-1)!)
  }

  /** The preferences changed, so all lists load again. */
  restart() {
    for (const { list } of this.#all) void list.restart()
  }

  remove(isMeant: (bot: UserModel) => boolean) {
    for (const { list } of this.#all) list.change(bots => bots.filter(bot => !isMeant(bot)))
  }

  get #all(): WaterfallBotListRepository[] {
    return [...this.tabs, storiesFeed].map(this.repositoryFor)
  }

  botLongPress(bot: UserModel) {
    track('ExploreLongPress')
    void showBotActions(bot, tag => this.markNotInterested(bot, tag))
  }

  /** Returns whether the service accepted it. */
  async markNotInterested(bot: UserModel, tag?: string): Promise<boolean> {
    track('NotInterest', { type: tag ? 'this_type' : 'single_character', ...(tag && { tag }), ...botEventParams(bot) })
    const { result, errorMsg } = await busy(ask(showLessOf, { botId: bot.userId, tag }, { signal: this.#gone }))
    if (result) {
      this.#removeCharacter(bot.userId)
      toast.success(t(tag ? 'willSuggestFewerCharacters' : 'thanksForFeedback'))
    } else toast.refused(errorMsg)
    return result
  }

  /** If the request fails, keeps the previous answer, or shows all characters. */
  async #askWhetherRecommending(): Promise<boolean> {
    const { result, data } = await ask(usesRecommendations, {}, { signal: this.#gone })
    if (!result) return false
    const { useRecommend } = data
    void feedUsesRecommend.set(useRecommend)
    return useRecommend
  }
}

export const labelOf = (tab: string): string =>
  tab === recommended ? t('recommend') : tab === everybody ? t('all') : tab

const eventNames: Record<string, string> = { [recommended]: 'for_you', [everybody]: 'all', [storiesFeed]: 'stories' }

/** The name of a tab's cards in events. */
export const eventNameOf = (tab: string): string => eventNames[tab] ?? tab.toLowerCase()

/** The service may list the first tab among the tags, too. */
const tabOf = (tag: string): string => [recommended, everybody].find(tab => labelOf(tab) === tag) ?? tag
