import { type Account, perAccount } from '../../../common/account'
import { list, text, whole } from '../../../common/record'
import type { UserModel } from '../../../models'
import { appConfig } from '../../../session'
import { boxes, storedPerUser } from '../../../storage'

/** Whom the user has met in the deck, and where the service's list goes on, so that nobody shows twice. */
class SwipePageCache {
  readonly #nextOffset
  readonly #botIds
  /** Where to go on when a card has been seen: the rest of its page comes first. */
  readonly #offsets = new Map<string, number>()

  constructor(account: Account) {
    const place = { box: boxes.swipePages, account }
    this.#nextOffset = storedPerUser('swip_page_cached_next_offset_', whole(), place)
    this.#botIds = storedPerUser('swip_page_cached_bot_ids_', list(text()), place)
  }

  get savedPosition(): number {
    return this.#nextOffset.get()
  }

  saveNextOffset(offset: number) {
    void this.#nextOffset.set(offset)
  }

  /** Those of a page whom the user has not met; all of them when there is nobody new. */
  filterAndCacheBots(page: readonly UserModel[], offset: number, next: number): readonly UserModel[] {
    const known = new Set(this.#botIds.get())
    const fresh = page.filter(bot => !known.has(bot.userId))
    const shown = fresh.length ? fresh : page
    for (const bot of shown) this.#offsets.set(bot.userId, bot === shown.at(-1) ? next : offset)
    return shown
  }

  /** Someone counts as met when their card was seen, not when it came. */
  seen(id: string) {
    const offset = this.#offsets.get(id)
    if (offset !== undefined) this.saveNextOffset(offset)
    const others = this.#botIds.get().filter(other => other !== id)
    void this.#botIds.set([...others, id].slice(-appConfig().swipeCardCacheMaxSize))
  }
}

export const swipePageCache = perAccount(account => new SwipePageCache(account))
