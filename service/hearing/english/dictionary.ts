import { read } from './files'
import { commonness, idOf } from './language'
import { chainOf, Place, silence, soundNamed } from './sounds'

/** How much language counts compared to sound. */
export const languageWeight = 8.5
const mostWords = 20_000

/** A sound in a word. Words that begin alike share their first nodes. */
export interface Node {
  index: number
  sound: number
  /** The sounds before and after it in the word, or -1. */
  left: number
  right: number
  /** The word that ends here, or -1. */
  word: number
  /** The commonness of the best word that can still follow. */
  hope: number
  /** The most promising ones come first. */
  next: Node[]
  /** -1 if it depends on the neighbouring words. */
  chain: number
}

/** The first node is silence. */
export const nodes: Node[] = [
  { index: 0, sound: silence, left: silence, right: silence, word: -1, hope: 0, next: [], chain: -1 },
]
/** The beginnings of all words. */
export const beginnings: Node[] = []

const spoken = read('cmudict-en-us.dict')
  .toString('latin1')
  .trim()
  .split('\n')
  .flatMap(line => {
    const [word = '', ...sounds] = line.split(' ')
    const id = idOf(word.replace(/\(\d+\)$/, ''))
    return id === undefined ? [] : [{ id, sounds: sounds.map(soundNamed) }]
  })
const leastCommon = Float32Array.from(new Set(spoken.map(({ id }) => id)), commonness)
  .sort()
  .at(-mostWords)!

const byPath = new Map<string, Node>()
for (const { id, sounds } of spoken) {
  if (commonness(id) < leastCommon) continue
  let path = ''
  let parent: Node | undefined
  for (const [i, sound] of sounds.entries()) {
    const right = sounds[i + 1] ?? -1
    path += right < 0 ? `${sound}=${id}` : `${sound},${right},`
    let node = byPath.get(path)
    if (!node) {
      const word = right < 0 ? id : -1
      node = { index: nodes.length, sound, left: sounds[i - 1] ?? -1, right, word, hope: -1e9, next: [], chain: -1 }
      nodes.push(node)
      byPath.set(path, node)
      const siblings = parent?.next ?? beginnings
      siblings.push(node)
    }
    node.hope = Math.max(node.hope, languageWeight * 1e-4 * commonness(id))
    parent = node
  }
}
byPath.clear()
for (const siblings of [beginnings, ...nodes.map(({ next }) => next)]) siblings.sort((a, b) => b.hope - a.hope)
for (const node of nodes)
  if (node.left >= 0 && node.right >= 0) node.chain = chainOf(node.sound, node.left, node.right, Place.inside)
