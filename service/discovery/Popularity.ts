import type { Ties } from '../accounts/Ties'
import type { Score } from '../characters/mostFirst'
import type { Messages } from '../messages/Messages'
import { lastMonday } from './newYork'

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
