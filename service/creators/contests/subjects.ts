import { ownText } from '../../storage/ownFiles'

/** What a contest can be about. */
export interface Subject {
  id: string
  title: string
  /** In one line. */
  subtitle: string
  /** What to make. */
  about: string
}

export const subjectId = (title: string): string => title.toLowerCase().replaceAll(/[^a-z]+/g, '-')

/** In the order in which contests open. */
export const subjects: readonly Subject[] = ownText('creators/contests/subjects.txt')
  .trim()
  .split('\n\n')
  .map(block => {
    const [title = '', subtitle = '', about = ''] = block.split('\n')
    return { id: subjectId(title), title, subtitle, about }
  })
