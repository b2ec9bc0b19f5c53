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
  const texts = textsIn(language)
  return saidBy(english => {
    const [key] = Object.entries(en).find(([, text]) => text === english) ?? []
    return key ? (texts[key] ?? english) : undefined
  }, text)
}

/**
 * What the app proposes is written in the user's language: words for a picture, or who somebody is. This says it in the
 * English that the service understands. The rest stays as the user wrote it.
 */
export function inEnglish(text: string, language: string): string {
  const english = new Map(Object.entries(textsIn(language)).map(([key, own]) => [own, en[key as keyof typeof en]]))
  const words = text.split(', ')
  const said: string[] = []
  // Some proposals have a comma of their own.
  for (let i = 0; i < words.length; i++) {
    const pair = english.get(words.slice(i, i + 2).join(', '))
    said.push(pair ?? english.get(words[i]!) ?? words[i]!)
    if (pair) i++
  }
  return said.join(', ')
}

function textsIn(language: string): Record<string, string> {
  const file = fileOf(language)
  return file ? JSON.parse(readFileSync(`${folder}/${file}`, 'utf8')) : {}
}

function fileOf(language: string): string | undefined {
  const [tag, main] = /^(\w+)(?:-\w+)*/.exec(language) ?? []
  const files = readdirSync(folder)
  return (
    [`${tag}.json`, `${main}.json`].find(name => files.includes(name)) ??
    files.find(name => name.startsWith(`${main}-`))
  )
}
