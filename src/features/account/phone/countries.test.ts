/*
 * Checks how typed numbers become international ones, and that the list of countries has no
 * duplicates and can be searched.
 */
import { expect, test } from 'vitest'
import { countries, countryOf, findCountries, internationalNumber } from './countries'

// The leading zero is dropped for GB but kept for IT. A typed + or 00 overrides the country,
// full-width digits are understood, and a number that is too short gives an empty string.
test.each([
  ['GB', '020 7946 0018', '+442079460018'],
  ['IT', '06 698 12345', '+3906698 12345'.replace(' ', '')],
  ['US', '(201) 555-0123', '+12015550123'],
  ['DE', '+1 201 555 0123', '+12015550123'],
  ['DE', '0033 1 23 45 67 89', '+33123456789'],
  ['JP', '０９０-1234-5678', '+819012345678'],
  ['US', '12', ''],
])('in %s, "%s" is %s', (region, typed, number) => {
  expect(internationalNumber(countryOf(region)!, typed)).toBe(number)
})

test('every country is there once, and found by name, code and digits', () => {
  const all = countries()
  expect(new Set(all.map(({ code }) => code)).size).toBe(all.length)
  for (const search of ['Icel', 'is_', '+354'])
    expect(findCountries(all, search).map(({ code }) => code)).toContain('IS')
})
