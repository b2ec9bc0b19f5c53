/*
 * Plays the way of a user through photos and films against a whole service: ordering, waiting,
 * picking for the chat, filming, and paying. `signedIn` starts a service and an app for each test,
 * and the tests speak to it through its paths. Where an answer doesn't tell enough, they read the
 * stored orders from `drawnPicture`, or change them there. Drawing goes on after an order is
 * answered, so whatever needs a finished picture or film has to poll for it.
 */
import sharp from 'sharp'
import { expect, test } from 'vitest'
import { plain } from '../../src/i18n/filled'
import { FilmStatus } from '../../src/models'
import { TestApp, TestService } from '../TestApp'

/**
 * The fields that the orders have in common. Each test adds its prompt and overrides what differs,
 * such as `price: 0` for a free selfie.
 */
const ordered = { operationID: 'a', botId: 'isaura', price: 20, from: 'chat_page', style: [] }

/**
 * Starts with 100 gems unless a service is given. Passing one with the storage of another lets a
 * test go on where that one stopped.
 */
async function signedIn(service = new TestService(undefined, { GEMS: '100' })) {
  const app = new TestApp(service)
  await app.signIn()
  const gems = async () => (await app.post('/user/me')).data.user.gems
  // Asks the same path until `isOver` accepts the data, then asks once more, because the poll
  // itself hands back only true or false.
  const finished = async (
    path: string,
    body: object,
    isOver: (data: { url: string; taskStatus: number }) => boolean,
  ) => {
    const ask = async () => (await app.post(path, body)).data
    await expect.poll(async () => isOver(await ask()), { timeout: 20_000 }).toBe(true)
    return ask()
  }
  return { service, app, gems, finished }
}

test('selfies show what was asked for, land in the chat once, and come alive as a film that is paid once', async () => {
  const { service, app, gems, finished } = await signedIn()
  const { taskId } = (await app.post('/img/user/generate/v2', { ...ordered, prompt: 'waving at the beach' })).data
  const { images } = await finished('/img/user/progress/v2', { taskId }, ({ taskStatus }) => taskStatus === 2)
  const photos = images.map(({ url }: { url: string }) => url)
  // The stored work is the order as JSON, so the pose and the scene can be compared without
  // looking at pixels.
  const works = service.storage.all('select work from drawnPicture where drawingId = ?', taskId)
  const shown = works.map(({ work }) => JSON.parse(String(work)).traits.photo)
  expect(shown).toEqual(Array(4).fill(expect.objectContaining({ pose: 'wave', scene: 'beach' })))
  // One task draws four pictures, and no two of them may have the same expression.
  expect(new Set(shown.map(({ expression }) => expression)).size).toBe(4)

  const stranger = new TestApp(service)
  await stranger.signIn('stranger')
  const wordsFor = async (who: TestApp) => (await who.get('/img/prompt', { url: photos[0] })).data.prompt
  // Somebody else who knows the address of the picture gets empty words, not an error.
  expect([await wordsFor(app), await wordsFor(stranger)]).toEqual(['waving at the beach', ''])

  const pick = { taskId, botId: 'isaura', chatBotId: 'isaura', images: photos.slice(0, 2), source: 'selfie' }
  // Picking the same pictures again succeeds, but must not send them again: two pictures picked
  // twice leave two messages.
  for (const _ of ['sent', 'repeated']) expect((await app.post('/img/v2/pick', pick)).errCode).toBe(0)
  const messages = async () => (await app.messages('/msg/history', { botId: 'isaura', pageSize: 9 })).data.history
  expect((await messages()).filter((message: { content_type: number }) => message.content_type === 102)).toHaveLength(2)
  // This address isn't among the pictures of the task, so it can't get into the chat.
  expect((await app.post('/img/v2/pick', { ...pick, images: ['/uploads/x'] })).errCode).toBe(404)
  const { imgs } = (await app.post('/character/v2/listSelfiePhoto', { botId: 'isaura', source: 'selfie' })).data
  expect(imgs.map(({ url }: { url: string }) => url).sort()).toEqual(photos.slice(0, 2).sort())

  const picture = { botId: 'isaura', url: photos[0], styleId: 'snow', from: 'image_previewer' }
  // A length of 600 is refused before anything is paid, which the balance further down confirms.
  expect((await app.post('/video/generate', { ...picture, operationId: 'a', duration: 600 })).errCode).toBe(400)
  const film = { ...picture, operationId: 'b', duration: 8, withAudio: true, prompt: 'waves: "Good night!"' }
  const { videoId } = (await app.post('/video/generate', film)).data
  // The same `operationId` leads to the same film, so an app that repeats a request doesn't pay
  // twice. Of 100 gems, 20 went to the selfies and 55 to one film, which leaves 25.
  expect((await app.post('/video/generate', film)).data.videoId).toBe(videoId)
  expect(await gems()).toBe(100 - 20 - 55)
  // The service ends in the middle.
  const later = await signedIn(new TestService(service.storage, { GEMS: '100' }))
  const progress = async () => (await later.app.get('/video/progress', { videoId })).data
  await expect.poll(async () => (await progress()).url, { timeout: 60_000 }).not.toBe('')
  const file = await later.service.fetch((await progress()).url)
  expect(file.headers.get('content-type')).toBe('video/mp4')
  // `withSound` writes a box of this name for the sound track, so finding it tells that the film
  // isn't silent.
  expect(Buffer.from(await file.arrayBuffer()).includes('mp4a')).toBe(true)
  // Still 100 - 20 - 55: going on with the film after the restart costs nothing more.
  expect(await later.gems()).toBe(25)
})

