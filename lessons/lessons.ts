import { readFileSync } from 'node:fs'
import { cast } from '../service/cast'
import { life } from '../service/cast/anybody'
import type { Known } from '../service/cast/character'
import { catalogue, examplesOf } from '../service/chats/listening/hearing/catalogue'
import { waysIn } from '../service/chats/listening/Knowledge'
import { tokensOf } from '../service/chats/listening/meaning/understand'
import { tidy, upper } from '../service/chats/listening/words/tidy'

/** The number of ways to say the same that are learnt from one phrase. */
const mostWays = 3

const idsOf = (text: string, last = '') => tokensOf(text, last).map(({ id }) => id)

/** The lines of each talk, with what stands after them. */
const talksIn = (file: string): string[][][] =>
  readFileSync(`lessons/${file}.txt`, 'utf8')
    .trim()
    .split(/\n\n+/)
    .slice(1)
    .map(talk => talk.split('\n').map(line => line.split(' | ')))

/** What somebody says, of which kinds it is, which earlier message answers it, if any does, and which of its pieces do. */
interface Line {
  ids: number[]
  kinds?: string[]
  of?: number
  places?: number[]
}

/** The messages of a talk, and what can be asked after it. */
interface Talk {
  said: Line[]
  asked: Line[]
}

/** Whole talks, in which some messages ask for what was told in others. */
const talked = (file: string): Talk[] =>
  talksIn(file).map(([, ...lines]) => ({
    said: lines.map(([text = '', kinds = ''], i) => {
      const [, answer] = kinds.split('recall: ')
      const of = answer ? lines.findLastIndex(([text = ''], j) => j < i && isIn(text, answer)) : -1
      return {
        ids: idsOf(text, lines[i - 1]?.[0]),
        kinds: kinds.split(', ').map(kind => kind.split(/[ :]/)[0]!),
        ...(of >= 0 && { of, places: placesOf(answer!, lines[of]![0]!, lines[of - 1]?.[0]) }),
      }
    }),
    asked: [],
  }))

/** Single messages, with questions for each. */
const recalled = (): Talk[] =>
  talksIn('recalled').map(lines => ({
    said: lines.map(([text = ''], i) => ({ ids: idsOf(text, lines[i - 1]?.[0]) })),
    asked: lines.flatMap(([text = '', ...asked], of) =>
      asked.flatMap((questions, j) =>
        j % 2
          ? []
          : questions
              .split(' / ')
              // People ask back out of the blue, after something else.
              .map((question, k) => ({
                ids: idsOf(
                  (of + j + k) % 3 ? question : asWritten(question),
                  lines.at((of + j + 4) % lines.length)![0],
                ),
                of,
                places: placesOf(asked[j + 1]!, text, lines[of - 1]?.[0]),
              })),
      ),
    ),
  }))

/** Some people write questions with all that belongs to them. */
const asWritten = (question: string) => `${upper(question).replace(/\bi\b/g, 'I')}${question.endsWith('?') ? '' : '?'}`

const isIn = (text: string, answer: string) => text.toLowerCase().includes(answer.toLowerCase())

function placesOf(answer: string, text: string, last = ''): number[] {
  const start = tidy(text).toLowerCase().indexOf(tidy(answer).toLowerCase())
  const end = start + tidy(answer).length
  return tokensOf(text, last).flatMap(({ place }, i) =>
    start >= 0 && place && place[0] < end && place[1] > start ? [i] : [],
  )
}

/** Messages, and which answers were found to fit them and which not, by the places of these among all groups. */
function fitting(groups: Known[][]) {
  const places = new Map(groups.flatMap((group, i) => group.map(({ said }, j) => [waysIn(said)[0], [i, j]])))
  return readFileSync('lessons/fitting.txt', 'utf8')
    .trim()
    .split(/\n\n+/)
    .slice(1)
    .map(part => {
      const [message = '', ...answers] = part.split('\n')
      const [text = '', last] = message.split(' | ')
      // Since then, some may have gone.
      const placesWith = (sign: string) =>
        answers.flatMap(answer =>
          answer.startsWith(sign) && places.has(answer.slice(2)) ? [places.get(answer.slice(2))] : [],
        )
      return { ids: idsOf(text, last), right: placesWith('+'), wrong: placesWith('-') }
    })
}

/** Neighbours are about similar things. */
const partsOf = (entries: Known[]): Known[][] =>
  Array.from({ length: Math.ceil(entries.length / fewEntries) }, (_, i) =>
    entries.slice(i * fewEntries, (i + 1) * fewEntries),
  )
const fewEntries = 60

/** Everything from which the network learns. */
export function lessons() {
  /** What can be said to each character, and the things that people tell. */
  const groups = [...cast.flatMap(({ knows, toGreeting }) => [knows, toGreeting]), ...partsOf(life())]
  return {
    phrases: catalogue.flatMap(({ name, phrases }) =>
      phrases.flatMap(phrase =>
        examplesOf(phrase)
          .slice(0, mostWays)
          .map(wording => ({ ids: idsOf(wording), kinds: [name] })),
      ),
    ),
    talks: talked('talks'),
    recalled: recalled(),
    unseen: talked('unseen'),
    fitting: fitting(groups),
    /** The ways to say the same, among others that are not the same. */
    alike: groups.map(group =>
      group.map(({ said }) =>
        waysIn(said).map(way =>
          examplesOf(way)
            .slice(0, mostWays)
            .map(wording => idsOf(wording)),
        ),
      ),
    ),
  }
}
