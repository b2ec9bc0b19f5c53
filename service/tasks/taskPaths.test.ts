import { expect, test } from 'vitest'
import { TestApp, TestService } from '../TestApp'

const day = 24 * 60 * 60_000
const more = { GEMS: '0', MESSAGES: '2' }

async function signedIn() {
  const service = new TestService(undefined, more)
  const app = new TestApp(service)
  await app.signIn()
  const gems = async () => (await app.post('/user/me')).data.user.gems
  /** Ends the service in the middle of its work, and starts it with what it had stored. */
  const restart = () => {
    const { now } = app.service
    Object.assign(app, { service: Object.assign(new TestService(service.storage, more), { now }) })
  }
  const task = async (id: string) => {
    const { dailyTasks, newbieTasks } = (await app.post('/task/list')).data
    return [...dailyTasks, ...newbieTasks].find(({ taskId }) => taskId === id)
  }
  return { app, gems, restart, task }
}

test('whatever is claimed twice at once, and again after a restart, is booked once', async () => {
  const { app, gems, restart, task } = await signedIn()
  const claims: [path: string, body: object, gems: number][] = [
    ['/task/check-in', {}, 5],
    ['/task/claim', { taskId: 'daily_meet' }, 5],
    ['/user/gems/ad/claim', { eventId: 'one' }, 5],
  ]
  expect((await app.post('/task/claim', { taskId: 'daily_meet' })).errCode).toBe(400)
  await (await app.say('isaura', 'Hi')).text()
  expect(await task('daily_meet')).toMatchObject({ status: 1, claimableCount: 1 })
  let balance = 0
  for (const [path, body, earned] of claims) {
    await Promise.all([app.post(path, body), app.post(path, body)])
    restart()
    const again = await app.post(path, body)
    balance += earned
    expect([again.errCode, again.data.gems ?? again.data.balance, await gems()]).toEqual([
      0,
      path.endsWith('/ad/claim') ? balance : 5,
      balance,
    ])
  }
  expect(await task('daily_meet')).toMatchObject({ status: 2 })
})

test('days in a row give more, and a missed one begins anew', async () => {
  const { app, gems } = await signedIn()
  const earned: number[] = []
  for (const wait of [0, 1, 1, 1, 1, 1, 1, 1, 2]) {
    app.service.now += wait * day
    earned.push((await app.post('/task/check-in')).data.gems)
  }
  expect(earned).toEqual([5, 5, 10, 10, 15, 15, 30, 5, 5])
  expect(await gems()).toBe(100)
  expect((await app.post('/task/list')).data.checkIn).toMatchObject({ streak: 1, todayClaimed: true })
})

test('whoever was met before is not new', async () => {
  const { app, task } = await signedIn()
  await (await app.say('isaura', 'Hi')).text()
  expect([(await task('daily_chat')).progress, (await task('daily_meet')).status]).toEqual([1, 1])
  app.service.now += day
  await (await app.say('isaura', 'Hi', 'b')).text()
  expect([(await task('daily_chat')).progress, (await task('daily_meet')).status]).toEqual([1, 0])
})

test('notices give gems a few times a day', async () => {
  const { app, gems } = await signedIn()
  const codes: number[] = []
  for (const eventId of 'abcdef') codes.push((await app.post('/user/gems/ad/claim', { eventId })).errCode)
  expect([codes, await gems()]).toEqual([[0, 0, 0, 0, 0, 429], 25])
  expect((await app.post('/user/quota')).data.adsQuota.gemsAdsRemainCount).toBe(0)
  app.service.now += day
  expect((await app.post('/user/gems/ad/claim', { eventId: 'g' })).errCode).toBe(0)
})

test('what was done while the clock was far ahead stays on that day', async () => {
  const { app, task } = await signedIn()
  const { now } = app.service
  const left = async () => (await app.post('/user/quota')).data
  app.service.now += 400 * day
  await (await app.say('isaura', 'Hi')).text()
  for (const eventId of 'abcde') await app.post('/user/gems/ad/claim', { eventId })
  expect(await left()).toMatchObject({ adsQuota: { gemsAdsRemainCount: 0 }, remainingQuota: { textMsgCount: 1 } })
  app.service.now = now
  expect(await left()).toMatchObject({ adsQuota: { gemsAdsRemainCount: 5 }, remainingQuota: { textMsgCount: 2 } })
  expect((await task('daily_chat')).progress).toBe(0)
})
