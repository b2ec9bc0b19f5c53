import { escaped } from './escaped'

/** Whether a text contains one of these as a whole word, in any script and case. */
export const saysAny = (words: readonly string[], text: string): boolean => wordsIn(words, text).next().done === false

/** Finds these words in a text. */
export function* wordsIn(words: readonly string[], text: string): Generator<{ start: number; end: number }> {
  const pattern = words.filter(word => word.trim() !== '').map(escaped)
  if (!pattern.length) return
  const found = text.matchAll(new RegExp(`(?<![\\p{L}\\p{N}])(${pattern.join('|')})(?![\\p{L}\\p{N}])`, 'giu'))
  for (const { 0: word, index } of found) yield { start: index, end: index + word.length }
}
