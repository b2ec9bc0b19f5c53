/*
 * Animates a number towards its newest value, one step per animation frame.
 */
import { useEffect, useRef, useState } from 'react'

/** Counts to `value` whenever it changes, from whatever is shown. Times are in milliseconds. */
export function useCounting(value: number, time: number, pauseBefore = 0): number {
  const [shown, show] = useState(value)
  // Kept beside the state so that a count that is cut short goes on from the last number shown,
  // without the effect depending on it.
  const before = useRef(value)
  useEffect(() => {
    const from = before.current
    if (from === value) return
    const start = performance.now() + pauseBefore
    let frame = requestAnimationFrame(function count(now) {
      // Negative during the pause, hence the lower limit. From 10 to 20 in 1000 ms, 250 ms give
      // 0.25 and show 13.
      const part = Math.min(1, Math.max(0, (now - start) / time))
      before.current = Math.round(from + (value - from) * part)
      show(before.current)
      if (part < 1) frame = requestAnimationFrame(count)
    })
    return () => cancelAnimationFrame(frame)
  }, [value, time, pauseBefore])
  return shown
}
