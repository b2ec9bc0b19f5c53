import { IDBFactory } from 'fake-indexeddb'
import { beforeEach, expect, test, vi } from 'vitest'
import { createService, SqliteStorage, serviceSettings } from '../../service'

const window = new EventTarget()
vi.stubGlobal('addEventListener', window.addEventListener.bind(window))
vi.stubGlobal('document', new EventTarget())

let service: ReturnType<typeof createService>
/** What happens to a request on its way. */
let network: (answer: () => Promise<Response>, path: string) => Promise<Response>
const works: typeof network = answer => answer()
const isDown: typeof network = () => Promise.reject(new TypeError('Failed to fetch'))

beforeEach(() => {
  service = createService({ storage: new SqliteStorage(), settings: serviceSettings({ ...import.meta.env }) })
  network = works
  vi.stubGlobal('indexedDB', new IDBFactory())
  vi.stubGlobal('fetch', (path: string, request: RequestInit) =>
    network(async () => service.request(path, request), path),
  )
})

/** The app as it is after a start, with what the device has kept. */
async function startApp() {
  vi.resetModules()
  const [api, account, storage, session] = await Promise.all([
    import('../api'),
    import('../common/account'),
    import('../storage'),
    import('.'),
  ])
  await storage.hive.initBoxes()
  await session.userManager.restore()
  const signIn = async (appKey: string) => {
    const { data } = await api.netRequest.post('/auth/verify', { appKey, authChannel: 0 })
    await session.userManager.signedIn(data)
    return session.userManager.user.userId
  }
  return { ...api, ...account, ...storage, ...session, signIn }
}

test('whoever is signed in is so after a restart, also while the service is away', async () => {
  const before = await startApp()
  const guest = await before.guestId()
  const userId = await before.signIn(guest)
  before.userManager.updateUser({ nickname: 'Mia' })
  await before.hive.settingBox.flush()

  network = isDown
  const { userManager, guestId } = await startApp()
  expect(userManager.user).toMatchObject({ userId, nickname: 'Mia' })
  expect(await guestId()).toBe(guest)
  await vi.waitFor(() => expect(userManager.session).toBe('unreachable'))

  network = works
  window.dispatchEvent(new Event('online'))
  await vi.waitFor(() => expect(userManager.session).toBe('confirmed'))
  await userManager.signOut()
  expect((await startApp()).userManager.isSignedIn).toBe(false)
})

test('only the word of the service ends a session', async () => {
  const { signIn, netRequest } = await startApp()
  const userId = await signIn('guest')
  await netRequest.post('/auth/removeFcmToken')

  network = async (answer, path) =>
    path.endsWith('/user/login') ? new Response('Bad gateway', { status: 502 }) : answer()
  const { userManager, sessionRefused } = await startApp()
  const refused = vi.fn()
  sessionRefused.on(refused)
  await vi.waitFor(() => expect(userManager.session).toBe('unreachable'))
  expect(userManager.user.userId).toBe(userId)

  network = works
  window.dispatchEvent(new Event('online'))
  await vi.waitFor(() => expect(refused).toHaveBeenCalled())
  expect(userManager.isSignedIn).toBe(false)
})

test('what is still under way when a user signs out changes nothing for the next one', async () => {
  const { netRequest, userManager, signIn, SessionEnded, newOperationId } = await startApp()
  const first = await signIn('first')
  const held: (() => void)[] = []
  network = async (answer, path) => {
    if (path.endsWith('removeFcmToken')) return answer()
    const response = await answer()
    // Deaf to its end, as an answer is that has already arrived.
    await new Promise<void>(resolve => held.push(resolve))
    response.headers.set('x-token', 'a key of the first user')
    return response
  }
  const requests = [
    userManager.refreshUser(),
    userManager.quota.refresh(),
    userManager.quota.refresh({ afterPending: true }),
    netRequest.post('/user/loadConfig', { operationID: newOperationId() }),
    netRequest.postStream('/user/me', {}).then(response => response.text()),
  ]
  const ends = Promise.allSettled(requests)
  await vi.waitFor(() => expect(held).toHaveLength(4))
  await userManager.signOut()

  network = works
  const second = await signIn('second')
  for (const letGo of held) letGo()
  for (const end of await ends) expect(end).toMatchObject({ status: 'rejected', reason: expect.any(SessionEnded) })
  expect(second).not.toBe(first)
  expect(userManager.user.userId).toBe(second)
  expect(await userManager.refreshUser()).toBe(true)
  expect((await startApp()).userManager.user.userId).toBe(second)
})

test('the device holds no secret that could be read elsewhere', async () => {
  const secrets: string[] = []
  network = async answer => {
    const response = await answer()
    secrets.push(response.headers.get('x-token') ?? '')
    return response
  }
  const { signIn, guestId, hive, netRequest, userManager } = await startApp()
  secrets.push(await guestId())
  await signIn(await guestId())
  secrets.push(netRequest.credentials().messageToken)
  await userManager.refreshUser()
  await hive.settingBox.flush()

  const kept = JSON.stringify(hive.settingBox.keys.map(key => hive.settingBox.get(key)))
  const known = secrets.filter(Boolean)
  expect(known.length).toBeGreaterThan(2)
  for (const secret of known) expect(kept).not.toContain(secret)
})
