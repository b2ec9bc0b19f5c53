/*
 * Turns a story into the blocks of a chat, in one of two ways. `tell` works out the next parts
 * from the moment that the story has reached, and hands back a function to store the new moment.
 * `byModel` lets a language model write from a prompt, and stores no moment. Both start from the
 * story as `played` gives it.
 */
import type { KnownStory } from '../characters/stories/characterOf'
import type { LanguageModel } from '../models/LanguageModel'
import { partsByModel, promptForStory } from '../stories/byModel'
import type { Moments } from '../stories/Moments'
import { played } from '../stories/played'
import type { Story } from '../stories/Story'
import { opening, tell } from '../stories/tell'
import { isExplicit } from './isExplicit'
import type { Talk } from './listening/answer'
import { isYouth } from './listening/toYouth'
import { type Block, blockOf } from './play'

interface Place {
  userId: string
  chatId: string
  /** The messages that were told so far, the latest first. */
  told: readonly string[]
}

/** Tells a story in a chat. */
export class StoryTeller {
  readonly #story: KnownStory
  readonly #moments: Moments
  readonly #place: Place

  constructor(story: KnownStory, moments: Moments, place: Place) {
    this.#story = story
    this.#moments = moments
    this.#place = place
  }

  /** Who speaks when the story has to wait: the main character. */
  get speaker(): string {
    // Relies on a cast that is not empty, with the main character first.
    return this.#played.cast[0]!.id
  }

  get #played(): Story {
    return played(this.#story.content)
  }

  /** `keep` remembers where the story stands after these messages. */
  tell(talk: Talk): { blocks: Block[]; keep: (messageIds: string[]) => void } {
    const { userId, chatId, told } = this.#place
    // Two unwanted answers make `again` 2, and none makes it 0.
    const { parts, moment } = tell(this.#played, this.#moments.after(userId, told), talk.said, {
      userName: talk.userName,
      isYouth: isYouth(talk),
      again: talk.unwanted?.length ?? 0,
      known: this.#moments.toldElsewhere(userId, chatId),
    })
    // The moment is stored only when the caller calls `keep`, with the ids of the messages that it
    // belongs to. Until then the story stands where it stood.
    return { blocks: parts.map(blockOf), keep: ids => this.#moments.keep(userId, chatId, ids, moment) }
  }

  async *byModel(model: LanguageModel, talk: Talk): AsyncGenerator<Block> {
    const { cast } = this.#played
    const pieces = model.answer(promptForStory(this.#played, this.#story.content.style, talk))
    // An explicit part is dropped by itself, and those after it still come.
    for await (const part of partsByModel(pieces, cast, talk.userName)) if (!isExplicit(part.text)) yield blockOf(part)
  }
}

/** How a story begins. */
export const openingOf = ({ content }: KnownStory, userName: string): Block[] =>
  opening(played(content), userName).map(blockOf)
