interface Props {
  /** In design units. */
  heights: readonly number[]
  /** How much has been heard, from 0 to 1. */
  heard: number
  className?: string
}

/** A sound as bars, those already heard in full white. */
export const Wave = ({ heights, heard, className = '' }: Props) => (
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

const Bars = ({ heights, className = '' }: { heights: readonly number[]; className?: string }) => (
  <span className={`flex flex-1 items-center justify-between gap-2 ${className}`}>
    {heights.map((height, i) => (
      <i key={i} className="w-2 rounded-full bg-white" style={{ height: `${height / 16}rem` }} />
    ))}
  </span>
)
