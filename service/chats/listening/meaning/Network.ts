import { inBytes, kept, type Matrix, matrixOf, times } from './matrix'
import { type Piece, Pieces } from './pieces'

/** How much of a text is read: letters, and pieces of words. */
const mostLetters = 300
const mostPieces = 48
/** How much is read of the message before it. */
const fewPieces = 12
/** The piece that stands between two messages. */
const separator = 3
const heads = 4
const tiny = 1e-6

interface Balance {
  scale: Float32Array
  bias: Float32Array
}

interface Head {
  pieces: [piece: string, score: number][]
  shapes: Record<string, [rows: number, columns: number]>
  /** Further facts about the lists, such as the names of their columns. */
  names: Record<string, string[]>
}

/** A small transformer that reads a text and says what it means. `learn.py` has trained it. */
export class Network {
  readonly names: Head['names']
  readonly #pieces: Pieces
  /** What each piece means by itself. */
  #words = { bytes: new Int8Array(), units: new Float32Array() }
  readonly #lists: Record<string, Float32Array> = {}
  readonly #matrices: Record<string, Matrix> = {}
  readonly #layers
  /** By which the network knows the place of a piece in its text. */
  readonly #waves: Float64Array

  /** The file has a line with the pieces and shapes, then for each list the units of its columns, and its rows in bytes. */
  constructor(file: Buffer) {
    let from = file.indexOf('\n') + 1
    const { pieces, shapes, names }: Head = JSON.parse(file.toString('utf8', 0, from))
    this.names = names
    this.#pieces = new Pieces(pieces)
    const lists = Object.entries(shapes).map(([name, [rows, columns]]) => {
      const units = new Float32Array(new Uint8Array(file.subarray(from, from + 4 * columns)).buffer)
      const bytes = new Int8Array(file.buffer, file.byteOffset + from + 4 * columns, rows * columns)
      from += 4 * columns + bytes.length
      return { name, rows, columns, units, bytes }
    })
    for (const { name, rows, units, bytes } of lists)
      if (rows === 1) this.#lists[name] = units.map((unit, i) => unit * bytes[i]!)
    for (const { name, rows, columns, units, bytes } of lists) {
      const part = { rows, columns, down: columns, across: 1 }
      const bias = this.#lists[name.replace(/\d?$/, 'Bias$&')]
      if (name === 'words') this.#words = { bytes: bytes.slice(), units }
      else if (rows > 1) this.#matrices[name] = kept(matrixOf(bytes, part, units, bias))
    }
    const paces = [...this.#lists.pace!]
    this.#waves = Float64Array.from(
      Array.from({ length: mostPieces }, (_, at) => [
        ...paces.map(pace => Math.sin(at * pace)),
        ...paces.map(pace => Math.cos(at * pace)),
      ]).flat(),
    )
    this.#layers = ['0', '1'].map(layer => ({
      before: this.#balance('before', layer),
      split: this.#matrices[`split${layer}`]!,
      join: this.#matrices[`join${layer}`]!,
      between: this.#balance('between', layer),
      wide: this.#matrices[`wide${layer}`]!,
      narrow: this.#matrices[`narrow${layer}`]!,
    }))
  }

  /** The end of the message before, and the text. Only the pieces of the text itself have a place. */
  piecesOf(text: string, before: string): Piece[] {
    const earlier = before ? this.#pieces.of(before.slice(-mostLetters)).slice(-fewPieces) : []
    return [
      ...earlier.map(({ id }) => ({ id })),
      ...(before ? [{ id: separator }] : []),
      ...this.#pieces.of(text.slice(0, mostLetters)),
    ].slice(0, mostPieces)
  }

  /** What each piece of a text means, after the text before it and among all others. Those before it have no place. */
  read(text: string, before: string): { rows: Float32Array; places: Piece['place'][] } {
    const known = [...this.piecesOf(text, before).entries()].filter(([, { id }]) => id)
    if (!known.length) known.push([0, { id: separator }])
    const count = known.length
    const { bytes, units } = this.#words
    const width = units.length
    let rows: Float32Array = new Float32Array(count * width)
    for (const [row, [at, { id }]] of known.entries())
      for (let i = 0; i < width; i++)
        rows[row * width + i] = 2 * bytes[id * width + i]! * units[i]! + this.#waves[at * width + i]!
    for (const [i, { before, split, join, between, wide, narrow }] of this.#layers.entries()) {
      const seen = times(attended(times(balanced(before, rows), count, split), count), count, join)
      add(seen, i ? rows : this.turn('widen', rows, count))
      const thought = times(balanced(between, seen), count, wide)
      for (let j = 0; j < thought.length; j++) if (thought[j]! < 0) thought[j] = 0
      rows = seen
      add(rows, times(thought, count, narrow))
    }
    return { rows, places: known.map(([, { place }]) => place) }
  }

  /** Applies one more layer to a row, or to several. */
  turn(name: string, rows: Float32Array, count = 1): Float32Array {
    return times(rows, count, this.#matrices[name]!)
  }

  #balance(name: string, layer: string): Balance {
    return { scale: this.#lists[`${name}Scale${layer}`]!, bias: this.#lists[`${name}Bias${layer}`]! }
  }
}

