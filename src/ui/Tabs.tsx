import { centreInRow } from './centreInRow'

interface Props<K extends string> {
  /** The label of each tab. */
  labels: Record<K, string>
  selected: K
  onSelect: (tab: K) => void
  className?: string
}

/** A few words to choose between lists. */
export const Tabs = <K extends string>({ labels, selected, onSelect, className = '' }: Props<K>) => (
  <nav className={`relative flex h-44 gap-24 overflow-x-auto overscroll-x-contain [scrollbar-width:none] ${className}`}>
    {(Object.keys(labels) as K[]).map(tab => (
      <button
        key={tab}
        // Long words, or large letters, may need more room than there is.
        ref={tab === selected ? centreInRow : undefined}
        type="button"
        aria-current={tab === selected ? 'page' : undefined}
        onClick={() => onSelect(tab)}
        className="group relative shrink-0 text-16 font-medium text-white/50 transition aria-[current]:text-white"
      >
        {labels[tab]}
        <i className="absolute bottom-4 left-1/2 h-3 w-16 -translate-x-1/2 rounded-full bg-white opacity-0 transition group-aria-[current]:opacity-100" />
      </button>
    ))}
  </nav>
)
