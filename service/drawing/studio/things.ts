// What somebody holds, or has before them on a table. The origin is where it is held; y points up, and z to the viewer.
import { type Add, MATERIAL } from './materials'
import type { Colour } from './palette'
import { length, roundCone, roundedBox, smoothMax, smoothMin, sphere, torus } from './shapes'

const { abs, atan2, cos, floor, max, min, sin } = Math
const { main, second, third } = MATERIAL

interface Thing {
  /**
   * How it is held: between both hands, lying on both, in one of them, beside the head, or like a guitar. What stands on
   * a table needs somebody who sits there.
   */
  held: 'cup' | 'book' | 'flowers' | 'aloft' | 'guitar' | 'table'
  /** Those of its parts, if it doesn't have the colours of clothes. */
  colours?: readonly Colour[]
  size?: number
  /** How far it reaches from where it is held. */
  reach?: number
  /** What rises above the head needs a camera that is farther away. */
  zoom?: number
  /**
   * Takes one point and tells add the signed distance from it to each part, with the material of
   * that part. Nothing is returned, so a part that isn't passed to add doesn't exist.
   */
  draw(x: number, y: number, z: number, add: Add): void
}

const cream: Colour = [0.78, 0.03, 85]
const crust: Colour = [0.55, 0.11, 65]
const brown: Colour = [0.38, 0.07, 55]
const steel: Colour = [0.66, 0.015, 250]
const dark: Colour = [0.2, 0.015, 270]
const red: Colour = [0.45, 0.17, 27]
const gold: Colour = [0.72, 0.12, 85]
const blue: Colour = [0.45, 0.1, 250]

/**
 * An upright stick on the y axis. thick is a radius, and the round ends reach that far beyond from
 * and to. These two must differ, or roundCone divides zero by zero and the distance becomes NaN.
 */
const stick = (x: number, y: number, z: number, from: number, to: number, thick: number) =>
  roundCone(x, y, z, 0, from, 0, 0, to, 0, thick, thick)

/** A pawn, or with a cross a king. */
function chessman(x: number, y: number, z: number, isKing: boolean): number {
  // Where the body ends; the head sits 0.04 above that. A pawn is thus 0.17 + 0.04 + 0.055 = 0.265
  // high. A king's head ends at 0.395, and the post on it runs from 0.38 to 0.5, so the two
  // overlap.
  const high = isKing ? 0.3 : 0.17
  let d = smoothMin(roundCone(x, y, z, 0, 0, 0, 0, high, 0, 0.075, 0.03), sphere(x, y - high - 0.04, z, 0.055), 0.02)
  if (isKing) d = min(d, roundedBox(x, y - high - 0.14, z, 0.02, 0.06, 0.02, 0.01))
  return d
}
/**
 * Column, row, and 1 for a king. Squares count from -4 to 3 in both directions, and the sign of
 * the row decides the side: below 0 is drawn in third, the others in second.
 */
const chessmen = [
  [-3, -3, 0],
  [-1, -2, 0],
  [0, -3, 1],
  [2, -3, 0],
  [3, -2, 0],
  [-2, 2, 0],
  [0, 1, 0],
  [1, 3, 1],
  [3, 2, 0],
] as const

/**
 * Because of satisfies, each entry is checked against Thing while the exact names survive, and
 * thingNamed takes its permitted names from them.
 */
