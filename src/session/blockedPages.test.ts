/*
 * Replaces `network.send` to check which pages count as blocked after good, failed and interrupted
 * requests, and when a tester's switch overrides the list.
 */
import { expect, test, vi } from 'vitest'
import { network, startApp } from '../../tests/startApp'

test('pages that the service blocks stay blocked while it is away, and open again when it says so', async () => {
  await startApp()
  const { findBlockedPages, isPageBlocked } = await import('.')
  const answering = (blockedPages: unknown[]) => async () =>
    new Response(JSON.stringify({ errCode: 0, data: { blockedPages } }))
  // Names are trimmed and empty ones dropped before they are stored. The 7 must not get that far
  // as a number, since `trim` would throw on it.
  network.send = answering([' chatPage ', '', 7])
  await findBlockedPages()
  expect([isPageBlocked('chatPage'), isPageBlocked('homePage')]).toEqual([true, false])
  // Without a `result` nothing is stored. The empty list further down is an answer, so it replaces
  // the old one.
  network.send = network.isDown
  await findBlockedPages()
  expect(isPageBlocked('chatPage')).toBe(true)
  network.send = answering([])
  await findBlockedPages()
  expect(isPageBlocked('chatPage')).toBe(false)
})

test('whoever signs in before the answer is there still gets it', async () => {
  const { signIn } = await startApp()
  const { findBlockedPages, isPageBlocked } = await import('.')
  let asked = 0
  network.send = async (path, request) => {
    if (!path.endsWith('/user/blockedPages')) return network.works(path, request)
    // Only the first request hangs, until signing in aborts it. The rejection makes
    // `findBlockedPages` ask again.
    if (asked++ === 0) return new Promise((_, reject) => request.signal!.addEventListener('abort', reject))
    return new Response(JSON.stringify({ errCode: 0, data: { blockedPages: ['chatPage'] } }))
  }
  void findBlockedPages()
  await signIn()
  await expect.poll(() => isPageBlocked('chatPage')).toBe(true)
})

test('what a tester has switched counts only in the app for testers', async () => {
  const isBlocked = async () => {
    const { boxes } = await startApp()
    await boxes.settings.put('BLOCKED_PAGES', ['chatPage'])
    // Both runs store the same list and switch, so only the flavor can make their answers differ.
    await boxes.settings.put('DEBUG_DISABLE_PAGE_BLOCK', true)
    return (await import('.')).isPageBlocked('chatPage')
  }
  expect(await isBlocked()).toBe(true)
  vi.stubEnv('VITE_FLAVOR', 'test')
  expect(await isBlocked()).toBe(false)
})
