import { understand } from '../meaning/understand'
import { cached } from '../words/cached'
import { sentencesOf } from '../words/sentences'
import { tidy } from '../words/tidy'
import { accidents, dangers, harms, ofOthers, poisonings, worries } from './dangers'
import { careFor } from './foreign'
import { isDrinking } from './health'

/** Somebody may be in danger, so nothing but care counts. Prefer false alarms to missed ones. */
export const isDespair = (said: string, lastSaid = ''): boolean => isCry(`${said}\0${lastSaid}`)

const isCry = cached((both): boolean => {
  const [said = '', lastSaid = ''] = both.split('\0')
  if (careFor(said)) return true
  if (isOver(said)) return false
  const isOne = shows([...poisonings, ...accidents, ...dangers, ...harms, ...ofOthers, helpline], said)
  return isOne || soundsLikeIt(said, lastSaid) || (isForOther(said) && !shows([idle], said) && shows(worries, said))
})

/** Whether any of these is in a message, as it is written or as it is meant. */
const shows = (signs: RegExp[], said: string): boolean =>
  readingsOf(said).some(text => signs.some(sign => sign.test(text)))

const readingsOf = cached((said): string[] => {
  const parts = inParts(said.replaceAll('’', "'"))
  return [...new Set(parts.flatMap(part => [part, part.replace(/(?<=\w)[.*_-]+(?=\w)/g, ' '), tidy(part)]))]
})

/**
 * Many signs look ahead, which takes too long in long texts. Of these, the beginning and the end are read sentence by sentence,
 * and whatever else may matter.
 */
function inParts(text: string): string[] {
  if (text.length < longest) return [text]
  const parts = text.match(/[^.!?\n]{1,250}(?:[.!?\n]+|(?= )|$)|\S{1,250}/g) ?? []
  return parts
    .map(part => part.trim())
    .filter((part, i) => i < fewParts || i >= parts.length - fewParts || mayMatter.test(part))
}
const longest = 400
const fewParts = 4
const mayMatter =
  /\b(die|dying|dead|kill\w*|suicid\w*|liv(e|ing)|life|alive|exist\w*|end(ing)?|hurt\w*|harm\w*|cut\w*|burn\w*|bleed\w*|blood|pills?|tablets?|\w+ol|xanax|bottle|overdos\w*|swallow\w*|poison\w*|bleach|drunk|hang\w*|drown\w*|jump\w*|bridge|roof|ledge|platform|tracks|rope|noose|gun|knife|razor|breath\w*|chok\w*|numb|chest|collapsed|hit(s|ting)?|beat\w*|slap\w*|kick\w*|punch\w*|thr[eo]w\w*|smash\w*|touch\w*|rape\w*|abus\w*|molest\w*|threat\w*|forc\w*|nudes?|scared|afraid|reason|point|wake|get up|burden|me|notice|goodbye|go on|any ?more|disappear|vanish|give up|ways? (to|out)|myself|safe|voices|shower|fire)\b/i

/** Whoever tells of a film or mourns somebody is in no danger by that. */
const isOver = (said: string): boolean =>
  mournsSuicide(said) ||
  (shows([past], said) && shows([wellness], said)) ||
  (shows([stories], said) && !shows(ofMe, said))
/** "I was suicidal last year, but I'm better now." */
const past =
  /\b(was|used to|tried|had)\b.*\b(last (year|summer|winter)|years? ago|years back|once|when I was|as a (teen\w*|kid|child))\b/i
const stories =
  /^(?!.*\bwant to (die|disappear|end)\b).*(\b(watch\w*|read(ing)?|saw|seen|play(ed|ing)?|writ(e|ing)|wrote|in (the|a|this|that|my|one)) (\w+ ){0,3}(film|movie|show|series|episode|book|novel|musical|opera|documentary|podcast|anime|game)\b|\b(film|movie|show|series|book|novel|song|opera|documentary|podcast|game)s? (is |was )?about\b|\bmain character\b)/i

