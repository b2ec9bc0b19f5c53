import { type RefObject, useEffect, useLayoutEffect, useRef, useState } from 'react'
import { transitionTime } from '../../../navigation'
import type { ChatMessageList } from './ChatMessageList'
import { EndGlide, heightToEnd } from './EndGlide'

/** In pixels: messages are loaded this far ahead. */
const ahead = 4000
/** In pixels: messages further away are removed when scrolling stops. */
const farAway = 8000
const restAfter = 200
/** In pixels: beyond this distance, scrolling offers a jump to the end in that direction. */
const awayFromNewest = 500
/** In milliseconds after the last movement. */
const jumpOfferedFor = 2000

type Jump = 'newest' | 'oldest'

interface Held {
  row: Element
  place: number
  scrollTop: number
  /** A text is expanding or collapsing. Its beginning stays in place, even at the newest message. */
  isOpening?: boolean
}

/**
 * Scrolls the messages of a chat. The scroller is reversed: its position is 0 at the newest message, where the browser
 * keeps it by itself, and negative above. Further up, the visible messages stay in place whatever changes around them.
 */
export function useMessageScroll(
  list: ChatMessageList,
  onDrag: () => void,
): {
  box: RefObject<HTMLDivElement | null>
  block: RefObject<HTMLDivElement | null>
  jump: Jump | null
  /** Called before something in the list expands or collapses. */
  hold: (row: HTMLElement, opens: boolean) => void
} {
  const box = useRef<HTMLDivElement>(null)
  const block = useRef<HTMLDivElement>(null)
  const held = useRef<Held | null>(null)
  const glide = useRef(new EndGlide())
  /** Scrolling to the newest message. */
  const isReturning = useRef(false)
  const [jump, setJump] = useState<Jump | null>(null)
  const { part, rows, goal } = list

  const keep = () => {
    const b = box.current!
    const h = held.current
    if (h?.row.isConnected && !isReturning.current) {
      const moved = placeOf(h.row, b) - h.place
      // After many messages were removed below, the browser has already scrolled.
      const isAtLimit = b.scrollTop <= b.clientHeight - b.scrollHeight + 1
      if (Math.abs(moved) >= 1) b.scrollTop = moved + (isAtLimit || h.isOpening ? h.scrollTop : b.scrollTop)
      if (h.isOpening) return
    }
    if (b.scrollTop > -2) isReturning.current = false
    const isAtNewest = b.scrollTop > -2 && !part.hasNewer
    b.toggleAttribute('data-reading', !isAtNewest)
    if (isAtNewest) glide.current.follow(block.current!)
    else glide.current.rest()
    held.current = isAtNewest ? null : rowBeingRead(b)
    const above = b.scrollHeight - b.clientHeight + b.scrollTop
    if (above < ahead) void part.load('older')
    if (-b.scrollTop < ahead) void part.load('newer')
  }
  const keepLatest = useRef(keep)
  keepLatest.current = keep

  const hold = (row: HTMLElement, opens: boolean) => {
    const b = box.current!
    // Collapsing a text that was read to its end shows what follows it.
    if (!opens && row.getBoundingClientRect().top < b.getBoundingClientRect().top) return
    const opening: Held = { row, place: placeOf(row, b), scrollTop: b.scrollTop, isOpening: true }
    held.current = opening
    setTimeout(() => {
      if (held.current !== opening) return
      held.current = null
      keepLatest.current()
    }, transitionTime)
  }

  useLayoutEffect(keep, [rows])

  useLayoutEffect(() => {
    if (!goal) return
    const b = box.current!
    if (goal.to === 'newest') {
      isReturning.current = b.scrollTop < -2
      b.scrollTo({ top: 0, behavior: -b.scrollTop < 2 * b.clientHeight ? 'smooth' : 'instant' })
    } else if (goal.to === 'oldest') {
      b.scrollTop = -b.scrollHeight
    } else {
      const row = b.querySelector(`[data-message="${CSS.escape(goal.to)}"]`)
      const distance = row ? Math.abs(row.getBoundingClientRect().top - b.getBoundingClientRect().top) : 0
      row?.scrollIntoView({ block: 'center', behavior: distance < 2 * b.clientHeight ? 'smooth' : 'instant' })
      row?.animate({ background: ['rgb(255 255 255 / 0.32)', 'transparent'], borderRadius: ['20px', '20px'] }, 1500)
    }
  }, [goal])

  useEffect(() => {
    const b = box.current!
    let rest: ReturnType<typeof setTimeout> | undefined
    let endOfOffer: ReturnType<typeof setTimeout> | undefined
    let before = b.scrollTop
    let isTouched = false
    const scrolled = () => {
      const direction = Math.sign(b.scrollTop - before)
      keepLatest.current()
      before = b.scrollTop
      clearTimeout(rest)
      rest = setTimeout(letGo, restAfter, b, list)
      if (isTouched) onDrag()
      clearTimeout(endOfOffer)
      const isAway = list.part.hasNewer || -b.scrollTop > awayFromNewest
      if (!isAway) setJump(null)
      else if (direction !== 0) setJump(direction < 0 ? 'oldest' : 'newest')
      endOfOffer = setTimeout(setJump, jumpOfferedFor, null)
    }
    const takeOver = (event: Event) => {
      isReturning.current = false
      if (held.current?.isOpening) held.current = null
      isTouched = event.type === 'touchstart'
    }
    const observer = new ResizeObserver(() => keepLatest.current())
    observer.observe(b)
    observer.observe(block.current!)
    const over = new AbortController()
    const options = { passive: true, signal: over.signal }
    b.addEventListener('scroll', scrolled, options)
    for (const type of ['touchstart', 'touchend', 'wheel']) b.addEventListener(type, takeOver, options)
    return () => {
      over.abort()
      clearTimeout(rest)
      clearTimeout(endOfOffer)
      observer.disconnect()
    }
  }, [])

  return { box, block, jump, hold }
}

function rowBeingRead(box: HTMLElement): Held | null {
  const { top, height } = box.getBoundingClientRect()
  const rows = box.querySelectorAll('[data-message]')
  let [first, last] = [0, rows.length - 1]
  while (first < last) {
    const middle = (first + last) >> 1
    if (rows[middle]!.getBoundingClientRect().bottom < top + height / 3) first = middle + 1
    else last = middle
  }
  const row = rows[first]
  return row ? { row, place: placeOf(row, box), scrollTop: box.scrollTop } : null
}

/**
 * The distance between the top of the box and a row while the newest message is visible. Scrolling doesn't change it.
 */
const placeOf = (row: Element, box: HTMLElement) => box.clientHeight - heightToEnd(row)

/** Removes messages that are far above or below the screen. */
function letGo(box: HTMLElement, { part }: ChatMessageList) {
  const { top, bottom } = box.getBoundingClientRect()
  const rows = [...box.querySelectorAll('[data-message]')].map(row => row.getBoundingClientRect())
  part.drop('older', rows.filter(row => row.bottom < top - farAway).length)
  part.drop('newer', rows.filter(row => row.top > bottom + farAway).length)
}
