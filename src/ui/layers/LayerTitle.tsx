import type { ReactNode } from 'react'
import { usePlace } from '../../navigation'

/** The heading of a dialog or sheet. A screen reader calls the whole by it. */
export const LayerTitle = ({ className, children }: { className: string; children: ReactNode }) => (
  <h2 id={usePlace()?.titleId} className={className}>
    {children}
  </h2>
)
