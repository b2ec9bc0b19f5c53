/*
 * Holds the state behind a creator's page: who they are, which tab is open, and a paged list for
 * each kind of thing they made. The page starts with the id and name from the route; the first
 * answer to a character search replaces them through `learn`, which also sets `isKnown`. Follows
 * and collection changes made elsewhere arrive as events and are worked into the same state until
 * `gone` aborts. Blocking and unblocking ask first, then call the service, and change the state
 * only after it agrees.
 */
import { makeAutoObservable, observableRef } from 'mobx'
import { ask, type NetResultData } from '../../../api'
import { blocked, changedIn, characters, collectionChanged, creatorBlocked, shareLink } from '../../../characters'
import { track } from '../../../common/track'
import {
  blockCreator,
  getCollections,
  getCreatorCollections,
  listStoriesByCreator,
  searchByCreator,
  sendFeedback,
  shareCreator,
  unblockCreator,
} from '../../../contract'
import { t } from '../../../i18n'
import { newestMessageId } from '../../../messaging'
import { type CreatorCollectionModel, pictureAt, SimpleUserInfo, type UserModel } from '../../../models'
import { open } from '../../../navigation'
import { userManager } from '../../../session'
import {
  busy,
  CustomPagingController,
  confirm,
  type PageOf,
  showMoreOptions,
  showReportSheet,
  toast,
  waitsForCall,
} from '../../../ui'
import { followChanged, toggleFollow } from '../people/follows'
import { showRewardCreator } from './showRewardCreator'

interface AllBotByCreatorPageArgs {
  /** The place from which it is opened, by its name in events. */
  from: string
  creatorId: string
  creatorName: string
  /** The character from whom the user comes. */
  bot?: UserModel
}
/**
 * Adds this route to the shared `Routes` by declaration merging, so that `open` can check the
 * arguments.
 */
declare module '../../../navigation' {
  interface Routes {
    '/allBotByCreator': AllBotByCreatorPageArgs
  }
}

const reportReasons = {
  SexualOrInappropriateContent: 'sexualOrInappropriateContent',
  HateSpeechOrDiscrimination: 'hateSpeechOrDiscrimination',
  ViolentOrOffensiveImagery: 'violentOrOffensiveImagery',
  FakeOrMisleadingIdentity: 'fakeOrMisleadingIdentity',
  SpamOrMaliciousPromotion: 'spamOrMaliciousPromotion',
  Other: 'other',
} as const

/**
 * These names are also sent in events and are the keys by which `refresh` finds its list.
 */
export type CreatorTab = 'character' | 'story' | 'collection'

/** A creator with their characters, stories and collections. */
export class AllBotByCreatorLogic {
  tab: CreatorTab = 'character'
  /** Those that everybody meets, or all public ones. */
  kind: 'featured' | 'public' = 'public'
  readonly featured: CustomPagingController<UserModel>
  readonly list: CustomPagingController<UserModel>
  /**
   * Stories are paged by a cursor string, the other lists by a page number.
   */
  readonly stories: CustomPagingController<UserModel, string>
  readonly collections: CustomPagingController<CreatorCollectionModel>
  /** What the service says about them. Until then, there are no figures. */
  told: SimpleUserInfo
  total = 0
  /** The service has said who they are to the user. */
  isKnown = false
  /**
   * MobX doesn't see private `#` fields, so this isn't observable. It needn't be, as it is set
   * once.
   */
  readonly #args: AllBotByCreatorPageArgs

