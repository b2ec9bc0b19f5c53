/*
 * Checks which reminder appears for users of three ages, by setting the creation time back and
 * letting the quiet time pass.
 */
import { expect, test, vi } from 'vitest'
import { startApp } from '../../../tests/startApp'

const hour = 60 * 60_000

// Half an hour is below the first reminder, so the index is -1 and nothing is said. Two hours give
// index 0, the mild words; six days give index 3, the first urgent one.
test.each([
  ['half an hour after they came', hour / 2, /^$/],
  ['two hours', 2 * hour, /^You've got gems waiting/],
  ['six days', 6 * 24 * hour, /before it's too late/],
])('what somebody who has done nothing hears on the main pages, %s', async (_, age, text) => {
  const { signIn, userManager } = await startApp()
  await signIn()
  const { currentAccount } = await import('../../common/account')
  const { changeRootPage } = await import('../../navigation')
  const { toast } = await import('../../ui')
  const { inviteToClaim, tasks } = await import('..')
  userManager.updateUser({ createTime: Date.now() - age })
  changeRootPage('tab')
  // Only `setTimeout` is faked, so `Date.now` still agrees with the creation time set above.
  vi.useFakeTimers({ toFake: ['setTimeout'] })
  inviteToClaim(currentAccount())
  await vi.advanceTimersByTimeAsync(5000)
  vi.useRealTimers()
  // Loads queue up, so this one ends after the invitation's own.
  await tasks().load()
  await new Promise(resolve => setTimeout(resolve, 50))
  await expect.poll(() => toast.message?.text ?? '').toMatch(text)
  toast.hide()
})
