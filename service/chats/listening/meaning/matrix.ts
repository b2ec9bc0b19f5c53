import { productIn } from './product'

/** Numbers by which rows are multiplied. */
export interface Matrix {
  columns: number
  /** The numbers as the product takes them, or their place if they stay in its memory. */
  list: Int16Array | number
}

const page = 2 ** 16
/** The product takes so many columns at a time. */
const strip = 16
/** A fraction takes the place of so many whole numbers. */
export const fraction = 2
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

/** A matrix of whole numbers, with what a 1 stands for in each column, and what is added there in the end. */
export function matrixOf(
  numbers: Int16Array,
  { rows, columns, from = 0, down, across }: Part,
  units: Float32Array,
  more?: Float32Array,
): Matrix {
  const size = strip * (rows + (rows % 2) + 2 * fraction)
  const list = new Int16Array(size * Math.ceil(columns / strip))
  const fractions = new Float32Array(list.buffer)
  for (let j = 0; j < columns; j++) {
    const column = j % strip
    const start = ((j - column) / strip) * size
    const to = start + 2 * column
    for (let i = 0; i < rows; i++) list[to + (i >> 1) * 2 * strip + (i & 1)] = numbers[from + i * down + j * across]!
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
  new Int16Array(memory.buffer, at, list.length).set(list)
  end += list.byteLength
  return { columns, list: at }
}

/** Rows in whole numbers. After each stands what a 1 stands for in it. */
export function inSteps(rows: Float32Array, count: number): Int16Array {
  const width = rows.length / count
  const numbers = new Int16Array(rows.length + count * fraction)
  const fractions = new Float32Array(numbers.buffer)
  for (let i = 0, start = 0, to = 0; i < count; i++, start += width, to += width + fraction) {
    let top = tiny
    for (let j = start; j < start + width; j++) top = Math.max(top, Math.abs(rows[j]!))
    const factor = steps / top
    for (let j = 0; j < width; j++) numbers[to + j] = rows[start + j]! * factor
    fractions[(to + width) / fraction] = top / steps
  }
  return numbers
}

/** Multiplies rows of whole numbers, whose width is even. */
export function multiplied(rows: Int16Array, count: number, { columns, list }: Matrix): Float32Array {
  if (!columns) return new Float32Array()
  const even = count + (count % 2)
  const size = rows.byteLength / count
  const isKept = typeof list === 'number'
  const from = isKept ? end : end + list.byteLength
  const to = from + even * size
  reserve(to + 4 * even * columns - end)
  if (!isKept) new Int16Array(memory.buffer, end, list.length).set(list)
  new Int16Array(memory.buffer, from, rows.length).set(rows)
  multiply(from, isKept ? list : end, to, even, size - 2 * fraction, 4 * columns)
  return new Float32Array(memory.buffer, to, count * columns).slice()
}

export const times = (rows: Float32Array, count: number, matrix: Matrix): Float32Array =>
  multiplied(inSteps(rows, count), count, matrix)
