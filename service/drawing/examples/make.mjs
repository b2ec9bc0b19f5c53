/** Draws the examples of all styles again: `node service/drawing/examples/make.mjs` */
import sharp from 'sharp'
import { runnerImport } from 'vite'

const { draw } = (await runnerImport('/service/drawing/draw.ts')).module
const { styles } = (await runnerImport('/service/drawing/styles.ts')).module
const size = 240

for (const [id, { mood, scenes }] of Object.entries(styles)) {
  for (const sex of ['woman', 'man']) {
    const job = { seed: `style ${id}`, traits: { sex, mood, scene: scenes[0], distance: 'medium' }, width: 375 }
    for await (const { jpeg } of draw(job)) {
      if (!jpeg) continue
      const face = sharp(jpeg).extract({ left: 0, top: 70, width: 375, height: 375 }).resize(size)
      await face.webp({ quality: 80 }).toFile(`service/drawing/examples/${id}-${sex}.webp`)
    }
  }
}
