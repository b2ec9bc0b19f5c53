import { withArticle } from '../chats/listening/description/phrases'
import { isSomebody, isTrait, isVerb } from '../chats/listening/description/traits'
import { pattern } from '../chats/listening/words/pattern'
import { vocabulary } from '../drawing/words/vocabulary'
import { roles } from './ideas'
import { withCapitals } from './names'

/** Somebody as they were described for a picture. */
export interface Described {
  /** Who they are: "Elf queen". Empty if only their looks are told. */
  identity: string
  /** "Roland", if they are called that. */
  name: string
  /** Words for what they are like: "shy". */
  manner: string
  /** All that was said about them, as sentences about `{name}`. */
  told: string
}

const phrasesOf = (group: keyof typeof vocabulary) =>
  new Set(
    vocabulary[group]
      .trim()
      .split('\n')
      .flatMap(line => line.split(': ')[0]!.split(', ')),
  )
const [people, looks, things] = [phrasesOf('people'), phrasesOf('traits'), phrasesOf('things')]
const scenery = [phrasesOf('places'), phrasesOf('light')]

const wordsIn = (text: string) => text.toLowerCase().match(/[\p{L}\p{N}]+(?:['’-][\p{L}\p{N}]+)*/gu) ?? []

/** These say nothing about who somebody is. */
const anybody =
  /^(?:wo)?m[ae]n$|^(?:lady|gentleman|guy|girl|boy|male|female|person|somebody|someone|human|character|adult|dude|bloke|lad|mr|mrs|ms|miss|him|her|she|he)$/
/** What stands before a profession and isn't part of it. */
const beside = pattern()`
  ^(?:
    an?|the|my|your|his|her|their|our|this|is|as|very|really|so|and|or|of|years?|old|\d+|tall|short|hot|sexy|
    gorgeous|attractive|cute|lovely|black|white|red|blond|blonde|dark|light|anime|realistic|photo|portrait|picture|
    image|drawing|called|named|young|new
  )$
`
/** "Retired" is more than a matter of looks. */
const ofLife = new Set(['retired'])

const isRole = (word: string) =>
  !anybody.test(word) && (people.has(word) || roles.has(word) || isSomebody(word) || professions.test(word))
/** "Puppeteer" */
const professions = /\p{L}{3,}(?:eer|ist|ician|smith|wright|maker|keeper|master|monger|tamer)$/u

/** "Elf queen" in "a young elf queen with red hair". */
function roleIn(part: string): string {
  const words = wordsIn(mainPart(part))
  const isPhrase = (phrase: string[]) =>
    phrase.length > 1 && (roles.has(phrase.join(' ')) || people.has(phrase.join(' ')))
  const phraseTo = (i: number) => [3, 2].map(size => words.slice(Math.max(0, i + 1 - size), i + 1)).find(isPhrase)
  const end = words.findLastIndex((word, i) => isRole(word) || phraseTo(i))
  if (end < 0) return ''
  let start = end + 1 - (phraseTo(end)?.length ?? 1)
  while (start > 0 && isOfRole(words[start - 1]!)) start--
  const whole = words.slice(start, end + 1).join(' ')
  return whole.length <= longestIdentity ? whole : words[end]!
}
/** Of an identity. */
const longestIdentity = 30
const isOfRole = (word: string) => ofLife.has(word) || !(anybody.test(word) || beside.test(word) || looks.has(word))

/** Without what somebody has, wears or does. */
const mainPart = (part: string) =>
  part.split(
    / (?:with|in|at|by|on|near|from|under|behind|beside|of the|for|wearing|holding|riding|who|whose|that|which|named|called|standing|sitting|looking)\b/i,
  )[0]!

/** Tells who somebody is, by the description of a picture in everyday words. */
export function describedIn(look: string, pronoun = '{name}'): Described {
  const text = look
    .trim()
    .replace(/^(?:please )?(?:draw|make|create|generate|show)(?: me)? /i, '')
    .replace(/^(?:an? )?(?:picture|photo|portrait|image|drawing) of /i, '')
  const [, name = ''] = /\b(?:named|called) (\p{L}+)/iu.exec(text) ?? []
  const parts = partsIn(text)
    .map(part => withoutScenery(part.trim().replace(/^and /i, '')))
    .filter(Boolean)
  const identity = parts.map(roleIn).find(Boolean) ?? ''
  const isTold = /^(?:she|he|they)\b/i.test(text)
  const told = isTold ? text.replace(/^(?:she|he|they)\b/i, '{name}') : sentences(parts, pronoun)
  return {
    identity: withCapitals(upper(identity)),
    name: upper(name),
    manner: wordsIn(text).filter(isTrait).join(', '),
    told: withCapitals(finished(told.replace(/\bmy\b/gi, 'your').replace(/ (?:named|called) \p{L}+/iu, ''))),
  }
}

/** By commas, apart from those in "with tired, friendly eyes". */
function partsIn(text: string): string[] {
  const parts: string[] = []
  for (const part of text.split(/[,;\n]+|\.(?=\s|$)/)) {
    const before = parts.at(-1) ?? ''
    const [, adjective = ''] = /\b(?:with|has|in an?|wearing an?) (?:\S+ )?(\S+)$/i.exec(before) ?? []
    if (isAdjective(adjective.toLowerCase())) parts[parts.length - 1] = `${before},${part}`
    else parts.push(part)
  }
  return parts
}

const isAdjective = (word: string) =>
  isTrait(word) || looks.has(word) || /^(?:tired|big|small|long|short|round)$/.test(word)

const finished = (text: string) => text.replace(/[^.!?]$/, '$&.')

const upper = (text: string) => text.replace(/^./u, first => first.toUpperCase())

/** Where the picture shows somebody isn't part of them: "in front of a burning barn". */
function withoutScenery(part: string): string {
  const [, before = '', where = ''] =
    /^(.*?)\b((?:in front of|in|at|by|on|under|among|above|near|inside|outside|during) .*)$/i.exec(part) ?? []
  const words = wordsIn(where)
  const isScenery =
    /^in front of/i.test(where) ||
    words.some((word, i) => scenery.some(set => set.has(word) || set.has(words.slice(i, i + 2).join(' '))))
  return isScenery && !/\b(?:who|that)\b/i.test(before) ? before.trim() : part
}

/** "Shy, 25, freckles" becomes "{name} is shy and 25 years old. {name} has freckles." */
function sentences(parts: string[], pronoun: string): string {
  const said = {
    is: [] as string[],
    seems: [] as string[],
    has: [] as string[],
    wears: [] as string[],
    does: [] as string[],
  }
  for (const part of parts) {
    const [first = '', second = ''] = wordsIn(part)
    const main = wordsIn(mainPart(part))
    if (/^\d+$/.test(first)) said.seems.push(/^\d+$/.test(part) ? `${part} years old` : part)
    else if (/^(?:in|wearing|wears|dressed in)\b/i.test(part)) said.wears.push(part.replace(/^\S+(?: in)? /, ''))
    else if (/^with\b/i.test(part)) said.has.push(part.replace(/^\S+ /, ''))
    else if (main.some(word => anybody.test(word) || isRole(word))) said.is.push(withArticle(part))
    else if (isVerb(first) && second) said.does.push(part)
    else if (main.length < 3 && main.every(isAdjective)) said.seems.push(part)
    else said.has.push(ofMany.test(mainPart(part)) ? part : withArticle(part))
  }
  // In another language, the user's own words say it best.
  if (!said.is.length && !said.seems.length && !said.does.length && !parts.some(isEnglish))
    return upper(parts.join(', '))
  // Short ones first: "a nurse and a woman with braids".
  said.is.sort((a, b) => a.length - b.length)
  const told = [
    ...listed('is', said.is),
    ...listed('is', said.seems),
    ...listed('has', said.has),
    ...listed('wears', said.wears),
    ...said.does,
  ]
  return told.map((what, i) => `${i ? upper(pronoun) : '{name}'} ${what}.`).join(' ')
}

const isEnglish = (part: string) => wordsIn(part).some(word => things.has(word) || looks.has(word))

/** Nobody has "a freckles" or "a soot". */
const ofMany =
  /(?:s|hair|skin|soot|stubble|lipstick|make-?up|armou?r|jewell?ery|mud|blood|dirt|fur|ink|paint|flour|clothing|teeth)$/i

const listed = (verb: string, things: string[]): string[] =>
  things.length ? [`${verb} ${[things.slice(0, -1).join(', '), things.at(-1)].filter(Boolean).join(' and ')}`] : []
