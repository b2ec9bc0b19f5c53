import { useId } from 'react'
import { levelLook } from './levelLook'

interface Props {
  level: number
  className?: string
}

const around = (count: number, angle: number, from = 0) => Array.from({ length: count }, (_, i) => from + i * angle)

/** A medal that gains leaves, gems and a crown from level to level. */
export function LevelEmblem({ level, className = '' }: Props) {
  const id = useId()
  const { accent, ground, shine } = levelLook(level)
  const metal = `url(#${id})`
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
      {level > 2 &&
        around(Math.min(level - 1, 7), -17, 158).flatMap(angle =>
          [1, -1].map(side => (
            <path
              key={side * angle}
              d="M80 18c-7-3-10-9-9-17 7 2 10 8 9 17z"
              fill={metal}
              transform={`translate(80 76) scale(${side} 1) rotate(${angle}) translate(-80 -76)`}
            />
          )),
        )}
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
