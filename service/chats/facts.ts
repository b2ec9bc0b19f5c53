/** What somebody tells of themselves, as it is said back to them: "your cat is called Mimi". */
export const factsIn = (said: string): string[] =>
  clausesOf(said).flatMap(clause => {
    for (const [pattern, fact] of facts) {
      const found = pattern.exec(clause)
      if (found) return fact(found.slice(1).map(toYou))
    }
    return []
  })

const facts: [RegExp, (parts: string[]) => string][] = [
  [
    /^my ([\w' -]{2,40}) (is|are|was|were|has|have|lives|works|likes|loves) ([\w' -]{2,60})$/i,
    parts => `your ${parts.join(' ')}`,
  ],
  [/^i(?:'m| am) (an? (?!bit|little|lot)[\w' -]{3,40}|from [\w' -]{3,40})$/i, ([what]) => `you are ${what}`],
  [
    /^i ((?:like|love|play|collect|study|have|want to|live in|grew up in|moved to|work (?:as|at|in|for)) [\w' -]{2,60})$/i,
    ([what]) => `you ${what}`,
  ],
]

/** The name by which somebody wants to be called. */
export function nameIn(said: string): string | undefined {
  const name =
    /\bmy name(?:['’]s| is) ([\p{L}'-]+)/iu.exec(said) ??
    /(?:\b[Cc]all me|\bI(?:['’]m| am) called|^(?:Hi|Hello|Hey|hi|hello|hey)\b[^.?]*\bI(?:['’]m| am)) (\p{Lu}[\p{L}'-]*)/u.exec(
      said,
    )
  return name?.[1]?.replace(/^./u, first => first.toUpperCase())
}

/** A thing or a person that somebody speaks of: "your little sister", "the train". */
export function subjectIn(said: string): string | undefined {
  for (const clause of clausesOf(said)) {
    const [, article = '', adjectives = '', noun = ''] = mention.exec(clause.toLowerCase()) ?? []
    if (noun && !vague.test(noun)) return `${/my|our/.test(article) ? 'your' : 'the'} ${adjectives}${noun}`
  }
  return undefined
}

const mention = new RegExp(
  String.raw`\b(my|our|the|an?) ((?:(?:${[
    'old|new|young|little|big|small|large|long|short|first|last|second|next|best|favou?rite|whole|own',
    'nice|good|great|bad|lovely|strange|weird|funny|sad|happy|quiet|loud|real|warm|cold|hot',
    'red|blue|green|yellow|black|white|grey|brown',
    String.raw`\w+(?:ful|ous|less|ible|ical)`,
  ].join('|')}) )*)([a-z]{3,})`,
)
const vague =
  /^(lot|bit|few|way|day|time|things?|kind|sort|while|same|other|only|whole|one|most|moment|couple|very|really|so|more)$/

const clausesOf = (said: string) =>
  said
    .replaceAll('’', "'")
    .split(/[.!?,;\n]+| (?:but|because|so) | and (?=(?:i|he|she|it|we|they|my)\b)/i)
    .map(clause => clause.trim())

const you: Record<string, string> = { my: 'your', mine: 'yours', me: 'you', i: 'you', am: 'are', myself: 'yourself' }
const toYou = (part: string) => part.replace(/\b(my|mine|me|i|am|myself)\b/gi, word => you[word.toLowerCase()] ?? word)
