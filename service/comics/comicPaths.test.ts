import { expect, test } from 'vitest'
import { TestApp, TestService } from '../TestApp'

const plot = Array.from({ length: 15 }, (_, i) => `We open door number ${i}, and there is a room with a cup in it.`)
const request = { prepareRequestId: 'script', botId: 'pim', mode: 'creative', prompt: plot.join(' ') }

async function signedIn(service = new TestService(undefined, { GEMS: '100' })) {
  const app = new TestApp(service)
  await app.signIn()
  const gems = async () => (await app.post('/user/me')).data.user.gems
  const finished = async (taskId: string) => {
    const result = async () => (await app.post('/img/comic/progress', { taskId })).data
    await expect.poll(async () => (await result()).taskStatus, { timeout: 30_000 }).toBeGreaterThan(1)
    return result()
  }
  const comic = async (comicSeriesId: string) =>
    (await app.post('/character/v3/comicSeries/detail', { botId: 'pim', comicSeriesId })).data
  return { service, app, gems, finished, comic }
}

test('a script is free, and each of its pages is paid once, also if the service ends while it draws', async () => {
  const { service, app, gems } = await signedIn()
  const { taskId, status, panels } = (await app.post('/img/comic/script/generate', request)).data
  expect([status, panels.length, await gems()]).toEqual(['script_editable', 5, 100])
  expect((await app.post('/img/comic/script/generate', request)).data.taskId).toBe(taskId)

  const confirm = { confirmRequestId: 'page', taskId, panels: panels.slice(0, 1) }
  await app.post('/img/comic/script/confirm', confirm)
  const again = await signedIn(new TestService(service.storage, { GEMS: '100' }))
  expect((await again.app.post('/img/comic/script/confirm', confirm)).data.taskId).toBe(taskId)
  const { images, taskStatus } = await again.finished(taskId)
  expect([taskStatus, await again.gems()]).toEqual([2, 80])
  const file = await again.service.fetch(images[0].url)
  expect(file.headers.get('content-type')).toBe('image/webp')
})

test('a comic goes on, and a page that is drawn anew takes the place of the old one when it is finished', async () => {
  const { app, finished, comic, gems } = await signedIn()
  const { taskId, panels } = (await app.post('/img/comic/script/generate', request)).data
  await app.post('/img/comic/script/confirm', { confirmRequestId: 'a', taskId, panels: panels.slice(0, 1) })
  await finished(taskId)
  expect(await comic(taskId)).toMatchObject({ pages: [{ taskId }], goesOn: true })

  const next = { operationID: 'b', botId: 'pim', comicSeriesId: taskId, parentTaskId: taskId }
  const second = (await app.post('/img/comic/generate', next)).data.taskId
  await finished(second)
  expect((await app.post('/img/comic/script/progress', { taskId: second })).data.panels[0].narration).toContain(
    'number 8',
  )
  expect(await comic(taskId)).toMatchObject({ pages: [{ taskId }, { taskId: second }], goesOn: false })
  expect((await app.post('/img/comic/generate', { ...next, operationID: 'c', parentTaskId: second })).errCode).toBe(400)

  const anew = (await app.post('/img/comic/script/regenerate', { requestId: 'd', sourceTaskId: second })).data.taskId
  expect((await comic(taskId)).pages).toHaveLength(2)
  await finished(anew)
  expect((await comic(taskId)).pages.map((page: { taskId: string }) => page.taskId)).toEqual([taskId, anew])
  expect(await gems()).toBe(40)
})

test('a next page that is asked for again while its script is written is the same, and is paid once', async () => {
  const { app, finished, gems } = await signedIn()
  const { taskId, panels } = (await app.post('/img/comic/script/generate', request)).data
  await app.post('/img/comic/script/confirm', { confirmRequestId: 'a', taskId, panels: panels.slice(0, 1) })
  await finished(taskId)
  const next = { operationID: 'b', botId: 'pim', comicSeriesId: taskId, parentTaskId: taskId }
  const answers = await Promise.all([next, next].map(request => app.post('/img/comic/generate', request)))
  expect(answers.map(({ errCode }) => errCode)).toEqual([0, 0])
  expect(new Set(answers.map(({ data }) => data.taskId)).size).toBe(1)
  expect(await gems()).toBe(60)
})

test('a comic of a chat goes on with what was said since', async () => {
  const { app, finished, comic } = await signedIn()
  const say = async (text: string, id: string) => (await app.say('pim', text, id)).text()
  for (const [i, text] of ['is this your chair?', 'shall we play chess?', 'i take your queen'].entries())
    await say(text, `m${i}`)
  const chatContent = [
    { messageId: 'm0', type: 'user', content: 'is this your chair?' },
    { messageId: 'x', type: 'bot', content: '*He sits down.* That is my chair.' },
    { messageId: 'm1', type: 'user', content: 'shall we play chess?' },
  ]
  const memory = { ...request, mode: 'memory', prompt: '', chatContent }
  const { taskId, panels } = (await app.post('/img/comic/script/generate', memory)).data
  expect(panels[0].dialogues.map(({ text }: { text: string }) => text)).toContain('Is this your chair?')
  await app.post('/img/comic/script/confirm', { confirmRequestId: 'a', taskId, panels: panels.slice(0, 1) })
  await finished(taskId)
  expect((await comic(taskId)).goesOn).toBe(false)
  for (const [i, text] of ['who taught you chess?', 'do you like sardines?', 'what is in the cup?'].entries())
    await say(text, `n${i}`)
  expect((await comic(taskId)).goesOn).toBe(true)
})

test.each([
  ['somebody without enough gems', { GEMS: '10' }, {}, 400],
  ['an empty script', {}, { panels: [{ narration: ' ' }] }, 400],
  ['a forbidden word', {}, { panels: [{ narration: 'underage' }] }, 6002],
])('refuses %s', async (_, settings, changes, code) => {
  const { app } = await signedIn(new TestService(undefined, settings))
  const { taskId, panels } = (await app.post('/img/comic/script/generate', request)).data
  const answer = await app.post('/img/comic/script/confirm', { confirmRequestId: 'a', taskId, panels, ...changes })
  expect(answer.errCode).toBe(code)
})