export const things = {
  /** A mug with a dark drink in it */
  cup: {
    held: 'cup',
    draw(x, y, z, add) {
      const round = length(x, z)
      const wall = smoothMax(abs(round - 0.3) - 0.035, abs(y) - 0.36, 0.03)
      add(smoothMin(wall, smoothMax(round - 0.3, abs(y + 0.33) - 0.04, 0.03), 0.02), MATERIAL.paper)
      // The drink is 0.28 wide from the axis while the wall begins at 0.265, so no gap shows
      // between them. Its surface at 0.31 stays below the rim at 0.36.
      add(smoothMax(round - 0.28, abs(y - 0.29) - 0.02, 0.01), MATERIAL.drink)
      // The handle is a whole ring standing upright; the second argument cuts off what would reach
      // through the wall into the mug.
      add(smoothMax(length(length(x - 0.34, y) - 0.19, z) - 0.045, -(round - 0.3), 0.02), MATERIAL.paper)
    },
  },
  croissant: {
    held: 'cup',
    colours: [crust],
    size: 1.15,
    draw(x, y, z, add) {
      const angle = atan2(x, y + 0.5)
      // Thickest in the middle of the bow, and down to nothing at an angle of about 1.37 to either
      // side. Without max the cosine would turn negative there, and a negative number to the power
      // of 0.6 is NaN.
      const thick = 0.25 * max(0, cos(angle * 1.15)) ** 0.6 * (1 + 0.09 * abs(sin(angle * 6)))
      // The bow has its centre at y = -0.5 and a radius of 0.55, which puts its middle at the
      // origin, in the hands. The factor 0.8 makes the distance more cautious, as the changing
      // thickness distorts it.
      add(0.8 * smoothMax(length(length(x, y + 0.5) - 0.55, z) - thick, -y - 0.42, 0.05), main)
    },
  },
  cake: {
    held: 'cup',
    colours: [brown, cream, red],
    size: 1.15,
    draw(x, y, z, add) {
      const round = length(x, z)
      add(smoothMax(round - 0.46, abs(y + 0.08) - 0.24, 0.05), main)
      // The edge of the icing waves between 0.47 and 0.51, outside the cake's 0.46. The factor of
      // the angle must be a whole number, or the wave would break where atan2 jumps from π to -π.
      add(smoothMax(round - 0.49 + 0.02 * sin(atan2(x, z) * 9), abs(y - 0.15) - 0.08, 0.06), second)
      add(stick(x, y, z, 0.2, 0.48, 0.035), third)
      add(roundCone(x, y, z, 0, 0.58, 0, 0, 0.68, 0, 0.045, 0.012), MATERIAL.glow)
    },
  },
  present: {
    held: 'cup',
    colours: [blue, gold],
    draw(x, y, z, add) {
      add(roundedBox(x, y, z, 0.44, 0.36, 0.44, 0.03), main)
      // Both ribbons stand out 0.015 from the box (0.455 against 0.44, 0.375 against 0.36); at
      // equal sizes the surfaces would coincide.
      add(min(roundedBox(x, y, z, 0.07, 0.375, 0.455, 0.01), roundedBox(x, y, z, 0.455, 0.375, 0.07, 0.01)), second)
      // Swapping y and z stands the ring up to face the viewer, and abs(x) makes two loops of one.
      add(torus(abs(x) - 0.17, z, y - 0.46, 0.12, 0.045), second)
    },
  },
  ball: {
    held: 'cup',
    colours: [cream, dark],
    size: 1.1,
    draw(x, y, z, add) {
      add(sphere(x, y, z, 0.5), main)
      // Dark patches, in the directions of the corners of an icosahedron
      const far = length(x, y, z) + 1e-6
      const [a, b, c] = [abs(x) / far, abs(y) / far, abs(z) / far]
      // The cosine of the angle to the nearest corner. Since abs folds all eight octants into one,
      // three directions stand for all twelve corners.
      const near = max(0.526 * a + 0.851 * b, 0.526 * b + 0.851 * c, 0.526 * c + 0.851 * a)
      // A patch covers what is within about 21 degrees of a corner, where the cosine exceeds
      // 0.935. It ends at 0.503, just above the ball's 0.5, so that it shows.
      add(max(far - 0.503, 0.5 * (0.935 - near)), second)
    },
  },
  teddy: {
    held: 'cup',
    colours: [brown, crust, dark],
    size: 1.2,
    draw(x, y, z, add) {
      // Folding x at the middle draws ears, arms, legs and eyes in pairs from one shape each.
      const ax = abs(x)
      let d = smoothMin(sphere(x, y + 0.12, z, 0.32), sphere(x, y - 0.32, z, 0.26), 0.05)
      d = smoothMin(d, sphere(ax - 0.2, y - 0.52, z, 0.1), 0.03)
      d = smoothMin(d, roundCone(ax, y, z, 0.24, 0.02, 0.1, 0.42, -0.1, 0.22, 0.11, 0.1), 0.04)
      d = smoothMin(d, roundCone(ax, y, z, 0.18, -0.34, 0.1, 0.28, -0.46, 0.3, 0.13, 0.12), 0.04)
      add(d, main)
      add(sphere(x, y - 0.26, z - 0.2, 0.12), second)
      add(min(sphere(x, y - 0.3, z - 0.32, 0.035), sphere(ax - 0.1, y - 0.38, z - 0.235, 0.032)), third)
    },
  },
  apple: {
    held: 'cup',
    colours: [red, brown],
    draw(x, y, z, add) {
      const round = length(x, z)
      // A ring whose tube (0.3) is thicker than its radius (0.12), so the hole closes and leaves a
      // dimple: the top is about 0.27 high on the axis, but 0.29 around it. The term with y makes
      // the upper half slimmer.
      add(length(round - 0.12, y) - 0.3 + 0.03 * y, main)
      add(roundCone(x, y, z, 0, 0.2, 0, 0.06, 0.46, 0, 0.022, 0.028), second)
      // Multiplying z by 2.5 flattens the leaf to that fraction of its thickness, but also
      // inflates distances along z; 0.7 takes back some of that.
      add(0.7 * roundCone(x, y, z * 2.5, 0.1, 0.36, 0, 0.28, 0.44, 0, 0.06, 0.02), MATERIAL.leaf)
    },
  },
  /** An open book; its cover is seen. */
  book: {
    held: 'book',
    draw(x, y, z, add) {
      const ax = abs(x)
      // Both halves lean towards the reader.
      const lean = z + ax * 0.38
      // One half of the cover, mirrored by ax. The pages and the panel on the cover use the same
      // lean, so they stay parallel to it.
      const cover = roundedBox(ax - 0.56, y, lean, 0.56, 0.78, 0.035, 0.03)
      add(smoothMin(cover, roundCone(x, y, z, 0, -0.76, 0, 0, 0.76, 0, 0.05, 0.05), 0.04), MATERIAL.trim)
      add(roundedBox(ax - 0.54, y, lean + 0.09, 0.51, 0.73, 0.06, 0.02), MATERIAL.paper)
      add(roundedBox(ax - 0.56, y, lean - 0.03, 0.36, 0.5, 0.016, 0.01), MATERIAL.hat)
    },
  },
  letter: {
    held: 'book',
    colours: [cream, brown],
    draw(x, y, z, add) {
      add(roundedBox(x, y, z + 0.1 * y, 0.62, 0.8, 0.02, 0.015), main)
      // Lines of writing, and a seal
      const row = y - 0.16 * Math.round(y / 0.16)
      // row is the height above or below the nearest multiple of 0.16, which repeats one line
      // endlessly. The outer max keeps only y from -0.4 to 0.6, which leaves six lines.
      add(max(roundedBox(x, row, z + 0.1 * y, 0.44, 0.022, 0.026, 0.005), abs(y - 0.1) - 0.5), second)
    },
  },
  /** A bunch of flowers */
  flowers: {
    held: 'flowers',
    size: 1.15,
    draw(x, y, z, add) {
      add(roundCone(x, y, z, 0, -0.75, 0, 0, 0.3, 0, 0.07, 0.16), MATERIAL.leaf)
      for (const [fx, fy, fz, size] of bunch) {
        const [px, py, pz] = [x - fx, y - fy, z - fz]
        const far = length(px, py, pz)
        if (far > size * 2.4) {
          // Far from a flower, a sphere that encloses it is enough and spares the petals. With
          // size 0.25 this applies beyond 0.6 and gives at least 0.6 - 0.4 = 0.2, so the sphere
          // itself never becomes visible. Bigger petals need a bigger sphere.
          add(far - size * 1.6, MATERIAL.petal)
          continue
        }
        // Five petals round a yellow heart
        const angle = atan2(px, py) + fx * 5
        // Five waves per turn make the petals, with a radius between 0.78 and 1.18 of the size.
        // The angle is shifted by fx, so the flowers aren't all turned alike.
        const petals = size * (0.98 + 0.2 * cos(angle * 5))
        const disc = smoothMax(length(px, py) - petals, abs(pz - 0.1 + length(px, py) * -0.28) - 0.035, 0.05)
        add(disc * 0.8, MATERIAL.petal)
        add(sphere(px, py, pz - 0.1, size * 0.34), MATERIAL.heart)
      }
      for (const side of [-1, 1])
        add(roundCone(x, y, z * 2.4, side * 0.1, 0.1, 0, side * 0.5, 0.42, 0.2, 0.12, 0.03) * 0.6, MATERIAL.leaf)
    },
  },
  /** A glass of wine */
  glass: {
    held: 'flowers',
    colours: [steel, red],
    size: 1.1,
    draw(x, y, z, add) {
      add(min(stick(x, y, z, -0.4, 0.1, 0.035), smoothMax(length(x, z) - 0.25, abs(y + 0.45) - 0.02, 0.02)), main)
      const bowl = length(x, y - 0.42, z)
      // Only the rim between 0.46 and 0.62 is drawn as a thin shell. Below it the wine fills the
      // bowl up to its outside, so both limits of 0.46 must change together.
      add(max(abs(bowl - 0.33) - 0.014, y - 0.62, 0.46 - y), main)
      add(max(bowl - 0.34, y - 0.46), second)
    },
  },
  'ice cream': {
    held: 'flowers',
    colours: [crust, [0.72, 0.11, 5], cream],
    size: 1.15,
    draw(x, y, z, add) {
      add(roundCone(x, y, z, 0, -0.5, 0, 0, 0.15, 0, 0.03, 0.2) - 0.012 * sin(x * 40 + y * 20) * sin(y * 30), main)
      add(sphere(x, y - 0.38, z, 0.27) - 0.015 * sin(x * 17) * sin(y * 19), second)
      add(sphere(x, y - 0.72, z, 0.21) - 0.012 * sin(x * 21) * sin(y * 17), third)
    },
  },
  /** With a fried egg */
  pan: {
    held: 'flowers',
    colours: [dark, cream, gold],
    reach: 1.9,
    draw(x, y, z, add) {
      // It is tilted towards the viewer.
      const [u, v, w] = [x - 0.95, 0.8 * (y - 0.1) - 0.6 * z, 0.6 * (y - 0.1) + 0.8 * z]
      // u, v and w are the pan's own axes. 0.8 and 0.6 are a pure rotation (0.64 + 0.36 = 1), so
      // distances stay true. The handle below is drawn in the unturned coordinates.
      const round = length(u, v)
      const rim = smoothMax(abs(round - 0.6) - 0.03, abs(w) - 0.12, 0.02)
      add(min(rim, smoothMax(round - 0.6, abs(w + 0.1) - 0.025, 0.02)), main)
      add(roundCone(x, y, z, -0.25, -0.45, -0.05, 0.45, -0.1, 0, 0.075, 0.055), main)
      const white = length(u, v) - 0.36 - 0.05 * sin(atan2(u, v) * 3)
      add(smoothMax(white, abs(w + 0.05) - 0.03, 0.03), second)
      add(length(u - 0.05, v, (w + 0.02) * 1.4) - 0.14, third)
    },
  },
  'watering can': {
    held: 'cup',
    colours: [[0.5, 0.09, 165], steel],
    size: 1.1,
    reach: 1.7,
    draw(x, y, z, add) {
      const round = length(x, z)
      add(smoothMax(round - 0.4, abs(y) - 0.4, 0.06), main)
      add(roundCone(x, y, z, 0.36, -0.2, 0.1, 1.05, 0.5, 0.25, 0.1, 0.06), main)
      add(roundCone(x, y, z, 1.02, 0.46, 0.24, 1.12, 0.58, 0.27, 0.09, 0.17), second)
      add(length(length(x, y - 0.42) - 0.34, z) - 0.05, main)
    },
  },
  phone: {
    held: 'flowers',
    colours: [dark, steel],
    draw(x, y, z, add) {
      add(roundedBox(x, y - 0.1, z, 0.3, 0.58, 0.045, 0.04), main)
      add(max(length(abs(x + 0.13), y - 0.5) - 0.075, abs(z - 0.045) - 0.02), second)
    },
  },
  camera: {
    held: 'cup',
    colours: [dark, steel, blue],
    draw(x, y, z, add) {
      add(roundedBox(x, y, z, 0.46, 0.28, 0.16, 0.06), main)
      add(roundedBox(x, y - 0.31, z, 0.16, 0.07, 0.1, 0.03), second)
      const round = length(x, y)
      add(smoothMax(abs(round - 0.2) - 0.03, abs(z - 0.24) - 0.14, 0.02), second)
      // The glass ends at z = 0.31, sunk into the tube that reaches 0.38.
      add(max(round - 0.18, abs(z - 0.26) - 0.05), third)
    },
  },
  burger: {
    held: 'cup',
    colours: [crust, [0.6, 0.13, 135], brown],
    size: 1.15,
    draw(x, y, z, add) {
      const round = length(x, z)
      add(smoothMax(length(round, (y - 0.04) * 1.3) - 0.46, 0.1 - y, 0.06), main)
      add(smoothMax(round - 0.43, abs(y + 0.22) - 0.09, 0.07), main)
      add(smoothMax(round - 0.47 + 0.03 * sin(atan2(x, z) * 11), abs(y - 0.06) - 0.03, 0.03), second)
      add(smoothMax(round - 0.44, abs(y + 0.06) - 0.07, 0.05), third)
    },
  },
  'fishing rod': {
    held: 'aloft',
    colours: [brown, cream, red],
    reach: 4.8,
    zoom: 0.92,
    draw(x, y, z, add) {
      add(roundCone(x, y, z, 0.15, -0.7, 0, -0.75, 3.8, 0, 0.07, 0.03), main)
      // The line starts exactly at the tip of the rod and ends inside the float; move these points
      // together.
      add(roundCone(x, y, z, -0.75, 3.8, 0, -0.85, 0.9, 0.2, 0.012, 0.012), second)
      add(sphere(x + 0.85, y - 0.8, z - 0.2, 0.14), third)
    },
  },
  microphone: {
    held: 'flowers',
    colours: [dark, steel],
    draw(x, y, z, add) {
      add(roundCone(x, y, z, 0, -0.6, 0, 0, 0.42, 0, 0.09, 0.13), main)
      add(sphere(x, y - 0.64, z, 0.23) - 0.01 * sin(x * 60) * sin(y * 60), second)
    },
  },
  lantern: {
    held: 'aloft',
    colours: [brown],
    size: 1.1,
    draw(x, y, z, add) {
      const round = length(x, z)
      add(torus(x, z, y - 0.05, 0.16, 0.03), main)
      // The double abs gives two plates from one, around y = -0.14 and y = -0.98. The four posts
      // below span the space between them.
      add(smoothMax(round - 0.36, abs(abs(y + 0.56) - 0.42) - 0.05, 0.02), main)
      add(length(abs(x) - 0.23, abs(z) - 0.23) - 0.03 + max(0, abs(y + 0.56) - 0.42), main)
      add(smoothMax(round - 0.22, abs(y + 0.56) - 0.36, 0.08), MATERIAL.glow)
    },
  },
  sword: {
    held: 'aloft',
    colours: [steel, gold, brown],
    reach: 3.6,
    draw(x, y, z, add) {
      // Half the width of the blade: 0.15 up to y = 2.9, then narrowing evenly to a point at 3.3.
      const wide = 0.15 * min(1, max(0, 3.3 - y) * 2.5)
      add(0.8 * max(abs(x) + abs(z) * 2.4 - wide, 0.25 - y, y - 3.3), main)
      add(roundCone(abs(x), y, z, 0, 0.24, 0, 0.42, 0.3, 0, 0.07, 0.05), second)
      add(min(stick(x, y, z, -0.4, 0.2, 0.07), sphere(x, y + 0.48, z, 0.11)), third)
    },
  },
  balloon: {
    held: 'aloft',
    colours: [red, cream],
    reach: 4.4,
    zoom: 0.92,
    draw(x, y, z, add) {
      const [bx, by] = [x + 0.5, y - 3.3]
      // Stretched more below its centre than above: it reaches 1.0 down but only 0.84 up. Its
      // lowest point is at y = 2.3, so the string, which ends at 2.4, is attached.
      add(0.9 * (length(bx, by * (by > 0 ? 0.95 : 0.8), z) - 0.8), main)
      add(roundCone(x, y, z, 0, -0.2, 0, -0.5, 2.4, 0, 0.014, 0.014), second)
    },
  },
  umbrella: {
    held: 'aloft',
    colours: [red, steel, brown],
    reach: 7,
    zoom: 0.9,
    draw(x, y, z, add) {
      const round = length(x, z)
      // Eight arches round the edge, which lift it by up to 0.09. They fade towards the axis,
      // where the angle changes abruptly.
      const ribs = 0.09 * abs(sin(atan2(x, z) * 4)) * min(1, round / 2)
      const dome = length(round, (y - 2.2) * 1.5) - 2.5
      add(0.6 * max(abs(dome) - 0.03, 2.85 + ribs - y), main)
      add(stick(x, y, z, -0.2, 4, 0.045), second)
      add(stick(x, y, z, -0.6, -0.1, 0.08), third)
    },
  },
  guitar: {
    held: 'guitar',
    colours: [crust, dark, cream],
    reach: 3.4,
    draw(x, y, z, add) {
      // The neck points to the upper right.
      const [u, v] = [0.94 * x + 0.34 * y, 0.94 * y - 0.34 * x]
      const outline = smoothMin(length(u + 0.55, v) - 0.82, length(u - 0.5, v) - 0.6, 0.25)
      add(smoothMax(outline, abs(z) - 0.17, 0.05), main)
      add(max(length(u - 0.12, v) - 0.24, abs(z - 0.17) - 0.012), second)
      add(roundedBox(u - 1.9, v, z - 0.16, 1.5, 0.11, 0.05, 0.03), second)
      add(roundedBox(u - 3.5, v, z - 0.12, 0.22, 0.17, 0.05, 0.03), main)
      // The distance across to the nearest of five strings. Limiting to -2 and 2 before rounding
      // prevents further strings beside them: v = 0.05 belongs to string 1 and gives 0.015, while
      // v = 0.2 still belongs to string 2.
      const string = v - 0.035 * Math.round(max(-2, min(2, v / 0.035)))
      add(max(length(string, z - 0.225) - 0.006, abs(u - 1.2) - 2.2), third)
    },
  },
  'chess board': {
    held: 'table',
    colours: [brown, cream, dark],
    reach: 2,
    draw(x, y, z, add) {
      // Comparing with 0 also works left of the middle, where the remainder of an odd sum is -1
      // instead of 1.
      const isDark = (floor(x / 0.24) + floor(z / 0.24)) % 2 === 0
      add(roundedBox(x, y - 0.05, z, 1.04, 0.05, 1.04, 0.02), main)
      const squares = roundedBox(x, y - 0.06, z, 0.96, 0.05, 0.96, 0.005)
      add(squares, isDark ? third : second)
      // Spares the nine pieces for points far from the board. The king's top is 0.54 above the
      // squares; taller pieces would need a higher limit.
      if (squares > 0.7) return
      for (const [column, row, isKing] of chessmen)
        add(chessman(x - 0.24 * column - 0.12, y - 0.15, z - 0.24 * row - 0.12, isKing === 1), row < 0 ? third : second)
    },
  },
  laptop: {
    held: 'table',
    colours: [steel, dark],
    reach: 1.8,
    draw(x, y, z, add) {
      add(roundedBox(x, y - 0.05, z, 0.95, 0.04, 0.62, 0.03), main)
      // Its back is seen.
      add(roundedBox(x, y - 0.7, z - 0.66 - 0.25 * (y - 0.1), 0.95, 0.62, 0.035, 0.03), main)
      // The badge repeats the slope of the lid, 0.25 per unit of height, and stands out by 0.015.
      // Change the slope in both.
      add(max(length(x, y - 0.75) - 0.1, abs(z - 0.69 - 0.25 * (y - 0.1)) - 0.02), second)
    },
  },
  /** A bowl of soup */
  soup: {
    held: 'table',
    colours: [cream, [0.58, 0.13, 60]],
    size: 1.2,
    draw(x, y, z, add) {
      const bowl = length(x, y - 0.5, z)
      add(max(abs(bowl - 0.56) - 0.03, y - 0.42), main)
      // The soup reaches slightly into the wall, which begins at 0.53, and stays 0.09 below the
      // rim.
      add(max(bowl - 0.54, y - 0.33), second)
      add(smoothMax(length(x, z) - 0.8, abs(y - 0.03) - 0.03, 0.02), main)
    },
  },
  pizza: {
    held: 'table',
    colours: [crust, [0.66, 0.14, 70], red],
    size: 1.15,
    draw(x, y, z, add) {
      const round = length(x, z)
      add(min(length(round - 0.72, y - 0.1) - 0.085, max(round - 0.72, abs(y - 0.06) - 0.04)), main)
      add(max(round - 0.68, abs(y - 0.08) - 0.045), second)
      for (const [px, pz] of [
        [0.3, 0.2],
        [-0.32, 0.28],
        [0, -0.35],
        [-0.4, -0.15],
        [0.42, -0.22],
        [0, 0.05],
      ] as const)
        add(max(length(x - px, z - pz) - 0.13, abs(y - 0.12) - 0.03), third)
    },
  },
} satisfies Record<string, Thing>

/**
 * Position and size of each flower. It stands after things, which works because draw reads it only
 * when called, once the module has loaded.
 */
const bunch = [
  [0, 0.62, 0.2, 0.25],
  [-0.34, 0.5, 0.12, 0.22],
  [0.34, 0.52, 0.1, 0.23],
  [-0.2, 0.9, 0.04, 0.22],
  [0.2, 0.92, 0.02, 0.21],
] as const

/**
 * The return type widens the entry to Thing, so callers can read optional fields such as zoom even
 * on things that don't set them.
 */
export const thingNamed = (name: keyof typeof things): Thing => things[name]
