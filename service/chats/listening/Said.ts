import { cached } from './words/cached'

/** Shorter lines must match a whole message, as "Yes." is part of many. */
const fewLetters = 20

/** The texts that somebody has said, and how long ago. */
export class Said {
  readonly #texts: string[]

  constructor(texts: string[]) {
    this.#texts = texts.map(lettersOf)
  }

  /** The number of messages since a line was used, whatever its placeholders contained; Infinity if never. */
  ago(line: string): number {
    const last = this.#texts.findLastIndex(finds(line))
    return last < 0 ? Number.POSITIVE_INFINITY : this.#texts.length - 1 - last
  }

  has(line: string): boolean {
    return this.#texts.some(finds(line))
  }

  endsWith(line: string): boolean {
    return this.#texts.slice(-1).some(finds(line))
  }
}

function finds(line: string): (text: string) => boolean {
  const parts = line.split(/\{+\w+\}+/).map(lettersOf)
  if (parts.length === 1 && parts[0]!.length < fewLetters) return text => text === parts[0]
  return text => {
    let at = 0
    return parts.every(part => {
      const found = text.indexOf(part, at)
      at = found + part.length
      return found >= 0
    })
  }
}

const lettersOf = cached(text => (text.toLowerCase().match(/[\p{L}\p{N}]+/gu) ?? []).join(' '))
