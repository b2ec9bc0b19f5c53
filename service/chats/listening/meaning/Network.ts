import { inBytes, kept, type Matrix, matmul, matrixOf } from './matrix'
import { type Token, Tokenizer } from './Tokenizer'

/** How much of a text is read. */
const mostLetters = 300
const mostTokens = 48
/** How much is read of the message before it. */
const fewTokens = 12
/** The token that stands between two messages. */
const separator = 3
const heads = 4
const tiny = 1e-6

/** Of a layer normalization. */
interface Norm {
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
  readonly #tokenizer: Tokenizer
  /** What each token means by itself. */
  #embeddings = { bytes: new Int8Array(), units: new Float32Array() }
  readonly #lists: Record<string, Float32Array> = {}
  readonly #matrices: Record<string, Matrix> = {}
  readonly #layers
  /** The encoding of each position in a text. */
  readonly #positions: Float64Array

  /** The file has a line with the pieces and shapes, then for each list the units of its columns, and its rows in bytes. */
  constructor(file: Buffer) {
    let from = file.indexOf('\n') + 1
    const { pieces: vocabulary, shapes, names }: Head = JSON.parse(file.toString('utf8', 0, from))
    this.names = names
    this.#tokenizer = new Tokenizer(vocabulary)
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
      if (name === 'words') this.#embeddings = { bytes: bytes.slice(), units }
      else if (rows > 1) this.#matrices[name] = kept(matrixOf(bytes, part, units, bias))
    }
    const paces = [...this.#lists.pace!]
    this.#positions = Float64Array.from(
      Array.from({ length: mostTokens }, (_, at) => [
        ...paces.map(pace => Math.sin(at * pace)),
        ...paces.map(pace => Math.cos(at * pace)),
      ]).flat(),
    )
    this.#layers = ['0', '1'].map(layer => ({
      attentionNorm: this.#norm('before', layer),
      queriesKeysValues: this.#matrices[`split${layer}`]!,
      attentionOutput: this.#matrices[`join${layer}`]!,
      feedForwardNorm: this.#norm('between', layer),
      hidden: this.#matrices[`wide${layer}`]!,
      feedForwardOutput: this.#matrices[`narrow${layer}`]!,
    }))
  }

  /** The end of the message before, and the text. Only the tokens of the text itself have a place. */
  tokensOf(text: string, before: string): Token[] {
    const earlier = before ? this.#tokenizer.of(before.slice(-mostLetters)).slice(-fewTokens) : []
    return [
      ...earlier.map(({ id }) => ({ id })),
      ...(before ? [{ id: separator }] : []),
      ...this.#tokenizer.of(text.slice(0, mostLetters)),
    ].slice(0, mostTokens)
  }

  /** What each token of a text means, after the text before it and among all others. Those before it have no place. */
  read(text: string, before: string): { rows: Float32Array; places: Token['place'][] } {
    const known = [...this.tokensOf(text, before).entries()].filter(([, { id }]) => id)
    if (!known.length) known.push([0, { id: separator }])
    const count = known.length
    const { bytes, units } = this.#embeddings
    const width = units.length
    let rows: Float32Array = new Float32Array(count * width)
    for (const [row, [at, { id }]] of known.entries())
      for (let i = 0; i < width; i++)
        rows[row * width + i] = 2 * bytes[id * width + i]! * units[i]! + this.#positions[at * width + i]!
    for (const [i, layer] of this.#layers.entries()) {
      const projected = matmul(normalized(layer.attentionNorm, rows), count, layer.queriesKeysValues)
      const seen = matmul(attention(projected, count), count, layer.attentionOutput)
      add(seen, i ? rows : this.project('widen', rows, count))
      const hidden = matmul(normalized(layer.feedForwardNorm, seen), count, layer.hidden)
      for (let j = 0; j < hidden.length; j++) if (hidden[j]! < 0) hidden[j] = 0
      rows = seen
      add(rows, matmul(hidden, count, layer.feedForwardOutput))
    }
    return { rows, places: known.map(([, { place }]) => place) }
  }

  /** Applies a linear layer to a row, or to several. */
  project(name: string, rows: Float32Array, count = 1): Float32Array {
    return matmul(rows, count, this.#matrices[name]!)
  }

  #norm(name: string, layer: string): Norm {
    return { scale: this.#lists[`${name}Scale${layer}`]!, bias: this.#lists[`${name}Bias${layer}`]! }
  }
}

function add(to: Float32Array, other: Float32Array) {
  for (let i = 0; i < to.length; i++) to[i]! += other[i]!
}

function normalized({ scale, bias }: Norm, rows: Float32Array): Float32Array {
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
export function dotProduct(a: Float32Array, atA: number, b: Float32Array, atB: number, size: number): number {
  let [first, second, third, fourth] = [0, 0, 0, 0]
  for (let i = 0; i < size; i += 4) {
    first += a[atA + i]! * b[atB + i]!
    second += a[atA + i + 1]! * b[atB + i + 1]!
    third += a[atA + i + 2]! * b[atB + i + 2]!
    fourth += a[atA + i + 3]! * b[atB + i + 3]!
  }
  return first + second + third + fourth
}

/** For bytes. One function for both kinds would be many times slower. */
export function dotProductOfBytes(a: Float32Array, atA: number, b: Int8Array, atB: number, size: number): number {
  let [first, second, third, fourth] = [0, 0, 0, 0]
  for (let i = 0; i < size; i += 4) {
    first += a[atA + i]! * b[atB + i]!
    second += a[atA + i + 1]! * b[atB + i + 1]!
    third += a[atA + i + 2]! * b[atB + i + 2]!
    fourth += a[atA + i + 3]! * b[atB + i + 3]!
  }
  return first + second + third + fourth
}

/** Self-attention. Each row has a query, a key and a value. */
function attention(rows: Float32Array, count: number): Float32Array {
  const width = rows.length / count / 3
  const part = width / heads
  const even = count + (count % 2)
  const keys = inBytes(columnsOf(rows, count, width, width), count)
  const values = inBytes(columnsOf(rows, count, 2 * width, width), count)
  const scale = keys.units.map(unit => unit / Math.sqrt(part))
  const ones = new Float32Array(part).fill(1)
  const weights = new Float32Array(count * even)
  const result = new Float32Array(count * width)
  for (let from = 0; from < width; from += part) {
    const keysOfHead = matrixOf(keys.bytes, { rows: part, columns: count, from, down: 1, across: width }, scale)
    const scores = matmul(columnsOf(rows, count, from, part), count, keysOfHead)
    const across = scores.length / count
    for (let i = 0; i < count; i++) {
      let sum = 0
      for (let j = 0; j < count; j++) sum += weights[i * even + j] = Math.exp(scores[i * across + j]!)
      for (let j = 0; j < count; j++) weights[i * even + j]! *= values.units[j]! / sum
    }
    const valuesOfHead = matrixOf(values.bytes, { rows: count, columns: part, from, down: width, across: 1 }, ones)
    const seen = matmul(weights, count, valuesOfHead)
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
