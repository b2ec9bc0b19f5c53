import { productIn } from './product'

/** Numbers by which rows are multiplied. */
export interface Matrix {
  columns: number
  /** The numbers as the product takes them, or their place if they stay in its memory. */
  list: Int8Array | number
}

const page = 2 ** 16
/** The product takes so many columns at a time. */
const strip = 16
/** A fraction takes so many bytes. */
const fraction = 4
/** The steps of rows: as fine as sums of 32 bits allow. */
const steps = 4095
const tiny = 1e-6

const memory = new WebAssembly.Memory({ initial: 1 })
const multiply = productIn(memory)
/** Here ends what stays in the memory. What follows is only needed for a moment. */
let end = 0

function reserve(size: number) {
  const missing = end + size - memory.buffer.byteLength
  if (missing > 0) memory.grow(Math.ceil(missing / page))
}

/** Where a matrix stands in a list: how many rows and columns it has, its first number, and how far apart neighbours are. */
interface Part {
  rows: number
  columns: number
  from?: number
  down: number
  across: number
}

/** A matrix of bytes, with what a 1 stands for in each column, and what is added there in the end. */
export function matrixOf(
  bytes: Int8Array,
  { rows, columns, from = 0, down, across }: Part,
  units: Float32Array,
  more?: Float32Array,
): Matrix {
  const size = strip * (rows + (rows % 2) + 2 * fraction)
  const list = new Int8Array(size * Math.ceil(columns / strip))
  const fractions = new Float32Array(list.buffer)
  for (let j = 0; j < columns; j++) {
    const column = j % strip
    const start = ((j - column) / strip) * size
    const to = start + 2 * column
    for (let i = 0; i < rows; i++) list[to + (i >> 1) * 2 * strip + (i & 1)] = bytes[from + i * down + j * across]!
    const last = (start + size) / fraction - 2 * strip + column
    fractions[last] = units[j]!
    if (more) fractions[last + strip] = more[j]!
  }
  return { columns: strip * Math.ceil(columns / strip), list }
}

/** Keeps a matrix in the product's memory for good, as copying it takes time. */
export function kept({ columns, list }: Matrix): Matrix {
  if (typeof list === 'number') return { columns, list }
  const at = end
  reserve(list.byteLength)
  new Int8Array(memory.buffer, at, list.length).set(list)
  end += list.byteLength
  return { columns, list: at }
}

/** Rows in bytes, and what a 1 stands for in each. */
export function inBytes(rows: Float32Array, count: number): { bytes: Int8Array; units: Float32Array } {
  const width = rows.length / count
  const bytes = new Int8Array(rows.length)
  const units = new Float32Array(count)
  for (let i = 0, start = 0; i < count; i++, start += width) {
    const longest = longestOf(rows, start, width)
    units[i] = longest / 127
    const factor = 127 / longest
    for (let j = start; j < start + width; j++) bytes[j] = Math.round(rows[j]! * factor)
  }
  return { bytes, units }
}

function longestOf(rows: Float32Array, from: number, width: number): number {
  let longest = tiny
  for (let i = from; i < from + width; i++) longest = Math.max(longest, Math.abs(rows[i]!))
  return longest
}

/** Multiplies rows, whose width is even, by a matrix. */
export function matmul(rows: Float32Array, count: number, { columns, list }: Matrix): Float32Array {
  if (!columns) return new Float32Array()
  const width = rows.length / count
  const even = count + (count % 2)
  const size = 2 * width + fraction
  const isKept = typeof list === 'number'
  const from = isKept ? end : end + list.byteLength
  const to = from + even * size
  reserve(to + 4 * even * columns - end)
  if (!isKept) new Int8Array(memory.buffer, end, list.length).set(list)
  // The rows are written in steps. After each stands what a step stands for.
  const numbers = new Int16Array(memory.buffer, from, (count * size) / 2)
  const fractions = new Float32Array(memory.buffer, from, (count * size) / fraction)
  for (let i = 0, start = 0, at = 0; i < count; i++, start += width, at += size / 2) {
    const longest = longestOf(rows, start, width)
    const factor = steps / longest
    for (let j = 0; j < width; j++) numbers[at + j] = rows[start + j]! * factor
    fractions[(2 * (at + width)) / fraction] = longest / steps
  }
  multiply(from, isKept ? list : end, to, even, 2 * width, 4 * columns)
  return new Float32Array(memory.buffer, to, count * columns).slice()
}
