import { lazily } from '../../../../src/common/lazily'
import { ownText } from '../../../storage/ownFiles'
import { cached } from './cached'

/** Most people leave out accents when they type. */
export const bare = (text: string) =>
  text
    .toLowerCase()
    .normalize('NFD')
    .replace(/(?<=\p{Script=Latin})\p{M}+/gu, '')
    .normalize('NFC')

const plainLetters: Record<string, string> = { ł: 'l', ø: 'o', ı: 'i', đ: 'd', ß: 'ss', æ: 'ae', œ: 'oe' }

/** The words of any language, as they are typed in a hurry. */
export const plainWords = (text: string): string[] =>
  bare(text)
    .replace(/[łøıđßæœ]/g, letter => plainLetters[letter]!)
    // "Jajajaja" is "jajaja", and "holaaa" is "hola".
    .replace(/(\p{L}{1,2})\1{3,}/gu, '$1$1$1')
    .replace(/(?<=\p{L}{2})(\p{L})\1{2,}/gu, '$1')
    .match(/[\p{L}\p{M}]+/gu) ?? []

/** What nearly everybody understands, and what it means. */
const meanings = lazily(
  () =>
    new Map(
      ownText('chats/listening/catalogue/simple.txt')
        .split('\n')
        .filter(line => line.includes(' | '))
        .flatMap(line => {
          const [meaning = '', ways = ''] = line.split(' | ')
          return ways.split('; ').map(way => [plainWords(way).join(' '), meaning === '-' ? way : meaning] as const)
        }),
    ),
)
const mostWords = 6

/** After these, one more word is whoever is spoken to: "Gracias, guapa". */
const addresses = /^(hello|good|thank|sorry|how are|what is|I love)/
/** These may stand between words of another language. */
const english = new Set('ok okay lol haha omg oh hey hi hello yes no thanks bro and you too'.split(' '))

/** The parts between punctuation marks, pictures and the like. */
const parts = /[\p{L}\p{M}]+(?:[ '’-]+[\p{L}\p{M}]+)*/gu

/** "Hola! Cómo estás?" is "hello! how are you?" What isn't as simple stays as it is. */
export const inEnglish = (text: string): string => text.replace(parts, part => meaningOf(part) ?? part)

/** What remains of a message without that. */
export const notSimple = (text: string): string =>
  text.replace(parts, part => (meaningOf(part) === undefined ? part : ''))

const meaningOf = cached((part): string | undefined => {
  const words = plainWords(part)
  const meant: string[] = []
  let isForeign = false
  for (let i = 0, end = 0; i < words.length; i = end) {
    const last = meant.at(-1) ?? ''
    if (last === 'my name is' && words.length - i <= 2) return [...meant, ...part.split(/[ '’-]+/).slice(i)].join(' ')
    end = Math.min(words.length, i + mostWords)
    while (end > i && !meanings().has(words.slice(i, end).join(' '))) end--
    if (end > i) {
      isForeign = true
      meant.push(meanings().get(words.slice(i, end).join(' '))!)
    } else if (english.has(words[i]!)) meant.push(words[end++]!)
    else if (addresses.test(last) && i === words.length - 1) end++
    else return undefined
  }
  return isForeign ? meant.join(' ') : undefined
})
