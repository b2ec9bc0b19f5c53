import { type CSSProperties, useEffect, useLayoutEffect, useRef, useState } from 'react'
import { t } from '../../../i18n'
import { actionPieces, useGlide } from '../../../ui'

interface Props {
  text: string
  /** Reveals the text at reading pace. */
  speaks: boolean
  onSpoken: () => void
  /**
   * Shows the whole text. Otherwise only the end of a long one is visible, as it asks for an answer, so that the face
   * stays free.
   */
  isOpen: boolean
  onToggle: (isOpen: boolean) => void
}

/** A character's greeting to somebody new. */
export function Greeting({ text, speaks, onSpoken, isOpen, onToggle }: Props) {
  const paper = useRef<HTMLDivElement>(null)
  const words = useRef<HTMLDivElement>(null)
  const [isLong, setLong] = useState(false)
  const glide = useGlide(words, isOpen)
  const toggle = () => {
    glide()
    onToggle(!isOpen)
  }
  useLayoutEffect(() => {
    if (!isOpen) setLong(words.current!.scrollHeight > words.current!.clientHeight)
  }, [text, isOpen])

  /** The covers over the lines, or null until those are measured. */
  const [covers, setCovers] = useState<Cover[] | null>(speaks ? null : [])
  /** Keeps the bubble only as high as the text so far. */
  const [below, setBelow] = useState(speaks ? '100%' : '0')
  useEffect(() => {
    if (speaks) setCovers(coversOf(paper.current!))
  }, [])
  const spoken = () => {
    setCovers([])
    onSpoken()
    toggle()
  }

  return (
    <div
      style={{ '--letters': text.length, '--below': below } as CSSProperties}
      className="flat:hidden max-w-263 overflow-hidden rounded-20 rounded-bl-8 text-16 text-ink"
    >
      <div
        ref={paper}
        className="relative translate-y-(--below) overflow-clip rounded-t-20 bg-paper px-16 py-10 transition duration-300 motion-reduce:translate-none"
      >
        <div
          ref={words}
          className={`flex flex-col-reverse overflow-hidden ${isOpen ? '' : 'max-h-[4lh]'} ${isLong && !isOpen ? 'fade-top' : ''} ${covers ? '' : 'invisible'}`}
        >
          <div>
            {actionPieces(text)
              .filter(piece => piece.text.trim())
              .map(({ text, isAction, start }) => (
                <p key={start} dir="auto" className={`not-first:pt-8 ${isAction ? 'text-ink/64 italic' : ''}`}>
                  <span>{text.trim()}</span>
                </p>
              ))}
          </div>
        </div>
        {covers?.map(({ below, ...style }, line) => (
          <i key={line} style={style} onAnimationStart={() => setBelow(below)} className="cover" />
        ))}
        {covers?.length ? <i className="said" onAnimationEnd={spoken} /> : null}
        {isLong && (
          <button
            type="button"
            aria-label={t(isOpen ? 'lessLower' : 'moreLower')}
            aria-expanded={isOpen}
            onClick={toggle}
            className="absolute inset-0"
          />
        )}
      </div>
    </div>
  )
}

/** Hides a line until its turn. */
interface Cover extends CSSProperties {
  /** The height of the lines after it. */
  below: string
}

/** Measures the lines and their shares of the total time. */
function coversOf(paper: HTMLElement): Cover[] {
  const box = paper.getBoundingClientRect()
  // The card may still be scaled down behind another one.
  const scale = paper.offsetWidth / box.width
  const lines = [...paper.querySelectorAll('span')].flatMap(span => {
    const way = getComputedStyle(span).direction === 'rtl' ? -1 : 1
    return Array.from(span.getClientRects(), line => ({ line, way }))
  })
  const all = lines.reduce((sum, { line }) => sum + line.width, 0)
  let before = 0
  return lines.map(({ line: { top, bottom, left, width, height }, way }) => {
    const cover = {
      top: (top - box.top) * scale,
      left: (left - box.left) * scale,
      width: width * scale,
      height: height * scale,
      below: `${(lines.at(-1)!.line.bottom - bottom) * scale}px`,
      '--before': before / all,
      '--share': width / all,
      '--way': way,
    }
    before += width
    return cover
  })
}
