import { readFileSync } from 'node:fs'
import { cast } from '../../../cast'
import { catalogue, examplesOf } from '../hearing/catalogue'
import { tidy, upper } from '../words/tidy'
import { piecesOf } from './understand'

const folder = 'service/chats/listening/catalogue'
/** The number of ways to say the same that are learnt from one phrase. */
const most = 3

const idsOf = (text: string, last = '') => piecesOf(text, last).map(({ id }) => id)

/** The lines of each talk, with what stands after them. */
const talksIn = (file: string): string[][][] =>
  readFileSync(`${folder}/${file}.txt`, 'utf8')
    .trim()
    .split(/\n\n+/)
    .slice(1)
    .map(talk => talk.split('\n').map(line => line.split(' | ')))

/** What strangers have said, each line after the one before, and of which kinds it is. */
const heard = () =>
  talksIn('talks').flatMap(([, ...lines]) =>
    lines.map(([text = '', kinds = ''], i) => ({
      ids: idsOf(text, lines[i - 1]?.[0]),
      kinds: kinds.split(', ').map(kind => kind.split(' ')[0]!),
    })),
  )

/** What was told in talks, what was asked about it later, and which pieces of it answer that. */
const remembered = (file: string) =>
  talksIn(file).map(lines =>
    lines.map(([text = '', ...asked], i) => ({
      ids: idsOf(text, lines[i - 1]?.[0]),
      asked: asked.flatMap((questions, j) =>
        j % 2
          ? []
          : questions
              .split(' / ')
              // People ask back out of the blue, after something else.
              .map((question, k) => ({
                ids: idsOf((i + j + k) % 3 ? question : asWritten(question), lines.at((i + j + 4) % lines.length)![0]),
                places: placesOf(asked[j + 1]!, text, lines[i - 1]?.[0]),
              })),
      ),
    })),
  )

/** Some people write questions with all that belongs to them. */
const asWritten = (question: string) => `${upper(question).replace(/\bi\b/g, 'I')}${question.endsWith('?') ? '' : '?'}`

function placesOf(answer: string, text: string, last = ''): number[] {
  const start = tidy(text).toLowerCase().indexOf(tidy(answer).toLowerCase())
  const end = start + tidy(answer).length
  return piecesOf(text, last).flatMap(({ place }, i) =>
    start >= 0 && place && place[0] < end && place[1] > start ? [i] : [],
  )
}

/** Everything from which the network learns. */
export const lessons = () => ({
  phrases: catalogue.flatMap(({ name, phrases }) =>
    phrases.flatMap(phrase =>
      examplesOf(phrase)
        .slice(0, most)
        .map(wording => ({ ids: idsOf(wording), kinds: [name] })),
    ),
  ),
  heard: heard(),
  told: remembered('recalled'),
  unseen: remembered('unseen'),
  /** For each character, the ways to ask for the same. */
  alike: cast.map(({ knows }) =>
    knows.map(({ said }) =>
      (said.match(/[^.?!]+[.?!]*/g) ?? []).map(text =>
        examplesOf(text.trim())
          .slice(0, most)
          .map(wording => idsOf(wording)),
      ),
    ),
  ),
})
