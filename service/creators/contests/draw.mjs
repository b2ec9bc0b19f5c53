/*
 * Draws a picture of three figures before a scene for each contest described in a text file,
 * unless that picture exists. A block of the text gives a title, a scene with its mood, and the
 * looks of the figures. The background is rendered and cropped first, then the figures are scaled,
 * cut to fit and laid over it, those behind first.
 */
import { existsSync, readFileSync } from 'node:fs'
import sharp from 'sharp'
import { runnerImport } from 'vite'

// Draws the pictures of all contests that have none yet: `node service/creators/contests/draw.mjs`

/** @param {string} path */
const load = async path => (await runnerImport(path)).module
const { drawStanding } = await load('/service/drawing/drawStanding.ts')
const { paintScene, moods, sceneHues } = await load('/service/drawing/studio/scenes.ts')
const { describe } = await load('/service/drawing/words/describe.ts')
const { traitsFor } = await load('/service/drawing/words/traitsFor.ts')
const { subjectId } = await load('/service/creators/contests/subjects.ts')

const [width, height] = [720, 405]

/** Where each of the three stands, those behind first: from the left, from above, and how large. */
const places = [
  { x: -0.06, y: 0.1, size: 0.46, pose: 'pondering' },
  { x: 0.6, y: 0.1, size: 0.46, pose: 'resting' },
  { x: 0.23, y: 0.02, size: 0.54, pose: 'standing' },
]

for (const block of readFileSync('service/creators/contests/subjects.txt', 'utf8').trim().split('\n\n')) {
  const [title = '', ...lines] = block.split('\n')
  // The file is named by the function that also makes the subject's id, from which the service
  // builds the picture's path. A changed title therefore leads to a new picture.
  const file = `service/creators/contests/pictures/${subjectId(title)}.webp`
  if (existsSync(file)) continue
  const [scene = '', mood = ''] =
    lines
      .find(line => line.startsWith('scene: '))
      ?.slice(7)
      .split('; ') ?? []
  const looks = lines.filter(line => line.startsWith('look: ')).map(line => line.slice(6))
  const { back } = paintScene(scene, title, moods[mood] ?? sceneHues[scene][0])
  // The density enlarges the drawing while it is still made of vectors, by 720 / 375 = 1.92, so
  // that it doesn't blur as enlarged pixels would.
  const behind = await sharp(Buffer.from(back), { density: 72 * (width / 375) })
    .resize(width)
    .extract({ left: 0, top: Math.round(width * 0.18), width, height })
    .toBuffer()
  const people = []
  for (const [i, { size, pose, ...place }] of places.entries()) {
    const traits = { ...traitsFor(describe(looks[i]), 0), scene, distance: 'medium' }
    const figure = sharp(await drawStanding({ seed: `${title} ${looks[i]}`, traits, pose, width: 480 }))
    const large = await figure.resize(Math.round(width * size)).toBuffer({ resolveWithObject: true })
    const [x, y] = [Math.round(place.x * width), Math.round(place.y * height)]
    // What would stand left of the picture is cut off. The first figure is 331 pixels wide with x
    // at -43, so 43 are cut and the other 288 are placed at 0.
    const cut = Math.max(0, -x)
    const input = await sharp(large.data)
      .extract({
        left: cut,
        top: 0,
        width: Math.min(large.info.width - cut, width - Math.max(0, x)),
        height: Math.min(large.info.height, height - y),
      })
      .toBuffer()
    people.push({ input, left: Math.max(0, x), top: y })
  }
  await sharp(behind).composite(people).webp({ quality: 76 }).toFile(file)
  console.log(file)
}
