import type { Part } from '../meaning/understand'
import { saidBack } from '../words/sentences'
import { upper } from '../words/tidy'
import { isRare } from '../words/vectors'
import { isName, plain, sortsOf } from '../words/words'

/** Words that hold so much of the answer together are all of it. */
const enough = 0.6
/** Neighbours with so much of it belong to the answer, too. */
const little = 0.04

const number =
  /^(\d\S*|one|two|three|four|five|six|seven|eight|nine|ten|eleven|twelve|\w+teen|(twen|thir|for|fif|six|seven|eigh|nine)ty)$/
const day =
  /^((mon|tues|wednes|thurs|fri|satur|sun)days?|january|february|march|april|may|june|july|august|september|october|november|december|today|tonight|tomorrow|yesterday|christmas|easter)$/
const wantsPlace = /\b(when|where|day|date|time|month|year|city|town|country|place|village|street)\b/
/** "What did I drop?" wants a thing, "Why?" and "What happened?" want the whole story. */
const wantsThing =
  /^(?!.*\b(why|how come|what (happened|happens|did i do|did \w+ do|was i doing))\b).*\b(what|whats|which|who|whos|whose|where|when|how (many|much|old|long|often|far|big)|name|called)\b/
const wantsName = /\b(who|whos|name|called)\b/
/** Things begin with one of these, with at most two words in between. */
const beginning = /^(an?|the|my|our|his|her|their|some|both|this|that)$/
const farthest = 3
/** These need the thing that follows: "the right eye". */
const describes =
  /^(\w+ing|left|right|upper|lower|front|back|first|second|last|next|new|old|big|small|little|red|blue|green|yellow|black|white|brown|pink|orange|purple|grey)$/
/** These never stand within the name of a thing. */
const between =
  /^(i|you|he|she|it|we|they|me|him|us|them|and|or|but|so|if|is|are|was|were|am|be|been|has|have|had|do|does|did|can|will|would|of|in|on|at|by|to|for|from|with|about|into|not|no|there|who|which|when|where|because|then|just|only|also)$/

/** Answers with a name, a thing, a day or a number, if one was asked for: "Tuesday" instead of "You see the dentist on Tuesday". */
export function briefly(question: string, message: string, parts: Part[]): string | undefined {
  const asked = plain(question)
  const words = [...message.matchAll(/\S+/g)].map(({ 0: text, index }) => ({ text, at: index, weight: 0 }))
  const all = parts.reduce((sum, { weight }) => sum + weight, 0)
  // Parts begin at the space before them.
  for (const { at, weight } of parts) {
    const word = words.findLast(word => word.at <= at + 1)
    if (word) word.weight += weight / all
  }
  const best = words.reduce((best, { weight }, i) => (weight > words[best]!.weight ? i : best), 0)
  const isApart = (at: number) => /[,.;:!?)]$/.test(words[at]?.text ?? '.')
  const wordAt = (at: number) => (words[at]?.text ?? '').toLowerCase().replace(/^\W+|\W+$/g, '')
  let [start, end] = [best, best + 1]
  while (!isApart(start - 1) && words[start - 1]!.weight > little) start--
  while (end < words.length && !isApart(end - 1) && words[end]!.weight > little) end++
  const weight = words.slice(start, end).reduce((sum, { weight }) => sum + weight, 0)
  const isCount = number.test(wordAt(best)) || day.test(wordAt(best))
  const isExact =
    isCount ||
    words
      .slice(start, end)
      .some(
        ({ text }, i) => isName(wordAt(start + i)) || (best > 0 && !isApart(best - 1) && /^(?!I\b)\p{Lu}/u.test(text)),
      )
  if (weight < enough || !(isExact || wantsThing.test(asked))) return undefined
  while (start < end - 1 && between.test(wordAt(start))) start++
  while (end > start + 1 && between.test(wordAt(end - 1))) end--
  const starts = (at: number) => beginning.test(wordAt(at))
  let from = start
  while (start - from < farthest && !starts(from) && !isApart(from - 1) && !between.test(wordAt(from - 1))) from--
  if (starts(from) && !isCount) start = from
  // "Her crosswords and the wrong glasses" are two things, and who knows which is meant.
  if (!isApart(end - 1) && wordAt(end) === 'and') return undefined
  if (!isExact && start === end - 1 && !isThing(wordAt(start))) return undefined
  // "Don't eat the broken ones" must not become "the broken ones".
  const clause = message
    .slice(0, words[start]!.at)
    .split(/[.,;:!?]\s/)
    .at(-1)!
  if (/\b(not|never|no longer|without|can't|cannot|\w+n't)\b/i.test(clause.replaceAll('’', "'"))) return undefined
  const [before] =
    /(?:\b(?:on|in|at|by|until|till|since|from|to|near) )?(?:the )?$/i.exec(message.slice(0, words[start]!.at)) ?? []
  if (describes.test(wordAt(end - 1)) && !isApart(end - 1) && isThing(wordAt(end))) end++
  const answer = words.slice(start, end).map(({ text }) => text)
  // Who types "wyatt" still means somebody, but a door is nobody.
  if (wantsName.test(asked) && answer.length === 1)
    return isExact || isRare(wordAt(start)) || sortsOf(wordAt(start)).some(sort => /person|relative|animal/.test(sort))
      ? upper(answer[0]!.replace(/\W+$/u, ''))
      : undefined
  return saidBack(`${wantsPlace.test(asked) ? before : ''}${answer.join(' ')}`.replace(/[\s,.;:!?)]+$/, ''))
}

/** A word by itself, if it is none that needs others. */
const isThing = (word: string) => word.length > 2 && !between.test(word) && !/(ing|ed|ly)$/.test(word)
