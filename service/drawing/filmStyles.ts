import { en } from '../../src/i18n/en'
import type { drifts } from './studio/drifts'
import type { Photo } from './studio/traits'

interface FilmStyle {
  name: string
  group: string
  /** What changes in the picture. */
  photo: Partial<Photo>
  /** What drifts through a picture of which only the pixels are known. */
  drift: keyof typeof drifts
  /** The user stands beside the character. */
  isPair?: boolean
}

/** A film is made of one or several rounds. */
export const secondsOfRound = 4

const [moves, weather, moods] = ['Moves', 'Weather', 'Moods']

/** What can happen in a film. Their names are stored with requests, so they never change. */
export const filmStyles: Record<string, FilmStyle> = {
  alive: { name: en.comesAlive, group: moves, photo: {}, drift: 'dust' },
  wave: { name: en.wavesToYou, group: moves, photo: { pose: 'wave', expression: 'smile' }, drift: 'dust' },
  back: { name: en.looksBack, group: moves, photo: { pose: 'back', expression: 'smile' }, drift: 'petals' },
  pair: { name: en.youTwo, group: moves, photo: {}, drift: 'fireflies', isPair: true },
  snow: { name: en.snowfall, group: weather, photo: { scene: 'alps', weather: 'snow', wears: 'scarf' }, drift: 'snow' },
  rain: { name: en.rain, group: weather, photo: { scene: 'neon', weather: 'rain', holds: 'umbrella' }, drift: 'rain' },
  fireflies: { name: en.fireflies, group: moods, photo: { scene: 'forest' }, drift: 'fireflies' },
  petals: { name: en.blossom, group: moods, photo: { scene: 'lanterns' }, drift: 'petals' },
  sparks: { name: en.sparks, group: moods, photo: { scene: 'forge' }, drift: 'sparks' },
  bubbles: { name: en.underWater, group: moods, photo: { scene: 'reef' }, drift: 'bubbles' },
}
