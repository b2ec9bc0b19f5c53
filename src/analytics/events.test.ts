/*
 * Runs the app against a scripted network and checks what arrives from the two report queues. The
 * scripts fail chosen attempts, so the tests see whether reports survive refusals, lost answers
 * and a restart, and whether they keep their ids and their order.
 */
import { expect, test } from 'vitest'
import { network, startApp } from '../../tests/startApp'

interface Sent {
  event_id: string
  event_type: string
  data: { from: string }
}
/**
 * The service is sent `events` and the makers `reports`; both hold the same kind of entries.
 */
const eventsIn = (request: RequestInit): Sent[] => {
  const { events, reports } = JSON.parse(String(request.body))
  return events ?? reports
}

/**
 * Leaves `startAnalytics` to the caller, so that a test can track something before it runs.
 */
async function startReporting() {
  const app = await startApp()
  const { track } = await import('../common/track')
  const { startAnalytics } = await import('.')
  const { botEventParams, UserModel } = await import('../models')
  const cardShown = (from: string) => track('BotCardShow', { from, index: 0, ...botEventParams(UserModel.make({})) })
  return { ...app, cardShown, startAnalytics, track }
}

test('events reach the service in order, whatever happens on the way', async () => {
  const received = new Map<string, string>()
  let sent = 0
  network.send = async (path, request) => {
    if (!path.endsWith('/track/event')) return network.works(path, request)
    sent++
    // Tracked while a request is under way, so these events must wait for a later batch.
    if (sent <= 2) app.cardShown('meanwhile')
    if (sent === 1) return new Response('', { status: 500 })
    for (const { event_id, data } of eventsIn(request)) received.set(event_id, data.from)
    const answer = await network.works(path, request)
    // The second attempt is recorded above but looks failed to the app, which therefore keeps the
    // batch and sends it again. Setting an id that the map already has keeps its place, so repeats
    // disturb neither count nor order.
    return sent === 2 ? network.isDown(path, request) : answer
  }
  const app = await startReporting()
  const { cardShown, startAnalytics, track, signIn } = app
  cardShown('early')
  startAnalytics()
  track('FilterDialogShow', { from: 'not asked for' })
  cardShown('guest')
  await signIn()
  await expect.poll(() => sent).toBe(1)
  const many = Array.from({ length: 120 }, (_, n) => String(n))
  for (const from of many) cardShown(from)

  // The answer to the second attempt is lost, so the same events come again.
  await expect
    .poll(() => {
      network.wake()
      return received.size
    })
    .toBe(124)
  // The 124 are `early`, `guest`, the 120 of `many` and two `meanwhile`, whose place among the
  // others is not checked.
  expect([...received.values()].filter(from => from !== 'meanwhile')).toEqual(['early', 'guest', ...many])
}, 15_000)

test('the makers hear of everything if they have an address, once somebody has signed in, also after a restart', async () => {
  const address = 'https://reports.example'
  const attempts: Sent[][] = []
  network.send = async (path, request) => {
    if (path !== address) return network.works(path, request)
    attempts.push(eventsIn(request))
    return new Response('', { status: attempts.length === 1 ? 503 : 200 })
  }
  // Has to run before `startAnalytics`, which looks at the address only once to decide whether to
  // send.
  const listen = async () => {
    const { settings } = await import('../common/settings')
    settings.reportUrl = address
  }
  const first = await startReporting()
  await listen()
  const { reportError } = await import('./errors')
  first.startAnalytics()
  reportError(new Error('broken'))
  await new Promise(resolve => setTimeout(resolve, 50))
  expect(attempts).toEqual([])
  await first.signIn()
  await expect.poll(() => attempts.length).toBe(1)
  expect(attempts[0]!.map(({ event_type }) => event_type)).toEqual(expect.arrayContaining(['FirstOpen', 'AppError']))

  const again = await startReporting()
  await listen()
  again.startAnalytics()
  await expect.poll(() => attempts.length).toBeGreaterThan(1)
  // The refused reports come first again, with the same ids. Newer ones may follow them, hence the
  // slice.
  expect(attempts[1]!.slice(0, attempts[0]!.length)).toEqual(attempts[0])
})
