import { cached } from '../words/cached'
import { isQuestion, sentencesOf } from '../words/sentences'
import { hashOf } from '../words/TextIndex'
import { tidy } from '../words/tidy'
import { rankOf } from '../words/vectors'
import { plain } from '../words/words'
import { learnt } from './learnt'

/** The number of weights. Traits share them, by their hash. */
export const manyTraits = 8192
/** Rarer words only count by themselves: what matters is "what did my _ do". */
const common = 500
const lastWords = 40

/** The words of a text, and how up to four of them follow each other. */
export function traitsOf(text: string): number[] {
  const words =
    plain(text)
      .match(/[\p{L}']+|\d+|\?/gu)
      ?.slice(-lastWords) ?? []
  const frame = ['^', ...words.map(word => (word === '?' || rankOf(word) < common ? word : '_')), '$']
  const traits = new Set(words)
  for (let i = 0; i < frame.length; i++)
    for (let end = i + 2; end <= Math.min(i + 4, frame.length); end++) traits.add(frame.slice(i, end).join(' '))
  return [...new Set([...traits].map(trait => hashOf(trait) % manyTraits))]
}

export function likelihoodOf(traits: number[], weights: Float32Array): number {
  const sum = traits.reduce((sum, trait) => sum + weights[trait]!, 0)
  return 1 / (1 + Math.exp(-sum / Math.sqrt(traits.length)))
}

/** "I changed all the locks. Why?" */
const short =
  /^(?:(?:and|or|for|by|in|on|at|from|with|to) )?(?:who|whom|whose|what|which|where|when|why|how)\b|\bremind me\b/i

/** The sentence of a message that asks, or all of it. */
export const askingIn = (text: string): string =>
  sentencesOf(tidy(text)).findLast(sentence => short.test(sentence) || isQuestion(sentence)) ?? text

/** "What a day!", "What now?" and "When I came in" don't ask back. */
const rhetorical =
  /\byou|^(what|how) (an?|now|else|next|nice|lovely|sweet|funny|awful|sad|cool)\b|^(why me|who (else|cares|knows))\b|^why (is|are|do|does) (life|people|it|everything|this|that)\b|^(when|what|where|how) (i|he|she|we|they|it|my|the) /i
/** After a sentence about oneself, a question is hardly about somebody else. */
const atLeast = 0.5

/** The probability that a message asks for something that the user has told. */
export const asksBack = cached((text): number => {
  const asked = askingIn(text)
  const likelihood = likelihoodOf(traitsOf(asked), learnt.asking)
  const goesOn = text.length > asked.length + 12 && /\b(i|my|me|we|our)\b/i.test(text) && !rhetorical.test(asked)
  return goesOn ? Math.max(atLeast, likelihood) : likelihood
})
