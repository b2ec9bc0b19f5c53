/*
 * Two decorative layers, hidden from screen readers: one is plain CSS, the other gets random
 * inline styles.
 */
import './account.css'
import { useState } from 'react'

/** Pulsing dots, brightest above the centre. */
export const DotGridBackground = () => (
  <div
    aria-hidden
    className="absolute inset-0 bg-[radial-gradient(circle,var(--color-accent)_0.09375rem,transparent_0.125rem)] mask-radial-from-0% mask-radial-at-[50%_40%] bg-size-[1.625rem_1.625rem] [animation:breathe_3s_ease-in-out_infinite_alternate]"
  />
)

/** Sixty rising lights. */
export function Particles() {
  // The initializer runs once per mount, so the lights keep their places when the component
  // renders again.
  const [particles] = useState(() => Array.from({ length: 60 }, particle))
  return (
    <div aria-hidden className="absolute inset-0">
      {particles.map((style, i) => (
        <i
          key={i}
          className="absolute top-full rounded-full bg-accent [animation:ascend_linear_infinite]"
          style={style}
        />
      ))}
    </div>
  )
}

const between = (least: number, most: number) => least + Math.random() * (most - least)

/**
 * The negative delay starts a light partway through its rise: with 30 seconds and a delay of -12s,
 * it begins as if 12 seconds had passed. Without it, they would all set off together.
 */
function particle() {
  const size = `${between(2, 5) / 16}rem`
  const seconds = between(14, 45)
  return {
    left: `${between(0, 100)}%`,
    width: size,
    height: size,
    opacity: between(0.2, 0.8),
    animationDuration: `${seconds}s`,
    animationDelay: `${-between(0, seconds)}s`,
  }
}
