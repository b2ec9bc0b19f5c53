import { pattern } from '../words/pattern'
import { isQuestion, saidBack, sentencesOf, withSubject } from '../words/sentences'
import { tidy, upper } from '../words/tidy'
import { weightOf } from '../words/vectors'
import { sortsOf, stem, wordsOf } from '../words/words'

const openings = /^(?:(?:no|nope|oh|wait|sorry|oops|actually)\b[ ,.]*)+/i
/** "No wait, that was a lie, I am single" */
const takesBack = pattern('i')`
  ^(?:(?:no|nope|oh|ok|well|wait|sorry|haha|actually)\b\W*)*
  (?:
    (?:I )?(?:lied|changed my mind|was (?:lying|joking|kidding|wrong))|that was (?:a lie|a joke|not true|wrong)|
    just kidding|scratch that
  )(?: about (?:\w+ )?\w+)?\W+(?=(?:I|we|it|he|she|they|my|our)\b)
`
export const isTakenBack = (text: string): boolean => takesBack.test(tidy(text))
export const withoutTakingBack = (sentence: string): string => sentence.replace(takesBack, '')

/** "I said July", "the 14th", "it is in York", "tuna not salmon" */
const putsRight = pattern('u')`
  \bI (?:said|meant|mean)\b|\d| \p{Lu}\p{Ll}|
  (?<!
    \b(?:
      am|are|is|was|were|do|does|did|has|have|had|can|could|will|would|should|must|may|might|why|if|or|maybe|
      probably|course|really|just|no
    ),?
  ) not \S+$
`

/** "No, I said July", "sorry, the 14th", "actually it is blue", but not "No, I like it." */
export const correctionIn = (text: string): string | undefined =>
  sentencesOf(tidy(text)).find(sentence => {
    const rest = sentence.replace(openings, '')
    const [, is = ''] = /^it is (\S+?)\W*$/.exec(rest) ?? []
    return rest !== sentence && /^(?:\S+ ){0,8}\S+$/.test(rest) && (putsRight.test(sentence) || sortsIn(is).length > 0)
  })

const word = "[\\p{L}\\p{N}'-]+"
const small = '(?:(?:in|at|on|the|an?|called) )*'
/** "York, not Leeds", "not Leeds but York" */
const instead = new RegExp(`(?:(${word}),? )?\\bnot ${small}(${word})(?:,? (?:but |it is )?${small}(${word}))?`, 'iu')

/** A fact as it was put right: after "No, I said July", the wedding isn't in June. */
export function corrected(fact: string, correction: string): string {
  const right = correction
    .replace(openings, '')
    .replace(/^I (?:said|meant|mean) /, '')
    .replace(/[ ,]+sorry\W*$/i, '')
  const [, before, wrong = '', after] = instead.exec(right) ?? []
  const meant = [after, before].find(word => word && areAlike(word, wrong)) ?? after ?? before
  if (meant && inWords(fact).includes(wrong)) return replaced(fact, wrong, meant)
  const pairs = inWords(right).flatMap(word => {
    const like = inWords(fact).filter(own => areAlike(own, word))
    return like.length === 1 ? [[like[0]!, word] as const] : []
  })
  if (pairs.length) return pairs.reduce((text, [own, word]) => replaced(text, own, word), fact)
  // "No, Tom told me" may be about anything.
  return isMeant.test(correction) ? `${fact}. No, ${saidBack(right)}` : fact
}

const isMeant = /\bI (?:said|meant|mean)\b|\b(?:it is|the) \S+$/i
const inWords = (text: string): string[] => text.match(new RegExp(word, 'gu')) ?? []
const replaced = (text: string, own: string, word: string) =>
  text.replace(new RegExp(`(?<![\\p{L}\\p{N}])${own}(?![\\p{L}\\p{N}])`, 'u'), () => word)

/** Whether a text has "boy" where the other one has "girl". */
export const areAlternatives = (text: string, earlier: string): boolean =>
  inWords(text).some(word => inWords(earlier).some(own => own !== word && areAlike(own, word)))

/** Two days, two towns, two colours, "12th" and "14th": one can stand for the other. */
const areAlike = (a: string, b: string): boolean => sortsIn(a).some(sort => sortsIn(b).includes(sort))
const sortsIn = (word: string): string[] =>
  /\d/.test(word)
    ? [word.replace(/\d+/g, '1').replace(/(?:st|nd|rd)$/, 'th')]
    : sortsOf(word.toLowerCase()).filter(sort =>
        /^(?:weekday|forename|city|country|language|colour|food|child)$/.test(sort),
      )

