import { type IDBPDatabase, openDB } from 'idb'
import { CustomBox } from './CustomBox'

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
    this.#store ??= openStore(this.#boxes.map(box => box.boxName))
    return this.#store
  }

  /**
   * Fails when the device does not give the store out. Then nothing may go on as if it were a fresh installation:
   * the user would lose their account and get another one.
   */
  async initBoxes(): Promise<void> {
    const database = await this.openStore()
    await Promise.all(this.#boxes.map(box => box.open(database)))
  }

  /** Removes all that belongs to a user. Their id begins a key, or stands behind its name. */
  async forget(userId: string): Promise<void> {
    const isTheirs = (key: string) => key.startsWith(userId) || key.includes(`_${userId}`)
    await Promise.all(this.#boxes.flatMap(box => box.keys.filter(isTheirs).map(key => box.delete(key))))
  }

  get #boxes(): CustomBox[] {
    return Object.values(this).filter(value => value instanceof CustomBox)
  }
}

export const hive = new HiveManager()

function openStore(names: string[]): Promise<IDBPDatabase> {
  return openDB('quorvel', 1, {
    upgrade(database) {
      for (const name of names) database.createObjectStore(name)
    },
    // Another tab wants to change the store: give way, it has taken over.
    blocking: (_current, _wanted, event) => (event.target as IDBDatabase).close(),
  })
}
