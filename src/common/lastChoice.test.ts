/*
 * Holds each request open by hand, so that further choices pile up behind it.
 */
import { expect, test } from 'vitest'
import { lastChoice } from './lastChoice'

test('whatever is chosen in quick succession, the service ends up with the last choice', async () => {
  const told: boolean[] = []
  let answer = () => {}
  const choose = lastChoice((isLiked: boolean) => {
    told.push(isLiked)
    return new Promise<string>(resolve => (answer = () => resolve(String(isLiked))))
  })
  const answers = [choose(true)]
  // The first request starts in a microtask. Choosing again before that would replace it, and
  // `true` would not be sent.
  await expect.poll(() => told).toEqual([true])
  answers.push(choose(false), choose(true), choose(false))
  answer()
  await expect.poll(() => told).toEqual([true, false])
  answer()
  expect(await Promise.all(answers)).toEqual(['true', null, null, 'false'])
})
