import { readdirSync } from 'node:fs'
import { readFile, writeFile } from 'node:fs/promises'
import { promisify } from 'node:util'
import { brotliCompress } from 'node:zlib'

// Puts beside each file what a browser gets in its place. Fonts and pictures are compressed by themselves.
const [folder = ''] = process.argv.slice(2)
await Promise.all(
  readdirSync(folder, { recursive: true, encoding: 'utf8' })
    .filter(file => /\.(html|js|css|json|svg|wasm|webmanifest)$/.test(file))
    .map(async file => {
      const path = `${folder}/${file}`
      await writeFile(`${path}.br`, await promisify(brotliCompress)(await readFile(path)))
    }),
)
