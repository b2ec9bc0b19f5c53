/**
 * Shortens what was added to a text, so that the whole has at most `most` letters. What was there before stays, even
 * if it is longer. An emoji can have several letters, and is never cut.
 */
export function whatFits(before: string, after: string, most: number): string {
  if (lettersIn(after) <= most) return after
  const [old, signs] = [signsOf(before), signsOf(after)]
  const shorter = Math.min(old.length, signs.length)
  let end = 0
  while (end < shorter && old.at(-1 - end) === signs.at(-1 - end)) end++
  let start = 0
  while (start < shorter - end && old[start] === signs[start]) start++
  const added = signs.splice(start, signs.length - start - end)
  let room = most - lettersIn(signs.join(''))
  const fitting = added.findIndex(sign => {
    room -= lettersIn(sign)
    return room < 0
  })
  return signs.toSpliced(start, 0, ...added.slice(0, fitting)).join('')
}

const lettersIn = (text: string) => [...text].length
const signsOf = (text: string) => Array.from(new Intl.Segmenter().segment(text), ({ segment }) => segment)
