/*
 * Checks the badge against a mocked count of memories: it appears for unseen ones and stays away
 * after some of the seen ones are deleted.
 */
import '@vitest/web-worker'
import { expect, test, vi } from 'vitest'
import { startApp } from '../../../../tests/startApp'

test('what the character has learned since is news, but not what is left after the user has deleted some', async () => {
  await (await startApp()).signIn()
  const { UserModel } = await import('../../../models')
  const { memory } = await import('../../../memory')
  const { Chat } = await import('../Chat')
  const { MemoryBadge } = await import('./MemoryBadge')
  const count = vi.spyOn(memory(), 'count').mockResolvedValue(5)
  const open = () => new MemoryBadge(new Chat(UserModel.make({ userId: 'isaura' }), '', new AbortController().signal))
  const badge = open()
  await expect.poll(() => badge.isShown).toBe(true)

  count.mockResolvedValue(8)
  await MemoryBadge.see('isaura')
  // Takes both stored counts from 8 to 5. Lowering the read count alone would leave 5 < 8 and show
  // the badge.
  MemoryBadge.forget('isaura', 3)
  expect(open().isShown).toBe(false)
})
