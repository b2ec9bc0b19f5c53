import { plain } from '../words/words'

const number = String.raw`(?:\d[\d.,:]*\d|\d|one|two|three|four|five|six|seven|eight|nine|ten|eleven|twelve|\w+teen|(?:twen|thir|for|fif|six|seven|eigh|nine)ty(?:[- ]\w+)?)`
const day = String.raw`(?:(?:mon|tues|wednes|thurs|fri|satur|sun)days?|january|february|march|april|(?<=of )may|may(?= \d|$)|june|july|august|september|october|november|december|today|tonight|tomorrow|yesterday|christmas|easter|(?:next|last) (?:week|month|year|summer|winter|spring|autumn)|\d+(?:st|nd|rd|th)|[12]\d{3})`

/** The words that answer a type of question, if a clause has them once only. */
const phrases: Record<string, RegExp> = {
  when: new RegExp(
    `(?:(?:on|in|at|by|until|till|since|before|after|from) )?(?:the )?(?:(?:next|last|this) )?${day}(?:(?: of| at| in| the|,)? (?:${day}|${number}(?: ?[ap]m)?\\b|morning|afternoon|evening|night))*`,
    'gi',
  ),
  clock: new RegExp(
    `(?:at |by |till |until |from )?(?:half past |quarter (?:past|to) )?${number}(?: ?[ap]m\\b)?`,
    'gi',
  ),
  age: new RegExp(`\\b${number}\\b`, 'gi'),
  where:
    /\b(?:in|at|near|under|behind|above|opposite|next to) (?!\d|(?:january|february|march|april|may|june|july|august|september|october|november|december|the (?:morning|afternoon|evening)|night|home)\b)(?:(?:the|a|an|my|our|his|her) )?[\p{L}'-]+(?: (?!(?:and|but|so|who|that|which|where|with|for|because|since|to|on|at|by|when|while|i|he|she|we|they|is|was|has|had)\b)[\p{L}'-]+)*/giu,
}

/** What questions ask for. */
const asks: [type: keyof typeof phrases, sign: RegExp][] = [
  ['clock', /\b(what|which) (time|hour)\b|\bhow (late|early)\b/],
  ['age', /\bhow old\b|\bage\b/],
  ['when', /\bwhen\b|\b(what|which) (day|days|date|month|year|season)\b/],
  ['where', /\bwhere\b|\b(which|what) (city|town|country|place|village|street)\b/],
]

/** Answers with what was asked for, not with all that was told: "Tuesday" instead of "You see the dentist on Tuesday". */
export function briefly(question: string, clause: string): string | undefined {
  const asked = plain(question)
  const type = asks.find(([, sign]) => sign.test(asked))?.[0]
  const found = type ? (clause.match(phrases[type]!) ?? []) : []
  return found.length === 1 ? found[0] : undefined
}
