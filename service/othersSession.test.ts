import sharp from 'sharp'
import { expect, test } from 'vitest'
import type { Field } from '../src/common/record'
import * as contract from '../src/contract'
import { CustomBotStatus } from '../src/models'
import { SqliteStorage } from './storage/SqliteStorage'
import { TestApp, TestService } from './TestApp'

type AnyRequest = contract.Request<Record<string, unknown>, unknown>

/** Every request that can change something. */
const changing = Object.values(contract)
  .filter((value): value is AnyRequest => (value as AnyRequest)?.method === 'POST')
  .map(request => [request.path, request] as const)

/** These may change what somebody else has: whoever blocks a person is no longer followed by them. */
const mayTouchOthers = ['/bot_creator/block']

/** Somebody who has something of everything, and the ids of it, by the names that requests have for them. */
async function somebody(service: TestService) {
  const ada = new TestApp(service)
  await ada.signIn('ada')
  const { userId } = ada
  const persona = { operationID: 'a', name: 'Ada', description: '', gender: 1, isGlobal: true }
  const { personaId } = (await ada.post('/user/persona/add', persona)).data ?? {}
  const { historyList } = (await ada.post('/character/history/create', { originalBotId: 'isaura', title: 'Two' })).data
  const about = { title: 'Mine', description: '', public: 1, characterIds: ['isaura', 'pim'] }
  const collection = await ada.post('/character/collections', { operationId: 'b', ...about })
  const comment = await ada.post('/media/comment/create', { operationId: 'c', botId: 'isaura', content: 'Hello' })
  await (await ada.say('isaura', 'Good evening', 'said')).text()
  await ada.post('/character/like', { botId: 'isaura', status: 1 })
  await ada.post('/character/nickname', { botId: 'isaura', nickname: 'Light' })
  const historyBotId = historyList.at(-1).historyBotId
  return {
    ...{ userId, fromUserId: userId, toUserId: userId, creatorId: userId, creatorUserId: userId, personaId },
    ...{ historyBotId, chatId: historyBotId, botId: 'isaura', originalBotId: 'isaura', targetId: 'isaura' },
    ...{ collectionId: collection.data.collectionId, commentIdStr: comment.data.commentIdStr, characterIds: ['pim'] },
    ...{ messageId: 'said', msgId: 'said', userMsgId: 'said', botIdList: ['isaura', historyBotId], title: 'Taken' },
    ...{ name: 'Taken', content: 'Taken', operationId: 'x', operationID: 'x', gems: 10 },
  } as Record<string, unknown>
}

/** Everything in the service's file that belongs to a user, and to nobody else. */
function belongings(storage: SqliteStorage, userId: string, other: string): string[] {
  const tables = storage.all(`select name from sqlite_master where type = 'table' and sql not like '%virtual%'`)
  return tables.flatMap(({ name }) =>
    storage
      .all(`select * from "${name}"`)
      .map(row => `${name} ${JSON.stringify(row)}`)
      .filter(row => row.includes(userId) && !row.includes(other)),
  )
}

