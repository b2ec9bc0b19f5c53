/*
 * Checks that `busy` takes its work off the count again and that `toast` holds messages back
 * during `waitFor`.
 */
import { expect, it } from 'vitest'
import { navigation } from '../../navigation'
import { busy, toast } from './Overlays'

it('lets go of the screen whatever becomes of the work', async () => {
  const refuse = () => Promise.reject(new Error('refused'))
  const fail = () => {
    throw new Error('broken')
  }
  // `fail` throws before there is a promise, but inside the async `busy` that becomes a rejection
  // too.
  const outcomes = await Promise.allSettled([busy(Promise.resolve('done')), busy(refuse), busy(fail)])
  expect(outcomes.map(outcome => outcome.status)).toEqual(['fulfilled', 'rejected', 'rejected'])
  expect(navigation.works).toBe(0)
})

it('shows a message after what it may not cover', async () => {
  toast.success('Level 3')
  const isQuiet = toast.waitFor(Promise.resolve())
  expect(toast.message).toBeNull()
  await isQuiet
  expect(toast.message?.text).toBe('Level 3')

  // 'Level 3' is on display here, so it becomes the waiting message until the error takes its
  // place.
  const isQuietAgain = toast.waitFor(Promise.resolve())
  toast.error('Not saved')
  expect(toast.message).toBeNull()
  await isQuietAgain
  expect(toast.message?.text).toBe('Not saved')
  toast.hide()
})
