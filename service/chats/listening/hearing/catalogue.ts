import { readFileSync } from 'node:fs'

/** Something that people say, whatever the words. */
export interface Kind {
  name: string
  /** The file it stands in: how one talks, what is asked of the character, what is told. */
  family: 'talk' | 'asked' | 'told'
  /** Their lines serve where a character has none for this one. */
  like: string[]
  /** How one speaks of the trouble, or of the joy, that was told: "the exam". */
  trouble?: string
  joy?: string
  phrases: string[]
}

const folder = 'service/chats/listening/catalogue'

export const catalogue = (['talk', 'asked', 'told'] as const).flatMap((family): Kind[] =>
  readFileSync(`${folder}/${family}.txt`, 'utf8')
    .split(/^# /m)
    .slice(1)
    .map(part => {
      const [heading = '', ...phrases] = part.trim().split('\n')
      const [name = '', ...notes] = heading.split('; ')
      const note = (word: string) => notes.find(text => text.startsWith(word))?.slice(word.length + 1)
      const like = note('like')?.split(' ') ?? []
      return { name, family, like, trouble: note('trouble:'), joy: note('joy:'), phrases }
    }),
)
export const kinds = new Map(catalogue.map(kind => [kind.name, kind]))

/** Every wording of a phrase: "(a|b|) c" is "a c", "b c" and "c". */
export const wordings = (phrase: string): string[] =>
  phrase
    .split(/ ?[()] ?/)
    .map(part => part.split('|'))
    .reduce(
      (texts, choices) =>
        texts.flatMap(text => choices.map(words => (text && words ? `${text} ${words}` : text + words))),
      [''],
    )

const fewWords = 7
const kindOfWording = new Map(
  catalogue
    .flatMap(({ name, phrases }) => phrases.flatMap(wordings).map(wording => [wording, name] as const))
    .filter(([wording]) => wording.split(' ').length <= fewWords)
    .toReversed(),
)

/** The kind of what is said word for word as the catalogue has it. */
export const kindOfWords = (words: string[]): string | undefined =>
  words.length <= fewWords ? kindOfWording.get(words.join(' ')) : undefined
