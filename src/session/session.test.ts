/*
 * Checks how a session begins, survives a restart and ends, by running the app against a `network`
 * whose `send` each test can replace. Calling `startApp` again stands for a restart: memory is
 * new, while what the device stored remains. Confirming the session, checking the connection and
 * cleaning up go on in the background, so their effects are polled for. Where the order of answers
 * matters, `held` collects functions that each let one response go.
 */
import { expect, test, vi } from 'vitest'
import { network, startApp } from '../../tests/startApp'

test('whoever is signed in is so after a restart, also while the service is away', async () => {
  const before = await startApp()
  const guest = await before.guestId()
  const userId = await before.signIn(guest)
  before.userManager.updateUser({ nickname: 'Mia' })
  await before.boxes.settings.flush()

  // Set before the restart, so `restore` has only the stored user and keys to go by. It doesn't
  // wait for the service, which is why `isOffline` turns true later.
  network.send = network.isDown
  const { userManager, guestId } = await startApp()
  expect(userManager.user).toMatchObject({ userId, nickname: 'Mia' })
  expect(await guestId()).toBe(guest)
  await expect.poll(() => userManager.isOffline).toBe(true)

  network.isBack()
  await expect.poll(() => userManager.isOffline).toBe(false)
  await userManager.signOut()
  const after = await startApp()
  expect([after.userManager.isSignedIn, after.boxes.settings.get('CREDENTIALS')]).toEqual([false, undefined])
})

test('only the word of the service ends a session', async () => {
  const { signIn, netRequest } = await startApp()
  const userId = await signIn()
  // Ends the session on the service while the app still believes in it. The 502 that follows says
  // nothing about the session, so the user stays signed in until a real refusal arrives.
  await netRequest.post('/auth/removeFcmToken')

  network.send = async () => new Response('Bad gateway', { status: 502 })
  const { userManager, sessionRefused } = await startApp()
  const refused = vi.fn()
  sessionRefused.on(refused)
  await expect.poll(() => userManager.isOffline).toBe(true)
  expect(userManager.user.userId).toBe(userId)

  network.isBack()
  await expect.poll(() => refused).toHaveBeenCalled()
  // Needs no polling: `#confirm` signs the user out before it emits `sessionRefused`.
  expect(userManager.isSignedIn).toBe(false)
})

test('a session that was ended on another device ends here, too', async () => {
  const { signIn, netRequest, userManager, sessionRefused } = await startApp()
  await signIn()
  const refused = vi.fn()
  sessionRefused.on(refused)
  await netRequest.post('/auth/removeFcmToken')
  expect(userManager.isSignedIn).toBe(true)
  // The refusal ends the account, which can abort this very request, so a rejection is fine here.
  // Refusals that arrive while `#confirm` is running don't start a second one, hence a single
  // event.
  await userManager.refreshUser().catch(() => {})
  await expect.poll(() => refused).toHaveBeenCalledOnce()
  expect(userManager.isSignedIn).toBe(false)
})

test('a device that was signed out elsewhere keeps nothing of its user', async () => {
  const { signIn, netRequest, boxes, userManager } = await startApp()
  const userId = await signIn()
  // The key starts with the user's ID, as everything must that `boxes.forget` should find for
  // them.
  await boxes.settings.put(`${userId}DRAFT`, 'Dear Isaura')
  const { data } = await netRequest.post('/auth/devices')
  const [device] = (data as { devices: { deviceId: number }[] }).devices
  await netRequest.post('/auth/devices/end', { deviceId: device!.deviceId })
  await userManager.refreshUser().catch(() => {})
  await expect.poll(() => userManager.isSignedIn).toBe(false)
  // `#forget` runs after the sign-out, so the keys may still be there for a moment when
  // `isSignedIn` is already false.
  await expect.poll(() => boxes.settings.keys.filter(key => key.includes(userId))).toEqual([])
})

test('the app notices that the service is away, and that it is back', async () => {
  const { signIn, netRequest, userManager } = await startApp()
  await signIn()
  // One request without an answer only prompts a check of the connection. Everything else gets
  // through here, so the app must not count as offline.
  network.send = async (path, request) =>
    path.endsWith('/character/swipe') ? network.isDown(path, request) : network.works(path, request)
  await netRequest.post('/character/swipe')
  await userManager.refreshUser()
  expect(userManager.isOffline).toBe(false)

  network.send = async () => new Response('Bad gateway', { status: 502 })
  expect(await netRequest.post('/character/swipe')).toMatchObject({ errorCode: 502, isNetworkError: true })
  await expect.poll(() => userManager.isOffline).toBe(true)
  network.isBack()
  await expect.poll(() => userManager.isOffline).toBe(false)
})

test.each([-5, 5])('a clock that is off by %d hours keeps nobody out', async hours => {
  network.clockError = hours * 3_600_000
  const { signIn, userManager } = await startApp()
  expect(await signIn()).not.toBe('')
  // Correcting the clock while the app runs is fine, too.
  network.clockError = 0
  expect(await userManager.refreshUser()).toBe(true)
})

test('what starts with a user finds their keys', async () => {
  const { signIn, netRequest, whileSignedIn } = await startApp()
  const found: string[] = []
  // `whileSignedIn` is a MobX reaction and runs when the outermost action ends. `signedIn` changes
  // the account and fills in the keys within one action; otherwise this would run in between and
  // find no keys.
  whileSignedIn(() => found.push(netRequest.credentials().sessionKey, netRequest.credentials().messageToken))
  await signIn()
  expect(found).toEqual([expect.stringMatching(/./), expect.stringMatching(/./)])
})

