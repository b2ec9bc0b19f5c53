import type { PointerEvent } from 'react'
import { flushSync } from 'react-dom'
import { edgeSpeed } from './edgeSpeed'

/** The size of a cell with the gap after it, in pixels. */
export interface CellSize {
  width: number
  height: number
}

interface Drag {
  area: HTMLElement
  /** The element that contains the cells. */
  box: HTMLElement
  cell: HTMLElement
  size: CellSize
  /**
   * Called with the column and row that the cell is over, in every frame unless the list scrolls, and at the end. The
   * cell's own place may then be there.
   */
  onOver: (column: number, row: number) => void
  onEnd: () => void
}

/** In milliseconds: a phone that was busy for longer doesn't jump. */
const longestFrame = 200

/** Lets a cell follow a finger, and then glide to its place. Near the edges of the screen, the list scrolls. */
export function dragCell(touch: PointerEvent, { area, box, cell, size, onOver, onEnd }: Drag) {
  const over = new AbortController()
  const { signal } = over
  const start = cell.getBoundingClientRect()
  let [x, y] = [touch.clientX, touch.clientY]
  let before = performance.now()
  const put = (isResting: boolean) => {
    const { left, top, height } = box.getBoundingClientRect()
    const toX = start.left + x - touch.clientX - left
    // Below the last row, the cell would make the list longer, which would then scroll on and on.
    const toY = Math.min(start.top + y - touch.clientY - top, height - size.height)
    if (isResting) onOver(Math.round(toX / size.width), Math.round(toY / size.height))
    cell.style.translate = `${toX - cell.offsetLeft}px ${toY - cell.offsetTop}px`
  }
  const follow = (now: number) => {
    if (signal.aborted) return
    const { scrollTop } = area
    area.scrollTop += (edgeSpeed(y, innerHeight) * Math.min(Math.max(now - before, 0), longestFrame)) / 1000
    before = now
    put(area.scrollTop === scrollTop)
    requestAnimationFrame(follow)
  }
  follow(before)

  const options = { signal, capture: true }
  const move = (event: globalThis.PointerEvent) => {
    if (event.pointerId !== touch.pointerId) return
    // Neither the page nor the list follows this finger.
    event.preventDefault()
    x = event.clientX
    y = event.clientY
  }
  addEventListener('pointermove', move, options)
  for (const end of ['pointerup', 'pointercancel'])
    addEventListener(
      end,
      () => {
        over.abort()
        flushSync(() => put(true))
        // From its new place.
        put(false)
        cell.animate({ translate: [cell.style.translate, '0px 0px'] }, { duration: 200, easing: 'ease-out' })
        cell.style.translate = ''
        onEnd()
      },
      options,
    )
}
