/** The colours of a creator's level. */
export interface LevelLook {
  /**
   * Colours the glow behind the emblem, its rays and its upper facet.
   */
  accent: string
  ground: string
  /** From light to dark. */
  shine: readonly [string, string]
  /** What can be read on them. */
  ink: string
}

const look = (accent: string, ground: string, light: string, dark: string, ink: string): LevelLook => ({
  accent,
  ground,
  shine: [light, dark],
  ink,
})

/**
 * The order matters, as a level's look stands at its number less one. `levelLook` clamps to the
 * ends of this list, so 0 looks like 1 and 12 like 10; a look added at the end moves the upper
 * bound by itself.
 */
const looks = [
  look('#b4c4d7', '#222634', '#c2cddc', '#9aa7b7', '#1b2a33'),
  look('#b4cce8', '#212b3c', '#a5c0e6', '#5c82b3', '#0f2042'),
  look('#c9c397', '#2a1e0b', '#e0cf8a', '#d09c49', '#3c2d14'),
  look('#b99bda', '#23172f', '#a67bd0', '#7558ac', '#ffffff'),
  look('#95a5d8', '#191a3a', '#7d6fc4', '#2a3392', '#ffffff'),
  look('#d9a9b5', '#2b1523', '#a87582', '#6a475d', '#ffffff'),
  look('#d2a2f5', '#241433', '#9b6fc0', '#533ba7', '#ffffff'),
  look('#70f1f9', '#06222d', '#70f2f9', '#50a7dc', '#112b37'),
  look('#aecded', '#191c2e', '#d7d5eb', '#9eb0eb', '#10131f'),
  look('#ffcd86', '#2a1c08', '#ffecd8', '#ffbd79', '#2b1a04'),
] as const

/** Levels count from 1. */
export const levelLook = (level: number): LevelLook => looks[Math.min(Math.max(level, 1), looks.length) - 1]!
