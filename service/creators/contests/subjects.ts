import { en } from '../../../src/i18n/en'

/** What a contest can be about. */
export interface Subject {
  id: string
  title: string
  /** In one line. */
  subtitle: string
  /** What to make. */
  about: string
}

/** Also the name of its picture. */
export const subjectId = (title: string): string => title.toLowerCase().replaceAll(/[^a-z]+/g, '-')

const subject = (title: string, subtitle: string, about: string): Subject => {
  return { id: subjectId(title), title, subtitle, about }
}

/** In the order in which contests open. `subjects.txt` says how their pictures look. */
export const subjects: readonly Subject[] = [
  subject(en.contestNightShift, en.contestNightShiftLine, en.contestNightShiftTask),
  subject(en.contestHeroes, en.contestHeroesLine, en.contestHeroesTask),
  subject(en.contestSea, en.contestSeaLine, en.contestSeaTask),
  subject(en.contestTerrible, en.contestTerribleLine, en.contestTerribleTask),
  subject(en.contestLetter, en.contestLetterLine, en.contestLetterTask),
  subject(en.contestNeighbours, en.contestNeighboursLine, en.contestNeighboursTask),
  subject(en.contestGods, en.contestGodsLine, en.contestGodsTask),
  subject(en.contestTrain, en.contestTrainLine, en.contestTrainTask),
  subject(en.contestGarden, en.contestGardenLine, en.contestGardenTask),
  subject(en.contestRivals, en.contestRivalsLine, en.contestRivalsTask),
  subject(en.contestEarth, en.contestEarthLine, en.contestEarthTask),
  subject(en.contestWrong, en.contestWrongLine, en.contestWrongTask),
]
