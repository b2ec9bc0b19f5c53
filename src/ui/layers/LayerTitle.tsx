import type { ReactNode } from 'react'
import { usePlace } from '../../navigation'

/** The heading of a dialog or sheet, which also labels it for screen readers. */
export const LayerTitle = ({ className, children }: { className: string; children: ReactNode }) => (
  <h2 id={usePlace()?.titleId} className={className}>
    {children}
  </h2>
)