function add(to: Float32Array, other: Float32Array) {
  for (let i = 0; i < to.length; i++) to[i]! += other[i]!
}

function balanced({ scale, bias }: Balance, rows: Float32Array): Float32Array {
  const width = scale.length
  const result = new Float32Array(rows.length)
  for (let at = 0; at < rows.length; at += width) {
    let mean = 0
    for (let i = 0; i < width; i++) mean += rows[at + i]! / width
    let spread = tiny
    for (let i = 0; i < width; i++) spread += (rows[at + i]! - mean) ** 2 / width
    const factor = 1 / Math.sqrt(spread)
    for (let i = 0; i < width; i++) result[at + i] = (rows[at + i]! - mean) * factor * scale[i]! + bias[i]!
  }
  return result
}

/** Multiplies parts of two lists. Four sums at a time, since each waits for the one before it. */
export function product(a: Float32Array, atA: number, b: Float32Array, atB: number, size: number): number {
  let [first, second, third, fourth] = [0, 0, 0, 0]
  for (let i = 0; i < size; i += 4) {
    first += a[atA + i]! * b[atB + i]!
    second += a[atA + i + 1]! * b[atB + i + 1]!
    third += a[atA + i + 2]! * b[atB + i + 2]!
    fourth += a[atA + i + 3]! * b[atB + i + 3]!
  }
  return first + second + third + fourth
}

/** The same for bytes. A function that is called with both kinds is many times slower. */
export function productOfBytes(a: Float32Array, atA: number, b: Int8Array, atB: number, size: number): number {
  let [first, second, third, fourth] = [0, 0, 0, 0]
  for (let i = 0; i < size; i += 4) {
    first += a[atA + i]! * b[atB + i]!
    second += a[atA + i + 1]! * b[atB + i + 1]!
    third += a[atA + i + 2]! * b[atB + i + 2]!
    fourth += a[atA + i + 3]! * b[atB + i + 3]!
  }
  return first + second + third + fourth
}

/** Lets every piece look at all others. Each row has what it asks for, what it offers, and what it tells. */
function attended(rows: Float32Array, count: number): Float32Array {
  const width = rows.length / count / 3
  const part = width / heads
  const even = count + (count % 2)
  const offers = inBytes(columnsOf(rows, count, width, width), count)
  const tells = inBytes(columnsOf(rows, count, 2 * width, width), count)
  const toFit = offers.units.map(unit => unit / Math.sqrt(part))
  const ones = new Float32Array(part).fill(1)
  const shares = new Float32Array(count * even)
  const result = new Float32Array(count * width)
  for (let from = 0; from < width; from += part) {
    const offered = matrixOf(offers.bytes, { rows: part, columns: count, from, down: 1, across: width }, toFit)
    const fits = times(columnsOf(rows, count, from, part), count, offered)
    const across = fits.length / count
    for (let i = 0; i < count; i++) {
      let sum = 0
      for (let j = 0; j < count; j++) sum += shares[i * even + j] = Math.exp(fits[i * across + j]!)
      for (let j = 0; j < count; j++) shares[i * even + j]! *= tells.units[j]! / sum
    }
    const told = matrixOf(tells.bytes, { rows: count, columns: part, from, down: width, across: 1 }, ones)
    const seen = times(shares, count, told)
    for (let i = 0; i < count; i++) result.set(seen.subarray(i * part, (i + 1) * part), i * width + from)
  }
  return result
}

/** Some columns of all rows. */
function columnsOf(rows: Float32Array, count: number, from: number, size: number): Float32Array {
  const width = rows.length / count
  const columns = new Float32Array(count * size)
  for (let i = 0; i < count; i++) columns.set(rows.subarray(i * width + from, i * width + from + size), i * size)
  return columns
}
