import type { Uploads } from '../uploads/Uploads'
import { uploadAt } from '../uploads/uploadPaths'
import type { Speaker } from '../voices/Speaker'
import type { Speech } from '../voices/speak'
import { secondsOfRound } from './filmStyles'
import type { Order, Stage, Studio } from './Studio'
import type { drifts } from './studio/drifts'

type Sitter = Pick<Order, 'seed' | 'traits'>

/** A film to make: of somebody who can be drawn, or of a user's picture. */
export interface FilmOrder {
  film: Sitter | { url: string; drift: keyof typeof drifts; isPair?: boolean }
  /** The address of the picture that comes alive. */
  of: string
  /** How long it is. See `secondsOfRound`. */
  rounds?: number
  /** One hears the place, and what somebody says there. */
  sound?: { speech: Speech | null }
}

interface Makers {
  studio: Studio
  speaker: Speaker
  uploads: Uploads
}

/** In pixels, of the picture that is shown before the film plays. */
const posterWidth = 375
/** A picture of two is twice as wide as the film. */
const pairPoster = { height: Math.round(1.5 * posterWidth), isPair: true }

/** Makes a film. Its first picture is there early. */
export async function* drawFilm(makers: Makers, order: FilmOrder): AsyncGenerator<Stage> {
  const { studio, uploads } = makers
  const { film, rounds = 1 } = order
  const picture = 'url' in film ? uploads.get(uploadAt(film.url)) : undefined
  if (picture === null) throw new Error('The picture of a film is gone')
  const thumbnail = picture
    ? await studio.make('develop', { picture, width: posterWidth, ...('isPair' in film && pairPoster) })
    : await posterOf(studio, film as Sitter)
  yield { done: 0.1, thumbnail }
  const { url: _, ...rest } = { url: '', ...film }
  const work = picture ? { ...rest, picture, rounds } : { ...(film as Sitter), rounds }
  for await (const { done, mp4 } of studio.film(work)) {
    if (mp4) yield { done, picture: order.sound ? await withItsSound(mp4, makers, order) : mp4, thumbnail }
    else yield { done: 0.1 + 0.9 * done }
  }
}

async function withItsSound(film: Uint8Array, { studio, speaker }: Makers, { sound, rounds = 1, film: of }: FilmOrder) {
  const speech: Uint8Array[] = []
  if (sound?.speech) for await (const piece of speaker.speak(sound.speech)) speech.push(piece)
  return studio.make('addSound', { film, of, seconds: rounds * secondsOfRound, speech: Buffer.concat(speech) })
}

async function posterOf(studio: Studio, film: Sitter): Promise<Uint8Array> {
  for await (const { picture } of studio.draw({ ...film, prompt: '', byModel: false }, posterWidth))
    if (picture) return picture
  throw new Error('The first picture of a film could not be drawn')
}
