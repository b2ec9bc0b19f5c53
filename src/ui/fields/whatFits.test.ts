/*
 * Pins down what `whatFits` keeps of an edit when five letters are the most allowed.
 */
import { expect, it } from 'vitest'
import { whatFits } from './whatFits'

// The family emoji counts as five, three people and two joiners, so with the one already there it
// makes six and is dropped whole.
it.each([
  ['typed at the beginning of a full text', 'abcde', 'Xabcde', 'abcde'],
  ['typed in its middle', 'aabbc', 'aabbbc', 'aabbc'],
  ['pasted where there is room for some of it', 'abc', 'aXYZbc', 'aXYbc'],
  ['pasted into an empty field', '', '👍👍👍👍👍👍', '👍👍👍👍👍'],
  ['an emoji of several letters for which there is no room', '👧', '👧👨‍👩‍👧', '👧'],
  ['deleted from a text that is too long', 'abcdefgh', 'abdefgh', 'abdefgh'],
])('a field keeps what it holds when something is %s', (_, before, after, kept) => {
  expect(whatFits(before, after, 5)).toBe(kept)
})
