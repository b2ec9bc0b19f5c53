/** A character has written. The service sends the same while the app is closed, with more about the message. */
interface Notice {
  userId: string
  clientMsgId: string
  title: string
  text: string
  botFaceUrl: string
  /** Whose next notice takes the place of this one. */
  botId: string
}

/**
 * What has to be known where notices are shown, as those of the service arrive there, too: who is signed in, which chats
 * are quiet, which messages the user knows already, and what is to be shown now.
 */
type Told = { userId: string; quiet: readonly string[] } | { seen: readonly string[] } | { notice: Notice }

export interface Notices {
  /** Whether the system may show notices of this app. Null where it can't. */
  permission(): NotificationPermission | null
  /** Asks the user, which most systems do only once. */
  ask(): Promise<boolean>
  tell(told: Told): Promise<void>
  /** The user has seen all of them. */
  clear(): Promise<void>
  /** Calls `run` with what a notice is about when the user taps it. */
  onTap(run: (data: unknown) => void, gone: AbortSignal): void
  /** The name of the key in the service's configuration by which it reaches closed apps. */
  keyName: 'pushKey' | 'phonePushKey'
  /** Where a service with this key reaches this app while it is closed. Empty if it can't. */
  address(key: string): Promise<string>
  forgetAddress(): Promise<void>
}

const registration = () => navigator.serviceWorker?.getRegistration()

/** All notices pass through the browser's worker, so that none is shown twice, or to somebody else. */
export const notices: Notices = {
  permission: () => ('Notification' in globalThis && 'serviceWorker' in navigator ? Notification.permission : null),
  ask: async () => (await Notification.requestPermission()) === 'granted',

  async tell(told) {
    const { active } = (await navigator.serviceWorker?.ready) ?? {}
    active?.postMessage(told)
  },

  async clear() {
    const worker = await registration()
    for (const notice of (await worker?.getNotifications()) ?? []) notice.close()
  },

  onTap: (run, gone) =>
    navigator.serviceWorker?.addEventListener('message', ({ data }) => data?.tapped && run(data.tapped), {
      signal: gone,
    }),

  keyName: 'pushKey',

  async address(key) {
    try {
      const { pushManager } = await navigator.serviceWorker.ready
      const options = { userVisibleOnly: true, applicationServerKey: key }
      // The service may have got another key since.
      const address = await pushManager.subscribe(options).catch(async () => {
        await notices.forgetAddress()
        return pushManager.subscribe(options)
      })
      return JSON.stringify(address)
    } catch {
      return ''
    }
  },

  async forgetAddress() {
    const worker = await registration()
    await (await worker?.pushManager?.getSubscription())?.unsubscribe()
  },
}
