import { cpSync, mkdtempSync, writeFileSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { expect, test } from 'vitest'
import { SqliteStorage } from '../index'
import { TestApp, TestService } from '../TestApp'

const minutes = 60_000

test('a guest comes back to the same account, another guest does not', async () => {
  const service = new TestService()
  const [first, again, other] = [new TestApp(service), new TestApp(service), new TestApp(service)]
  expect((await first.signIn('a')).data.isRegister).toBe(true)
  expect((await again.signIn('a')).data.isRegister).toBe(false)
  await other.signIn('b')
  expect(again.userId).toBe(first.userId)
  expect(other.userId).not.toBe(first.userId)
  expect((await first.post('/user/login', { userId: first.userId })).data.user.userId).toBe(first.userId)
})

test('a session opens only the account that it belongs to, until it ends', async () => {
  const service = new TestService()
  const [owner, stranger] = [new TestApp(service), new TestApp(service)]
  await owner.signIn('a')
  await stranger.signIn('b')
  const sessionUnknown = { errCode: 21402 }
  expect(await stranger.post('/user/login', { userId: owner.userId })).toMatchObject(sessionUnknown)
  expect((await stranger.post('/user/me', { userId: owner.userId })).data.user.userId).toBe(stranger.userId)
  expect(await new TestApp(service).post('/user/me')).toMatchObject(sessionUnknown)

  const elsewhere = new TestApp(service)
  await elsewhere.signIn('a')
  await owner.post('/auth/removeFcmToken')
  expect(await owner.post('/user/me')).toMatchObject(sessionUnknown)
  expect(await owner.messages('/msg/get_max_seq')).toMatchObject(sessionUnknown)
  expect(await elsewhere.messages('/msg/get_max_seq')).toMatchObject({ errCode: 0 })
})

test.each([
  ['a wrong signature', { 'x-signature': 'f'.repeat(32) }, 401],
  ['none', { 'x-signature': '' }, 401],
  ['another time than the one signed', { 'x-timestamp': '1' }, 401],
])('a request with %s is refused', async (_, headers, errCode) => {
  expect(await new TestApp(new TestService()).post('/auth/verify', { appKey: 'a' }, headers)).toMatchObject({ errCode })
})

test('an old request cannot be sent again', async () => {
  const service = new TestService()
  const app = new TestApp(service)
  const late = app.post('/auth/verify', { appKey: 'a' })
  service.now += 11 * minutes
  expect(await late).toMatchObject({ errCode: 402 })
})

test('an e-mail address opens with its code alone, once', async () => {
  const service = new TestService()
  const app = new TestApp(service)
  const email = 'Someone@example.org'
  await app.post('/common/emailCode', { email })
  const [code = ''] = service.codes
  expect(await app.signIn(email, '000000')).toMatchObject({ errCode: 403 })
  expect(await app.signIn('other@example.org', code)).toMatchObject({ errCode: 403 })
  expect(await app.signIn(email.toLowerCase(), code)).toMatchObject({ errCode: 0 })
  expect(await app.signIn(email, code)).toMatchObject({ errCode: 403 })
})

test('a code ends after ten minutes or five wrong tries', async () => {
  const service = new TestService()
  const app = new TestApp(service)
  const email = 'a@example.org'
  await app.post('/common/emailCode', { email })
  service.now += 10 * minutes
  expect(await app.signIn(email, service.codes[0])).toMatchObject({ errCode: 403 })

  await app.post('/common/emailCode', { email })
  for (let i = 0; i < 5; i++) await app.signIn(email, '000000')
  expect(await app.signIn(email, service.codes[1])).toMatchObject({ errCode: 403 })
})

test('whoever asks for the codes of others neither guesses them nor locks the owner out', async () => {
  const service = new TestService()
  const [owner, stranger] = [new TestApp(service), new TestApp(service)]
  const email = 'a@example.org'
  await owner.post('/common/emailCode', { email })
  for (let i = 0; i < 50; i++) {
    service.now += 10_000
    expect(await stranger.post('/common/emailCode', { email })).toMatchObject({ errCode: 0 })
  }
  expect(service.codes.length).toBeLessThan(20)
  expect(await owner.signIn(email, service.codes[0])).toMatchObject({ errCode: 0 })

  let guesses = 0
  while ((await stranger.post('/common/emailCode', { email })).errCode === 0) {
    const { errMsg } = await stranger.signIn(email, '000000')
    if (errMsg === 'This code is wrong.') guesses++
  }
  expect(guesses).toBe(20)
  service.now += 24 * 60 * minutes
  expect(await owner.post('/common/emailCode', { email })).toMatchObject({ errCode: 0 })
})

test('an address cannot control the terminal in which its code appears', async () => {
  const email = 'a\u001b[2J@example.org'
  expect(await new TestApp(new TestService()).post('/common/emailCode', { email })).toMatchObject({ errCode: 400 })
})

test('an address is connected to one account, and the last way in stays', async () => {
  const service = new TestService()
  const [first, second] = [new TestApp(service), new TestApp(service)]
  await first.signIn('a')
  await second.signIn('b')
  const connect = async (app: TestApp) => {
    await app.post('/common/emailCode', { email: 'a@example.org', source: 1 })
    return app.post('/user/bind/account', { authChannel: 5, appKey: 'a@example.org', code: service.codes.at(-1) })
  }
  expect((await connect(first)).data.bindChannels).toEqual([0, 5])
  expect(await connect(second)).toMatchObject({ errCode: 2016 })
  expect((await first.post('/user/unbind/account', { unBindChannel: 5 })).data.bindChannels).toEqual([0])
  expect(await first.post('/user/unbind/account', { unBindChannel: 0 })).not.toMatchObject({ errCode: 0 })
})

test('a deleted account leaves nothing behind', async () => {
  const service = new TestService()
  const app = new TestApp(service)
  await app.signIn('a')
  await app.post('/user/feedback', { content: 'Goodbye', source: 'bot_feedback' })
  const { userId } = app
  await app.post('/track/event', { events: [{ event_type: 'ChatPageShow', data: { user_id: userId }, timestamp: 1 }] })
  const friend = new TestApp(service)
  await friend.signIn('b')
  await friend.post('/follow', { creatorId: userId })
  expect((await app.post('/user/me')).data.user.follower).toBe(1)

  await app.post('/auth/deleteAccount', { userId })
  expect(await app.post('/user/me')).toMatchObject({ errCode: 21402 })
  const tables = service.storage.all(`select name from sqlite_schema where type = 'table'`).map(row => String(row.name))
  const left = tables.filter(table => JSON.stringify(service.storage.all(`select * from ${table}`)).includes(userId))
  expect(left).toEqual([])
  expect((await app.signIn('a')).data.isRegister).toBe(true)
})

test('a killed service goes on where it was', async () => {
  const folder = mkdtempSync(join(tmpdir(), 'service-'))
  const app = new TestApp(new TestService(new SqliteStorage(join(folder, 'running', 'data.sqlite'))))
  await app.signIn('a')

  // Simulates a killed process: its files, including the lock with a process id that no longer exists.
  cpSync(join(folder, 'running'), join(folder, 'killed'), { recursive: true })
  writeFileSync(join(folder, 'killed', 'data.sqlite.pid'), '999999999')
  const next = new TestApp(new TestService(new SqliteStorage(join(folder, 'killed', 'data.sqlite'))))
  next.session = app.session
  expect((await next.post('/user/login', { userId: app.userId })).data.user.userId).toBe(app.userId)

  expect(() => new SqliteStorage(join(folder, 'running', 'data.sqlite'))).toThrow('already runs')
})
