/** Finds the numbers of many texts. It only keeps a hash of each, so it needs twelve bytes for a text. */
export class TextIndex {
  readonly #slots: Uint32Array

  /** For so many texts. */
  constructor(texts: number) {
    // A third of the slots stay empty, so that a search is short. Each has a hash, and the number plus one.
    this.#slots = new Uint32Array(2 * Math.ceil(1.5 * texts + 1))
  }

  /** The first number of a text counts. */
  add(hash: number, value: number) {
    const at = this.#slotOf(hash)
    if (this.#slots[at + 1]) return
    this.#slots[at] = hash
    this.#slots[at + 1] = value + 1
  }

  get(text: string): number | undefined {
    const value = this.#slots[this.#slotOf(hashOf(text)) + 1]!
    return value ? value - 1 : undefined
  }

  #slotOf(hash: number): number {
    const { length } = this.#slots
    let at = 2 * (hash % (length / 2))
    while (this.#slots[at + 1] && this.#slots[at] !== hash) at = at + 2 < length ? at + 2 : 0
    return at
  }
}

const start = 0x811c9dc5
const next = (hash: number, code: number) => Math.imul(hash ^ code, 0x01000193) >>> 0

export function hashOf(text: string): number {
  let hash = start
  for (let i = 0; i < text.length; i++) hash = next(hash, text.charCodeAt(i))
  return hash
}

const space = 32

/** The hashes of the words in a file, without making a text of each. */
export function* hashesIn(words: Uint8Array): Generator<number> {
  let hash = start
  for (const code of words) {
    if (code !== space) hash = next(hash, code)
    else {
      yield hash
      hash = start
    }
  }
  yield hash
}
