/**
 * Reading pace by script: the milliseconds until the next character, and those for a character to fade in and be read.
 * The first match applies.
 */
const paces: [script: RegExp, appears: number, settles: number][] = [
  [/^\s*$/u, 10, 210],
  [/\p{Symbol}|\u20E3/u, 1000 / 30, 190],
  [/[\p{Script=Han}\p{Script=Hangul}]/u, 1000 / 30, 190],
  [/[\p{Script=Latin}\p{Script=Greek}\p{Script=Cyrillic}\p{Number}]/u, 1000 / 70, 240],
  [/[\p{Script=Arabic}\p{Script=Hebrew}]/u, 1000 / 60, 210],
  [/\p{Punctuation}/u, 1000 / 30, 190],
  [/(?:)/u, 25, 210],
]
const known = new Map<string, (typeof paces)[number]>()

function paceOf(character: string) {
  let pace = known.get(character)
  if (!pace) {
    pace = paces.find(([script]) => script.test(character))!
    known.set(character, pace)
  }
  return pace
}

export const durationForCharacter = (character: string): number => paceOf(character)[1]
export const settleDurationForCharacter = (character: string): number => paceOf(character)[2]

/**
 * Schedules the characters of a growing text. A character is what people see as one, such as an emoji or an accented
 * letter.
 */
export class CharacterRevealTimeline {
  text = ''
  characters: string[] = []
  /** The position of each character in the text, and the end of the last one. */
  offsets = [0]
  /** When each character starts to appear, and when the last one is done. */
  times = [0]

  get characterCount(): number {
    return this.characters.length
  }

  /** Schedules the new part of a text. Returns the number of unchanged characters. */
  setText(text: string): number {
    const same = commonLength(text, this.text)
    // The last common character may still grow by an accent or the rest of an emoji.
    const kept = Math.max(
      0,
      this.offsets.findLastIndex(offset => offset < same),
    )
    const start = this.offsets[kept]!
    this.text = text
    this.characters.length = kept
    this.offsets.length = this.times.length = kept + 1
    for (const character of charactersOf(text.slice(start))) {
      this.characters.push(character)
      this.offsets.push(this.offsets.at(-1)! + character.length)
      this.times.push(this.times.at(-1)! + durationForCharacter(character))
    }
    return kept
  }

  /**
   * The number of visible characters, with a fraction for the last one, after `elapsed` milliseconds from `position`.
   */
  advance(position: number, elapsed: number): number {
    const { times, characterCount } = this
    let at = Math.floor(position)
    if (at >= characterCount) return characterCount
    const now = times[at]! + (position - at) * (times[at + 1]! - times[at]!) + elapsed
    while (at < characterCount && times[at + 1]! <= now) at++
    return at === characterCount ? at : at + (now - times[at]!) / (times[at + 1]! - times[at]!)
  }
}

const graphemes = new Intl.Segmenter(undefined, { granularity: 'grapheme' })
/** Boundaries between plain characters of common scripts. They make up most text, and the segmenter is slow. */
const plain = '[ -\u02ff\u0370-\u0482\u3040-\u3096\u30a1-\u30fa\u4e00-\u9fff\uac00-\ud7a3]'
const betweenPlain = new RegExp(`(?<=${plain})(?=${plain})`)

const charactersOf = (text: string): string[] =>
  text
    .split(betweenPlain)
    .flatMap(piece => (piece.length === 1 ? piece : Array.from(graphemes.segment(piece), ({ segment }) => segment)))

function commonLength(a: string, b: string): number {
  if (a.startsWith(b)) return b.length
  let length = 0
  while (length < a.length && a[length] === b[length]) length++
  return length
}
