/*
 * Checks how locked pictures open without gems: by the free ones of the day, and by an unlock that
 * the service knows already. Both tests start the app, sign in and ask afterwards whether each
 * picture is still locked.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { startApp } from '../../tests/startApp'

beforeEach(() => void vi.stubGlobal('history', { state: null, pushState() {}, go() {} }))

/**
 * The quota is loaded before a test begins, because `unlockForFree` gives up when no free ones are
 * left.
 */
async function withIsaura() {
  const { signIn, userManager } = await startApp()
  await signIn()
  await userManager.quota.refresh()
  const { characters } = await import('./CharacterStore')
  const { unlockedMedia } = await import('../media')
  const { pictureAt } = await import('../models')
  const locked = (name: string) => pictureAt(`/uploads/${name}`, { locked: true })
  return { isaura: (await characters().find('isaura'))!, locked, unlockedMedia, userManager }
}

// The loop waits for each picture before the next, so they use up the free ones in order: three
// open, and the fourth stays locked instead of being paid for.
test('what a character sends opens by itself while the user has free ones left, and never costs gems', async () => {
  const { isaura, locked, unlockedMedia, userManager } = await withIsaura()
  const { unlockForFree } = await import('./unlockMedia')
  const { gems } = userManager.user
  const photos = ['a', 'b', 'c', 'd'].map(locked)
  for (const photo of photos) await unlockForFree(isaura, photo, 'chat_photo', '')
  expect(photos.map(photo => unlockedMedia().isLocked(photo))).toEqual([false, false, false, true])
  expect(userManager.user.gems).toBe(gems)
})

// Asking the service directly leaves this device unaware of the unlock, until `findUnlocked`
// looks. The second picture shows that it doesn't open just anything.
test('what was unlocked on another device is open here, too', async () => {
  const { isaura, locked, unlockedMedia } = await withIsaura()
  const { ask } = await import('../api')
  const { unlockMedium } = await import('../contract')
  const { findUnlocked } = await import('./unlockMedia')
  const [theirs, other] = [locked('a'), locked('b')]
  const payment = { unlockType: 'photo', mediaType: 'photo', payByGems: false, from: 'chat_photo', clientMsgId: '' }
  await ask(unlockMedium, { botId: isaura.userId, url: theirs.url, ...payment })
  for (const photo of [theirs, other]) await findUnlocked(isaura, photo)
  expect([theirs, other].map(photo => unlockedMedia().isLocked(photo))).toEqual([false, true])
})
