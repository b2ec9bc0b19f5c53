import type { ReactNode } from 'react'
import { actionPieces } from './actionPieces'
import { MatchTextView } from './MatchTextView'

interface Props {
  text: string
  /** The style of actions. */
  actionClassName?: string
  /** A search term to highlight, and its style. */
  keyword?: string
  keywordClassName?: string
  /** Everything in one line, for previews. */
  inline?: boolean
  /** The text is still being written, so its last action may not be closed yet. */
  open?: boolean
  /** Renders a piece of text; `start` is its position in the whole. Return null if none of it is visible yet. */
  show?: (text: string, start: number) => ReactNode
}

/** Text with *actions* between asterisks. Each piece is a paragraph, with actions in italics. */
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
