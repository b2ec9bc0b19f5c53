/*
 * Tries out albums by sending requests to a test service, as the app would, and by calling
 * `albumPage` directly. Tests about a creator's own album start from `creator`, which signs a user
 * in, makes a character and returns helpers bound to both. The tests of likes and of partial films
 * use a character that the service already has.
 */
import { expect, test } from 'vitest'
import { MediaContentModel } from '../../../src/models'
import { TestApp, TestService } from '../../TestApp'
import { albumPage } from './album'

/** A minimal JPEG file, two by two pixels. */
const picture = [0xff, 0xd8, 0xff, 0xc0, 0, 11, 8, 0, 2, 0, 2, 1, 1, 17, 0, 0xff, 0xda, 0, 2, 1, 2, 3, 0xff, 0xd9]

/**
 * Each call makes a service of its own, so no test sees another's uploads. The service is returned
 * as well, for tests that sign in a second user or write to storage.
 */
async function creator() {
  const service = new TestService()
  const app = new TestApp(service)
  await app.signIn('ada')
  // Uploading takes two steps: asking for an address, then putting the bytes there. The bytes are
  // the same each time, but the tests count on a different `cdnUrl` from each call, because an
  // album doesn't take the same address twice.
  const upload = async (): Promise<string> => {
    const { uploadUrl, cdnUrl } = (await app.messages('/file/get_upload_url', { contentType: 'image/jpeg' })).data
    await service.fetch(uploadUrl, { method: 'PUT', body: new Uint8Array(picture) })
    return cdnUrl
  }
  const url = await upload()
  const promptInfo = { description: 'Odo bakes at night.', hiddenSecret: 'Odo cannot read.', greeting: 'Roll?' }
  const baseInfo = { name: 'Odo', avatarUrl: url, backgroundUrl: url, voiceId: 'bear', visibility: 1, gender: 2 }
  const botId: string = (await app.post('/bot/create', { operationID: 'one', identity: 'Baker', baseInfo, promptInfo }))
    .data.userId
  // Action 0 adds photos and 1 removes them. Only the error code is returned, so a refusal can be
  // compared directly.
  const change = async (action: number, ...urls: string[]) =>
    (await app.post('/bot/update', { botId, action, photos: urls.map(url => ({ url, is_public: true })) })).errCode
  // Numbers are sent as text because they travel in the query. `cursors` is spread last and so
  // replaces the defaults, including the page size of two.
  const page = async (by = app, cursors = {}) =>
    (await by.get('/character/photos/v2', { botId, cursor: '0', subCursor: '0', pageSize: '2', ...cursors })).data
  return { service, app, upload, botId, change, page }
}

const urlsOf = (page: { photos: { url: string }[] }) => page.photos.map(({ url }) => url)

test('a creator fills an album and puts it in order, and nobody else does', async () => {
  const { service, app, upload, botId, change, page } = await creator()
  const [a, b, c] = [await upload(), await upload(), await upload()]
  // The new photos get the numbers 1, 2 and 3, which they keep when they are sorted.
  await change(0, a, b, c)
  const sort = [[{ image_url: null }, { image_url: c }, { image_url: a }]]
  await app.post('/bot/sort/images', { bot_id: botId, sort })
  // Holds c and a. The last one shown is a, so the next cursor is its number, 1, and the next
  // position is 2.
  const first = await page()
  expect(urlsOf(first)).toEqual([c, a])

  // Neither a removed photo nor a new one makes the next page skip something.
  await change(1, c)
  await change(0, await upload())
  // The album is now the new photo, a and b. Cursor 1 finds a at index 1, so this page starts at
  // index 2 and holds b alone.
  const rest = await page(app, { cursor: String(first.nextCursor), subCursor: String(first.nextSubCursor) })
  expect([urlsOf(rest), rest.hasMore]).toEqual([[b], false])
  expect(await change(0, 'https://example.com/track.gif')).toBe(400)

  // Kit uses the same service, so the character exists there and only the user differs.
  const kit = new TestApp(service)
  await kit.signIn('kit')
  expect(await page(kit)).toBe(null)
  expect((await kit.post('/bot/sort/images', { bot_id: botId, sort })).errCode).not.toBe(0)
})

test('all films of an album are found, page by page', () => {
  // Without a `seq`, the cursor stays 0 and paging goes by position alone: it starts at 0, 10 and
  // 20 and yields 10, 10 and 5 films.
  const films = Array.from({ length: 25 }, (_, i) => MediaContentModel.make({ url: `/${i}.mp4` }))
  const found: MediaContentModel[] = []
  // The limit of 99 ends the loop if the same page keeps coming back, so the test fails instead of
  // running for ever.
  for (let at = { cursor: 0, subCursor: 0 }, hasMore = true; hasMore && found.length < 99; ) {
    const { page, ...next } = albumPage(films, { ...at, pageSize: 10 })
    found.push(...page)
    hasMore = next.hasMore
    at = { cursor: next.nextCursor, subCursor: next.nextSubCursor }
  }
  expect(found).toEqual(films)
})

test('a photo that becomes the main picture changes places with it', async () => {
  const { app, upload, botId, change, page } = await creator()
  const [a, b] = [await upload(), await upload()]
  await change(0, a, b)
  const { data } = await app.post('/bot/update', { botId, backgroundUrl: b })
  expect(data.backgroundUrl).toBe(b)
  // The former main picture takes the place of b, so there are still two photos and a remains the
  // first.
  const urls = urlsOf(await page(app, { pageSize: '9' }))
  expect([urls.length, urls[0], urls.includes(b)]).toEqual([2, a, false])
})

