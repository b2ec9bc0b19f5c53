/** A line with fewer letters is found only where it is the whole message: "Yes." stands in many. */
const fewLetters = 20

/** What a character has said already, and would rather not say again. */
export class Told {
  readonly #texts: string[]

  constructor(texts: string[]) {
    this.#texts = texts.map(lettersOf)
  }

  has(line: string): boolean {
    return this.#last(line) >= 0
  }

  /** Whether these words were said, in whatever line. */
  mentions(words: string): boolean {
    return this.#texts.some(text => text.includes(lettersOf(words)))
  }

  count(lines: string[]): number {
    return lines.filter(line => this.has(line)).length
  }

  /** The latest message was one of these lines. */
  endsWith(lines: string[]): boolean {
    return this.#texts.length > 0 && lines.some(line => this.#last(line) === this.#texts.length - 1)
  }

  /** The one that was said longest ago. */
  oldest(lines: string[]): string {
    return lines.toSorted((a, b) => this.#last(a) - this.#last(b))[0] ?? ''
  }

  /** Where the line was said last, whatever stood in its gaps; -1 for nowhere. */
  #last(line: string): number {
    const letters = line
      .split(/\{+\w+\}+/)
      .map(lettersOf)
      .join('.*')
    const said = new RegExp(letters.length > fewLetters ? letters : `^${letters}$`)
    return this.#texts.findLastIndex(text => said.test(text))
  }
}

const lettersOf = (text: string) => (text.toLowerCase().match(/[\p{L}\p{N}]+/gu) ?? []).join(' ')
