interface Props {
  /** In design units. */
  heights: readonly number[]
  /** How much has been heard, from 0 to 1. */
  heard: number
  /** Gives it a width. */
  className: string
}

/** A sound as bars, those already heard in full white. */
export const Wave = ({ heights, heard, className }: Props) => (
  <span className={`relative flex [animation:appear_200ms] ${className}`}>
    <Bars heights={heights} className="opacity-48" />
    {/* The player reports its progress four times a second. */}
    <span
      className="absolute inset-0 flex transition-[clip-path] duration-250 ease-linear"
      style={{ clipPath: `inset(0 ${100 - 100 * heard}% 0 0)` }}
    >
      <Bars heights={heights} />
    </span>
  </span>
)

/** One path, since a chat may show hundreds of bars. They keep their width and round ends however wide it is. */
const Bars = ({ heights, className = '' }: { heights: readonly number[]; className?: string }) => {
  const most = Math.max(...heights)
  const bars = heights.map((height, i) => `M${i + 0.5} ${(most - height) / 2 + 1}v${Math.max(0.01, height - 2)}`)
  return (
    <svg
      viewBox={`0 0 ${heights.length} ${most}`}
      preserveAspectRatio="none"
      aria-hidden="true"
      className={`w-full flex-1 self-center ${className}`}
      style={{ height: `${most / 16}rem` }}
    >
      <path
        d={bars.join('')}
        vectorEffect="non-scaling-stroke"
        className="stroke-white stroke-2 [stroke-linecap:round]"
      />
    </svg>
  )
}
