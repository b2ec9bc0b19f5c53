/** Whether the system may show notices of this app. Null where it can't, as in a phone's web view. */
export const noticePermission = (): NotificationPermission | null =>
  'Notification' in window && 'serviceWorker' in navigator ? Notification.permission : null

/** The browser asks the user only once. */
export const askForNotices = async (): Promise<boolean> => (await Notification.requestPermission()) === 'granted'

interface Notice {
  title: string
  text: string
  icon: string
  /** The chat that a tap opens. Its next notice takes the place of this one. */
  chatId: string
}

export async function showNotice({ title, text, icon, chatId }: Notice) {
  const worker = await navigator.serviceWorker.getRegistration()
  await worker?.showNotification(title, { body: text, icon, tag: chatId, data: chatId })
}

/** The user has seen all of them. */
export async function clearNotices() {
  const worker = await navigator.serviceWorker?.getRegistration()
  for (const notice of (await worker?.getNotifications()) ?? []) notice.close()
}

/** Calls `run` with the id of the chat when the user taps a notice. */
export const onNoticeTap = (run: (chatId: string) => void, gone: AbortSignal) =>
  navigator.serviceWorker?.addEventListener(
    'message',
    ({ data }) => typeof data?.noticeOf === 'string' && run(data.noticeOf),
    { signal: gone },
  )
