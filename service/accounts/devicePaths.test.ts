/*
 * Plays a browser sign-in from all sides at once: a signed-in phone, a browser without a session
 * and a stranger with an account of their own, as separate apps on one service. The browser begins
 * and gets uuid, qrCode and key, the phone confirms with uuid and qrCode, and the browser collects
 * its session with uuid and key. Time passes by moving service.now, except where a real timer has
 * to run out.
 */
import { expect, test, vi } from 'vitest'
import { TestApp, TestService } from '../TestApp'

const minutes = 60_000

/**
 * The browser is the one app that doesn't sign in here. begin is handed out as a function, so a
 * test without a code, such as the one with tokens, doesn't start one.
 */
async function arrange() {
  const service = new TestService()
  const [phone, browser, stranger] = [new TestApp(service), new TestApp(service), new TestApp(service)]
  await phone.signIn('ada')
  await stranger.signIn('eve')
  const begin = async () => (await browser.post('/auth/web/begin', { deviceModel: 'X11; Linux' })).data
  return { service, phone, browser, stranger, begin }
}

test('a phone signs a browser in, once, and nobody who only sees the code', async () => {
  const { phone, browser, stranger, begin } = await arrange()
  const { uuid, qrCode, key } = await begin()
  // What a camera can read from the screen. The key stays out, because collecting asks for it.
  const seen = { uuid, qrCode }
  expect((await phone.post('/auth/web/find', seen)).data.device).toBe('X11; Linux')
  expect((await phone.post('/auth/web/find', { uuid, qrCode: 'guessed' })).errCode).not.toBe(0)
  // Not awaited, since the answer comes only once the phone has confirmed; awaiting it here would
  // keep the next line from ever running.
  const waiting = browser.post('/auth/web/collect', { uuid, key })
  expect((await phone.post('/auth/web', seen)).errCode).toBe(0)
  expect((await stranger.post('/auth/web/collect', { uuid, key: qrCode })).data).toBeFalsy()
  expect((await waiting).data.user.userId).toBe(phone.userId)
  expect((await browser.post('/user/me')).data.user.userId).toBe(phone.userId)
  expect((await stranger.post('/auth/web', seen)).errCode).not.toBe(0)
})

test('a browser that has lost the answer gets it again, until the phone signs it out', async () => {
  const { phone, browser, begin } = await arrange()
  const { uuid, qrCode, key } = await begin()
  const collect = () => browser.post('/auth/web/collect', { uuid, key })
  // Its answer is thrown away below, as if the connection had broken, and the same uuid and key
  // must then bring the session again.
  const lost = collect()
  expect((await phone.post('/auth/web', { uuid, qrCode })).errCode).toBe(0)
  await lost
  expect((await collect()).data.user.userId).toBe(phone.userId)
  const { devices } = (await phone.post('/auth/devices')).data
  expect(devices).toHaveLength(2)
  // Two devices are listed, and the one that isn't current for the phone is the browser.
  await phone.post(
    '/auth/devices/end',
    devices.find((device: { isCurrent: boolean }) => !device.isCurrent),
  )
  expect((await collect()).errCode).not.toBe(0)
})

test('a phone learns that the browser is no longer there, and nobody is signed in later', async () => {
  // setImmediate stays real, because the loop below needs it to let the request get on.
  vi.useFakeTimers({ toFake: ['setTimeout'] })
  const { phone, browser, begin } = await arrange()
  const { uuid, qrCode, key } = await begin()
  const confirmed = phone.post('/auth/web', { uuid, qrCode })
  // The confirming request sets its timer some steps later. Advancing the clock before that would
  // move nothing, and the request would hang.
  while (vi.getTimerCount() === 0) await new Promise(setImmediate)
  vi.advanceTimersByTime(10_000)
  expect((await confirmed).errCode).not.toBe(0)
  expect((await browser.post('/auth/web/collect', { uuid, key })).errCode).not.toBe(0)
  vi.useRealTimers()
})

test('a token from the phone signs in whoever uses it first, and for five minutes at most', async () => {
  const { service, phone, browser, stranger } = await arrange()
  // A token is uuid and key joined by a dot, and is collected like a code that is already
  // confirmed. A refused one has no userId, hence undefined.
  const use = async (app: TestApp, token: string) => {
    const [uuid, key] = token.split('.')
    return (await app.post('/auth/web/collect', { uuid, key })).data?.user.userId
  }
  const token = async () => (await phone.post('/auth/getWebAuthToken')).data.token as string
  const first = await token()
  expect(await use(browser, first)).toBe(phone.userId)
  expect(await use(stranger, first)).toBeUndefined()
  const second = await token()
  // The limit itself is already too late: at exactly five minutes the token fails.
  service.now += 5 * minutes
  expect(await use(browser, second)).toBeUndefined()
})

test('a code for a browser ends after five minutes', async () => {
  const { service, phone, begin } = await arrange()
  const { uuid, qrCode } = await begin()
  service.now += 5 * minutes
  expect((await phone.post('/auth/web', { uuid, qrCode })).errCode).not.toBe(0)
})

test('a user sees where they are signed in, and can end it there, but not for others', async () => {
  const { service, phone, stranger } = await arrange()
  const tablet = new TestApp(service)
  // A minute apart, so that the order is certain: the tablet, signed in later, comes first.
  service.now += minutes
  await tablet.signIn('ada')
  const devices = async () => (await phone.post('/auth/devices')).data.devices
  expect(await devices()).toMatchObject([{ isCurrent: false }, { isCurrent: true }])
  const [{ deviceId }] = await devices()
  await stranger.post('/auth/devices/end', { deviceId })
  expect((await tablet.post('/user/me')).errCode).toBe(0)
  const { state } = (await tablet.messages('/msg/get_max_seq')).data
  // A pause that never ends: the waiting request can't return because its time is up, only because
  // ending the device wakes it.
  const longAgo = new Promise(() => {})
  service.pause = () => longAgo as Promise<void>
  // Sends back the state it has just read, so there is nothing new to answer with and the request
  // waits.
  const news = tablet.messages('/msg/get_max_seq', { seen: state })
  await phone.post('/auth/devices/end', { deviceId })
  // It needn't wait for news any longer.
  await news
  expect((await tablet.post('/user/me')).errCode).toBe(21415)
  expect(await devices()).toMatchObject([{ isCurrent: true }])
})
