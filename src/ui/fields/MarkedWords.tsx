import { useEffect, useRef } from 'react'
import { wordsIn } from '../../common/saysAny'

interface Props {
  words: readonly string[]
  text: string
  /** The same font and line breaks as in the field. */
  className: string
}

/** Marks words in the field that follows, from behind. */
export function MarkedWords({ words, text, className }: Props) {
  const layer = useRef<HTMLSpanElement>(null)
  const found = [...wordsIn(words, text)]
  const isEmpty = found.length === 0
  useEffect(() => {
    const field = layer.current?.nextElementSibling
    if (!field) return undefined
    const follow = () => layer.current?.scrollTo(field.scrollLeft, field.scrollTop)
    follow()
    field.addEventListener('scroll', follow)
    return () => field.removeEventListener('scroll', follow)
  }, [isEmpty])
  if (isEmpty) return null
  return (
    <span ref={layer} aria-hidden className={`absolute inset-0 overflow-hidden text-transparent ${className}`}>
      {found.map(({ start, end }, i) => (
        <span key={start}>
          {text.slice(found[i - 1]?.end ?? 0, start)}
          <mark className="rounded-4 bg-danger/50 text-transparent">{text.slice(start, end)}</mark>
        </span>
      ))}
      {text.slice(found.at(-1)?.end)}
      {/* Without it, a last line that is empty would be missing. */}
      {'\u200b'}
    </span>
  )
}
