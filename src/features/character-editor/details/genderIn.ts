import { currentLocale } from '../../../i18n'
import { Gender, type UserModel } from '../../../models'
import { english, otherWords, type Words } from './genderWords'

/**
 * The first gender that is told: of the picture, or else in the texts. Whoever is named later is mostly somebody else, as
 * in "she misses her father".
 */
export function genderIn({ career, shortBio, promptInfo }: UserModel, look: string): Gender {
  const texts = [look, career, promptInfo.description, shortBio].join('\n')
  const [language = ''] = currentLocale().split('-')
  const words = otherWords[language]
  if (!words) return toldIn(texts, english)
  // Pictures are also described in English.
  return toldIn(texts, words, !unspaced.includes(language)) || toldIn(look, english)
}

/** Nothing separates their words. */
const unspaced = ['ja', 'ko', 'zh']

function toldIn(text: string, [women, men]: Words, isSpaced = true): Gender {
  const words = `(?:(${women})|${men})`
  const found = new RegExp(isSpaced ? `(?<!\\p{L})${words}(?!\\p{L})` : words, 'iu').exec(text)
  if (!found) return Gender.unknown
  return found[1] ? Gender.female : Gender.male
}
