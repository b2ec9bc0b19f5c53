import { currentLocale } from '../../i18n'
import { displayTags, type UserModel } from '../../models'
import { tagName } from '../tagName'

/** The width of a line on a card, in design units. */
const room = 143
const gap = '  '

interface TagLine {
  shown: string
  /** The number of hidden tags, or empty. */
  more: string
}

const lines = new WeakMap<UserModel, TagLine & { locale: string }>()

/** The signs around it, which nobody sees, let each tag begin with its `#` in its own direction. */
export const hashtag = (tag: string): string => `\u2068#${tagName(tag)}\u2069`

/** The tags of a character that fit on one line of a card. */
export function tagLine(character: UserModel): TagLine {
  let line = lines.get(character)
  const locale = currentLocale()
  if (line?.locale !== locale) {
    line = { locale, ...tagsThatFit(displayTags(character).map(hashtag), widthOf) }
    lines.set(character, line)
  }
  return line
}

/** Up to three tags are shown in full. If there are more, only the first two. Those that are too long for a line come last. */
export function tagsThatFit(all: string[], widthOf: (text: string) => number): TagLine {
  const isShort = (tag: string) => widthOf(`${tag}${gap}#+9`) <= room
  const tags = [...all.filter(isShort), ...all.filter(tag => !isShort(tag))]
  let count = tags.length > 3 ? 2 : tags.length
  for (; ; count--) {
    const shown = tags.slice(0, count).join(gap)
    const more = tags.length > count ? `${gap}#+${tags.length - count}` : ''
    if (count <= 1 || widthOf(shown + more) <= room) return { shown, more }
  }
}

let canvas: OffscreenCanvasRenderingContext2D | undefined

function widthOf(text: string): number {
  if (!canvas) {
    canvas = new OffscreenCanvas(1, 1).getContext('2d')!
    canvas.font = '12px "Roboto Variable", Roboto, sans-serif'
  }
  return canvas.measureText(text).width
}
