import type { Ties } from '../accounts/Ties'
import type { Score } from '../characters/mostFirst'
import type { Messages } from '../messages/Messages'

/** A like counts as much as this many messages. */
const messagesPerLike = 10

/** Measures popularity by what people actually do with the characters. */
export class Popularity {
  readonly #ties: Ties
  readonly #messages: Messages
  readonly #clock: () => number

  constructor(ties: Ties, messages: Messages, clock: () => number) {
    this.#ties = ties
    this.#messages = messages
    this.#clock = clock
  }

  likes(): Score {
    const likes = this.#ties.counts('like')
    return ({ userId }) => likes.get(userId) ?? 0
  }

  messages(since?: number): Score {
    const messages = this.#messages.counts(since)
    return ({ userId }) => messages.get(userId) ?? 0
  }

  overall(): Score {
    const likes = this.likes()
    const messages = this.messages()
    return character => messages(character) + messagesPerLike * likes(character)
  }

  /** The messages since Monday. */
  thisWeek(): Score {
    return this.messages(lastMonday(this.#clock()))
  }
}

const day = 86_400_000

/** The last Monday at midnight in New York, where the rankings begin their week. */
function lastMonday(now: number): number {
  // The clock there, read as if it were in UTC.
  const there = Date.parse(`${new Date(now).toLocaleString('en-US', { timeZone: 'America/New_York' })} UTC`)
  // The epoch began on a Thursday.
  return now - ((there - 4 * day) % (7 * day))
}
