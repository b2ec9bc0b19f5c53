/** What a point of the figure is made of. */
export const MATERIAL = {
  skin: 0,
  hair: 1,
  eye: 2,
  cloth: 3,
  trim: 4,
  metal: 5,
  glow: 6,
  dark: 7,
  hat: 8,
  shirt: 9,
  horn: 10,
  tooth: 11,
  lens: 12,
  mouth: 13,
  hand: 14,
  legs: 15,
  paper: 16,
  drink: 17,
  leaf: 18,
  petal: 19,
  heart: 20,
  /** The colours of what somebody holds */
  main: 21,
  second: 22,
  third: 23,
  wood: 24,
  sofa: 25,
} as const

/** Joins a part of the figure to it. */
export type Add = (distance: number, material: number) => void
