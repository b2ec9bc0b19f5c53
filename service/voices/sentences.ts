export interface Sentence {
  text: string
  /** It was between asterisks and describes an action. */
  isNarration: boolean
}

/** Where a speaker can take a breath: after a sentence, or at a comma in a long one. */
const pause = /(?<=[.!?]["')]{0,3})(?<!\b(?:Dr|Mr|Mrs|Ms|St)\.)\s+|(?<=[^.!?]{150}[,;:])\s+/

/** Nobody should wait for a long first sentence, so it begins with a short breath. */
const longStart = 80
const firstBreath = /^.{30,}?[,;:](?=\s)/

/** Splits a text into sentences to speak. Skips actions unless they are wanted or there is nothing else. */
export function sentencesOf(text: string, withNarration: boolean): Sentence[] {
  const parts = readable(text)
    .split('*')
    .map((part, i) => ({ part, isNarration: i % 2 === 1 }))
    .filter(({ part }) => /\w/.test(part))
  const said = parts.filter(({ isNarration }) => !isNarration)
  const [first, ...others] = (withNarration || !said.length ? parts : said).flatMap(({ part, isNarration }) =>
    part
      .trim()
      .split(pause)
      .filter(sentence => /\w/.test(sentence))
      .map(text => ({ text, isNarration })),
  )
  if (!first) return []
  const start = first.text.length > longStart ? firstBreath.exec(first.text)?.[0] : undefined
  if (!start) return [first, ...others]
  return [{ ...first, text: start }, { ...first, text: first.text.slice(start.length).trim() }, ...others]
}

const letters: Record<string, string> = { ø: 'o', ł: 'l', ı: 'i', æ: 'ae', œ: 'oe', ß: 'ss' }

/** The synthesizer only reads plain English letters. */
const readable = (text: string): string =>
  text
    .normalize('NFKD')
    .replace(/[‘’]/g, "'")
    .replace(/[“”]/g, '"')
    .replace(/\s*[—–]\s*/g, ', ')
    .replace(/…/g, '...')
    .replace(/[øłıæœß]/gi, letter => letters[letter.toLowerCase()] ?? '')
    .replace(/[^\n -~]/g, '')
