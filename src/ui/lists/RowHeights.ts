/** In pixels: how far before and behind the screen rows are in the page. */
const ahead = 600
const behind = 200
/** In pixels: the height of a row before any was seen. */
const firstGuess = 100

/** From the first row that is in the page to the one after the last. */
export type Range = readonly [from: number, to: number]

/** The heights of a list's rows. Rows that were never rendered count as high as the first ones on average. */
export class RowHeights {
  readonly #known: number[]
  #typical: number
  #before = 0
  readonly #rows = new Map<Element, number>()
  readonly #observer = new ResizeObserver(entries => {
    for (const { target, borderBoxSize } of entries) {
      const row = this.#rows.get(target)
      if (row !== undefined) this.#known[row] = borderBoxSize[0]!.blockSize
    }
    this.#typical ||= average(this.#known)
  })

  constructor(known: readonly number[] = []) {
    this.#known = [...known]
    this.#typical = average(known)
  }

  get all(): number[] {
    return Array.from(this.#known, (_, row) => this.of(row))
  }

  /** Never nothing: a list that is hidden has no height. */
  of(row: number): number {
    return this.#known[row] || this.#typical || firstGuess
  }

  sum(from: number, to: number): number {
    let sum = 0
    for (let row = from; row < to; row++) sum += this.of(row)
    return sum
  }

  /** Which rows are to be in the page when the list has scrolled so far past its beginning. More of them lie ahead. */
  near(scrolled: number, height: number): Range {
    const isDown = scrolled >= this.#before
    this.#before = scrolled
    const top = scrolled - (isDown ? behind : ahead)
    const bottom = scrolled + height + (isDown ? ahead : behind)
    let row = 0
    let below = 0
    while (below + this.of(row) <= top) below += this.of(row++)
    const from = row
    while (below < bottom) below += this.of(row++)
    return [from, row]
  }

  watch(element: Element, row: number): () => void {
    this.#rows.set(element, row)
    this.#observer.observe(element)
    return () => {
      this.#rows.delete(element)
      this.#observer.unobserve(element)
    }
  }
}

const average = (heights: readonly number[]) => {
  const known = heights.filter(height => height > 0)
  return known.reduce((sum, height) => sum + height, 0) / (known.length || 1)
}
