import { Refusal, Refused } from './envelope'

/** In bytes. A question comes with a hundred messages that were said before. */
export const mostOfRequest = 2_000_000

/** How many letters a text may have, and what it is called towards whoever wrote it. */
const limits: Record<string, [most: number, name: string]> = {
  name: [40, 'A name'],
  nickname: [40, 'A nickname'],
  title: [50, 'A title'],
  bio: [2000, 'A description'],
  search: [200, 'A search'],
  message: [5000, 'A message'],
  text: [10_000, 'What is spoken'],
  reasonText: [4000, 'A reason'],
}
const others = [20_000, 'A text'] as const

/** Refuses what is longer than anybody would write it. */
export function checkLengths(value: unknown, field = '') {
  if (typeof value === 'string') {
    const [most, name] = limits[field] ?? others
    if (value.length > most && [...value].length > most)
      throw new Refusal(Refused.tooLong, `${name} can have ${most} letters at most.`)
  } else if (typeof value === 'object' && value) {
    for (const [key, part] of Object.entries(value)) checkLengths(part, Array.isArray(value) ? field : key)
  }
}
