import { pattern } from '../words/pattern'
import { isRelated, isSomebody, isTrait, isVerb } from './traits'

/** What a phrase says: one of their traits, something about their looks, something that they do, or anything else. */
type Said = { trait: string } | { look: string } | { deed: string } | { facts: string[] }

/**
 * What a description says without whole sentences: "cold, 24, street racer, grey eyes, hates liars". Its verbs don't agree with
 * "I" yet. Below a heading such as "Appearance", more can be understood.
 */
export function inPhrases(text: string, heading?: 'traits' | 'looks'): string[] {
  const [traits, looks, told]: [string[], string[], string[]] = [[], [], []]
  const phrases = text
    .split(/ *(?:[,;/]|\.(?= |$)) */)
    .map(part => part.replace(/^(?:and|but|also) |[.! ]+$/gi, '').trim())
    .filter(Boolean)
  let goesOn = false
  for (const phrase of phrases) {
    // "Loves rain, her car and coffee" goes on.
    const said: Said | undefined =
      goesOn && /^(?:my|the|an?|you)\b/i.test(phrase) ? undefined : saidIn(phrase, heading, phrases.length === 1)
    if (!said && goesOn) told.push(`${told.pop()}, ${phrase}`)
    else goesOn = !!said && 'deed' in said
    if (!said) continue
    if ('trait' in said) traits.push(said.trait)
    else if ('look' in said) looks.push(said.look)
    else told.push(...('deed' in said ? [said.deed] : said.facts))
  }
  return [
    ...(traits.length ? [`I'm ${listed(traits)}`] : []),
    ...told,
    ...(looks.length ? [`I have ${listed(looks)}`] : []),
  ]
}

function saidIn(phrase: string, heading?: string, isAlone?: boolean): Said | undefined {
  const bare = phrase.replace(withAdverbs, '').toLowerCase()
  const words = bare.split(' ')
  const [, relative, name] = /^(?:my|your) (\p{Ll}+(?: \p{Ll}+)?) (\p{Lu}\p{L}+)$/u.exec(phrase) ?? []
  if (name) return { facts: [`My ${relative} is called ${name}`] }
  if (/^\d'\d+"?$|^\d+ ?cm$/.test(phrase)) return { facts: [`I'm ${phrase.replace('"', '')} tall`] }
  const [, age, who = ''] = /^(?:aged? )?(\d{1,5})(?:[ -]years?[ -]old)? ?(.*)$/i.exec(phrase) ?? []
  if (age && (!who || isSomebody(headOf(who))))
    return { facts: [`I'm ${age} years old`, ...(who ? [`I'm ${withArticle(who)}`] : [])] }
  if (isDeed(words[0]!) || habits.test(phrase)) return { deed: `I ${lower(phrase)}` }
  if (features.test(bare)) return { look: isMany.test(phrase) ? lower(phrase) : withArticle(phrase) }
  if (isTrait(words[0]!) && (words.length === 1 || complements.test(words[1]!) || isTrait(words.at(-1)!)))
    return { trait: lower(phrase) }
  if (/^(?:one|two|three|four|five|six|\d) /.test(bare) && isSomebody(headOf(bare)))
    return { facts: [`I have ${bare}`] }
  if (isSomebody(headOf(bare)) || (isAlone && /^an? /.test(bare)))
    return { facts: [`I'm ${bare === phrase.toLowerCase() ? withArticle(phrase) : lower(phrase)}`] }
  if (heading === 'looks') return { look: isMany.test(phrase) ? lower(phrase) : withArticle(phrase) }
  return heading === 'traits' && words.length === 1 ? { trait: lower(phrase) } : undefined
}

const withAdverbs =
  /^(?:(?:\w+ly|very|so|too|a bit|a little|kind of|kinda|quite|always|still|also|often|never|not|super|just|sometimes|deep down|inside|both|most|more) )+/i
const features = pattern()`
  \b(?:
    hair|eyes?|tattoos?|scars?|skin|freckles|beard|moustache|mustache|horns?|wings?|tail|piercings?|ears|fangs|
    dimples|muscles|abs|claws|braids|ponytail|curls|bangs|smile|voice|accent|face|lips|legs|heart|side|issues
  )$
`
/** "Black hair" needs no article. */
const isMany = /^(?:an?|the|my|two|no|some) |(?:hair|skin|[^s]s)(?: |$)/i
/** "Afraid of gulls", "soft for you" */
const complements = /^(?:of|to|for|with|at|in|about|by|on|and|but|when|around|towards?|from|like)$/
/** Whether a phrase that begins with this word tells what somebody does. */
export const isDeed = (word: string): boolean => isVerb(word) || starts.test(word)
const starts = pattern()`
  ^(?:
    is|has|can|will|would|could|does|doesn't|was|can't|cannot|won't|isn't|hasn't|had|grew|met|born|lost|left|
    learned|learnt|moved|got|went|died|quit|fell|ran|came|cheated|stole|turned|dropped|joined|escaped|failed|used|
    love|like|hate|enjoy|live|work
  )$
`

/** "Always borrows your clothes" */
const habits = /^(?:always|never|often|usually|sometimes|rarely) \w+[^s]s\b/i

/** "Always late" */
export const isTraitOnly = (phrase: string): boolean => isTrait(phrase.replace(withAdverbs, '').toLowerCase())

/** The noun that says who somebody is: "barista" in "cute barista who likes you". */
const headOf = (phrase: string): string => nameOf(phrase).split(' ').at(-1)!.toLowerCase()
const nameOf = (phrase: string): string =>
  phrase.replace(/ (?:who|that|with|from|of|in|at|and|for|on|but|about|to|by|after|over|under|like|as|since)\b.*/i, '')

/** "Night baker" becomes "a night baker", and "Best friend" "your best friend". */
export function withArticle(noun: string): string {
  if (/^my /i.test(noun)) return `your ${noun.slice(3)}`
  if (/^(?:an?|the|your) /i.test(noun)) return lower(noun)
  if (isRelated(nameOf(noun))) return `your ${lower(noun)}`
  return `${isOnly.test(noun) ? 'the' : /^(?:[aeio]|u(?!ni|se))/i.test(noun) ? 'an' : 'a'} ${lower(noun)}`
}
const isOnly =
  /^(?:main|lead|best|first|last) |^(?:king|queen|god|goddess|lord|lady|leader|head|captain|ruler|owner|heir|alpha|guardian|ceo|president|mayor|sheriff) of /i

export const lower = (text: string): string => text.replace(/^\p{Lu}(?=\p{Ll}| )/u, letter => letter.toLowerCase())

/** "A", "A and B", "A, B and C". */
export const listed = (items: string[], and = 'and'): string =>
  items.length < 2 ? items.join('') : `${items.slice(0, -1).join(', ')} ${and} ${items.at(-1)}`
