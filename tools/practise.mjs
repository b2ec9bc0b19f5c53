import './install.mjs'

// Characters learn to remember from the talks in the catalogue. Then it tells how well they do in others.
const { runnerImport } = await import('vite')
const load = async (/** @type {string} */ name) =>
  (await runnerImport(`/service/chats/listening/memory/${name}.ts`)).module

const { keep } = await load('learnt')
keep((await load('practice')).practise())
const { right, mistaken } = (await load('practice')).examine()
const percent = (/** @type {number} */ share) => `${Math.round(100 * share)} %`
console.log(`Remembered ${percent(right)} of what was asked, and ${percent(mistaken)} of the time what was not.`)
