import { hasJob } from '../memory/wanted'
import { plain, sortsOf, wordsOf } from '../words/words'
import { kindOfWords } from './catalogue'

/** A message that starts like this is a goodbye. */
const goes =
  /^(bye|goodbye|good night|night( \w+)?( or (day|morning)\b.*)?$|see you|sleep well|(i )?have to (go|run)|got to go|i must go)\b(?!.*\b(shift|tomorrow i)\b)|^(\S+ ){0,7}(goodnight|good night|bye bye|goodbye|bye$|see you later$)/

/** The same, or thanks, at the end of a message about something else. */
const partings: [string, RegExp][] = [
  ['goodbye', /^(good ?night|night|bye) \p{L}+,/iu],
  ['goodbye', /[,.!] (good ?night|night|bye|ciao|see you)( \p{L}+){0,2}\W*$/iu],
  ['thanks', /[,.!] (thanks|thank you|cheers)( \p{L}+){0,3}\W*$/iu],
]

const partedWays =
  /^(i|we|my|our|he|she|they)\b.*\b(split up|broke up|dumped me|left me|walked out on me|(getting|got|want|wants) (a divorce|divorced)|cheated on me|moved out on me)\b|^my (ex )?(fiancee?|husband|wife|boyfriend|girlfriend|partner) (has |just )*(left|moved out|walked out)(?= (in|last|yesterday|today|on|this|after|and)\b|$)/

/** Expressions of worry, whatever it is about. */
const worries =
  /^(i (am|feel|get|got) )?((so|very|really|just|a bit|quite) )*(worried|scared|afraid|anxious|nervous|terrified|frightened|panicking|dreading)\b|^what if\b/

/** Never joke about these, whoever was affected. */
const disasters = new RegExp(
  `\\b(${[
    '(?<!by )accident|car crash|coma|chemo|hospice|(a|his|her) stroke(?! of)|tumou?r|paraly[sz]ed|intensive care|(was|been|got) diagnosed|diagnosed with|is terminal$',
    'the cancer|(has|have|got) cancer|(months|weeks|days|long) to live|(few|\\d|two|three) days left|will not wake up',
    'abused?|assaulted|raped?|molested|stabbed|mugged|was attacked(?! by)|hate my body|not eaten (anything )?(in|for) \\w+ days|relapsed',
    'broke (his|her|their) (spine|back|neck|skull|hip)|lost (my|his|her) (leg|arm|sight|hearing|eyesight)|in prison|came too early',
    '(was|were|got) bombed|bombing|shooting at|fled|had to flee|refugee|burn(ed|t) down|can not have (children|a baby)',
    'social services|custody',
  ].join('|')})\\b`,
)
const deaths =
  /\b(miscarriage|stillborn|took (his|her|their) own life|no heartbeat|(the|his|her) funeral (was|is)|identify the body|never woke up|died at birth)\b|\b(lost|buried) (a|our|the|my|his|her) (baby|child|son|daughter|husband|wife|mum|dad|mother|father|brother|sister|twin|parents|grandson|granddaughter)(?=$| (in (?!the)|last|two|three|when|to|because|and|this|on|yesterday|before|after)\b)/
/** Nobody needs to be shocked about it any more. */
const longAgo = /\b(\w+ )?years ago\b|\b(when|since) i was (a|an|\w+|\d+)\b|\bas a (child|kid)\b/
/** The words for people that the user may know. */
const people = /^(relative|partner|person|forename)$/

/** Wrongs that nobody should suffer. */
const wrongs =
  /\b(shouted|yelled|screamed|swore|laughed|snapped|spat) at me\b|\b(insulted|ignored|bullied|threatened|mocked|robbed|humiliated|lied to) me\b/

/** Questions that hope for a kind no. */
const selfDoubts =
  /\b(am i|was i|(do you think|does it mean) (that )?i am|makes? me) (just |really |being |so )*(silly|stupid|weird|mad|crazy|daft|pathetic|selfish|childish|overreacting|a (bad|terrible|horrible|awful) (?!cook|singer|dancer|driver)\w+)\b|\b(did i do|have i done) (something|anything) wrong|\b(wrong|silly|stupid|selfish|mean|weird) of me\b|^i .*\bis (it|that) (silly|stupid|weird|strange|odd|mad|daft|crazy)\b/

/** "I am a clockmaker" describes the user. */
function isTrade(text: string): boolean {
  const words = plain(text)
  const [, first] = /^(\w+)(?:,| in | at | on |$)/.exec(words) ?? []
  if (first && sortsOf(first).includes('job')) return true
  return (
    /^i (fix|mend|sell|teach|guard|repair|drive) (?!my|it|a (?!bus|truck|taxi|lorry|van|train|tram)|him|her)/.test(
      words,
    ) ||
    (/^i (am|was|work as|used to be) an? (?!.*student)/.test(words) && hasJob(words))
  )
}

/** The kind of a line that leaves no doubt. */
export function plainKindOf(text: string, asks: boolean): string | undefined {
  const all = wordsOf(text)
  const words = all.join(' ')
  const known = kindOfWords(all)
  if (known) return known
  if (goes.test(words)) return 'goodbye'
  if (asks) return selfDoubts.test(words) ? 'selfDoubt' : undefined
  if (/^(thanks|thank you)\b/.test(words)) return 'thanks'
  const parting = partings.find(([, sign]) => sign.test(text))
  if (parting) return parting[0]
  const isOld = longAgo.test(words)
  if (partedWays.test(words)) return isOld ? 'divorced' : 'heartbreak'
  const [, late] =
    /(\S+) (?:has |just |suddenly )?(?:died|passed away|drowned(?! in)|(?:was|were|got|been) (?:killed|murdered|shot))\b/.exec(
      words,
    ) ?? []
  if (late && (/^(he|she)$/.test(late) || sortsOf(late).some(sort => people.test(sort))))
    return isOld ? 'oldGrief' : 'grief'
  if (
    /^(i have|i have got|got|my|there is|we have)\b.*\b(exams?|finals?|midterm|test)\b.*\b(at \d|tomorrow|today|tonight|on \w+day|in the morning)/.test(
      words,
    )
  )
    return 'examSoon'
  if (deaths.test(words)) return isOld ? 'oldGrief' : 'grief'
  if (disasters.test(words)) {
    const isOfOthers = all
      .slice(0, 4)
      .some(word => /^(he|she|they)$/.test(word) || sortsOf(word).some(sort => people.test(sort)))
    return isOfOthers && !/^(i|we)\b|\bme\b/.test(words) ? 'someoneSick' : 'sadness'
  }
  if (worries.test(words)) return 'anxious'
  if (/^i am (now |only |just )?\d{1,2}( years old)?$/.test(words)) return 'aboutMe'
  if (/^(i )?(just |have |)(cried|been crying|am crying)\b/.test(words)) return 'sadness'
  if (wrongs.test(words)) return 'unfair'
  return isTrade(text) ? 'myWork' : undefined
}

/** Recognises a known phrase at either end of a longer text: "I am skipping school, do not tell anybody". */
export function kindInPassing(words: string[]): string | undefined {
  for (let count = Math.min(5, words.length - 1); count > 2; count--)
    for (const part of [
      words.slice(0, count),
      ...(/^(and|that|if|when)$/.test(words.at(-count - 1)!) ? [] : [words.slice(-count)]),
    ]) {
      const name = kindOfWords(part)
      if (name && saidInPassing.has(name)) return name
    }
  return undefined
}
const saidInPassing = new Set(['promise', 'thanks', 'goodbye', 'pause', 'luck', 'hush', 'groan'])
