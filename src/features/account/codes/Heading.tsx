/**
 * Sets a page's title, with a smaller note below if given.
 */
export const Heading = ({ title, note }: { title: string; note?: string }) => (
  <div dir="auto" className="pt-16 pb-32">
    <h1 className="text-24 font-bold">{title}</h1>
    {note && <p className="pt-8 text-14 text-white/64">{note}</p>}
  </div>
)
