import { makeAutoObservable, observableRef } from 'mobx'
import type { NetResultData } from '../../api'
import { type Account, currentAccount, SessionEnded } from '../../common/account'
import { log } from '../../common/log'
import { type Field, json, list, number, packed, type RecordOf, record, whole } from '../../common/record'
import { onReconnect, userManager } from '../../session'
import { type Stored, storedPerUser } from '../../storage'

/** A page's items and the key of the next page, or `null` after the last one. */
export interface PageOf<T, Key> {
  items: readonly T[]
  next: Key | null
}

/** Loads the page with this key, or the first one without it. Refusals are returned unchanged. */
type Load<T, Key> = (key: Key | undefined, signal: AbortSignal) => Promise<PageOf<T, Key> | NetResultData>

interface Options<T> {
  /** Identifies an item, so that it doesn't appear twice if it has moved to the next page. */
  id?: (item: T) => string
  /** The name of a copy on the device, which fills the list at once when it is opened again. */
  cacheKey?: string
  /** Reads an item of the copy. */
  item?: Field<T>
  /** How long the copy is fresh, in milliseconds. */
  cacheExpiredDuration?: number
  /** What the items depend on. A copy that was made for something else is ignored. */
  madeFor?: () => string
  afterInitFromCacheSuccess?: () => void
  /** If given, expired copies are shown too, and this is called, for example to refresh the list. */
  onCacheExpired?: () => void
}

/** The scroll position and the heights of the rows. */
const Place = record({ at: number(), heights: list(list(number())) })
type Place = RecordOf<typeof Place>

/** A list that loads page by page, whenever its view asks for more. */
export class CustomPagingController<T, Key = number> {
  items: readonly T[] = []
  /** The key of the next page: `undefined` before the first one has loaded, `null` after the last. */
  next: Key | null | undefined = undefined
  isLoading = false
  /** The next items failed to load. Nothing loads until the user retries or the service is back. */
  failure: { errorCode: number | null; reason?: string } | null = null
  /** The scroll position at which the list was left, restored by the next view. */
  left: Place | null = null

  readonly id: Options<T>['id']
  readonly #load: Load<T, Key>
  readonly #account = currentAccount()
  readonly #gone: AbortSignal
  readonly #options: Options<T>
  readonly #copy: Stored<PageCacheModel<T>> | null
  readonly #place: Stored<Place> | null
  #copyTried = false
  #request = new AbortController()

