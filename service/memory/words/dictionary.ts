import everyday from './everyday.txt?raw'
import idleWords from './idle.txt?raw'
import things from './things.txt?raw'

const linesOf = (text: string) => text.split('\n').filter(line => line && !line.startsWith('#'))

/** Stop words. */
const idle = new Set(linesOf(idleWords).flatMap(line => line.toLowerCase().split(' ')))
/** English translations. Hand-written ones take precedence over names of emoji. */
const meanings = new Map<string, string>()
for (const line of [...linesOf(everyday), ...linesOf(things)]) {
  const [english = '', ...others] = line.split(' | ')
  for (const word of others.join(' ').toLowerCase().split(' ')) if (!meanings.has(word)) meanings.set(word, english)
}

export const isIdle = (word: string): boolean => idle.has(word)

const longestWord = 8
const thai = new Intl.Segmenter('th', { granularity: 'word' })
const runs = /[\p{Script=Han}\p{Script=Hiragana}\p{Script=Katakana}ー]+|[\p{L}\p{M}\p{N}]+/gu
const withoutSpaces = /^[\p{Script=Han}\p{Script=Hiragana}\p{Script=Katakana}ー]/u

/** Translates the words of a text into English. Unknown words are returned without their endings. */
export function translated(text: string): { english: string[]; unknown: string[] } {
  const words = (text.toLowerCase().match(runs) ?? []).flatMap(run => {
    if (withoutSpaces.test(run)) return wordsIn(run)
    return isThai.test(run) ? [...thai.segment(run)].map(({ segment }) => segment) : [run]
  })
  const english: string[] = []
  const unknown: string[] = []
  for (const word of words) {
    const forms = formsOf(word)
    const known = forms.find(form => idle.has(form) || meanings.has(form))
    if (known !== undefined && meanings.has(known)) english.push(meanings.get(known)!)
    else if (known === undefined && !isGrammar.test(word)) unknown.push(beginningOf(forms[1]!))
  }
  return { english, unknown }
}
const isThai = /\p{Script=Thai}/u
/** Japanese particles and endings. */
const isGrammar = /^\p{Script=Hiragana}{1,2}$/u

/** Returns the part of a word that stays the same in other forms. */
export const beginningOf = (word: string): string => word.slice(0, Math.max(2, Math.ceil(word.length * 0.6)))

/** Splits Chinese and Japanese text by the longest known words. */
function wordsIn(run: string): string[] {
  const words: string[] = []
  let unknown = ''
  for (let at = 0; at < run.length; ) {
    let end = Math.min(run.length, at + longestWord)
    while (end > at && !meanings.has(run.slice(at, end)) && !idle.has(run.slice(at, end))) end--
    if (end === at) {
      unknown += run[at++]
      continue
    }
    words.push(unknown, run.slice(at, end))
    unknown = ''
    at = end
  }
  return [...words, unknown].filter(Boolean)
}

/** Returns possible base forms of a word, without endings and Arabic prefixes. */
function formsOf(word: string): string[] {
  const bare = word.replace(/^[وف]?(ال|بال|لل|كال)(?=\p{L}{3})/u, '')
  const forms = [word, bare, bare.replace(/(ي|ه|ها|نا|ك)$/u, ''), bare.replace(/ت(ي|ه|ها|نا|ك)$/u, 'ة')]
  for (let length = word.length - 1; length >= Math.max(2, word.length - 4); length--) forms.push(word.slice(0, length))
  return forms
}
