/*
 * Plays whole sign-in requests against a `TestService`, with a `TestApp` standing for each phone
 * and holding that phone's session. Time is the plain number `service.now`, which the tests move
 * by hand, so limits of minutes or a day are reached without waiting. Codes that would be shown to
 * an operator gather in `service.codes`, oldest first, and the tests read them there to sign in.
 * The later tests break the storage on purpose or reopen its files, to see what survives.
 */
import { once } from 'node:events'
import { cpSync, mkdtempSync, writeFileSync } from 'node:fs'
import { createServer } from 'node:http'
import type { AddressInfo } from 'node:net'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { expect, test, vi } from 'vitest'
import { en } from '../../src/i18n/en'
import { SqliteStorage } from '../index'
import { TestApp, TestService } from '../TestApp'

/**
 * In milliseconds, the unit of `service.now`.
 */
const minutes = 60_000

test('a guest comes back to the same account, another guest does not', async () => {
  const service = new TestService()
  // `first` and `again` use the same guest key on two phones, so just the first of them registers
  // an account.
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
  // What the app gets for `Refused.sessionUnknown`. The login path gives it also for a valid
  // session when the request names somebody else's account.
  const sessionUnknown = { errCode: 21402 }
  expect(await stranger.post('/user/login', { userId: owner.userId })).toMatchObject(sessionUnknown)
  // The `userId` in the body has no say here: the answer is about the account of the session.
  expect((await stranger.post('/user/me', { userId: owner.userId })).data.user.userId).toBe(stranger.userId)
  expect(await new TestApp(service).post('/user/me')).toMatchObject(sessionUnknown)

  // A second session of the same account. Signing out on one phone must end that phone's session
  // alone, so this one still reads messages afterwards.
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
  // The headers given here replace those that the app would send, so each case spoils one part of
  // an otherwise proper request.
  expect(await new TestApp(new TestService()).post('/auth/verify', { appKey: 'a' }, headers)).toMatchObject({ errCode })
})

test('an old request cannot be sent again', async () => {
  const service = new TestService()
  const app = new TestApp(service)
  // Not awaited yet, because the clock has to move between the sending and the service's check.
  // Awaited here, the request would be fresh and pass.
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
  // The order matters: a wrong code and a right code for another address must both fail without
  // using the code up. Then it works for the address in lower case, since `addressIn` lowers both
  // spellings to one key, and the last line shows that it is spent.
  expect(await app.signIn(email, '000000')).toMatchObject({ errCode: 403 })
  expect(await app.signIn('other@example.org', code)).toMatchObject({ errCode: 403 })
  expect(await app.signIn(email.toLowerCase(), code)).toMatchObject({ errCode: 0 })
  expect(await app.signIn(email, code)).toMatchObject({ errCode: 403 })
})

test('a phone number opens with the code that an SMS service brings', async () => {
  const texts: { to: string; text: string }[] = []
  // Plays the SMS service. It notes each text and answers the first with 503 and later ones with
  // 200, so the first attempt fails after the code was made.
  const sender = createServer((request, response) => {
    request.setEncoding('utf8').on('data', body => texts.push(JSON.parse(body)))
    request.on('end', () => response.writeHead(texts.length === 1 ? 503 : 200).end())
  })
  // Port 0 lets the system choose a free port, which is known once the server listens.
  await once(sender.listen(0), 'listening')
  try {
    const { port } = sender.address() as AddressInfo
    const service = new TestService(undefined, { SMS_URL: `http://localhost:${port}/` })
    const app = new TestApp(service)
    const ask = () => app.post('/common/phoneVerification', { phone: '+49 151 23456789' })
    // What did not arrive can be sent again at once.
    expect([(await ask()).errCode === 0, (await ask()).errCode]).toEqual([false, 0])
    // Two texts prove that the second request really sent one, because a request for which
    // `codes.next` returns nothing is answered with 0 as well. No code is shown when an SMS
    // service is set, and the number arrives without its spaces.
    expect([service.codes, texts.length, texts[1]!.to]).toEqual([[], 2, '+4915123456789'])
    // The code can be had from the text alone, as `service.codes` stays empty here.
    const key = { authChannel: 1, appKey: '+4915123456789', code: /\d{6}/.exec(texts[1]!.text)![0] }
    expect((await app.post('/auth/verify', key)).data.user.bindChannels).toEqual([1])
    expect((await app.post('/common/phoneVerification', { phone: '12' })).errCode).toBe(400)
  } finally {
    sender.close()
  }
})

