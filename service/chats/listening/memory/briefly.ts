import type { Part } from '../meaning/understand'
import { isName, plain } from '../words/words'

/** A part of a message that has so much of the answer is all of it. */
const surely = 0.75
/** Neighbours with so much of it belong to the answer, too. */
const little = 0.05

const number =
  /^(\d\S*|one|two|three|four|five|six|seven|eight|nine|ten|eleven|twelve|\w+teen|(twen|thir|for|fif|six|seven|eigh|nine)ty)$/
const day =
  /^((mon|tues|wednes|thurs|fri|satur|sun)days?|january|february|march|april|may|june|july|august|september|october|november|december|today|tonight|tomorrow|yesterday|christmas|easter)$/
const wantsPlace = /\b(when|where|day|date|time|month|year|city|town|country|place|village|street)\b/

/** Answers with a name, a day or a number, if that was asked for: "Tuesday" instead of "You see the dentist on Tuesday". */
export function briefly(question: string, message: string, parts: Part[]): string | undefined {
  const words = [...message.matchAll(/\S+/g)].map(({ 0: text, index }) => ({ text, at: index, weight: 0 }))
  const all = parts.reduce((sum, { weight }) => sum + weight, 0)
  // Parts begin at the space before them.
  for (const { at, weight } of parts) {
    const word = words.findLast(word => word.at <= at + 1)
    if (word) word.weight += weight / all
  }
  const best = words.reduce((best, { weight }, i) => (weight > words[best]!.weight ? i : best), 0)
  const isApart = (at: number) => /[,.;:!?)]$/.test(words[at]?.text ?? '.')
  let [start, end] = [best, best + 1]
  while (!isApart(start - 1) && words[start - 1]!.weight > little) start--
  while (end < words.length && !isApart(end - 1) && words[end]!.weight > little) end++
  const chosen = words.slice(start, end)
  const isExact = chosen.some(({ text }) => {
    const word = text.toLowerCase().replace(/\W+$/, '')
    return (
      isName(word) ||
      number.test(word) ||
      day.test(word) ||
      (best > 0 && !isApart(best - 1) && /^(?!I\b)\p{Lu}/u.test(text))
    )
  })
  if (!isExact || chosen.reduce((sum, { weight }) => sum + weight, 0) < surely) return undefined
  const [before] =
    /(?:\b(?:on|in|at|by|until|till|since|from|to|near) )?(?:the )?$/i.exec(message.slice(0, words[start]!.at)) ?? []
  return `${wantsPlace.test(plain(question)) ? before : ''}${chosen.map(({ text }) => text).join(' ')}`.replace(
    /[\s,.;:!?)]+$/,
    '',
  )
}
