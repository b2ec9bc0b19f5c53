import { expect, test } from 'vitest'
import { network, startApp } from '../../tests/startApp'

async function signedIn() {
  const { signIn, userManager } = await startApp()
  if (!userManager.isSignedIn) await signIn()
  const { finishedResults, generations, PhotoWish, photo } = await import('.')
  const { toast } = await import('../ui')
  const wish = PhotoWish.make({ botId: 'b', from: 'create_bot', prompt: 'A king by the sea' })
  const results = () => finishedResults(generations().of(photo, 'b')!)
  const gems = async () => (await userManager.refreshUser()) && userManager.user.gems
  return { generations, photo, wish, results, gems, toast }
}

test('pictures are drawn while the app is closed, and wait until the user has chosen', async () => {
  const { generations, photo, wish } = await signedIn()
  expect(await generations().start(photo, wish)).toBe(true)
  const again = await signedIn()
  expect(again.generations().of(photo, 'b')?.progress).toBeLessThan(1)
  again.generations().resume()
  await expect.poll(() => again.results().length).toBe(4)
  await expect.poll(() => again.toast.message?.picture).toBe(again.results()[0]!.thumbnailUrl)
  again.generations().discard(again.generations().of(photo, 'b')!)
  expect((await signedIn()).generations().all).toEqual([])
})

test('when the answer to an order is lost, the order is repeated and paid once', async () => {
  const { generations, photo, wish, results, gems } = await signedIn()
  const before = (await gems()) as number
  network.send = async (path, request) => {
    await network.works(path, request)
    if (!path.includes('/img/')) return network.works(path, request)
    network.send = network.works
    return network.isDown(path, request)
  }
  expect(await generations().start(photo, wish)).toBe(true)
  expect(generations().of(photo, 'b')?.taskId).toBe('')
  await expect.poll(() => results().length).toBe(4)
  expect(await gems()).toBe(before - generations().all[0]!.price)
})

test('a refused order tells the reason, and leaves the pictures before it alone', async () => {
  const { generations, photo, wish, results, toast } = await signedIn()
  await generations().start(photo, wish)
  expect(await generations().start(photo, { ...wish, prompt: 'underage' })).toBe(false)
  expect(toast.message?.text).toContain('Gems kept')
  await expect.poll(() => results().length).toBe(4)
})

test.each([429, 500, 503])(
  'what was paid for is not given up because the service answers with %s for a while',
  async code => {
    const { generations, photo, wish, results } = await signedIn()
    let refused = 0
    network.send = async (path, request) => {
      if (!path.includes('/img/progress') || refused === 2) return network.works(path, request)
      refused++
      return Response.json({ errCode: code, errMsg: 'Busy', data: null }, { status: code })
    }
    expect(await generations().start(photo, wish)).toBe(true)
    await expect.poll(() => refused).toBe(2)
    await expect.poll(() => results().length).toBe(4)
  },
)
