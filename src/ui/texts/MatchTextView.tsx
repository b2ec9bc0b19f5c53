import { escaped } from '../../common/escaped'

interface Props {
  text: string
  /** The search term. */
  keyword?: string
  /** Its style. */
  className?: string
}

/** Highlights all occurrences of a search term, ignoring case. */
export const MatchTextView = ({ text, keyword = '', className = 'text-bright' }: Props) =>
  keyword
    ? text.split(new RegExp(`(${escaped(keyword)})`, 'giu')).map((part, i) =>
        i % 2 ? (
          <mark key={i} className={`bg-transparent ${className}`}>
            {part}
          </mark>
        ) : (
          part
        ),
      )
    : text
