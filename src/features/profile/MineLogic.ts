import { makeAutoObservable } from 'mobx'
import { ask, type NetResultData } from '../../api'
import { characters, creatorBlocked, likeChanged, likes, ownCharacterChanged } from '../../characters'
import { track } from '../../common/track'
import { getLiked } from '../../contract'
import { t } from '../../i18n'
import { botEventParams, isMine, LikeStatus, type UserModel } from '../../models'
import { open } from '../../navigation'
import { userManager } from '../../session'
import { OwnStories, OwnWorlds, ownStoriesChanged } from '../../stories'
import { CustomPagingController, confirm, type PageOf } from '../../ui'
import { quors } from '../../wallet'
import { OwnCharacters } from './OwnCharacters'

export type MineTab = 'characters' | 'stories' | 'worlds' | 'liked'

/** The user's own page: who they are, what they have made, and whom they like. */
export class MineLogic {
  /** The tab that the user has opened, if any. */
  opened: MineTab | null = null
  readonly own: OwnCharacters
  readonly stories: OwnStories
  readonly worlds: OwnWorlds
  readonly liked: CustomPagingController<UserModel>
  /** Counts changed likes, to detect outdated responses. */
  #likeChanges = 0

  constructor(_: undefined, gone: AbortSignal) {
    this.liked = new CustomPagingController((cursor, signal) => this.#loadLiked(cursor, signal), gone, {
      id: bot => bot.userId,
    })
    this.own = new OwnCharacters(gone)
    this.stories = new OwnStories(gone)
    this.worlds = new OwnWorlds(gone)
    makeAutoObservable(this, {}, { autoBind: true })
    void quors().load()
    likeChanged.on(this.followLike, gone)
    ownCharacterChanged.on(() => this.showTab('characters'), gone)
    ownStoriesChanged.on(() => this.showTab('stories'), gone)
    creatorBlocked.on(id => this.liked.change(bots => bots.filter(bot => bot.creator !== id)), gone)
  }

  get tab(): MineTab {
    return this.opened ?? (this.own.isEmpty ? 'liked' : 'characters')
  }

  showTab(tab: MineTab) {
    this.opened = tab
  }

  onTapTab(tab: MineTab) {
    if (tab === 'characters') track('MineCharacterTabClick')
    if (tab === 'liked') track('MineLikedTabClick')
    this.showTab(tab)
  }

  openCreatorCenter() {
    track('CreateCenterClick')
    void open('/customBotList')
  }

  /** Puts newly liked characters first, as the service does. */
  followLike({ character, liked }: { character: UserModel; liked: boolean }) {
    this.#likeChanges++
    // Nothing to update before the first page.
    if (this.liked.next === undefined) return
    this.liked.change(bots => {
      const others = bots.filter(bot => bot.userId !== character.userId)
      return liked ? [character, ...others] : others
    })
  }

  async refresh(): Promise<boolean> {
    const lists = [this.own.list, this.stories.list, this.worlds.list, this.liked]
    const done = await Promise.all([
      userManager.refreshUser(),
      userManager.quota.refresh(),
      quors().load(),
      // Those of other tabs load when they are opened.
      ...lists.filter(({ next }) => next !== undefined).map(list => list.refresh()),
    ])
    return done.every(Boolean)
  }

  async removeLiked(bot: UserModel) {
    const isSure = await confirm({
      name: 'RemoveLikedCharacterConfirmDialog',
      text: t('removeFromLikesQuestion'),
      confirm: t('remove'),
    })
    if (!isSure) return
    track('MineLikedRemove', botEventParams(bot))
    likes().set(bot, false, 'mine_liked')
    void likes().flush()
  }

  async #loadLiked(cursor = 0, signal: AbortSignal): Promise<PageOf<UserModel, number> | NetResultData> {
    const before = this.#likeChanges
    await likes().flush()
    const answer = await ask(getLiked, { cursor, pageSize: 20 }, { signal })
    // This response lacks a change made in the meantime.
    if (before !== this.#likeChanges) return this.#loadLiked(cursor, signal)
    if (!answer.result) return answer
    const { list, hasMore, nextCursor } = answer.data
    const found = characters()
      .receive(list.map(likedCharacter))
      .filter(bot => bot.userId)
    const shown = withoutOwnClones([...this.liked.items, ...found])
    this.liked.change(bots => bots.filter(bot => shown.includes(bot)))
    return {
      items: found.filter(bot => likes().has(bot.userId) && shown.includes(bot)),
      next: hasMore && nextCursor && nextCursor !== cursor ? nextCursor : null,
    }
  }
}

/** Here, the service may use other fields for a character's name and author. */
const likedCharacter = (bot: Partial<UserModel>): Partial<UserModel> => ({
  ...bot,
  userId: bot.botId || bot.userId,
  creator: bot.creatorId || bot.creator,
  likeStatus: LikeStatus.like,
})

/** If the user likes both a character and their own clone of them, only the character is shown. */
function withoutOwnClones(bots: readonly UserModel[]): UserModel[] {
  const clones = new Set(bots.map(bot => bot.cloneBotId))
  return bots.filter(bot => !(isMine(bot) && clones.has(bot.userId)))
}
