import { sentencesIn } from '../../src/common/sentencesIn'
import { tidy, upper } from '../chats/listening/words/tidy'
import { sortsOf, wordsOf } from '../chats/listening/words/words'

const opening = /^(?:(?:no|nope|nah|oh|wait|sorry|oops|actually|haha)\b[ ,.!]*)+/i
/** "I said July", "not June, July", "the 14th". */
const onlyNew = /^(?:(?:I (?:said|meant|mean)|it is|not \S+|but|in|on|at|the)[ ,]+)*([\p{L}\d]+)$/iu
/** How much of a fact is repeated by whoever tells it anew. */
const shareRepeated = 0.6

/** "No, I said July" puts "My brother visits me in June" right. Returns nothing if something else is meant. */
export function putRight(fact: string, said: string): string | undefined {
  // Some only write "July*".
  for (const sentence of sentencesIn(said.replace(/^\*?(\w+)\*$|^\*(\w+)$/, 'no, $1$2'))) {
    const told = sentence.replace(opening, '').replace(/[.!]+$/, '')
    const text = tidy(told)
    if (!opening.test(sentence) && !/^I (said|meant|mean) /.test(text)) continue
    const [, right] = onlyNew.exec(text) ?? []
    const wrong = right ? fact.match(/[\p{L}\d]+/gu)?.filter(word => isAlike(word, right)) : []
    if (right && wrong?.length === 1) return fact.replace(wrong[0]!, right)
    const words = wordsOf(text)
    const known = wordsOf(tidy(fact))
    if (!right && known.filter(word => words.includes(word)).length >= shareRepeated * known.length) return upper(told)
  }
}

/** Two months, two numbers, two animals. */
const isAlike = (word: string, other: string): boolean =>
  word.toLowerCase() !== other.toLowerCase() && kindsOf(word).some(kind => kindsOf(other).includes(kind))

function kindsOf(word: string): string[] {
  if (/^(\d.*|one|two|three|four|five|six|seven|eight|nine|ten|twelve)$/i.test(word)) return ['number']
  return /^(march|may)$/i.test(word) ? ['weekday'] : sortsOf(word.toLowerCase())
}
