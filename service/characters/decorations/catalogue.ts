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
]
