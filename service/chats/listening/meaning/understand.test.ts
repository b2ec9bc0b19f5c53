import { expect, test } from 'vitest'
import { understand } from './understand'

const told = [
  'grandma taught me how to make pierogi',
  'my knee has been killing me since the marathon',
  'we met at a bus stop',
]

test.each([
  ['who showed me how to cook?', 0],
  ['which part of me hurts?', 1],
  ['where did we first see each other?', 2],
])('a question finds what answers it, though they share no word: %s', (question, answer) => {
  expect(understand(question).answerAmong(told.map(text => understand(text))).answers[0]?.message).toBe(answer)
})

test('what a message means depends on the one before it', () => {
  const isGrief = (before: string) => understand('last month', before).guesses[0]?.name === 'grief'
  expect([isGrief('my gran died'), isGrief('i got a new job')]).toEqual([true, false])
})

test('odd texts have a meaning, too', () => {
  for (const text of ['', ' ', '😀', 'ы'.repeat(10_000)]) expect(understand(text).guesses).not.toEqual([])
})
