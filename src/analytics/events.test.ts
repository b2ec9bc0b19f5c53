import { expect, test, vi } from 'vitest'
import { network, startApp } from '../../tests/startApp'

test('events reach the service once and in order, whatever happens on the way', async () => {
  const received: string[] = []
  let sent = 0
  network.send = async (path, request) => {
    if (!path.endsWith('/track/event')) return network.works(path, request)
    sent++
    if (sent <= 2) track('BotCardClick', { n: 'meanwhile' })
    if (sent === 1) return new Response('', { status: 500 })
    received.push(...JSON.parse(String(request.body)).events.map((event: { data: { n: string } }) => event.data.n))
    return network.works(path, request)
  }
  const { signIn } = await startApp()
  const { track } = await import('../common/track')
  const { startAnalytics } = await import('.')
  track('BotCardShow', { n: 'early' })
  startAnalytics()
  track('NotAskedFor', { n: 'nobody' })
  track('BotCardShow', { n: 'guest' })
  await signIn()
  await vi.waitFor(() => expect(sent).toBe(1))
  const many = Array.from({ length: 120 }, (_, n) => String(n))
  for (const n of many) track('BotCardShow', { n })

  network.wake()
  await vi.waitFor(() => expect(received).toHaveLength(124), 5000)
  expect(received.filter(n => n !== 'meanwhile')).toEqual(['early', 'guest', ...many])
}, 15_000)
