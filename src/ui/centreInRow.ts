/** Scrolls a row so far that this part of it stands in the middle. The row is what the part is placed in. */
export function centreInRow(part: HTMLElement | null) {
  const row = part?.parentElement
  if (row) row.scrollLeft = part.offsetLeft + (part.offsetWidth - row.clientWidth) / 2
}
