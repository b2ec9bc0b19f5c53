import type { Storage } from '../storage'
import { beginning, type Moment } from './telling/Moment'

/** So many other stories are remembered, so that readers don't hear the same lines again. */
const remembered = 3

/** Where each story stood after an answer, so that it goes back with the messages. */
export class Moments {
  readonly #storage: Storage

  constructor(storage: Storage) {
    this.#storage = storage
    storage.create(`
      create table storyMoment (
        number integer primary key, userId text not null references user on delete cascade, chatId text not null,
        messageId text not null, moment text not null, unique (userId, messageId)
      );
    `)
  }

  /** After the first of these messages that is part of a story. */
  after(userId: string, messageIds: readonly string[]): Moment {
    const found = this.#storage.get(
      `select moment from json_each(?) join storyMoment on messageId = value where userId = ? order by key limit 1`,
      JSON.stringify(messageIds),
      userId,
    )
    return found ? JSON.parse(String(found.moment)) : beginning
  }

  keep(userId: string, chatId: string, messageIds: readonly string[], moment: Moment) {
    for (const messageId of messageIds)
      this.#storage.run(
        'insert or replace into storyMoment (userId, chatId, messageId, moment) values (?, ?, ?, ?)',
        userId,
        chatId,
        messageId,
        JSON.stringify(moment),
      )
  }

  /** What the user was told in their last other stories, the latest last. */
  toldElsewhere(userId: string, chatId: string): number[] {
    const latest = `select max(number) as number from storyMoment where userId = ? and chatId != ? group by chatId`
    return this.#storage
      .all(
        `select moment from storyMoment where number in (${latest} order by 1 desc limit ${remembered}) order by number`,
        userId,
        chatId,
      )
      .flatMap(({ moment }) => (JSON.parse(String(moment)) as Moment).told)
  }
}
