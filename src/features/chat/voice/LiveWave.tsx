import { useEffect, useRef } from 'react'

interface Props {
  /** The loudness of each 30 ms, from 0 to 1. It grows. */
  levels: readonly number[]
  isPaused: boolean
}

/** Levels per bar, and the measures of the bars in design units. */
const levelsPerBar = 4
const barStep = 5
const barWidth = 3
const height = 24

/** Shows how loud the user speaks, as bars that move from right to left. */
export function LiveWave({ levels, isPaused }: Props) {
  const canvas = useRef<HTMLCanvasElement>(null)
  useEffect(() => {
    if (isPaused) return
    const { offsetWidth, offsetHeight } = canvas.current!
    const scale = (devicePixelRatio * offsetHeight) / height
    const width = offsetWidth / (offsetHeight / height)
    canvas.current!.width = width * scale
    canvas.current!.height = height * scale
    const context = canvas.current!.getContext('2d')!
    let arrived = { count: 0, time: 0 }
    let frame = 0
    const draw = (time: number) => {
      frame = requestAnimationFrame(draw)
      if (levels.length !== arrived.count) arrived = { count: levels.length, time }
      // Levels arrive in leaps, but the bars glide.
      const now = arrived.count + Math.min(levelsPerBar, (time - arrived.time) / 30)
      context.setTransform(scale, 0, 0, scale, 0, 0)
      context.clearRect(0, 0, width, height)
      context.fillStyle = 'rgb(255 255 255 / 0.8)'
      for (let bar = Math.floor(arrived.count / levelsPerBar) - 1; bar >= 0; bar--) {
        const x = width - (now / levelsPerBar - bar) * barStep
        if (x < -barWidth) break
        const level = Math.max(...levels.slice(bar * levelsPerBar, (bar + 1) * levelsPerBar))
        const size = 3 + (height - 4) * level
        context.beginPath()
        context.roundRect(x, (height - size) / 2, barWidth, size, barWidth / 2)
        context.fill()
      }
    }
    draw(performance.now())
    return () => cancelAnimationFrame(frame)
  }, [levels, isPaused])
  return <canvas ref={canvas} className="h-24 min-w-0 flex-1" />
}
