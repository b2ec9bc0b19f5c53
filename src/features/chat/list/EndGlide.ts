/** So many of the last rows may go at once: the one before them tells how far all has moved. */
const rowsThatMayGo = 6

/** At the newest message, what is there moves up for something new, and does not jump. */
export class EndGlide {
  #row: Element | undefined
  #height = 0

  /** Called whenever the rows may have moved, before they are painted. */
  follow(block: HTMLElement) {
    const distance = this.#row?.isConnected ? heightToEnd(this.#row) - this.#height : 0
    if (Math.abs(distance) >= 1 && !matchMedia('(prefers-reduced-motion: reduce)').matches) {
      const way = { translate: [`0 ${distance}px`, '0 0'] }
      // Movements that overlap add up.
      block.animate(way, { duration: 200, easing: 'cubic-bezier(0.2, 0.7, 0.2, 1)', composite: 'add' })
    }
    const last = [...(block.children as HTMLCollectionOf<HTMLElement>)].slice(-rowsThatMayGo)
    this.#row = last.find(row => row.dataset.message)
    this.#height = this.#row ? heightToEnd(this.#row) : 0
  }

  /** The reader is elsewhere. */
  rest() {
    this.#row = undefined
  }
}

/** From the beginning of a row to the end of all. Nothing that glides changes it. */
export const heightToEnd = (row: Element): number =>
  row.parentElement!.getBoundingClientRect().bottom - row.getBoundingClientRect().top
