/**
 * Draws the examples of styles, outfits and films again, and those in the app's guide to selfies:
 * `node service/drawing/examples/make.mjs`, or only some of them: `node service/drawing/examples/make.mjs outfit-`
 */
import sharp from 'sharp'
import { runnerImport } from 'vite'

const { draw } = (await runnerImport('/service/drawing/draw.ts')).module
const { styles } = (await runnerImport('/service/drawing/styles.ts')).module
const { outfits } = (await runnerImport('/service/drawing/outfits.ts')).module
const { cast } = (await runnerImport('/service/cast/index.ts')).module
const { filmStyles } = (await runnerImport('/service/drawing/filmStyles.ts')).module
const [, , start = ''] = process.argv
const sexes = ['woman', 'man']

/**
 * @param {string} name
 * @param {string} seed
 * @param {object} traits
 * @param {{ left: number, top: number, width: number, height: number }} part
 * @param {number} width
 * @param {string} folder
 */
async function make(name, seed, traits, part, width, folder = 'service/drawing/examples') {
  if (!name.startsWith(start)) return
  for await (const { jpeg } of draw({ seed, traits, width: 375 }))
    if (jpeg) await sharp(jpeg).extract(part).resize(width).webp({ quality: 76 }).toFile(`${folder}/${name}.webp`)
}

const face = { left: 0, top: 70, width: 375, height: 375 }
const standing = { left: 45, top: 36, width: 285, height: 427 }
const photo = { left: 0, top: 20, width: 375, height: 500 }

for (const [id, { mood, scenes }] of Object.entries(styles))
  for (const sex of sexes)
    await make(`${id}-${sex}`, `style ${id}`, { sex, mood, scene: scenes[0], distance: 'medium' }, face, 240)

for (const [id, { sex: only, wears }] of Object.entries(outfits))
  for (const sex of sexes.filter(sex => !only || sex === only)) {
    const traits = {
      sex,
      expression: 'smile',
      hat: 'none',
      extras: [],
      photo: { pose: 'standing', scene: 'home', ...wears },
    }
    await make(`outfit-${id}-${sex}`, `outfit ${sex}`, traits, standing, 176)
  }

for (const [id, { photo: shown }] of Object.entries(filmStyles)) {
  const traits = {
    sex: 'woman',
    hair: { style: 'wavy', colour: 'chestnut' },
    hat: 'none',
    photo: { pose: 'calm', ...shown },
  }
  await make(`film-${id}`, 'film', traits, photo, 200)
}

/** What can be wished for in a selfie. */
const wishes = [
  { pose: 'selfie', scene: 'beach', expression: 'smile' },
  { pose: 'victory', scene: 'neon', expression: 'wink' },
  { pose: 'wave', scene: 'alps', weather: 'snow', wears: 'scarf', expression: 'laugh' },
]
const wide = { left: 0, top: 84, width: 375, height: 358 }

for (const [i, photo] of wishes.entries())
  for (const [sex, id] of Object.entries({ woman: 'beatriz', man: 'sione' })) {
    const { look } = cast.find((/** @type {{ id: string }} */ one) => one.id === id)
    await make(`selfie-${i + 1}-${sex}`, id, { ...look, photo }, wide, 375, 'public/guide')
  }