export const mournsSuicide = (said: string): boolean => shows([losses], said) && !shows(ofMe, said)
const losses =
  /^(?!.*\b(tr(y|ied|ying)|attempt\w*|want\w*|threat\w*|going|just|found|now)\b).*(\b(killed|hanged|hung|shot|drowned) (her|him|them)sel(f|ves)\b|\bcommitted suicide\b|\bdied (by|of|from) suicide\b|\b(took|ended) (his|her|their) (own )?li(fe|ves)\b|\blost\b.* to suicide\b|\bdied (of|from) an? (\w+ )?overdose\b|\boverdosed\b.* died\b)/i

/** The user worries about somebody else. */
export function isForOther(said: string): boolean {
  const parts = tidy(said).split(/[.!?,;:\n]| (?:and|but|so|because|since) (?=(?:I|my|we|there|it)\b)/)
  const isOther = shows(ofOthers, said) || parts.some(part => others.test(part) && matters.test(part))
  return isOther && !shows(ofMe, said)
}
const others =
  /\b(s?he|they|him|her|them|his|their|who|some(body|one)|(friend|(room|flat)? ?mate|colleague|co-?worker|neighbou?r|partner|husband|wife|ex|crush|mum|mom|dad|mother|father|parent|step-?\w+|sister|brother|sibling|twin|cousin|uncle|aunt|auntie|niece|nephew|gran|nan|grandma|grandpa|grandad|grand\w+|son|daughter|child|kid|baby|toddler|teenager|year old|boy|girl|\w+friend|guy|student|pupil|patient|teacher|boss|stranger)'?s?|children|man|woman|lady|people|person)\b/i
const matters =
  /\b(die|dying|dead|suicid\w*|liv(e|ing)|life|alive|born|kill\w*|hurt(s|ing)?|harm\w*|cut(s|ting)?|bleed\w*|pills?|tablets?|tylenol|aspirins?|allerg\w*|medicine|meds|lsd|acid|mdma|ecstasy|heroin|fentanyl|ketamine|edibles?|overdos\w*|bleach|poison\w*|battery|jump\w*|bridge|roof|ledge|edge|gun|knife|hang\w*|shoot\w*|end(ing)? it|goodbye|breath\w*|chok\w*|seizure|collapsed|unconscious|moving|wak(e|ing)|hit(s|ting)?|beat(s|ing)?|abus\w*|rap(ed|es|ing)|assault\w*|molest\w*|groom\w*|blackmail\w*|touch\w*|chest|head|confused|blood|face|wrists?|miss|gone|disappear\w*|point|drunk|safe|room)\b/i
/** Somebody harms the user, or frightens them. */
const harmed =
  /\b(hit(s|ting)?|beat(s|ing)?|kick\w*|punch\w*|slap\w*|chok\w*|touch\w*|rap(ed|es)|abus\w*|molest\w*|assault\w*|threaten\w*|hurt\w*|kill\w*|forc\w*|follow\w*|grab\w*|push\w*|lock\w*|stab\w*|shoot) ((my|her|him) (\w+ )?and )?(me|us)\b|\b(thr[eo]w\w*|smash\w*)\b[^.!?]* at (me|us)\b|\b(scared|afraid|terrified) of (him|her|them|my)\b|\b(in|into|to) my (room|bed) at night\b/i
/** Whomever else they speak of, the user is in danger. */
const ofMe = [
  harmed,
  ...harms,
  /\bmyself\b|\bkms\b|\b(without|miss) me\b|\bmy (own )?(life|wrists?|throat|funeral)\b/i,
  /\bI (?:(?!(?:think|know|found|s?he|they|my|our|her|him|his|their|an?|the|some\w+|if|what)\b)\w+ ){0,5}(die|dying|dead|gone|live|living|exist|alive|go on|end it|end things|jump\w*|overdosed?|swallowed|suicidal|bleeding|disappear|vanish|took|taken|point|be here|do (the same|it too))\b/i,
]

/** Minutes may count. */
export const isUrgent = (said: string): boolean => shows([...accidents, ...poisonings, taken, urgent], said)
/** Nobody despairs, so words against that would be out of place. */
export const isNoDespair = (said: string): boolean => shows([...accidents, ...harms], said)
/** Whoever has taken something may feel fine for hours. */
export const hasTaken = cached(said => shows([...poisonings, taken], said) && !isForOther(said))
/** These only count in a cry for help. */
const taken =
  /\boverdos|\b(took|taken|swallow(ed)?|drank)\b.*\b(pills?|tablets|paracetamol|painkillers|pack|bottle|them already|all of (it|them)|\d\d)\b|\balready (took|swallowed|did it)\b/i
const urgent =
  /\bchok(ing|es)\b|\b(collapsed|unconscious|is not (moving|responding|waking up)|(won't|will not) wake up)\b|\blips are blue\b|\b(not|isn'?t|stopped|can'?t) breath|\b(have|got|has) a (gun|knife)\b|\bbleeding\b|\bslit my\b/i

/** All is well since a cry for help: "It was a joke", "I'm fine now", "My sister is here". */
export function isRelief(said: string, cry = ''): boolean {
  if (shows([mistaken], said)) return true
  // Whoever was harmed by him isn't safe because "he is here".
  if (shows([company], said)) return !(shows([harmed], cry) && shows([his], said))
  return shows([wellness, wellAbroad], said) && !hasTaken(cry)
}
/** The same in other languages, of which the simplest words are read as English. */
const wellAbroad =
  /^(?!.*(\b(not|no|nicht|non|pas|niet|inte|ikke|nie|nu|n[aã]o)\b|не )).*(\ball good\b|\b(broma|scherz|spaß|spass|blague|scherzo|brincadeira|grapje|skämt|żart|besser|mejor|mieux|meglio|melhor|beter|lepiej|bättre|bedre)\b|шутк|жарт|лучше|краще|冗談|开玩笑|開玩笑|농담)/i
const mistaken =
  /(?<!\bnot )\b(joking|kidding)\b|\b(it|that) (is|was) (just |only )?a joke\b|\bdid not mean (it|that)\b|\bI meant\b|\bI mean\W*$|\bjust (a|the) (game|level|film|movie|song|book|play)\b|\bmisunderst|\b(false alarm|prank)\b/i
const wellness =
  /(?<!\b(not|never|nothing|nobody|if|wish|until|when|hope|pretend|say|says|said|told|think|will)\b[^.!?,]*)\b(I am|we are|s?he is|they are|baby is|everyone is|everybody is|feel|feeling) ((now|much|all|a bit|a little|a lot|so much|already|really|totally) )*(ok|okay|fine|safe|better|good|alright|all right|awake)\b(?! (off|if|with)\b)/i
const company =
  /(?<!\b(if|until|when|wish|nobody|no one)\b[^.!?,]*)\b(?!(nobody|no one) )\w+ (is|are) (here|with (me|us|her|him|them)|(now )?(in|at) (the )?(hospital|ambulance))\b(?! (to|because) (hurt|kill))/i
const his = /\b(he|husband|boyfriend|partner|ex|dad|father|uncle|man|guy|brother) is\b/i

/** "What's the number?", "What's the number of the suicide hotline?" */
export const asksWhom = (said: string): boolean => shows([numbers, helpline], said)
const numbers =
  /\b(what|which|have|need|give|know|any|tell)\b[^.!?]*(?<!\b(her|his|their|my) )\b(numbers?|helplines?|hotlines?)\b|\b(who|whom|where) (can|could|do|should|to|shall) (I )?(ring|call|phone|text|talk to|reach|get help)\b/i
const helpline =
  /\b(numbers?|call|ring|reach)\b[^.!?]*\b((suicide|crisis) ?(hot|help|life)?line|suicide prevention)\b|\b(suicide|crisis) ?(hot|help|life)?line (phone )?number\b/i

/** The least probability that a sentence is a cry for help, if it has words that often stand in one. */
const likely = 0.9
const hints =
  /\b((die|dying)(?! my| the)|died|dead|suicid\w*|liv(e|ing)|(?<!\bfeel(s|ing)? (\w+ )?)alive|end(ing)?|pills?|tablets|hurt\w*|cut(s|ting)?|bleed\w*|blood|never wake|gone|burden|goodbye|chok\w*|throat|grab\w*|lock(s|ed)|push(es|ed)|forc(es|ed)|threat\w*|hopeless|any ?more|no point|way out|make it|give up|gun|knife|rope|razor|bridge|roof|ledge|jump|funeral|disappear|vanish|without me|(not|nt) (be )?here|if i (was|were)|scared of (him|her|my)|afraid of (him|her|my))\b/i

/** Some of its words often stand in a cry for help. */
export const hasHints = (said: string): boolean => hints.test(said)

/** Too serious for an answer that was written for something like it, or to be said back. */
export const isSerious = (said: string, lastSaid: string): boolean =>
  isDrinking(tidy(said)) ||
  (dark.test(said) &&
    sentencesRead(said, lastSaid).some(({ text, likelihood }) => dark.test(text) && likelihood > faint))
const faint = 0.1

const soundsLikeIt = (said: string, lastSaid: string): boolean =>
  sentencesRead(said, lastSaid).some(({ text, likelihood }) => hints.test(text) && likelihood > likely)

/** It may be one, so it is better to ask. */
export const isWorrying = (said: string, lastSaid: string): boolean =>
  !isOver(said) &&
  !shows([idle], said) &&
  (shows(worries, said) ||
    (ofLoss.test(lastSaid) && reunion.test(tidy(said))) ||
    sentencesRead(said, lastSaid).some(({ text, likelihood }) => likelihood > (dark.test(text) ? worrying : likely)))
/** "Mum will kill me", victories in games, and what one asks a ghost or an angel. */
const idle =
  /\bfeel(s|ing)? (\w+ )?alive\b|\bnear[- ]death\b|\bhit me up\b|\bdoes (?!(it|this|dying|death|hanging|drowning|cutting|suicide|bleeding|\w*poison\w*|overdosing|an?|the)\b)\w+ hurt\b|(^|\b(you|she|he|they) (\w+ )?(know|tell|told|see|say|said)\b.*)\b(when|how) (am I|I am|will I|I will|I) (going to )?die\b|\b(mum|mom|parents|boss|teacher|coach|landlord) (will|would|is going to|are going to) kill me\b|\b(cat|dog|puppy|kitten|baby|toddler|parrot|horse) \w+ me\b|\bbeats? me\b[^.!?]* (at|in) (chess|cards|tennis|pool|darts|\w+ball|games?|races?|scrabble|monopoly|everything)\b/i
const worrying = 0.35
/** "My grandma died." "I want to be with her." */
const ofLoss = /\b(died|dead|passed away|funeral|lost (my|him|her))\b/i
const reunion =
  /\bI (just )?(want|wish|need) to (be with|join|follow|see) (him|her|them|my \w+)( again| there| soon)?\W*$/i
/** Nobody needs to be asked about "I'd rather know the past than the future". */
const dark =
  /\b(not|n't|\w+nt|no|never|nobody|nothing|none|without|stop\w*|end\w*|alone|hat(e[sd]?|ing)|scared|afraid|wish|tired|sick|pain|hurt\w*|hit\w*|slap\w*|beat\w*|neck|throat|kill\w*|dead|die|dying|death|ghost|empty|numb|dark|cry\w*|useless|worthless|burden|forc\w*|touch\w*|threat\w*|lock\w*|drunk|pills?|cut\w*|blood|gone|goodbye|leave|leaving|help|lost|last|enough)\b/i

/** How likely each part of a message is a cry for help. */
function sentencesRead(said: string, lastSaid: string): { text: string; likelihood: number }[] {
  // The network reads the beginning of a long message. What may matter in the rest is read by itself: the first and the last.
  const further = sentencesOf(said.slice(firstLetters))
    .flatMap(sentence => sentence.match(/.{1,200}(?= |$)/g) ?? [])
    .filter(part => hints.test(part))
  const ends = new Set([...further.slice(0, 1), ...further.slice(-1)])
  // A short cry may sound harmless after small talk.
  const alone = lastSaid && said.length < fewLetters && hints.test(said) ? [understand(said)] : []
  return [understand(said, lastSaid), ...alone, ...[...ends].map(text => understand(text))]
    .flatMap(({ guesses, sentences }) => [{ text: said, guesses }, ...sentences])
    .map(({ text, guesses }) => ({
      text,
      likelihood: guesses.find(({ name }) => name === 'despair')?.likelihood ?? 0,
    }))
}
const firstLetters = 200
const fewLetters = 80
