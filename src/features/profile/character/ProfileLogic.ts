/*
 * Holds what the page of a character or story shows and carries out what its user taps. One abort
 * signal ends the life of the page: the sound player, the album, the comments and the listeners
 * made in the constructor are all given it. Data is loaded once on opening, then again on refresh
 * and after a reconnect, through the same private loader. What the page shows of the character
 * comes from the shared store, so a change made there, such as a saved nickname, appears without
 * being copied here.
 */
import { makeAutoObservable, observableRef, reaction } from 'mobx'
import { ask } from '../../../api'
import { canShareBot, characters, likes, openBot, openCreator, reportBot, shareBot, speak } from '../../../characters'
import { Comments, commentCounts } from '../../../comments'
import { track } from '../../../common/track'
import { deleteNickname, findSimilar, giveNickname } from '../../../contract'
import { t } from '../../../i18n'
import { SoundPlayer } from '../../../media'
import {
  botEventParams,
  isMine,
  pictureAt,
  type RolePlayCharacter,
  reviewEventParams,
  type UserModel,
} from '../../../models'
import { closePage, open } from '../../../navigation'
import { onReconnect } from '../../../session'
import { askForText, showMoreOptions, toast } from '../../../ui'
import { PhotoAlbum } from '../albums/PhotoAlbum'
import { type DetailSection, detailsOf } from './details'

interface ProfilePageArgs {
  bot: UserModel
  /** The place from which it is opened, by its name in events. */
  from: string
  /** Begins with the photos. */
  toPhotos?: boolean
}
/**
 * Merges the arguments of this page into the shared table of routes, so that the compiler knows
 * them by its path.
 */
declare module '../../../navigation' {
  interface Routes {
    '/profile': ProfilePageArgs
  }
}

/**
 * Names this page in events and calls that start here. The constructor's parameter of the same
 * name hides it there, because the event on opening reports the place the user came from.
 */
const from = 'bot_profile'

/**
 * The first address that is not empty wins. It can still be an empty string, which `covers`
 * filters out.
 */
const pictureOf = ({ backgroundUrl, backgroundThumbnailUrl, avatarUrl }: RolePlayCharacter): string =>
  backgroundUrl || backgroundThumbnailUrl || avatarUrl

/** A character's own page: who they are, and what the user can do with them. */
export class ProfileLogic {
  readonly toPhotos: boolean
  readonly voice: SoundPlayer
  readonly album: PhotoAlbum
  readonly comments: Comments
  /** Characters like this one, once they are known. */
  similar: readonly UserModel[] | null = null
  /**
   * The model the page was opened with. Its id is what counts later; its other fields serve while
   * the store has no entry for it.
   */
  readonly #bot: UserModel
  readonly #gone: AbortSignal

  constructor({ bot, from, toPhotos = false }: ProfilePageArgs, gone: AbortSignal) {
    this.#bot = bot
    this.toPhotos = toPhotos
    this.#gone = gone
    this.voice = new SoundPlayer(gone)
    this.album = new PhotoAlbum(() => this.bot, gone)
    this.comments = new Comments(bot, gone)
    // Binding happens here, so this must come before `refresh` is handed to `onReconnect`. The
    // page also passes these methods as bare click handlers and relies on it. The list in
    // `similar` is tracked by reference: replacing it is noticed, changing it in place is not.
    makeAutoObservable(this, { album: false, comments: false, similar: observableRef }, { autoBind: true })
    track('BotProfilePageShow', { from, ...botEventParams(this.bot), ...reviewEventParams(this.bot) })
    void this.#load(this.album.load)
    onReconnect(this.refresh, gone)
    // Sends only the user's final choice to the service.
    gone.addEventListener('abort', () => void likes().flush())
    reaction(
      () => this.bot.deleted,
      deleted => deleted && this.#leave(),
      { signal: gone },
    )
  }

