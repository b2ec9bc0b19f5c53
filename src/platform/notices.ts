/** Whether the system may show notices of this app. Null where it can't, as in a phone's web view. */
export const noticePermission = (): NotificationPermission | null =>
  'Notification' in globalThis && 'serviceWorker' in navigator ? Notification.permission : null

/** The browser asks the user only once. */
export const askForNotices = async (): Promise<boolean> => (await Notification.requestPermission()) === 'granted'

/** A character has written. The service sends the same while the app is closed. */
interface Notice {
  userId: string
  messageId: string
  title: string
  text: string
  icon: string
  /** The chat that a tap opens. Its next notice takes the place of this one. */
  chatId: string
}

/**
 * What the worker has to know, as it also gets notices from the service: who is signed in, which chats are quiet, which
 * messages the user knows already, and what is to be shown now.
 */
type Told = { userId: string; quiet: readonly string[] } | { seen: readonly string[] } | { notice: Notice }

/** All notices pass through the worker, so that none is shown twice, or to somebody else. */
export async function tellWorker(told: Told) {
  const { active } = (await navigator.serviceWorker?.ready) ?? {}
  active?.postMessage(told)
}

/** The user has seen all of them. */
export async function clearNotices() {
  const worker = await navigator.serviceWorker?.getRegistration()
  for (const notice of (await worker?.getNotifications()) ?? []) notice.close()
}

/** Calls `run` when the user taps a notice. */
export const onNoticeTap = (run: (notice: Pick<Notice, 'chatId' | 'messageId'>) => void, gone: AbortSignal) =>
  navigator.serviceWorker?.addEventListener('message', ({ data }) => data?.tapped && run(data.tapped), { signal: gone })

/** Where a service with this key reaches this browser while the app is closed. Empty if it can't. */
export async function noticeAddress(key: string): Promise<string> {
  try {
    const { pushManager } = await navigator.serviceWorker.ready
    const options = { userVisibleOnly: true, applicationServerKey: key }
    // The service may have got another key since.
    const address = await pushManager.subscribe(options).catch(async () => {
      await forgetAddress()
      return pushManager.subscribe(options)
    })
    return JSON.stringify(address)
  } catch {
    return ''
  }
}

export async function forgetAddress() {
  const worker = await navigator.serviceWorker?.getRegistration()
  await (await worker?.pushManager?.getSubscription())?.unsubscribe()
}
