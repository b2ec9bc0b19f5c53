/*
 * Writes a film and a still picture for each requested style into `service/drawing/examples`.
 * `make` has `draw` picture the first actor, gives a worker thread from the built app either that
 * actor's traits or a joined picture of two, and saves what comes back. All styles share one
 * thread and run one after another.
 */
import './install.mjs'
import { writeFileSync } from 'node:fs'
import { join } from 'node:path'
import { built } from './build.mjs'

// Makes the little films that show what styles of films do: `node tools/filmStyles.mjs` for all of them, `node
// tools/filmStyles.mjs rain` for one.
const { default: sharp } = await import('sharp')
const { runnerImport } = await import('vite')
const { cast } = (await runnerImport('/service/cast/index.ts')).module
const { filmStyles } = (await runnerImport('/service/drawing/filmStyles.ts')).module
const { Thread } = (await runnerImport('/service/threads/Thread.ts')).module
const thread = new Thread(join(process.cwd(), await built(), 'threads/worker.js'))
const folder = 'service/drawing/examples'
const width = 216
/** Who plays in them. @type {Record<string, string[]>} */
const actors = {
  ...{ alive: ['isaura'], wave: ['nils'], back: ['rin'], pair: ['tamar', 'emre'], snow: ['lumi'], rain: ['odile'] },
  ...{ fireflies: ['remy'], petals: ['hoshino'], sparks: ['ngozi'], bubbles: ['marisol'] },
}

/** @param {string} id */
const lookOf = id => cast.find((/** @type {{ id: string }} */ one) => one.id === id).look

/**
 * @param {string} id
 * @param {object} photo
 */
async function draw(id, photo) {
  const traits = { ...lookOf(id), photo }
  // Drawn 432 pixels wide, twice the width of the films. Messages without a `jpeg` are passed
  // over, and the first one with it ends the loop.
  for await (const { jpeg } of thread.run('draw', { seed: id, traits, width: 2 * width })) if (jpeg) return sharp(jpeg)
  throw new Error(`Nothing was drawn: ${id}`)
}

/** @param {string} name */
async function make(name) {
  const { photo: change, drift, isPair } = filmStyles[name]
  const [first = '', second = ''] = actors[name] ?? []
  const photo = { pose: 'calm', ...change }
  const one = await draw(first, photo)
  const both = async () => {
    const input = await (await draw(second, photo)).toBuffer()
    return one
      .clone()
      .extend({ right: 2 * width })
      .composite([{ input, left: 2 * width, top: 0 }])
      .toBuffer()
  }
  // A pair goes in as a finished picture, 432 + 432 = 864 pixels wide, while a single actor goes
  // in as seed and traits. `both` works on a clone, so `one` keeps its own width for the still
  // below.
  const work = isPair
    ? thread.run('enliven', { picture: await both(), drift, isPair, width })
    : thread.run('animate', { seed: first, traits: { ...lookOf(first), photo }, width })
  for await (const { mp4 } of work) if (mp4) writeFileSync(`${folder}/film-${name}.mp4`, mp4)
  await one.resize(width).webp({ quality: 80 }).toFile(`${folder}/film-${name}.webp`)
  console.log(name)
}

const names = process.argv.slice(2)
for (const name of names.length ? names : Object.keys(filmStyles)) await make(name)
// Ends the process even if something, such as the thread, would keep it open.
process.exit()
