/*
 * Draws a creator's level as an SVG medal whose ornaments depend on thresholds: leaves from level
 * 3, a gem from 6 to 9, rays from 9 and a crown from 10. The colours come from `levelLook`, and
 * the order of the shapes matters, since later ones are painted over earlier ones.
 */
import { useId } from 'react'
import { levelLook } from './levelLook'

interface Props {
  level: number
  className?: string
}

/**
 * Angles in equal steps from `from`: `around(3, -17, 156)` gives 156, 139 and 122.
 */
const around = (count: number, angle: number, from = 0) => Array.from({ length: count }, (_, i) => from + i * angle)

/** A point of the stem that carries the leaves, by its angle from the top. */
const onStem = (angle: number) => {
  // The y axis of SVG points down, hence the minus below: 0 degrees lies at the top (y is -56), 90
  // at the right (x is 56).
  const turn = (angle * Math.PI) / 180
  return `${(56 * Math.sin(turn)).toFixed(1)} ${(-56 * Math.cos(turn)).toFixed(1)}`
}

/** A medal that gains leaves, gems and a crown from level to level. */
export function LevelEmblem({ level, className = '' }: Props) {
  // Gradients are looked up by id in the whole document, so emblems of different levels on one
  // page would take each other's colours if they shared one.
  const id = useId()
  const { accent, ground, shine } = levelLook(level)
  const metal = `url(#${id})`
  // Leaves on each side: 2 at level 3, and 7 from level 8 on. The stem grows along, from 165
  // degrees to 131 with 2 leaves and to 46 with 7.
  const leaves = level > 2 ? Math.min(level - 1, 7) : 0
  return (
    <svg viewBox="0 0 160 144" aria-hidden="true" className={className}>
      <defs>
        <linearGradient id={id} x2="1" y2="1">
          <stop stopColor="#fff" />
          <stop offset="0.35" stopColor={shine[0]} />
          <stop offset="1" stopColor={shine[1]} />
        </linearGradient>
        <radialGradient id={`${id}light`}>
          <stop stopColor={accent} stopOpacity="0.45" />
          <stop offset="1" stopColor={accent} stopOpacity="0" />
        </radialGradient>
      </defs>
      <circle cx="80" cy="74" r="72" fill={`url(#${id}light)`} />
      {level > 8 &&
        around(24, 15).map(angle => (
          <path key={angle} d="M80 12v-8" stroke={accent} strokeOpacity="0.6" transform={`rotate(${angle} 80 76)`} />
        ))}
      {leaves > 0 &&
        [1, -1].map(side => (
          <g key={side} transform={`translate(80 76) scale(${side} 1)`} fill={metal}>
            <path
              d={`M${onStem(165)}A56 56 0 0 0 ${onStem(165 - 17 * leaves)}`}
              fill="none"
              stroke={metal}
              strokeWidth="2"
            />
            {around(leaves, -17, 156).map(angle => (
              <path
                key={angle}
                d="M0-55c-8-2-12-8-12-16 8 1 13 7 12 16zM1-57c4-1 8-5 8-10-5 1-8 5-8 10z"
                transform={`rotate(${angle})`}
              />
            ))}
          </g>
        ))}
      <path d="M80 30l40 23v46l-40 23-40-23V53z" fill={metal} stroke={metal} strokeWidth="4" strokeLinejoin="round" />
      <path d="M80 38l33 19v38l-33 19-33-19V57z" fill={ground} strokeLinejoin="round" />
      <path d="M80 38l33 19-33 19-33-19z" fill={accent} fillOpacity="0.14" />
      {level > 9 ? (
        <path d="M60 33l-5-22 13 9 12-14 12 14 13-9-5 22c-12-5-28-5-40 0z" fill={metal} />
      ) : (
        level > 5 && <path d="M80 12l9 12-9 14-9-14z" fill={metal} stroke={ground} strokeWidth="1.5" />
      )}
      <text x="80" y="92" textAnchor="middle" fontSize="44" fontWeight="800" fill={metal}>
        {level}
      </text>
    </svg>
  )
}
