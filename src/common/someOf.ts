/** Different ones, at random. */
export function someOf<T>(all: readonly T[], count: number): T[] {
  const left = [...new Set(all)]
  return Array.from({ length: Math.min(count, left.length) }, () => {
    // Taking each pick out of `left` prevents repeats, and the capped length means it never runs
    // out.
    const [one] = left.splice(Math.floor(Math.random() * left.length), 1)
    return one!
  })
}
