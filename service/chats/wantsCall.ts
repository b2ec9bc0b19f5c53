import { isDespair } from './listening/hearing/despair'

const call = '((call|ring|phone) me|give me a (call|ring))'
const wishes = [
  // "Call me Ada" is about a name, and "They call me" is not meant for the character.
  `(^|[.!?,;]|\\b(please|just|and|so|then|now|ok|okay|hey))\\s*${call}`,
  `\\b((can|could|will|would|can't|won't) you|(want|like|love|need|wish) you to|why (don't|not) you|why not)( \\w+)? ${call}`,
].map(
  wish => new RegExp(`${wish}(?= *([.!?,;)]|$|(now|please|back|up|again|then|instead|on the phone|right)\\b))`, 'i'),
)

/** Whether somebody asks the character to call them on the phone. */
export const wantsCall = (said: string): boolean => wishes.some(wish => wish.test(said)) && !isDespair(said)
