interface Props {
  text: string
  /** What the user searches for. */
  keyword?: string
  /** How it is marked. */
  className?: string
}

/** Marks a word wherever it stands, however it is written. */
export const MatchTextView = ({ text, keyword = '', className = 'text-bright' }: Props) =>
  keyword
    ? text.split(new RegExp(`(${escaped(keyword)})`, 'giu')).map((part, i) =>
        i % 2 ? (
          <mark key={i} className={`bg-transparent text-inherit ${className}`}>
            {part}
          </mark>
        ) : (
          part
        ),
      )
    : text

const escaped = (word: string) => word.replace(/[\\^$.*+?()[\]{}|/]/g, '\\$&')
