/*
 * Draws progress as a bar or a ring, with the same accessible description from `said`. Neither
 * limits `progress`, so callers keep it between 0 and 1.
 */
import type { ReactNode } from 'react'
import { t } from '../i18n'

interface Props {
  /** From 0 to 1. */
  progress: number
  /** What goes on, unless something is drawn. */
  label?: string
  /**
   * The ring's drawing is positioned absolutely and adds no size, so a ring is usually given its
   * size here.
   */
  className?: string
}

/**
 * Rounds to whole percent, so 0.256 is announced as 26. The default label is looked up at each
 * call.
 */
const said = (progress: number, label = t('generating')) => ({
  role: 'progressbar',
  'aria-label': label,
  'aria-valuenow': Math.round(100 * progress),
})

/** A bar that glides to its new length. */
export const ProgressBar = ({ progress, label, className = '' }: Props) => (
  <div {...said(progress, label)} className={`h-4 overflow-hidden rounded-full bg-white/10 ${className}`}>
    <i
      className="block h-full rounded-full bg-bright transition-[width] duration-1000 ease-out"
      style={{ width: `${100 * progress}%` }}
    />
  </div>
)

/**
 * The radius shrinks by half the line to keep the stroke inside the box: a line of 2 gives radius
 * 9, with its outer edge at 10.
 */
interface RingProps extends Props {
  /** The width of the line, in twentieths of the ring. */
  line?: number
  children?: ReactNode
}

/** A ring around an icon. */
export const ProgressRing = ({ progress, label, line = 2, className = '', children }: RingProps) => (
  <span {...said(progress, label)} className={`relative flex items-center justify-center rounded-full ${className}`}>
    <svg viewBox="0 0 20 20" className="absolute inset-0 -rotate-90" aria-hidden="true">
      <circle
        cx="10"
        cy="10"
        r={10 - line / 2}
        fill="none"
        stroke="currentColor"
        strokeWidth={0.75 * line}
        opacity="0.2"
      />
      <circle
        cx="10"
        cy="10"
        r={10 - line / 2}
        fill="none"
        stroke="currentColor"
        strokeWidth={line}
        strokeLinecap="round"
        pathLength="1"
        strokeDasharray="1"
        strokeDashoffset={1 - progress}
        className="transition-[stroke-dashoffset] duration-1000 ease-out"
      />
    </svg>
    {children}
  </span>
)
