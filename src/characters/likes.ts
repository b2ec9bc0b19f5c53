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

/** The user has given a like, or taken one back. */
export const likeChanged = event<{ character: UserModel; liked: boolean }>()

const mostAtOnce = 5

/**
 * Whom the user likes. A change shows at once and is kept on the device until the service has taken it: `flush` sends
 * only what the user chose last.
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

  /** How many users like a character, with what this one has just changed. */
  countOf(bot: UserModel): number {
    const character = this.#characters.get(bot.userId) ?? bot
    return withStatus(character, this.#pending.get()[character.userId] ?? character.likeStatus).likeCount
  }

  toggle(character: UserModel, from: string) {
    this.set(character, !this.has(character.userId), from)
  }

  /** `from`: where it happens, as events name it. */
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
    // Sending compares with what the service knows, also after a restart.
    this.#characters.save(this.#characters.get(userId) ?? character)
    void this.#pending.set({ ...this.#pending.get(), [userId]: status })
    likeChanged.emit({ character, liked })
  }

  /** Sends what has changed. What the service does not take now is sent the next time. */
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

  /** Until the service has what the user chose last: that may change while a request is under way. */
  async #send(id: string): Promise<void> {
    const status = this.#pending.get()[id]
    if (status === undefined) return
    const { likeStatus, originalBotId = '', cloneBotId = '' } = this.#characters.get(id) ?? {}
    if (status !== likeStatus) {
      const { gone: signal } = this.#account
      const { result, errorCode } = await (status === LikeStatus.like
        ? ask(likeCharacter, { botId: id, status }, { signal })
        : ask(unlikeCharacter, { botId: id, originalBotId, cloneBotId }, { signal }))
      // Of a character that is gone, the service takes no like at all.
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
