import { type IDBPDatabase, openDB } from 'idb'
import { Box } from './Box'
import { userKeyStarts } from './userKeys'

/** The device's key-value store. Its boxes are opened before anything else reads a value. */
class Boxes {
  /** Settings, flags, counters and cached configurations. */
  readonly settings = new Box('settingBox')
  /** Larger data of a user: characters, drafts. */
  readonly data = new Box('dataBox')
  readonly analytics = new Box('analyticsBox')
  readonly swipePages = new Box('swipPageCacheBox')

  #store: Promise<IDBPDatabase> | undefined

  /** Can be called before `open` to save time. */
  async openStore(): Promise<IDBPDatabase> {
    this.#store ??= this.#open()
    return this.#store
  }

  /**
   * Throws if the browser denies access. The app must not continue as if freshly installed: the user would lose their
   * account and get a new one.
   */
  async open(): Promise<void> {
    let database = await this.openStore()
    if (this.#boxes.some(box => !database.objectStoreNames.contains(box.boxName))) {
      // An earlier version of the app made the store with fewer boxes.
      database.close()
      this.#store = this.#open(database.version + 1)
      database = await this.#store
    }
    await Promise.all(this.#boxes.map(box => box.open(database)))
  }

  /** Removes everything that is stored for a user. */
  async forget(userId: string): Promise<void> {
    const starts = userKeyStarts(userId)
    const isTheirs = (key: string) => starts.some(start => key.startsWith(start))
    await Promise.all(this.#boxes.flatMap(box => box.keys.filter(isTheirs).map(key => box.delete(key))))
  }

  /** Opens the store. If `version` is new, missing boxes are created. */
  #open(version?: number): Promise<IDBPDatabase> {
    return openDB('quorvel', version, {
      upgrade: database => {
        for (const { boxName } of this.#boxes)
          if (!database.objectStoreNames.contains(boxName)) database.createObjectStore(boxName)
      },
      // Another tab has taken over and needs to upgrade the store.
      blocking: (_current, _wanted, event) => (event.target as IDBDatabase).close(),
    })
  }

  get #boxes(): Box[] {
    return Object.values(this).filter(value => value instanceof Box)
  }
}

export const boxes = new Boxes()
