import type { Heard } from './hearing/hear'
import { isSpoilt } from './hearing/news'
import type { Thing } from './hearing/things'
import { known } from './Knowledge'
import type { Lines } from './Lines'
import type { SoFar } from './SoFar'
import { fewWords, gapsOf, more } from './toQuestion'
import { wantsMore } from './weigh'
import { saidBack } from './words/sentences'
import { upper } from './words/tidy'

/** How somebody goes on about the matter at hand. */
const goesOn = new Set(
  'askMe bored quiet sadness lonely anxious guilty tired stressed sleepless badDay anger unsure yes no'.split(' '),
)

/** What one says of a thing of some sort, if there is nothing better. */
const ofSort: Record<string, string> = {
  job: 'myWork',
  music: 'music',
  sport: 'sporty',
  game: 'games',
  plant: 'garden',
  weather: 'weather',
  story: 'reading',
  machine: 'machines',
}

/** The answer to what somebody tells: to their trouble first, then to their news, and else to their mood or to the thing they named. */
export const toTelling = (sentence: Heard, soFar: SoFar, lines: Lines): string =>
  toTrouble(sentence, soFar, lines) ?? toNews(sentence, soFar, lines) ?? back(sentence, soFar, lines)

/** What they say about a trouble that they have told of. */
function toTrouble(sentence: Heard, soFar: SoFar, lines: Lines): string | undefined {
  const { kind, isSure, text, words, named, mood } = sentence
  const isAboutIt =
    isSure && !isAnswer(sentence, soFar)
      ? goesOn.has(kind.name) && !soFar.isNew(kind)
      : mood === 'trouble' ||
        (soFar.isGrave && mood !== 'joy') ||
        (!named && soFar.hasAsked && words <= fewWords && !/^(oh|that|this|how|what)\b/i.test(text))
  return isAboutIt && soFar.trouble ? lines.of('comfort', { matter: soFar.trouble }) : undefined
}

function toNews(sentence: Heard, soFar: SoFar, lines: Lines): string | undefined {
  const { kind, isSure, words, thing, text } = sentence
  const entry = lines.known(text, true)
  const own = entry.fit >= known && lines.fresh(entry.lines)
  if (own) return own
  if (soFar.hasAsked && !(isSure && kind.family === 'talk') && !kind.trouble && lines.reply) return lines.reply
  if (!isSure || isAnswer(sentence, soFar)) return undefined
  if (wantsMore.has(kind.name) && kind.name !== 'wonder' && words <= fewWords) return more(kind.name, lines)
  if (kind.name === 'askMe') return lines.question
  const isPlain =
    !kind.trouble &&
    !kind.joy &&
    !kind.like.length &&
    kind.family === 'told' &&
    /person|animal|event|food|place/.test(thing?.sort ?? '')
  return (isPlain && thing && about(thing, lines)) || lines.like(kind, gapsOf(sentence, soFar))
}

/** "Friday" after "When?": a few words that mean something only as an answer. */
const isAnswer = ({ text, words, sureness, kind, isSure }: Heard, soFar: SoFar) =>
  soFar.hasAsked &&
  words <= 4 &&
  sureness < 0.7 &&
  !(isSure && (kind.family === 'talk' || kind.trouble || kind.joy)) &&
  !/\byou|^(that|this|it|sounds|looks|how|what|go|open|let|come|look|wait|stop|next)\b/i.test(text)

/** Asks about a thing or person that the user spoke of. */
const about = ({ name, sort }: Thing, lines: Lines) =>
  lines.of(`ask${upper(sort)}`, { thing: name }) ?? lines.of(ofSort[sort] ?? '')

/** Nothing fits: the character goes by the mood, or asks about what the user said. */
function back(sentence: Heard, soFar: SoFar, lines: Lines): string {
  const { text, thing, mood, named } = sentence
  const said = isAnswer(sentence, soFar) ? upper(saidBack(text.replace(/[.!?…\s]+$/, ''))) : undefined
  return (
    (mood && lines.of(mood === 'joy' ? 'glad' : 'sorrow')) ||
    (said && !isSpoilt(text) && lines.of('answered', { said })) ||
    (thing && (about(thing, lines) ?? lines.of('subject', { subject: thing.name }))) ||
    lines.echo(named || said) ||
    (lines.of('nod') ?? lines.of('anything') ?? lines.any)
  )
}
