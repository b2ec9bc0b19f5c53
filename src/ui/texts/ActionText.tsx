import type { ReactNode } from 'react'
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
  /** The text is still being written: its last action may lack an end. */
  open?: boolean
  /** Shows a piece in a way of its own; `start` is its place in the text. Null: nothing of it yet. */
  show?: (text: string, start: number) => ReactNode
}

/** Speech with actions between asterisks: each is a paragraph of its own, the actions in italics. */
export const ActionText = ({
  text,
  actionClassName = 'text-white/64',
  keyword,
  keywordClassName,
  inline,
  open,
  show = text => <MatchTextView text={text} keyword={keyword} className={keywordClassName} />,
}: Props) =>
  actionPieces(text, { open }).map(({ text, isAction, start }, i) => {
    if (inline) return isAction ? <i key={i}>{show(text, start)}</i> : <span key={i}>{show(text, start)}</span>
    const words = text.trim()
    const shown = words && show(words, start + text.indexOf(words))
    if (!shown) return null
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
