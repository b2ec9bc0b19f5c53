/*
 * Filters good and bad addresses together, so one comparison catches both a good one refused and a
 * bad one accepted.
 */
import { expect, test } from 'vitest'
import { isEmail } from './isEmail'

test('addresses that can receive mail', () => {
  const good = ['ada@example.com', 'a.b+c@mail.example.org', '"a b"@example.com', 'ada@[127.0.0.1]']
  const bad = [
    '',
    'ada',
    'ada@example',
    'a da@example.com',
    ' ada@example.com',
    'ada@example.com ',
    'ada@example.c',
    'a\u001bda@example.com',
  ]
  expect([...good, ...bad].filter(isEmail)).toEqual(good)
})
