import { en } from '../../src/i18n/en'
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
    name: en.goldenHour,
    mood: 'golden',
    scenes: ['dusk', 'desert'],
    botStyle: reality,
    prompt: 'golden evening sunlight',
  },
  2: {
    name: en.neonRain,
    mood: 'mystic',
    scenes: ['neon'],
    botStyle: anime,
    prompt: 'rainy night street, neon lights',
  },
  3: { name: en.moonlight, mood: 'cool', scenes: ['sea'], botStyle: reality, prompt: 'moonlit night by the sea' },
  4: {
    name: en.lanternFestival,
    mood: 'rosy',
    scenes: ['lanterns'],
    botStyle: anime,
    prompt: 'paper lanterns, cherry blossom, night',
  },
  5: {
    name: en.lamplight,
    mood: 'warm',
    scenes: ['library', 'cafe'],
    botStyle: reality,
    prompt: 'warm lamplight, cosy room',
  },
  6: {
    name: en.northernLights,
    mood: 'mystic',
    scenes: ['aurora'],
    botStyle: anime,
    prompt: 'northern lights over snow',
  },
  7: {
    name: en.morningGarden,
    mood: 'fresh',
    scenes: ['greenhouse'],
    botStyle: reality,
    prompt: 'greenhouse full of plants, soft morning light',
  },
  8: {
    name: en.amongTheStars,
    mood: 'mystic',
    scenes: ['space'],
    botStyle: anime,
    prompt: 'spaceship window, planets, stars',
  },
  9: {
    name: en.spotlight,
    mood: 'rosy',
    scenes: ['stage'],
    botStyle: reality,
    prompt: 'theatre stage, coloured spotlights',
  },
  10: { name: en.fireflies, mood: 'golden', scenes: ['forest'], botStyle: anime, prompt: 'misty forest, fireflies' },
  11: {
    name: en.firstSnow,
    mood: 'cool',
    scenes: ['alps'],
    botStyle: reality,
    prompt: 'snowy mountains, soft winter light',
  },
  12: {
    name: en.stainedGlass,
    mood: 'mystic',
    scenes: ['rosewindow'],
    botStyle: anime,
    prompt: 'cathedral, light through stained glass',
  },
  13: { name: en.embers, mood: 'warm', scenes: ['forge'], botStyle: reality, prompt: 'glowing embers, dark workshop' },
  14: { name: en.palace, mood: 'golden', scenes: ['palace'], botStyle: anime, prompt: 'oriental palace, lanterns' },
  15: {
    name: en.deepSea,
    mood: 'cool',
    scenes: ['reef'],
    botStyle: anime,
    prompt: 'under water, rays of light, coral reef',
  },
}
