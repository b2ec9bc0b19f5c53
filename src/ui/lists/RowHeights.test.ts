/*
 * Checks which rows `near` picks in either scrolling direction, with unknown heights filled in.
 */
import { expect, test, vi } from 'vitest'
import { RowHeights } from './RowHeights'

test('more rows are ready where the list is going, also when it was hidden', () => {
  vi.stubGlobal('ResizeObserver', class {})
  // The 0 counts as unknown and becomes the average, (300 + 100) / 2 = 200.
  const rows = new RowHeights([300, 0, 100])
  // A list without a height has rows of 100.
  expect(new RowHeights([0]).near(1000, 500)).toEqual([8, 21])
  expect(rows.near(0, 500)).toEqual([0, 6])
  expect(rows.near(1000, 500)).toEqual([4, 11])
  expect(rows.near(900, 500)).toEqual([1, 8])
  expect(rows.sum(0, 3)).toBe(600)
})
