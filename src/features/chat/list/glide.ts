/** The content has moved by so many pixels at once. Lets it look as if it had slid there. */
export function glide(block: HTMLElement, distance: number) {
  if (Math.abs(distance) < 1 || matchMedia('(prefers-reduced-motion: reduce)').matches) return
  const way = { translate: [`0 ${distance}px`, '0 0'] }
  // Overlapping movements add up.
  block.animate(way, { duration: 200, easing: 'cubic-bezier(0.2, 0.7, 0.2, 1)', composite: 'add' })
}
