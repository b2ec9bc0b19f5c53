/**
 * How fast a text appears, by script: milliseconds that a character takes, and those after which it is fully there and
 * the reader had the time to see it. The first line that fits holds.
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

/** When each character of a growing text is due. Characters are what a reader counts as one: an emoji, a letter with its accents. */
export class CharacterRevealTimeline {
  text = ''
  characters: string[] = []
  /** Where each character begins in the text, and where the last one ends. */
  offsets = [0]
  /** When each character begins to appear, and when the last one is done. */
  times = [0]

  get characterCount(): number {
    return this.characters.length
  }

  /** Times what is new. Gives how many characters stayed as they were. */
  setText(text: string): number {
    const same = commonLength(text, this.text)
    // The last character in common may go on: an accent or the rest of an emoji can follow.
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

  /** How many characters are there, the last one in part, when so many milliseconds have passed since `position`. */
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
/** Between two letters or signs of the common scripts. Most text is made of them, and the segmenter is slow. */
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
