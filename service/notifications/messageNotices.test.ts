/*
 * Drives the service through a `TestApp`, as a device would, and compares what ends up in
 * `service.pushed`. Notices leave in the background once messages have settled, so the tests poll
 * for those they expect. Every call of `ada` makes a service of its own, which keeps the pushes of
 * different apps apart. The last two tests need no app: they check which addresses are accepted,
 * and the derived key.
 */
import { expect, test, vi } from 'vitest'
import webPush from 'web-push'
import { TestApp, TestService } from '../TestApp'
import { isSubscription, pushKeys } from './pushKeys'

const subscription = (endpoint = 'https://updates.push.services.mozilla.com/wpush/v2/one') =>
  JSON.stringify({ endpoint, keys: { p256dh: 'p', auth: 'a' } })

/** Ada, whose app is closed unless the test asks for news. */
async function ada(guest = 'ada') {
  const app = new TestApp(new TestService())
  await app.signIn(guest)
  // Comes after signing in, as the address belongs to the session. Telling starts from the user's
  // last message at this moment.
  const { errCode } = await app.post('/auth/saveFcmToken', { fcmToken: subscription() })
  expect(errCode).toBe(0)
  return app
}

test('a closed app is told once what a character has written', async () => {
  const app = await ada()
  await (await app.say('isaura', 'Good morning')).text()
  await expect.poll(() => app.service.pushed).toHaveLength(1)
  const about = { type: 'imSendMsg', userId: app.userId, botId: 'isaura', clientMsgId: 'reply 1', title: 'Isaura Venn' }
  expect(app.service.pushed[0]).toMatchObject({ ...about, text: expect.stringMatching(/\w/) })

  // Another change of the same messages is no news.
  await app.messages('/msg/display', { clientMsgIdList: [] })
  // Telling the first reply moved `toldUntil` past it, so only Ember's is left to tell.
  await (await app.say('ember', 'And you?', 'b')).text()
  await expect.poll(() => app.service.pushed).toHaveLength(2)
  expect(app.service.pushed[1]).toMatchObject({ botId: 'ember' })
})

test('if the disk is full, only notices are missing, and later ones come', async () => {
  const app = await ada()
  const { storage } = app.service
  // Bound, because `storage.run` is replaced below and the original still needs its `this`.
  const run = storage.run.bind(storage)
  const log = vi.spyOn(console, 'error').mockImplementation(() => {})
  // The update fails before the push, so `toldUntil` stays where it was and Isaura's reply may
  // still be told along with Ember's. That is why the last check doesn't ask for exactly one.
  storage.run = (sql, ...values) => {
    if (sql.startsWith('update pushAddress')) throw new Error('The disk is full')
    return run(sql, ...values)
  }
  await (await app.say('isaura', 'Good morning')).text()
  // The logged error shows that the background work has failed. Restoring `run` earlier could let
  // it succeed.
  await expect.poll(() => log.mock.calls.length).toBeGreaterThan(0)
  log.mockRestore()
  storage.run = run
  await (await app.say('ember', 'And you?', 'b')).text()
  await expect.poll(() => app.service.pushed.length).toBeGreaterThan(0)
})

test('nothing is sent to an open app, to one that was signed out, or to whom notices are unwelcome', async () => {
  const open = await ada()
  // Whatever waits for the messages to settle gives the app the time to ask.
  open.service.pause = async () => void (await open.messages('/msg/get_max_seq'))
  await (await open.say('isaura', 'Good morning')).text()
  const out = await ada()
  await out.post('/auth/removeFcmToken')
  // The same user, but the new session has no address.
  await out.signIn('ada')
  await (await out.say('isaura', 'Good morning')).text()
  const quiet = await ada()
  await quiet.post('/auth/saveFcmToken', { fcmToken: '' })
  await (await quiet.say('isaura', 'Good morning')).text()
  // Absence can't be polled for, so this gives a wrong notice time to arrive.
  await new Promise(resolve => setTimeout(resolve, 50))
  expect([open, out, quiet].map(app => app.service.pushed)).toEqual([[], [], []])
})

test('a closed app is told of gems that somebody has sent, once, in its language, whatever else happens', async () => {
  const app = await ada()
  const { service, userId } = app
  const kit = new TestApp(service)
  await kit.signIn('kit')
  await kit.post('/user/updateProfile', { name: 'Kit' })
  service.storage.run("insert into gemBooking values (?, 'gift', 500, 'gift', 0, '')", kit.userId)
  const reward = (operationID: string, gems: number) =>
    kit.post('/user/reward', { operationID, toUserId: userId, gems })
  // The same `operationID` twice is one gift, and must be told once.
  for (let i = 0; i < 2; i++) await reward('a', 10)
  await expect.poll(() => service.pushed).toHaveLength(1)
  // A follow isn't urgent. It must not push the older reward again, which is still the newest
  // urgent notice.
  await kit.post('/follow', { operationId: 'b', creatorId: userId })
  await app.post('/auth/setLanguage', { appLanguage: 'de' })
  await reward('c', 20)
  await expect.poll(() => service.pushed.length).toBeGreaterThan(1)
  const about = { userId, type: 'notification' }
  expect(service.pushed).toMatchObject([
    { ...about, title: expect.stringMatching(/^\d+ Gems added$/) },
    { ...about, title: expect.stringMatching(/^\d+ Edelsteine hinzugefügt$/) },
  ])
  expect(new Set(service.pushed.map(notice => JSON.stringify(notice))).size).toBe(2)
})

test('only services that bring notices are written to', () => {
  const endpoints = {
    'https://fcm.googleapis.com/fcm/send/x': true,
    'http://fcm.googleapis.com/fcm/send/x': false,
    'https://localhost/x': false,
    'https://fcm.googleapis.com.example.org/x': false,
    'https://fcm.googleapis.com:8443/x': false,
  }
  // The address is compared too, so that a failure shows which one it was.
  for (const [endpoint, isGood] of Object.entries(endpoints))
    expect([endpoint, isSubscription(subscription(endpoint))]).toEqual([endpoint, isGood])
})

test('the public key follows from the private one', () => {
  const { publicKey, privateKey } = webPush.generateVAPIDKeys()
  expect(pushKeys(privateKey, 'mailto:ada@example.org').publicKey).toBe(publicKey)
})