test('no request changes what belongs to another account, whatever ids it names', async () => {
  const storage = new SqliteStorage()
  const service = new TestService(storage)
  const ids = await somebody(service)
  const tables = belongings(storage, String(ids.userId), 'nobody').map(row => row.split(' ')[0])
  expect(tables).toEqual(expect.arrayContaining(['persona', 'message', 'history', 'tie', 'collection', 'comment']))
  const touched: string[] = []
  for (const [path, request] of changing) {
    const stranger = new TestApp(service)
    await stranger.signIn(`stranger ${path}`)
    const before = belongings(storage, String(ids.userId), stranger.userId)
    const fields = Object.entries(request.sent.fields as Record<string, Field<unknown>>)
    const input = Object.fromEntries([
      ...fields.map(([name, field]) => [name, ids[name] ?? field.fallback()]),
      ...Object.keys(request.added).map(name => [name, ids[name]]),
    ])
    if (/^\/(msg|file)\//.test(path)) await stranger.messages(path, input)
    else await (await stranger.stream(path, input)).text()
    const after = belongings(storage, String(ids.userId), stranger.userId)
    if (after.join() !== before.join() && !mayTouchOthers.includes(path)) touched.push(path)
  }
  expect(changing.length).toBeGreaterThan(50)
  expect(touched).toEqual([])
})

/** Makes a character whom only their creator may know of, who is in a public collection and has been talked about. */
async function hidden(service: TestService) {
  const ada = new TestApp(service)
  await ada.signIn('ada')
  const { uploadUrl, cdnUrl: url } = (await ada.messages('/file/get_upload_url', { contentType: 'image/jpeg' })).data
  const picture = await sharp({ create: { width: 64, height: 64, channels: 3, background: 'red' } })
    .jpeg()
    .toBuffer()
  await service.fetch(uploadUrl, { method: 'PUT', body: new Uint8Array(picture) })
  const promptInfo = { description: 'Zebulon bakes.', hiddenSecret: 'Zebulon steals.', greeting: 'Zebulon here.' }
  const baseInfo = {
    name: 'Zebulon',
    avatarUrl: url,
    backgroundUrl: url,
    voiceId: 'bear',
    visibility: CustomBotStatus.Public,
    gender: 2,
  }
  const { userId: botId } = (
    await ada.post('/bot/create', { operationID: 'one', identity: 'Baker', baseInfo, promptInfo })
  ).data
  const about = { title: 'Mine', description: '', public: 1, characterIds: [botId] }
  const { collectionId } = (await ada.post('/character/collections', { operationId: 'b', ...about })).data
  const say = { botId, content: 'I know Zebulon', operationId: 'c' }
  const { commentIdStr } = (await ada.post('/media/comment/create', say)).data
  await ada.post('/media/comment/create', { ...say, operationId: 'd', replyToIdStr: commentIdStr })
  await ada.post('/bot/update', { botId, visibility: CustomBotStatus.Private })
  return {
    ...{
      botId,
      originalBotId: botId,
      targetId: botId,
      code: botId,
      bot_id: botId,
      characterIds: [botId],
      botIdList: [botId],
    },
    ...{ collectionId, commentIdStr, creatorId: ada.userId, creatorUserId: ada.userId, search: 'Zebulon', action: 1 },
    ...{ page: 1, pageSize: 10, nickname: 'Z', clientMsgId: 'a', userMsgId: 'b', contentType: 101, message: 'Hi' },
  } as Record<string, unknown>
}

test('no request tells others about a private character', async () => {
  const service = new TestService()
  const ids = await hidden(service)
  const stranger = new TestApp(service)
  await stranger.signIn('stranger')
  const telling = new Set<string>()
  const all = Object.values(contract).filter(
    (value): value is AnyRequest => 'path' in Object(value) && 'sent' in Object(value),
  )
  // What is stored for them the first time may be told the second time.
  for (const { method, path, sent } of [...all, ...all]) {
    if (/^\/auth\//.test(path)) continue
    const fields = Object.entries(sent.fields as Record<string, Field<unknown>>)
    const input = Object.fromEntries(fields.map(([name, field]) => [name, ids[name] ?? field.fallback()]))
    const texts = Object.fromEntries(Object.entries(input).map(([name, value]) => [name, String(value)]))
    const answer = /^\/(msg|file)\//.test(path)
      ? await stranger.messages(path, input)
      : method === 'GET'
        ? await stranger.get(path, texts)
        : await stranger.post(path, input)
    if (JSON.stringify(answer).includes('Zebulon')) telling.add(path)
  }
  expect(all.length).toBeGreaterThan(100)
  expect([...telling]).toEqual([])
  expect((await service.fetch(`/home-screen/${ids.botId}`)).status).toBe(404)
})

test('a deleted account leaves nothing behind', async () => {
  const storage = new SqliteStorage()
  const service = new TestService(storage)
  const { userId } = await somebody(service)
  const [ada, friend] = [new TestApp(service), new TestApp(service)]
  await ada.signIn('ada')
  await ada.post('/user/feedback', { content: 'Goodbye', source: 'bot_feedback' })
  await ada.post('/track/event', { events: [{ event_type: 'ChatPageShow', data: { user_id: userId }, timestamp: 1 }] })
  await friend.signIn('friend')
  await friend.post('/follow', { creatorId: userId })
  expect((await ada.post('/user/me')).data.user.follower).toBe(1)

  await ada.post('/auth/deleteAccount', { userId })
  expect(await ada.post('/user/me')).toMatchObject({ errCode: 21415 })
  expect(belongings(storage, String(userId), 'nobody')).toEqual([])
  expect((await ada.signIn('ada')).data.isRegister).toBe(true)
})

/** Signing in, and what is shown before. */
const isForAnybody = (path: string) =>
  /^\/auth\/(verify|web\/(begin|collect))|emailCode$|phoneVerification$|blockedPages$/.test(path)

test('whoever is not signed in can change nothing', async () => {
  const nobody = new TestApp(new TestService())
  const answered: string[] = []
  for (const [path, request] of changing) {
    nobody.session = 'gone'
    const isMessages = /^\/(msg|file)\//.test(path)
    const { errCode } = await (isMessages ? nobody.messages(path) : nobody.post(path, request.sent.make()))
    // Some paths of other services don't exist here.
    if (errCode !== 21402 && errCode !== 404 && !isForAnybody(path)) answered.push(`${path} ${errCode}`)
  }
  expect(answered).toEqual([])
})
