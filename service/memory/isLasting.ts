/*
 * Decides by patterns whether an English sentence says something durable about its speaker. The
 * text is first brought into a uniform form, and whatever matches the pattern for the passing
 * moment is refused. The rest counts if one of the signs matches, or if somebody or something
 * close is named as the speaker's own.
 */
import { pattern } from '../chats/listening/words/pattern'
import { tidy } from '../chats/listening/words/tidy'
import { plain, sortsOf, wordsOf } from '../chats/listening/words/words'

/** Whether somebody tells something about themselves that will still count in a month. Only understands English. */
export function isLasting(said: string): boolean {
  // The signs are in lower case, ignore no case, and spell out "i am" and "do not", so they depend
  // on this step.
  const text = plain(tidy(said))
  // The refusal has to come first: "i love you" matches the sign for "i love", but is dropped
  // because of "you".
  return !ofTheMoment.test(text) && (signs.some(sign => sign.test(text)) || isOfTheirs(text))
}

/** Moods, small talk, and moves in a game. */
const ofTheMoment = pattern()`
  \b(you|your|currently|at the moment|in a (bit|moment)|this (afternoon|song|game|story))\b|
  ^(\w+ ){0,2}i (said|meant|mean|think|thought|guess|wonder|hope|wish) |
  \bi (am|have) just (?!got|become|turned|moved|started|lost)
`

/**
 * May match nothing at all, and each word brings its own trailing space. In "i do not really like
 * tea" it takes up "do not " and "really ", so that "like" comes next.
 */
const often = '(?:(?:do not|never|always|usually|often|mostly|still|also|really|only|not|very|a bit) )*'
const day = '(?:mon|tues|wednes|thurs|fri|satur|sun)day'
/**
 * Bare alternatives, unlike `day`, so they need a group around them wherever they are inserted.
 */
const month = 'january|february|march|april|may|june|july|august|september|october|november|december'

/**
 * Each sign is put between word boundaries below, in a group that holds its alternatives together.
 * The closing boundary matters: in "i am 30 min late" the lookahead refuses "30", and without the
 * boundary the match would settle for "3". Backslashes are doubled because these are strings until
 * then.
 */
const signs = [
  // Who they are.
  `my (?:\\w+ )?(?:name|age|birthday|birth|nickname|pronouns|dream|hobby|hobbies|job|religion|star sign|allergy|allergies|lucky number)`,
  `my favourite (?:\\w+ ){1,3}(?:is|are|was)`,
  `call me \\w+$`,
  `i am ${often}(?:from|\\d+(?! ?(?:%|min|percent))|the \\w+ of|called|named|married|single|divorced|engaged|widowed|pregnant|adopted|retired|unemployed|vegan|vegetarian|gay|lesbian|bi|bisexual|straight|trans|queer|asexual|non-binary|autistic|dyslexic|diabetic|epileptic|disabled|deaf|blind|colour ?blind|left.handed|religious|catholic|christian|muslim|jewish|hindu|buddhist|sober|shy|introverted|scared of|afraid of|terrified of|good at|bad at|into)`,
  `allergic to`,
  // How they live.
  `i ${often}(?:live|work|study|teach|speak|collect|sing|love|like|hate|enjoy|prefer|wear|own|believe in|volunteer|smoke|drive an?|play(?: the)?|come from|suffer from)\\b(?! (?:it|that|this|these|those|the|him|her|them|to (?:know|hear|see|talk|go)|when|how|so)\\b)`,
  `i (?:do not|never) (?:drink|eat) (?!it|that|this|the|anything)\\w+`,
  `i (?:have|get) (?:an? )?(?:\\w+ )?(?:anxiety|depression|asthma|migraines|adhd|autism|diabetes|epilepsy|stutter|tattoo|allergy|phobia|disability|degree)`,
  `(?:every|most) (?:day|night|morning|evening|week|weekend|month|year|summer|winter|${day})s?`,
  `(?:once|twice|\\w+ times) a (?:day|week|month|year)`,
  // Where they come from, and what changed their lives or is going to.
  `i (?:grew up|used to|was (?:born|raised|diagnosed|adopted))`,
  `when i was (?:\\w+ )?(?:\\d+|six|seven|eight|nine|ten|twelve|small|little|young|a (?:child|kid|boy|girl|teenager))`,
  `i (?:have |am )?(?:moved|moving|retired|graduated|proposed|lost my job|quit|gave up|got promoted|got divorced|failed|broke up|split up)`,
  `(?:got|getting|get) (?:married|engaged|divorced)`,
  `i am (?:learning|studying|training|saving|writing|expecting|doing an? (?:phd|master\\w*|degree|course|apprenticeship))`,
  `i (?:want|would like|plan|am planning) to (?:be an?|become|open|learn|travel|visit|move|study|write|live)`,
  `(?:in|on|at|next|last|until) (?:the \\d+\\w* of )?(?:${month}|${day}|spring|summer|autumn|winter|christmas|easter|year|\\d{4})`,
].map(sign => new RegExp(`\\b(?:${sign})\\b`))

/** Their people and animals, what they work as, and what they drive. */
function isOfTheirs(text: string): boolean {
  // "my brother is a cook" gives "my" and "brother is a cook", "i have a dog" gives "i have" and
  // "a dog". Without a match both stay empty.
  const [, owner = '', theirs = ''] = /\b(my|our|i (?:do not )?have(?: got)?|i am an?) (.+)/.exec(text) ?? []
  // Whoever or whatever is owned must come soon after the owner. Later words don't count.
  const first = wordsOf(theirs).slice(0, 4)
  const isClose = first.some(word => sortsOf(word).some(sort => close.has(sort)))
  // "i have" and "i am a" already state something, while "my" and "our" also need a verb from
  // `isSo`.
  return isClose && (owner.startsWith('i ') || isSo.test(theirs))
}
/**
 * These are sorts as `sortsOf` returns them, not words to look for in the text.
 */
const close = new Set('relative partner person animal job car'.split(' '))
/** "My brother is a cook", but not "My brother is calling" or "My brother laughed". */
const isSo = pattern()`
  \b(?:
    is|are|was|were|has|have|had|got|called|named|lives?|works?|plays?|loves?|likes?|hates?|eats?|speaks?|studies|
    study|teaches|taught|died|passed|left|moved|never|always
  )\b(?! (?!expecting|getting|moving|studying|learning)\w+ing\b)
`