  constructor(load: Load<T, Key>, gone: AbortSignal, options: Options<T> = {}) {
    this.id = options.id
    this.#load = load
    this.#gone = AbortSignal.any([gone, this.#account.gone])
    this.#options = options
    this.#copy = options.cacheKey && options.item ? copyOf(this.#account, options.cacheKey, options.item) : null
    this.#place = this.#copy && storedPerUser(`PAGE_PLACE_${options.cacheKey}`, Place, { account: this.#account })
    makeAutoObservable(this, {
      id: false,
      items: observableRef,
      next: observableRef,
      failure: observableRef,
      left: false,
    })
    onReconnect(() => this.failure && void this.loadNext(), this.#gone)
  }

  /** Loads the next page, or retries the failed one. Does nothing while a page is loading or when there are no more. */
  async loadNext(): Promise<void> {
    if (this.isLoading || (this.next === null && !this.failure)) return
    if (this.next === undefined && this.#fillFromCopy()) return
    await this.#ask(this.next ?? undefined)
  }

  /** Reloads the first page. The list stays as it is until then. Returns `false` if it failed. */
  refresh(): Promise<boolean> {
    return this.#ask(undefined)
  }

  /** Clears the list, for a new search or filter. Waits if nobody has seen the list yet. */
  async restart(): Promise<boolean> {
    if (this.next === undefined && !this.isLoading && !this.failure) return true
    this.items = []
    this.next = undefined
    this.left = null
    return this.refresh()
  }

  /** `list.change(items => items.filter(item => item.id !== id))` */
  change(edit: (items: readonly T[]) => readonly T[]) {
    this.items = edit(this.items)
    if (this.next !== undefined) return this.#keepCopy()
    // The list will be filled from its copy.
    const copy = this.#copy?.get()
    if (copy?.data.length) void this.#copy!.set({ ...copy, data: [...edit(copy.data)] })
  }

  /** Called by the views, also when the app may be about to close. */
  leave(place: Place) {
    this.left = place
    // This page may close after its account was deleted. Don't store anything for it then.
    if (!this.#account.gone.aborted) void this.#place?.set(place)
  }

  /** Cancels the previous request, whose answer would be about something else. */
  async #ask(key: Key | undefined): Promise<boolean> {
    this.#request.abort()
    this.#request = new AbortController()
    const signal = AbortSignal.any([this.#gone, this.#request.signal])
    if (signal.aborted) return true
    this.started()
    try {
      let page = await this.#load(key, signal)
      // A single request may get lost, though the service can be reached.
      const isLost = 'isNetworkError' in page && page.isNetworkError
      if (isLost && (await userManager.checkConnection())) page = await this.#load(key, signal)
      if (signal.aborted) return true
      if ('items' in page) {
        this.arrived(page, key === undefined)
        return true
      }
      this.failed(key, page.errorCode, page.isNetworkError ? '' : page.errorMsg)
    } catch (error) {
      if (signal.aborted || error instanceof SessionEnded) return true
      log.error('a page could not be loaded', 'CustomPagingController', error)
      this.failed(key)
    }
    return false
  }

  started() {
    this.isLoading = true
    this.failure = null
  }

  arrived({ items, next }: PageOf<T, Key>, isFirst: boolean) {
    const before = isFirst ? [] : this.items
    this.items = before.concat(this.#unknown(items, before))
    this.next = next
    this.isLoading = false
    if (before.length <= mostKept) this.#keepCopy()
  }

  failed(key: Key | undefined, errorCode: number | null = null, reason = '') {
    this.isLoading = false
    // If only a refresh failed, the list is still complete.
    if (key !== undefined || this.items.length === 0) this.failure = { errorCode, reason }
  }

  #unknown(items: readonly T[], before: readonly T[]): readonly T[] {
    const { id } = this
    if (!id) return items
    const known = new Set(before.map(id))
    return items.filter(item => known.size < known.add(id(item)).size)
  }

  #fillFromCopy(): boolean {
    const { madeFor, afterInitFromCacheSuccess, onCacheExpired } = this.#options
    if (!this.#copy || this.#copyTried) return false
    this.#copyTried = true
    const { data, nextPageKey, expiredTime, extra } = this.#copy.get()
    if (extra !== (madeFor?.() ?? null)) return false
    const isOld = expiredTime < Date.now()
    if (!data.length || (isOld && !onCacheExpired)) return false
    this.items = data
    this.next = nextPageKey as Key | null
    if (isOld) onCacheExpired?.()
    else this.left = this.#place!.get()
    afterInitFromCacheSuccess?.()
    return true
  }

  #keepCopy() {
    const { cacheExpiredDuration = 30 * 60_000, madeFor } = this.#options
    void this.#copy?.set({
      nextPageKey: this.next ?? null,
      data: [...this.items],
      expiredTime: Date.now() + cacheExpiredDuration,
      extra: madeFor?.() ?? null,
    })
  }
}

/** Longer lists don't update their copy with every page. */
const mostKept = 100

interface PageCacheModel<T> {
  nextPageKey: unknown
  data: T[]
  /** In milliseconds. */
  expiredTime: number
  /** See `madeFor`. */
  extra: unknown
}

const copyOf = <T>(account: Account, cacheKey: string, item: Field<T>): Stored<PageCacheModel<T>> =>
  storedPerUser(
    `PAGE_WATERFALL_CACHE_${cacheKey}`,
    packed(record({ nextPageKey: json(), data: list(packed(item)), expiredTime: whole(), extra: json() })),
    { account },
  )
