import { followFinger, isScrolled } from '../common/followFinger'

interface Push {
  /** How much of the box is out of sight, from 0 to 1. */
  moved: (share: number) => void
  /** The finger was lifted. `far` means far or fast enough to close the box. Returns whether it closes. */
  released: (far: boolean) => boolean
}

/** In pixels: pages can be pushed aside from this close to the left edge. */
const edge = 24

/**
 * Lets a finger push a page to the right from its left edge (`x`), or a sheet down (`y`). Returns a function that stops
 * it.
 */
export function pushAside(box: HTMLElement, axis: 'x' | 'y', { moved, released }: Push): () => void {
  const size = () => (axis === 'x' ? box.offsetWidth : box.offsetHeight)
  return followFinger(box, axis === 'x' ? 'right' : 'down', {
    begins: ({ clientX, target }) =>
      axis === 'x' ? clientX - box.getBoundingClientRect().left < edge : !isScrolled(target, box),
    moves: offset => {
      box.style.transition = 'none'
      box.style.translate = axis === 'x' ? `${offset}px` : `0 ${offset}px`
      moved(offset / size())
    },
    ends: (offset, speed) => {
      if (released(offset > size() / 3 || speed > 0.5)) return
      box.style.transition = 'translate 200ms var(--ease-out)'
      box.style.translate = ''
    },
  })
}
