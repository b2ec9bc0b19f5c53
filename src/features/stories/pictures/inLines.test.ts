/*
 * Checks the line breaking with a width of one per character, so that limits can be counted by
 * hand.
 */
import { expect, test } from 'vitest'
import { inLines } from './inLines'

// At 18, `The Rain Remembers` just fits and leaves `Us` alone. Narrowing moves `Remembers` down,
// and stops below 12, where a third line would be needed.
test.each([
  ['The Rain Remembers Us', 18, ['The Rain', 'Remembers Us']],
  ['Tomorrow', 18, ['Tomorrow']],
  ["It's Late, Mr. Vale", 12, ["It's Late,", 'Mr. Vale']],
  ['雨は私たちを覚えている', 8, ['雨は私たちを', '覚えている']],
  ['Donaudampfschifffahrt', 9, ['Donaudampfschifffahrt']],
])('%s is set in even lines', (title, widest, lines) => {
  expect(inLines(title, widest, text => [...text].length)).toEqual(lines)
})
