/*
 * Checks the moves found between two orders, and that applying them leads to the new order, with
 * fixed cases and 300 generated ones.
 */
import { expect, test } from 'vitest'
import { moved, movesBetween } from './moves'

const letters = (text: string) => [...text]

test.each([
  ['ABCD', 'ABCD', []],
  ['ABCD', 'DABC', [[null, 'D', 'A']]],
  ['ABCD', 'BCDA', [['D', 'A', null]]],
  [
    'ABCDEF',
    'BACDFE',
    [
      [null, 'B', 'A'],
      ['D', 'F', 'E'],
    ],
  ],
])('%s becomes %s', (before, after, moves) => {
  expect(movesBetween(letters(before), letters(after))).toEqual(moves)
})

test('moves lead to the new order, also if only its beginning was known', () => {
  // The fixed seed gives the same orders in each run, so a failure can be repeated.
  let seed = 7
  const random = (most: number) => {
    seed = (seed * 48_271) % 2_147_483_647
    return seed % most
  }
  for (let round = 0; round < 300; round++) {
    const order = letters('ABCDEFGHIJ')
    const known = order.slice(0, 1 + random(10))
    const after = [...known]
    for (let i = 0; i < random(5); i++) after.splice(random(after.length), 0, ...after.splice(random(after.length), 1))
    expect(moved(order, movesBetween(known, after)).join('')).toBe([...after, ...order.slice(known.length)].join(''))
  }
})

test('whoever was removed in the meantime stays away', () => {
  // X is unknown, so B goes back in front of its other neighbour, C.
  expect(moved(letters('ABC'), [['X', 'B', 'Y', 'C']]).join('')).toBe('ABC')
  // Neither neighbour is known, so A goes to the end.
  expect(moved(letters('ABC'), [['X', 'A', 'Y']]).join('')).toBe('BCA')
})
