import { sortsOf } from '../../chats/listening/words/words'
import { carriers, colours, cuts, neverDrawn, undrawable, vocabulary } from './vocabulary'

/** How clearly something is said. What is clearer wins, or else what comes first. */
export const clarity = { likely: 1, said: 2, detailed: 3 } as const

export interface Wish {
  /** One of these. */
  values: string[]
  clarity: number
}

/** What is known about somebody's look. */
export interface Description {
  /** By trait, such as "hair.colour". */
  wishes: Map<string, Wish>
  /** Things that can't be drawn, such as "bicycle". */
  undrawn: string[]
  /** It is about more than one person or animal. */
  isOfSeveral: boolean
}

type Group = keyof typeof vocabulary
interface Phrase {
  words: string
  group: Group | null
  effects: [trait: string, wish: Wish][]
  /** A comma stands before it. */
  isNext?: boolean
}

/** Understands a description in everyday English. */
export function describe(text: string): Description {
  const phrases = phrasesIn(text)
  const wishes = new Map<string, Wish>()
  const undrawn = new Set<string>()
  let isOfSeveral = false
  const wish = (trait: string, { values, clarity }: Wish) => {
    const known = wishes.get(trait)
    if (known && trait === 'extras' && known.clarity <= clarity) known.values.push(...values)
    else if (!known || known.clarity < clarity) wishes.set(trait, { values: [...values], clarity })
  }

  /** From here on, the text is about what somebody has, and who is with them. */
  let isAside = false
  for (const [i, { words, group, effects, isNext }] of phrases.entries()) {
    // "A woman with braids, firefighter" is one person, and "a woman with a cat, a dog" isn't.
    if (isNext && !articles.has(words)) isAside = false
    if (relations.has(words) || (words === 'and' && articles.has(phrases[i + 1]?.words ?? ''))) isAside = true
    if (several.has(words)) isOfSeveral = true
    if (isDenied(phrases, i)) {
      for (const [trait] of effects)
        if (trait in absent) wishes.set(trait, { values: absent[trait]!, clarity: clarity.detailed })
      continue
    }
    if (group === 'people' && isAside && !pronouns.has(words)) {
      isOfSeveral = true
      continue
    }
    if (group === 'traits' && !isOfPerson(phrases, i, isAside)) continue
    for (const [trait, wanted] of effects) wish(trait, wanted)
    for (const [trait, value] of detailsOf(phrases, i)) wish(trait, { values: [value], clarity: clarity.detailed })
    if (!group && !carrierOf(phrases[i]) && isThing(phrases, i)) undrawn.add(words)
  }
  return { wishes, undrawn: [...undrawn], isOfSeveral }
}

/** The words of a text, in order, and whether they say how something looks. */
export const wordsIn = (text: string): { words: string; isKnown: boolean }[] =>
  phrasesIn(text).map(phrase => ({
    words: phrase.words,
    isKnown: phrase.group !== null || carrierOf(phrase) !== undefined || looks.has(phrase.words),
  }))

const wordSet = (words: string) => new Set(words.split(' '))
const articles = wordSet('a an the his her their two three some')
const pronouns = wordSet('he his him she her')
const relations = wordSet(
  'with holding riding feeding hugging beside near behind petting carrying playing kissing walking driving chasing next watching training fighting',
)
const several = wordSet('two three four several couple twins friends family group crowd together')
const negations = wordSet('no without not never')
/** Ends a look at the words before or after. */
const borders = wordSet('with in on at by of from wearing who and or but has is under over near')

/** What it means that something isn't there. */
const absent: Record<string, string[]> = { beard: ['none'], hat: ['none'], extras: [] }

const isDenied = (phrases: Phrase[], i: number): boolean =>
  [1, 2].some(back => negations.has(phrases[i - back]?.words ?? '') && (back === 1 || !phrases[i - 1]?.group))

