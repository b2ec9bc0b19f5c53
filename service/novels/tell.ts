import { map, maybe, type RecordOf, record, text, whole } from '../../src/common/record'
import type { Talk } from '../chats/listening/answer'
import type { Book } from './library'
import type { Line } from './reading/novel'
import { type Told, toOwnWords } from './reading/ownWords'
import { type Bookmark, begin, choose, filled, optionsAt, plain, type ShownLine, type Turn } from './reading/reading'

const place = { scene: text(), step: whole(), memory: map(text()) }

/**
 * Where a reader is. It is kept with the choices that they are offered, so that it goes back with the messages, and comes
 * back with a backup.
 */
export const Place = record({ ...place, last: maybe(record(place)) })
export type Place = RecordOf<typeof Place>

/** What is told after a reader's answer, and what they can choose then. */
export interface Chapter {
  lines: (Line | ShownLine)[]
  place: Place
  choices: string[]
  /** Somebody answers the reader's own words, and the story stays where it is. */
  isAside?: boolean
}

const goBack = 'Go back to the last decision.'
const beginAgain = 'Begin again.'

export const beginNovel = ({ novel }: Book, user: string): Chapter => chapterOf({ novel }, begin(novel, user))

/** Goes on after an answer, be it a choice or the reader's own words. `told` is what was said before. */
export function tellOn(book: Pick<Book, 'novel'>, from: Place | null, talk: Talk, told: Told[]): Chapter {
  const { novel } = book
  const said = talk.said ?? ''
  if (!from || !novel.scenes.has(from.scene)) return chapterOf(book, begin(novel, talk.userName))
  const here = { ...from, memory: { ...from.memory, user: talk.userName } }
  const isEnd = optionsAt(novel, here).length === 0
  if (isEnd && plain(said) === plain(beginAgain)) return chapterOf(book, begin(novel, talk.userName))
  if (isEnd && from.last && plain(said) === plain(goBack)) {
    const { last } = from
    const lines = novel.scenes.get(last.scene)?.steps[last.step]?.decision?.back ?? []
    return offer(book, lines.slice(0, 1), { ...last, last: null })
  }
  const effect = toOwnWords(novel, here, talk, told)
  if ('lines' in effect) return { ...offer(book, effect.lines, here), isAside: true }
  const next = choose(novel, here, effect.option, effect.typed)
  return chapterOf(book, next, { scene: here.scene, step: here.step, memory: here.memory })
}

function chapterOf(book: Pick<Book, 'novel'>, { lines, bookmark, end }: Turn, last: Bookmark | null = null): Chapter {
  const ends = [...book.novel.scenes.values()].filter(({ isEnd }) => isEnd).length
  const closing = end ? [{ text: `The end. “${end}” is one of ${ends}.` }] : []
  return offer(book, [...lines, ...closing], { ...bookmark, last })
}

function offer({ novel }: Pick<Book, 'novel'>, lines: Line[], place: Place): Chapter {
  const options = optionsAt(novel, place).filter(({ gap }) => !gap)
  const choices = options.map(({ text }) => filled(text, place.memory))
  const atEnd = [...(place.last ? [goBack] : []), beginAgain]
  return { lines, place, choices: choices.length ? choices : atEnd }
}
