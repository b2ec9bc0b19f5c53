import { AppConfigModel, type Favor, favorOf, type MessageModel, withFavor } from '../../src/models'
import type { Storage } from '../storage'
import { Store } from '../storage/Store'

const config = AppConfigModel.make()
const day = 86_400_000

/** The affection points and levels that users have reached with characters. */
export class Favors extends Store {
  constructor(storage: Storage, clock: () => number) {
    super(storage, clock)
    storage.create(`
      create table favor (
        userId text not null references user on delete cascade, botId text not null, total integer not null,
        level integer not null, inLevel integer not null, today integer not null, day integer not null,
        primary key (userId, botId)
      ) without rowid;
    `)
  }

  /** A user's points with each character. */
  of(userId: string): (botId: string) => Favor {
    const rows = this.storage.all('select * from favor where userId = ?', userId)
    const favors = new Map(rows.map(row => [row.botId, row]))
    return botId => {
      const row = favors.get(botId)
      return {
        favorValue: Number(row?.total ?? 0),
        favorLevel: Number(row?.level ?? 1),
        currentLevelFavorValue: Number(row?.inLevel ?? 0),
        todayFavorValue: row?.day === this.#today ? Number(row.today) : 0,
      }
    }
  }

  /** Adds the points for a new message to a character. */
  add(userId: string, botId: string, message: Pick<MessageModel, 'content_type' | 'content'>) {
    const before = this.of(userId)(botId)
    const after = withFavor(config, before, favorOf(config, before, message))
    this.storage.run(
      'insert or replace into favor (userId, botId, total, level, inLevel, today, day) values (?, ?, ?, ?, ?, ?, ?)',
      userId,
      botId,
      after.favorValue,
      after.favorLevel,
      after.currentLevelFavorValue,
      after.todayFavorValue,
      this.#today,
    )
  }

  get #today(): number {
    return Math.floor(this.clock() / day)
  }
}