test('a code ends after ten minutes or five wrong tries', async () => {
  const service = new TestService()
  const app = new TestApp(service)
  const email = 'a@example.org'
  await app.post('/common/emailCode', { email })
  // Exactly ten minutes, not a moment more: at the limit itself the code has already ended.
  service.now += 10 * minutes
  expect(await app.signIn(email, service.codes[0])).toMatchObject({ errCode: 403 })

  await app.post('/common/emailCode', { email })
  // The five wrong tries use the code up, so even the right one fails as the sixth. It is
  // `codes[1]`, since the expired one still stands first in the list.
  for (let i = 0; i < 5; i++) await app.signIn(email, '000000')
  expect(await app.signIn(email, service.codes[1])).toMatchObject({ errCode: 403 })
})

test('whoever asks for the codes of others neither guesses them nor locks the owner out', async () => {
  const service = new TestService()
  const [owner, stranger] = [new TestApp(service), new TestApp(service)]
  const email = 'a@example.org'
  await owner.post('/common/emailCode', { email })
  // Fifty requests, 10 seconds apart, take 500 seconds. That is less than the 600 that a code
  // lasts, so the owner's first code must still work afterwards, whatever the stranger asked for.
  for (let i = 0; i < 50; i++) {
    service.now += 10_000
    expect(await stranger.post('/common/emailCode', { email })).toMatchObject({ errCode: 0 })
  }
  // Every request was answered with 0, yet far fewer codes went out: the caller isn't told when
  // none is sent.
  expect(service.codes.length).toBeLessThan(20)
  expect(await owner.signIn(email, service.codes[0])).toMatchObject({ errCode: 0 })

  let guesses = 0
  // Goes on until even asking for a code is refused. Only answers that call the code wrong count
  // as guesses, since a sign-in can be refused for other reasons, too.
  while ((await stranger.post('/common/emailCode', { email })).errCode === 0) {
    const { errMsg } = await stranger.signIn(email, '000000')
    if (errMsg === en.invalidVerificationCode) guesses++
  }
  expect(guesses).toBe(20)
  // The refusal lasts a day at most, after which the owner can ask again.
  service.now += 24 * 60 * minutes
  expect(await owner.post('/common/emailCode', { email })).toMatchObject({ errCode: 0 })
})

test('an address cannot control the terminal in which its code appears', async () => {
  // The characters after the `a` are the escape sequence that clears a terminal. `addressIn`
  // refuses them before a code is made, so they never reach `showCode`.
  const email = 'a\u001b[2J@example.org'
  expect(await new TestApp(new TestService()).post('/common/emailCode', { email })).toMatchObject({ errCode: 400 })
})

test('an address is connected to one account, is rewarded once, and the last way in stays', async () => {
  const service = new TestService()
  const [first, second] = [new TestApp(service), new TestApp(service)]
  await first.signIn('a')
  await second.signIn('b')
  // Asks for a code and uses the newest one, as every connection needs a code of its own.
  const connect = async (app: TestApp) => {
    await app.post('/common/emailCode', { email: 'a@example.org', source: 1 })
    return app.post('/user/bind/account', { authChannel: 5, appKey: 'a@example.org', code: service.codes.at(-1) })
  }
  const { gems, accountBindingReward: reward } = (await first.post('/user/me')).data.user
  // Both connections of the first account are compared with this same sum, so a reward paid a
  // second time would show as too many gems.
  const connected = { bindChannels: [0, 5], accountBindingReward: 0, gems: gems + reward }
  expect((await connect(first)).data).toMatchObject(connected)
  expect(await connect(second)).toMatchObject({ errCode: 2016 })
  expect((await first.post('/user/unbind/account', { unBindChannel: 5 })).data.bindChannels).toEqual([0])
  expect((await connect(first)).data).toMatchObject(connected)
  // With the address gone, the guest key is the only way in that is left, and removing that one
  // must fail.
  await first.post('/user/unbind/account', { unBindChannel: 5 })
  expect(await first.post('/user/unbind/account', { unBindChannel: 0 })).not.toMatchObject({ errCode: 0 })
})

