/** Where a text has a value, or a word for the caller to render. Doubled braces are literal text: {{char}}. */
export const placeholder = /(?<!\{)\{(\d)(?::([^{}]*))?\}(?!\})/g

/**
 * `filled(en.collectionLimit, 50)` is a text from the service, which writes English. Signs that nobody sees stand around
 * its values, so that the app finds the text again, and says it in the user's language. The values come in the order of
 * the English text.
 */
export const filled = (text: string, ...values: (string | number)[]): string =>
  text.replace(placeholder, (_, n) => `\u2068${values[n - 1]}\u2069`)

const value = /\u2068([^\u2069]*)\u2069/g

/** The English text itself, for where no app shows it. */
export const plain = (text: string): string => text.replace(value, '$1')

/**
 * Says a text from the service in another language: as a whole if `find` knows its English words, else by paragraphs or lines.
 * Whatever nobody knows stays as it came.
 */
export function saidBy(find: (english: string) => string | undefined, text: string): string {
  const values: string[] = []
  const words = text.replace(value, (_, value) => `{${values.push(value)}}`)
  const found = find(words)
  if (found !== undefined) return values.length ? found.replace(placeholder, (_, n) => values[n - 1] ?? '') : found
  const between = ['\n\n', '\n'].find(end => text.includes(end))
  if (!between) return plain(text)
  return text
    .split(between)
    .map(part => saidBy(find, part))
    .join(between)
}
