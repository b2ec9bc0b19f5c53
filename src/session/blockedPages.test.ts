import { expect, test } from 'vitest'
import { network, startApp } from '../../tests/startApp'

test('pages that the service blocks stay blocked while it is away, and open again when it says so', async () => {
  await startApp()
  const { findBlockedPages, isPageBlocked } = await import('.')
  const answering = (blockedPages: unknown[]) => async () =>
    new Response(JSON.stringify({ errCode: 0, data: { blockedPages } }))
  network.send = answering([' chatPage ', '', 7])
  await findBlockedPages()
  expect([isPageBlocked('chatPage'), isPageBlocked('homePage')]).toEqual([true, false])
  network.send = network.isDown
  await findBlockedPages()
  expect(isPageBlocked('chatPage')).toBe(true)
  network.send = answering([])
  await findBlockedPages()
  expect(isPageBlocked('chatPage')).toBe(false)
})
