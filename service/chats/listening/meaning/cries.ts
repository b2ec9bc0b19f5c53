import { readFileSync } from 'node:fs'
import { lazily } from '../../../../src/common/lazily'
import { ownFile } from '../../../storage/ownFiles'
import { dotProduct } from './Network'

export const criesFile = ownFile('chats/listening/meaning/cries.bin')

/** For each thing that is looked for, a direction, from where on it counts, and how much. In the end, how sure one must be. */
const learnt = lazily(() => new Float32Array(new Uint8Array(readFileSync(criesFile)).buffer))

/** What a message means is like what people write who need help, in whatever words. `lessons/learnCries.ts` teaches it. */
export function isLikeCry(gist: Float32Array): boolean {
  const numbers = learnt()
  const size = gist.length
  let sureness = -numbers.at(-1)!
  for (let at = 0; at + size < numbers.length; at += size + 2) {
    const seen = dotProduct(gist, 0, numbers, at, size) + numbers[at + size]!
    if (seen > 0) sureness += seen * numbers[at + size + 1]!
  }
  return sureness > 0
}
