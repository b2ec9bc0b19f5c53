import { type ReactNode, useLayoutEffect, useRef, useState } from 'react'

interface Props<K extends string> {
  titles: Record<K, ReactNode>
  chosen: K
  onChoose: (page: K) => void
  /** They stand on a picture. */
  onPicture?: boolean
}

/** The title of a page, with a dot until the user has been there. */
export const TitleWithDot = ({ text, isNew }: { text: string; isNew: boolean }) => (
  <span className="relative">
    {text}
    {isNew && <i className="absolute top-0 -right-8 size-6 rounded-full bg-danger" />}
  </span>
)

/** The titles of pages side by side, with a line below the chosen one. */
export function Titles<K extends string>({ titles, chosen, onChoose, onPicture = false }: Props<K>) {
  const nav = useRef<HTMLElement>(null)
  const pages = Object.keys(titles) as K[]
  /** The centre of the chosen title. */
  const [middle, setMiddle] = useState('')
  const titleOf = () => nav.current?.querySelector<HTMLElement>('[aria-current]')
  useLayoutEffect(() => void titleOf()?.scrollIntoView({ inline: 'nearest', block: 'nearest' }), [chosen])
  // Each time, as the titles change with the language.
  useLayoutEffect(() => {
    const title = titleOf()
    if (!title) return
    const unit = Number.parseFloat(getComputedStyle(document.documentElement).fontSize)
    setMiddle(`${(title.offsetLeft + title.offsetWidth / 2) / unit}rem`)
  })
  return (
    // Long titles, or large letters, can be pushed to the side.
    <nav ref={nav} className="relative flex min-w-0 flex-1 gap-20 overflow-x-auto">
      {pages.map(page => (
        <button
          key={page}
          type="button"
          aria-current={page === chosen ? 'page' : undefined}
          onClick={() => onChoose(page)}
          className={`pointer-events-auto shrink-0 text-18 font-bold whitespace-nowrap transition ${page === chosen ? '' : onPicture ? 'text-white/64' : 'text-white/50'}`}
        >
          {titles[page]}
        </button>
      ))}
      {middle && (
        <i
          style={{ translate: middle }}
          className="absolute bottom-2 -left-10 h-4 w-20 rounded-full bg-white transition"
        />
      )}
    </nav>
  )
}
