import type { Occasion } from '../cast/character'

/** The first one that fits counts. */
const signs: [Occasion, RegExp][] = [
  ['remembered', /\bremember (about )?(me|my|what|when|that)\b|you know about me\b/],
  ['goodbye', /\b(good ?bye|bye|good ?night|see you|farewell|(have|got|need) to go|gotta go|talk (to you )?later)\b/],
  [
    'howAreYou',
    /\bhow (are|have) you|how('s| is) (it going|life|your (day|night|evening))|how do you feel|what'?s up\b/,
  ],
  ['whoAreYou', /\bwho are you|what('s| is) your name|about yourself|what do you do|what are you\b/],
  ['whereAreWe', /\bwhere (are we|am i|are you|do you live|is this)|what is this place\b/],
  ['thanks', /\b(thanks?|thank you|thx|cheers|grateful)\b/],
  ['affection', /\b(love|adore|kiss|hug|miss(ed)?|marry|cuddle) (you|me)|be my (girl|boy)friend|hold (me|my hand)\b/],
  ['advice', /\b(should i|what would you do|advi[cs]e|help me|how (do|can|would) i|any tips?)\b/],
  [
    'sadness',
    /\b(sad|lonely|alone|cry(ing)?|cried|depressed|heartbroken|grie(f|ving)|miserable|hopeless|hurts?|afraid|scared|(bad|awful|terrible|hard|rough) (day|week|night|time)|passed away|died)\b/,
  ],
  ['anger', /\b(angry|furious|mad at|hate|annoy(ed|ing)|unfair|sick of|fed up|stupid|idiots?)\b/],
  ['joke', /\b(ha(ha)+|he(he)+|lol|lmao|joke|funny|hilarious)\b|😂|🤣|😄/],
  [
    'compliment',
    /\b(you('re| are| look| sound)|your \w+ is|that('s| is)) (\w+ )?(great|good|kind|nice|sweet|funny|clever|smart|beautiful|lovely|amazing|wonderful|brilliant|cute|cool|wise|brave)|i (\w+ )?like (you|your)\b/,
  ],
  ['hello', /^\W*(hi|hello|hey|hiya|good (morning|afternoon|evening|day)|greetings|howdy)\b/],
  ['yes', /^\W*(yes|yeah|yep|yup|sure|ok(ay)?|of course|absolutely|definitely|agreed|deal|gladly|why not)\b/],
  ['no', /^\W*(no|nope|nah|never|not (really|now|yet|at all))\b/],
  ['unknowable', /^\W*(what|who|whose|when|where|why|how|which|did|does|is|are|was|were|will|can|could)\b.*\?/],
]

export function occasionOf(said: string): Occasion {
  const plain = said.toLowerCase().replaceAll('’', "'")
  return signs.find(([, sign]) => sign.test(plain))?.[0] ?? 'anything'
}

/** The character is to go on with what it tells. */
export const wantsMore = (said: string) =>
  /^\W*(tell me more|go on|continue|and then|then what|what happened)\b|\b(story|tale)\b/i.test(said)

/** Somebody may be in danger: then nothing but care counts. */
export const isDespair = (said: string) =>
  /\b(suicid\w*|kill(ing)? myself|end (my life|it all)|want to die|(hurt|harm|cut)(ing)? myself|self.?harm|no reason to live|better off (dead|without me))\b/i.test(
    said,
  )

/** What somebody tells of themselves, as it is said back to them: "your cat is called Mimi". */
export const factsIn = (said: string): string[] =>
  said
    .replaceAll('’', "'")
    .split(/[.!?,;\n]+| (?:but|because|so) | and (?=(?:i|he|she|it|we|they|my)\b)/i)
    .flatMap(clause => {
      for (const [pattern, fact] of facts) {
        const found = pattern.exec(clause.trim())
        if (found) return fact(found.slice(1).map(toYou))
      }
      return []
    })

const facts: [RegExp, (parts: string[]) => string][] = [
  [
    /^my ([\w' -]{2,40}) (is|are|was|were|has|have|lives|works|likes|loves) ([\w' -]{2,60})$/i,
    parts => `your ${parts.join(' ')}`,
  ],
  [/^i(?:'m| am) (an? [\w' -]{3,40}|from [\w' -]{3,40})$/i, ([what]) => `you are ${what}`],
  [
    /^i ((?:like|love|play|collect|study|have|live in|grew up in|work (?:as|at|in|for)) [\w' -]{2,60})$/i,
    ([what]) => `you ${what}`,
  ],
]

const you: Record<string, string> = { my: 'your', mine: 'yours', me: 'you', i: 'you', am: 'are', myself: 'yourself' }
const toYou = (part: string) => part.replace(/\b(my|mine|me|i|am|myself)\b/gi, word => you[word.toLowerCase()] ?? word)
