import { cached } from '../words/cached'
import { pattern } from '../words/pattern'
import { upper } from '../words/tidy'
import { weightOf } from '../words/vectors'
import { sortsOf } from '../words/words'

/** A thing must be informative: "the fridge", not "the side". */
const telling = 0.75

const adjective = pattern()`
  ^(
    old|new|young|little|big|small|large|long|short|first|last|second|next|best|favourite|favorite|whole|own|older|
    younger|elder|eldest|nice|good|great|bad|lovely|strange|weird|funny|sad|happy|quiet|loud|real|warm|cold|hot|
    dead|dear|poor|late|ex|red|blue|green|yellow|black|white|grey|brown|two|three|four|five|only|other|huge|tiny|
    broken|beautiful|clean|whole|exact|hard|leaky|longest|biggest|smallest|free|wet|full|tidy|extra|final|actual|
    same|clever|stupid|silly|moody|grand|\w{3,}(?:thern|stern|ful|ous|less|ible|ical|ish)
  )$
`
const vague = new Set(
  `
  lot bit few way day days time thing things kind sort while same only whole one most moment couple very really so
  more much something nothing anything everything mind life head point reason fact idea rest end best worst first
  last morning evening night week weekend month year years today god row back try word name place fan own now but
  again hey half part home work job wants ones joke story game question truth crush problem mood chance luck is
  was are to of be and in it eat ate eaten eating cook cooked drunk hungry tasty delicious
  `.split(/\s+/),
)
const sortOrder: Record<string, string> = {
  person: 'person relative family sibling partner child',
  food: 'food drink fruit herb',
  animal: 'animal',
  event: 'event exam',
  job: 'job',
  music: 'instrument',
  sport: 'sport team',
  game: 'game',
  plant: 'plant',
  weather: 'weather',
  story: 'story book',
  machine: 'vehicle plane',
  place: 'place city country',
}

/** "My sister Anna", "a dog called Rex". */
const named = /(?<![\p{L}\d'-])([\p{L}\d'-]+)(?=,? (?:(?:is |was )?(?:called|named) )?(?!I\b)(\p{Lu}\p{L}+))/gu

export interface Thing {
  /** How to mention it to the user: "your little sister". */
  name: string
  sort: string
  weight: number
}

/** The thing or person that a clause is about, preferring those of a known sort. */
export const thingIn = cached((clause): Thing | undefined => {
  const words = clause.replaceAll('’', "'").match(/[\p{L}\d'-]+/gu) ?? []
  const names = new Map([...clause.matchAll(named)].reverse().map(([, word, name]) => [word, name]))
  const found: Thing[] = []
  for (let i = 0; i < words.length - 1; i++) {
    const article = words[i]!.toLowerCase()
    if (!/^(my|our|the|an?|his|her|their|this|two|three|four|five|\d)$/.test(article)) continue
    // "I am a nurse" doesn't mention another person.
    if (/^(am|as|become|became|i'm)$/i.test(words[i - 1] ?? '') || /\bI was$/i.test(words.slice(0, i).join(' ')))
      continue
    let end = i + 1
    while (end < words.length - 1 && adjective.test(words[end]!.toLowerCase())) end++
    const written = words[end]!.toLowerCase().replace(/'s$/, '')
    // "My sisters shoes" belong to one sister.
    const isOwner =
      /[^s]s$/.test(written) &&
      !/^(are|were|have|and|or|who|do|did|had|will|can|all|both|\w+ed|\w+ing)$/.test(words[end + 1] ?? 'are')
    const noun = isOwner && sortsOf(written).includes('relative') ? written.slice(0, -1) : written
    if (vague.has(noun) || adjective.test(noun) || noun.length < 3) continue
    const follows = words[end + 1]?.toLowerCase() ?? ''
    if (/^(day|morning|afternoon|evening|night|week|weekend|month|year|time|mood|way|idea)$/.test(follows)) continue
    const isCompound =
      /^(teacher|test|exam|interview|party|game|book|team|club|lesson|class|shop|station|practice|project|friend|job|trip|machine|player|house|room|bag|band|course|show|cake|tree)$/.test(
        follows,
      )
    const inLaw = /in law/i.test(words.slice(end + 1, end + 3).join(' ')) ? ['in law'] : []
    const isSomebody = /person|animal/.test(sortOf(sortsOf(noun)) ?? '')
    const name = [
      ...(isSomebody ? words.slice(i + 1, end) : []),
      noun,
      ...inLaw,
      ...(isCompound ? [follows] : []),
    ].join(' ')
    const sorts = sortsOf(isCompound ? follows : noun)
    const sort = sortOf(sorts)
    if (!sort && (weightOf(noun) < telling || sorts.includes('body') || sorts.includes('weekday'))) continue
    const called = names.get(words[end])
    const ownName = called && !sortsOf(called.toLowerCase()).includes('weekday') ? called : undefined
    const has =
      /^(an?|two|three|four|five|\d)$/.test(article) &&
      /^(have|had|got|adopted|own|bought|called)$/i.test(words[i - 1] ?? '')
    const owner = /my|our/.test(article) || has ? 'your' : /his|her|their/.test(article) ? article : 'the'
    // "A man" is too vague to ask about.
    if (sort === 'person' && owner === 'the' && !ownName) continue
    found.push({
      name: ownName && sort !== 'event' ? ownName : `${owner} ${name}`,
      sort: sort ?? 'thing',
      weight: (sort ? 2 : 0) + (owner === 'your' ? 1 : 0) + (sorts.length ? 1 : 0),
    })
  }
  return [...found, ...bare(words)].sort((a, b) => b.weight - a.weight)[0]
})

const sortOf = (sorts: string[]) =>
  Object.keys(sortOrder).find(key => sortOrder[key]!.split(' ').some(sort => sorts.includes(sort)))

/** These have names of their own. */
const festivals = /^(christmas|easter|halloween|ramadan|eid|diwali|hanukkah|thanksgiving|carnival)$/
/** Words that only name a sort. */
const sortNames = new Set(
  'animal animals pet pets food fruit plant plants flowers job jobs event music weather'.split(' '),
)

/** On a phone, people omit "my" and "the": "got a lift, onions in the back". */
const bare = (words: string[]): Thing[] =>
  words
    .map(word => word.toLowerCase())
    // After "he" stands a verb.
    .filter((_, i, all) => !/^(i|he|she|it|we|they|you|who|to|never|always)$/.test(all[i - 1] ?? ''))
    .filter(word => word.length > 2 && !vague.has(word) && !adjective.test(word) && !sortNames.has(word))
    .map(word => ({
      name: festivals.test(word) ? upper(word) : `the ${word}`,
      sort: sortOf(sortsOf(word)) ?? '',
      weight: 1.5,
    }))
    .filter(
      ({ name, sort }) =>
        /^(food|animal|event|job|plant|weather|music)$/.test(sort) && !/(?<!thanksgiv)ing$/.test(name),
    )
