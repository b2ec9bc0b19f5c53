/**
 * Multiplies a matrix of 16 bits by weights in bytes, eight numbers at a time, which is some ten times as fast as JavaScript.
 * For each strip of 16 columns and each two rows, it sums `row[i] * weights[i][strip]` in four registers a row. The weights
 * of each two rows alternate, as one instruction adds the products of neighbours. After a row stands what its numbers are
 * to be multiplied by, and after a strip the same for each of its columns, and then what is added to it.
 */
const local = { rows: 0, weights: 1, result: 2, count: 3, width: 4, columns: 5, strip: 6, done: 7, at: 8, weight: 9 }
const more = { end: 10, sums: 11, nextSums: 15, value: 19, next: 20, loaded: 21, out: 22 }

const number = (value: number): number[] => (value < 128 ? [value] : [(value & 127) | 128, ...number(value >> 7)])
const sized = (bytes: number[]) => [...number(bytes.length), ...bytes]
const section = (id: number, bytes: number[]) => [id, ...sized(bytes)]

const get = (name: number) => [0x20, name]
const set = (name: number) => [0x21, name]
const keep = (name: number) => [0x22, name]
const constant = (value: number) => [0x41, ...(value < 64 ? [value] : [(value & 127) | 128, value >> 7])]
const sum = (a: number, b: number) => [...get(a), ...get(b), 0x6a]
const step = (name: number, by: number[]) => [...get(name), ...by, 0x6a, ...set(name)]
/** Repeats until a number has reached its end. */
const until = (name: number, end: number, body: number[]) => [
  ...[0x03, 0x40, ...body],
  ...[...get(name), ...get(end), 0x49, 0x0d, 0, 0x0b],
]
const four = (part: (i: number) => number[]) => [0, 1, 2, 3].flatMap(part)
const zero = [0xfd, 0x0c, ...new Array<number>(16).fill(0)]

/** The same number in all places of a register. */
const load = [0xfd, 0x09, 2, 0]
/** The same from the next row, behind what stands after this one. */
const loadNext = [0xfd, 0x09, 2, 4]
const loadFour = (at: number) => [0xfd, 0x00, 2, ...number(at)]
/** Eight bytes, as numbers of 16 bits. */
const loadWeights = (at: number) => [0xfd, 0x01, 0, at]
const addProduct = [0xfd, 0xba, 1, 0xfd, 0xae, 1]
const toFloat = [0xfd, 0xfa, 1]
const multiply = [0xfd, 0xe6, 1]
const add = [0xfd, 0xe4, 1]
const sums = [
  ...[...get(local.at), ...load, ...set(more.value), ...sum(local.at, local.width), ...loadNext, ...set(more.next)],
  ...four(i => [
    ...[...get(more.sums + i), ...get(more.value), ...get(local.weight), ...loadWeights(8 * i), ...keep(more.loaded)],
    ...[...addProduct, ...set(more.sums + i)],
    ...[...get(more.nextSums + i), ...get(more.next), ...get(more.loaded), ...addProduct, ...set(more.nextSums + i)],
  ]),
  ...step(local.weight, constant(32)),
  ...step(local.at, constant(4)),
]
const store = (from: number, factor: number) => [
  ...four(i => [
    ...[...get(more.out), ...get(from + i), ...toFloat, ...get(factor), ...multiply],
    ...[...get(local.weight), ...loadFour(16 * i), ...multiply, ...get(local.weight), ...loadFour(64 + 16 * i), ...add],
    ...[0xfd, 0x0b, 4, 16 * i],
  ]),
  ...step(more.out, get(local.columns)),
]
const twoRows = [
  ...four(i => [...zero, ...set(more.sums + i), ...zero, ...set(more.nextSums + i)]),
  ...[...get(local.weights), ...set(local.weight)],
  ...[...sum(local.at, local.width), ...set(more.end)],
  ...until(local.at, more.end, sums),
  ...[...get(local.at), ...load, ...set(more.value), ...sum(local.at, local.width), ...loadNext, ...set(more.next)],
  ...[...store(more.sums, more.value), ...store(more.nextSums, more.next)],
  ...[...step(local.at, get(local.width)), ...step(local.at, constant(8))],
  ...step(local.done, constant(2)),
]
const strip = [
  ...[...constant(0), ...set(local.done), ...get(local.rows), ...set(local.at)],
  ...[...sum(local.result, local.strip), ...set(more.out)],
  ...until(local.done, local.count, twoRows),
  ...[...get(local.weight), ...set(local.weights), ...step(local.weights, constant(128))],
  ...step(local.strip, constant(64)),
]
const [integer, vector] = [0x7f, 0x7b]
const code = new Uint8Array([
  ...[0, 0x61, 0x73, 0x6d, 1, 0, 0, 0],
  ...section(1, [1, 0x60, ...sized(new Array<number>(6).fill(integer)), 0]),
  ...section(2, [1, 1, 0x65, 1, 0x6d, 2, 0, 1]),
  ...section(3, [1, 0]),
  ...section(7, [1, 1, 0x66, 0, 0]),
  ...section(10, [
    1,
    ...sized([3, 5, integer, 11, vector, 1, integer, ...until(local.strip, local.columns, strip), 0x0b]),
  ]),
])

type Product = (rows: number, weights: number, result: number, count: number, width: number, columns: number) => void

/** All places and widths are in bytes, there are 16 columns or a multiple, and an even number of rows. */
export const productIn = (memory: WebAssembly.Memory): Product =>
  new WebAssembly.Instance(new WebAssembly.Module(code), { e: { m: memory } }).exports.f as Product
