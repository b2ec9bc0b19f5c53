import { makeAutoObservable } from 'mobx'
import { characters, novels, openNovel, reportBot } from '../../../characters'
import { track } from '../../../common/track'
import { conversations } from '../../../messaging'
import { botOfNovel, type NovelCharacter, type NovelDetailModel, type UserModel } from '../../../models'
import { open } from '../../../navigation'
import { onReconnect } from '../../../session'
import { showMoreOptions } from '../../../ui'
import { openRole } from '../openRole'

declare module '../../../navigation' {
  interface Routes {
    /** `botId` is the character that stands for the novel. `from` names the place in events. */
    '/novelDetail': { botId: string; from: string }
  }
}

/** What a novel is about, and who takes part in it. */
export class NovelDetailLogic {
  /** The novel could not be loaded, and the device doesn't know it. */
  hasFailed = false
  /** The position of the character on the stage. */
  selected = 0
  readonly #botId: string
  readonly #from: string

  constructor({ botId, from }: { botId: string; from: string }, gone: AbortSignal) {
    this.#botId = botId
    this.#from = from
    makeAutoObservable(this, {}, { autoBind: true })
    void this.load()
    onReconnect(() => this.hasFailed && void this.load(), gone)
  }

  get novel(): NovelDetailModel | undefined {
    return novels().get(characters().get(this.#botId)?.novelId ?? '')
  }

  get bot(): UserModel | undefined {
    return characters().get(this.#botId) ?? (this.novel && botOfNovel(this.novel))
  }

  /** The user has read some of it. */
  get isBegun(): boolean {
    return Boolean(conversations().get(this.#botId)?.lastMessage)
  }

  async load() {
    this.setFailed(false)
    const known = this.novel
    if (known) this.#tellShown(known)
    await characters().find(this.#botId)
    if (!this.novel) this.setFailed(true)
    else if (!known) this.#tellShown(this.novel)
  }

  select(index: number) {
    if (this.novel?.characters[index]) this.selected = index
  }

  setFailed(hasFailed: boolean) {
    this.hasFailed = hasFailed
  }

  read() {
    if (!this.novel) return
    const { novelId: novel_id } = this.novel
    track('NovelStartClick', { novel_id, story_mode: 'novel', entry_point: 'novel_detail', has_history: this.isBegun })
    return openNovel(this.#botId, this.#from)
  }

  openComments() {
    if (this.bot) void open('/commentsDetail', { bot: this.bot, from: 'novel_detail' })
  }

  openCharacter({ characterId }: NovelCharacter) {
    const { bot } = this
    const character = bot?.characters.find(other => other.characterId === characterId)
    if (bot && character) void open('/rolePlayCharacterDetail', { character, story: bot })
  }

  /** Whom the reader plays. */
  openRole() {
    if (this.novel && this.bot) openRole(this.novel, this.bot)
  }

  more() {
    const { bot } = this
    return bot && showMoreOptions({ report: () => reportBot(bot, 'novel_detail_page') })
  }

  #tellShown({ novelId }: NovelDetailModel) {
    track('NovelDetailShow', { novel_id: novelId, source: this.#from })
  }
}
