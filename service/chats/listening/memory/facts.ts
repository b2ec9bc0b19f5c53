import { cached } from '../words/cached'
import { clausesOf, isQuestion, sentencesOf } from '../words/sentences'
import { tidy } from '../words/tidy'

/** What a message tells, clause by clause. */
export const factsIn = cached((message): string[] =>
  sentencesOf(tidy(message))
    .filter(text => !isQuestion(text) && !remarks.test(text))
    .flatMap(clausesOf),
)

/** Said to the character, or about what they said. */
export const remarks =
  /^(do not|please|you|(that|this) (is|was|sounds)(?! (in|on|at|when|because|with|for|my|our|the|a|an|\d+)\b))\b|\b(can|could|do|will) you\b/i
