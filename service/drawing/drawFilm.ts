import type { Uploads } from '../uploads/Uploads'
import { uploadAt } from '../uploads/uploadPaths'
import type { Order, Stage, Studio } from './Studio'
import type { drifts } from './studio/drifts'

/** A film to make: of somebody who can be drawn, or of a user's picture. */
export interface FilmOrder {
  film: Pick<Order, 'seed' | 'traits'> | { url: string; drift: keyof typeof drifts }
  /** The address of the picture that comes alive. */
  of: string
}

/** In pixels, of the picture that is shown before the film plays. */
const posterWidth = 375

/** Makes a film. Its first picture is there early. */
export async function* drawFilm(studio: Studio, uploads: Uploads, { film }: FilmOrder): AsyncGenerator<Stage> {
  const picture = 'url' in film ? uploads.get(uploadAt(film.url)) : undefined
  if (picture === null) throw new Error('The picture of a film is gone')
  const thumbnail = picture
    ? await studio.make('develop', { picture, width: posterWidth })
    : await posterOf(studio, film as Pick<Order, 'seed' | 'traits'>)
  yield { done: 0.1, thumbnail }
  const work = picture && 'drift' in film ? { picture, drift: film.drift } : (film as Pick<Order, 'seed' | 'traits'>)
  for await (const { done, mp4 } of studio.film(work)) {
    if (mp4) yield { done, picture: mp4, thumbnail }
    else yield { done: 0.1 + 0.9 * done }
  }
}

async function posterOf(studio: Studio, film: Pick<Order, 'seed' | 'traits'>): Promise<Uint8Array> {
  for await (const { picture } of studio.draw({ ...film, prompt: '', byModel: false }, posterWidth))
    if (picture) return picture
  throw new Error('The first picture of a film could not be drawn')
}
