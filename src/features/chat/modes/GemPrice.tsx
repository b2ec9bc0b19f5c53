/*
 * Shows a number of gems and animates a change of it frame by frame, after a short pause, with the
 * effect stopping its pending frame on cleanup.
 */
import { useEffect, useRef, useState } from 'react'
import { Icon } from '../../../ui'

/** In milliseconds. */
const pauseBefore = 200
const countingTime = 300

/** A price in gems. When it changes, it counts to the new one. */
export function GemPrice({ gems }: { gems: number }) {
  const [shown, show] = useState(gems)
  const before = useRef(gems)
  useEffect(() => {
    const from = before.current
    if (from === gems) return
    const start = performance.now() + pauseBefore
    let frame = requestAnimationFrame(function count(now) {
      // Stays at 0 during the pause and ends at exactly 1. From 100 to 40, half of the counting
      // time gives 0.5 and shows 70.
      const part = Math.min(1, Math.max(0, (now - start) / countingTime))
      before.current = Math.round(from + (gems - from) * part)
      show(before.current)
      if (part < 1) frame = requestAnimationFrame(count)
    })
    return () => cancelAnimationFrame(frame)
  }, [gems])
  return (
    <span className="flex shrink-0 items-center gap-4 text-14 font-medium text-bright">
      <Icon name="gem" size={16} />
      {shown}
    </span>
  )
}
