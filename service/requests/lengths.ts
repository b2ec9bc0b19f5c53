import { en } from '../../src/i18n/en'
import { filled } from '../../src/i18n/filled'
import { Refusal, Refused } from './envelope'

/** In bytes. A question is sent along with a hundred earlier messages. */
export const mostOfRequest = 2_000_000

/** In letters: some four pages. */
export const mostOfMessage = 10_000

/** The maximum length of each text. */
const limits: Record<string, number> = {
  name: 40,
  nickname: 40,
  title: 50,
  bio: 2000,
  search: 200,
  message: mostOfMessage,
  text: 10_000,
  reasonText: 4000,
}
const others = 20_000

/** Refuses texts that are longer than anybody would write, and ids that look like the service's own, which have several words. */
export function checkTexts(value: unknown, field = '') {
  if (typeof value === 'string') {
    if (/^operationid$/i.test(field) && /\s/.test(value)) throw new Refusal(Refused.unreadable, 'This id has a space.')
    checkLength(value, limits[field] ?? others)
  } else if (typeof value === 'object' && value) {
    for (const [key, part] of Object.entries(value)) checkTexts(part, Array.isArray(value) ? field : key)
  }
}

/** Letters count, however many bytes they have. */
export function checkLength(text: string, most: number) {
  const letters = text.length > most ? [...text].length : 0
  if (letters > most) throw new Refusal(Refused.tooLong, filled(en.tooLong, letters, most))
}
