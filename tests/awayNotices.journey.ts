/*
 * Follows notices about characters' messages from both of their sources: first the running app
 * while its page is out of view, then pushes delivered to the service worker through the browser's
 * developer tools. In both halves, the titles of the worker's notices are compared as a whole
 * list, so one too many fails as well as one missing. The second half uses the user's id and the
 * seen messages that the app has put into its cache.
 */
import { roughJourney } from './journey'
import { beginAs, keepApp, look, say, tap } from './steps'

/** What the service sends to a device on which the app is closed. */
interface Push {
  userId: string
  clientMsgId: string
  title: string
}

roughJourney('whoever looks away or closes the app is told once when a character has written', async walk => {
  const { page, service, expect } = walk
  await beginAs(page)
  await keepApp(page)
  await page.context().grantPermissions(['notifications'], { origin: service.url })
  await page.reload()
  await tap(page, 'Mine')
  await tap(page, 'Settings')
  await page.getByRole('switch', { name: 'Push Notifications' }).click()
  await page.getByRole('switch', { name: 'Push Notifications', checked: true }).waitFor()
  await page.goto(`${service.url}/?chat=isaura`)
  await say(page, 'Hello')
  const [worker] = page.context().serviceWorkers()
  // The types know pages only.
  const notices = () =>
    worker!.evaluate(async () => {
      const { registration } = globalThis as unknown as { registration: ServiceWorkerRegistration }
      return (await registration.getNotifications()).map(notice => notice.title)
    })
  // Notices appear and vanish some time after their cause, so the list is asked for again until it
  // matches.
  const areShown = (titles: string[]) => expect.poll(notices, { timeout: 60_000 }).toEqual(titles)
  // The chat was open.
  expect(await notices()).toEqual([])
  // The chat is left right after sending, so that the reply arrives while nobody is looking at it.
  await page.getByRole('textbox', { name: 'Type here' }).fill('Is the lamp lit?')
  await tap(page, 'Send')
  await tap(page, 'Back')
  await look(page, false)
  await areShown(['Isaura Venn'])
  // A system notice is no part of the page and can't be tapped there. The click is therefore
  // dispatched inside the worker, with the event class from the worker's own scope.
  await worker!.evaluate(async () => {
    const scope = globalThis as unknown as {
      registration: ServiceWorkerRegistration
      dispatchEvent(event: Event): void
      NotificationEvent: new (type: string, about: { notification?: Notification }) => Event
    }
    const [notification] = await scope.registration.getNotifications()
    scope.dispatchEvent(new scope.NotificationEvent('notificationclick', { notification }))
  })
  await look(page, true)
  await page.getByRole('textbox', { name: 'Type here' }).waitFor()
  // Opening the chat from its notice has to take the notice away as well.
  await areShown([])

  const { userId, seen } = await page.evaluate(async () => (await caches.match('/known'))!.json())
  const devTools = await page.context().newCDPSession(page)
  // Listening begins before the domain is enabled, as enabling it reports the registrations that
  // already exist. The promise keeps the first id.
  const registration = new Promise<string>(resolve =>
    devTools.on('ServiceWorker.workerRegistrationUpdated', ({ registrations: [first] }) => {
      if (first) resolve(first.registrationId)
    }),
  )
  await devTools.send('ServiceWorker.enable')
  const registrationId = await registration
  const push = (notice: Push) => {
    const data = JSON.stringify({ botId: notice.title, botFaceUrl: '', text: 'The lamp is lit.', ...notice })
    return devTools.send('ServiceWorker.deliverPushMessage', { origin: service.url, registrationId, data })
  }
  // Of these four pushes, only the last may leave a notice. The first comes while the app is open,
  // the second repeats a message that was already seen, and the third is for another user. The
  // pushes after the first find the page gone from the app, so it is the worker that has to tell
  // them apart.
  await push({ userId, clientMsgId: 'in view', title: 'In view' })
  await page.goto('about:blank')
  await push({ userId, clientMsgId: seen.at(-1), title: 'Known' })
  await push({ userId: 'somebody else', clientMsgId: '1', title: 'For somebody else' })
  await push({ userId, clientMsgId: '2', title: 'Ember Quill' })
  await areShown(['Ember Quill'])
  // Notices about something else lead to the list of them.
  await page.goto(`${service.url}/?notice=notification`)
  await page.getByRole('heading', { name: 'Notifications', exact: true }).waitFor()
})
