import { Gender } from '../../src/models'
import { characterNames } from '../characters/creation/suggestions'
import { ownText } from '../storage/ownFiles'

/** Where people come from and, after an empty line, what else somebody can be, each with names: "women | men". */
const [origins = [], kinds = []] = ownText('writing/names.txt')
  .trim()
  .split('\n\n')
  .map(block =>
    block.split('\n').map(line => {
      const [word = '', names = ''] = line.split(': ')
      const [women = [], men = []] = names.split(' | ').map(list => list.split(' '))
      return { word, women, men }
    }),
  )

const fromThere = new RegExp(`\\b(?:${origins.map(({ word }) => word).join('|')})\\b`, 'gi')

/** "A korean barista" becomes "a Korean barista". */
export const withCapitals = (text: string): string =>
  text
    .replace(fromThere, word => word[0]!.toUpperCase() + word.slice(1))
    .replace(/\bceo\b/gi, 'CEO')
    .replace(/\bdj\b/gi, 'DJ')

/** Names that go with where somebody comes from, or with what they are. */
export function namesFor(about: string, gender: number): readonly string[] {
  const found = [...origins, ...kinds].find(({ word }) => new RegExp(`\\b${word}\\b`, 'i').test(about))
  if (!found) return characterNames[gender] ?? characterNames[Gender.unknown]!
  const { women, men } = found
  return gender === Gender.female ? women : gender === Gender.male ? men : [...women, ...men]
}
