import { en } from '../../src/i18n/en'
import { cast } from '../cast'
import { castPhoto } from '../cast/photos'
import type { Parts } from '../parts'
import { Refusal, Refused } from '../requests/envelope'
import { uploadAt } from '../uploads/uploadPaths'
import { isVoice } from '../voices/voicePaths'
import type { FilmOrder } from './drawFilm'
import { filmStyles } from './filmStyles'
import type { Order } from './Studio'
import type { Photo } from './studio/traits'
import { photoIn } from './words/photoFor'

interface Wish {
  url: string
  styleId: string
  prompt: string
}

interface FilmWish extends Wish {
  botId: string
  rounds: number
  withAudio: boolean
}

/** Plans a film of a picture. Somebody whom the studio has drawn also does what is wished for. */
export function filmOrder(parts: Parts, userId: string, wish: FilmWish): FilmOrder {
  const { url, botId, rounds, withAudio } = wish
  const { said, rest: prompt } = withAudio ? speechIn(wish.prompt) : { said: '', rest: wish.prompt }
  const sound = withAudio && { sound: { speech: speechOf(parts, userId, botId, said) } }
  return { film: filmed(parts, userId, { ...wish, prompt }), of: url, rounds, ...sound }
}

function filmed(parts: Parts, userId: string, { url, styleId, prompt }: Wish): FilmOrder['film'] {
  const style = filmStyles[styleId] ?? filmStyles.alive!
  const known = style.isPair ? null : sitterAt(parts, url)
  if (known) {
    const { photo, ...traits } = known.traits
    const change: Partial<Photo> = { ...style.photo, ...photoIn(prompt) }
    // Hands that do something else let go.
    const { holds: _, ...rest } = photo ?? {}
    const before = change.pose ? rest : photo
    const isChanged = Object.keys(change).length > 0
    const next = isChanged ? { photo: { pose: 'calm' as const, ...before, ...change } } : photo && { photo }
    return { seed: known.seed, traits: { ...traits, ...next } }
  }
  if (!parts.uploads.has(userId, uploadAt(url))) throw new Refusal(Refused.notFound, en.noLongerThere)
  return { url, drift: style.drift, ...(style.isPair && { isPair: true }) }
}

/** What stands in quotes is said aloud. */
export function speechIn(prompt: string): { said: string; rest: string } {
  const quoted = /["“”„«»「」『』]([^"“”„«»「」『』]+)["“”„«»「」『』]/g
  const said = [...prompt.matchAll(quoted)].map(([, words]) => words!.trim()).join(' ')
  return { said, rest: prompt.replace(quoted, ' ').trim() }
}

function speechOf({ characters }: Parts, userId: string, botId: string, text: string) {
  const voice = text ? (characters.open(userId, botId).voiceId ?? '') : ''
  return isVoice(voice) ? { text, voice, who: botId, withNarration: false } : null
}

/** Says what a film of this picture can't show. */
export const missingInFilm = (parts: Parts, { url, styleId, prompt }: Wish): string =>
  (filmStyles[styleId]?.photo.pose || speechIn(prompt).rest) && !sitterAt(parts, url) ? en.onlyAirMoves : ''

/** Who is in a picture, if the studio has drawn it. */
export function sitterAt({ drawings }: Parts, url: string): Pick<Order, 'seed' | 'traits'> | null {
  const [, id = '', number] = /^\/pictures\/([a-z0-9]+)(?:-(\d+))?\.webp$/.exec(url) ?? []
  const place = cast.findIndex(member => member.id === id)
  const traits = cast[place]?.look
  if (!traits) return drawings.orderOf(url)
  return { seed: id, traits: number ? { ...traits, photo: castPhoto(id, place, Number(number)) } : traits }
}