/** "An old lighthouse" isn't about somebody's age. */
function isOfPerson(phrases: Phrase[], i: number, isAside: boolean): boolean {
  const next = phrases.slice(i + 1, i + 4).find(({ words, group }) => group !== 'traits' && !articles.has(words))
  if (next?.group === 'people') return true
  return !isAside && next?.group !== 'things' && next?.group !== 'places' && !carrierOf(next)
}

/** The longest phrases that the vocabulary has, and single words between them. */
const phrasesIn = (text: string): Phrase[] =>
  text.split(/[,;\n]/).flatMap((part, n) => {
    const [first, ...others] = phrasesOf(part)
    return first ? [{ ...first, isNext: n > 0 }, ...others] : []
  })

function phrasesOf(text: string): Phrase[] {
  const words = plain(text).split(' ').filter(Boolean)
  const phrases: Phrase[] = []
  for (let at = 0; at < words.length; ) {
    let size = Math.min(longestPhrase, words.length - at)
    while (size > 1 && !known.has(words.slice(at, at + size).join(' '))) size--
    const phrase = words.slice(at, at + size).join(' ')
    const found = known.get(phrase) ?? known.get(phrase.replace(/s$/, ''))
    phrases.push({ words: phrase, group: null, effects: [], ...(found ?? personIn(phrase)) })
    at += size
  }
  return phrases
}

/** Professions such as "businessman" tell the sex, even if nothing else is known about them. */
function personIn(word: string): Omit<Phrase, 'words'> | undefined {
  const sex = /(woman|girl|lady|maid)$/.test(word) ? 'woman' : /(?<!hu)(man|boy|guy)$/.test(word) ? 'man' : ''
  return sex ? { group: 'people', effects: [['sex', { values: [sex], clarity: clarity.said }]] } : undefined
}

