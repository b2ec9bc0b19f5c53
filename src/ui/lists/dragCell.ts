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
  /** Called in every frame with the column and row that the cell is over. */
  onOver: (column: number, row: number) => void
  onEnd: () => void
}

/** In milliseconds: a phone that was busy for longer doesn't jump. */
const longestFrame = 200

/** Lets a cell follow a finger, through its property `--lifted`. Near the edges of the screen, the list scrolls. */
export function dragCell(touch: PointerEvent, { area, box, cell, size, onOver, onEnd }: Drag) {
  const over = new AbortController()
  const { signal } = over
  const start = cell.getBoundingClientRect()
  let [x, y] = [touch.clientX, touch.clientY]
  let before = performance.now()
  const follow = (now: number) => {
    if (signal.aborted) return
    area.scrollTop += (edgeSpeed(y, innerHeight) * Math.min(Math.max(now - before, 0), longestFrame)) / 1000
    before = now
    const { left, top, height } = box.getBoundingClientRect()
    const toX = start.left + x - touch.clientX - left
    // Below the last row, the cell would make the list longer, which would then scroll on and on.
    const toY = Math.min(start.top + y - touch.clientY - top, height - size.height)
    cell.style.setProperty('--lifted', `${toX}px ${toY}px`)
    onOver(Math.round(toX / size.width), Math.round(toY / size.height))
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
        onEnd()
      },
      options,
    )
}
