import { readFileSync } from 'node:fs'
import { createServer } from 'node:http'
import { json } from 'node:stream/consumers'
import sharp from 'sharp'
import { expect, onTestFinished, test } from 'vitest'
import { TestApp, TestService } from '../TestApp'

const order = { operationID: 'a', botId: 'b', prompt: 'A knight in the snow', price: 20, from: 'create_bot' }

async function signedIn(service = new TestService(undefined, { GEMS: '50' })) {
  const app = new TestApp(service)
  await app.signIn()
  const gems = async () => (await app.post('/user/me')).data.user.gems
  const result = async (taskId: string) => (await app.post('/img/progress', { taskId })).data
  const finished = async (taskId: string) => {
    await expect.poll(async () => (await result(taskId)).taskStatus).toBeGreaterThan(1)
    return result(taskId)
  }
  return { service, app, gems, result, finished }
}

test('several different pictures are drawn for one payment, however often the order arrives', async () => {
  const { service, app, gems, finished } = await signedIn()
  const { data } = await app.post('/img/generate/v2', order)
  expect(data.user.gems).toBe(30)
  const { taskStatus, progress, images } = await finished(data.taskId)
  expect([taskStatus, progress, images.length]).toEqual([2, 1, 4])
  const files = await Promise.all(
    images.map(async ({ url }: { url: string }) => Buffer.from(await (await service.fetch(url)).arrayBuffer())),
  )
  expect(new Set(files.map(file => file.toString('base64'))).size).toBe(4)
  expect((await app.post('/img/generate/v2', order)).data.taskId).toBe(data.taskId)
  expect(await gems()).toBe(30)
})

test('a picture that was paid for is drawn after a restart, and belongs to its owner alone', async () => {
  const { service, app } = await signedIn()
  const { taskId } = (await app.post('/img/generate/v2', order)).data
  const again = await signedIn(new TestService(service.storage, { GEMS: '50' }))
  expect((await again.finished(taskId)).images).toHaveLength(4)
  const other = new TestApp(again.service)
  await other.signIn('other')
  expect((await other.post('/img/progress', { taskId })).errCode).toBe(404)
})

test('whoever knows all ids of a drawn scene can neither draw it anew nor read how a picture was described', async () => {
  const { service, app, gems } = await signedIn()
  await (await app.say('isaura', 'We sit by the sea', 'said')).text()
  const scene = { operationId: 'a', botId: 'isaura', msgId: 'said', seq: 1 }
  const { taskId } = (await app.post('/img/context/generate', scene)).data
  const { uploadUrl, cdnUrl } = (await app.messages('/file/get_upload_url', { contentType: 'image/jpeg' })).data
  const photo = sharp({ create: { width: 99, height: 99, channels: 3, background: 'blue' } })
  await service.fetch(uploadUrl, { method: 'PUT', body: new Uint8Array(await photo.jpeg().toBuffer()) })
  const described = (await app.post('/img/prompt/gen', { url: cdnUrl })).data.taskId
  const promptFor = async (who: TestApp) =>
    (await who.get('/img/prompt/gen/progress', { taskId: described })).data.prompt as string
  await expect.poll(() => promptFor(app)).not.toBe('')

  const other = new TestApp(service)
  await other.signIn('other')
  const said = { botId: 'isaura', clientMsgId: 'said', msgFrom: 100, contentType: 101, content: 'Me', sendTime: 1 }
  await other.messages('/msg/v2/batch_import', { messages: [said] })
  const again = { operationId: 'b', taskId, botId: 'isaura' }
  expect((await other.post('/img/context/regenerate', again)).errCode).toBe(404)
  expect(await promptFor(other)).toBe('')
  expect((await app.post('/img/context/regenerate', again)).errCode).toBe(0)
  expect(await gems()).toBe(30)
})

test('who is in a picture is told, so that the character can sound like them', async () => {
  const { app, finished } = await signedIn()
  const { taskId } = (await app.post('/img/generate/v2', { ...order, prompt: 'a baker', gender: 0 })).data
  const { images } = await finished(taskId)
  expect(images.map(({ gender }: { gender: number }) => gender)).toEqual([1, 2, 1, 2])
})

test('what could not be drawn is paid back once', async () => {
  const { service, app, gems } = await signedIn()
  const { taskId } = (await app.post('/img/generate/v2', order)).data
  service.storage.run(`update drawnPicture set work = '{"traits":{"scene":"nowhere"}}', url = null where number < 2`)
  const later = await signedIn(new TestService(service.storage, { GEMS: '50' }))
  expect(await later.finished(taskId)).toMatchObject({ taskStatus: 2, failedNum: 2, refundGems: 10 })
  expect(await gems()).toBe(40)
})

test('an image model draws whatever is described, and our studio where it fails', async () => {
  const b64_json = readFileSync('service/drawing/examples/1-man.webp', 'base64')
  const asked: unknown[] = []
  const model = createServer(async (request, response) => {
    asked.push([request.url, await json(request)])
    response.statusCode = asked.length === 1 ? 500 : 200
    response.end(JSON.stringify({ data: [{ b64_json }] }))
  }).listen(0)
  onTestFinished(() => void model.close())
  const { port } = model.address() as { port: number }
  const settings = { GEMS: '50', IMAGE_URL: `http://localhost:${port}/v1`, IMAGE_NAME: 'painter' }
  const { app, finished } = await signedIn(new TestService(undefined, settings))
  const { data } = await app.post('/img/generate/v2', { ...order, prompt: 'a man on a bicycle' })
  expect(await finished(data.taskId)).toMatchObject({ taskStatus: 2, failedNum: 0 })
  expect(asked).toHaveLength(4)
  const prompt = expect.stringContaining('a man on a bicycle')
  expect(asked[0]).toMatchObject(['/v1/images/generations', { model: 'painter', prompt, n: 1 }])
})

test.each([
  ['nothing', { prompt: ' ' }, 400],
  ['a forbidden word', { prompt: 'something underage' }, 6002],
  ['a child', { prompt: 'a 12-year-old boy' }, 400],
  ['an outdated price', { price: 1 }, 400],
  ["somebody else's picture", { url: '/uploads/x' }, 404],
])('refuses %s and charges nothing', async (_, changes, code) => {
  const { app, gems } = await signedIn()
  expect((await app.post('/img/generate/v2', { ...order, ...changes })).errCode).toBe(code)
  expect(await gems()).toBe(50)
})
