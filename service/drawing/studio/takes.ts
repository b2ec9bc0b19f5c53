/** Where the camera stands, and what one sees of the place. */
export interface Take {
  /** How much further body and face turn to the side, look up, and tilt. */
  body?: number
  face?: number
  up?: number
  tilt?: number
  /** The part of the scenery, which is 375 wide: where it begins, and its width. */
  sight: { x: number; y: number; width: number }
  isMirrored?: boolean
}

/** Ways to take the same photo. */
export const takes = {
  straight: { sight: { x: 0, y: 0, width: 375 } },
  near: { body: -0.3, face: -0.06, up: 0.1, tilt: -0.2, sight: { x: 90, y: 70, width: 265 }, isMirrored: true },
  wide: { body: 0.12, tilt: 0.04, sight: { x: 0, y: 0, width: 375 }, isMirrored: true },
  aside: { body: 0.5, face: 0.42, up: 0.05, tilt: -0.1, sight: { x: 10, y: 50, width: 300 } },
} satisfies Record<string, Take>
