const truncated = '\n[...truncated...]\n'

/** Shortens a text in the middle and keeps 70% from its beginning. */
export function truncateHeadTail(text: string, most: number): string {
  if (text.length <= most) return text
  const room = most - truncated.length
  if (room <= 0) return text.slice(0, Math.max(0, most))
  const head = Math.trunc(room * 0.7)
  return text.slice(0, head) + truncated + text.slice(text.length - (room - head))
}

/** The local date, such as "2026-01-31". */
export function dateOf(time: number): string {
  const date = new Date(time)
  const parts = [date.getFullYear(), date.getMonth() + 1, date.getDate()]
  return parts.map(part => String(part).padStart(2, '0')).join('-')
}

/** Returns the end of a text. */
export const lastOf = (text: string, most: number): string => (most > 0 ? text.slice(-most) : '')

export const joinNonEmptyBlocks = (blocks: readonly string[]): string => blocks.filter(Boolean).join('\n\n')

/** Returns the "# Current" section of a state file, or the whole text if there is none. */
export function clipStateText(text: string, most: number): string {
  const whole = text.trim()
  const heading = /^#\s+Current\s*$/im.exec(whole)
  const after = heading ? whole.slice(heading.index + heading[0].length) : ''
  const current = after.split(/^#\s/m, 1)[0]!.trim()
  return (current ? `# Current\n${current}` : whole).slice(0, Math.max(0, most))
}

const wide =
  /[\u4e00-\u9fff\u3400-\u4dbf\u{20000}-\u{2a6df}\u{2a700}-\u{2ceaf}\uf900-\ufaff\u3040-\u30ff\uac00-\ud7af]/gu

/** Estimates the number of tokens: one per ideograph, kana or Hangul syllable, and one per four other characters. */
export function tokensIn(text: string): number {
  const wideOnes = text.match(wide)?.length ?? 0
  return wideOnes + Math.ceil(([...text].length - wideOnes) / 4)
}

const cjk = String.raw`\p{Script=Han}\p{Script=Hiragana}\p{Script=Katakana}\p{Script=Hangul}`
const cjkCharacter = new RegExp(`[${cjk}]`, 'gu')
const otherWord = new RegExp(String.raw`[^${cjk}\s]+`, 'gu')

/** Returns the words of a text, or single characters for scripts without spaces. */
export const tokenize = (text: string): Set<string> =>
  new Set([...(text.match(cjkCharacter) ?? []), ...(text.toLowerCase().match(otherWord) ?? [])])

/** The similarity of two texts, from 0 to 1. */
export function jaccardSimilarity(a: ReadonlySet<string>, b: ReadonlySet<string>): number {
  if (a.size + b.size === 0) return 1
  let shared = 0
  for (const token of a) if (b.has(token)) shared++
  return shared / (a.size + b.size - shared)
}
