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

test.each(['photo', 'personaPicture', 'scene'] as const)('a %s is ordered under one id, however often', async name => {
  const { generations, photo } = await signedIn()
  const { [name]: kind } = await import('.')
  const ids: string[] = []
  network.send = async (path, request) => {
    if (!/\/img\/.*generate/.test(path)) return network.works(path, request)
    const { operationId, operationID } = JSON.parse(String(request.body))
    ids.push(operationId ?? operationID)
    return network.isDown(path, request)
  }
  const wish = { botId: 'isaura', from: 'test', prompt: 'A king', msgId: 'm', draftId: 'd' }
  await generations().start(kind as typeof photo, kind.wish.read(wish) as never)
  await expect.poll(() => ids.length).toBeGreaterThan(1)
  expect(new Set(ids).size).toBe(1)
})