test('people like pictures of a character, and talk about them', async () => {
  const service = new TestService()
  const [ada, kit] = [new TestApp(service), new TestApp(service)]
  await ada.signIn('ada')
  await kit.signIn('kit')
  const picture = { botId: 'isaura', url: '/pictures/isaura-1.webp' }
  // Status 1 likes a picture, 2 dislikes it and 0 takes either back.
  const like = (by: TestApp, imgUrl: string, status: number) =>
    by.post('/bot/like/image', { botId: 'isaura', imgStatusList: [{ imgUrl, status }] })
  const info = async (by: TestApp) => (await by.post('/media/info', picture)).data
  await like(ada, picture.url, 1)
  await like(kit, picture.url, 1)
  const comment = { operationId: 'one', botId: 'isaura', imageUrl: picture.url, content: 'What a view.' }
  await kit.post('/media/comment/create', comment)
  expect(await info(ada)).toEqual({ likeCount: 2, commentCount: 1, like: 1 })
  await like(ada, picture.url, 0)
  expect(await info(ada)).toEqual({ likeCount: 1, commentCount: 1, like: 0 })
  // Kit goes from like to dislike in one request, which must also end the like: the count falls
  // from 1 to 0.
  await like(kit, picture.url, 2)
  expect(await info(kit)).toEqual({ likeCount: 0, commentCount: 1, like: 2 })
  // This picture belongs to another character, so it can't be liked through 'isaura'.
  expect((await like(ada, '/pictures/pim-1.webp', 1)).errCode).not.toBe(0)
})

test('films can be asked for in parts', async () => {
  // Both ends of a byte range are included, so 0-1 means two bytes.
  const part = await new TestService().fetch('/pictures/isaura.mp4', { headers: { range: 'bytes=0-1' } })
  expect([part.status, (await part.arrayBuffer()).byteLength]).toEqual([206, 2])
  expect(part.headers.get('content-range')).toMatch(/^bytes 0-1\/\d+$/)
})

test('whoever has what the app asks for is featured, a few times a day', async () => {
  const { app, botId } = await creator()
  const submit = () => app.post('/bot/feature', { botId })
  // The character has no short bio yet, and its other texts are brief.
  expect((await submit()).errCode).toBe(400)
  // The required lengths come from the configuration that the app itself loads, so the test still
  // holds when they change.
  const config = JSON.parse((await app.post('/user/loadConfig')).data)
  const texts = {
    shortBio: 'b'.repeat(config.featuredCharacterBioLength),
    description: 'd'.repeat(config.featuredCharacterDescriptionLength),
    greeting: 'g'.repeat(config.featuredCharacterGreetingLength),
  }
  await app.post('/bot/update', { botId, ...texts, interests: ['Comedy'] })
  for (let i = 0; i < 5; i++) expect((await submit()).data.submitted).toBe(true)
  // The sixth attempt is turned down without an error. The remaining time is a full day, 24 × 60 ×
  // 60 × 1000 ms, which holds only if no time passes between the attempts.
  expect((await submit()).data).toMatchObject({ submitted: false, featuredUpdateResetRemainMs: 86_400_000 })
  const { characterInfo } = (await app.post('/character/v5/findOne', { targetId: botId })).data
  expect(characterInfo).toMatchObject({ reviewStatus: 32, visibility: 2 })
  const featured = await app.post('/character/v2/listSelfBot', { page: 1, pageSize: 20, visibility: 3, sortType: 2 })
  expect(featured.data.list).toMatchObject([{ userId: botId }])
})

test('films become moments of a character, and that of the main picture also makes it come alive', async () => {
  const { service, app, upload, botId } = await creator()
  const character = async () => (await app.post('/character/v5/findOne', { targetId: botId })).data.characterInfo
  const { backgroundUrl } = await character()
  const userId = (await app.post('/user/me')).data.user.userId
  /** Is finished. */
  const film = async (videoId: string, of: string) => {
    const url = `/uploads/${videoId}`
    // Writes the rows of a finished drawing straight into storage, so nothing has to be drawn.
    // `of` names the picture that the film was made from.
    service.storage.run('insert into drawing values (?, ?, ?, 0, 0, 0)', videoId, userId, videoId)
    const picture = [videoId, JSON.stringify({ of }), url, `${url}.webp`]
    service.storage.run('insert into drawnPicture values (?, 0, ?, ?, ?, 0)', ...picture)
    expect((await app.post('/bot/video/add', { botId, url, videoId })).errCode).toBe(0)
    return url
  }
  const moments = async () =>
    (await app.get('/character/video/v2', { botId, cursor: '0', subCursor: '0', pageSize: '9' })).data.videoList.map(
      ({ url }: { url: string }) => url,
    )
  const other = await film('other', await upload())
  expect(await moments()).toEqual([other])
  // Made from the background picture, so it becomes `motionVideoUrl` as well and is listed first.
  const main = await film('main', backgroundUrl)
  expect(await moments()).toEqual([main, other])
  expect((await character()).motionVideoUrl).toBe(main)
  // Deleting the main film must clear `motionVideoUrl` too, or it would still be listed as a
  // moment.
  for (const url of [main, other]) await app.post('/bot/video/delete', { botId, url })
  expect(await moments()).toEqual([])
})
