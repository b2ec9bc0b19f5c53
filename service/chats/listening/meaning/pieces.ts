/** A piece of a word. The network knows it by its number; 0 is unknown. */
export interface Piece {
  id: number
  /** The letters at which it begins and ends. */
  place?: [start: number, end: number]
}

/** Splits texts into the pieces that the network knows, so that they are as likely as possible. */
export class Pieces {
  readonly #known: Map<string, { id: number; score: number }>
  readonly #longest: number

  constructor(pieces: [piece: string, score: number][]) {
    this.#known = new Map(pieces.map(([piece, score], id) => [piece, { id, score }]).slice(reserved) as [])
    this.#longest = Math.max(...pieces.map(([piece]) => piece.length))
  }

  of(text: string): Piece[] {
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
    const pieces: Piece[] = []
    for (let end = letters.length; end; end = best[end]!.from)
      pieces.push({ id: best[end]!.id, place: [Math.max(0, best[end]!.from - 1), end - 1] })
    return pieces.reverse()
  }
}

/** The first numbers don't stand for pieces of words. */
const reserved = 6
const unknown = -100
