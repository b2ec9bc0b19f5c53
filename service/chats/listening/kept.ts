import { createHash } from 'node:crypto'
import { existsSync, mkdirSync, readdirSync, readFileSync, renameSync, statSync, writeFileSync } from 'node:fs'

const folder = 'node_modules/.cache'
/** The meanings of words never change, and take long to read. In bytes. */
const large = 1_000_000

/**
 * What takes seconds to learn is kept until one of its sources changes: folders of `service/chats/listening`. The build
 * learns it in advance.
 */
export function kept(name: string, sources: string[], learn: () => Buffer): Buffer {
  const file = `${folder}/${name}`
  const key = Buffer.from(keyOf(sources))
  const known = existsSync(file) ? readFileSync(file) : key.subarray(1)
  if (known.subarray(0, key.length).equals(key)) return known.subarray(key.length)
  console.info('Learning how people talk ...')
  const learnt = learn()
  mkdirSync(folder, { recursive: true })
  const fresh = `${file}-${process.pid}`
  writeFileSync(fresh, Buffer.concat([key, learnt]))
  renameSync(fresh, file)
  return learnt
}

function keyOf(sources: string[]): string {
  const hash = createHash('sha256')
  for (const source of sources.map(name => `service/chats/listening/${name}`))
    for (const name of readdirSync(source).sort()) {
      const { size } = statSync(`${source}/${name}`)
      hash.update(name).update(size > large ? String(size) : readFileSync(`${source}/${name}`))
    }
  return hash.digest('hex')
}
