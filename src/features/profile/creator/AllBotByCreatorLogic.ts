import { makeAutoObservable, observableRef } from 'mobx'
import { ask, type NetResultData } from '../../../api'
import { characters, creatorBlocked, shareLink } from '../../../characters'
import { track } from '../../../common/track'
import { blockCreator, searchByCreator, sendFeedback, shareCreator, unblockCreator } from '../../../contract'
import { t } from '../../../i18n'
import { SimpleUserInfo, type UserModel } from '../../../models'
import { userManager } from '../../../session'
import {
  busy,
  CustomPagingController,
  confirm,
  type PageOf,
  showMoreOptions,
  showReportSheet,
  toast,
} from '../../../ui'
import { followChanged, toggleFollow } from '../people/follows'

interface AllBotByCreatorPageArgs {
  /** The place from which it is opened, by its name in events. */
  from: string
  creatorId: string
  creatorName: string
  /** The character from whom the user comes. */
  bot?: UserModel
}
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

/** A creator with their characters. */
export class AllBotByCreatorLogic {
  readonly list: CustomPagingController<UserModel>
  /** Without an avatar and figures until the service has answered. */
  creator: SimpleUserInfo
  total = 0
  /** The service has said who they are to the user. */
  isKnown = false
  readonly #args: AllBotByCreatorPageArgs

  constructor(args: AllBotByCreatorPageArgs, gone: AbortSignal) {
    this.#args = args
    this.creator = SimpleUserInfo.make({ userId: args.creatorId, name: args.creatorName })
    this.list = new CustomPagingController((page, signal) => this.#load(page, signal), gone, { id: bot => bot.userId })
    makeAutoObservable(this, { creator: observableRef }, { autoBind: true })
    followChanged.on(({ userId, followed }) => {
      if (userId === args.creatorId) this.change({ followed, follower: this.creator.follower + (followed ? 1 : -1) })
    }, gone)
  }

  get isSelf(): boolean {
    return this.creator.userId === userManager.user.userId
  }

  /** Whoever blocked the other. */
  get isBlocked(): boolean {
    return this.creator.isBlockerUser || this.creator.isBlockedByCreator
  }

  onTapFollow() {
    return toggleFollow(this.creator, this.#args.from)
  }

  onTapMore() {
    const { isSelf, isBlocked } = this
    return showMoreOptions({
      share: this.share,
      ...(!isSelf && { report: this.report, ...(!isBlocked && { block: this.block }) }),
    })
  }

  async share() {
    const { userId, name } = this.creator
    track('UserProfileShareClick', { user_id: userId, user_name: name })
    await shareLink(ask(shareCreator, { userId }), link => t('shareProfileText', link, name))
  }

  report() {
    const { userId: creatorId } = this.creator
    return showReportSheet('ReportCreator', 'creator_profile', reportReasons, async (reasons, content) => {
      const complaint = { content, source: 'creator_report', score: 0, creatorId, reasons }
      return (await ask(sendFeedback, complaint)).result
    })
  }

  async block() {
    const isSure = await confirm({
      name: 'BlockCreatorDialog',
      title: t('blockUserQuestion'),
      text: t('blockedUserHint'),
      confirm: t('block'),
      danger: true,
    })
    if (!isSure) return
    const { userId: creatorId } = this.creator
    const botId = this.#args.bot?.userId ?? ''
    const { result, errorMsg } = await busy(ask(blockCreator, { creatorId, content: '', botId }))
    if (!result) return toast.error(errorMsg || t('somethingWentWrongTryAgain'))
    track('BlockSuccess', { creator_id: creatorId, bot_id: botId })
    this.change({ isBlockerUser: true, followed: false })
    creatorBlocked.emit(creatorId)
    // They follow fewer people now.
    void userManager.refreshUser()
  }

  async unblock() {
    const { userId: creatorId, name } = this.creator
    if (!(await confirm({ name: 'UnblockConfirmDialog', title: t('unblockQuestion', name), confirm: t('unblock') })))
      return
    const { result, errorMsg } = await busy(ask(unblockCreator, { creatorId }))
    if (!result) return toast.error(errorMsg || t('somethingWentWrongTryAgain'))
    track('UnblockSuccess', { creator_id: creatorId })
    this.change({ isBlockerUser: false })
    await this.list.restart()
  }

  change(values: Partial<SimpleUserInfo>) {
    this.creator = { ...this.creator, ...values }
  }

  async #load(page = 1, signal: AbortSignal): Promise<PageOf<UserModel, number> | NetResultData> {
    const { creatorId } = this.#args
    const answer = await ask(searchByCreator, { creatorUserId: creatorId, botType: 1, page, pageSize: 20 }, { signal })
    if (!answer.result) return answer
    const { user, total, list, hasNewBot } = answer.data
    this.learn(user, total ?? list.length)
    return { items: characters().receive(list), next: hasNewBot ? page + 1 : null }
  }

  learn(creator: SimpleUserInfo, total: number) {
    this.creator = creator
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
