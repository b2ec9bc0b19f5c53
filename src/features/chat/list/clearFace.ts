import { heightToEnd } from './EndGlide'

/** The part of the page's width that messages need above a keyboard, where no face is seen anyway. */
const needed = 0.75
/** Where the chin is, in the rest. */
const chinAt = 0.66
/** In parts of the list: rows higher than that are still being read. */
const high = 1 / 3

/**
 * Fades out the rows that have come before the character's face, each as a whole. The last message always stays. Further
 * up, where `isAtNewest` is false, all can be read.
 */
export function clearFace(box: HTMLElement, block: HTMLElement, isAtNewest: boolean) {
  const room = box.clientHeight
  const chin = chinAt * (room - needed * box.clientWidth)
  let isAfterLast = true
  for (const row of [...block.children].reverse()) {
    const top = room - heightToEnd(row)
    const most = row.clientHeight > high * room ? row.clientHeight / 2 : 0
    row.toggleAttribute('data-passed', isAtNewest && !isAfterLast && top + most < chin)
    if (row.hasAttribute('data-message')) isAfterLast = false
    // Nobody sees those above.
    if (isAtNewest && top < -2 * room) return
  }
}