test('who is in a photo with a character looks like their own picture', async () => {
  const { service, app } = await signedIn()
  const portrait = sharp('service/cast/pictures/juno.webp')
  // Cuts a square out of the portrait, so that the user's own picture shows a face with a known
  // hair colour.
  const face = await portrait.extract({ left: 105, top: 345, width: 540, height: 540 }).jpeg().toBuffer()
  await app.post('/user/updateProfile', { avatarUrl: await app.upload(face) })
  const { taskId } = (await app.post('/img/user/generate/v2', { ...ordered, prompt: 'a selfie with me' })).data
  const work = service.storage.get('select work from drawnPicture where drawingId = ?', taskId)
  // The prompt says nothing about hair. Pink can only come from the uploaded picture, and it
  // belongs to `photo.user`, not to the character.
  expect(JSON.parse(String(work?.work)).traits.photo.user.traits.hair.colour).toBe('pink')
})

test('a character looks in photos like the picture that their creator uploaded', async () => {
  const { service, app } = await signedIn()
  const portrait = sharp('service/cast/pictures/hokusai.webp')
  const face = await portrait.extract({ left: 105, top: 345, width: 540, height: 540 }).jpeg().toBuffer()
  const [avatarUrl, backgroundUrl] = [await app.upload(face), await app.upload(await portrait.jpeg().toBuffer())]
  const baseInfo = { name: 'Odo', avatarUrl, backgroundUrl, voiceId: 'bear' }
  const promptInfo = {
    description: 'Odo has a grey beard.',
    hiddenSecret: 'The machine.',
    greeting: 'What do you hear?',
  }
  const character = { operationID: 'odo', identity: 'Inventor', baseInfo, promptInfo }
  const botId = (await app.post('/bot/create', character)).data.userId
  const { taskId } = (await app.post('/img/user/generate/v2', { ...ordered, botId, prompt: 'at the beach' })).data
  const work = service.storage.get('select work from drawnPicture where drawingId = ?', taskId)
  // The words tell only of a grey beard, so the bald head and the fair skin have to come from the
  // picture. The pattern accepts any beard whose name doesn't begin with "none".
  expect(JSON.parse(String(work?.work)).traits).toMatchObject({
    sex: 'man',
    beard: expect.stringMatching(/^(?!none)/),
    skin: 'fair',
    hair: { style: 'bald' },
  })
})

test('a photo of the user beside a character becomes a film', async () => {
  const { app } = await signedIn()
  // A plain blue area will do as a photo, since the test looks only at whether the film succeeds.
  const photo = sharp({ create: { width: 160, height: 120, channels: 3, background: 'blue' } })
  const url = await app.upload(await photo.jpeg().toBuffer())
  const film = { operationId: 'a', botId: 'isaura', url, styleId: 'pair', from: 'chat_bottom' }
  const { videoId } = (await app.post('/video/generate', film)).data
  const progress = async () => (await app.get('/video/progress', { videoId })).data
  await expect.poll(async () => (await progress()).status, { timeout: 60_000 }).toBe(FilmStatus.successful)
})

// An empty notice means that the wish can be fulfilled. The first and the last row belong
// together: riding a horse can't be drawn, but in quotes it is only spoken and raises no
// objection.
test.each([
  [{ prompt: 'riding a horse', botId: 'isaura' }, "I can't draw riding or a horse yet."],
  [{ prompt: 'at the beach with your friend', botId: 'isaura' }, ''],
  [{ url: '/uploads/of-the-user', styleId: 'wave' }, 'Only the camera and the air can move in this picture.'],
  [{ url: '/pictures/isaura.webp', styleId: 'wave', botId: 'isaura' }, ''],
  [{ url: '/pictures/isaura.webp', prompt: 'waves: “I rode a horse”', botId: 'isaura' }, ''],
])('before anything is paid, %j is answered with "%s"', async (wish, notice) => {
  const { app } = await signedIn()
  expect(plain((await app.post('/img/check', wish)).data.notice)).toBe(notice)
})

test('one selfie a day is free, more are for notices, and what fails comes back', async () => {
  const { service, app, gems } = await signedIn()
  const order = (operationID: string) =>
    app.post('/img/user/generate/v2', { ...ordered, operationID, prompt: 'at the beach', price: 0 })
  // First the free selfies that are left, then how many more can still be earned by notices today.
  const left = async () => {
    const { remainingQuota, adsQuota } = (await app.post('/user/quota')).data
    return [remainingQuota.selfieCount, adsQuota.remainAdsSelfieCount]
  }
  const { taskId } = (await order('a')).data
  // A repeated order gets its old task back, although the free selfie of the day is already used.
  // A new id is refused.
  expect((await order('a')).data.taskId).toBe(taskId)
  expect((await order('b')).errCode).toBe(1100)
  expect(await left()).toEqual([0, 3])
  // The same notice counts once: one selfie is earned, and two more notices remain instead of
  // three.
  for (const _ of ['watched', 'repeated']) await app.post('/user/quota/incFreeSelfie', { operationID: 'notice' })
  expect(await left()).toEqual([1, 2])
  // The id that was refused above works now, so a refusal doesn't use it up.
  expect((await order('b')).errCode).toBe(0)
  // What a notice has earned can't be spent under its own id, too.
  expect((await order('notice')).errCode).toBe(1100)
  expect([await left(), await gems()]).toEqual([[0, 2], 100])

  // Marks a picture of the first task as failed in the storage, which gives its free selfie back:
  // from 0 to 1.
  service.storage.run('update drawnPicture set hasFailed = 1 where drawingId = ?', taskId)
  expect(await left()).toEqual([1, 2])
  // A day later the notices are back at three. The selfie that came back isn't added to the new
  // one, so 1 is left, not 2.
  service.now += 24 * 60 * 60_000
  expect(await left()).toEqual([1, 3])
})
