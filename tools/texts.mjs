// node tools/texts.mjs de              lists what German lacks, by the page that shows it
// node tools/texts.mjs de more.json    adds translations ({"key": "text"}) to its file, unless something is wrong with them
// node tools/texts.mjs all more.json   the same for many languages ({"de": {"key": "text"}, ...}), or for none of them
// Texts from `src/i18n/en.ts` whose key is already in the language's file stay as they are; `--replace` changes them.
import { readdirSync, readFileSync, writeFileSync } from 'node:fs'
import { join } from 'node:path'
import { transformWithOxc } from 'vite'

const [language, file, option] = process.argv.slice(2)
const source = new URL('../src/i18n/en.ts', import.meta.url)
const { code } = await transformWithOxc(readFileSync(source, 'utf8'), source.pathname)
const { en } = await import(`data:text/javascript,${encodeURIComponent(code)}`)
/** @param {string | undefined} language */
const fileOf = language => new URL(`../src/i18n/locales/${language}.json`, import.meta.url)
/** @param {string | undefined} language */
const textsOf = language => JSON.parse(readFileSync(fileOf(language), 'utf8'))

if (file) {
  const texts = JSON.parse(readFileSync(file, 'utf8'))
  add(language === 'all' ? texts : { [String(language)]: texts })
} else list()

function list() {
  const places = whereUsed()
  const known = textsOf(language)
  const missing = Object.keys(en).filter(key => !(key in known))
  /** @param {string} key */
  const placeOf = key => places.get(key) ?? 'elsewhere'
  for (const place of [...new Set(missing.map(placeOf))].sort()) {
    console.log(`\n# ${place}`)
    for (const key of missing)
      if (placeOf(key) === place) console.log(`${JSON.stringify(key)}: ${JSON.stringify(en[key])}`)
  }
  console.log(`\n${missing.length} of ${Object.keys(en).length} are missing.`)
}

/** The first file that names each key. */
function whereUsed() {
  const places = new Map()
  const src = new URL('../src/', import.meta.url).pathname
  for (const name of readdirSync(src, { recursive: true, encoding: 'utf8' }).sort()) {
    if (!/(?<!\.test)\.tsx?$/.test(name) || name.startsWith('i18n/')) continue
    for (const [, key] of readFileSync(join(src, name), 'utf8').matchAll(/'(\w+)'/g))
      if (key && key in en && !places.has(key)) places.set(key, name)
  }
  return places
}

/** @param {Record<string, Record<string, string>>} news the texts of each language */
function add(news) {
  const faults = Object.entries(news).flatMap(([language, texts]) =>
    Object.entries(texts).flatMap(([key, text]) => {
      const fault = key in en ? faultOf(en[key], text) : 'no such text'
      return fault ? [`${language}, ${key}: ${fault}\n  ${JSON.stringify(en[key])}\n  ${JSON.stringify(text)}`] : []
    }),
  )
  if (faults.length) {
    console.error(`${faults.join('\n')}\nNothing was added.`)
    process.exit(1)
  }
  for (const [language, texts] of Object.entries(news)) {
    const known = textsOf(language)
    const all = option === '--replace' ? { ...known, ...texts } : { ...texts, ...known }
    // In the order of the English texts.
    const sorted = Object.fromEntries(Object.keys(en).flatMap(key => (key in all ? [[key, all[key]]] : [])))
    writeFileSync(fileOf(language), `${JSON.stringify(sorted, null, 2)}\n`)
    console.log(`${language}: ${Object.keys(sorted).length} of ${Object.keys(en).length} texts are there.`)
  }
}

/**
 * @param {string} english
 * @param {string} text
 */
function faultOf(english, text) {
  /** @param {string} text */
  const placeholders = text => (text.match(/\{+\w+(?=[:}])/g) ?? []).sort().join()
  /** @param {string} text */
  const names = text => [...new Set(text.match(/Quorvel|Quors/g))].sort().join()
  /** @param {string} text */
  const edges = text => `${/^\s/.test(text)}${/\s$/.test(text)}`
  if (typeof text !== 'string' || !text.trim()) return 'empty'
  if (placeholders(text) !== placeholders(english)) return 'other placeholders'
  if (names(text) !== names(english)) return 'other names'
  if (edges(text) !== edges(english)) return 'other blanks at its edges'
  if (text.includes('\n\n') !== english.includes('\n\n')) return 'other paragraphs'
}
