import { pattern } from '../../chats/listening/words/pattern'
import { tidy } from '../../chats/listening/words/tidy'
import { plain } from './reading'

/** A choice by all that a reader may write for it. */
export interface Named {
  ways: string[]
  /** Something to be done, or a thing, rather than something to say. */
  isDone: boolean
}

/** The choice that a message names, such as "Florian can have it" for "Give it to Florian." */
export function namedIn<T extends Named>(said: string, choices: T[]): T | undefined {
  if (asksAbout(said)) return
  const parts = said.split(/[,.!?;]+/).filter(part => tellingIn(part).length > 0)
  const whole = ` ${wordsOf(said).join(' ')} `
  const quoted = choices.filter(({ ways }) =>
    ways.some(way => {
      const words = wordsOf(way)
      const isWhole = parts.some(part => wordsOf(part).join(' ') === words.join(' '))
      return isWhole || (words.length >= manyWords && whole.includes(` ${words.join(' ')} `))
    }),
  )
  if (quoted.length) return quoted.length === 1 ? quoted[0] : undefined
  const telling = tellingIn(said)
  if (!telling.length) return
  const having = choices.filter(({ ways }) => telling.some(word => ways.some(way => tellingIn(way).includes(word))))
  const [only] = having
  const isAll = only?.isDone && telling.every(word => only.ways.some(way => tellingIn(way).includes(word)))
  return having.length === 1 && isAll ? only : undefined
}

/** Whoever asks what something is hasn't chosen it. "What about the piano?" and "Can I have it?" propose something. */
export const asksAbout = (said: string): boolean => question.test(wordsOf(said).join(' '))
const question = pattern()`
  ^((so|and|but|ok|well|wait|hey|um|hm+|oh) )*(?!what about|how about|why not|why do not (we|i|you)|do you want)
  (who|whose|what|where|when|why|how|which|is|are|was|were|did|does|do) (?!not (?!you|we|they|he|she|it))
`

/** "Let's go", "Can I have it?" */
export const tellsNothing = (said: string): boolean => tellingIn(said).length === 0

/** So many words of a choice are no accident. */
const manyWords = 4

const wordsOf = (text: string): string[] =>
  plain(tidy(text))
    .split(' ')
    .filter(word => word && word !== 'that')
const tellingIn = (text: string): string[] => wordsOf(text).filter(word => !saidWithAnyChoice.has(word))
const saidWithAnyChoice = new Set(
  `a an the this it its i me my we us our you he him she her they them is be to of for in on at with and then now first
  please ok well um oh hm sure maybe guess think say would could can should will shall must let s d ll want have
  has get gets give gives take takes choose pick go try use start begin one just`.split(/\s+/),
)
