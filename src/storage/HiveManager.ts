import { type IDBPDatabase, openDB } from 'idb'
import { CustomBox } from './CustomBox'
import { userKeyStarts } from './userKeys'

/** The key-value store of the device: seven boxes, opened before anything else reads a value. */
class HiveManager {
  /** Settings, flags, counters and cached configurations. */
  readonly settingBox = new CustomBox('settingBox')
  /** Larger things of a user: characters, drafts. */
  readonly dataBox = new CustomBox('dataBox')
  readonly promptBox = new CustomBox('promptBox')
  readonly botPhotosBox = new CustomBox('botPhotosBox')
  readonly contextImgResultBox = new CustomBox('contextImgResultBox')
  readonly analyticsBox = new CustomBox('analyticsBox')
  readonly swipPageCacheBox = new CustomBox('swipPageCacheBox')

  #store: Promise<IDBPDatabase> | undefined

  /** May be called earlier than `initBoxes`, to save time. */
  async openStore(): Promise<IDBPDatabase> {
    this.#store ??= this.#open()
    return this.#store
  }

  /**
   * Fails when the device does not give the store out. Then nothing may go on as if it were a fresh installation:
   * the user would lose their account and get another one.
   */
  async initBoxes(): Promise<void> {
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

  get #boxes(): CustomBox[] {
    return Object.values(this).filter(value => value instanceof CustomBox)
  }
}

export const hive = new HiveManager()
