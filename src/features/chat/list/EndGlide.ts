import { glide } from './glide'

/** The number of last rows that may disappear at once: the row before them shows how far everything has moved. */
const rowsThatMayGo = 6

/** At the newest message, slides the content up for new messages instead of letting it jump. */
export class EndGlide {
  #row: Element | undefined
  #height = 0

  /** Call this whenever rows may have moved, before the browser paints. */
  follow(block: HTMLElement) {
    if (this.#row?.isConnected) glide(block, heightToEnd(this.#row) - this.#height)
    const last = [...(block.children as HTMLCollectionOf<HTMLElement>)].slice(-rowsThatMayGo)
    this.#row = last.find(row => row.dataset.message)
    this.#height = this.#row ? heightToEnd(this.#row) : 0
  }

  /** The user has scrolled away. */
  rest() {
    this.#row = undefined
  }
}

/** The distance from the top of a row to the end of the list. Animations don't affect it. */
export const heightToEnd = (row: Element): number =>
  row.parentElement!.getBoundingClientRect().bottom - row.getBoundingClientRect().top
