/*
 * Checks that times up to half a day from midnight UTC give the same date, such as 15:00 the day
 * before for Tokyo.
 */
import { expect, test } from 'vitest'
import { birthdayAt, birthdayTime } from './birthday'

test('a birthday is the same day wherever it is read, also if an earlier version has kept it', () => {
  const day = new Date(2000, 1, 28)
  expect(birthdayAt(birthdayTime(day))).toEqual(day)
  // Midnight in Tokyo, and in Los Angeles.
  for (const hours of [9, -8]) expect(birthdayAt(Date.UTC(2000, 1, 28, -hours))).toEqual(day)
})
