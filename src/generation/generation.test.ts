/*
 * Tests how orders for pictures behave when the network or the service lets them down: lost
 * answers, refusals, failed drawings and errors that pass. Each test starts the app through
 * `signedIn` and then replaces `network.send` to spoil chosen requests, handing the others on to
 * `network.works`. Results arrive in the background after `start` has resolved, so they are
 * awaited with `expect.poll`.
 */
import { expect, test } from 'vitest'
import { network, startApp } from '../../tests/startApp'

/**
 * Starts the app, signs in if needed and returns what the tests work with. The modules are
 * imported here, after `startApp`, not at the top of the file. `results` and `gems` are functions
 * because both values change during a test, and `gems` refreshes the user first.
 */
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
  // The first request with `/img/` in its path does reach `network.works`, but its answer is
  // thrown away and the app gets that of `isDown`. `network.send` is reset before that, so the
  // repeated order goes through.
  network.send = async (path, request) => {
    await network.works(path, request)
    if (!path.includes('/img/')) return network.works(path, request)
    network.send = network.works
    return network.isDown(path, request)
  }
  expect(await generations().start(photo, wish)).toBe(true)
  // The order counts as started although no id has come back yet, hence the empty `taskId`.
  expect(generations().of(photo, 'b')?.taskId).toBe('')
  await expect.poll(() => results().length).toBe(4)
  // The service has seen the order twice, yet the balance may fall by one price only.
  expect(await gems()).toBe(before - generations().all[0]!.price)
})

test('a refused order tells the reason, and leaves the pictures before it alone', async () => {
  const { generations, photo, wish, results, toast } = await signedIn()
  await generations().start(photo, wish)
  // Same character, so both orders have the same subject, and `results` looks in the same place
  // for either. The refused one must not displace the first.
  expect(await generations().start(photo, { ...wish, prompt: 'underage' })).toBe(false)
  expect(toast.message?.text).toContain('Gems kept')
  await expect.poll(() => results().length).toBe(4)
})

test('nobody is told that a reviewer refused what could not be drawn', async () => {
  const { generations, photo, wish, toast } = await signedIn()
  // Nothing in this answer speaks of a refused picture: all four failed and `images` is empty. So
  // the general message is expected, with the gems returned.
  const data = { taskStatus: 3, failedNum: 4, refundGems: 20, images: [] }
  network.send = async (path, request) =>
    path.includes('/img/progress') ? Response.json({ errCode: 0, data }) : network.works(path, request)
  await generations().start(photo, wish)
  await expect.poll(() => toast.message?.text).toBe('Sorry, generation failed. Your gems are back!')
})

test.each([429, 500, 503])(
  'what was paid for is not given up because the service answers with %s for a while',
  async code => {
    const { generations, photo, wish, results } = await signedIn()
    // Counts the spoiled progress requests. The first two get the error, both as HTTP status and
    // as `errCode`, and from the third on they pass.
    let refused = 0
    network.send = async (path, request) => {
      if (!path.includes('/img/progress') || refused === 2) return network.works(path, request)
      refused++
      return Response.json({ errCode: code, errMsg: 'Busy', data: null }, { status: code })
    }
    expect(await generations().start(photo, wish)).toBe(true)
    // Makes sure that both errors have really happened before the pictures are awaited.
    await expect.poll(() => refused).toBe(2)
    await expect.poll(() => results().length).toBe(4)
  },
)

test.each(['photo', 'personaPicture', 'scene'] as const)('a %s is ordered under one id, however often', async name => {
  const { generations, photo } = await signedIn()
  const { [name]: kind } = await import('.')
  // The ids of all orders sent. None gets through, so the app keeps repeating the order, and
  // either spelling of the field is read from the body.
  const ids: string[] = []
  network.send = async (path, request) => {
    if (!/\/img\/.*generate/.test(path)) return network.works(path, request)
    const { operationId, operationID } = JSON.parse(String(request.body))
    ids.push(operationId ?? operationID)
    return network.isDown(path, request)
  }
  // One wish with the fields for all three kinds, which each kind reads through its own `wish`.
  const wish = { botId: 'isaura', from: 'test', prompt: 'A king', msgId: 'm', draftId: 'd' }
  await generations().start(kind as typeof photo, kind.wish.read(wish) as never)
  // With a single order, the check for one distinct id would prove nothing.
  await expect.poll(() => ids.length).toBeGreaterThan(1)
  expect(new Set(ids).size).toBe(1)
})

test.each([
  ['could not be drawn', { taskStatus: 3, images: [] }],
  ['a reviewer refused', { taskStatus: 2, images: [{ url: '/a.webp', isSafe: false, blurUrl: '/b.webp' }] }],
])('a scene that %s stays as failed, also after a restart, and can be drawn again', async (_, data) => {
  await signedIn()
  const { ask } = await import('../api')
  const { importMessages } = await import('../contract')
  const { generations, scene, scenePicture } = await import('.')
  const { MessageStatus, TaskStatus } = await import('../models')
  const said = { userId: '', botId: 'isaura', clientMsgId: 'a', msgFrom: 101, contentType: 101 }
  const message = {
    ...said,
    content: 'She lights the lamp.',
    sendTime: 1,
    senderPlatformId: 0,
    sessionType: 1,
    status: MessageStatus.succeeded,
  }
  const imported = await ask(importMessages, { messages: [{ ...message, attachedInfo: null, ex: null, pin: false }] })
  // The scene belongs to a message, so one is imported first and its `seq` goes into the wish.
  const wish = { botId: 'isaura', from: 'chat', msgId: 'a', seq: imported.data.seqList[0]!, taskId: '' }
  network.send = async (path, request) =>
    path.includes('/img/context/progress') ? Response.json({ errCode: 0, data }) : network.works(path, request)
  expect(await generations().start(scene, wish)).toBe(true)
  const { taskId } = generations().of(scene, 'a')!
  // The failure is kept with the scene's picture, while the task itself goes away. That is why the
  // next line finds none.
  await expect.poll(() => scenePicture(taskId).get().taskStatus).toBe(TaskStatus.failed)
  expect(generations().of(scene, 'a')).toBeUndefined()

  // From here on the service draws normally. The second `signedIn` starts the app again, and the
  // failed status must be found through the newly imported modules.
  network.send = network.works
  const again = await signedIn()
  const after = await import('.')
  expect(after.scenePicture(taskId).get().taskStatus).toBe(TaskStatus.failed)
  // The new order names the failed `taskId`, and its picture is expected under that same id.
  expect(await again.generations().start(after.scene, { ...wish, taskId })).toBe(true)
  await expect.poll(() => after.scenePicture(taskId).get().images.length).toBe(1)
})
