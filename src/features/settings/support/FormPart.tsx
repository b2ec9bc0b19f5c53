import type { ReactNode } from 'react'

/** A question of a form, below its title. */
export const FormPart = ({ title, children }: { title: string; children: ReactNode }) => (
  <section className="pt-12 pb-12">
    <h2 className="pb-12 text-14 font-medium text-white/64">{title}</h2>
    {children}
  </section>
)
