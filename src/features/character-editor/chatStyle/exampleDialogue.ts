/** An exchange that shows how a character talks. */
export interface Exchange {
  user: string
  char: string
}

export const mostExchanges = 100

/** A marker only counts with its colon, so that {{user}} can also stand for the name within a line. */
const marker = /\{\{(user|char)\}\}\s*:/gi

/** Reads the exchanges of a character's conversation style. */
export function dialogueIn(text: string): Exchange[] {
  const markers = [...text.matchAll(marker)]
  const exchanges: Exchange[] = []
  for (const [i, found] of markers.entries()) {
    const line = text.slice(found.index + found[0].length, markers[i + 1]?.index).trim()
    const last = exchanges.at(-1)
    const isAnswer = found[1]!.toLowerCase() === 'char'
    if (isAnswer && last && !last.char) last.char = line
    else exchanges.push(isAnswer ? { user: '', char: line } : { user: line, char: '' })
  }
  return exchanges
}

/** Empty exchanges are left out. */
export const dialogueText = (exchanges: readonly Exchange[]): string =>
  exchanges
    .map(({ user, char }) => ({ user: user.trim(), char: char.trim() }))
    .filter(({ user, char }) => user || char)
    .map(({ user, char }) => `{{user}}: ${user} {{char}}: ${char}`)
    .join(' ')

/** Nothing is half written. */
export const isWhole = (exchanges: readonly Exchange[]): boolean =>
  exchanges.every(({ user, char }) => (user.trim() === '') === (char.trim() === ''))
