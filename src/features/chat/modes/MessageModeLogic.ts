/*
 * Lets the user pick a message mode for a character and apply it, with gems or with a free trial.
 * A tap just stores the choice; `selected` and `isChanged` are derived from it and from the
 * character's current mode, and `apply` does the checking, the request and the way out. The dialog
 * with details leads into the same path, so both ways of choosing obey the same rules.
 */
import { makeAutoObservable } from 'mobx'
import { arm } from '../../../analytics'
import { characters, currentMessageMode, messageModes, tellGemsMissing } from '../../../characters'
import { track } from '../../../common/track'
import { t } from '../../../i18n'
import { botEventParams, chatKind, effectivePrice, type MessageModeModel, type UserModel } from '../../../models'
import { closePage, navigation, open } from '../../../navigation'
import { userManager } from '../../../session'
import { busy, confirm, toast } from '../../../ui'
import { knowsModes } from './knowsModes'
import { showCompensation } from './showCompensation'
import { showModeDetails } from './showModeDetails'
import { showStoryModeSetting } from './showStoryModeSetting'

interface MessageModePageArgs {
  bot: UserModel
  /** The place from which it is opened, by its name in events. */
  from: string
}
declare module '../../../navigation' {
  interface Routes {
    '/messageMode': MessageModePageArgs
  }
}

/** Lets the user choose how a character answers. */
export class MessageModeLogic {
  /** The styles couldn't be loaded. */
  hasFailed = false
  /** The user's choice, until it is applied. */
  chosen: number | null = null
  readonly #bot: UserModel
  readonly #from: string
  readonly #gone: AbortSignal

  constructor({ bot, from }: MessageModePageArgs, gone: AbortSignal) {
    this.#bot = bot
    this.#from = from
    this.#gone = gone
    makeAutoObservable(this, {}, { autoBind: true })
    track('MessageModePageShow', { from, ...botEventParams(bot) })
    void knowsModes.set(true)
    void userManager.refreshUser()
    void this.load()
  }

  get bot(): UserModel {
    // Prefers the character held by `characters()` to the object the page was opened with, which
    // serves as the fallback.
    return characters().get(this.#bot.userId) ?? this.#bot
  }

  get modes(): readonly MessageModeModel[] {
    return messageModes().modesOfType(chatKind(this.bot))
  }

  /** The modes by group, in the service's order. */
  get groups(): [name: string, modes: readonly MessageModeModel[]][] {
    // A set keeps the order of first appearance, and modes of one group needn't be neighbours: the
    // group names A, B, A give A with two modes and then B with one.
    const names = new Set(this.modes.map(mode => mode.groupName))
    return [...names].map(name => [name, this.modes.filter(mode => mode.groupName === name)])
  }

  get selected(): MessageModeModel {
    // Without a choice, or if the chosen mode is no longer offered, this is the character's
    // current mode, so `isChanged` is false then.
    return this.modes.find(({ mode }) => mode === this.chosen) ?? currentMessageMode(this.bot)
  }

  get isChanged(): boolean {
    return this.selected.mode !== currentMessageMode(this.bot).mode
  }

  /** The replies that the user can still try story modes with. */
  get trials(): number {
    return userManager.quota.remaining.msgTrailCount
  }

  async load() {
    // Cleared first, so that a retry shows the placeholder again. Success is judged by whether
    // there are modes for this kind of chat. The flag has a setter because MobX doesn't count code
    // after an `await` as part of the action.
    this.setFailed(false)
    await messageModes().ensureLoaded()
    this.setFailed(this.modes.length === 0)
  }

  setFailed(hasFailed: boolean) {
    this.hasFailed = hasFailed
  }

  select(mode: MessageModeModel) {
    // Recorded for the event and nothing more. A mode that is too expensive can still be chosen,
    // and `apply` decides whether the user can have it.
    const success = userManager.user.gems >= effectivePrice(mode)
    track('MessageModeSelect', { mode: mode.logName, success, from: this.#from, ...botEventParams(this.bot) })
    this.chosen = mode.mode
  }

  async apply() {
    const { selected: mode, bot } = this
    if (!this.isChanged) return
    // Too few gems are no obstacle if the mode has `canTrail` and a trial is left. With 10 gems
    // and a price of 30, one remaining trial is enough; without it the user is told about the
    // missing gems and the choice stays.
    const canPay = userManager.user.gems >= effectivePrice(mode) || (mode.canTrail && this.trials > 0)
    if (!canPay) return tellGemsMissing('message_mode')
    const { result, errorMsg } = await busy(messageModes().use(bot, mode.mode))
    if (!result) return toast.refused(errorMsg, t('saveFailed'))
    track('MessageModeApply', { mode: mode.logName, from: this.#from, ...botEventParams(bot) })
    // A story begins at once, in the chat.
    if (mode.canTrail && this.#returnToChat()) return
    closePage(this.#gone)
    toast.success(t('appliedSuccessfully'))
  }

  async showDetails(mode: MessageModeModel) {
    track('MessageModePopupShow', { mode_name: mode.logName })
    if (!(await showModeDetails(mode, this.bot))) return
    track('MessageModePopupClick', { mode_name: mode.logName })
    this.select(mode)
    // Confirming the details applies the mode at once. If it is the current one already, there is
    // nothing to request, and the user goes back to the chat or, if that isn't open, just leaves
    // this page.
    if (this.isChanged) await this.apply()
    else if (!this.#returnToChat()) closePage(this.#gone)
  }

  async openStorySetting() {
    track('StoryCustomizeButtonClick')
    await (arm('story_personalize_fix') === 'No_Personalize' ? showCompensation() : showStoryModeSetting())
  }

  openMemory() {
    const { bot } = this
    const isSame = (args: { bot: UserModel }) => args.bot.userId === bot.userId
    if (!navigation.returnTo('/coreMemory', isSame)) void open('/coreMemory', { bot, tab: 'user' })
  }

  explainTrials() {
    track('TrialBannerClick')
    const title = t('oneTrialFullAccess')
    const about = { name: 'MessageModeTrialTipsDialog', title, text: t('storyTrialsShared') }
    return confirm({ ...about, confirm: t('gotIt'), cancel: null })
  }

  /** Returns whether the chat was open. */
  #returnToChat(): boolean {
    return navigation.returnTo('/normalChatPage', args => args.bot.userId === this.#bot.userId)
  }
}
