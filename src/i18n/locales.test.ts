/*
 * Checks the translation files against the English texts, and which language a tag or a device
 * leads to. The faults of all files are gathered in one list, so a single run shows them together.
 */
import { readdirSync, readFileSync } from 'node:fs'
import { expect, test } from 'vitest'
import { readLocale } from '../platform/device'
import { en } from './en'
import { languageOfDevice, locales, resolveLocale } from './locales'

const folder = new URL('./locales/', import.meta.url)
/**
 * Sorted, as another language may need another order, but repeats count: `{b} of {a}` gives
 * `{a,{b`.
 */
const placeholders = (text: string) => (text.match(/\{+\w+(?=[:}])/g) ?? []).sort().join()
/**
 * A set, so a translation may repeat a name, but not drop or add one.
 */
const names = (text: string) => [...new Set(text.toLowerCase().match(/quorvel|quors/g))].sort().join()

// Some languages phrase these more briefly, without the app's name.
const mayLeaveNameOut = [
  'accountAlreadyConnected',
  'cloudBackupHint',
  'cloudBackupSpaceHint',
  'oneAccountNeeded',
  'updateForMoreFeatures',
]

/** Whole sentences, without the names in them. */
const isSentence = (text: string) =>
  (text.replace(/Quorvel|Quors?|\{[^}]*\}/g, '').match(/[a-z]{2,}/gi) ?? []).length > 2

test('every locale has all texts in its own words, which keep placeholders and names', () => {
  const files = readdirSync(folder)
  // English, first in `locales`, has no JSON file.
  expect(files.sort()).toEqual(
    locales
      .slice(1)
      .map(locale => `${locale}.json`)
      .sort(),
  )

  const wrong = files.flatMap(file => {
    const texts: Record<string, string> = JSON.parse(readFileSync(new URL(file, folder), 'utf8'))
    const missing = Object.keys(en).filter(key => !(key in texts))
    const faults = Object.entries(texts).flatMap(([key, text]) => {
      const english = (en as Record<string, string>)[key]
      // Unknown keys fail first, as `placeholders` can't take undefined.
      const right =
        english !== undefined &&
        !(text === english && isSentence(english)) &&
        text.trim() !== '' &&
        placeholders(text) === placeholders(english) &&
        (names(text) === names(english) || mayLeaveNameOut.includes(key))
      return right ? [] : [`${file} ${key}: ${text}`]
    })
    return [...missing.map(key => `${file} lacks ${key}`), ...faults]
  })
  expect(wrong).toEqual([])
})

// `ar-SA` takes `ar`, which sorts before `ar-EG`. `zh-Hans-CN` gets the only Chinese there is, and
// `DE` fails the lowercase pattern.
test.each([
  ['de', 'de'],
  ['pt-BR', 'pt'],
  ['ar-SA', 'ar'],
  ['ar_EG', 'ar-EG'],
  ['ar-Arab-EG', 'ar-EG'],
  ['zh', 'zh-Hant'],
  ['zh-Hans-CN', 'zh-Hant'],
  ['rw', 'en'],
  ['DE', 'en'],
  ['', 'en'],
])('%j is shown in %s', (tag, locale) => {
  expect(resolveLocale(tag)).toBe(locale)
})

// `ar-EG` loses its country here, unlike in `resolveLocale`.
test.each([
  ['pt-BR', 'pt'],
  ['iw-IL', 'he'],
  ['ar-EG', 'ar'],
  ['zh-TW', 'zh-Hant'],
  ['zh-CN', 'zh-Hans'],
  ['de-DE@posix', 'de'],
  ['C', 'en'],
  ['', 'en'],
])('a device set to %s speaks %s', (tag, language) => {
  expect(languageOfDevice(readLocale(tag))).toBe(language)
})
