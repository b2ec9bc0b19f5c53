import { observable, runInAction } from 'mobx'
import { type Account, perAccount } from '../common/account'
import { flag } from '../common/record'
import type { Media } from '../models'
import { appConfig, userManager } from '../session'
import { storedPerUser } from '../storage'

/** Remembers which pictures and videos the user has unlocked, so that all their copies show it. */
class MediaUnlockManager {
  readonly #account: Account
  readonly #unlocking = observable.set<string>()

  constructor(account: Account) {
    this.#account = account
  }

  isLocked({ url, locked }: Pick<Media, 'url' | 'locked'>): boolean {
    return locked && !this.#mark(url).get()
  }

  markUnlocked(url: string) {
    if (url) void this.#mark(url).set(true)
  }

  isUnlocking({ url }: Media): boolean {
    return this.#unlocking.has(url)
  }

  /** Returns null if this one is already being unlocked, so that nobody pays twice. */
  async during<T>({ url }: Media, work: () => Promise<T>): Promise<T | null> {
    if (this.#unlocking.has(url)) return null
    runInAction(() => this.#unlocking.add(url))
    try {
      return await work()
    } finally {
      runInAction(() => this.#unlocking.delete(url))
    }
  }

  #mark(url: string) {
    return storedPerUser(`_${url}`, flag(), { account: this.#account })
  }
}

export const unlockedMedia = perAccount(account => new MediaUnlockManager(account))

/** How many more the user can unlock for free today. */
export function freeUnlocks({ isVideo }: Media): number {
  const { unlimitedPhotos, photoCount, unlimitedVideos, videoCount } = userManager.quota.remaining
  if (isVideo ? unlimitedVideos : unlimitedPhotos) return Number.POSITIVE_INFINITY
  return isVideo ? videoCount : photoCount
}

/** What unlocking costs now, in gems. */
export function unlockPrice(media: Media): number {
  const { unlockVideoGemsPrice, unlockPhotoGemsPrice } = appConfig()
  if (freeUnlocks(media) > 0) return 0
  return media.isVideo ? unlockVideoGemsPrice : unlockPhotoGemsPrice
}
