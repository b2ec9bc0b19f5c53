import type { ReactNode } from 'react'
import type { RevealFrame } from '../../../replies'
import { ActionText } from '../../../ui'

interface Props {
  text: string
  /** The text still grows. */
  open: boolean
  frame: RevealFrame
}

/**
 * A text that appears, letter after letter. The word that is being written takes its whole room from the start, so that
 * it never jumps to the next line.
 */
export const AnimatedRichText = ({ text, open, frame }: Props) => {
  const { solid, fading } = frame
  const end = fading.at(-1)?.end ?? solid
  const upcoming = /^\s*\S*/.exec(text.slice(end))![0].length
  const show = (words: string, start: number): ReactNode => {
    const part = (from: number, to: number) => words.slice(Math.max(0, from - start), Math.max(0, to - start))
    if (start >= end) return null
    const isLast = end <= start + words.length
    return (
      <>
        {part(0, solid)}
        {fading.map((piece, i) => (
          <span key={piece.end} style={{ opacity: piece.opacity }}>
            {part(fading[i - 1]?.end ?? solid, piece.end)}
          </span>
        ))}
        {isLast && <StreamingTextCursor />}
        <span className="opacity-0">{part(end, end + upcoming).trimEnd()}</span>
      </>
    )
  }
  return <ActionText text={text} open={open} show={show} />
}

/** Takes no room, so that nothing moves when it goes. */
const StreamingTextCursor = () => (
  <i className="relative">
    <i className="absolute bottom-1 left-3 h-16 w-3 rounded-full bg-white [animation:blink_1040ms_infinite]" />
  </i>
)
