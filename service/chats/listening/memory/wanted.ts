import { cached } from '../words/cached'
import { signsOf } from '../words/likeness'
import { plain, sortsOf, wordsOf } from '../words/words'
import type { Clause } from './facts'

/** What questions ask for, by type. */
export const asks: [type: string, sign: RegExp][] = [
  ['who', /\b(who|whom|whose)\b|\b(which|what) (relative|person|friend|man|woman|guy|lady)\b/],
  ['name', /\b(names?|named|called|call|christened|nickname)\b/],
  [
    'where',
    /\bwhere\b|\b(which|what) (\w+ )?(city|town|country|place|village|street|room|floor|part of the world|region|island|spot)\b/,
  ],
  [
    'when',
    /\bwhen\b|\b(what|which) (day|days|date|month|year|evening|weekend|season|occasion)\b|\bhow soon\b|\bby (what|which) (date|day)\b/,
  ],
  ['clock', /\b(what|which) (time|hour)\b|\bhow (late|early)\b/],
  ['long', /\bhow long\b|\bsince when\b|\b(until|till) when\b|\bhow much time\b/],
  ['many', /\bhow (many|often|much|far|tall|big|fast|heavy|high|large|full|small)\b|\bwhat (score|size)\b|\bweigh\b/],
  [
    'price',
    /\bhow (much|expensive|high)\b|\b(cost|price|pay|paid|earn|rent|fine|bet|charge|charged|fee|wage|salary|worth|spend|spent)\b/,
  ],
  ['age', /\bhow old\b|\bage\b/],
  ['colour', /\b(colour|shade)\b/],
  [
    'job',
    /\b(jobs?|profession|professionally|trade|occupation|career|employed|employer|employs?|livelihood|workplace|line of (work|business)|by day|nine to five|for (a living|my living|money|work)|kind of work|my work|work do|business card)\b|\b(make|earn|pay)\b.*\b(living|money|bread|bills|rent|keep|crust|income)\b|\bwhat (do|does|did) (?=(i|he|she|(my )?\w+) do\b( before| at work| again| all day)?\W*$)|(?<=\bwhat (?:do|does|did) (?:i|he|she|(?:my )?\w+) )do\b( before| at work| again| all day)?\W*$/,
  ],
  ['why', /\bwhy\b|\bhow come\b|\b(reason|cause|made me|stops?|keeps me from|excuse|motive)\b/],
  ['animal', /\b(animals?|pets?|creature|beast|bird|insect|who barks|furry)\b/],
  [
    'body',
    /\b(hurts?|hurting|injured?|painful|pain|sore|ache|limb|joint|organ|bone|body|part of me|wrong with (me|my))\b/,
  ],
  ['illness', /\b(illness|disease|ill|sick|unwell|suffer\w*|condition|diagnosis|diagnosed|health|wrong with)\b/],
  [
    'food',
    /\b(eat|eating|ate|meals?|dish|food|dinner|lunch|breakfast|supper|cook|cooked|cooking|served?|menu|snack|on the table)\b/,
  ],
  ['vehicle', /\b(drive|vehicle|travel|transport|get (to|there|around|home)|ride)\b/],
  ['relative', /\b(family|relatives?|relation|sibling|kids?|children|parents?)\b/],
]

/** Which information answers a type of question. */
export const satisfies: Record<string, string[]> = {
  who: ['person', 'name'],
  name: ['name'],
  where: ['place'],
  when: ['day', 'clock'],
  clock: ['clock'],
  long: ['duration'],
  many: ['number'],
  price: ['price'],
  age: ['age'],
  colour: ['colour'],
  job: ['job', 'work'],
  why: ['reason'],
  animal: ['animal'],
  body: ['body'],
  illness: ['illness', 'body'],
  food: ['food'],
  vehicle: ['vehicle'],
  relative: ['relative'],
}

const number = String.raw`(?:\d+(?:[.,:]\d+)?(?:st|nd|rd|th|k)?|one|two|three|four|five|six|seven|eight|nine|ten|eleven|twelve|\w+teen|(?:twen|thir|for|fif|six|seven|eigh|nine)ty\S*|hundred|thousand|first|second|third|half|once|twice|both|every|never|couple)`
const age = new RegExp(
  `\\b(am|is|are|was|be|turned|turns?) (now |only |just |almost |nearly )?${number}( years old)?( and| now| in| last| next| on| today| tomorrow|,|\\W*$)|\\b${number} (years|months|weeks)( old|,|$)|\\d+th birthday|\\w+tieth birthday|'s \\d+th\\b`,
)
const day =
  /\b((mon|tues|wednes|thurs|fri|satur|sun)days?|january|february|march|april|may|june|july|august|september|october|november|december|today|tonight|tomorrow|yesterday|weekend|christmas|easter|summer|winter|spring|autumn|new year|[12]\d{3}|\d+(st|nd|rd|th)|(last|next|this) (week|month|year)|(days?|weeks?|months?|years?) ago)\b/
