import { readFileSync } from 'node:fs'
import { createInterface } from 'node:readline/promises'
import './install.mjs'

// Chat with a character: `npm run talk isaura`. With a file, its lines are sent one after the other.
const [id = 'isaura', file] = process.argv.slice(2)
const { runnerImport } = await import('vite')
const { cast } = (await runnerImport('/service/cast/index.ts')).module
const { answer } = (await runnerImport('/service/chats/listening/answer.ts')).module
const voice = cast.find((/** @type {{ id: string }} */ character) => character.id === id)
if (!voice) throw new Error(`There is no character ${id}`)

const history = [{ byUser: false, text: voice.greeting }]
console.log(`${voice.name}: ${voice.greeting}`)

/** @param {string} said */
function say(said) {
  /** @type {string[]} */
  const texts = answer({ voice, userName: 'you', history, said })
  history.push({ byUser: true, text: said }, ...texts.map(text => ({ byUser: false, text })))
  for (const text of texts) console.log(`${voice.name}: ${text}`)
}

if (file) {
  for (const said of readFileSync(file, 'utf8').split('\n').filter(Boolean)) {
    console.log(`\n> ${said}`)
    say(said)
  }
} else {
  const terminal = createInterface({ input: process.stdin, output: process.stdout, prompt: '\n> ' })
  terminal.prompt()
  for await (const said of terminal) {
    if (said.trim()) say(said)
    terminal.prompt()
  }
}
