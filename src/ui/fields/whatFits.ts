/**
 * Shortens what was added to a text, so that the whole has at most `most` letters. What was there before stays, even
 * if it is longer.
 */
export function whatFits(before: string, after: string, most: number): string {
  const [old, letters] = [[...before], [...after]]
  if (letters.length <= most) return after
  const shorter = Math.min(old.length, letters.length)
  let end = 0
  while (end < shorter && old.at(-1 - end) === letters.at(-1 - end)) end++
  let start = 0
  while (start < shorter - end && old[start] === letters[start]) start++
  const added = letters.slice(start, letters.length - end)
  const room = Math.max(0, most - start - end)
  return [...letters.slice(0, start), ...added.slice(0, room), ...letters.slice(letters.length - end)].join('')
}
