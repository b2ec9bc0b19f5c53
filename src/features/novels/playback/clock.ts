import type { Clock } from './Playback'

/** The reader's own time. While the app is out of sight, nothing is drawn. */
export const clock: Clock = {
  eachFrame(draw) {
    let last = performance.now()
    let next = requestAnimationFrame(function frame(now) {
      next = requestAnimationFrame(frame)
      draw(now - last)
      last = now
    })
    return () => cancelAnimationFrame(next)
  },
  after(milliseconds, act) {
    const timer = setTimeout(act, milliseconds)
    return () => clearTimeout(timer)
  },
}
