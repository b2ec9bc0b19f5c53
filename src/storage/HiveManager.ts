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

  /**
   * Fails when the device does not give the store out. Then nothing may go on as if it were a fresh installation:
   * the user would lose their account and get another one.
   */
  async initBoxes(): Promise<void> {
    const boxes = Object.values(this).filter(value => value instanceof CustomBox)
    const database = await openStore(boxes.map(box => box.boxName))
    await Promise.all(boxes.map(box => box.open(database)))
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
