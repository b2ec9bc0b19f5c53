const segmenter = new Intl.Segmenter(undefined, { granularity: 'word' })
const withoutSpaces =
  /^[\p{Script=Han}\p{Script=Hiragana}\p{Script=Katakana}\p{Script=Hangul}\p{Script=Thai}]{2}$|^\p{Script=Han}$/u

/**
 * What to look for to find the words of a text in any of their forms: the beginnings of the longer ones, and short words
 * of scripts in which they tell as much.
 */
export function termsIn(text: string): { phrases: string[]; shortOnes: string[] } {
  const words = [...segmenter.segment(text.toLowerCase())].filter(({ isWordLike }) => isWordLike)
  const terms = [...new Set(words.map(({ segment }) => beginningOf(segment)))]
  return {
    phrases: terms.filter(term => [...term].length >= 3),
    shortOnes: terms.filter(term => withoutSpaces.test(term)),
  }
}

const beginningOf = (word: string): string => {
  const letters = [...word]
  return letters.slice(0, Math.max(3, Math.floor(letters.length * 0.6))).join('')
}

/** How much of what is looked for a text has: from 0 to 1. */
export function shareFound(query: string, text: string): number {
  const { phrases, shortOnes } = termsIn(query)
  const terms = [...phrases, ...shortOnes]
  const small = text.toLowerCase()
  return terms.filter(term => small.includes(term)).length / Math.max(1, terms.length)
}
