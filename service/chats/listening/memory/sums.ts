import { plain } from '../words/words'

const signs: Record<string, (a: number, b: number) => number> = {
  '+': (a, b) => a + b,
  '-': (a, b) => a - b,
  x: (a, b) => a * b,
  '*': (a, b) => a * b,
  '/': (a, b) => a / b,
}

const spoken: Record<string, string> = { times: 'x', plus: '+', minus: '-' }

/** "What is 17 x 23?", but not "Are you open 24/7?" */
export function sumIn(text: string): number | undefined {
  // Fractions and longer sums are beyond them.
  if (text.match(/\d+(?:\.\d+)?/g)?.length !== 2) return undefined
  if (!/\b(what is|how much|count|calculate|sum|makes?)\b|=|^\W*\d[\d. ]*\S+[\d. ]*\d\W*$/i.test(plain(text)))
    return undefined
  const [, a, sign = '', b] = /(\d+(?:\.\d+)?) ?([-+x*/]|times|plus|minus) ?(\d+(?:\.\d+)?)/i.exec(text) ?? []
  const work = signs[spoken[sign.toLowerCase()] ?? sign.toLowerCase()]
  return work && Math.round(work(Number(a), Number(b)) * 100) / 100
}

/** The last of several things or people: "There are two, Bishop and Mrs Harrow." */
export const oneOf = (text: string): string | undefined =>
  /\b(?:and|or) ((?:an?|the|my|Mrs?|Miss) [^,.;:!?]+|\p{Lu}\p{L}+)(?=[.!?])/u.exec(text)?.[1]

/** "Do you like it hot or cold?" asks for no yes or no. */
export const eitherOr = (text: string): string | undefined =>
  / or (?!(?:what|not|so|something|anything|maybe|is|are|do|did)\b)((?:[\p{L}\d'-]+ ?){1,4})\W*$/iu
    .exec(text)?.[1]
    ?.trim()

/** The second of two alternatives: "Tea or coffee?" */
export const choiceIn = (text: string): string | undefined =>
  /(?<!\b(?:do|are|have) you\b.*)\S or (?!(?:what|not|so|something|is|are|do|did|does|was|have|has|should|like|am|just|anything|maybe|whatever)\b)((?:[\p{L}\d'-]+ ?){1,7})\W*$/iu
    .exec(text)?.[1]
    ?.trim()
