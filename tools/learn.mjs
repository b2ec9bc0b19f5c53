import { spawnSync } from 'node:child_process'
import { mkdirSync, writeFileSync } from 'node:fs'
import './install.mjs'

// After the catalogue or the characters have changed much, the network learns again what people mean. This takes half an
// hour, or the minutes that are given, and needs Python with PyTorch. With 0, only new wordings are understood in advance.
const [minutes = '30'] = process.argv.slice(2)
const { runnerImport } = await import('vite')
const load = async (/** @type {string} */ name) => (await runnerImport(`/service/${name}.ts`)).module

if (Number(minutes)) {
  const file = 'node_modules/.cache/lessons.json'
  mkdirSync('node_modules/.cache', { recursive: true })
  writeFileSync(file, JSON.stringify((await load('chats/listening/meaning/lessons')).lessons()))
  // Without these, most of the time goes into getting memory and giving it back.
  const much = String(2 ** 33)
  const env = { ...process.env, MALLOC_ARENA_MAX: '1', MALLOC_MMAP_THRESHOLD_: much, MALLOC_TRIM_THRESHOLD_: much }
  const { status } = spawnSync('python3', ['service/chats/listening/meaning/learn.py', file, minutes], {
    env,
    stdio: 'inherit',
  })
  if (status !== 0) process.exit(1)
}
const { cast } = await load('cast/index')
const { life } = await load('cast/anybody')
const { wordingsIn } = await load('chats/listening/Knowledge')
const { keep } = await load('chats/listening/meaning/wordings')
/** @type {import('../service/cast/character').Known[]} */
const entries = [
  ...life,
  ...cast.flatMap((/** @type {import('../service/cast/character').Character} */ one) => [
    ...one.knows,
    ...one.toGreeting,
  ]),
]
keep(entries.flatMap(({ said }) => wordingsIn(said)))
