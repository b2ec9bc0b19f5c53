import { createHash } from 'node:crypto'
import { existsSync, mkdirSync, readdirSync, readFileSync, renameSync, writeFileSync } from 'node:fs'
import { Classifier, type Learnt } from './Classifier'
import { learn } from './learn'

const sources = ['catalogue', 'hearing', 'words'].map(name => `service/chats/listening/${name}`)
const folder = 'node_modules/.cache'
const file = `${folder}/listening.bin`
/** Weights are stored in one byte each. */
const steps = 127

function read(key: string): Learnt | undefined {
  if (!existsSync(file)) return undefined
  const bytes = readFileSync(file)
  const end = bytes.indexOf('\n')
  const { madeOf, ...learnt } = JSON.parse(bytes.toString('utf8', 0, end))
  return madeOf === key ? { ...learnt, weights: new Int8Array(bytes.buffer, bytes.byteOffset + end + 1) } : undefined
}

function keep(key: string, { weights, ...learnt }: Learnt) {
  let top = 0
  for (const weight of weights) top = Math.max(top, Math.abs(weight))
  const unit = top / steps
  const bytes = Int8Array.from(weights, weight => Math.round(weight / unit))
  mkdirSync(folder, { recursive: true })
  const fresh = `${file}-${process.pid}`
  writeFileSync(fresh, `${JSON.stringify({ ...learnt, unit, madeOf: key })}\n`)
  writeFileSync(fresh, bytes, { flag: 'a' })
  renameSync(fresh, file)
}

function keyOf(folders: string[]): string {
  const hash = createHash('sha256')
  for (const folder of folders)
    for (const name of readdirSync(folder).sort()) hash.update(name).update(readFileSync(`${folder}/${name}`))
  return hash.digest('hex')
}

/** Training takes some seconds, so the build does it in advance. It is repeated when a source has changed. */
function learnt(): Learnt {
  const key = keyOf(sources)
  const known = read(key)
  if (known) return known
  console.info('Learning how people talk ...')
  keep(key, learn())
  return read(key)!
}

export const classifier = new Classifier(learnt())
