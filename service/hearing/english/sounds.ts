import { read } from './files'

/** The position of a sound in its word. */
export const Place = { inside: 0, first: 1, last: 2, alone: 3 } as const
export type Place = (typeof Place)[keyof typeof Place]

// `mdef` names the sounds of English. Each passes through three states, whose sound depends on its neighbours.

const mdef = read('en-us/mdef')
const header = 12 + mdef.readInt32LE(8)
const counts = Array.from({ length: 9 }, (_, i) => mdef.readInt32LE(header + 4 * i))
export const soundCount = counts[0]!
const variantCount = counts[1]!
export const stateCount = counts[4]!
const treeSize = counts[8]!

const names = mdef
  .toString('latin1', header + 40, header + 40 + 8 * soundCount)
  .split('\0')
  .slice(0, soundCount)
const tree = header + 40 + ((names.join('\0').length + 4) & ~3)
const variants = tree + 8 * treeSize
const sequences = variants + 12 * variantCount + 4

export const soundNamed = (name: string): number => names.indexOf(name)
export const silence = soundNamed('SIL')

/** The variant of a sound between two others. */
function variantOf(sound: number, left: number, right: number, place: Place): number {
  for (const wanted of [place, Place.inside, Place.first, Place.last, Place.alone]) {
    let at = 0
    let among = 4
    for (const key of [wanted, sound, left, right]) {
      let i = at
      while (i < at + among && mdef.readInt16LE(tree + 8 * i) !== key) i++
      if (i === at + among) break
      among = mdef.readInt16LE(tree + 8 * i + 2)
      at = mdef.readInt32LE(tree + 8 * i + 4)
      if (!among && at >= 0) return at
    }
  }
  return sound // never recorded in this company
}

const statesOf = (variant: number): number[] =>
  [0, 1, 2].map(i => mdef.readUInt16LE(sequences + 2 * (3 * mdef.readInt32LE(variants + 12 * variant) + i)))

/** The sound that each state belongs to. */
export const soundOfState = new Uint8Array(stateCount)
for (let variant = 0; variant < variantCount; variant++)
  for (const state of statesOf(variant))
    soundOfState[state] = variant < soundCount ? variant : mdef[variants + 12 * variant + 9]!

/** For each chain, its three states and where its `steps` begin. A chain is identified by its position here. */
export const chains: number[] = []
const known = new Map<number, number>()

export function chainOf(sound: number, left: number, right: number, place: Place): number {
  const key = ((sound * 64 + left) * 64 + right) * 4 + place
  let chain = known.get(key)
  if (chain === undefined) {
    const steps = 12 * mdef.readInt32LE(variants + 12 * sound + 4)
    chain = chains.push(...statesOf(variantOf(sound, left, right, place)), steps) - 4
    known.set(key, chain)
  }
  return chain
}

interface Endings {
  chains: number[]
  /** For each sound that could follow, which of the chains leads there. */
  before: Uint8Array
}
const knownEndings = new Map<number, Endings>()

/** A word's last sound depends on the next word, which isn't known yet, so all its variants are tried. */
export function endingsOf(sound: number, left: number, place: Place): Endings {
  const key = (sound * 64 + left) * 4 + place
  let endings = knownEndings.get(key)
  if (!endings) {
    const different = new Map<string, number>()
    endings = { chains: [], before: new Uint8Array(soundCount) }
    for (let next = 0; next < soundCount; next++) {
      const states = statesOf(variantOf(sound, left, next, place)).join()
      let form = different.get(states)
      if (form === undefined) {
        form = endings.chains.push(chainOf(sound, left, next, place)) - 1
        different.set(states, form)
      }
      endings.before[next] = form
    }
    knownEndings.set(key, endings)
  }
  return endings
}

// How the sounds look: typical looks for each sound in three views of 13 numbers, and how much each state likes them.

export const viewCount = 3
export const viewSize = 13
export const typicalCount = 128

function numbers(file: string, skipped: number): Float32Array {
  const bytes = read(`en-us/${file}`)
  const start = bytes.indexOf('endhdr\n') + 11 + skipped
  return new Float32Array(bytes.buffer.slice(bytes.byteOffset + start, bytes.byteOffset + bytes.length - 4))
}

export const centres = numbers('means', 28)
export const widths = numbers('variances', 28)
/** What a typical look is worth at its centre. */
export const heights = new Float32Array(soundCount * viewCount * typicalCount)
for (let i = 0; i < heights.length; i++) {
  for (let j = viewSize * i; j < viewSize * (i + 1); j++) {
    const width = 0.5 / Math.max(widths[j]!, 1e-4)
    widths[j] = width
    heights[i]! += 0.5 * Math.log(width / Math.PI)
  }
}
/** The logarithms of how likely it is to stay in a state or to go on. */
export const steps = numbers('transition_matrices', 16).map(chance => (chance > 0 ? Math.log(chance) : -1e9))
export const tastes = read('en-us/sendump').subarray(-viewCount * typicalCount * stateCount)
export const likings = Float64Array.from({ length: 256 }, (_, i) => Math.exp(-0.1024 * i))
