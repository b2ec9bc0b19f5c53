import type { ReactNode } from 'react'

// Placeholders for a list's first rows or cards.

export const repeated = (times: number, shape: ReactNode) =>
  Array.from({ length: times }, (_, i) => <div key={i}>{shape}</div>)

interface CardShapesProps {
  columns?: number
  /**
   * Leaving it out or passing `undefined` gives the default card, so callers can hand on their own
   * optional shape.
   */
  shape?: ReactNode
  /**
   * Three rows' worth unless given: 2 columns make 2 * 3 = 6 cards.
   */
  count?: number
}

/** `square` shows a square picture instead of a face. */
export const RowShape = ({ square }: { square?: boolean }) => (
  <div className={`flex items-center gap-12 ${square ? 'py-8' : 'py-12'}`}>
    <i className={`size-56 shimmer ${square ? 'rounded-12' : 'rounded-full'}`} />
    <div className="flex-1 space-y-10">
      <i className="block h-14 w-112 rounded-full shimmer" />
      <i className="block h-12 w-208 rounded-full shimmer" />
    </div>
  </div>
)

/**
 * `count` has to come after `columns`, since its default is computed from it.
 */
export const CardShapes = ({ columns = 2, shape = <CardShape />, count = columns * 3 }: CardShapesProps) => (
  <div className="grid gap-8" style={{ gridTemplateColumns: `repeat(${columns}, 1fr)` }}>
    {repeated(count, shape)}
  </div>
)

const CardShape = () => (
  <div className="space-y-8 pb-12">
    <i className="block aspect-3/4 rounded-16 shimmer" />
    <i className="mx-12 block h-12 rounded-full shimmer" />
    <i className="mx-12 block h-12 w-1/2 rounded-full shimmer" />
  </div>
)
