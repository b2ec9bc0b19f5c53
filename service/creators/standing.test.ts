/*
 * Checks how a score turns into a level over time: how it fades at the end of a month in New York,
 * how long a level is protected, and how it can be kept.
 */
import { expect, test } from 'vitest'
import { standing } from './standing'

const may = Date.UTC(2026, 4, 20)
/** Midnight in New York. */
const june = Date.UTC(2026, 5, 1, 4)
const july = Date.UTC(2026, 6, 1, 4)

// 510 fades to 484, as 0.95 times 510 is 484.5 and is rounded down. That is below the 500 for
// level 4, which therefore waits until July. Then 484 fades to 459, and the level falls to 3. A
// score of 3000 would reach level 7, but is held at 6.
test.each([
  ['nothing', [], may, { score: 0, level: 0, protectedUntil: 0 }],
  ['a score below level 4 stays as it is', [300], july, { score: 300, level: 3, protectedUntil: 0 }],
  ['just before the month ends', [510], june - 1, { score: 510, level: 4, protectedUntil: 0 }],
  ['a high score fades, and the level waits', [510], june, { score: 484, level: 4, protectedUntil: july }],
  ['after a month of waiting, it follows', [510], july, { score: 459, level: 3, protectedUntil: 0 }],
  ['more than six takes a story', [3000], may, { score: 3000, level: 6, protectedUntil: 0 }],
] as const)('%s', (_, scores, now, expected) => {
  const earned = scores.map(score => ({ score, time: may }))
  expect(standing(earned, now, 6)).toMatchObject(expected)
})

// 484 and 30 make 514, which is enough for level 4 again and ends the protection.
test('whoever wins the score back keeps the level', () => {
  const earned = [
    { score: 510, time: may },
    { score: 30, time: june + 1 },
  ]
  const { score, level, protectedUntil, carried } = standing(earned, june + 1)
  expect({ score, level, protectedUntil }).toEqual({ score: 514, level: 4, protectedUntil: 0 })
  expect(carried).toEqual([{ score: 484, time: june }])
})
