import { Refusal, Refused } from './envelope'

/** In bytes. A question is sent along with a hundred earlier messages. */
export const mostOfRequest = 2_000_000

/** In letters: some four pages. */
export const mostOfMessage = 10_000

/** The maximum length of each text, and its name in the refusal. */
const limits: Record<string, [most: number, name: string]> = {
  name: [40, 'A name'],
  nickname: [40, 'A nickname'],
  title: [50, 'A title'],
  bio: [2000, 'A description'],
  search: [200, 'A search'],
  message: [mostOfMessage, 'A message'],
  text: [10_000, 'What is spoken'],
  reasonText: [4000, 'A reason'],
}
const others = [20_000, 'A text'] as const

/** Refuses texts that are longer than anybody would write, and ids that look like the service's own, which have several words. */
export function checkTexts(value: unknown, field = '') {
  if (typeof value === 'string') {
    if (/^operationid$/i.test(field) && /\s/.test(value)) throw new Refusal(Refused.unreadable, 'This id has a space.')
    const [most, name] = limits[field] ?? others
    if (value.length > most && [...value].length > most)
      throw new Refusal(Refused.tooLong, `${name} can have ${most} letters at most.`)
  } else if (typeof value === 'object' && value) {
    for (const [key, part] of Object.entries(value)) checkTexts(part, Array.isArray(value) ? field : key)
  }
}
