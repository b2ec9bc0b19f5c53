import { observer } from 'mobx-react-lite'
import { type RefObject, useLayoutEffect, useRef, useState } from 'react'
import { t } from '../../i18n'
import { Icon } from '../Icon'
import { useGlide } from './useGlide'

interface Props {
  text: string
  /** A character's background story, with a heading and an arrow. */
  story?: boolean
  /** Called instead of expanding the text. */
  onTap?: () => unknown
  /** Called before the text expands or collapses, so that its beginning can be kept in place. */
  onToggle?: (text: HTMLElement, opens: boolean) => void
  /** How many lines are shown at first. */
  lines?: number
  /** The background, by default for text on a picture. */
  className?: string
}

/** Shows the first lines of a long text and expands on tap. */
export const SummaryExtendView = observer(
  ({ text, story, onTap, onToggle, lines = 3, className = 'bg-white/5' }: Props) => {
    const [open, setOpen] = useState(false)
    const box = useRef<HTMLParagraphElement>(null)
    const beginning = useBeginning(box, text, lines)
    const isCut = beginning.length < text.length
    const glide = useGlide(box, open)
    const toggle = () => {
      onToggle?.(box.current!, !open)
      glide()
      setOpen(!open)
    }
    const tap = onTap ?? (isCut ? toggle : undefined)
    const Frame = tap ? 'button' : 'div'
    return (
      <Frame
        {...(tap && { type: 'button', onClick: tap })}
        {...(isCut && !onTap && { 'aria-expanded': open })}
        className={`block w-full rounded-20 p-16 text-left text-14 text-white/80 ${className}`}
      >
        <span className="relative block">
          <p ref={box} dir="auto" className="overflow-hidden whitespace-pre-line">
            {story && (
              <b className="font-medium text-white">
                <Icon name="book-open" size={16} className="mr-6 inline align-[-0.125rem]" />
                {t('backgroundStory')}:{' '}
              </b>
            )}
            <span data-text>{open ? text : beginning}</span>
            <span data-tail hidden={!isCut}>
              {open ? ' ' : '... '}
              {story ? (
                <i className="inline-block w-24" />
              ) : (
                <span className="text-white underline underline-offset-2">{t(open ? 'lessLower' : 'moreLower')}</span>
              )}
            </span>
          </p>
          {story && isCut && (
            <Icon
              name="chevron-down"
              size={16}
              className={`absolute right-0 bottom-2 transition ${open ? 'rotate-180' : ''}`}
            />
          )}
        </span>
      </Frame>
    )
  },
)

/** Returns as much of the text as fits into these lines together with the elements around it. */
function useBeginning(box: RefObject<HTMLElement | null>, text: string, lines: number): string {
  const [beginning, setBeginning] = useState(text)
  useLayoutEffect(() => {
    const measure = () => setBeginning(beginningOf(text, box.current!, lines))
    const observer = new ResizeObserver(measure)
    observer.observe(box.current!.parentElement!)
    measure()
    return () => observer.disconnect()
  }, [text, lines])
  return beginning
}

function beginningOf(text: string, box: HTMLElement, lines: number): string {
  const probe = box.cloneNode(true) as HTMLElement
  probe.className += ' absolute inset-x-0 top-0 invisible'
  const words = probe.querySelector<HTMLElement>('[data-text]')!
  const tail = probe.querySelector<HTMLElement>('[data-tail]')!
  box.after(probe)
  const most = Number.parseFloat(getComputedStyle(probe).lineHeight) * lines + 1
  const fits = (part: string) => {
    words.textContent = part
    return probe.offsetHeight <= most
  }
  tail.hidden = true
  let beginning = text
  if (!fits(text)) {
    tail.hidden = false
    // Only cut between characters as people see them.
    const letters = Array.from(new Intl.Segmenter().segment(text), ({ index }) => index)
    let [low, high] = [0, letters.length - 1]
    while (low < high) {
      const middle = Math.ceil((low + high) / 2)
      if (fits(text.slice(0, letters[middle]).trimEnd())) low = middle
      else high = middle - 1
    }
    beginning = text.slice(0, letters[low]).trimEnd()
  }
  probe.remove()
  return beginning
}
