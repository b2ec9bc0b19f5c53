import { IDBFactory } from 'fake-indexeddb'
import { beforeEach, vi } from 'vitest'
import { createService, SqliteStorage, serviceSettings } from '../service'

const window = new EventTarget()
let service: ReturnType<typeof createService>

type Send = (path: string, request: RequestInit) => Promise<Response>
/** Handles the app's requests. Tests can replace `send`. */
export const network = {
  /** How many milliseconds the device's clock is behind the service's. */
  clockError: 0,
  send: (() => network.isDown('', {})) as Send,
  works: (async (path, request) => service.request(path, request)) as Send,
  isDown: (() => Promise.reject(new TypeError('Failed to fetch'))) as Send,
  isBack() {
    network.send = network.works
    network.wake()
  },
  /** Wakes everything that waits for the network. */
  wake: () => void window.dispatchEvent(new Event('online')),
}

/** Ends the running app with all its requests. */
let end = () => {}

/** The workers that tests have started. In tests, they share their modules with the app. */
const workers: Worker[] = []
const TestWorker =
  globalThis.Worker &&
  class extends Worker {
    constructor(script: URL, options?: WorkerOptions) {
      super(script, options)
      workers.push(this)
    }
  }

/** Each test gets a service and a device of its own. */
beforeEach(() => {
  network.clockError = 0
  service = createService({
    storage: new SqliteStorage(),
    settings: serviceSettings({ ...import.meta.env, GEMS: '500' }),
    clock: () => Date.now() + network.clockError,
    pictureWidth: 8,
  })
  network.send = network.works
  vi.stubGlobal('indexedDB', new IDBFactory())
  vi.stubGlobal('addEventListener', window.addEventListener.bind(window))
  vi.stubGlobal('document', new EventTarget())
  if (TestWorker) vi.stubGlobal('Worker', TestWorker)
  vi.stubGlobal('fetch', (path: string, request: RequestInit) => network.send(path, request))
  return () => end()
})

/** Starts the app without its pages, using what the device has stored. Import other modules after this. */
export async function startApp() {
  end()
  // Once a worker has loaded, its modules are dropped. If that were to happen later, the new app would get some of them
  // twice. It keeps messages in a queue until then.
  await vi.waitUntil(() => workers.every(worker => !Reflect.get(worker, '_vw_messageQueue')), { timeout: 30_000 })
  workers.length = 0
  await vi.dynamicImportSettled()
  vi.resetModules()
  const { changeAccount } = await import('../src/common/account')
  end = () => void changeAccount('')
  const { ask, netRequest } = await import('../src/api')
  const { verify } = await import('../src/contract')
  const { boxes } = await import('../src/storage')
  const session = await import('../src/session')
  await boxes.open()
  await session.userManager.restore()
  const signIn = async (appKey = 'guest') => {
    const device = { code: '', deviceModel: '', deviceLanguage: '', platform: 2, timeZoneOffset: 0 }
    const { data } = await ask(verify, { appKey, authChannel: 0, ...device })
    await session.userManager.signedIn(data)
    return session.userManager.user.userId
  }
  return { ...session, netRequest, boxes, signIn }
}
