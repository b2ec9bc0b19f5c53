import { type RefObject, useEffect } from 'react'
import type { Call } from './Call'

/** Follows the character's voice with `--voice` on the element, from 0 to 1. Bypasses React, as it changes every frame. */
export function useVoiceGlow(element: RefObject<HTMLElement | null>, call: Call) {
  useEffect(() => {
    let frame = 0
    let level = 0
    const follow = () => {
      frame = requestAnimationFrame(follow)
      const { loudness } = call
      level += (loudness > level ? 0.35 : 0.08) * (loudness - level)
      element.current?.style.setProperty('--voice', level.toFixed(3))
    }
    follow()
    return () => cancelAnimationFrame(frame)
  }, [call])
}
