import { openSync, readSync } from 'node:fs'
import { ownFile } from '../storage/ownFiles'
import { type Known, toKnown } from './character'

const [lineEnd, mark] = Buffer.from('\n>')

/** So many entries that they stay in their file. Only where they begin is kept in memory. */
export class LongList {
  readonly #file: number
  /** Where each entry begins, and where the last one ends. */
  readonly #starts: Uint32Array
  /** Takes whatever is read, since new memory for each entry would only be given back much later. */
  readonly #piece = Buffer.alloc(2 ** 16)

  constructor(path: string) {
    this.#file = openSync(ownFile(path), 'r')
    const [piece, starts]: [Buffer, number[]] = [this.#piece, []]
    let [at, before] = [0, lineEnd]
    for (let size = readSync(this.#file, piece); size; size = readSync(this.#file, piece)) {
      for (let i = 0; i < size; i++) {
        if (piece[i] === mark && before === lineEnd) starts.push(at + i)
        before = piece[i]
      }
      at += size
    }
    this.#starts = Uint32Array.from([...starts, at])
  }

  at(i: number): Known {
    const start = this.#starts[i]!
    const size = readSync(this.#file, this.#piece, 0, this.#starts[i + 1]! - start, start)
    return toKnown(this.#piece.toString('utf8', 0, size).trimEnd().split('\n'))
  }

  *[Symbol.iterator](): Generator<Known> {
    for (let i = 0; i < this.#starts.length - 1; i++) yield this.at(i)
  }
}
