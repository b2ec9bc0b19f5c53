import { BotStyle } from '../../src/models'
import type { SomeTraits } from './studio/traits'

interface Style extends Required<Pick<SomeTraits, 'mood'>> {
  name: string
  /** Where it is at its best, unless the description names another place. */
  scenes: NonNullable<SomeTraits['scene']>[]
  botStyle: BotStyle
  /** For an image model. */
  prompt: string
}

const { reality, anime } = BotStyle

/** Light, colours and scenery to choose from. Their numbers are stored with requests, so they never change. */
export const styles: Record<number, Style> = {
  1: {
    name: 'Golden hour',
    mood: 'golden',
    scenes: ['dusk', 'desert'],
    botStyle: reality,
    prompt: 'golden evening sunlight',
  },
  2: {
    name: 'Neon rain',
    mood: 'mystic',
    scenes: ['neon'],
    botStyle: anime,
    prompt: 'rainy night street, neon lights',
  },
  3: { name: 'Moonlight', mood: 'cool', scenes: ['sea'], botStyle: reality, prompt: 'moonlit night by the sea' },
  4: {
    name: 'Lantern festival',
    mood: 'rosy',
    scenes: ['lanterns'],
    botStyle: anime,
    prompt: 'paper lanterns, cherry blossom, night',
  },
  5: {
    name: 'Lamplight',
    mood: 'warm',
    scenes: ['library', 'cafe'],
    botStyle: reality,
    prompt: 'warm lamplight, cosy room',
  },
  6: {
    name: 'Northern lights',
    mood: 'mystic',
    scenes: ['aurora'],
    botStyle: anime,
    prompt: 'northern lights over snow',
  },
  7: {
    name: 'Morning garden',
    mood: 'fresh',
    scenes: ['greenhouse'],
    botStyle: reality,
    prompt: 'greenhouse full of plants, soft morning light',
  },
  8: {
    name: 'Among the stars',
    mood: 'mystic',
    scenes: ['space'],
    botStyle: anime,
    prompt: 'spaceship window, planets, stars',
  },
  9: {
    name: 'Spotlight',
    mood: 'rosy',
    scenes: ['stage'],
    botStyle: reality,
    prompt: 'theatre stage, coloured spotlights',
  },
  10: { name: 'Fireflies', mood: 'golden', scenes: ['forest'], botStyle: anime, prompt: 'misty forest, fireflies' },
  11: {
    name: 'First snow',
    mood: 'cool',
    scenes: ['alps'],
    botStyle: reality,
    prompt: 'snowy mountains, soft winter light',
  },
  12: {
    name: 'Stained glass',
    mood: 'mystic',
    scenes: ['rosewindow'],
    botStyle: anime,
    prompt: 'cathedral, light through stained glass',
  },
  13: { name: 'Embers', mood: 'warm', scenes: ['forge'], botStyle: reality, prompt: 'glowing embers, dark workshop' },
  14: { name: 'Palace', mood: 'golden', scenes: ['palace'], botStyle: anime, prompt: 'oriental palace, lanterns' },
  15: {
    name: 'Deep sea',
    mood: 'cool',
    scenes: ['reef'],
    botStyle: anime,
    prompt: 'under water, rays of light, coral reef',
  },
}
