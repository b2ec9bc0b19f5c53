import { CharacterRevealTimeline, settleDurationForCharacter } from './CharacterRevealTimeline'

/** The visible part of a text. Positions are string indexes. */
export interface RevealFrame {
  /** Up to here, the text is fully visible. */
  solid: number
  /** The following pieces are fading in, each with its end and opacity. */
  fading: { end: number; opacity: number }[]
}

/** In milliseconds: the rest of a complete text appears within this time. */
const lastStretch = 300
/**
 * While a text is growing, the reveal catches up within `catchUp` milliseconds, but at most `hurry` times faster than
 * the reading pace.
 */
const catchUp = 120
const hurry = 8
const longestFade = 240

/**
 * Reveals a text at reading pace, even while it is growing. Call `advance` for every frame as long as it returns true,
 * and again after `setText`. It can outlive its view, which then continues where it was.
 */
export class TextReveal {
  readonly #timeline = new CharacterRevealTimeline()
  #now = 0
  /** The number of visible characters, with a fraction for the last one. */
  #position = 0
  /** The position when the text last changed. */
  #base = 0
  #complete = false
  /** The number of fully visible characters. */
  #solid = 0
  /** The characters after those, grouped by the frame in which they started to appear. */
  #fading: { end: number; begun: number }[] = []

  setText(text: string, complete: boolean) {
    const { text: before } = this.#timeline
    if (text === before && complete === this.#complete) return
    const kept = this.#timeline.setText(text)
    if (!text.startsWith(before)) this.#jump(Math.min(this.#position, kept))
    this.#complete = complete
    this.#base = this.#position
  }

  /** Returns whether there is more to reveal before the text grows again. */
  advance(milliseconds: number): boolean {
    // The first frame may have started before the caller read the clock.
    const elapsed = Math.max(0, milliseconds)
    this.#now += elapsed
    this.#position = Math.min(this.#position + this.#step(elapsed), this.#timeline.characterCount)
    const end = Math.ceil(this.#position)
    if (end > (this.#fading.at(-1)?.end ?? this.#solid)) this.#fading.push({ end, begun: this.#now })
    while (this.#fading[0] && this.#now - this.#fading[0].begun >= longestFade) this.#solid = this.#fading.shift()!.end
    return !this.#isCaughtUp
  }

  /** Shows everything at once. */
  finish() {
    this.#jump(this.#timeline.characterCount)
  }

  /** The text is complete and fully visible. */
  get isFinished(): boolean {
    return this.#complete && this.#isCaughtUp
  }

  /** The visible share of the text, from 0 to 1. */
  get progress(): number {
    const { characterCount } = this.#timeline
    return characterCount ? this.#position / characterCount : 1
  }

  get frame(): RevealFrame {
    const { characters, offsets } = this.#timeline
    const fading = this.#fading.map(({ end, begun }) => ({
      end: offsets[end]!,
      opacity: Math.min(1, (this.#now - begun) / settleDurationForCharacter(characters[end - 1]!)),
    }))
    return { solid: offsets[this.#solid]!, fading }
  }

  get #isCaughtUp(): boolean {
    return this.#solid === this.#timeline.characterCount
  }

  #jump(position: number) {
    this.#position = position
    this.#solid = Math.ceil(position)
    this.#fading = []
  }

  #step(elapsed: number): number {
    const { characterCount } = this.#timeline
    const natural = this.#timeline.advance(this.#position, elapsed) - this.#position
    if (this.#complete) return Math.max(natural, ((characterCount - this.#base) * elapsed) / lastStretch)
    const missing = characterCount - this.#position
    return Math.min(Math.max(natural, (missing * elapsed) / catchUp), hurry * natural)
  }
}
