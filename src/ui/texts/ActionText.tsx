import { actionPieces } from './actionPieces'
import { MatchTextView } from './MatchTextView'

interface Props {
  text: string
  /** How actions look beside what is said. */
  actionClassName?: string
  /** What the user searches for, and how it is marked. */
  keyword?: string
  keywordClassName?: string
  /** All in one line: for a preview. */
  inline?: boolean
}

/** Speech with actions between asterisks: each is a paragraph of its own, the actions in italics. */
export const ActionText = ({ text, actionClassName = 'text-white/64', keyword, keywordClassName, inline }: Props) =>
  actionPieces(text).map(({ text, isAction }, i) => {
    const shown = <MatchTextView text={inline ? text : text.trim()} keyword={keyword} className={keywordClassName} />
    if (inline) return isAction ? <i key={i}>{shown}</i> : <span key={i}>{shown}</span>
    if (!text.trim()) return null
    return (
      <p
        key={i}
        dir="auto"
        className={`whitespace-pre-line not-first:pt-8 ${isAction ? `italic ${actionClassName}` : ''}`}
      >
        {shown}
      </p>
    )
  })
