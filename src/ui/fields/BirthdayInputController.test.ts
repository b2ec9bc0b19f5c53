/*
 * Checks how typed dates are judged and which fields get marked, with the clock held still because
 * the latest year and the age limit depend on today.
 */
import { afterAll, beforeAll, expect, it, vi } from 'vitest'
import { BirthdayInputController } from './BirthdayInputController'

// Months count from 0, so this is 10 May 2026: whoever was born on 10 May 2008 is just 18, a day
// later not yet.
beforeAll(() => void vi.useFakeTimers({ now: new Date(2026, 4, 10, 12) }))
afterAll(() => void vi.useRealTimers())

const typed = (year: string, month: string, day: string) => {
  const birthday = new BirthdayInputController()
  birthday.type('year', year)
  birthday.type('month', month)
  birthday.type('day', day)
  return birthday
}

// Single digits are judged only once no field lacks input, hence the invalid month 0.
it.each([
  ['', '', '', 'incomplete', ''],
  ['', '13', '', 'invalid', 'month'],
  ['1899', '', '', 'invalid', 'year'],
  ['2027', '', '', 'invalid', 'year'],
  ['', '04', '31', 'invalid', 'day'],
  ['', '02', '29', 'incomplete', ''],
  ['2004', '02', '29', 'valid', ''],
  ['2003', '02', '29', 'invalid', 'day'],
  ['2000', '0', '5', 'invalid', 'month'],
  ['2008', '5', '10', 'valid', ''],
  ['2008', '5', '11', 'underage', 'year,month,day'],
])('judges %s-%s-%s as %s', (year, month, day, validation, errorFields) => {
  const birthday = typed(year, month, day)
  expect([birthday.validation, birthday.errorFields.join()]).toEqual([validation, errorFields])
})

it('marks what is missing when the user wants to go on, until they type', () => {
  const birthday = typed('200', '1', '')
  expect([birthday.validate(), birthday.errorFields]).toEqual([false, ['year', 'day']])
  // Padding goes through `type`, which also clears the marks.
  birthday.leave('month')
  expect([birthday.texts.month, birthday.errorFields]).toEqual(['01', []])
})
