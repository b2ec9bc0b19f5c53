import { Fragment, type ReactNode } from 'react'
import { ActionText } from '../ui'
import type { RevealFrame } from './TextReveal'

interface Props {
  text: string
  /** The text is still growing. */
  open: boolean
  frame: RevealFrame
}

/** The cursor follows the last letter with at least this opacity. */
const visible = 0.05

/**
 * Reveals a text letter by letter. The current word takes up its full width from the start, so that it never jumps to
 * the next line.
 */
export const AnimatedRichText = ({ text, open, frame }: Props) => {
  const pieces = [{ end: frame.solid, opacity: 1 }, ...frame.fading]
  const { end } = pieces.at(-1)!
  const tip = pieces.findLast(piece => piece.opacity >= visible)!.end
  const upcoming = /^\s*\S*/.exec(text.slice(end))![0].length
  const show = (words: string, start: number): ReactNode => {
    const part = (from: number, to: number) => words.slice(Math.max(0, from - start), Math.max(0, to - start))
    if (start >= end) return null
    const hasCursor = start <= tip && tip <= start + words.length
    return (
      <>
        {pieces.map((piece, i) => (
          <Fragment key={i && piece.end}>
            <span style={{ opacity: piece.opacity }}>{part(pieces[i - 1]?.end ?? 0, piece.end)}</span>
            {hasCursor && piece.end === tip && <StreamingTextCursor />}
          </Fragment>
        ))}
        <span className="opacity-0">{part(end, end + upcoming).trimEnd()}</span>
      </>
    )
  }
  return <ActionText text={text} open={open} show={show} />
}

/** Takes up no room, so that nothing moves when it disappears. */
const StreamingTextCursor = () => (
  <i className="relative">
    <i className="absolute bottom-1 left-3 h-16 w-3 rounded-full bg-white [animation:blink_1040ms_infinite]" />
  </i>
)
