import { tidy } from '../../chats/listening/words/tidy'
import { isKnown, rankOf } from '../../chats/listening/words/vectors'
import { sortsOf, stem, wordsOf } from '../../chats/listening/words/words'
import { beginningOf, isIdle, translated } from './dictionary'

/** A word in a form that can be compared. */
export interface Term {
  /** Its rank in the word vectors, or -1 if it isn't there. */
  rank: number
  /** A hash of its stem. */
  root: number
  /** Its importance, from 0 to 1. */
  weight: number
}

/** Returns the words of a line. */
export function termsOf(line: string): Term[] {
  const text = line.replace(/^\[\w+\]/, '').trim()
  const { english, unknown } = isEnglish(text) ? englishIn(text) : translated(text)
  const terms = [
    ...english.map(word => term(rankOf(word), stem(word))),
    ...unknown.map(beginning => term(-1, beginning)),
    ...sensesIn(text, english).map(sense => ({ ...term(rankOf(sense), `about ${sense}`), weight: weightOfSense })),
  ]
  return [...new Map(terms.map(term => [term.root, term])).values()]
}

const weightOfSense = 0.15
const mostRoots = 2 ** 24

function term(place: number, letters: string): Term {
  const rank = Number.isFinite(place) ? place : -1
  let root = 0
  for (const letter of letters) root = (root * 31 + letter.codePointAt(0)!) % mostRoots
  return { rank, root, weight: rank < 0 ? 1 : 0.03 + rank / (rank + 400) }
}

function englishIn(text: string) {
  const words = wordsOf(tidy(text))
    .map(word => word.replace(/'s$/, ''))
    .filter(word => !isIdle(word))
  return { english: words.filter(isKnown), unknown: words.filter(word => !isKnown(word)).map(beginningOf) }
}

const german =
  /(?<!\p{L})(ich|und|ist|der|das|nicht|mein\p{L}*|ein|eine\p{L}?|wie|wo|wann|wer|habe|bin|zu|mit|für|auf|heißt|wir|wird|kein\p{L}*)(?!\p{L})/giu
const english = /\b(i|the|and|my|is|are|do|does|what|where|when|who|how|of|to|with|have|you|it|we)\b/gi
export const isEnglish = (text: string): boolean => {
  const count = (words: RegExp) => text.match(words)?.length ?? 0
  return /^[^\p{L}]*\p{Script=Latin}/u.test(text) && count(german) <= count(english)
}

/** Patterns for the kind of answer that a question asks for, or that a line gives. */
const signs: [RegExp, string][] = [
  [/\b(who|whose|whom|called|names?|named)\b/i, 'name'],
  [/(?<=\p{L} )(?!I\b)\p{Lu}\p{Ll}+/u, 'name'],
  [/\b(where|which (city|town|country|place))\b|\b(in|at|from|near|to) \p{Lu}/iu, 'place'],
  [/\b(when|what time|\d+(st|nd|rd|th)|(mon|tues|wednes|thurs|fri|satur|sun)day)\b/i, 'day'],
  [
    /\b(how (old|many|much|long|tall|far|often)|age)\b|\d|\b(two|three|four|five|six|seven|eight|nine|ten|twelve)\b/i,
    'number',
  ],
  [/\bfor a living\b|\bwhat (do|does|did) [\w ]+ do\b/i, 'job'],
]

const sensesIn = (text: string, words: string[]): string[] => [
  ...new Set([
    ...signs.filter(([sign]) => sign.test(text)).map(([, sense]) => sense),
    ...words.flatMap(word => [word, ...sortsOf(word)]).filter(w => sorts.has(w)),
  ]),
]
const sorts = new Set(
  'name place day number age time job profession food fruit herb drink colour sport game vehicle instrument animal pet language city country illness body subject weather plant season clothes'.split(
    ' ',
  ),
)
