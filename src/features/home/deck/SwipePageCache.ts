import { type Account, perAccount } from '../../../common/account'
import { list, text, whole } from '../../../common/record'
import type { UserModel } from '../../../models'
import { appConfig } from '../../../session'
import { boxes, storedPerUser } from '../../../storage'

/** Remembers which characters the deck has shown, and where to continue in the service's list. */
class SwipePageCache {
  readonly #nextOffset
  readonly #botIds
  /** Where to continue once a card was seen, so that the rest of its page isn't skipped. */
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

  /** Returns the unseen characters of a page, or all of them if there are none. */
  filterAndCacheBots(page: readonly UserModel[], offset: number, next: number): readonly UserModel[] {
    const known = new Set(this.#botIds.get())
    const fresh = page.filter(bot => !known.has(bot.userId))
    const shown = fresh.length ? fresh : page
    for (const bot of shown) this.#offsets.set(bot.userId, bot === shown.at(-1) ? next : offset)
    return shown
  }

  /** A character counts as seen when their card was shown, not when it was loaded. */
  seen(id: string) {
    const offset = this.#offsets.get(id)
    if (offset !== undefined) this.saveNextOffset(offset)
    const others = this.#botIds.get().filter(other => other !== id)
    void this.#botIds.set([...others, id].slice(-appConfig().swipeCardCacheMaxSize))
  }
}

export const swipePageCache = perAccount(account => new SwipePageCache(account))
