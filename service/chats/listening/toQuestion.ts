import type { Kind } from './hearing/catalogue'
import type { Heard } from './hearing/hear'
import { known, maybeKnown, surelyKnown } from './Knowledge'
import type { Gaps, Lines } from './Lines'
import { oneOf, sumIn } from './memory/sums'
import { isAboutTheirs, recall, somebody, someName } from './recall'
import type { SoFar } from './SoFar'
import { wantsMore } from './weigh'

/** A joke about chess is mainly a joke, unless the character's story matches closely. */
const surelyMeant = 0.7
export const fewWords = 5
/** The same for a question that goes on from the last one. */
const enoughAfter = 0.55
/** After these, "And you?" would be out of place. */
const oneWay = new Set('home needs looks yourDay yourPhone alone dance future language yourWork people'.split(' '))

/** Answers a question: with a sum, with what the user has told, from the character's story, or with a general line. */
export function toQuestion(sentence: Heard, soFar: SoFar, lines: Lines, said: string): string {
  const { text, kind, isSure, words } = sentence
  const sum = sumIn(text)
  if (sum !== undefined) return lines.of('sum', { sum: String(sum) }) ?? `${sum}.`

  const hanging = toHanging(sentence, soFar, lines)
  if (hanging) return hanging

  // "Where is he now?" refers to Tam if the character has just mentioned him.
  const [spokenOf] = isAboutTheirs(text, soFar) ? (soFar.lastLine.match(someName) ?? []) : []
  const asked = lines.known(spokenOf ? text.replace(somebody, spokenOf) : text)
  // "You have two cups there. Who is the other one for?" only makes sense as a whole.
  const whole = isSure || asked.fit >= known ? asked : lines.known(said)
  const entry = whole.fit >= known ? whole : asked
  const recalled = recall(sentence, said, lines.known(said).fit, soFar, lines)
  if (recalled) return recalled

  const isOwn = entry.fit >= enoughToKnow(sentence)
  const theirs = !isOwn && isAboutTheirs(text, soFar) && (lines.further ?? lines.another)
  if (theirs) return theirs
  if (!isOwn && isSure && wantsMore.has(kind.name) && words <= fewWords) return more(kind.name, lines)
  if (isOwn) {
    const line = lines.fresh(entry.lines)
    if (line) return line
    if (entry.fit >= surelyKnown && !isSure) return lines.of('again') ?? lines.any
  }
  const self = lines.ofSelf(sentence)
  if (self) return self
  // "Were you scared?" after "Has it ever erupted?"
  const after = !isSure && words <= 2 * fewWords ? lines.knownAfter(text) : undefined
  if (after && after.fit > enoughAfter) return lines.fresh(after.lines) ?? lines.any
  if (isSure && kind.name === 'remembered') return remembered(soFar, lines)
  if (isSure && kind.name === 'askMe') return lines.question ?? lines.any
  if (isSure) {
    const line = lines.like(kind, gapsOf(sentence, soFar))
    return line ? withReturn(line, kind, soFar, lines) : (lines.of('again') ?? lines.any)
  }
  const isClosed = /^(do|did|does|are|is|was|were|have|has|had|can|could|will|would)\b/i.test(text)
  return (
    (words <= 2 * fewWords && !sentence.thing && lines.further) ||
    ((isClosed ? lines.yesOrNo(text) : lines.of('unknowable')) ?? lines.any)
  )
}

/** The surer the kind of a question is, the better must fit what only this character can answer. */
function enoughToKnow({ kind, isSure, sureness }: Heard): number {
  if (kind.family === 'talk' && sureness > surelyMeant) return Math.max(surelyKnown, sureness)
  return maybeKnown + (isSure ? 0.2 * sureness : 0)
}

/** Answers questions that refer to the last answer: "Which one?", "And if that does not work?" */
function toHanging({ text, words }: Heard, soFar: SoFar, lines: Lines): string | undefined {
  if (words > 2 * fewWords) return undefined
  if (/\bwhich (one|of (them|those|these))\b/i.test(text)) {
    const choice = oneOf(soFar.lastLine)
    return choice && lines.of('choose', { choice })
  }
  return /\bif (that|it|this) (does not|did not|fails|goes wrong)\b|\b(any|what|anything|something) (else|other ideas?)\b|\banother (one|idea)\b/i.test(
    text,
  )
    ? lines.another
    : undefined
}

/** Continues the last subject, or else the character's tale. */
export const more = (kind: string, lines: Lines): string =>
  lines.further || (kind !== 'tellMore' && lines.of(kind)) || lines.own || lines.any

function remembered(soFar: SoFar, lines: Lines): string {
  const fact = soFar.memory.facts.find(fact => !soFar.told.has(fact))
  return (fact && lines.of('remembered', { fact })) ?? lines.of('notTold') ?? lines.any
}

/** Answers a question about the character, and sometimes asks the same of the user. */
function withReturn(line: string, { name, family }: Kind, soFar: SoFar, lines: Lines): string {
  if (family !== 'asked' || oneWay.has(name) || line.includes('?') || soFar.turns % 2) return line
  const back = lines.of('andYou')
  return back ? `${line} ${back}` : line
}

/** Values for placeholders: the thing that was mentioned, or the character's last words in short. */
export function gapsOf({ thing }: Heard, { lastLine }: SoFar): Gaps {
  const [short] = lastLine.replace(/\*[^*]*\*/g, '').match(/[^.!?]+[.!?]/) ?? []
  return { subject: thing?.name, thing: thing?.name, short: short?.trim() }
}
