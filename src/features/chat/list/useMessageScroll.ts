import { type RefObject, useEffect, useLayoutEffect, useRef, useState } from 'react'
import type { ChatMessageList } from './ChatMessageList'

/** In pixels: so far ahead of the reader messages are at hand. */
const ahead = 4000
/** What lies further away than this is let go of when scrolling rests. */
const farAway = 8000
const restAfter = 200
/** Beyond this the way back to the newest message is offered. */
const awayFromNewest = 200

interface Held {
  row: Element
  top: number
  at: number
}

/**
 * Scrolls the messages of a chat. The scroller stands on its head: its position is 0 at the newest message, which the
 * browser follows by itself, and negative above. Further up, the message that is being read holds still, whatever comes,
 * grows or goes around it.
 */
export function useMessageScroll(list: ChatMessageList): {
  box: RefObject<HTMLDivElement | null>
  block: RefObject<HTMLDivElement | null>
  isAway: boolean
} {
  const box = useRef<HTMLDivElement>(null)
  const block = useRef<HTMLDivElement>(null)
  const held = useRef<Held | null>(null)
  /** On its way to the newest message. */
  const isReturning = useRef(false)
  const [isAway, setAway] = useState(false)
  const { part, rows, goal } = list

  const keep = () => {
    const b = box.current!
    const h = held.current
    if (h?.row.isConnected && !isReturning.current) {
      const moved = h.row.getBoundingClientRect().top - h.top + b.scrollTop - h.at
      if (Math.abs(moved) >= 1) b.scrollTop += moved
    }
    if (b.scrollTop > -2) isReturning.current = false
    const isAtNewest = b.scrollTop > -2 && !part.hasNewer
    held.current = isAtNewest ? null : rowBeingRead(b, h?.row)
    const above = b.scrollHeight - b.clientHeight + b.scrollTop
    if (above < ahead) void part.load('older')
    if (-b.scrollTop < ahead) void part.load('newer')
    setAway(part.hasNewer || -b.scrollTop > awayFromNewest)
  }
  const keepLatest = useRef(keep)
  keepLatest.current = keep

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
      b.querySelector(`[data-message="${CSS.escape(goal.to)}"]`)?.scrollIntoView({ block: 'center' })
    }
  }, [goal])

  useEffect(() => {
    const b = box.current!
    let rest: ReturnType<typeof setTimeout> | undefined
    const scrolled = () => {
      keepLatest.current()
      clearTimeout(rest)
      rest = setTimeout(letGo, restAfter, b, list)
    }
    const takeOver = () => {
      isReturning.current = false
    }
    const observer = new ResizeObserver(() => keepLatest.current())
    observer.observe(b)
    observer.observe(block.current!)
    b.addEventListener('scroll', scrolled, { passive: true })
    b.addEventListener('pointerdown', takeOver)
    b.addEventListener('wheel', takeOver, { passive: true })
    return () => {
      clearTimeout(rest)
      observer.disconnect()
      b.removeEventListener('scroll', scrolled)
      b.removeEventListener('pointerdown', takeOver)
      b.removeEventListener('wheel', takeOver)
    }
  }, [])

  return { box, block, isAway }
}

function rowBeingRead(box: HTMLElement, before?: Element): Held | null {
  const { left, top, width, height } = box.getBoundingClientRect()
  const row = document.elementFromPoint(left + width / 2, top + height / 3)?.closest('[data-message]') ?? before
  return row ? { row, top: row.getBoundingClientRect().top, at: box.scrollTop } : null
}

/** Lets go of messages far above and far below. */
function letGo(box: HTMLElement, { part }: ChatMessageList) {
  const { top, bottom } = box.getBoundingClientRect()
  const rows = [...box.querySelectorAll('[data-message]')].map(row => row.getBoundingClientRect())
  part.drop('older', rows.filter(row => row.bottom < top - farAway).length)
  part.drop('newer', rows.filter(row => row.top > bottom + farAway).length)
}