  constructor(args: AllBotByCreatorPageArgs, gone: AbortSignal) {
    // Must come first: the loaders below and `isSelf` read it, and one of them is started before
    // the constructor ends.
    this.#args = args
    this.told = SimpleUserInfo.make({ userId: args.creatorId, name: args.creatorName })
    const listOf = (botType: number) =>
      new CustomPagingController<UserModel>((page, signal) => this.#load(botType, page, signal), gone, {
        id: bot => bot.userId,
      })
    this.list = listOf(1)
    this.featured = listOf(2)
    this.stories = new CustomPagingController((cursor, signal) => this.#loadStories(cursor, signal), gone, {
      id: bot => bot.userId,
    })
    // Only this list is loaded from here, because its result decides what is shown first. With 3
    // featured characters the page turns to them; with none it stays on 'public'. `showKind` is
    // used so that no tap is tracked.
    void this.featured.loadNext().then(() => this.featured.items.length && this.showKind('featured'))
    this.collections = new CustomPagingController((page, signal) => this.#loadCollections(page, signal), gone, {
      id: collection => collection.collectionId,
    })
    // Comes after the lists are assigned, as MobX looks at the fields that exist at the time of
    // the call. `told` is observed by reference, so it must be replaced and never changed in
    // place. `autoBind` lets the page pass methods such as `logic.share` without their object.
    makeAutoObservable(this, { told: observableRef }, { autoBind: true })
    followChanged.on(({ userId, followed }) => {
      // Moves the figure by one without asking the service: 12 followers become 13 after a follow,
      // or 11 after an unfollow. Events about other creators are ignored.
      if (userId === args.creatorId) this.change({ followed, follower: this.creator.follower + (followed ? 1 : -1) })
    }, gone)
    collectionChanged.on(change => {
      // Collection events concern the user's own collections, so they are applied only on the
      // user's own page.
      if (this.isSelf) this.collections.change(collections => changedIn(collections, change))
    }, gone)
  }

  get isSelf(): boolean {
    return this.#args.creatorId === userManager.user.userId
  }

  /** Users see at once what they have changed about themselves. */
  get creator(): SimpleUserInfo {
    const { name, avatarUrl: avatar, bio } = userManager.user
    // Only name, picture and bio come from the session; figures and flags still come from `told`.
    return this.isSelf ? { ...this.told, name, avatar, bio } : this.told
  }

  show(tab: CreatorTab) {
    this.tab = tab
    track('CreatorProfileTabClick', { creator_id: this.creator.userId, tab })
  }

  showKind(kind: typeof this.kind) {
    this.kind = kind
  }

  onTapKind(kind: typeof this.kind) {
    this.showKind(kind)
    track('CreatorProfileTabClick', { creator_id: this.creator.userId, tab: kind })
  }

  /** The characters that are shown. */
  get shown(): CustomPagingController<UserModel> {
    return this.kind === 'featured' ? this.featured : this.list
  }

  refresh(): Promise<boolean> {
    // Reloads the list of the open tab and leaves the others. Only the character lists pass
    // through `learn`, so the creator's figures are renewed on that tab alone.
    return { character: this.shown, story: this.stories, collection: this.collections }[this.tab].refresh()
  }

  createCollection() {
    track('CollectionCreateClick')
    return open('/createCollection')
  }

  /** Whoever blocked the other. */
  get isBlocked(): boolean {
    return this.creator.isBlockerUser || this.creator.isBlockedByCreator
  }

  onTapAvatar() {
    const { userId, avatar } = this.creator
    track('UserProfilePhotoClick', { user_id: userId, from: this.isSelf ? 'self' : 'other' })
    const onMore = () => showMoreOptions({ report: () => this.report(avatar) })
    // Without a picture, nothing opens. The user's own picture has no menu for reporting it.
    if (avatar) void open('/imagePreviewer', { pictures: [pictureAt(avatar)], ...(!this.isSelf && { onMore }) })
  }

  onTapFollow() {
    // Leaves `told` as it is; the listener in the constructor moves `followed` and `follower` when
    // `followChanged` fires.
    return toggleFollow(this.creator, this.#args.from)
  }

  async giveReward() {
    const { userId, name } = this.creator
    track('GiveRewardClick', { reward_user_id: userId })
    await showRewardCreator({ creatorId: userId, creatorName: name, botId: this.#args.bot?.userId ?? '' })
  }

  onTapMore() {
    const { isSelf, isBlocked } = this
    // Sharing is always offered, reporting only for others, and blocking only while neither has
    // blocked the other. `report` is wrapped so that no argument from the menu can be taken for a
    // picture's address.
    return showMoreOptions({
      share: this.share,
      ...(!isSelf && { report: () => this.report(), ...(!isBlocked && { block: this.block }) }),
    })
  }

  async share() {
    const { userId, name } = this.creator
    track('UserProfileShareClick', { user_id: userId })
    await shareLink(ask(shareCreator, { userId }), link => t('shareProfileText', link, name))
  }

  /** `avatar` is the address of the user's picture, if it is about that. */
  report(avatar = '') {
    const { userId: creatorId } = this.creator
    const about = avatar ? { source: 'user_avatar_report', url: avatar } : { source: 'creator_report' }
    return showReportSheet('ReportCreator', 'creator_profile', reportReasons, async (reasons, content) => {
      return (await ask(sendFeedback, { ...about, content, score: 0, creatorId, reasons })).result
    })
  }

  async block() {
    if (waitsForCall()) return
    const isSure = await confirm({
      name: 'BlockCreatorDialog',
      title: t('blockUserQuestion'),
      text: `${t('blockedUserHint')} ${t('chatsOfBlockedHidden')}`,
      confirm: t('block'),
      danger: true,
    })
    if (!isSure) return
    const { userId: creatorId } = this.creator
    const { bot } = this.#args
    const botId = bot?.userId ?? ''
    // Without a character there is no chat to point to, so `messageId` stays undefined and `botId`
    // is empty.
    const messageId = bot && (await newestMessageId(bot))
    const { result, errorMsg } = await busy(ask(blockCreator, { creatorId, content: '', botId, messageId }))
    if (!result) return toast.refused(errorMsg)
    track('BlockSuccess', { creator_id: creatorId, bot_id: botId })
    // Sets `isBlocked` at once, which makes the page swap its lists for a notice. The event
    // follows only after the service has agreed.
    this.change({ isBlockerUser: true, followed: false })
    creatorBlocked.emit(creatorId)
  }

  async unblock() {
    const { userId: creatorId, name } = this.creator
    if (!(await confirm({ name: 'UnblockConfirmDialog', title: t('unblockQuestion', name), confirm: t('unblock') })))
      return
    const { result, errorMsg } = await busy(ask(unblockCreator, { creatorId }))
    if (!result) return toast.refused(errorMsg)
    track('UnblockSuccess', { creator_id: creatorId })
    this.change({ isBlockerUser: false })
    void blocked().refresh()
    // The lists may hold answers from the time of the block, so all four start over. The list of
    // blocked users is refreshed alongside and not waited for.
    await Promise.all([
      this.list.restart(),
      this.featured.restart(),
      this.stories.restart(),
      this.collections.restart(),
    ])
  }

  change(values: Partial<SimpleUserInfo>) {
    this.told = { ...this.told, ...values }
  }

  /**
   * `botType` is 1 for the public list and 2 for the featured one. A failed answer is returned as
   * it is, for the controller to deal with. After page 1, `next` is 2 if there is more, and null
   * ends the list.
   */
  async #load(botType: number, page = 1, signal: AbortSignal): Promise<PageOf<UserModel, number> | NetResultData> {
    const { creatorId } = this.#args
    const answer = await ask(searchByCreator, { creatorUserId: creatorId, botType, page, pageSize: 20 }, { signal })
    if (!answer.result) return answer
    const { user, total, list, hasNewBot } = answer.data
    this.learn(user, total ?? list.length)
    return { items: characters().receive(list), next: hasNewBot ? page + 1 : null }
  }

  async #loadStories(cursor = '', signal: AbortSignal): Promise<PageOf<UserModel, string> | NetResultData> {
    const wish = { creatorUserId: this.#args.creatorId, cursor, pageSize: 20 }
    const answer = await ask(listStoriesByCreator, wish, { signal })
    if (!answer.result) return answer
    const { list, nextCursor, hasMore } = answer.data
    // Both `hasMore` and a cursor are needed to go on; if either is missing, the list ends here.
    return { items: characters().receive(list), next: hasMore && nextCursor ? nextCursor : null }
  }

  async #loadCollections(
    page = 1,
    signal: AbortSignal,
  ): Promise<PageOf<CreatorCollectionModel, number> | NetResultData> {
    const { creatorId } = this.#args
    const answer = await (this.isSelf
      ? ask(getCollections, { page, pageSize: 20 }, { signal })
      : ask(getCreatorCollections, { creatorId, page, pageSize: 20 }, { signal }))
    if (!answer.result) return answer
    const { list } = answer.data
    // The end is told by a page that isn't full: 7 collections end the list, while 20 lead to a
    // request for the next page, which may be empty.
    return { items: list, next: list.length < 20 ? null : page + 1 }
  }

  /**
   * Runs after each successful character page. `told` and `total` are always renewed, but the
   * event goes out once per visit, guarded by `isKnown`. It is a public method so that MobX wraps
   * it as an action, which the code after an `await` in `#load` is not.
   */
  learn(creator: SimpleUserInfo, total: number) {
    this.told = creator
    this.total = total
    if (this.isKnown) return
    this.isKnown = true
    const { userId, subscribeType, userTag } = creator
    track('UserProfileShow', {
      from: this.#args.from,
      user_id: userId,
      subscribe_level: subscribeType,
      user_tag: userTag,
    })
  }
}
