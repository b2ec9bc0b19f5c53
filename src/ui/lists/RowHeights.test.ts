import { expect, test, vi } from 'vitest'
import { RowHeights } from './RowHeights'

test('more rows are ready where the list is going, also when it was hidden', () => {
  vi.stubGlobal('ResizeObserver', class {})
  const rows = new RowHeights([300, 0, 100])
  // A list without a height has rows of 100.
  expect(new RowHeights([0]).near(1000, 500)).toEqual([8, 21])
  expect(rows.near(0, 500)).toEqual([0, 9])
  expect(rows.near(1000, 500)).toEqual([6, 19])
  expect(rows.near(900, 500)).toEqual([1, 14])
  expect(rows.sum(0, 3)).toBe(500)
})
