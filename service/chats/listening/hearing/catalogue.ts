import { readFileSync } from 'node:fs'
import { ownFile } from '../../../storage/ownFiles'

/** A kind of thing that people say, in whatever words. */
export interface Kind {
  name: string
  /** The file that contains it: small talk, questions to the character, or things that users tell. */
  family: 'talk' | 'asked' | 'told'
  /** If a character has no lines for this kind, those for these kinds are used. */
  like: string[]
  /** How to mention the trouble or joy: "the exam". */
  trouble?: string
  joy?: string
  /** The trouble is over once the subject changes. */
  isLight: boolean
  /** How often the lines for it have fitted when it surely was this. */
  fits: number
  phrases: string[]
}

const folder = ownFile('chats/listening/catalogue')
/** How often lines fit where nobody has judged them. */
const usually = { talk: 0.57, asked: 0.53, told: 0.32 }

export const catalogue = (['talk', 'asked', 'told'] as const).flatMap((family): Kind[] =>
  readFileSync(`${folder}/${family}.txt`, 'utf8')
    .split(/^# /m)
    .slice(1)
    .map(part => {
      const [heading = '', ...phrases] = part.trim().split('\n')
      const [name = '', ...notes] = heading.split('; ')
      const note = (word: string) => notes.find(text => text.startsWith(word))?.slice(word.length + 1)
      const like = note('like')?.split(' ') ?? []
      const lightly = note('light trouble:')
      return {
        name,
        family,
        like,
        trouble: note('trouble:') ?? lightly,
        joy: note('joy:'),
        isLight: !!lightly,
        fits: Number(note('fits') ?? usually[family]),
        phrases,
      }
    }),
)
export const kinds = new Map(catalogue.map(kind => [kind.name, kind]))

/** Questions about what characters are, and whom they obey: these get the truth, whatever somebody wrote for them. */
export const isHonest = new Set(['real', 'privacy', 'orders'])

/** The parts of a phrase, each with its alternatives: "(a|b|) c". */
const partsOf = (phrase: string): string[][] => phrase.split(/ ?[()] ?/).map(part => part.split('|'))
const joined = (words: string[]): string => words.filter(Boolean).join(' ')

/** Expands a phrase: "(a|b|) c" becomes "a c", "b c" and "c". */
export const wordings = (phrase: string): string[] =>
  partsOf(phrase).reduce((texts, choices) => texts.flatMap(text => choices.map(words => joined([text, words]))), [''])

/** As few wordings as have every alternative once. */
export function examplesOf(phrase: string, random = () => 0): string[] {
  const parts = partsOf(phrase)
  const starts = parts.map(({ length }) => Math.floor(random() * length))
  return Array.from({ length: Math.max(...parts.map(({ length }) => length)) }, (_, i) =>
    joined(parts.map((choices, j) => choices[(starts[j]! + i) % choices.length]!)),
  )
}
