import type { PointerEvent } from 'react'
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
  /** Called with the column and row that the cell is over, in every frame unless the list scrolls, and at the end. */
  onOver: (column: number, row: number) => void
  onEnd: () => void
}

/** In milliseconds: a phone that was busy for longer doesn't jump. */
const longestFrame = 200

/**
 * Lets a cell follow a finger, and gives it back its `translate` afterwards. Near the edges of the screen, the list
 * scrolls.
 */
export function dragCell(touch: PointerEvent, { area, box, cell, size, onOver, onEnd }: Drag) {
  const over = new AbortController()
  const { signal } = over
  const start = cell.getBoundingClientRect()
  const { translate } = cell.style
  let [x, y] = [touch.clientX, touch.clientY]
  let place: [column: number, row: number] = [0, 0]
  let before = performance.now()
  const follow = (now: number) => {
    if (signal.aborted) return
    const { scrollTop } = area
    area.scrollTop += (edgeSpeed(y, innerHeight) * Math.min(Math.max(now - before, 0), longestFrame)) / 1000
    before = now
    const { left, top, height } = box.getBoundingClientRect()
    const toX = start.left + x - touch.clientX - left
    // Below the last row, the cell would make the list longer, which would then scroll on and on.
    const toY = Math.min(start.top + y - touch.clientY - top, height - size.height)
    cell.style.translate = `${toX}px ${toY}px`
    place = [Math.round(toX / size.width), Math.round(toY / size.height)]
    if (area.scrollTop === scrollTop) onOver(...place)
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
        cell.style.translate = translate
        onOver(...place)
        onEnd()
      },
      options,
    )
}
