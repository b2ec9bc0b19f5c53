import type { ReactNode } from 'react'

interface Props {
  /** Places the tip and gives it a width. */
  className: string
  /** Places the point along the edge next to the control. */
  point: string
  /** The tip stands above the control instead of below it. */
  above?: boolean
  children: ReactNode
}

/** A note that points to a control. Both stand in the same positioned element. */
export const Tip = ({ className, point, above = false, children }: Props) => (
  <span
    role="status"
    className={`pointer-events-none absolute z-1 rounded-12 bg-paper px-12 py-8 text-left text-12 font-normal text-ink shadow-float [animation:rise_300ms_var(--ease-out)] ${above ? 'bottom-full mb-10' : 'top-full'} ${className}`}
  >
    <i className={`absolute size-8 rotate-45 bg-paper ${above ? '-bottom-4' : '-top-4'} ${point}`} />
    {children}
  </span>
)
