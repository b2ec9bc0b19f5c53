import type { ReactNode } from 'react'

/** Opens and closes what is in it from its upper edge. What is hidden stays as it was, and out of reach. */
export const AnimatedVisibility = ({ visible, children }: { visible: boolean; children: ReactNode }) => (
  <div
    inert={!visible}
    className={`grid transition-[grid-template-rows] duration-300 motion-reduce:transition-none ${visible ? 'grid-rows-[1fr]' : 'grid-rows-[0fr]'}`}
  >
    <div className="min-h-0 overflow-clip">{children}</div>
  </div>
)