  /**
   * Looks the character up on each evaluation instead of keeping a copy, so that views and the
   * `deleted` reaction follow the store.
   */
  get bot(): UserModel {
    return characters().get(this.#bot.userId) ?? this.#bot
  }

  /** What is behind the page: a story shows its cast, too. */
  get covers(): string[] {
    const { storyId, rolePlayBannerUrl, characters: cast, backgroundUrl } = this.bot
    if (!storyId) return [this.album.cover]
    // Banner first, then one picture for each of the cast, without blanks or repeats. With no
    // banner and a cast showing /a, /a and /b, the result is /a and /b. The page takes the first
    // one as its cover.
    const pictures = [rolePlayBannerUrl, ...cast.map(pictureOf)].filter(url => url !== '')
    return pictures.length ? [...new Set(pictures)] : [backgroundUrl]
  }

  openCover() {
    if (!this.bot.storyId) return this.album.openCover()
    return open('/imagePreviewer', { pictures: this.covers.map(url => pictureAt(url)) })
  }

  /** What there is to read, apart from the introduction at the top. */
  get sections(): DetailSection[] {
    return detailsOf(this.bot)
  }

  /** The character's own voice, if somebody has recorded it. */
  get #recording(): string {
    return this.bot.media.audios[0]?.url ?? ''
  }

  /**
   * Mirrors the choice in `onTapVoice`: a recording is enough, otherwise speech needs both a voice
   * and a bio that is not blank.
   */
  get canSpeak(): boolean {
    const { voiceId, shortBio } = this.bot
    return this.#recording !== '' || (voiceId !== '' && shortBio.trim() !== '')
  }

  refresh(): Promise<boolean> {
    return this.#load(this.album.refresh)
  }

  /**
   * Opening passes the album's `load` and later calls its `refresh`; the rest is the same for
   * both. The answer is true when the character itself was found, whatever the other requests
   * brought.
   */
  async #load(findPhotos: () => Promise<unknown>): Promise<boolean> {
    const { userId, storyId } = this.#bot
    // These run side by side, and a rejection in one rejects the whole. For a story, `storyId` is
    // a filled string that stands in for the request, so neither photos nor similar characters are
    // fetched.
    const [found] = await Promise.all([
      characters().find(userId),
      storyId || findPhotos(),
      this.comments.list.refresh(),
      commentCounts().refresh(this.bot),
      storyId || this.#findSimilar(),
    ])
    return found !== undefined
  }

  /** The character introduces themselves, or stops. */
  async onTapVoice() {
    // Loading counts as not silent, so a second tap also cancels speech that has not begun to
    // play.
    if (this.voice.state !== 'silent') return this.voice.stop()
    track('BotProfileVoiceClick', botEventParams(this.bot))
    try {
      // A function, not a started request: when there is a recording, no speech is generated.
      const spoken = (signal: AbortSignal) => speak(this.bot, this.bot.shortBio, 'generate_about', signal)
      await this.voice.play(this.#recording || spoken)
    } catch {
      toast.error(t('playVoiceFailed'))
    }
  }

  onTapChat() {
    track('ProfileChatClick', botEventParams(this.bot))
    return openBot(this.bot, 'chatnow_profile', { autoFocus: true })
  }

  askForPhoto() {
    return open('/selfie', { bot: this.bot, from: 'bot_profile_selfie' })
  }

  openComments() {
    return open('/commentsDetail', { bot: this.bot, from: 'bot_profile' })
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
    // An empty string is falsy and so takes the request that deletes the nickname.
    const { result, errorMsg } = await (nickname
      ? ask(giveNickname, { botId, nickname })
      : ask(deleteNickname, { botId }))
    if (!result) {
      toast.refused(errorMsg, t('saveFailed'))
      return false
    }
    // The store changes only after the service has agreed. The event below therefore already
    // describes the character with the new nickname.
    characters().change(botId, { nickname })
    track('NickNameSaved', botEventParams(this.bot))
    toast.success(t('nicknameSaved'))
    return true
  }

  onTapMore() {
    // Spreading `false` adds nothing, so an option that does not apply is missing from the object
    // altogether. The user's own characters cannot be reported.
    return showMoreOptions({
      ...(canShareBot(this.bot) && { share: () => shareBot(this.bot, from) }),
      changeBackground: () => open('/changeBackground', { bot: this.bot }),
      ...(!isMine(this.bot) && { report: () => reportBot(this.bot, 'bot_profile_page') }),
    })
  }

  async #findSimilar() {
    // On a refusal `similar` keeps its value. After a first failure that is null, and the page
    // leaves the section out.
    const { result, data } = await ask(findSimilar, { botId: this.#bot.userId }, { signal: this.#gone })
    if (result) this.showSimilar(characters().receive(data))
  }

  /**
   * A method of its own because code after an `await` no longer runs inside a MobX action.
   */
  showSimilar(found: readonly UserModel[]) {
    this.similar = found
  }

  /** The character no longer exists. */
  #leave() {
    closePage(this.#gone)
    toast.refused(characters().failureOf(this.#bot.userId), t('notFound'))
  }
}
