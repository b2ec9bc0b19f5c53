import { existsSync, mkdirSync, readdirSync, readFileSync } from 'node:fs'
import sharp from 'sharp'
import { runnerImport } from 'vite'
import { covers } from './covers.mjs'

// Draws the pictures of all stories that have none yet: `node service/stories/library/draw.mjs`
// The heading of each of the cast ends with their look.

/** @param {string} path */
const load = async path => (await runnerImport(path)).module
const { draw } = await load('/service/drawing/draw.ts')
const { drawStanding } = await load('/service/drawing/drawStanding.ts')
const { describe } = await load('/service/drawing/words/describe.ts')
const { traitsFor } = await load('/service/drawing/words/traitsFor.ts')

const library = 'service/stories/library'
const folder = 'service/stories/pictures'
mkdirSync(folder, { recursive: true })

const width = 540
const height = Math.round((width * 812) / 375)

/** @param {string} paint @param {Buffer} left @param {Buffer} right */
async function cover(paint, left, right) {
  const filters = `<defs><filter id="soft"><feGaussianBlur stdDeviation="3"/></filter><filter id="softer"><feGaussianBlur stdDeviation="12"/></filter></defs>`
  const foot = `<linearGradient id="foot" x2="0" y2="1"><stop offset="0.5" stop-opacity="0"/><stop offset="0.78" stop-opacity="0.92"/></linearGradient><rect width="375" height="812" fill="url(#foot)"/>`
  /** @param {string} content */
  const svg = content =>
    Buffer.from(
      `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 375 812">${filters}${content}</svg>`,
    )
  /** @param {Buffer} picture @param {number} x @param {number} y @param {number} size */
  const standing = async (picture, x, y, size) => {
    const whole = await sharp(picture)
      .resize(Math.round(width * size))
      .toBuffer({ resolveWithObject: true })
    const [cutLeft, cutTop] = [Math.max(0, -x), 0]
    const w = Math.min(whole.info.width - cutLeft, width - Math.max(0, x))
    const h = Math.min(whole.info.height, height - y)
    return {
      input: await sharp(whole.data).extract({ left: cutLeft, top: cutTop, width: w, height: h }).toBuffer(),
      left: Math.max(0, x),
      top: y,
    }
  }
  const behind = await sharp(svg(paint)).png().toBuffer()
  return sharp(behind)
    .composite([
      await standing(right, 112, 268, 1.1),
      await standing(left, -178, 330, 1.24),
      { input: svg(foot), left: 0, top: 0 },
    ])
    .webp({ quality: 76 })
    .toBuffer()
}

for (const file of readdirSync(library).filter(file => file.endsWith('.txt') && file !== 'worlds.txt')) {
  const id = file.slice(0, -'.txt'.length)
  const chosen = covers[id]
  if (!chosen || (process.argv[2] && process.argv[2] !== id)) continue
  const looks = new Map(
    [...readFileSync(`${library}/${file}`, 'utf8').matchAll(/^# cast ([^;]+); \d+; \w+; (.+)$/gm)].map(
      ([, name, look]) => [name, look],
    ),
  )
  /** @param {string} name */
  const traits = name => ({ ...traitsFor(describe(looks.get(name)), 0), scene: chosen.scene, distance: 'medium' })
  for (const name of looks.keys()) {
    const to = `${folder}/${id}-${name?.toLowerCase()}`
    if (existsSync(`${to}.webp`)) continue
    for await (const { jpeg } of draw({ seed: `${id} ${name}`, traits: traits(name ?? ''), width: 480 })) {
      if (!jpeg) continue
      await sharp(jpeg)
        .extract({ left: 0, top: 60, width: 480, height: 640 })
        .webp({ quality: 76 })
        .toFile(`${to}.webp`)
      await sharp(jpeg)
        .extract({ left: 60, top: 130, width: 360, height: 360 })
        .resize(200)
        .webp({ quality: 74 })
        .toFile(`${to}-face.webp`)
    }
  }
  if (existsSync(`${folder}/${id}.webp`)) continue
  /** @param {string} name @returns {Promise<Buffer>} */
  const standing = name => drawStanding({ seed: `${id} ${name}`, traits: traits(name), width })
  const [left, right] = chosen.people
  const picture = await cover(chosen.paint, await standing(left), await standing(right))
  await sharp(picture).toFile(`${folder}/${id}.webp`)
  await sharp(picture)
    .extract({ left: 30, top: 40, width: 480, height: 480 })
    .resize(200)
    .webp({ quality: 74 })
    .toFile(`${folder}/${id}-face.webp`)
  console.log(id)
}
