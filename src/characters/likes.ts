import { ask } from '../api'
import { type Account, perAccount } from '../common/account'
import { event } from '../common/event'
import { code, map } from '../common/record'
import { track } from '../common/track'
import { likeCharacter, unlikeCharacter } from '../contract'
import { botEventParams, LikeStatus, nameOf, type UserModel } from '../models'
import { haptic } from '../platform/haptic'
import { boxes, type Stored, storedPerUser } from '../storage'
import { characterGone, characters } from './CharacterStore'

/** The user liked a character, or took the like back. */
export const likeChanged = event<{ character: UserModel; liked: boolean }>()

const mostAtOnce = 5

/**
 * The characters that the user likes. Changes show at once and stay on the device until the service has accepted them;
 * `flush` sends only the latest choice.
 */
class BotLikeStatusManager {
  readonly #account: Account
  readonly #characters = characters()
  readonly #pending: Stored<Record<string, LikeStatus>>
  #flushing = Promise.resolve()

  constructor(account: Account) {
    this.#account = account
    const field = map(code(LikeStatus, LikeStatus.unknown))
    this.#pending = storedPerUser('_BOT_LIKE_STATUS', field, { box: boxes.data, account })
  }

  has(id: string): boolean {
    return (this.#pending.get()[id] ?? this.#characters.get(id)?.likeStatus) === LikeStatus.like
  }

  /** The number of likes, including the user's own unsent change. */
  countOf(bot: UserModel): number {
    const character = this.#characters.get(bot.userId) ?? bot
    return withStatus(character, this.#pending.get()[character.userId] ?? character.likeStatus).likeCount
  }

  toggle(character: UserModel, from: string) {
    this.set(character, !this.has(character.userId), from)
  }

  /** `from` is the place where it happens, by its name in events. */
  set(character: UserModel, liked: boolean, from: string) {
    const { userId } = character
    const status = liked ? LikeStatus.like : LikeStatus.unlike
    if (!userId || this.#account.gone.aborted) return
    track('BotLikeClick', {
      type: nameOf(LikeStatus, status),
      from,
      sum_like: this.countOf(character),
      ...botEventParams(character),
    })
    if (liked) haptic.doubleLight()
    // Sending needs to know the service's state, also after a restart.
    this.#characters.save(this.#characters.get(userId) ?? character)
    void this.#pending.set({ ...this.#pending.get(), [userId]: status })
    likeChanged.emit({ character, liked })
  }

  /** Sends all changes. Those that fail are sent the next time. */
  flush(): Promise<void> {
    this.#flushing = this.#flushing.catch(() => {}).then(() => this.#sendAll())
    return this.#flushing
  }

  async #sendAll() {
    const ids = Object.keys(this.#pending.get())
    const sendNext = async () => {
      for (let id = ids.shift(); id !== undefined; id = ids.shift()) await this.#send(id)
    }
    await Promise.all(Array.from({ length: mostAtOnce }, sendNext))
  }

  /** Repeats until the service has the latest choice, which may change during a request. */
  async #send(id: string): Promise<void> {
    const status = this.#pending.get()[id]
    if (status === undefined) return
    const { likeStatus, originalBotId = '', cloneBotId = '' } = this.#characters.get(id) ?? {}
    if (status !== likeStatus) {
      const { gone: signal } = this.#account
      const { result, errorCode } = await (status === LikeStatus.like
        ? ask(likeCharacter, { botId: id, status }, { signal })
        : ask(unlikeCharacter, { botId: id, originalBotId, cloneBotId }, { signal }))
      // The service rejects likes for deleted characters for good.
      if (!result && errorCode !== characterGone) return
      const character = this.#characters.get(id)
      if (result && character) this.#characters.change(id, withStatus(character, status))
    }
    if (this.#pending.get()[id] !== status) return this.#send(id)
    const { [id]: _, ...others } = this.#pending.get()
    void this.#pending.set(others)
  }
}

export const likes = perAccount(account => new BotLikeStatusManager(account))

const withStatus = ({ likeStatus, likeCount }: UserModel, status: LikeStatus) => ({
  likeStatus: status,
  likeCount: Math.max(0, likeCount + Number(status === LikeStatus.like) - Number(likeStatus === LikeStatus.like)),
})
