import type { CSSProperties } from 'react'
import { actionPieces } from '../../../ui'

interface Props {
  text: string
  /** It is said now, at reading pace; otherwise it stands there. */
  speaking: boolean
  onSpoken: () => void
}

/** What a character says to somebody they have never seen. */
export function Greeting({ text, speaking, onSpoken }: Props) {
  const pieces = actionPieces(text).filter(piece => piece.text.trim())
  let said = 0
  return (
    <div className="max-w-263 rounded-20 rounded-bl-8 bg-paper px-16 py-10 text-16 text-ink">
      {pieces.map((piece, i) => {
        const before = said
        said += piece.text.length
        return (
          <p key={i} dir="auto" className={`not-first:pt-8 ${piece.isAction ? 'text-ink/64 italic' : ''}`}>
            <span
              className={speaking ? 'spoken' : undefined}
              style={{ '--before': before, '--letters': piece.text.length } as CSSProperties}
              onAnimationEnd={i === pieces.length - 1 ? onSpoken : undefined}
            >
              {piece.text.trim()}
            </span>
          </p>
        )
      })}
    </div>
  )
}