const plain = (text: string): string =>
  text
    .toLowerCase()
    .replace(/['’]s\b/g, '')
    .replace(/['’]/g, '')
    .replace(/[^\p{L}\p{N}]+/gu, ' ')

const known = new Map<string, Omit<Phrase, 'words'>>()
for (const [group, lines] of Object.entries(vocabulary) as [Group, string][]) {
  for (const line of lines.trim().split('\n')) {
    const [phrases = '', traits = ''] = line.split(': ')
    const effects = traits.split(', ').map((trait): Phrase['effects'][number] => {
      const [, isLikely, name, values] = trait.match(/^(~?)(\S+) (.+)$/)!
      return [name!, { values: values!.split('|'), clarity: isLikely ? clarity.likely : clarity.said }]
    })
    for (const phrase of phrases.split(', ').map(plain)) {
      const before = known.get(phrase) ?? personIn(phrase)
      known.set(phrase, { group: before?.group ?? group, effects: [...(before?.effects ?? []), ...effects] })
    }
  }
}
const longestPhrase = Math.max(...[...known.keys()].map(phrase => phrase.split(' ').length))

type Carrier = keyof typeof colours | 'fur' | 'hat'

function carrierOf(phrase: Phrase | undefined): Carrier | undefined {
  if (!phrase) return undefined
  const last = phrase.words.split(' ').at(-1)!
  const named = Object.entries(carriers).find(([, words]) => words.split(' ').includes(last))
  if (named) return named[0] as Carrier
  const has = (trait: string) => phrase.effects.some(([name]) => name === trait)
  if (has('kind')) return 'fur'
  if (phrase.group !== 'things') return undefined
  return has('hat') ? 'hat' : has('wears') ? 'clothes' : undefined
}

const namesOf = Object.fromEntries(
  Object.entries(colours).map(([carrier, list]) => {
    const entries = list.split(/[|\n]/).filter(Boolean)
    const names = entries.flatMap(entry => {
      const [ours = '', others] = entry.trim().split(': ')
      return [ours, ...(others?.split(', ') ?? [])].map(colour => [colour, ours] as const)
    })
    return [carrier, new Map(names)]
  }),
) as Record<keyof typeof colours, Map<string, string>>
const colourNames: Record<Carrier, Map<string, string>> = { ...namesOf, fur: namesOf.clothes, hat: namesOf.clothes }

/** Colours, cuts and lengths */
const looks = new Set([
  ...Object.values(namesOf).flatMap(names => [...names.keys()].flatMap(name => name.split(' '))),
  ...Object.values(cuts).flatMap(names => names.split(' ')),
])

const colourTraits: Record<Carrier, string> = {
  hair: 'hair.colour',
  eyes: 'eyes',
  skin: 'skin',
  clothes: 'colour',
  fur: 'fur',
  hat: 'hatColour',
}

/** The colour and the shape of something, as in "long white beard" or "hair that is red". */
function detailsOf(phrases: Phrase[], i: number): [trait: string, value: string][] {
  const carrier = carrierOf(phrases[i])
  if (!carrier) return isInColour(phrases, i)
  const words = [...wordsBefore(phrases, i), phrases[i]!.words, ...wordsAfter(phrases, i)]
  const details: [string, string][] = []
  const colour = colourIn(words, carrier)
  if (colour) details.push([colourTraits[carrier], colour])
  const beard = phrases[i]!.effects.find(([trait]) => trait === 'beard')?.[1]
  if (carrier === 'hair') {
    for (const [cut, names] of Object.entries(cuts)) {
      if (!words.some(word => names.split(' ').includes(word))) continue
      if (!beard) details.push([`hair.${cut}`, cut])
      else if (beard.values.includes('full') && (cut === 'long' || cut === 'short')) details.push(['beard', cut])
    }
  }
  return details
}

/** "Dressed in black" */
function isInColour(phrases: Phrase[], i: number): [string, string][] {
  const colour = colourNames.clothes.get(phrases[i]!.words)
  const isWorn = ['in', 'wearing', 'all'].includes(phrases[i - 1]?.words ?? '')
  const next = phrases[i + 1]
  return colour && isWorn && (!next || borders.has(next.words)) ? [['colour', colour]] : []
}

function wordsBefore(phrases: Phrase[], i: number): string[] {
  const words = phrases[i]!.words.split(' ').slice(0, -1)
  for (let at = i - 1; at >= Math.max(0, i - 4); at--) {
    const phrase = phrases[at]!
    if (carrierOf(phrase) || (borders.has(phrase.words) && phrase.words !== 'and') || phrase.group === 'people') break
    words.unshift(...phrase.words.split(' '))
  }
  return words
}

function wordsAfter(phrases: Phrase[], i: number): string[] {
  if (!/^(is|are|was|were)$/.test(phrases[i + 1]?.words ?? '')) return []
  return phrases.slice(i + 2, i + 5).flatMap(({ words }) => words.split(' '))
}

/** The last colour counts, unless two words name one. */
function colourIn(words: string[], carrier: Carrier): string | undefined {
  const names = colourNames[carrier]
  for (let at = words.length - 1; at >= 0; at--) {
    const colour = names.get(`${words[at - 1]} ${words[at]}`) ?? names.get(words[at]!)
    if (colour) return colour
  }
  return undefined
}

const thingSorts = wordSet(
  'animal pet dog cat food dish fruit herb drink instrument vehicle car plane thing plant clothes game',
)

const undrawables = wordSet(undrawable)
const never = wordSet(neverDrawn)

/** Something that one would expect to see in the picture, such as "a red bicycle". */
const isThing = (phrases: Phrase[], i: number): boolean =>
  never.has(phrases[i]!.words) ||
  (phrases.slice(Math.max(0, i - 3), i).some(({ words }) => articles.has(words) || relations.has(words)) &&
    (undrawables.has(phrases[i]!.words) ||
      // "Riding" and "rides" are what somebody does.
      (!/ing$|^(ride|drive)s?$/.test(phrases[i]!.words) &&
        sortsOf(phrases[i]!.words).some(sort => thingSorts.has(sort)))))
