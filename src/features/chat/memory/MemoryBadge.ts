import { makeAutoObservable, reaction } from 'mobx'
import { text, whole } from '../../../common/record'
import { track } from '../../../common/track'
import { memory } from '../../../memory'
import { chatKind } from '../../../models'
import { storedPerUser } from '../../../storage'
import type { Chat } from '../Chat'

const counted = (chatId: string) => storedPerUser(`MEMORY_SERVER_COUNT_${chatId}`, whole())
const countedOn = (chatId: string) => storedPerUser(`MEMORY_CHECK_DATE_${chatId}`, text())
const read = (chatId: string) => storedPerUser(`MEMORY_READ_COUNT_${chatId}`, whole())

/** Shows that a character has learned something since the user last looked. Checked once a day. */
export class MemoryBadge {
  isShown = false
  readonly #chat: Chat

  constructor(chat: Chat) {
    this.#chat = chat
    makeAutoObservable(this)
    reaction(
      () => chat.id,
      () => this.#refresh(),
      { fireImmediately: true, signal: chat.gone },
    )
  }

  /** The user opens the memories. */
  clear() {
    const { id } = this.#chat
    void read(id).set(counted(id).get())
    this.show(false)
  }

  /** The user looks at all memories. */
  static async see(chatId: string) {
    const count = await countIn(chatId)
    if (count === null) return
    void counted(chatId).set(count)
    void read(chatId).set(count)
  }

  /** Some memories that the user had seen were deleted. */
  static forget(chatId: string, count: number) {
    for (const known of [read(chatId), counted(chatId)]) void known.set(Math.max(0, known.get() - count))
  }

  show(isShown: boolean) {
    this.isShown = isShown
    if (isShown) track('CoreMemoryBadgeShow')
  }

  async #refresh() {
    const { id, bot } = this.#chat
    // Stories and novels have no memories.
    if (chatKind(bot) !== 0) return this.show(false)
    const today = new Date().toLocaleDateString('sv')
    if (countedOn(id).get() !== today) {
      // A failed count is repeated the next time.
      const count = await countIn(id)
      if (count === null || this.#chat.gone.aborted) return
      await counted(id).set(count)
      await countedOn(id).set(today)
    }
    if (id === this.#chat.id) this.show(read(id).get() < counted(id).get())
  }
}

/** How much the character remembers. Returns null if that can't be found out. */
export const countIn = (chatId: string): Promise<number | null> =>
  memory()
    .count(chatId)
    .catch(() => null)
