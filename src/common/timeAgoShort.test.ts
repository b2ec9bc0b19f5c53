/*
 * Checks that ages are truncated to a single unit and that a future time reads as zero.
 */
import { expect, test } from 'vitest'
import { timeAgoShort } from './timeAgoShort'

const [minute, hour, day] = [60, 3600, 86_400]

test.each([
  [-5, '0s'],
  [30, '30s'],
  [59.9 * minute, '59m'],
  [23.9 * hour, '23h'],
  [364.9 * day, '364d'],
  [730 * day, '2y'],
])('%d seconds are %s', (seconds, expected) => {
  const now = Date.now()
  // The outer factor turns milliseconds into microseconds.
  expect(timeAgoShort((now - seconds * 1000) * 1000, now)).toBe(expected)
})
