import { readdirSync } from 'node:fs'
import { readFile, writeFile } from 'node:fs/promises'
import { promisify } from 'node:util'
import { brotliCompress, gzip } from 'node:zlib'

/** @type {[ending: string, compress: (content: Buffer) => Promise<Buffer>][]} */
const ways = [
  ['br', promisify(brotliCompress)],
  ['gz', promisify(gzip)],
]

// Puts beside each file what a browser gets in its place. Fonts and pictures are compressed by themselves.
const [folder = ''] = process.argv.slice(2)
await Promise.all(
  readdirSync(folder, { recursive: true, encoding: 'utf8' })
    .filter(file => /\.(html|js|css|json|svg|wasm|webmanifest)$/.test(file))
    .flatMap(file =>
      ways.map(async ([ending, smaller]) => {
        const path = `${folder}/${file}`
        await writeFile(`${path}.${ending}`, await smaller(await readFile(path)))
      }),
    ),
)
