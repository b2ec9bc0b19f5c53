import { type RefObject, useLayoutEffect, useRef, useState } from 'react'
import { t } from '../../i18n'
import { Icon } from '../Icon'
import { useGlide } from './useGlide'

interface Props {
  text: string
  /** The story of a character: with its name in front, and an arrow. */
  story?: boolean
  /** In place of opening where it stands. */
  onTap?: () => unknown
  /** Told before it opens or closes, so that its beginning can be held where it is. */
  onToggle?: (text: HTMLElement, opens: boolean) => void
  /** Its ground: it lies on a picture, as a rule. */
  className?: string
}

/** A long text in three lines, which opens where it stands. */
export function SummaryExtendView({ text, story, onTap, onToggle, className = 'bg-white/5' }: Props) {
  const [open, setOpen] = useState(false)
  const box = useRef<HTMLParagraphElement>(null)
  const beginning = useBeginning(box, text)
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
}

const lines = 3

/** As much of the text as fits with what stands before and after it; all of it where there is room. */
function useBeginning(box: RefObject<HTMLElement | null>, text: string): string {
  const [beginning, setBeginning] = useState(text)
  useLayoutEffect(() => {
    const measure = () => setBeginning(beginningOf(text, box.current!))
    const observer = new ResizeObserver(measure)
    observer.observe(box.current!.parentElement!)
    measure()
    return () => observer.disconnect()
  }, [text])
  return beginning
}

function beginningOf(text: string, box: HTMLElement): string {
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
    // Never cuts through what is read as one letter.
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
