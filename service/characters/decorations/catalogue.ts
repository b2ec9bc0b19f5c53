import { type BotDecorationModel, DecorationType } from '../../../src/contract'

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
  frame('laurel', 'Laurel', 20, 3),
  frame('thread', 'Golden thread', 20, 4),
  frame('blossom', 'Blossom', 30, 5),
  frame('moon', 'Moonlight', 30, 6),
  frame('cat', 'Cat', 40, 7),
  frame('ice', 'Ice', 40, 8),
  frame('flames', 'Flames', 50, 9),
  frame('clockwork', 'Clockwork', 50, 10),
  frame('neon', 'Neon', 60, 11),
  frame('crown', 'Crown', 80, 12),
  bubble('paper', 'Parchment', 20),
  bubble('leaf', 'Leaves', 20),
  bubble('night', 'Starry night', 30),
  bubble('ocean', 'Deep sea', 30),
  bubble('candy', 'Sweetheart', 30),
  bubble('letter', 'Letter', 40),
  bubble('cat', 'Cat', 40),
  bubble('pixel', 'Pixels', 50),
  bubble('neon', 'Neon', 60),
  bubble('gold', 'Gilded', 60),
  fromLevel(3, bubble('sand', 'First light', 0)),
  fromLevel(4, frame('violet', 'Violet', 0, 0)),
  fromLevel(6, bubble('rose', 'Rose', 0)),
  fromLevel(7, frame('amethyst', 'Amethyst', 0, 0)),
  fromLevel(9, bubble('aurora', 'Northern lights', 0)),
  fromLevel(10, frame('radiance', 'Radiance', 0, 0)),
]

const ring = (id: string, name: string) => ({
  ...{ decorationId: `creator-${id}`, name, type: DecorationType.frame, price: 0 },
  url: `/decorations/creator-${id}.svg`,
})
/** Creators wear these themselves. */
export const creatorFrames = [
  fromLevel(5, ring('indigo', 'Indigo star')),
  fromLevel(8, ring('aqua', 'Sea star')),
  fromLevel(10, ring('gold', 'Gold star')),
]
