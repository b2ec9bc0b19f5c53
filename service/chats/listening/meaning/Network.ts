import { type Piece, Pieces } from './pieces'
import { productIn } from './product'

/** How much of a text is read: letters, and pieces of words. */
const mostLetters = 300
const mostPieces = 48
/** How much is read of the message before it. */
const fewPieces = 12
/** The piece that stands between two messages. */
const separator = 3
const heads = 4
const tiny = 1e-6
/** The bytes for what is being multiplied. */
const scratch = 2 ** 20
/** The steps of what is multiplied: as fine as sums of 32 bits allow. */
const steps = 4095

interface Dense {
  at: number
  units: Float32Array
  bias: Float32Array
}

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
  readonly #products: Record<string, Omit<Dense, 'bias'>> = {}
  readonly #memory: WebAssembly.Memory
  readonly #product: ReturnType<typeof productIn>
  readonly #layers
  /** By which the network knows the place of a piece in its text. */
  readonly #waves: Float64Array

  /** The file has a line with the pieces and shapes, then for each list the units of its columns, and its rows in bytes. */
  constructor(file: Buffer) {
    let from = file.indexOf('\n') + 1
    const { pieces, shapes, names }: Head = JSON.parse(file.toString('utf8', 0, from))
    this.names = names
    this.#pieces = new Pieces(pieces)
    const sizes = Object.values(shapes).map(([rows, columns]) => (rows > 1 ? rows * columns : 0))
    const size = scratch + 2 * sizes.reduce((sum, size) => sum + size, 0)
    this.#memory = new WebAssembly.Memory({ initial: Math.ceil(size / 65536) })
    this.#product = productIn(this.#memory)
    let to = scratch
    for (const [name, [rows, columns]] of Object.entries(shapes)) {
      const units = new Float32Array(new Uint8Array(file.subarray(from, from + 4 * columns)).buffer)
      const bytes = new Int8Array(file.buffer, file.byteOffset + from + 4 * columns, rows * columns)
      from += 4 * columns + bytes.length
      if (name === 'words') {
        this.#words = { bytes: bytes.slice(), units }
        continue
      }
      if (rows === 1) {
        this.#lists[name] = units.map((unit, i) => unit * bytes[i]!)
        continue
      }
      // The product takes two rows at a time.
      const list = new Int16Array(this.#memory.buffer, to, bytes.length)
      for (let i = 0, at = 0; i < rows; i++)
        for (let j = 0; j < columns; j++, at++) list[2 * ((i >> 1) * columns + j) + (i & 1)] = bytes[at]!
      this.#products[name] = { at: to, units }
      to += list.byteLength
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
      split: this.#dense('split', layer),
      join: this.#dense('join', layer),
      between: this.#balance('between', layer),
      wide: this.#dense('wide', layer),
      narrow: this.#dense('narrow', layer),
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
    const widen = this.#dense('widen')
    for (const [i, { before, split, join, between, wide, narrow }] of this.#layers.entries()) {
      const seen = this.#through(join, attended(this.#through(split, balanced(before, rows), count), count), count)
      add(seen, i ? rows : this.#through(widen, rows, count))
      const thought = this.#through(wide, balanced(between, seen), count)
      for (let j = 0; j < thought.length; j++) if (thought[j]! < 0) thought[j] = 0
      rows = seen
      add(rows, this.#through(narrow, thought, count))
    }
    return { rows, places: known.map(([, { place }]) => place) }
  }

  /** Applies one more layer to a row, or to several. */
  turn(name: string, rows: Float32Array, count = 1): Float32Array {
    return this.#through(this.#dense(name), rows, count)
  }

  #dense(name: string, layer = ''): Dense {
    return { ...this.#products[name + layer]!, bias: this.#lists[`${name}Bias${layer}`]! }
  }

  #balance(name: string, layer: string): Balance {
    return { scale: this.#lists[`${name}Scale${layer}`]!, bias: this.#lists[`${name}Bias${layer}`]! }
  }

  #through({ at, units, bias }: Dense, rows: Float32Array, count: number): Float32Array {
    const width = rows.length / count
    const columns = bias.length
    const even = count + (count % 2)
    const values = new Int16Array(this.#memory.buffer, 0, even * width)
    const scales = new Float32Array(count)
    for (let i = 0, start = 0; i < count; i++, start += width) {
      let top = tiny
      for (let j = start; j < start + width; j++) top = Math.max(top, Math.abs(rows[j]!))
      scales[i] = top / steps
      const factor = steps / top
      for (let j = start; j < start + width; j++) values[j] = rows[j]! * factor
    }
    this.#product(0, at, values.byteLength, even, 2 * width, 4 * columns)
    const sums = new Int32Array(this.#memory.buffer, values.byteLength, count * columns)
    const result = new Float32Array(sums.length)
    for (let i = 0, to = 0; i < count; i++)
      for (let j = 0; j < columns; j++, to++) result[to] = sums[to]! * scales[i]! * units[j]! + bias[j]!
    return result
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
  const result = new Float32Array(count * width)
  const shares = new Float32Array(count)
  for (let start = 0; start < width; start += part)
    for (let i = 0; i < count; i++) {
      let sum = 0
      for (let j = 0; j < count; j++) {
        const likeness = product(rows, 3 * i * width + start, rows, (3 * j + 1) * width + start, part)
        sum += shares[j] = Math.exp(likeness / Math.sqrt(part))
      }
      const to = i * width + start
      for (let j = 0; j < count; j++) {
        const share = shares[j]! / sum
        const from = (3 * j + 2) * width + start
        for (let k = 0; k < part; k++) result[to + k]! += share * rows[from + k]!
      }
    }
  return result
}