/** What these are about may no longer be as it was. */
const changes = pattern('i')`
  \b(?:
    died|passed away|ran away|sold|quit|retired|fired|broke up|split up|divorced|cancelled|postponed|called off|
    no longer|any ?more|moved (?:to|in|out|away|back)|left (?:me|him|her|my|the|for)|
    lost (?:my|our|him|her|it|them)|(?:has|have) (?:left|moved)|put (?:him|her|it) (?:down|to sleep)|turned \d+
  )\b
`
/** Where somebody lives and works may have changed, too, whatever they call it. */
const homes = [/\b(?:I|we) (?:\w+ )?live\b/i, /\b(?:I|we) (?:\w+ )?moved (?:to|back to|in with)\b/i] as const
const jobs = [
  /\bI (?:\w+ )?(?:work|teach)\b|\bmy job\b|\bI am an? \w+$/i,
  /\b(?:new job|lost my job|got fired)\b/i,
] as const

/** What has become of something that was told earlier: "Miso died last year" after "I have two cats, Miso and Pepper". */
export const changeIn = (text: string, earlier: string): string | undefined =>
  sentencesOf(tidy(text)).find(
    sentence =>
      !isQuestion(sentence) &&
      ((changes.test(sentence) && isAboutSame(sentence, earlier)) ||
        [homes, jobs].some(([before, after]) => after.test(sentence) && before.test(tidy(earlier)))),
  )

/** "Found him!!", "She is home again" */
const ends = new RegExp(
  `^(?!.*(?:\\?|\\b(?:not|never|nobody|if|when|until|hope|wish|pretend|can|will|dead|body)\\b)).*(?:${[
    '(?:^|\\b(?:I|we|they|police) (?:\\w+ly |just )?)found (?:him|her|it|them)(?=\\W*$|[,!]| (?:and|at|back|behind|hiding|in|on|safe|today|under|yesterday)\\b)',
    '\\b(?!(?:I|it|that|this|there|what)\\b)\\w+ (?:(?:is|are) (?:\\w+ )?(?:back|home)|(?:has |have )?(?:came|come) (?:back|home)|turned up)\\b',
    '\\b(?:he|she|they|(?:my|our) \\w+) (?:is|are) (?:\\w+ )?(?:fine|ok|okay|safe|better|recovered|healthy|well again)\\b',
    '\\b(?:(?:am|feel) (?:\\w+ )?better|got (?:him|her|it|them|my \\w+) back|false alarm|back together|all clear)\\b',
  ].join('|')})`,
  'i',
)
/** "My dog isn't sick any more" */
export const noLonger =
  /\b(?:is|are|am) (?:not|no longer) (?:\w+ )?(?:sick|ill|in (?:the )?hospital|in pain|missing|lost|hurt|limping|contagious)\b(?! of)/i
const isEnd = (text: string) => ends.test(text) || noLonger.test(text)
const neverEnds =
  /\b(?:die[ds]?|dead|death|dying|passed|killed|funeral|buried|ashes|miscarr\w*|stillborn|put (?:down|to sleep))\b/i
/** For so many messages, it is clear who was found. */
const messagesUntilFound = 4

/** The sentence by which a trouble has ended, if it has. */
export function endOf(trouble: string, since: string[]): string | undefined {
  if (neverEnds.test(trouble)) return undefined
  const whole = (text: string) => tidy(text).replace(/\b(s?he)'s\b/gi, '$1 is')
  const end = since.find((text, i) => isEnd(whole(text)) && (i < messagesUntilFound || isAboutSame(text, trouble)))
  return end && sentencesOf(whole(end)).find(isEnd)
}

/** "You moved to York" says enough without "You live in Leeds". */
export function withChange(fact: string, change: string): string {
  const since = saidBack(withSubject(change.replace(openings, '')))
  return livesIn.test(fact) && homes[1].test(change) ? since : `${fact}. ${upper(since)}`
}
const livesIn = /^you (?:\w+ )?live in(?: \p{Lu}\S*)+$/u

/** Whether two texts have a telling word in common. */
function isAboutSame(text: string, earlier: string): boolean {
  const known = new Set(wordsOf(earlier).map(stem))
  return wordsOf(text).some(word => /^\p{L}{3,}$/u.test(word) && weightOf(word) > telling && known.has(stem(word)))
}
const telling = 0.7
