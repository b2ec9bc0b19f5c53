/*
 * Holds `examine` to over 55% right and under 30% mistaken on every fifth talk.
 */
import { expect, test } from 'vitest'
import { examine } from './practice'

test('most of what new talks tell is remembered, also after a change to the clues', () => {
  const { right, mistaken } = examine(0.2)
  expect(right).toBeGreaterThan(0.55)
  expect(mistaken).toBeLessThan(0.3)
})
