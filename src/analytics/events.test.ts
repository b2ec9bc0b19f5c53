import { expect, test } from 'vitest'
import { network, startApp } from '../../tests/startApp'

test('events reach the service once and in order, whatever happens on the way', async () => {
  const received: string[] = []
  let sent = 0
  network.send = async (path, request) => {
    if (!path.endsWith('/track/event')) return network.works(path, request)
    sent++
    if (sent <= 2) cardShown('meanwhile')
    if (sent === 1) return new Response('', { status: 500 })
    received.push(
      ...JSON.parse(String(request.body)).events.map((event: { data: { from: string } }) => event.data.from),
    )
    return network.works(path, request)
  }
  const { signIn } = await startApp()
  const { track } = await import('../common/track')
  const { startAnalytics } = await import('.')
  const { botEventParams, UserModel } = await import('../models')
  const cardShown = (from: string) => track('BotCardShow', { from, index: 0, ...botEventParams(UserModel.make({})) })
  cardShown('early')
  startAnalytics()
  track('FilterDialogShow', { from: 'not asked for' })
  cardShown('guest')
  await signIn()
  await expect.poll(() => sent).toBe(1)
  const many = Array.from({ length: 120 }, (_, n) => String(n))
  for (const from of many) cardShown(from)

  network.wake()
  await expect.poll(() => received).toHaveLength(124)
  expect(received.filter(n => n !== 'meanwhile')).toEqual(['early', 'guest', ...many])
}, 15_000)
