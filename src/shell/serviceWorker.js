// @ts-nocheck: the types know pages only.
// Keeps the app's files, so that it opens without a server. The build puts above this what is kept: `page`, the only one,
// with its `headers`; `files`, whose names tell their content, so that two versions never mix; `languages`, the files with
// their texts; and `version`.

const picturesKept = 300
/** Also those of versions that have gone. */
const languagesKept = 6

addEventListener('install', event => event.waitUntil(keepVersion()))
addEventListener('activate', event => event.waitUntil(takeOver()))

addEventListener('fetch', event => {
  const { origin, pathname } = new URL(event.request.url)
  if (event.request.method !== 'GET' || origin !== location.origin) return
  if (pathname === '/') event.respondWith(new Response(page, { headers }))
  else if (languages.includes(pathname)) event.respondWith(find(event, 'languages', languagesKept))
  else if (pathname.startsWith('/assets/')) event.respondWith(find(event, 'fonts'))
  else if (pathname.startsWith('/pictures/')) event.respondWith(find(event, 'pictures', picturesKept))
})

async function keepVersion() {
  const [app, texts] = await Promise.all([caches.open(version), caches.open('languages')])
  const used = (await texts.keys()).map(({ url }) => languageOf(url))
  await Promise.all([app.addAll(files), texts.addAll(languages.filter(path => used.includes(languageOf(path))))])
  await skipWaiting()
}

/** "/assets/de-1a2b3c4d.json" is "de". */
const languageOf = path => path.slice(path.lastIndexOf('/') + 1, -'-1a2b3c4d.json'.length)

/** Pages that are still open need the files of the previous version. */
async function takeOver() {
  const versions = (await caches.keys()).filter(name => name.startsWith('app-'))
  await Promise.all(versions.slice(0, -2).map(name => caches.delete(name)))
  await clients.claim()
}

async function find(event, cacheName, limit = Infinity) {
  const known = await caches.match(event.request)
  if (known) return known
  const response = await fetch(event.request)
  if (response.status === 200) event.waitUntil(keep(event.request, response.clone(), cacheName, limit))
  return response
}

async function keep(request, response, cacheName, limit) {
  const cache = await caches.open(cacheName)
  await cache.put(request, response)
  const requests = await cache.keys()
  await Promise.all(requests.slice(0, -limit).map(old => cache.delete(old)))
}

/**
 * Notices come from the page while it is hidden, and from the service while the app is closed, perhaps from both. One is
 * handled after the other, so that nothing is told twice.
 */
let handled = Promise.resolve()
const inTurn = work => (handled = handled.then(work).catch(error => console.warn('A notice failed', error)))

addEventListener('push', event => event.waitUntil(inTurn(() => showUnlessOpen(event.data.json()))))
addEventListener('message', event => event.waitUntil(inTurn(() => learn(event.data))))

const noticesKept = 100
const notices = () => caches.open('notices')

/** Whose notices are shown here, which chats are quiet, and which messages the user knows. */
async function known() {
  const kept = await (await notices()).match('/known')
  return kept ? kept.json() : { userId: '', quiet: [], seen: [] }
}

async function learn({ userId, quiet, seen, notice }) {
  const before = await known()
  const now = {
    userId: userId ?? before.userId,
    quiet: quiet ?? before.quiet,
    seen: [...before.seen, ...(seen ?? [])].slice(-noticesKept),
  }
  await (await notices()).put('/known', new Response(JSON.stringify(now)))
  if (notice) await show(notice)
}

async function showUnlessOpen(notice) {
  const pages = await clients.matchAll({ type: 'window', includeUncontrolled: true })
  if (!pages.some(page => page.visibilityState === 'visible')) await show(notice)
}

async function show({ title, text, ...data }) {
  const { type, userId, clientMsgId, botId, botFaceUrl } = data
  const before = await known()
  if (userId !== before.userId || before.quiet.includes(botId) || before.seen.includes(clientMsgId)) return
  await learn({ seen: [clientMsgId] })
  // It takes the place of the character's last one, but isn't missed for that.
  const place = { tag: botId || type, renotify: true }
  await registration.showNotification(title, { body: text, icon: botFaceUrl, ...place, data })
}

/** A tap leads to what the notice is about. */
addEventListener('notificationclick', event => {
  event.notification.close()
  event.waitUntil(follow(event.notification.data))
})

async function follow(data) {
  const [page] = await clients.matchAll({ type: 'window' })
  if (!page) return clients.openWindow(`/?${new URLSearchParams({ notice: data.type, ...data })}`)
  page.postMessage({ tapped: data })
  // Some browsers refuse this although the user has just tapped.
  await page.focus().catch(() => {})
}
