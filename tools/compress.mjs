import { readdirSync } from 'node:fs'
import { readFile, writeFile } from 'node:fs/promises'
import { promisify } from 'node:util'
import { brotliCompress, gzip } from 'node:zlib'

/** @type {[ending: string, compress: (content: Buffer) => Promise<Buffer>][]} */
const ways = [
  ['br', promisify(brotliCompress)],
  ['gz', promisify(gzip)],
]

/**
 * Puts beside each file what a browser gets in its place. Fonts and pictures are compressed by themselves.
 * @param {string} folder
 */
export async function compress(folder) {
  const files = readdirSync(folder, { recursive: true, encoding: 'utf8' })
  await Promise.all(
    files
      .filter(file => /\.(html|js|css|json|svg|wasm|webmanifest)$/.test(file))
      .flatMap(file =>
        ways.map(async ([ending, smaller]) => {
          const path = `${folder}/${file}`
          await writeFile(`${path}.${ending}`, await smaller(await readFile(path)))
        }),
      ),
  )
}
