/*
 * Plays through a call whose end can't reach the service, then starts the app again and expects
 * the noted call to be finished exactly once.
 */
import '@vitest/web-worker'
import { expect, test } from 'vitest'
import { network, startApp } from '../../tests/startApp'

test('a call that could not be settled is settled after a restart', async () => {
  const { signIn } = await startApp()
  await signIn()
  const { currentAccount } = await import('../common/account')
  const { noteCall, settleCall } = await import('./settleCall')
  const call = { id: 'call', chatId: 'isaura' }
  noteCall(call)
  // Without a result `settleCall` returns null and leaves the note from `noteCall` in storage,
  // where `settleLastCall` finds it after the restart.
  network.send = network.isDown
  expect(await settleCall(call, currentAccount())).toBe(null)

  await startApp()
  const settled: string[] = []
  network.send = async (path, request) => {
    if (path.includes('/finish')) settled.push(JSON.parse(String(request.body)).orderId)
    return network.works(path, request)
  }
  const { settleLastCall } = await import('.')
  await settleLastCall()
  expect(settled).toEqual(['call'])
})
