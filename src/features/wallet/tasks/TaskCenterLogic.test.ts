/*
 * Checks that the daily check-in becomes claimable again when the service's day changes, without
 * any action by the user.
 */
import { expect, test } from 'vitest'
import { network, startApp } from '../../../../tests/startApp'

test('the next day begins while the page is open', async () => {
  const { signIn } = await startApp()
  await signIn()
  const { tasks } = await import('../../../wallet')
  const { TaskCenterLogic } = await import('./TaskCenterLogic')
  const page = new AbortController()
  const logic = new TaskCenterLogic({ from: 'store' }, page.signal)
  // The service's midnight is a second away.
  network.clockError = new Date().setHours(24, 0, 0, 0) - Date.now() - 1000
  await tasks().checkIn()
  await logic.refresh()
  // Nothing may be claimable yet, or the poll below would succeed before the day has changed.
  expect(tasks().claimable).toEqual([])
  await expect.poll(() => tasks().claimable, { timeout: 5000 }).toEqual(['check_in'])
  page.abort()
})
