import { readdirSync, readFileSync, writeFileSync } from 'node:fs'
import { basename, join } from 'node:path'
import sharp from 'sharp'

const icon = readFileSync('src/shell/icon.svg', 'utf8')
const mark = icon.replace(/<path fill="url\(#ground\)".*?>/, '')
export const ground = '#6161ff'
/** Phones show only its form. */
export const noticeIcon = 'notice'
const page = '#0a0a0a'

/**
 * Puts our icon and first screen in the place of those that every new project has in its folder of resources.
 *
 * @param {string} resources
 */
export async function drawIcons(resources) {
  const files = readdirSync(resources, { recursive: true, encoding: 'utf8' }).filter(file => file.endsWith('.png'))
  for (const file of files) {
    const path = join(resources, file)
    const { width = 0, height = 0 } = await sharp(path).metadata()
    const picture = await drawn(basename(file), width, height)
    if (picture) writeFileSync(path, picture)
  }
}

export const drawNoticeIcon = () => onCanvas(mark, 96, 96, 96)

/**
 * @param {string} name
 * @param {number} width
 * @param {number} height
 */
function drawn(name, width, height) {
  if (name.startsWith('splash')) return onCanvas(mark, Math.min(width, height) / 3, width, height, page)
  // Phones cut off a third of it, in whatever form they like.
  if (name === 'ic_launcher_foreground.png') return onCanvas(mark, width * 0.7, width, height)
  // Apple takes none that could be seen through.
  if (name.startsWith('AppIcon')) return sharp(Buffer.from(icon)).resize(width, height).removeAlpha().png().toBuffer()
  if (name === 'ic_launcher.png') return onCanvas(icon, width, width, height)
  if (name === 'ic_launcher_round.png') {
    const disc = `<svg width="${width}" height="${height}"><circle cx="50%" cy="50%" r="50%" /></svg>`
    return sharp(Buffer.from(icon))
      .resize(width, height)
      .composite([{ input: Buffer.from(disc), blend: 'dest-in' }])
      .png()
      .toBuffer()
  }
  return null
}

/**
 * @param {string} svg
 * @param {number} size
 * @param {number} width
 * @param {number} height
 */
async function onCanvas(svg, size, width, height, background = '#0000') {
  const input = await sharp(Buffer.from(svg)).resize(Math.round(size)).png().toBuffer()
  return sharp({ create: { width, height, channels: 4, background } })
    .composite([{ input }])
    .png()
    .toBuffer()
}
