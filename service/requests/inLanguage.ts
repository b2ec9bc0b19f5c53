import { readdirSync, readFileSync } from 'node:fs'
import { en } from '../../src/i18n/en'
import { saidBy } from '../../src/i18n/filled'
import { ownFile } from '../storage/ownFiles'

const folder = ownFile('../src/i18n/locales')

/**
 * Says a text where no app translates it: on pages for everybody, and in notices for closed apps. `language` may be what
 * a browser accepts. The texts are read each time, as that is rare.
 */
export function inLanguage(text: string, language: string): string {
  const file = fileOf(language)
  const texts = file ? JSON.parse(readFileSync(`${folder}/${file}`, 'utf8')) : {}
  return saidBy(english => {
    const [key] = Object.entries(en).find(([, text]) => text === english) ?? []
    return key ? (texts[key] ?? english) : undefined
  }, text)
}

function fileOf(language: string): string | undefined {
  const [tag, main] = /^(\w+)(?:-\w+)*/.exec(language) ?? []
  const files = readdirSync(folder)
  return (
    [`${tag}.json`, `${main}.json`].find(name => files.includes(name)) ??
    files.find(name => name.startsWith(`${main}-`))
  )
}
