import { makeAutoObservable, observable, reaction } from 'mobx'
import { characters, firstPhotos } from '../../../characters'
import { conversations } from '../../../messaging'
import type { UserModel } from '../../../models'
import { addToHomeScreen, offerForHomeScreen } from '../../../platform/homeScreen'
import { askForFace } from '../../../ui'

interface AddChatWidgetArgs {
  /** Without it, the user chooses one of their chats. */
  bot?: UserModel
}
declare module '../../../navigation' {
  interface Routes {
    '/addChatWidget': AddChatWidgetArgs
  }
}

/** The most pictures to choose from. */
const mostPhotos = 12

/** Puts a chat on the phone's home screen, from where it opens by itself. */
export class AddChatWidgetLogic {
  readonly bots: readonly UserModel[]
  index = 0
  /** The browser leaves it to the user. */
  isManual = false
  /** The pictures of each character, by id. */
  readonly #photos = observable.map<string, readonly string[]>()
  /** What the user has chosen in place of the character's face. */
  readonly #icons = observable.map<string, { photo: string; icon: string }>()
  readonly #gone: AbortSignal

  constructor({ bot }: AddChatWidgetArgs, gone: AbortSignal) {
    this.bots = bot ? [bot] : conversations().visible.flatMap(one => characters().get(one.conversationId) ?? [])
    this.#gone = gone
    makeAutoObservable(this, { bots: false }, { autoBind: true })
    let undo = () => {}
    reaction(
      () => [this.bot, this.icon] as const,
      ([{ userId, name }, icon]) => {
        undo()
        undo = offerForHomeScreen(
          `/home-screen/${encodeURIComponent(userId)}?${new URLSearchParams({ name, picture: icon })}`,
          icon,
        )
      },
      { fireImmediately: true, signal: gone },
    )
    gone.addEventListener('abort', () => undo())
    reaction(() => this.bot, this.load, { fireImmediately: true, signal: gone, delay: 300 })
  }

  get bot(): UserModel {
    return this.bots[this.index]!
  }

  iconOf({ userId, avatarUrl }: UserModel): string {
    return this.#icons.get(userId)?.icon ?? avatarUrl
  }

  get icon(): string {
    return this.iconOf(this.bot)
  }

  /** The face comes first. */
  get photos(): readonly string[] {
    const { userId, avatarUrl, backgroundUrl } = this.bot
    return [...new Set([avatarUrl, backgroundUrl, ...(this.#photos.get(userId) ?? [])])]
      .filter(Boolean)
      .slice(0, mostPhotos)
  }

  get chosen(): string {
    return this.#icons.get(this.bot.userId)?.photo ?? this.bot.avatarUrl
  }

  select(index: number) {
    if (this.bots[index]) this.index = index
  }

  async load() {
    const { userId: botId, storyId } = this.bot
    if (this.#photos.has(botId) || storyId) return
    const photos = await firstPhotos(botId, mostPhotos, this.#gone)
    const open = photos.flatMap(({ url, locked }) => (locked ? [] : url))
    if (photos.length > 0) this.know(botId, open)
  }

  know(botId: string, photos: readonly string[]) {
    this.#photos.set(botId, photos)
  }

  /** Of a whole picture, the user chooses a part. */
  async choose(photo: string) {
    const { userId, avatarUrl } = this.bot
    if (photo === avatarUrl) return this.use(userId, photo, photo)
    const icon = await askForFace(photo)
    if (icon) this.use(userId, photo, icon)
  }

  use(botId: string, photo: string, icon: string) {
    this.#icons.set(botId, { photo, icon })
  }

  async add() {
    this.setManual((await addToHomeScreen()) === 'manual')
  }

  setManual(isManual: boolean) {
    this.isManual = isManual
  }
}
