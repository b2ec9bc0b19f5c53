import { CharacterRevealTimeline, settleDurationForCharacter } from './CharacterRevealTimeline'

/** What is to be seen of a text. Lengths are those of the string, so that it can be cut there. */
export interface RevealFrame {
  /** So much of the text is fully there. */
  solid: number
  /** The characters after it are still appearing: where each one ends, and how much of it is to be seen (0 to 1). */
  fading: { end: number; opacity: number }[]
}

/** The rest of a text that is complete appears in this time at most. */
const lastStretch = 300
/** A text that still grows is caught up with in this time, but not faster than so many times the reader's pace. */
const catchUp = 120
const hurry = 8
const longestFade = 240

/**
 * Lets a text that may still grow appear at reading pace. Whoever shows it calls `advance` for every frame while that
 * gives true, and again after `setText`. It can outlive its view, which then goes on where it was.
 */
export class TextReveal {
  readonly #timeline = new CharacterRevealTimeline()
  /** For each character that has begun to appear, when it did. */
  readonly #begun: number[] = []
  #now = 0
  /** Characters, the last one in part. */
  #position = 0
  /** Where the last stretch began. */
  #base = 0
  #complete = false

  setText(text: string, complete: boolean) {
    const { text: before } = this.#timeline
    if (text === before && complete === this.#complete) return
    const kept = this.#timeline.setText(text)
    if (!text.startsWith(before)) {
      this.#position = Math.min(this.#position, kept)
      this.#begun.length = Math.min(this.#begun.length, kept)
    }
    this.#complete = complete
    this.#base = this.#position
  }

  /** Goes on by so many milliseconds. Gives whether there is more to come before the text grows again. */
  advance(elapsed: number): boolean {
    this.#now += elapsed
    this.#position = Math.min(this.#position + this.#step(elapsed), this.#timeline.characterCount)
    while (this.#begun.length < this.#position) this.#begun.push(this.#now)
    return !this.isCaughtUp
  }

  /** Shows everything at once. */
  finish() {
    this.#position = this.#timeline.characterCount
    while (this.#begun.length < this.#position) this.#begun.push(Number.NEGATIVE_INFINITY)
  }

  /** All that has come so far can be seen. */
  get isCaughtUp(): boolean {
    return this.#position === this.#timeline.characterCount && this.frame.fading.length === 0
  }

  /** The text is complete and can be seen to its end. */
  get isFinished(): boolean {
    return this.#complete && this.isCaughtUp
  }

  /** How much of the text is there, from 0 to 1. */
  get progress(): number {
    const { characterCount } = this.#timeline
    return characterCount ? this.#position / characterCount : 1
  }

  get frame(): RevealFrame {
    const { characters, offsets } = this.#timeline
    const first = this.#begun.findLastIndex(begun => this.#now - begun >= longestFade) + 1
    const fading = this.#begun.slice(first).map((begun, i) => ({
      end: offsets[first + i + 1]!,
      opacity: Math.min(1, (this.#now - begun) / settleDurationForCharacter(characters[first + i]!)),
    }))
    return { solid: offsets[first]!, fading }
  }

  #step(elapsed: number): number {
    const { characterCount } = this.#timeline
    const natural = this.#timeline.advance(this.#position, elapsed) - this.#position
    if (this.#complete) return Math.max(natural, ((characterCount - this.#base) * elapsed) / lastStretch)
    const missing = characterCount - this.#position
    return Math.min(Math.max(natural, (missing * elapsed) / catchUp), hurry * natural)
  }
}