test('what is still under way when a user signs out changes nothing for the next one', async () => {
  const { netRequest, userManager, signIn } = await startApp()
  const first = await signIn('first')
  const held: (() => void)[] = []
  network.send = async (path, request) => {
    const response = await network.works(path, request)
    // `signOut` waits for this answer, for up to 1.5 seconds, so it isn't held.
    if (path.endsWith('removeFcmToken')) return response
    // Ignores the abort signal, like a response that has already arrived.
    await new Promise<void>(resolve => held.push(resolve))
    // If this late header were accepted, it would overwrite the second user's session key, and
    // their next `refreshUser` would fail.
    response.headers.set('x-token', 'a key of the first user')
    return response
  }
  // `allSettled` takes in the rejections as they come, so none is left unhandled during the
  // sign-out.
  const ends = Promise.allSettled([
    userManager.refreshUser(),
    userManager.quota.refresh(),
    userManager.quota.refresh({ afterPending: true }),
    netRequest.post('/user/loadConfig'),
    netRequest.postStream('/user/me', {}).then(response => response.text()),
  ])
  // Five calls make four requests: the second quota refresh is chained to the first with `then`.
  // It sends nothing before the first succeeds, and rejects along with it.
  await expect.poll(() => held).toHaveLength(4)
  await userManager.signOut()

  network.isBack()
  const second = await signIn('second')
  for (const letGo of held) letGo()
  for (const end of await ends) expect(end).toMatchObject({ status: 'rejected', reason: { name: 'SessionEnded' } })
  expect(second).not.toBe(first)
  expect(userManager.user.userId).toBe(second)
  expect(await userManager.refreshUser()).toBe(true)
  expect((await startApp()).userManager.user.userId).toBe(second)
})

test('an answer about somebody else changes nothing for whoever is signed in', async () => {
  const { signIn, userManager, netRequest } = await startApp()
  const userId = await signIn()
  const { messageToken } = netRequest.credentials()
  const somebody = { userId: 'somebody', nickname: 'Eve' }
  network.send = async () => Response.json({ errCode: 0, data: { user: { ...somebody, xmppToken: 'hers' } } })
  expect(await userManager.refreshUser()).toBe(false)
  userManager.updateUser(somebody)
  // The empty nickname shows that the foreign record was refused as a whole, not just its ID.
  expect(userManager.user).toMatchObject({ userId, nickname: '' })
  expect(netRequest.credentials().messageToken).toBe(messageToken)
  expect((await startApp()).userManager.user.userId).toBe(userId)
})

test('a guest whom a full device could not keep gets in once there is room, and stays the same', async () => {
  const { guestId } = await startApp()
  // `guestId` stores the ID before returning it, so a failed write rejects. `once` must not hold
  // on to that failure, or the call after the loop would reject as well.
  for (let i = 0; i < 2; i++) {
    const write = vi.spyOn(IDBObjectStore.prototype, 'put').mockImplementation(() => {
      throw new DOMException('', 'QuotaExceededError')
    })
    await expect(guestId()).rejects.toThrow()
    write.mockRestore()
  }
  const guest = await guestId()
  expect(await (await startApp()).guestId()).toBe(guest)
})

test('the device holds no secret that could be read elsewhere', async () => {
  const secrets: string[] = []
  network.send = async (path, request) => {
    const response = await network.works(path, request)
    secrets.push(response.headers.get('x-token') ?? '')
    return response
  }
  const { signIn, guestId, boxes, netRequest, userManager } = await startApp()
  secrets.push(await guestId())
  await signIn(await guestId())
  secrets.push(netRequest.credentials().messageToken)
  await userManager.refreshUser()
  await boxes.settings.flush()

  const kept = JSON.stringify(boxes.settings.keys.map(key => boxes.settings.get(key)))
  // Responses without the header added an empty string, which every text contains, so the check
  // below would fail on it.
  const known = secrets.filter(Boolean)
  // The guest's ID and the message token make two. A third proves that a session key was seen as
  // well, so the loop doesn't pass for lack of secrets.
  expect(known.length).toBeGreaterThan(2)
  for (const secret of known) expect(kept).not.toContain(secret)
})

test('an older answer never takes back what has changed since', async () => {
  const { signIn, userManager } = await startApp()
  await signIn()
  let gems = 100
  const held: (() => void)[] = []
  network.send = async () => {
    // Built before the wait, so the answer has the gems from when the request was sent, not from
    // when it is let go.
    const answer = { errCode: 0, data: { user: { userId: userManager.user.userId, gems } } }
    await new Promise<void>(resolve => held.push(resolve))
    return Response.json(answer)
  }
  const early = userManager.refreshUser()
  gems = 60
  const late = userManager.refreshUser()
  await expect.poll(() => held).toHaveLength(2)
  // The later request is answered first. If answers were applied as they arrive, the earlier one
  // would have the last word.
  held[1]!()
  expect(await late).toBe(true)
  held[0]!()
  await early
  expect(userManager.user.gems).toBe(60)

  const meanwhile = userManager.refreshUser()
  userManager.updateUser({ gems: 50 })
  gems = 50
  await expect.poll(() => held).toHaveLength(3)
  held[2]!()
  // The third answer was overtaken by `updateUser`, so it is dropped and a fourth request goes out
  // by itself. The caller's promise stays open until that one is answered, unlike the quota's
  // `#request`, which just returns `false`.
  await expect.poll(() => held).toHaveLength(4)
  expect(userManager.user.gems).toBe(50)
  held[3]!()
  expect(await meanwhile).toBe(true)
})
