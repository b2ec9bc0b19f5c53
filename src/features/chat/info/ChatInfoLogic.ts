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
import { sendFeedback, setAwayMessages } from '../../../contract'
import { t } from '../../../i18n'
import { messages } from '../../../messages'
import { askToBlock, askToBlockCreator, askToDelete, askToRestart, exportChat } from '../../../messaging'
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
import { askForText, confirm, showMoreOptions, toast } from '../../../ui'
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
    makeAutoObservable(this, {}, { autoBind: true })
    track('DetailsPageShow', { from: 'chat_top', ...botEventParams(bot) })
    if (!bot.storyId) void this.#loadPhotos()
  }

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

  showPhotos(photos: readonly MediaContentModel[]) {
    this.photos = photos
  }

  search() {
    this.#leave('search')
  }

  async openPinned() {
    const message = await open('/pinnedMessages', { bot: this.bot })
    if (message) this.#leave(message as MessagePosition)
  }

  async openHistories() {
    const before = chatIdOf(this.bot)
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
    if (result) characters().change(botId, { awayMessages: isOn })
    else toast.error(errorMsg || t('saveFailed'))
  }

  async restart() {
    if (await askToRestart(this.bot, from)) this.#leave()
  }

  async delete() {
    if (await askToDelete(this.bot, from)) navigation.closeAll()
  }

  onTapMore() {
    const { bot } = this
    const canBlock = !isMine(bot)
    return showMoreOptions(
      {
        ...(canShareBot(bot) && { share: () => shareBot(bot, 'chat_more_page') }),
        exportChat: () => this.#export(),
        backup: () => open('/chatBackup'),
        feedback: () => this.#giveFeedback(),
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

  async #export() {
    track('ExportChatSheetShow')
    const isSure = await confirm({ name: 'ExportBottomSheet', text: t('exportHint'), confirm: t('exportChat') })
    if (isSure) await exportChat(this.bot, from)
  }

  async #giveFeedback() {
    const { userId: botId, kind: botKind } = this.bot
    track('ChatReportClick', botEventParams(this.bot))
    track('ChatFeedbackClick', botEventParams(this.bot))
    const [newest] = await messages().page(chatIdOf(this.bot), { limit: 1 })
    const question = { title: t('feedback'), label: t('feedbackContent'), value: '', maxLength: 600, lines: 5 }
    await askForText('FeedBackBottomSheet', { ...question, action: t('submit'), required: true }, async content => {
      track('ChatReportSend', botEventParams(this.bot))
      track('ChatFeedbackSend', botEventParams(this.bot))
      const about = { botId, botKind, messageId: newest?.client_msg_id }
      const { result, errorMsg } = await ask(sendFeedback, { content, source: 'bot_feedback', score: 0, ...about })
      if (result) toast.success(t('thankYouForFeedback'))
      else toast.error(errorMsg || t('somethingWentWrongSubmitLater'))
      return result
    })
  }

  async #block(block: (bot: UserModel) => Promise<boolean>) {
    track('BlockDialogShow', { from, ...botEventParams(this.bot) })
    if (await block(this.bot)) navigation.closeAll()
  }

  #leave(next?: FromChatInfo) {
    closePage(this.#gone, next)
  }
}
