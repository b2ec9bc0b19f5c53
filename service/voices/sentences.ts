export interface Sentence {
  text: string
  /** What stands between asterisks tells what somebody does. */
  isNarration: boolean
}

/** Where one may draw breath: after a sentence, and at a comma when it was long ago. */
const pause = /(?<=[.!?]["')]{0,3})(?<!\b(?:Dr|Mr|Mrs|Ms|St)\.)\s+|(?<=[^.!?]{150}[,;:])\s+/

/** What is to be said, without what is done unless that is wanted, or all that there is. */
export function sentencesOf(text: string, withNarration: boolean): Sentence[] {
  const parts = readable(text)
    .split('*')
    .map((part, i) => ({ part, isNarration: i % 2 === 1 }))
    .filter(({ part }) => /\w/.test(part))
  const said = parts.filter(({ isNarration }) => !isNarration)
  return (withNarration || !said.length ? parts : said).flatMap(({ part, isNarration }) =>
    part
      .trim()
      .split(pause)
      .filter(sentence => /\w/.test(sentence))
      .map(text => ({ text, isNarration })),
  )
}

const letters: Record<string, string> = { ø: 'o', ł: 'l', ı: 'i', æ: 'ae', œ: 'oe', ß: 'ss' }

/** The synthesizer reads plain English letters. */
const readable = (text: string): string =>
  text
    .normalize('NFKD')
    .replace(/[‘’]/g, "'")
    .replace(/[“”]/g, '"')
    .replace(/\s*[—–]\s*/g, ', ')
    .replace(/…/g, '...')
    .replace(/[øłıæœß]/gi, letter => letters[letter.toLowerCase()] ?? '')
    .replace(/[^\n -~]/g, '')
