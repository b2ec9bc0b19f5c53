import type { Parts } from '../parts'
import type { Thread } from '../threads/Thread'
import { uploadAt } from '../uploads/uploadPaths'
import type { Colour } from './studio/palette'

/** In pixels. */
const side = 48
type Place = readonly [left: number, top: number, right: number, bottom: number]
/** Where things are in a picture of a face. */
const cheeks: Place[] = [
  [15, 26, 20, 32],
  [28, 26, 33, 32],
]
const crown: Place = [17, 3, 31, 8]
/** Between the brows and the crown, the forehead ends. */
const [brows, top] = [19, 9]
const shoulders: Place[][] = [[[8, 31, 12, 40]], [[35, 31, 39, 40]]]
/** Colours that are no further apart are the same, or belong to the same hair. */
const [same, alike] = [0.05, 0.13]
/** Nothing on a forehead differs from the cheeks as much as that. */
const isNoSkin = 0.25

/** Describes somebody by a picture of their face, as far as its colours tell: "long brown hair, olive skin". */
export async function faceWords(picture: Uint8Array, thread: Thread): Promise<string> {
  // The studio is only loaded for whoever needs it.
  const { hairColours, skins } = await import('./studio/traits')
  for await (const { content } of thread.run('shrink', { picture, width: side, height: side, as: 'colours' })) {
    const skin = middleOf(content, cheeks)
    const hair = middleOf(content, [hairline(content, skin)])
    const isBald = distance(skin, hair) < same
    const isLong = shoulders.every(places => distance(middleOf(content, places), hair) < alike)
    const hairWords = isBald ? 'bald' : `${isLong ? 'long' : 'short'} ${nearest(hair, hairColours)} hair`
    return `${hairWords}, ${nearest(skin, skins)} skin`
  }
  return ''
}

/** Describes an uploaded face. Whatever is wrong with it, there can be a photo. */
export async function faceAt(url: string, { uploads, eye }: Pick<Parts, 'uploads' | 'eye'>): Promise<string> {
  const picture = uploads.get(uploadAt(url))
  return picture ? faceWords(picture, eye).catch(() => '') : ''
}

/** A few rows of the hair above the forehead. If that is too high up for hair, the crown. */
function hairline(pixels: Uint8Array, skin: Lab): Place {
  for (let row = brows; row > top; row--)
    if (distance(middleOf(pixels, [[20, row, 28, row + 1]]), skin) > isNoSkin) return [18, row - 4, 30, row - 1]
  return crown
}

type Lab = [number, number, number]

const distance = (a: Lab, b: Lab) => Math.hypot(a[0] - b[0], a[1] - b[1], a[2] - b[2])

function nearest(colour: Lab, names: Record<string, Colour>): string {
  const far = ([L, C, H]: Colour) =>
    distance(colour, [L, C * Math.cos((H * Math.PI) / 180), C * Math.sin((H * Math.PI) / 180)])
  return Object.keys(names).sort((a, b) => far(names[a]!) - far(names[b]!))[0]!
}

/** The usual colour at these places. */
function middleOf(pixels: Uint8Array, places: readonly Place[]): Lab {
  const colours = places.flatMap(([left, top, right, bottom]) =>
    Array.from({ length: (right - left) * (bottom - top) }, (_, i) => {
      const at = 3 * ((top + Math.floor(i / (right - left))) * side + left + (i % (right - left)))
      return labOf(pixels[at]!, pixels[at + 1]!, pixels[at + 2]!)
    }),
  )
  const middle = (part: 0 | 1 | 2) => colours.map(colour => colour[part]).sort((a, b) => a - b)[colours.length >> 1]!
  return [middle(0), middle(1), middle(2)]
}

/** OKLab, in which equal distances look equal. */
function labOf(...screen: [number, number, number]): Lab {
  const [r, g, b] = screen.map(value => (value / 255) ** 2.2) as Lab
  const l = Math.cbrt(0.4122 * r + 0.5363 * g + 0.0514 * b)
  const m = Math.cbrt(0.2119 * r + 0.6807 * g + 0.1074 * b)
  const s = Math.cbrt(0.0883 * r + 0.2817 * g + 0.6299 * b)
  return [
    0.2105 * l + 0.7936 * m - 0.0041 * s,
    1.978 * l - 2.4286 * m + 0.4506 * s,
    0.0259 * l + 0.7828 * m - 0.8087 * s,
  ]
}
