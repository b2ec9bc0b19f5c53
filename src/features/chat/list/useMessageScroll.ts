import { type RefObject, useEffect, useLayoutEffect, useRef, useState } from 'react'
import { transitionTime } from '../../../navigation'
import type { ChatMessageList } from './ChatMessageList'
import { clearFace } from './clearFace'
import { EndGlide, heightToEnd } from './EndGlide'
import { glide } from './glide'

/** In pixels: messages are loaded this far ahead. */
const ahead = 4000
/** In pixels: messages further away are removed when scrolling stops. */
const farAway = 8000
const restAfter = 200
/** In pixels: beyond this distance from the newest message, there are ways to the ends. */
const awayFromNewest = 500
/** In pixels: a long answer begins so far below the top. */
const headroom = 24
/** In screens: a jump over a shorter distance looks like a movement. */
const shortWay = 2

/** Where the user could go from here. */
interface Ways {
  newest: boolean
  /** Only while they are going up. */
  oldest: boolean
}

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
  { hasFace, isAnswering }: { hasFace: boolean; isAnswering: () => boolean },
  onDrag: () => void,
): {
  box: RefObject<HTMLDivElement | null>
  block: RefObject<HTMLDivElement | null>
  ways: Ways
  /** Called before something in the list expands or collapses. */
  hold: (row: HTMLElement, opens: boolean) => void
} {
  const box = useRef<HTMLDivElement>(null)
  const block = useRef<HTMLDivElement>(null)
  const held = useRef<Held | null>(null)
  const endGlide = useRef(new EndGlide())
  /** Where the last long answer began. */
  const answer = useRef<Element>(null)
  /** The position before the last movement. */
  const position = useRef(0)
  const { part, rows, goal } = list
  const [ways, setWays] = useState<Ways>({ newest: part.hasNewer, oldest: false })

  const offer = (next: Ways) =>
    setWays(ways => (ways.newest === next.newest && ways.oldest === next.oldest ? ways : next))

  const keep = (isGoingUp = ways.oldest) => {
    const b = box.current!
    const h = held.current
    if (h?.row.isConnected) {
      const moved = placeOf(h.row, b) - h.place
      // After many messages were removed below, the browser has already scrolled.
      const isAtLimit = b.scrollTop <= b.clientHeight - b.scrollHeight + 1
      if (Math.abs(moved) >= 1) b.scrollTop = moved + (isAtLimit || h.isOpening ? h.scrollTop : b.scrollTop)
      if (h.isOpening) return
    }
    let isAtNewest = b.scrollTop > -2 && !part.hasNewer
    const begin = isAtNewest && isAnswering() ? [...b.querySelectorAll('[data-answer]')].at(-1) : undefined
    const isHidden = begin !== undefined && begin !== answer.current && placeOf(begin, b) < headroom
    // Whoever reads it needn't go back to where it begins.
    if (isHidden) {
      answer.current = begin
      b.scrollTop = placeOf(begin, b) - headroom
      isAtNewest = false
    }
    clearFace(b, block.current!, isAtNewest && hasFace)
    if (isAtNewest) endGlide.current.follow(block.current!)
    else endGlide.current.rest()
    held.current = isAtNewest ? null : rowBeingRead(b)
    const newest = part.hasNewer || -b.scrollTop > awayFromNewest
    offer({ newest, oldest: newest && isGoingUp })
    position.current = b.scrollTop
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

  useLayoutEffect(() => keep(), [rows])

  useLayoutEffect(() => {
    if (!goal) return
    const b = box.current!
    const before = b.scrollTop
    const row = b.querySelector(`[data-message="${CSS.escape(goal.to)}"]`)
    // At once, as more messages may be added on the way.
    if (goal.to === 'newest') b.scrollTop = 0
    else if (goal.to === 'oldest') b.scrollTop = -b.scrollHeight
    else row?.scrollIntoView({ block: 'center', behavior: 'instant' })
    row?.animate({ background: ['rgb(255 255 255 / 0.32)', 'transparent'], borderRadius: ['20px', '20px'] }, 1500)
    const way = b.scrollTop - before
    if (Math.abs(way) < shortWay * b.clientHeight) glide(block.current!, way)
    // What was being read before doesn't matter any more.
    held.current = null
    keep()
  }, [goal])

  useEffect(() => {
    const b = box.current!
    let rest: ReturnType<typeof setTimeout> | undefined
    let isTouched = false
    const scrolled = () => {
      const way = b.scrollTop - position.current
      keepLatest.current(way === 0 ? undefined : way < 0)
      clearTimeout(rest)
      rest = setTimeout(letGo, restAfter, b, list)
      if (isTouched) onDrag()
    }
    const takeOver = (event: Event) => {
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
      observer.disconnect()
    }
  }, [])

  return { box, block, ways, hold }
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
