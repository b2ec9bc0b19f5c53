import { makeAutoObservable, observableRef, reaction } from 'mobx'
import { ask } from '../../../api'
import { characters, likes, openCreator, speak } from '../../../characters'
import { track } from '../../../common/track'
import {
  deleteNickname,
  findSimilar,
  giveNickname,
  sendFeedback,
  setChatBackground,
  shareCharacter,
} from '../../../contract'
import { t } from '../../../i18n'
import { SoundPlayer } from '../../../media'
import { botEventParams, CustomBotStatus, type UserModel } from '../../../models'
import { beforeBack, closePage, open } from '../../../navigation'
import { askForPicture, askForText, busy, showMoreOptions, showReportSheet, toast } from '../../../ui'
import { shareLink } from '../shareLink'
import { askWhichBackground } from './askWhichBackground'
import { type DetailSection, detailsOf } from './details'

interface ProfilePageArgs {
  bot: UserModel
  /** The place from which it is opened, by its name in events. */
  from: string
}
declare module '../../../navigation' {
  interface Routes {
    '/profile': ProfilePageArgs
  }
}

const from = 'bot_profile'

const reportReasons = {
  violent_content: 'violentContent',
  explicit_or_adult_content: 'explicitOrAdultContent',
  hate_speech: 'hateSpeech',
  infringement_of_rights: 'infringementOfRights',
  self_harm: 'selfHarm',
  other_inappropriate_content: 'otherInappropriateContent',
} as const

/** A character's own page: who they are, and what the user can do with them. */
export class ProfileLogic {
  readonly voice: SoundPlayer
  /** Characters like this one. */
  similar: readonly UserModel[] = []
  /** The user looks at the picture alone. */
  isPictureAlone = false
  readonly #bot: UserModel
  readonly #gone: AbortSignal

  constructor({ bot, from }: ProfilePageArgs, gone: AbortSignal) {
    this.#bot = bot
    this.#gone = gone
    this.voice = new SoundPlayer(gone)
    makeAutoObservable(this, { similar: observableRef }, { autoBind: true })
    track('BotProfilePageShow', { from, ...botEventParams(this.bot) })
    void this.refresh()
    beforeBack(gone, () => {
      const leaves = !this.isPictureAlone
      this.showPictureAlone(false)
      return leaves
    })
    // Sends only the user's final choice to the service.
    gone.addEventListener('abort', () => void likes().flush())
    reaction(
      () => this.bot.deleted,
      deleted => deleted && this.#leave(),
      { signal: gone },
    )
  }

  get bot(): UserModel {
    return characters().get(this.#bot.userId) ?? this.#bot
  }

  /** What there is to read, apart from the introduction at the top. */
  get sections(): DetailSection[] {
    return detailsOf(this.bot)
  }

  get canSpeak(): boolean {
    const { voiceId, shortBio } = this.bot
    return voiceId !== '' && shortBio.trim() !== ''
  }

  async refresh(): Promise<boolean> {
    const { userId } = this.#bot
    const [found] = await Promise.all([characters().find(userId), this.#findSimilar()])
    return found !== undefined
  }

  showPictureAlone(isAlone: boolean) {
    this.isPictureAlone = isAlone
  }

  /** The character introduces themselves, or stops. */
  async onTapVoice() {
    if (this.voice.state !== 'silent') return this.voice.stop()
    track('BotProfileVoiceClick', botEventParams(this.bot))
    try {
      await this.voice.play(signal => speak(this.bot, this.bot.shortBio, 'generate_about', signal))
    } catch {
      toast.error(t('playVoiceFailed'))
    }
  }

  onTapCreatorName() {
    openCreator(this.bot, from)
  }

  onTapTag(tag: string) {
    track('CharacterTagClick', { tag, ...botEventParams(this.bot) })
    void open('/searchBotTag', { bot: this.bot, tag })
  }

  async onTapEditNickname() {
    const { nickname } = this.bot
    track('NickNameEdit', botEventParams(this.bot))
    const question = { title: t('setNickname'), label: t('enterNickname'), value: nickname, maxLength: 30 }
    await askForText('SetBotNicknameDialog', question, this.saveNickname)
  }

  /** An empty nickname gives the character's own name back. */
  async saveNickname(nickname: string): Promise<boolean> {
    const { userId: botId } = this.bot
    const { result, errorMsg } = await (nickname
      ? ask(giveNickname, { botId, nickname })
      : ask(deleteNickname, { botId }))
    if (!result) {
      toast.error(errorMsg || t('saveFailed'))
      return false
    }
    characters().change(botId, { nickname })
    track('NickNameSaved', botEventParams(this.bot))
    toast.success(t('nicknameSaved'))
    return true
  }

  onTapMore() {
    const { visibility, novelId } = this.bot
    const canShare = visibility !== CustomBotStatus.Private && !novelId
    return showMoreOptions({
      ...(canShare && { share: this.share }),
      changeBackground: this.changeBackground,
      report: this.report,
    })
  }

  /** Behind the chat, the user can have a picture of their own. */
  async changeBackground() {
    const { userId: botId, chatBackground } = this.bot
    track('ChangeChatBackgroundShow', botEventParams(this.bot))
    const choice = chatBackground ? await askWhichBackground() : 'own'
    if (!choice) return
    const chatImageUrl = choice === 'own' ? await askForPicture('background') : ''
    if (chatImageUrl === undefined) return
    track('BackgroundPageClick', { bg_type: choice === 'own' ? 'customize' : 'unlocked', ...botEventParams(this.bot) })
    const { result, errorMsg } = await busy(ask(setChatBackground, { botId, chatImageUrl }))
    if (!result) return toast.error(errorMsg || t('saveFailed'))
    characters().change(botId, { chatBackground: chatImageUrl })
    toast.success(t('savedSuccessfully'))
  }

  async share() {
    const { userId: botId, storyId } = this.bot
    track('ShareBotClick', { from, source: storyId ? 'story' : 'character', ...botEventParams(this.bot) })
    await shareLink(ask(shareCharacter, { botId }), link => t('shareChatText', ` ${link}`))
  }

  report() {
    const { userId: botId, kind: botKind } = this.bot
    track('ReportClick', { from: 'bot_profile_page', ...botEventParams(this.bot) })
    return showReportSheet('ReportCharacter', from, reportReasons, async (reasons, text) => {
      const content = text ? `profile: ${text}` : 'profile'
      return (await ask(sendFeedback, { content, source: 'bot_report', score: 0, botId, botKind, reasons })).result
    })
  }

  async #findSimilar() {
    const { result, data } = await ask(findSimilar, { botId: this.#bot.userId }, { signal: this.#gone })
    if (result) this.showSimilar(characters().receive(data))
  }

  showSimilar(found: readonly UserModel[]) {
    this.similar = found
  }

  /** The character no longer exists. */
  #leave() {
    closePage(this.#gone)
    toast.error(characters().failureOf(this.#bot.userId) || t('notFound'))
  }
}
