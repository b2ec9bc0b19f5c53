/** How far the user is in a form with several steps. */
export const StepBars = ({ count, current }: { count: number; current: number }) => (
  <div aria-hidden className="flex shrink-0 gap-8 px-16 pt-8">
    {Array.from({ length: count }, (_, i) => (
      <i key={i} className={`h-3 flex-1 rounded-full transition ${i <= current ? 'bg-white' : 'bg-white/10'}`} />
    ))}
  </div>
)
