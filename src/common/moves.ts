/**
 * Neighbours that were moved together, between two that stay where they are: `before`, the moved ones, `after`. Null
 * stands for the beginning and the end of the list.
 */
export type Move = readonly [before: string | null, ...moved: string[], after: string | null]

/** How to get from one order to another, with as few moved items as possible. */
export function movesBetween(before: readonly string[], after: readonly string[]): Move[] {
  const places = new Map(before.map((id, place) => [id, place]))
  const stays = longestRise(after.map(id => places.get(id) ?? -1))
  const moves: Move[] = []
  let run: string[] = []
  let last: string | null = null
  const end = (next: string | null) => {
    if (run.length) moves.push([last, ...run, next])
    run = []
    last = next
  }
  for (const [index, id] of after.entries()) {
    if (stays.has(index)) end(id)
    else run.push(id)
  }
  end(null)
  return moves
}

/**
 * Applies moves to an order that may have changed in the meantime, or of which whoever moved something knew only the
 * beginning.
 */
export function moved(order: readonly string[], moves: readonly Move[]): string[] {
  const known = new Set(order)
  const result = [...order]
  for (const move of moves) {
    const ids = (move.slice(1, -1) as string[]).filter(id => known.has(id))
    for (const id of ids) result.splice(result.indexOf(id), 1)
    const [before, after] = [move[0], move.at(-1)!]
    const at = before && result.includes(before) ? result.indexOf(before) + 1 : before ? result.indexOf(after) : 0
    result.splice(at < 0 ? result.length : at, 0, ...ids)
  }
  return result
}

/** The positions of a longest rising sequence among the values. */
function longestRise(values: readonly number[]): Set<number> {
  /** For each length, the position at which the sequence with the lowest end ends. */
  const ends: number[] = []
  const previous: (number | undefined)[] = []
  values.forEach((value, position) => {
    let [from, to] = [0, ends.length]
    while (from < to) {
      const middle = (from + to) >> 1
      if (values[ends[middle]!]! < value) from = middle + 1
      else to = middle
    }
    previous[position] = ends[from - 1]
    ends[from] = position
  })
  const rise = new Set<number>()
  for (let position = ends.at(-1); position !== undefined; position = previous[position]) rise.add(position)
  return rise
}
