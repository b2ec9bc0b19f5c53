/*
 * Carries out what the user does on a chat's details page. Some actions open another page, some
 * change a setting, and others end the visit by closing this page with a result for the chat that
 * opened it. Blocking and deleting close all pages instead. Most actions read the character
 * through `bot`, so they work with its current state and not with the one the page was opened
 * with.
 */
import { makeAutoObservable } from 'mobx'
import { ask } from '../../../api'
import {
  canShareBot,
  characters,
  firstPhotos,
  openProfile,
  reportBot,
  shareBot,
  switchMemory,
} from '../../../characters'
import { track } from '../../../common/track'
import { setAwayMessages } from '../../../contract'
import { t } from '../../../i18n'
import { askToBlock, askToBlockCreator, askToDelete, askToExport, askToRestart, giveFeedback } from '../../../messaging'
import {
  botEventParams,
  chatIdOf,
  isCustom,
  isMine,
  type MediaContentModel,
  type MessagePosition,
  type UserModel,
} from '../../../models'
import { closePage, navigation, open } from '../../../navigation'
import { showMoreOptions, toast } from '../../../ui'
import { decorations } from '../../../wallet'
import { knowsHistories } from '../histories/knowsHistories'
import { goOnButton } from './goOnButton'

interface ChatInfoPageArgs {
  bot: UserModel
}
declare module '../../../navigation' {
  interface Routes {
    /** Returns what the chat should show: its search, or a message. */
    '/chatInfo': ChatInfoPageArgs
  }
}

/** What the chat does next. */
export type FromChatInfo = 'search' | MessagePosition | undefined

/**
 * Names this page as the origin in events and in the dialogs opened from here.
 */
const from = 'details'

/** Everything that can be set for a chat, or done with it as a whole. */
export class ChatInfoLogic {
  /** The beginning of the character's album. */
  photos: readonly MediaContentModel[] = []
  readonly #bot: UserModel
  readonly #gone: AbortSignal

  constructor({ bot }: ChatInfoPageArgs, gone: AbortSignal) {
    this.#bot = bot
    this.#gone = gone
    // `autoBind` lets the view pass methods such as `logic.search` as handlers without losing
    // `this`. The `#` members stay invisible to MobX.
    makeAutoObservable(this, {}, { autoBind: true })
    track('DetailsPageShow', { from: 'chat_top', ...botEventParams(bot) })
    // Stories skip this, so their `photos` stay empty.
    if (!bot.storyId) void this.#loadPhotos()
    void decorations().load()
  }

  /**
   * Looks the character up on each change, so that new settings show; the one passed in serves
   * when `characters()` has none.
   */
  get bot(): UserModel {
    return characters().get(this.#bot.userId) ?? this.#bot
  }

  /** Of their own characters, users change the voice for everybody. */
  get canGiveVoice(): boolean {
    return this.bot.voiceId !== '' && !this.bot.storyId && !(isMine(this.bot) && isCustom(this.bot))
  }

  giveVoice() {
    void open('/customVoice', { bot: this.bot })
  }

  edit() {
    void open('/editBotPage', { bot: this.bot, from })
  }

  openProfile() {
    openProfile(this.bot, 'details_avatar')
  }

  openAlbum() {
    openProfile(this.bot, 'details_album', true)
  }

  /**
   * A separate action because `#loadPhotos` continues after an `await`, where it is no longer
   * inside a MobX action.
   */
  showPhotos(photos: readonly MediaContentModel[]) {
    this.photos = photos
  }

  search() {
    this.#leave('search')
  }

  async openPinned() {
    const message = await open('/pinnedMessages', { bot: this.bot })
    // Without a chosen message the details stay open.
    if (message) this.#leave(message as MessagePosition)
  }

  async openHistories() {
    // Must be read before the page opens, since switching there changes what `bot` returns.
    const before = chatIdOf(this.bot)
    void knowsHistories.set(true)
    await open('/chatHistory', { bot: this.bot })
    // The user wants to see the chat that they have chosen.
    if (chatIdOf(this.bot) !== before) this.#leave()
  }

  openPersona() {
    track('PersonaClick', { from })
    void open('/persona', { bot: this.bot })
  }

  toggleMemory(isOn: boolean) {
    track('PermanentMemorySwitchClick', { action: isOn ? 'on' : 'off' })
    return switchMemory(isOn)
  }

  toggleGoOn(isOn: boolean) {
    track('GoOnButtonSetting', { status: isOn ? 'on' : 'off', ...botEventParams(this.bot) })
    void goOnButton.set(isOn)
  }

  async toggleAwayMessages(isOn: boolean) {
    const { userId: botId } = this.bot
    track('AwayMsgClick', { status: isOn ? 'on' : 'off', ...botEventParams(this.bot) })
    const { result, errorMsg } = await ask(setAwayMessages, { botId, status: isOn })
    // Changed only once the server has agreed, so after a refusal the switch still shows the old
    // value.
    if (result) characters().change(botId, { awayMessages: isOn })
    else toast.refused(errorMsg, t('saveFailed'))
  }

  async restart() {
    if (await askToRestart(this.bot, from)) this.#leave()
  }

  async delete() {
    // Unlike a restart, this leaves no chat to go back to.
    if (await askToDelete(this.bot, from)) navigation.closeAll()
  }

  onTapMore() {
    const { bot } = this
    const canBlock = !isMine(bot)
    // Spreading `false` or an empty string adds nothing, so an option that doesn't apply has no
    // key at all. For another user's character without a `creatorName`, `block` is there but
    // `blockCreator` isn't.
    return showMoreOptions(
      {
        ...(canShareBot(bot) && { share: () => shareBot(bot, 'chat_more_page') }),
        exportChat: () => askToExport(bot, from),
        backup: () => open('/chatBackup'),
        feedback: () => giveFeedback(bot),
        ...(canBlock && { block: () => this.#block(askToBlock) }),
        ...(canBlock && bot.creatorName && { blockCreator: () => this.#block(askToBlockCreator) }),
        report: () => reportBot(bot, from),
      },
      { titles: { block: t('blockCharacter') } },
    )
  }

  async #loadPhotos() {
    this.showPhotos(await firstPhotos(this.#bot.userId, 3, this.#gone))
  }

  async #block(block: (bot: UserModel) => Promise<boolean>) {
    track('BlockDialogShow', { from, ...botEventParams(this.bot) })
    if (await block(this.bot)) navigation.closeAll()
  }

  #leave(next?: FromChatInfo) {
    // `next` becomes the result of `open('/chatInfo')`; after a restart or a switch of history it
    // is undefined.
    closePage(this.#gone, next)
  }
}
