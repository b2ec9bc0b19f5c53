import { CharacterRevealTimeline, settleDurationForCharacter } from './CharacterRevealTimeline'

/** What is to be seen of a text. Lengths are those of the string, so that it can be cut there. */
export interface RevealFrame {
  /** So much of the text is fully there. */
  solid: number
  /** What follows is still appearing, piece by piece: where each ends, and how much of it is to be seen (0 to 1). */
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
  #now = 0
  /** How many characters are there, the last one in part. */
  #position = 0
  /** Where the last stretch began. */
  #base = 0
  #complete = false
  /** So many characters are fully there. */
  #solid = 0
  /** Those after them, by the frames in which they began to appear. */
  #fading: { end: number; begun: number }[] = []

  setText(text: string, complete: boolean) {
    const { text: before } = this.#timeline
    if (text === before && complete === this.#complete) return
    const kept = this.#timeline.setText(text)
    if (!text.startsWith(before)) this.#jump(Math.min(this.#position, kept))
    this.#complete = complete
    this.#base = this.#position
  }

  /** Goes on by so many milliseconds. Gives whether there is more to come before the text grows again. */
  advance(milliseconds: number): boolean {
    // The first frame may have begun before its caller looked at the clock.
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

  /** The text is complete and can be seen to its end. */
  get isFinished(): boolean {
    return this.#complete && this.#isCaughtUp
  }

  /** How much of the text is there, from 0 to 1. */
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
