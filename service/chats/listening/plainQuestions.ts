import { lazily } from '../../../src/common/lazily'
import { ownText } from '../../storage/ownFiles'
import { hear } from './hearing/hear'
import type { Lines } from './Lines'
import type { SoFar } from './SoFar'
import { isQuestion } from './words/sentences'
import { tidy } from './words/tidy'
import { stem, wordsOf } from './words/words'

/** Questions to which everybody expects a plain answer: "Are you there?", "What should I do first?", "What can I cook with eggs?" */
export function toPlainQuestion(text: string, soFar: SoFar, lines: Lines): string | undefined {
  if (isThere.test(text)) return lines.plainly('stillHere')
  if (isNormal.test(text)) return lines.plainly('commonEnough')
  const advice = asksForStart.test(text) ? firstStepFor(soFar) : asksForDish.test(text) ? dishFor(text) : undefined
  return advice && lines.of('', {}, advice)
}

const opening = '^(?:(?:and|so|but|ok|okay|then|oh|hey|hello|quick question|\\p{L}+\\?)[ ,.]+)*'
const isThere = new RegExp(
  `${opening}(?:(?:are )?you (?:still )?(?:there|here|awake|with me|listening)|still (?:there|here|awake)|anybody (?:there|here|home))\\W*$`,
  'iu',
)
const isNormal = new RegExp(`${opening}(?:is|are) (?:this|that|it|these) (?:\\w+ )?normal\\W*$`, 'iu')
const asksForStart = new RegExp(
  `${opening}(?:${[
    'what (?:should|do|can|shall|could|must) i (?:even |now )?(?:do|try)(?: (?:now|first|next|then|about (?:it|this|that)))*',
    '(?:where|how) (?:do|should|can|could) i (?:even )?(?:start|begin|start over|deal with (?:it|this|that)|fix (?:it|this|that)|get (?:over|through) (?:it|this|that))',
    'what now',
    'any (?:advice|tips?|ideas?)',
  ].join('|')})\\W*$`,
  'iu',
)
const asksForDish =
  /\bwhat (?:can|could|should|do|shall|would) (?:i|we|you) (?:\w+ )?(?:cook|make|eat|bake|do with)\b|\bwhat (?:to|is there to) (?:cook|make|eat|bake)\b|\brecipe\b/i

/** Each line with the words for which it is meant. */
const read = (file: string) => ownText(`cast/${file}.txt`)
const firstSteps = lazily(() =>
  read('firstSteps')
    .split(/^# /m)
    .slice(1)
    .map(part => {
      const [words = '', ...lines] = part.trim().split('\n')
      return { words: words.split(' '), lines }
    }),
)
const dishes = lazily(() =>
  Array.from(read('dishes').matchAll(/^([a-z ]+): (.+)$/gm), ([, words = '', line = '']) => ({
    words: words.split(' ').map(stem),
    line,
  })),
)

/** So many messages back, it is clear what "it" is. */
const nearby = 4

/** What to do first about the last trouble that the user has told. */
function firstStepFor({ lately }: SoFar): string[] | undefined {
  for (const said of lately(nearby).toReversed()) {
    if (isQuestion(tidy(said))) continue
    const { kind, isSure } = hear(said)
    const words = new Set([...wordsOf(tidy(said)), ...(isSure ? [kind.name, ...kind.like] : [])])
    const step = firstSteps().find(step => step.words.some(word => words.has(word)))
    if (step) return step.lines
  }
  return undefined
}

function dishFor(text: string): string[] | undefined {
  const there = new Set(wordsOf(text).map(stem))
  const [best] = dishes()
    .map(({ words, line }) => ({ line, has: words.filter(word => there.has(word)).length, all: words.length }))
    .filter(({ has, all }) => has === all || has > 1)
    .sort((a, b) => b.has - a.has || a.all - b.all)
  return best && [best.line]
}