test('a service that is killed on the way neither forgets the reward for connecting nor deletes half an account', async () => {
  const service = new TestService()
  const app = new TestApp(service)
  await app.signIn('a')
  const { storage } = service
  // Bound to its storage, because it is called on its own while `storage.run` is replaced.
  const run = storage.run.bind(storage)
  const log = vi.spyOn(console, 'error').mockImplementation(() => {})
  /** It ends before the first step, then before the second, and so on. */
  const insist = async (ask: () => Promise<unknown>, check: () => Promise<unknown>) => {
    // Each round lets `steps` writes pass and throws at the next one, which brings `left` to -1
    // and asks for another round. With three writes, rounds 0, 1 and 2 fail; in round 3 `left`
    // falls from 3 to 0, nothing is thrown and the loop ends. So the last round has done its work
    // undisturbed.
    for (let steps = 0, left = -1; left < 0; steps++) {
      left = steps
      storage.run = (...query) => {
        if (left-- === 0) throw new Error('The power is gone')
        return run(...query)
      }
      await ask()
      // Restored before the check, which needs a working storage itself.
      storage.run = run
      if (left < 0) await check()
    }
  }
  const me = async () => (await app.post('/user/me')).data?.user
  const { gems, accountBindingReward: reward } = await me()
  const connect = async () => {
    // Lets the code of the round before expire, so that a round whose request for a code fails
    // can't connect with the old one.
    service.now += 10 * minutes
    await app.post('/common/emailCode', { email: 'a@example.org', source: 1 })
    return app.post('/user/bind/account', { authChannel: 5, appKey: 'a@example.org', code: service.codes.at(-1) })
  }
  // After every broken round both the gems and the open reward must be as before; one without the
  // other would mean a reward lost or paid twice.
  await insist(connect, async () => expect(await me()).toMatchObject({ gems, accountBindingReward: reward }))
  expect(await me()).toMatchObject({ gems: gems + reward, accountBindingReward: 0 })
  // `me` can answer only if the session is still there, so this also shows that the ending of the
  // sessions is undone together with the deletion.
  await insist(
    () => app.post('/auth/deleteAccount'),
    async () => expect(await me()).toMatchObject({ userId: app.userId }),
  )
  expect(await app.post('/user/me')).not.toMatchObject({ errCode: 0 })
  log.mockRestore()
})

test('a killed service goes on where it was', async () => {
  const folder = mkdtempSync(join(tmpdir(), 'service-'))
  const app = new TestApp(new TestService(new SqliteStorage(join(folder, 'running', 'data.sqlite'))))
  await app.signIn('a')

  // Simulates a killed process: its files, including the lock with a process id that no longer exists.
  cpSync(join(folder, 'running'), join(folder, 'killed'), { recursive: true })
  writeFileSync(join(folder, 'killed', 'data.sqlite.pid'), '999999999')
  const next = new TestApp(new TestService(new SqliteStorage(join(folder, 'killed', 'data.sqlite'))))
  // The new service has never seen this session itself, so it can know it only from the copied
  // files.
  next.session = app.session
  expect((await next.post('/user/login', { userId: app.userId })).data.user.userId).toBe(app.userId)

  // The first storage is still open in this living process, so its lock holds, unlike the one in
  // the copy.
  expect(() => new SqliteStorage(join(folder, 'running', 'data.sqlite'))).toThrow('already runs')
})
