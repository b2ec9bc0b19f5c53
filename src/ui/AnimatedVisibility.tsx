import type { ReactNode } from 'react'

/** Expands and collapses its content. While collapsed, the content keeps its state but can't be reached. */
export const AnimatedVisibility = ({ visible, children }: { visible: boolean; children: ReactNode }) => (
  <div
    inert={!visible}
    className={`grid transition-[grid-template-rows] duration-300 motion-reduce:transition-none ${visible ? 'grid-rows-[1fr]' : 'grid-rows-[0fr]'}`}
  >
    <div className="min-h-0 overflow-clip">{children}</div>
  </div>
)
