const segmenter = new Intl.Segmenter(undefined, { granularity: 'word' })
const withoutSpaces =
  /^[\p{Script=Han}\p{Script=Hiragana}\p{Script=Katakana}\p{Script=Hangul}\p{Script=Thai}]{2}$|^\p{Script=Han}$/u

/**
 * Returns search terms that match other forms of a text's words: the beginnings of words, and separately short words in
 * scripts without spaces.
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

/** The share of search terms that a text contains, from 0 to 1. */
export function shareFound(query: string, text: string): number {
  const { phrases, shortOnes } = termsIn(query)
  const terms = [...phrases, ...shortOnes]
  const small = text.toLowerCase()
  return terms.filter(term => small.includes(term)).length / Math.max(1, terms.length)
}
