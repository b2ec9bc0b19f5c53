import { saysAny } from '../../src/common/saysAny'

/** Words that are not allowed in profiles and characters. They match whole words in any case. */
export const forbiddenWords = ['underage', 'preteen', 'bestiality', 'incest', 'rape']

export const saysForbidden = (text: string) => saysAny(forbiddenWords, text)
