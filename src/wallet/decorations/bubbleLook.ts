import type { CSSProperties } from 'react'
import type { BotDecorationModel } from '../../contract'

/** How far the drawing reaches beyond the bubble, in design units. */
const overhang = 6

/** Draws a bubble behind what is said, whatever its size: the corners keep theirs. */
export function bubbleLook(bubble?: BotDecorationModel): CSSProperties | undefined {
  if (!bubble) return undefined
  const { centerSliceLeft: left, centerSliceTop: top } = bubble.chatBubbleConfig
  const url = JSON.stringify(bubble.url)
  return {
    background: 'none',
    borderImage: `url(${url}) ${top} ${left} fill / ${top / 16}rem ${left / 16}rem / ${overhang / 16}rem`,
  }
}
