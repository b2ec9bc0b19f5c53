import { en } from '../../src/i18n/en'

/** A way to draw comics. */
export interface Finish {
  name: string
  /** Of the pen, compared to the usual one. */
  pen: number
  /** So many shades of light are told apart. */
  tones: number
  /** How colourful it is, and how much paper shines through. */
  colour: number
  paper: number
  /** Of the lines: red, green and blue. */
  ink: readonly [number, number, number]
  /** Shadows are printed in dots. */
  hasDots?: boolean
  /** Everything has these two colours. */
  duotone?: readonly [dark: readonly number[], bright: readonly number[]]
}

/** Nearly black, as ink on paper is. */
export const black = [24, 16, 32] as const
export const ink = '#181020'

/** Their names are stored with comics, so they never change. */
export const finishes = {
  classic: { name: en.classic, pen: 1, tones: 8, colour: 1, paper: 0, ink: black },
  storybook: { name: en.storybook, pen: 0.7, tones: 9, colour: 0.72, paper: 0.24, ink: [64, 56, 84] },
  pop: { name: en.pop, pen: 1.25, tones: 5, colour: 1.3, paper: 0.05, ink: black, hasDots: true },
  midnight: {
    name: en.midnight,
    pen: 1.1,
    tones: 4,
    colour: 0,
    paper: 0,
    ink: black,
    duotone: [
      [20, 22, 58],
      [255, 226, 190],
    ],
  },
} satisfies Record<string, Finish>

export const finishOf = (id: string): Finish => finishes[id as keyof typeof finishes] ?? finishes.classic
