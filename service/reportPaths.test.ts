/*
 * Runs the tracking and privacy paths through a test service.
 */
import { expect, test } from 'vitest'
import { TestApp, TestService } from './TestApp'

test('an event that arrives again counts once', async () => {
  const service = new TestService()
  const ada = new TestApp(service)
  await ada.signIn()
  const event = (event_id: string) => ({ event_id, event_type: 'BotCardShow', data: {}, timestamp: 1 })
  await ada.post('/track/event', { events: [event('a'), event('b')] })
  // `b` is in both batches, so four events arrive but only `a`, `b` and `c` leave rows.
  await ada.post('/track/event', { events: [event('b'), event('c')] })
  expect(service.storage.all('select eventId from event')).toHaveLength(3)
})

test('the privacy policy tells who else hears what happens in the app', async () => {
  const policy = async (settings = {}) => (await new TestService(undefined, settings).fetch('/privacy')).text()
  expect(await policy()).toContain('no trackers')
  const reporting = await policy({ VITE_REPORT_URL: 'https://reports.example/in' })
  // The full stop right after the host shows that the path `/in` is left out.
  expect(reporting).toContain('at reports.example.')
  expect(reporting).not.toContain('no trackers')
  // This address has no scheme, yet its host must still be named.
  expect(await policy({ SMS_URL: 'sms.example/send' })).toContain('sent by sms.example,')
})
