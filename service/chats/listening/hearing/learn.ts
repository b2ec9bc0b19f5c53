import { isKnown, rankOf, size } from '../words/vectors'
import { type Learnt, marksOf, rowsOf, touched, weigh } from './Classifier'
import { catalogue, examplesOf } from './catalogue'

interface Lesson {
  kind: string
  text: string
  weight: number
}

const rounds = 6
const pace = 0.5
const decay = 2e-6
/** Skipping small errors changes nothing and saves most of the time. */
const slight = 3e-3
/** The share of features that are ignored in each round, so that no single word is decisive. */
const overheard = 0.25

/** Trains the classifier on the catalogue. */
export function learn(lessons = lessonsOf()): Learnt {
  const kinds = [...new Set(lessons.map(({ kind }) => kind))]
  const seen = new Map<string, number>()
  for (const { text } of lessons) for (const mark of marksOf(text)) seen.set(mark, (seen.get(mark) ?? 0) + 1)
  const marks = [...seen.keys()].filter(mark => isWord(mark) || seen.get(mark)! > 2)
  const rows = rowsOf(marks)
  const samples = lessons.map(({ kind, text, weight }) => ({
    kind: kinds.indexOf(kind),
    rows: touched(text, rows),
    weight,
  }))

  const width = kinds.length
  const weights = new Float32Array((size + marks.length) * width)
  const steepness = new Float32Array(weights.length).fill(1e-3)
  // Averages the later rounds, which is more stable than using the last one.
  const settled = new Float32Array(weights.length)
  const scores = new Float64Array(width)
  const random = randomFrom(7)
  for (let round = 0; round < rounds; round++) {
    for (const { kind, rows, weight } of shuffled(samples, random)) {
      const kept = rows.filter(([row]) => row < size || random() > overheard)
      weigh(scores, weights, kept)
      scores[kind]! -= 1
      for (let i = 0; i < width; i++) {
        if (Math.abs(scores[i]!) < slight) continue
        for (const [row, share] of kept) {
          const at = row * width + i
          const slope = scores[i]! * share * weight + decay * weights[at]!
          steepness[at]! += slope * slope
          weights[at]! -= (pace * slope) / Math.sqrt(steepness[at]!)
        }
      }
    }
    if (round >= rounds / 2) for (let i = 0; i < weights.length; i++) settled[i]! += weights[i]! / (rounds / 2)
  }
  const words = marks.flatMap((mark, i): Learnt['words'] =>
    isWord(mark) && isKnown(mark) ? [[rankOf(mark), size + i]] : [],
  )
  return { kinds, rows, weights: settled, unit: 1, words }
}

const isWord = (mark: string) => /^[a-z]+$/.test(mark)

const openings = ['', '', '', '', 'so ', 'and ', 'well ', 'but ', 'oh ', 'tell me ', 'today ', 'honestly ']
/** People often leave out the first words on a phone: "scared of tomorrow", "just moved here". */
const firstWords = /^(?:i am |i have |i was |i |it is |it was |they are |we are )(?=\S+ \S)/
const leftOut = 0.3
const question =
  /^(what|who|which|when|where|why|how|do|did|does|are|is|was|were|have|has|can|could|will|would|may|shall|should)\b/

/** Generates typical wordings of every phrase. */
function lessonsOf(): Lesson[] {
  const random = randomFrom(3)
  return catalogue.flatMap(kind =>
    kind.phrases.flatMap(phrase => {
      const chosen = examplesOf(phrase, random)
      const isTold = kind.family === 'told'
      const mark = !isTold && question.test(chosen[0]!) ? '?' : ''
      return chosen.map(text => ({
        kind: kind.name,
        text:
          isTold && random() < leftOut
            ? text.replace(firstWords, '')
            : `${openings[Math.floor(random() * openings.length)]}${text}${random() < 0.6 ? mark : ''}`,
        weight: 1 / Math.sqrt(chosen.length),
      }))
    }),
  )
}

/** Returns the same numbers every time, so that training the same catalogue gives the same result. */
function randomFrom(seed: number): () => number {
  let state = seed
  return () => {
    state = (state * 48271) % 2147483647
    return state / 2147483647
  }
}

function shuffled<Item>(list: Item[], random: () => number): Item[] {
  const mixed = [...list]
  for (let i = mixed.length - 1; i > 0; i--) {
    const other = Math.floor(random() * (i + 1))
    ;[mixed[i], mixed[other]] = [mixed[other]!, mixed[i]!]
  }
  return mixed
}
