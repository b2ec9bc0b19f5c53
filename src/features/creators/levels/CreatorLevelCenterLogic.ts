import { makeAutoObservable, observableRef, reaction } from 'mobx'
import { ask } from '../../../api'
import { track } from '../../../common/track'
import { getCreatorDecoration, getCreatorStats } from '../../../contract'
import { open } from '../../../navigation'
import { userManager } from '../../../session'
import { writeStory } from '../../../stories'
import { creatorLevels } from '../../../wallet'
import type { Wearable } from './benefits'
import { showFeaturedDecoration, showLockedDecoration } from './showFeaturedDecoration'
import { wayTo } from './wayTo'

interface CreatorLevelCenterPageArgs {
  /** The place from which it is opened, by its name in events. */
  from: string
  /** Shown first, instead of the user's own. */
  level?: number
}
declare module '../../../navigation' {
  interface Routes {
    '/creatorLevelCenter': CreatorLevelCenterPageArgs
  }
}

const from = 'creator_level_center'

/** The levels of creators, one at a time: how far the user is, and what each brings. */
export class CreatorLevelCenterLogic {
  selected: number
  /** What the user's featured characters wear. */
  worn = { avatarFrame: '', chatBubble: '' }
  /** Until then the user's level stays, although the score is too low for it. In milliseconds, or 0. */
  protectedUntil = 0
  readonly #from: string
  readonly #gone: AbortSignal

  constructor({ from, level }: CreatorLevelCenterPageArgs, gone: AbortSignal) {
    this.#from = from
    this.#gone = gone
    this.selected = level ?? Math.max(this.ownLevel, 1)
    makeAutoObservable(this, { worn: observableRef }, { autoBind: true })
    track('CreatorLevelPageShow', { page: `level${this.selected}`, from })
    void this.refresh()
    reaction(() => this.ownLevel, this.show, { signal: gone })
  }

  /** 0 for whoever has none yet. */
  get ownLevel(): number {
    return userManager.user.creatorLevel.level ?? 0
  }

  /** To the shown level. */
  get way() {
    const { score } = userManager.user.creatorLevel
    return wayTo(this.selected, creatorLevels().all.levelData, { level: this.ownLevel, score })
  }

  show(level: number) {
    if (level === this.selected || !level) return
    this.selected = level
    track('CreatorLevelPageShow', { page: `level${level}`, from: this.#from })
  }

  async refresh(): Promise<boolean> {
    const signal = this.#gone
    const [worn, stats] = await Promise.all([
      ask(getCreatorDecoration, {}, { signal }),
      ask(getCreatorStats, { cycle: 'week' }, { signal }),
      creatorLevels().all.levelData.length ? creatorLevels().load() : creatorLevels().reload(),
      userManager.refreshUser(),
    ])
    if (worn.result) this.#install(worn.data)
    if (stats.result) this.#protect(stats.data.protectionEndTime)
    return worn.result && stats.result
  }

  /** Makes what brings the user on. */
  create() {
    return this.way.needsStory ? writeStory(from) : open('/createBot', { from })
  }

  openOwnPage() {
    const { userId: creatorId, name: creatorName } = userManager.user
    void open('/allBotByCreator', { from, creatorId, creatorName })
  }

  openRules() {
    track('CreatorLevelRulesClick')
    void open('/creatorLevelSystemRules')
  }

  /** Offers what the shown level brings for all featured characters, or takes it off. */
  async onTapWearable(kind: Wearable) {
    const decoration = creatorLevels().decorationAt(this.selected, kind)
    if (!decoration) return
    const { unlockCreatorLevel } = decoration
    const click = { creator_level: this.selected, current_user_level: this.ownLevel }
    track(kind === 'chatBubble' ? 'CreatorChatBubbleClick' : 'CreatorAvatarFrameClick', click)
    if (this.ownLevel < unlockCreatorLevel) return showLockedDecoration(decoration)
    const isWorn = this.worn[kind] === decoration.decorationId
    const isDone = await showFeaturedDecoration(decoration, isWorn)
    if (isDone) this.#install({ ...this.worn, [kind]: isWorn ? '' : decoration.decorationId })
  }

  #install(worn: typeof this.worn) {
    this.worn = worn
  }

  #protect(until: number) {
    this.protectedUntil = until
  }
}
