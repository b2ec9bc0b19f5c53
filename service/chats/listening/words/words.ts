import { ownText } from '../../../storage/ownFiles'
import { isKnown, nearness, rankOf } from './vectors'

/** Synonyms of words in the catalogue. */
const same: Record<string, string> = {
  mom: 'mum',
  mommy: 'mum',
  mummy: 'mum',
  mam: 'mum',
  moms: 'mums',
  daddy: 'dad',
  mother: 'mum',
  father: 'dad',
  grandma: 'grandmother',
  granny: 'grandmother',
  gran: 'grandmother',
  grans: 'grandmother',
  grandmothers: 'grandmother',
  nan: 'grandmother',
  grandpa: 'grandfather',
  grandad: 'grandfather',
  kid: 'child',
  test: 'exam',
  tests: 'exams',
  kids: 'children',
  color: 'colour',
  favorite: 'favourite',
  fav: 'favourite',
  neighbor: 'neighbour',
  math: 'maths',
  movie: 'film',
  anyone: 'anybody',
  someone: 'somebody',
  everyone: 'everybody',
  cannot: 'can not',
}
const endings: Record<string, string> = {
  "n't": ' not',
  "'m": ' am',
  "'re": ' are',
  "'ve": ' have',
  "'ll": ' will',
  "'d": ' would',
}

