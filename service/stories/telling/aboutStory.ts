import { detailsIn, roleIn } from '../plot/clauses'
import { tiesIn } from '../plot/ties'
import type { Story } from '../Story'

// What can be told from a story as its author has written it, read once.

export const tiesOf = perStory(tiesIn)
export const detailsOf = perStory(detailsIn)
export const roleOf = perStory(roleIn)

function perStory<Result>(read: (story: Story) => Result) {
  const known = new WeakMap<Story, Result>()
  return (story: Story): Result => {
    const result = known.get(story) ?? read(story)
    known.set(story, result)
    return result
  }
}

const tones: Record<string, string> = {
  HORROR: 'dark',
  MYSTERY: 'dark',
  ANGST: 'dark',
  YANDERE: 'dark',
  ROMANCE: 'tender',
  SLICE_OF_LIFE: 'light',
  ACTION: 'bold',
  FANTASY: 'bold',
}
export const tonesOf = ({ genres }: Story): string[] => genres.flatMap(genre => tones[genre] ?? [])
