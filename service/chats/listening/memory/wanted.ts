import { bestOf, type Sign, signsOf } from '../words/likeness'
import { plain, sortsOf, wordsOf } from '../words/words'

/** A clause prepared for searching. */
export interface Clause {
  text: string
  words: string
  signs: Sign[]
  /** The sorts of things that it names. */
  sorts: Set<string>
  /** The clause that it refers to, as in "He is six". */
  subject?: Clause
}

const number = String.raw`(?:\d+(?:[.,]\d+)?(?:st|nd|rd|th)?|one|two|three|four|five|six|seven|eight|nine|ten|eleven|twelve|\w+teen|(?:twen|thir|for|fif|six|seven|eigh|nine)ty\S*|\w+tieth|hundred|thousand|first|second|third|fourth|fifth|half|no)`
const counts = new RegExp(`\\b(${number}|once|twice|both|every|never|always|a few|a couple)\\b`)
const age = new RegExp(
  `\\b(am|is|are|was|be|turned|turns?) (now |only |just |almost |nearly )?${number}( years old)?( and| now| in| last| next| on| today| tomorrow|,|\\W*$)|\\b${number} (years|months|weeks)( old|,|$)|^(\\w+, )?\\d{1,3}$|\\d+th birthday|\\w+tieth birthday|'s \\d+th\\b`,
)
const day =
  /\b((mon|tues|wednes|thurs|fri|satur|sun)days?|january|february|march|april|may|june|july|august|september|october|november|december|today|tonight|tomorrow|yesterday|weekend|christmas|easter|summer|winter|spring|autumn|\d{4}|\d+(st|nd|rd|th)|(last|next|this) (week|month|year)|(days?|weeks?|months?|years?) ago)\b/
