/** A word or a piece of one. The network knows it by its number; 0 is unknown. */
export interface Token {
  id: number
  /** The letters at which it begins and ends. */
  place?: [start: number, end: number]
}

/** Splits texts into the tokens that the network knows, so that they are as likely as possible. */
export class Tokenizer {
  readonly #known: Map<string, { id: number; score: number }>
  readonly #longest: number

  constructor(vocabulary: [piece: string, score: number][]) {
    this.#known = new Map(vocabulary.map(([piece, score], id) => [piece, { id, score }]).slice(reserved) as [])
    this.#longest = Math.max(...vocabulary.map(([piece]) => piece.length))
  }

  of(text: string): Token[] {
    const letters = [...`▁${text.normalize('NFKC').replaceAll(' ', '▁')}`]
    const best = [{ score: 0, from: 0, id: 0 }]
    for (let end = 1; end <= letters.length; end++) {
      best[end] = { score: best[end - 1]!.score + unknown, from: end - 1, id: 0 }
      let piece = ''
      for (let from = end - 1; from >= Math.max(0, end - this.#longest); from--) {
        piece = letters[from] + piece
        const found = this.#known.get(piece)
        const score = best[from]!.score + (found?.score ?? 0)
        if (found && score > best[end]!.score) best[end] = { score, from, id: found.id }
      }
    }
    const tokens: Token[] = []
    for (let end = letters.length; end; end = best[end]!.from)
      tokens.push({ id: best[end]!.id, place: [Math.max(0, best[end]!.from - 1), end - 1] })
    return tokens.reverse()
  }
}

/** The first numbers are special tokens. */
const reserved = 6
const unknown = -100