/** Normalises a text: lower case, no abbreviations, and one word for each set of synonyms. */
export const plain = (text: string): string =>
  text
    .toLowerCase()
    .replaceAll('’', "'")
    .replace(/\bcan't\b/g, 'can not')
    .replace(/\bwon't\b/g, 'will not')
    .replace(/\b(let)'s\b/g, '$1 us')
    .replace(/\b(what|who|where|how|when|why|that|there|here|it|he|she)'s\b/g, '$1 is')
    .replace(/(n't|'m|'re|'ve|'ll|'d)\b/g, ending => endings[ending]!)
    .replace(/\p{L}+/gu, word => same[word] ?? word)

export const wordsOf = (text: string): string[] => plain(text).match(/\p{L}+\d*(?:'\p{L}+)?|\d+/gu) ?? []

const irregular: Record<string, string> = {
  ate: 'eat',
  eaten: 'eat',
  went: 'go',
  gone: 'go',
  bought: 'buy',
  taught: 'teach',
  thought: 'think',
  met: 'meet',
  felt: 'feel',
  slept: 'sleep',
  lost: 'lose',
  broke: 'break',
  broken: 'break',
  left: 'leave',
  kept: 'keep',
  made: 'make',
  found: 'find',
  told: 'tell',
  said: 'say',
  saw: 'see',
  seen: 'see',
  wrote: 'write',
  written: 'write',
  grew: 'grow',
  grown: 'grow',
  born: 'birth',
  birthday: 'birth',
  drove: 'drive',
  flew: 'fly',
  drank: 'drink',
  sang: 'sing',
  won: 'win',
  gave: 'give',
  given: 'give',
  got: 'get',
  had: 'have',
  has: 'have',
  was: 'be',
  were: 'be',
  is: 'be',
  are: 'be',
  am: 'be',
  been: 'be',
  did: 'do',
  does: 'do',
  done: 'do',
  children: 'child',
  people: 'person',
  mice: 'mouse',
  feet: 'foot',
  teeth: 'tooth',
  women: 'woman',
  men: 'man',
  lives: 'live',
  living: 'live',
  ran: 'run',
  spoke: 'speak',
  knew: 'know',
  began: 'begin',
  came: 'come',
  took: 'take',
  taken: 'take',
  stole: 'steal',
  stolen: 'steal',
  rang: 'ring',
  forgot: 'forget',
  forgotten: 'forget',
  chose: 'choose',
  sold: 'sell',
  fell: 'fall',
  fallen: 'fall',
  paid: 'pay',
  wore: 'wear',
  woke: 'wake',
  died: 'die',
  dying: 'die',
  dead: 'die',
  death: 'die',
  married: 'marry',
  marriage: 'marry',
  wedding: 'marry',
  studies: 'study',
  cried: 'cry',
  brought: 'bring',
  caught: 'catch',
  threw: 'throw',
  thrown: 'throw',
  drew: 'draw',
  drawn: 'draw',
  hid: 'hide',
  hidden: 'hide',
  held: 'hold',
  hung: 'hang',
  lent: 'lend',
  rode: 'ride',
  sent: 'send',
  shook: 'shake',
  spent: 'spend',
  stood: 'stand',
  stuck: 'stick',
  swam: 'swim',
  tore: 'tear',
  torn: 'tear',
  bit: 'bite',
  bitten: 'bite',
  built: 'build',
  burnt: 'burn',
  dug: 'dig',
  fed: 'feed',
  fought: 'fight',
  froze: 'freeze',
  frozen: 'freeze',
  lit: 'light',
  sat: 'sit',
  asleep: 'sleep',
  ridden: 'ride',
  heard: 'hear',
  blew: 'blow',
}

const wellKnown = 10_000

/** Removes the endings of a word, to recognise related words. */
export function stem(form: string): string {
  const single = form.replace(/'s$/, '')
  const word = irregular[single] ?? single
  if (word.length < 4) return word
  const bare = word
    .replace(/ies$/, 'y')
    .replace(/(?<=ss|x|z|ch|sh)es$/, '')
    .replace(/(ss|us|is)$/, '$1.')
    .replace(/s$/, '')
    .replace(/\.$/, '')
  const cut = bare.replace(/(ing|ed|er|ly)$/, '')
  if (cut === bare || cut.length < 3 || !/[aeiouy]/.test(cut)) return bare
  // "Caring" comes from "care", not from "car", which would double its last letter.
  const hasLostE = /[^aeiou][aeiou][^aeiouwxy]$/.test(cut)
    ? rankOf(`${cut}e`) < wellKnown
    : rankOf(`${cut}e`) < rankOf(cut)
  return hasLostE ? `${cut}e` : cut.replace(/([bdgmnprt])\1$/, '$1')
}

/** "Dogs" and "dog's" become "dog". */
const one = (word: string) => word.replace(/'s$|(?<=[^s]{2})s$/, '')

/** The words of `words.txt` by sort. A line may belong to several sorts. */
const lists = ownText('chats/listening/catalogue/words.txt')
  .split('\n')
  .filter(line => /^[a-z ]+: /.test(line))
  .map(line => {
    const [names = '', words = ''] = line.split(': ')
    const members = words.split(', ')
    return { sorts: names.split(' '), members, known: members.filter(isKnown).map(rankOf) }
  })
const found = new Map<string, string[]>()
for (const { sorts, members } of lists)
  for (const word of members.map(one)) found.set(word, [...new Set([...(found.get(word) ?? []), ...sorts])])

/** The lists of relatives are complete, so similarity doesn't apply. */
const ofPeople = new Set('person relative mother father grandmother grandfather child sibling partner'.split(' '))
/** Above this similarity, a word belongs to a sort. */
const alike = 0.57

/** The sorts of things that a word can name: those that list it, or whose words are closest in meaning. */
export function sortsOf(word: string): string[] {
  const single = one(word)
  const sorts = found.get(single)
  if (sorts) return sorts
  const rank = rankOf(isKnown(single) ? single : word)
  if (single.length < 3 || rank <= 400 || rank === Number.POSITIVE_INFINITY) return []
  const near = lists
    .filter(({ sorts }) => !ofPeople.has(sorts[0]!))
    .map(({ sorts, known }) => ({ sorts, close: closeness(rank, known) }))
    .filter(({ close }) => close > alike)
    .sort((a, b) => b.close - a.close)
    .slice(0, 2)
    .flatMap(({ sorts }) => sorts)
  found.set(single, near)
  return near
}

/** The similarity of a word to its four closest members. */
function closeness(rank: number, members: number[]): number {
  const top = [0, 0, 0, 0]
  for (const member of members) {
    let near = nearness(rank, member)
    for (let i = 0; i < top.length && near > 0; i++) if (near > top[i]!) [top[i], near] = [near, top[i]!]
  }
  return top.reduce((sum, near) => sum + near) / top.length
}

/** Can be a name, whatever else it means. */
export const maybeName = (word: string): boolean => names.has(word)

/** Whether this is a first name, a town or a day, even in lower case. */
export const isName = (word: string): boolean => names.has(word) && !alsoWords.has(word)
const proper = new Set(['forename', 'city', 'language', 'weekday'])
const names = new Set(lists.filter(({ sorts }) => proper.has(sorts[0]!)).flatMap(({ members }) => members))
const alsoWords = new Set(
  `turkey china polish may march can cem joy hope faith min will ray gus randy grace ivy ruby holly rose rosa
  daisy lily poppy jasmine heather hazel olive amber robin jack frank grant mark rob bill sue pat dot pam barb don ling wei
  noor jordan morgan taylor mason logan harper quinn riley casey avery madison carol sandy sky summer elsa mo ama ola noa
  saga dean wayne lee dawn gene ted stan sid reg ron ken norma violet scarlett dolly ally kim len ed trey troy chad obi ayo
  split nice bath derby cork joke miles basil iris flora viola verity prudence constance felicity nana warren bern cologne`.split(
    /\s+/,
  ),
)
