import { type IDBPDatabase, openDB } from 'idb'
import { Box } from './Box'
import { userKeyStarts } from './userKeys'

/** The device's key-value store: its boxes are open before anything else reads a value. */
class Boxes {
  /** Settings, flags, counters and cached configurations. */
  readonly settings = new Box('settingBox')
  /** Larger things of a user: characters, drafts. */
  readonly data = new Box('dataBox')
  readonly analytics = new Box('analyticsBox')
  readonly swipePages = new Box('swipPageCacheBox')

  #store: Promise<IDBPDatabase> | undefined

  /** May be called earlier than `open`, to save time. */
  async openStore(): Promise<IDBPDatabase> {
    this.#store ??= this.#open()
    return this.#store
  }

  /**
   * Fails when the device does not give the store out. Then nothing may go on as if it were a fresh installation:
   * the user would lose their account and get another one.
   */
  async open(): Promise<void> {
    let database = await this.openStore()
    if (this.#boxes.some(box => !database.objectStoreNames.contains(box.boxName))) {
      // The version of the app that made the store had fewer boxes.
      database.close()
      this.#store = this.#open(database.version + 1)
      database = await this.#store
    }
    await Promise.all(this.#boxes.map(box => box.open(database)))
  }

  /** Removes all that belongs to a user. */
  async forget(userId: string): Promise<void> {
    const starts = userKeyStarts(userId)
    const isTheirs = (key: string) => starts.some(start => key.startsWith(start))
    await Promise.all(this.#boxes.flatMap(box => box.keys.filter(isTheirs).map(key => box.delete(key))))
  }

  /** Opens the store as it is, and makes what is missing if `version` is a new one. */
  #open(version?: number): Promise<IDBPDatabase> {
    return openDB('quorvel', version, {
      upgrade: database => {
        for (const { boxName } of this.#boxes)
          if (!database.objectStoreNames.contains(boxName)) database.createObjectStore(boxName)
      },
      // Another tab wants to change the store: give way, it has taken over.
      blocking: (_current, _wanted, event) => (event.target as IDBDatabase).close(),
    })
  }

  get #boxes(): Box[] {
    return Object.values(this).filter(value => value instanceof Box)
  }
}

export const boxes = new Boxes()
