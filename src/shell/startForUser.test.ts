/*
 * Calls `signedIn` three times, each standing for a new start of the app, to check that a photo
 * generation outlives a start, ends in four pictures and stays until it is discarded.
 */
import '@vitest/web-worker'
import { expect, test, vi } from 'vitest'
import { startApp } from '../../tests/startApp'

vi.stubGlobal('location', new URL('http://localhost/'))

async function signedIn() {
  const { signIn, userManager } = await startApp()
  // A later start may find the user still signed in.
  if (!userManager.isSignedIn) await signIn()
  const { finishedResults, generations, PhotoWish, photo } = await import('../generation')
  const { toast } = await import('../ui')
  const { startForUser } = await import('./startForUser')
  const wish = PhotoWish.make({ botId: 'b', from: 'create_bot', prompt: 'A king by the sea' })
  // Looked up anew at each call, so that polling sees the current task.
  const task = () => generations().of(photo, 'b')
  return { generations, photo, wish, task, results: () => finishedResults(task()!), toast, startForUser }
}

test('pictures are drawn while the app is closed, and wait until the user has chosen', async () => {
  const { generations, photo, wish } = await signedIn()
  expect(await generations().start(photo, wish)).toBe(true)
  const again = await signedIn()
  expect(again.task()?.progress).toBeLessThan(1)
  // The task is unfinished up to here. This call resumes it, through `whileSignedIn`.
  again.startForUser()
  await expect.poll(() => again.results().length).toBe(4)
  await expect.poll(() => again.toast.message?.picture).toBe(again.results()[0]!.thumbnailUrl)
  again.generations().discard(again.task()!)
  // Discarding must last, too: a third start finds no task.
  expect((await signedIn()).generations().all).toEqual([])
})
