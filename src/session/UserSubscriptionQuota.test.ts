/*
 * Runs the app against a fake quota service and checks when the quota is requested and which
 * answers count. `asked` counts the requests, and `counts` is what the service currently reports.
 * Both are reset before each test.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { network, startApp } from '../../tests/startApp'

let asked: number
let counts: Record<string, number>

// `counts` is read when a request arrives, so a test can assign new ones for later answers. Other
// paths go to the working fake network.
beforeEach(() => {
  asked = 0
  counts = { textMsgCount: 2, textMsgDuration: 90 }
  network.send = async (path, request) => {
    if (!path.endsWith('/user/quota')) return network.works(path, request)
    asked++
    return Response.json({ errCode: 0, data: { remainingQuota: counts, adsQuota: { adsEarnTextMsgCount: 5.9 } } })
  }
})

/**
 * Finishes one refresh before setting `asked` to 0, so that requests made while starting and
 * signing in don't count.
 */
async function quotaOfUser() {
  const { signIn, userManager } = await startApp()
  await signIn()
  await userManager.quota.refresh()
  asked = 0
  return userManager.quota
}

// Three simultaneous calls share one request. `afterPending` can't settle for the pending second
// one and causes a third. Earned messages lose their fraction: 5.9 becomes 5.
test('who asks at the same time gets the same answer, and who needs a newer one gets that', async () => {
  const quota = await quotaOfUser()
  await Promise.all([quota.refresh(), quota.refresh(), quota.refresh()])
  expect(asked).toBe(1)
  const first = quota.refresh()
  counts = { textMsgCount: 9 }
  expect(await Promise.all([first, quota.refresh({ afterPending: true })])).toEqual([true, true])
  expect(asked).toBe(3)
  expect(quota.remaining.textMsgCount).toBe(9)
  expect(quota.ads.adsEarnTextMsgCount).toBe(5)
})

// The late answer still says 2, so it is discarded and 1 remains. Both `ranOut` calls together add
// a single request, from 2 to 3.
test('an answer that was counted before a message was sent does not bring the message back', async () => {
  const quota = await quotaOfUser()
  const late = quota.refresh()
  quota.consumeTextMessage()
  expect(await late).toBe(false)
  expect(quota.remaining.textMsgCount).toBe(1)
  quota.consumeTextMessage()
  expect(quota.remaining.textMsgCount).toBe(0)
  await expect.poll(() => asked).toBe(2)
  quota.ranOut('message')
  quota.ranOut('message')
  await expect.poll(() => quota.remaining.textMsgCount).toBe(2)
  expect(asked).toBe(3)
})

test('the wait for free messages goes on while the app is closed', async () => {
  const quota = await quotaOfUser()
  expect(quota.remainingSeconds).toBe(90)

  // Only `Date` is faked, as starting the app still needs real timers. With the network down, the
  // values must come from the device: 90 - 60.5 leaves about 29.5 seconds, and the bounds allow
  // for rounding and the time the test itself takes.
  vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + 60_500 })
  network.send = network.isDown
  const restarted = (await startApp()).userManager.quota
  expect(restarted.remaining.textMsgCount).toBe(2)
  expect(restarted.remainingSeconds).toBeGreaterThan(25)
  expect(restarted.remainingSeconds).toBeLessThan(31)
  vi.useRealTimers()
})
