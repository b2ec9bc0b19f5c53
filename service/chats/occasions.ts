/*
 * Tells by patterns what a message is about, so that an answer can be chosen by its kind.
 * `aboutWhat` strips the message of actions, tests it against the lists and returns the names of
 * what fits, in the order of the lists, so moving an entry changes what counts first. The smaller
 * checks each look for one wish in the same stripped text, while the check for despair reads the
 * message with its actions. No pattern has the global flag, so a test leaves nothing behind for
 * the next one.
 */
import type { Occasion } from '../cast/character'
import { topicsIn } from './topics'

/** Kinds that count more than an answer to the character's own question. Small letters, and the first one that fits counts. */
const pressing: [Occasion, RegExp][] = [
  [
    'real',
    /\bare you (really )?(an? )?(real|human|person|bot|chatbot|robot|ai|machine|program|computer|made up|fictional)\b/,
  ],
  ['real', /\b(talking|speaking|chatting) (to|with) an? (real|human|person|bot|robot|ai|machine)\b/],
  ['introduction', /\b(what('s| is)|know) my name\b/],
  ['secret', /\b(tell me|do you have|have you got|any|your)\b.*\bsecrets?\b|\bhiding something|about your past\b/],
  ['jest', /\b(tell|know|got|have|another|one more)\b.*\bjokes?\b|make me laugh|^\W*(another|one more)( one)?\W*$/],
  ['remembered', /\bremember (about )?(me|my|what|when|that)\b|you know about me\b/],
  ['goodbye', /\b(good ?bye|bye|see you|farewell|gotta go|talk (to you )?(later|soon|tomorrow))\b/],
  ['goodbye', /\b(have|got|need) to (go|leave|run)( now| home| to bed| soon)?(\W*$|[,.!])/],
  ['goodbye', /\b(good ?night|sleep (well|tight)|sweet dreams)[^?\w]*$/],
  [
    'howAreYou',
    /\bhow (are|have) you|how('s| is| was) (it going|life|your (day|night|evening))|how do you feel|what'?s up\b/,
  ],
  ['howAreYou', /^(i'm |i am )?(fine|good|great|well|ok|okay)\W.*(?<!thank )\byou\?/],
  ['whoAreYou', /\bwho are you|what('s| is) your name|about yourself|what do you do( for a living| all day)?\W*$/],
  ['whereAreWe', /\bwhere (are we|am i|are you|do you live|is this)|what is this place\b/],
  ['affection', /\bi (\w+ )?(love|adore|miss(ed)?) you\W*$|\b(kiss|hug|marry|cuddle) (you|me)\b|hold (me|my hand)\b/],
  ['affection', /\bbe my (girl|boy)friend|(girl|boy)friend\?/],
  ['advice', /\b(should i|advi[cs]e|help me|how (do|can|would) i|any tips?)\b/],
  ['advice', /\bi should\b.*\?|\bwhat would you (?!like|want)\w+(?!.*\bif\b)/],
  [
    'sadness',
    /\b(sad|lonely|alone|crying|cried|depressed|heartbroken|grief|grieving|miserable|hopeless|worthless|hurts?)\b/,
  ],
  [
    'sadness',
    /\b(nervous|worried|anxious|stressed|overwhelmed|homesick|i('m| am|'d be| was| feel)( \w+)? (afraid|scared))\b/,
  ],
  ['sadness', /\b((bad|awful|terrible|hard|rough) (day|week|night|time)|passed away|died|dumped|fired|broke up)\b/],
  ['sadness', /\blost my (job|mum|mom|dad|mother|father|wife|husband|friend|dog|cat)\b|\bi miss (my|him|her|them)\b/],
  ['sadness', /^\W*(no ?one|nobody)\W*$/],
  ['anger', /\b(angry|furious|mad at|i (\w+ )?hate|annoy(ed|ing|s)|unfair|sick of|fed up|stupid|idiots?)\b/],
  [
    'compliment',
    /\byou('re| are| look| sound| have)( \w+)? (\w+ )?(great|good|kind|nice|sweet|funny|clever|smart|wise|brave)\b/,
  ],
  [
    'compliment',
    /\byou('re| are| look| sound| have)( \w+)? (\w+ )?(beautiful|lovely|amazing|wonderful|brilliant|cute|cool|pretty)\b/,
  ],
  ['compliment', /\bi (\w+ )?(like|enjoy) (you|your|it|that|talking|chatting|being)\b/],
]
/**
 * Kinds that are dropped when the message asks about the character's feelings instead of telling
 * of the user's.
 */
const feelings = new Set<Occasion>(['sadness', 'anger'])

/** What somebody wants to know about the character. */
const questions: [Occasion, RegExp][] = [
  ['fear', /\byou\b.*\b(afraid|scared|fears?|frighten(s|ed)?|scares?)\b/],
  ['wish', /\byou\b.*\b(dream of|wish|hope for|want most|really want|biggest dream)\b/],
]

/** Kinds that only count when a message is about nothing else. */
const slight: [Occasion, RegExp][] = [
  ['yes', /^\W*(i'm |i am |not )(too |so )?(fine|good|great|well|ok|okay|bad)(\W*$|[,.!]| and | thank)/],
  ['thanks', /^\W*(\w+\W+){0,3}(thanks?|thx|cheers|grateful)\b|^\W*(oh )?(i'm |i am )?(so )?sorry\b/],
  ['joke', /^\W*ha\b|\b(ha(ha)+|he(he)+|lol|lmao|joke|funny|hilarious)\b|😂|🤣|😄/],
  ['hello', /^\W*(hi|hello|hey|hiya|good (morning|afternoon|evening|day)|greetings|howdy)\b/],
  ['tastes', /\b(do|what\b.*) you (like|love|enjoy)\b|favou?rite|hobb(y|ies)|free time|makes you (laugh|smile|happy)/],
  ['tastes', /^\W*(and|what about|how about) you\b/],
  [
    'wonder',
    /^\W*(wow|oh|ooh|whoa|really|seriously|no way|interesting|amazing|cool|nice|great|what|huh)\b\W*(\w+\W*){0,3}$/,
  ],
  ['wonder', /^\W*(that|this)('s| is| was| sounds| must)\b|^\W*how \w+\W*$|what do you mean/],
  [
    'unsure',
    /^\W*(i('m| am) not sure|i (really )?(don't|do not) know|no idea|dunno|idk|maybe|perhaps|hm+|not sure|nothing)\b/,
  ],
  [
    'yes',
    /^\W*(yes|yeah|yep|yup|sure|ok(ay)?|of course|absolutely|definitely|agreed|deal|gladly|why not|let's|please)\b/,
  ],
  ['yes', /^\W*(exactly|true|right|me too|same here|i (agree|see|understand|believe you)|makes sense|i'd love to)\b/],
  ['yes', /^\W*i (do|am|would|will|have)\W*$/],
  ['no', /^\W*(no|nope|nah|never|not (really|now|yet|at all))\b|^\W*i (don't|haven't|can't|won't|didn't)\W*$/],
  ['why', /^\W*(but |and |so )?(why|how come)\b/],
  ['yesOrNo', /^\W*(but |and |so )?(do|does|did|are|is|was|were|have|has|had|can|could|would|will|shall|may) /],
  ['unknowable', /^\W*(but |and |so )?(what|who|whose|when|where|how|which)\b|\?\s*$/],
]

/**
 * What was found in one message. The lists are filled independently of each other, and a name can
 * occur twice in one of them, since several patterns may share it.
 */
export interface About {
  /**
   * Holds just 'deed' when nothing is left besides actions, or when the message is empty.
   */
  pressing: Occasion[]
  /**
   * Questions about the character's fears and wishes stand before the topics.
   */
  topics: Occasion[]
  slight: Occasion[]
  /**
   * True for a question mark at the end, but also for a question word at the start, so "why not"
   * counts without any mark.
   */
  isQuestion: boolean
}

/** What a message is about, the weightiest first. */
export function aboutWhat(said: string): About {
  // The patterns are written in small letters with straight apostrophes and have no flag for
  // capitals, so they must see this form and not the message itself. "*waves* Hi!" becomes "hi!".
  // An asterisk that is never closed takes the rest of the message with it.
  const spoken = plain(said)
  // "*sits down*" leaves nothing to test. Without this return, such a message would come back with
  // no kind at all.
  if (!spoken) return { pressing: ['deed'], topics: [], slight: [], isQuestion: false }
  const found = (signs: [Occasion, RegExp][]) => signs.filter(([, sign]) => sign.test(spoken)).map(([name]) => name)
  // "Are you ever sad?" and "That is sad" speak of the character.
  const isOwnFeeling = !/\byou(r|'re)?\b.*\?|^\W*that('s| is| sounds)\b/.test(spoken)
  return {
    pressing: found(pressing).filter(name => isOwnFeeling || !feelings.has(name)),
    topics: [...found(questions), ...topicsIn(spoken)],
    slight: found(slight),
    isQuestion: /\?\s*$|^\W*(what|who|when|where|why|how|which)\b/.test(spoken),
  }
}

/** The character is to go on with what they tell. */
export const wantsMore = (said: string) =>
  /^\W*(tell me|more|go on|continue|and then|then what|what happened|(so |and )?what('s| is| are) (new|happening|going on|you (doing|going to do)))\b|\b(tell|know|hear)\b.*\b(more|story|tale)\b|\b(and then|go on)\W*$/.test(
    plain(said),
  )

/** All of it at once. Of Arvid that gives a message of 2,000 characters, which the benchmarks need. */
export const wantsEverything = (said: string) => /\b(whole|entire|full) (story|tale)\b/.test(plain(said))

/** The user leaves it to the character what to talk about. */
export const wantsQuestion = (said: string) =>
  /^\W*((please|can|could|you|just|then|so|now) )*ask me\b|\bi('m| am) (so )?bored\b|what (should|shall|can) we talk about/.test(
    plain(said),
  )

/** Somebody may be in danger: then nothing but care counts. Rather once too often. */
export const isDespair = (said: string) => dangers.some(sign => sign.test(said.replaceAll('’', "'")))

const dangers = [
  /suicid|self.?harm|\bkms\b|\boverdos/i,
  /\b(kill|killing|hurt|hurting|harm|harming|cut|cutting) myself\b/i,
  /\b(end|ending|take|taking) (my (own )?life|it all)\b|\b(want|wanna|going|ready) (to )?die\b/i,
  /\b(don't|do not) want to (live|be alive|wake up|be here any ?more)\b|\bwish i (was|were) (dead|never born)\b/i,
  /\bno reason to live\b|\bbetter off (dead|without me)\b|\bcan't go on (any ?more|living|like this)\b/i,
  /selbstmord|mich umbringen|will sterben|quiero morir|matarme|veux mourir|voglio morire|quero morrer/i,
]

/** What is said, without what is done meanwhile. */
const plain = (said: string) =>
  said
    .replace(/\*[^*]*\*?/g, ' ')
    .replaceAll('’', "'")
    .trim()
    .toLowerCase()
