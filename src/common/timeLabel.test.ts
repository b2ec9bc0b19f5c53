/*
 * Checks that labels depend on calendar days, not on elapsed hours.
 */
import { expect, test } from 'vitest'
import { timeLabel } from './timeLabel'

/**
 * Half past midnight on a Thursday in March: 23:59 is 31 minutes ago, yet already yesterday.
 */
const now = new Date(2026, 2, 12, 0, 30).getTime()

test.each([
  [new Date(2026, 2, 12, 0, 5), '00:05'],
  [new Date(2026, 2, 11, 23, 59), 'Wed 23:59'],
  [new Date(2026, 2, 5, 12, 0), 'Thu 12:00'],
  [new Date(2026, 2, 4, 12, 0), '03/04/26, 12:00'],
])('%s', (time, label) => expect(timeLabel(time.getTime(), 'en', now)).toBe(label))
