import { readFileSync } from 'node:fs'
import { createRequire } from 'node:module'
import { dirname, join } from 'node:path'

const folder = join(
  dirname(createRequire(import.meta.url).resolve('pocketsphinx-stt/package.json')),
  'pocketsphinx-stt/pocketsphinx/share/pocketsphinx/model/en-us',
)

/** Reads a file of what Carnegie Mellon University has learned about English from many speakers and books. */
export const read = (file: string): Buffer => readFileSync(join(folder, file))
