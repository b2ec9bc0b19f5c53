/*
 * Holds the state of the creator centre: the chosen tab, the chosen cycle, the numbers for
 * creators and the list of creations. Opening it starts a refresh, and so does choosing a cycle
 * that has no numbers yet. Answers are kept per cycle, so going back to one shows its numbers at
 * once.
 */
import { makeAutoObservable, observable } from 'mobx'
import { ask } from '../../../api'
import { track } from '../../../common/track'
import { type CreatorStatsDataModel, getCreatorStats } from '../../../contract'
import { open } from '../../../navigation'
import { userManager } from '../../../session'
import { creatorLevels } from '../../../wallet'
import { Creations } from './Creations'

declare module '../../../navigation' {
  interface Routes {
    '/customBotList': undefined
  }
}

export type CenterTab = 'dataCenter' | 'creation'
export type Cycle = 'week' | 'month'

/** What creators can read, with the names in events. */
const guides = {
  '/creatorNotes': 'CreateNoteClick',
  '/forFeaturedCharacter': 'CreateAICharacterTipShow',
  '/creatorClub': 'CreatorClubClick',
} as const

/** Where creators look after what they have made, and see how it does. */
export class CustomBotListLogic {
  tab: CenterTab = 'dataCenter'
  cycle: Cycle = 'week'
  hasFailed = false
  readonly stats = observable.map<Cycle, CreatorStatsDataModel>({}, { deep: false })
  readonly creations: Creations
  readonly #gone: AbortSignal

  constructor(_: undefined, gone: AbortSignal) {
    this.#gone = gone
    this.creations = new Creations(gone)
    makeAutoObservable(this, {}, { autoBind: true })
    void creatorLevels().load()
    void this.refresh()
  }

  showTab(tab: CenterTab) {
    this.tab = tab
  }

  showCycle(cycle: Cycle) {
    this.cycle = cycle
    track('DataCenterTabClick', { tab: cycle })
    if (!this.stats.has(cycle)) void this.refresh()
  }

  openGuide(guide: keyof typeof guides) {
    track(guides[guide])
    void open(guide)
  }

  async refresh(): Promise<boolean> {
    // Taken before the wait, as the user may switch cycles while the answer is on its way.
    const { cycle } = this
    const [{ result, data }] = await Promise.all([
      ask(getCreatorStats, { cycle }, { signal: this.#gone }),
      userManager.refreshUser(),
      this.tab === 'creation' && this.creations.refresh(),
    ])
    // A failure passes null, which leaves older numbers for the cycle in place. The returned
    // result speaks for the numbers alone, not for the user or the creations.
    this.#received(cycle, result ? data : null)
    return result
  }

  #received(cycle: Cycle, stats: CreatorStatsDataModel | null) {
    if (stats) this.stats.set(cycle, stats)
    // If week is asked for and month is chosen before it fails, the failure says nothing about
    // month and is dropped.
    if (cycle === this.cycle) this.hasFailed = !stats
  }
}
