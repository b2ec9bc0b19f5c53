import type { ReactNode } from 'react'

interface Props {
  /** Places the tip and gives it a width. */
  className: string
  /** Places the point along the upper edge. */
  point: string
  children: ReactNode
}

/** A note that points to the control above it. Both stand in the same positioned element. */
export const Tip = ({ className, point, children }: Props) => (
  <p
    role="status"
    className={`absolute top-full z-1 rounded-12 bg-paper px-12 py-8 text-12 text-ink shadow-float [animation:rise_300ms_var(--ease-out)] ${className}`}
  >
    <i className={`absolute -top-4 size-8 rotate-45 bg-paper ${point}`} />
    {children}
  </p>
)
