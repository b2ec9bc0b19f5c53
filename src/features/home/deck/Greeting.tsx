import { type CSSProperties, useLayoutEffect, useRef, useState } from 'react'
import { t } from '../../../i18n'
import { actionPieces, useGlide } from '../../../ui'

interface Props {
  text: string
  /** It is said when the card comes up, at reading pace; otherwise it stands there. */
  speaks: boolean
  onSpoken: () => void
  /** All of it shows. Otherwise a long one is cut, so that the face stays free. */
  isOpen: boolean
  onToggle: (isOpen: boolean) => void
}

/** What a character says to somebody they have never seen. */
export function Greeting({ text, speaks, onSpoken, isOpen, onToggle }: Props) {
  const bubble = useRef<HTMLDivElement>(null)
  const words = useRef<HTMLDivElement>(null)
  const [isLong, setLong] = useState(false)
  const glide = useGlide(bubble, isOpen)
  const toggle = () => {
    glide()
    onToggle(!isOpen)
  }
  useLayoutEffect(() => {
    if (!isOpen) setLong(words.current!.scrollHeight > words.current!.clientHeight)
  }, [text, isOpen])

  const pieces = actionPieces(text).filter(piece => piece.text.trim())
  let said = 0
  return (
    <div
      ref={bubble}
      className="relative max-w-263 overflow-hidden rounded-20 rounded-bl-8 bg-paper px-16 py-10 text-16 text-ink"
    >
      <div ref={words} className={isOpen ? '' : 'line-clamp-3'}>
        {pieces.map((piece, i) => {
          const before = said
          said += piece.text.length
          return (
            <p key={i} dir="auto" className={`not-first:pt-8 ${piece.isAction ? 'text-ink/64 italic' : ''}`}>
              <span
                className={speaks ? 'spoken' : undefined}
                style={{ '--before': before, '--letters': piece.text.length } as CSSProperties}
              >
                {piece.text.trim()}
              </span>
            </p>
          )
        })}
      </div>
      {isLong && (
        <button
          type="button"
          aria-label={t(isOpen ? 'lessLower' : 'moreLower')}
          aria-expanded={isOpen}
          onClick={toggle}
          className="absolute inset-0"
        />
      )}
      {speaks && (
        <i
          className="said"
          style={{ '--letters': said } as CSSProperties}
          onAnimationEnd={() => {
            onSpoken()
            toggle()
          }}
        />
      )}
    </div>
  )
}
