import { saysAny } from '../../src/common/saysAny'
import { en } from '../../src/i18n/en'
import { Refusal, Refused } from '../requests/envelope'

/** Words that are not allowed in profiles and characters. They match whole words in any case. */
export const forbiddenWords = ['underage', 'preteen', 'bestiality', 'incest', 'rape']

export const saysForbidden = (text: string) => saysAny(forbiddenWords, text)

export function refuseForbidden(...texts: string[]) {
  if (texts.some(saysForbidden)) throw new Refusal(Refused.forbiddenWord, en.textHasProhibitedWords)
}