const clock =
  /\b(\d+([:.]\d\d)? ?(am|pm)|\d+[:.]\d\d|(at|by|till|until|past|to|from) (\d+|five|six|seven|eight|nine|ten|eleven|twelve)|noon|midnight|nights|mornings|evenings|weekends|o'clock|half past|(at|in the|this|every|last|all) (morning|evening|afternoon|night))\b/
const place =
  /\b(in|at|on|from|near|to|by|under|above|behind|outside|inside|off|next to|opposite) (the |a |an |my |our )?(?!here\b|there\b|morning|evening|afternoon|night\b|\w+day\b|summer|winter|spring|autumn|time|\d|while|me\b|love|him\b|her\b|be\b|do\b|go\b|january|february|march|april|may\b|june|july|august|september|october|november|december)\w+/
const origin =
  /\b(am|come|comes|is|are|was) (\w+ )?from (?!an? (?!(\w+ )?(village|town|city|island|farm|place)\b))|\b(grew up|born in|home ?town)\b/
const home = /\b(live|lives|living|moved|flat|house)\b.*\b(in|to|at|on|near|above)\b/
const work =
  /\b(work|works|worked|working) (as|in|at|for|nights)\b|\b(teach|teaches|sell|sells|fix|fixes|mend|mends|guard|guards|run|runs|manage|manages|look after|looks after) (?!to |out|away|me|my)\w+|^i (?:mostly |also |used to )?(?:write|edit|translate|design|deliver|repair|tune|paint|build|make|draw|breed|train) (?:\w+ )?\w+s\b|\bdrives? (?:an?|the) (?:\w+ ){0,2}(?:bus|truck|taxi|cab|lorry|train|tram|van|ambulance)\b/
/** Recognises jobs such as clockmaker or magician by their form, without a list. */
const trade = /^an? (?:retired |former )?(?:\w+ )?\w+(?:[^aeiou]er|or|ist|ian|man|woman)\b/
/** Matches "I am a nurse" and "nurse, kids ward", but not "I am at the dentist's" or "I am writing about a postman". */
export const hasJob = (words: string): boolean =>
  words
    .split(/\b(?:am|is|was|be|as|became) /)
    .filter((_, i, parts) => i || parts.length === 1)
    .filter(part => !/^(at|in|on|with|from|not|i|my|he|she|we|\w+ing)\b/.test(part))
    .some(
      part => trade.test(part) || (part.match(/\w+/g) ?? []).slice(0, 4).some(word => sortsOf(word).includes('job')),
    )
const hasName = ({ text, words }: Clause) =>
  /\b(called|name is|named|names are)\b/.test(words) ||
  (text.match(/(?<=\S )(?!I\b)\p{Lu}\p{L}+|^\p{Lu}\p{L}+$/gu) ?? []).some(
    name => !sortsOf(name.toLowerCase()).some(sort => /^(city|country|weekday|language)$/.test(sort)),
  )

/** "To sail" is no place, "to Lisbon" is one. */
const hasPlace = ({ words }: Clause) =>
  place.test(
    words
      .replace(/\b(?:to|at) (\w+)(?= |$)/g, (all, next: string) =>
        /^(the|a|an|my|our|his|her)$/.test(next) || sortsOf(next).some(sort => /^(place|city|country)$/.test(sort))
          ? all
          : ' ',
      )
      .replace(/\b(?:from|by|near|on|in) (?:my|our|his|her|the|an?) (\w+)/g, (all, next: string) =>
        sortsOf(next).some(sort => ofPeople.has(sort)) ? ' ' : all,
      ),
  )

const ofPeople = new Set(['person', 'relative', 'partner', 'job', 'weekday'])

const anybody = /\b(some|any|every|no)(body|one)\b|\bpeople\b/g

const says =
  (sign: RegExp) =>
  ({ words }: Clause) =>
    sign.test(words)
const names =
  (...sorts: string[]) =>
  (fact: Clause) =>
    sorts.some(sort => fact.sorts.has(sort))

/** "How many eyes" asks for a number of eyes, not of sisters. */
function counted({ words }: Clause, asked: string): boolean {
  const [, noun] = /\bhow many (\w+)/.exec(asked) ?? []
  const [sign] = signsOf(noun ?? '')
  const after = [...words.matchAll(new RegExp(`\\b${number} ((?:\\w+ ?){1,2})`, 'g'))].map(([, what]) => what)
  return !!sign && bestOf(sign, signsOf(after.join(' '))) > 0.3
}

const kindAsked =
  /\b(?:what|which) (?:(?:kind|sort) of )?(?:is my favou?rite )?(?!(?:is|was|are|were|did|does|have|has|had|can|will|would|should|time)\b)(\w{3,})(?= (?:do|did|does|am|is|was|are|were|have|has|can|would|will|should|i|my)\b)/
/** "Which pet" and "what food" can only be answered with something of that sort. */
function ofKindAsked(fact: Clause, asked: string): boolean {
  const [, noun = ''] = kindAsked.exec(asked) ?? []
  return (
    fact.sorts.has(noun) ||
    fact.sorts.has(noun.replace(/s$/, '')) ||
    signsOf(noun).some(sign => bestOf(sign, fact.signs) > 0.45)
  )
}

/** A type of information that questions ask for. */
interface Want {
  /** Recognises the question. */
  asks: RegExp
  /** Recognises an answer. */
  tells(fact: Clause, asked: string): boolean
  /** Nothing else counts as an answer. */
  strict?: boolean
  /** Many answers don't show that they are of this type, so what they are about matters more. */
  vague?: boolean
}

const wanted: Want[] = [
  { asks: /\b(what time|how late|how early)\b/, tells: says(clock), strict: true },
  { asks: /\b((what|which) (day|days|month|evening|date|year)|what date)\b/, tells: says(day), strict: true },
  {
    asks: /(?<!\b(?:what|who|where|which|how|why)\b.*)\b(when|how soon)\b(?! (i|he|she|it|we|they)\b)/,
    tells: fact => says(day)(fact) || says(clock)(fact),
    strict: true,
  },
  { asks: /\bwhere (do|did) i work\b/, tells: says(work), strict: true },
  {
    asks: /\b(where(?! (?:do|did) i work)|(which|what) (city|town|country|place|village))\b/,
    tells: hasPlace,
    strict: true,
  },
  { asks: /\b(come )?from\W*$|\bgrow up\b|\bwhere .*\bborn\b|\bhome ?town\b/, tells: says(origin) },
  { asks: /\blive( in)?\W*$/, tells: says(home) },
  { asks: /\bhow old\b|\b(my|his|her) age\b/, tells: says(age), strict: true },
  { asks: /\bhow many\b/, tells: counted, strict: true },
  { asks: /\bhow (?=(much|long|often|far|tall|big|heavy)\b)/, tells: says(counts), strict: true },
  { asks: /\b(names?|is \w+ called|called)\b/, tells: hasName, strict: true },
  {
    asks: /\b(who|whom|whose)\b/,
    tells: fact =>
      hasName(fact) ||
      (/^(he|she)\b/.test(fact.words) && !!fact.subject?.sorts.has('relative')) ||
      names('person', 'relative', 'partner')(read(fact.words.replace(anybody, ' '))) ||
      /\bwith (my|the|a) (\w+ )?\w+(er|or|ist|ian|man)\b/.test(fact.words),
    strict: true,
  },
  {
    asks: /\bwhat (do|did|does) (?=(i|he|she|my \w+|\w+) do( again| before| at work)?\W*$)|\b(for a living|job|kind of work|work (?=do i do)|profession|trade|occupation)\b/,
    tells: ({ words }) => !/\b(want\w*|rather)\b/.test(words) && (hasJob(words) || work.test(words)),
    strict: true,
  },
  {
    asks: /\b(know|see|tell|spot|find|recogni[sz]e) (that |if )?(it is |which (one )?is |who is )?me\b|\b(wear|wearing|look like)\b/,
    tells: fact => fact.sorts.has('clothes') || says(/\b(wearing|dressed|hair|beard|tall)\b/)(fact),
    strict: true,
  },
  {
    asks: /\bwhat (is|was|have i got|do i have) (in|inside) (my|the)\b/,
    tells: says(/\b(carry|carrying|full of|in the back|inside|holds|contains|loaded|there is|it is)\b/),
  },
  {
    asks: /\bwhat (was|am|were|should|must|do|did) i (be |meant to|supposed to|have to|need to|going to|want to|avoid\w*|put\w* off|forget\w*|plan\w*)\b/,
    tells: says(
      /\b(forgot|forgotten|going to|supposed to|meant to|have to|need to|must|should|want(ed)? to|will|due|plan|planning|trying to)\b/,
    ),
  },
  {
    asks: /\b(not|never) eat\b|\beat (meat|fish|nuts)\b|\b(stay away from|avoid)\b/,
    tells: says(/\b(allergic|vegetarian|vegan|intolerant|not eat|never eat)\b/),
  },
  { asks: /\bwhat .*\bi (eat|ate|had(?! to)|have for)\b|^what i ate/, tells: names('food', 'drink') },
  {
    asks: /\bhow (do|did|would|will|should) i (take|drink|like|have) (it|my \w+)\b/,
    tells: says(/\b(milk|sugars?|black|lemon|honey|strong|neat|ice)\b/),
    strict: true,
  },
  {
    asks: /\b(favou?rite|like|likes|love|loves|best|enjoy)\b/,
    tells: says(/\b(loves?|likes?|favourite|adores?|enjoys?|best|only|except)\b/),
  },
  {
    asks: /\b(complaint|complain|call|called) (about |to )?me\b|(?<=\bwhat (?:did|does|do) (?:\S+ ){1,2})(say|tell|want|think|call)\b/,
    tells: says(/(?<!\bi (?:\w+ ){0,2})\b(told|tells?|said|says?|calls?|called|thinks?|asked|wants) /),
  },
  {
    asks: /\babout(?=( this time| again| now| today)?\W*$)/,
    tells: says(/\b(about|over) (?!it|that|this|me\b|you)\w+/),
  },
  {
    asks: /\bmy (\w+ )?(dream|goal|plan|wish|ambition)\b/,
    tells: says(/\b(want to|would like|hope to|dream of|going to|saving)\b/),
  },
  { asks: /\b(afraid|scared|scares|fear|frightens?)\b/, tells: says(/\b(afraid|scared|fear|terrified|frightened)\b/) },
  {
    asks: /\bwhat (happened|went wrong|broke|is wrong)\b|\bstopped working\b/,
    tells: says(
      /\b(broke|broken|lost|fell|burnt|stopped|flooded|burned|sound|noise|crashed|stolen|stole|forgot|dropped|died|missed|cancelled)\b/,
    ),
  },
  {
    asks: /\bwhy\b|\bwhat (?:was|is) the reason\b|\bhow come\b/,
    tells: says(/\b(because|since|so that|so|in order to)\b|\bto (?!the|my|a|an|work|school|bed)\w+( |$)/),
    vague: true,
  },
  { asks: /(?<=\bwhat .*)\bfor(?=\W*$)/, tells: says(/\bfor (?!me\b|\d)\w+/), vague: true },
  { asks: kindAsked, tells: ofKindAsked },
]

/** The types of information that a question asks for. */
export const wantedBy = (asked: string): Want[] => wanted.filter(({ asks }) => asks.test(asked))

/** The subject of a question, without the words that only say what type of answer is wanted. */
export const topicOf = (asked: string, wants: Want[]): string =>
  wants.reduce((text, { asks }) => text.replace(new RegExp(asks, 'g'), ' '), asked)

/** How well a clause matches the wanted type, from 0 to 1. */
export const tellsOf = (wants: Want[], fact: Clause, asked: string): number =>
  wants.length ? wants.filter(({ tells }) => tells(fact, asked)).length / wants.length : 0

/** Says the same in one way: who quit smoking and who gave it up have both stopped. */
export const inOneWay = (text: string): string => sayings.reduce((said, [ways, one]) => said.replace(ways, one), text)

const sayings: [RegExp, string][] = [
  [/\b(give|gives|gave|giving|given) up\b|\bquit(ting)?\b|\bleft(?= (my|the) (\w+ )?job\b)/gi, 'stop'],
  [/\b(put|puts|putting) (money )?aside\b|\bsav(e|es|ed|ing) up\b/gi, 'saving money'],
  [/\bstay(s|ed|ing)? with (me|us)\b/gi, 'visiting as a guest'],
  [/\b(throw|throws|threw|throwing|kick|kicks|kicked|kicking) (me|us) out\b/gi, 'making us leave the flat'],
  [/\bnot (speak|talk|speaking|talking) to me\b/gi, 'angry, $&'],
  [/\bwash(es|ed|ing)? up\b/gi, 'washing the dishes'],
  [/\bearn(s|ed|ing)? (my |his |her |their )?(money|living)\b|\bgot a job\b/gi, 'work'],
  [/\b(crazy|mad|obsessed|nuts|passionate) (about|with)\b|\b(is|am|are) (really |so |very )?into\b/gi, 'love'],
  [/\bapolog(y|ies|i[sz]e[sd]?)\b/gi, 'saying sorry'],
  [/\b(look|looks|looked|looking) after\b/gi, 'care for'],
  [/\b(ring|rings|rang|ringing) (?=me|my|him|her|them)/gi, 'call '],
]

export const read = (text: string): Clause => ({
  text,
  words: plain(text),
  signs: signsOf(inOneWay(text)),
  sorts: new Set(wordsOf(text).flatMap(sortsOf)),
})