const clock =
  /\b(\d+([:.]\d\d)? ?(am|pm)|\d+[:.]\d\d|(at|by|till|until|past|to|from|since) (\d+|one|two|three|four|five|six|seven|eight|nine|ten|eleven|twelve)|noon|midnight|nights|mornings|evenings|o'clock|half past|(at|in the|this|every|last|all) (morning|evening|afternoon|night))\b/
const duration = new RegExp(
  `\\b(${number}|a|an|few|many|several) (more |whole )?(minutes?|hours?|days?|weeks?|months?|years?|nights?)\\b|\\b(since|until|till)\\b`,
)
const price =
  /[£$€]|\b\d[\d.,]*k?\b.*\b(quid|pounds?|euros?|dollars?|bucks|grand|cents?|thousand|an hour)\b|\b(costs?|paid|won|price)\b/
const place =
  /\b(in|at|on|from|near|to|by|under|above|behind|outside|inside|off|next to|opposite|over) (the |a |an |my |our |his |her )?(?!here\b|there\b|morning|evening|afternoon|night\b|\w+day\b|summer|winter|spring|autumn|time|\d|while|me\b|love|him\b|her\b|be\b|do\b|go\b|january|february|march|april|may\b|june|july|august|september|october|november|december)\w+/
const work =
  /\b(has|have|owns?|runs?) (an?|the|his|her|my|our) (\w+ ){0,2}(shop|centre|cafe|bakery|restaurant|farm|company|business|garage|salon|store|pub|bar|hotel)\b|\b(work|works|worked|working) (as|in|at|for|nights|on)\b|\b(teach|teaches|sell|sells|fix|fixes|mend|mends|guard|guards|run|runs|manage|manages|look after|looks after) (?!to |out|away|me|my)\w+|^i (?:mostly |also |used to )?(?:write|edit|translate|design|deliver|repair|tune|paint|build|make|draw|breed|train|lay|stack|keep|do) (?:\w+ )?\w+s\b|\bdrives? (?:an?|the) (?:\w+ ){0,2}(?:bus|truck|taxi|cab|lorry|train|tram|van|ambulance|plough)\b/
/** Recognises jobs such as clockmaker or magician by their form, without a list. */
const trade =
  /^an? (?:retired |former )?(?:\w+ )?(?!(?:pess|opt)imist|realist|feminist|twist|list|monster|winner|loser|beginner|sister|mother|father|brother|daughter|father|danger|number|letter|matter|bit\b)\w+(?:[^aeiou]er|or|ist|ian|man|woman)\b/

/** Matches "I am a nurse" and "nurse, kids ward", but not "I am at the dentist's" or "I am writing about a postman". */
export const hasJob = (words: string): boolean =>
  words
    .split(/\b(?:am|is|was|be|as|became) /)
    .filter((_, i, parts) => i || parts.length === 1)
    .filter(part => !/^(at|in|on|with|from|not|i|my|he|she|we|\w+ing)\b/.test(part))
    .some(
      part => trade.test(part) || (part.match(/\w+/g) ?? []).slice(0, 4).some(word => sortsOf(word).includes('job')),
    )
/** "I am a bailiff" tells a job, even one that nobody has heard of. */
const isA =
  /^(?:now )?i (?:am|work as) an? (?!bit|little|lot|fan|big|bad|good|great|terrible|man|woman|girl|boy|mother|mum|father|dad|person|widow|wreck|mess|coward|talker|pessimist|optimist)\w+(?:$|,| (?:in|at|for|from|by|on|with|so|and|but)\b)/

const says =
  (sign: RegExp) =>
  ({ words }: Clause) =>
    sign.test(words)
const names =
  (...sorts: string[]) =>
  (clause: Clause) =>
    sorts.some(sort => clause.sorts.has(sort))

/** Whether a clause contains a type of information. */
export const tells: Record<string, (clause: Clause) => boolean> = {
  person: names('person', 'relative', 'partner', 'forename', 'job'),
  name: ({ text, words }) =>
    /\b(called|name is|named|names are)\b/.test(words) ||
    (text.match(/(?<=\S )(?!I\b)\p{Lu}\p{L}+|^\p{Lu}\p{L}+$/gu) ?? []).some(
      name => !sortsOf(name.toLowerCase()).some(sort => /^(city|country|weekday|language)$/.test(sort)),
    ),
  place: hasPlace,
  day: says(day),
  clock: says(clock),
  duration: says(duration),
  number: says(new RegExp(`\\b${number}\\b`)),
  price: says(price),
  age: says(age),
  colour: names('colour'),
  reason: says(/\b(because|since|so|to|for|after|due|thanks|reason|from|thinks?|not|too)\b/),
  animal: names('animal'),
  body: names('body'),
  illness: names('illness'),
  food: names('food', 'drink'),
  vehicle: names('vehicle', 'plane'),
  relative: names('relative'),
  job: ({ words }) =>
    isA.test(words) ||
    (hasJob(words) && /^(\w+ ){0,2}(am|is|was|be|as|became|are)\b|^an? |^\w+$|\b(was|as) an? /.test(words)),
  work: says(work),
}

/** "To sail" and "by my sister" are no places, "to Lisbon" is one. */
function hasPlace({ words }: Clause): boolean {
  const isA = (word: string, sorts: RegExp) => sortsOf(word).some(sort => sorts.test(sort))
  return place.test(
    words
      .replace(/\b(?:to|at) (\w+)(?= |$)/g, (all, next: string) =>
        /^(the|a|an|my|our|his|her)$/.test(next) || isA(next, /^(place|city|country)$/) ? all : ' ',
      )
      .replace(/\b(?:from|by|near|to) (?:my|our|his|her|the|an?) (\w+)/g, (all, next: string) =>
        isA(next, /^(person|relative|partner|job|weekday)$/) ? ' ' : all,
      ),
  )
}

export const read = cached(
  (text): Clause => ({
    text,
    words: plain(text),
    sorts: new Set(wordsOf(text).flatMap(sortsOf)),
    signs: signsOf(text),
  }),
)
