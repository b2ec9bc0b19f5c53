import { rankOf } from '../words/vectors'

/**
 * Words of which a text has at least one if it has this pattern, written as in `dangers.txt`. The rarest are best. An asterisk
 * stands for any end.
 */
export function needsOf(pattern: string, lists: Map<string, string>): string[] {
  const needs = partsOf(pattern, ' ')
    .filter(part => !part.startsWith('!'))
    .map(part => needsOfAny(part.replace(/^\^/, ''), lists))
    .filter(words => words.length)
  return needs.sort((a, b) => frequencyOf(a) - frequencyOf(b))[0] ?? []
}

/** What stands for one of several alternatives. Nothing if one of them has no word of its own. */
function needsOfAny(part: string, lists: Map<string, string>): string[] {
  const all = part.startsWith('(') ? part.slice(1, -1) : (lists.get(part) ?? part)
  const needs = partsOf(all, '|').map(way => {
    const words = partsOf(way, ' ').map(word =>
      lists.has(word) || word.startsWith('(') ? needsOfAny(word, lists) : wordOf(word),
    )
    return words.filter(words => words.length).sort((a, b) => frequencyOf(a) - frequencyOf(b))[0] ?? []
  })
  return needs.every(words => words.length) ? needs.flat() : []
}

/** "O'clock" is two words in a text. What isn't plain, such as "\d" or the name of a list with something after it, is none. */
const wordOf = (word: string): string[] =>
  /[A-Z]{3}/.test(word) ? [] : (/^[a-z\d]+(?:\*$|(?='|$))/.exec(word.toLowerCase()) ?? [])

const frequencyOf = (words: string[]): number =>
  words.reduce((sum, word) => sum + 1 / (rankOf(word.replace('*', '')) + 1), 0)

/** What stands between separators, but not within brackets. */
function partsOf(text: string, separator: string): string[] {
  const parts = ['']
  let depth = 0
  for (const letter of text) {
    if (letter === '(') depth++
    if (letter === ')') depth--
    if (letter === separator && !depth) parts.push('')
    else parts[parts.length - 1] += letter
  }
  return parts
}
