/*
 * Tests when a character's moment counts as unread, across refreshes, a restart and a lost
 * connection. `posted` sets which times the service reports, and `start` opens the app anew to get
 * at the stored state.
 */
import { expect, test } from 'vitest'
import { network, startApp } from '../../tests/startApp'

/** Answers as if the character had posted at these times. */
const posted = (...times: number[]) => {
  // Other requests still go to the working network, as the app needs them too.
  network.send = async (path, request) =>
    path.includes('/character/video/update')
      ? Response.json({ errCode: 0, data: { list: times.map(timestamp => ({ botId: 'isaura', timestamp })) } })
      : network.works(path, request)
}

test('a moment is new until the user has seen it, also after a restart, and the next one is new again', async () => {
  const start = async () => {
    const app = await startApp()
    await app.signIn()
    const { momentUpdates } = await import('./MomentUpdates')
    return momentUpdates()
  }
  const updates = await start()
  await updates.refresh()
  expect(updates.hasUnread('isaura')).toBe(true)
  posted(1)
  await updates.refresh()
  updates.markRead('isaura')
  await updates.refresh()
  expect(updates.hasUnread('isaura')).toBe(false)

  const later = await start()
  await later.refresh()
  expect(later.hasUnread('isaura')).toBe(false)
  // Read moments are recognised by character and time together: "isaura 1" was read, "isaura 2"
  // wasn't.
  posted(2)
  await later.refresh()
  expect(later.hasUnread('isaura')).toBe(true)
  // A failed refresh returns before it stores anything, so the unread mark stays.
  network.send = network.isDown
  await later.refresh()
  expect(later.hasUnread('isaura')).toBe(true)
})
