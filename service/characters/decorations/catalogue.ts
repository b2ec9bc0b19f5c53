import { type BotDecorationModel, DecorationType } from '../../../src/contract'
import { en } from '../../../src/i18n/en'

/** Their drawings are in `public/decorations`. */
const frame = (id: string, name: string, price: number, unlockLevel: number) => ({
  ...{ decorationId: `frame-${id}`, name, price, unlockLevel, type: DecorationType.frame },
  url: `/decorations/frame-${id}.svg`,
})
const bubble = (id: string, name: string, price: number) => ({
  ...{ decorationId: `bubble-${id}`, name, price, type: DecorationType.bubble },
  url: `/decorations/bubble-${id}.svg`,
  chatBubbleConfig: { centerSliceLeft: 28, centerSliceTop: 28 },
})
/** Creators who reach this level have it for all their characters. It can't be bought. */
const fromLevel = <D extends object>(unlockCreatorLevel: number, decoration: D) => ({
  ...decoration,
  unlockCreatorLevel,
})

export const decorations: readonly (Partial<BotDecorationModel> &
  Pick<BotDecorationModel, 'decorationId' | 'price'>)[] = [
  frame('laurel', en.laurel, 20, 3),
  frame('thread', en.goldenThread, 20, 4),
  frame('blossom', en.blossom, 30, 5),
  frame('moon', en.moonlight, 30, 6),
  frame('cat', en.cat, 40, 7),
  frame('ice', en.ice, 40, 8),
  frame('flames', en.flames, 50, 9),
  frame('clockwork', en.clockwork, 50, 10),
  frame('neon', en.neon, 60, 11),
  frame('crown', en.crown, 80, 12),
  bubble('paper', en.parchment, 20),
  bubble('leaf', en.leaves, 20),
  bubble('night', en.starryNight, 30),
  bubble('ocean', en.deepSea, 30),
  bubble('candy', en.sweetheart, 30),
  bubble('letter', en.letter, 40),
  bubble('cat', en.cat, 40),
  bubble('pixel', en.pixels, 50),
  bubble('neon', en.neon, 60),
  bubble('gold', en.gilded, 60),
  fromLevel(3, bubble('sand', en.firstLight, 0)),
  fromLevel(4, frame('violet', en.violet, 0, 0)),
  fromLevel(6, bubble('rose', en.rose, 0)),
  fromLevel(7, frame('amethyst', en.amethyst, 0, 0)),
  fromLevel(9, bubble('aurora', en.northernLights, 0)),
  fromLevel(10, frame('radiance', en.radiance, 0, 0)),
]

const ring = (id: string, name: string) => ({
  ...{ decorationId: `creator-${id}`, name, type: DecorationType.frame, price: 0 },
  url: `/decorations/creator-${id}.svg`,
})
/** Creators wear these themselves. */
export const creatorFrames = [
  fromLevel(5, ring('indigo', en.indigoStar)),
  fromLevel(8, ring('aqua', en.seaStar)),
  fromLevel(10, ring('gold', en.goldStar)),
]
