import sharp from 'sharp'
import { expect, test } from 'vitest'
import { mostOfRequest } from '../requests/lengths'
import { TestApp, TestService } from '../TestApp'

/** A minimal JPEG file, two by two pixels. */
const picture = [0xff, 0xd8, 0xff, 0xc0, 0, 11, 8, 0, 2, 0, 2, 1, 1, 17, 0, 0xff, 0xda, 0, 2, 1, 2, 3, 0xff, 0xd9]

async function signedIn(guest = 'guest', service = new TestService()) {
  const app = new TestApp(service)
  await app.signIn(guest)
  const announce = async () => (await app.messages('/file/get_upload_url', { contentType: 'image/jpeg' })).data
  const put = (url: string, bytes: number[]) => service.fetch(url, { method: 'PUT', body: new Uint8Array(bytes) })
  const isSafe = async (url: string) => (await app.post('/img/review', { url })).data.safe
  return { service, announce, put, isSafe }
}

test('a picture can be stored once, and belongs to whoever brought it', async () => {
  const { service, announce, put, isSafe } = await signedIn()
  const { uploadUrl, cdnUrl } = await announce()
  expect([await isSafe(cdnUrl), (await service.fetch(cdnUrl)).status]).toEqual([false, 404])
  expect((await put(uploadUrl, picture)).status).toBe(204)
  const stored = await service.fetch(cdnUrl)
  expect([stored.headers.get('content-type'), ...new Uint8Array(await stored.arrayBuffer())]).toEqual([
    'image/jpeg',
    ...picture,
  ])
  expect((await put(uploadUrl, picture)).ok).toBe(false)
  const other = await signedIn('other', service)
  expect([await isSafe(cdnUrl), await other.isSafe(cdnUrl)]).toEqual([true, false])

  const { uploadUrl: late } = await announce()
  service.now += 3_600_000
  expect((await put(late, picture)).ok).toBe(false)
})

test('a film arrives although it is large, but not where nobody waits for it', async () => {
  const { service, announce, put } = await signedIn()
  const film = Buffer.alloc(5 * mostOfRequest)
  film.write('ftypmp42', 4)
  const send = (url: string) => service.fetch(url, { method: 'PUT', body: film })
  const { uploadUrl, cdnUrl } = await announce()
  expect((await send(uploadUrl)).status).toBe(204)
  const stored = await service.fetch(cdnUrl)
  expect([stored.headers.get('content-type'), (await stored.arrayBuffer()).byteLength]).toEqual([
    'video/mp4',
    film.length,
  ])
  expect((await put('/uploads/guessed', picture)).status).toBe(400)
})

test.each([
  ['a page', [...Buffer.from('<html><script>alert(1)</script></html>')]],
  ['nothing', []],
  ['half a picture', picture.slice(0, -2)],
  ['a picture without a size', picture.with(8, 0)],
  ['a section without an end', [0xff, 0xd8, 0xff, 0xe0, 0, 0, 0xff, 0xd9]],
])('%s is refused', async (_, bytes) => {
  const { announce, put } = await signedIn()
  expect((await put((await announce()).uploadUrl, bytes)).status).toBe(400)
})

test('a picture that the user has chosen becomes an icon on the home screen, and nothing from elsewhere', async () => {
  const { service, announce, put } = await signedIn()
  const { uploadUrl, cdnUrl } = await announce()
  const photo = sharp({ create: { width: 9, height: 9, channels: 3, background: 'red' } })
  await put(uploadUrl, [...(await photo.jpeg().toBuffer())])
  const iconFor = async (picture: string) => {
    const manifest = await (await service.fetch(`/home-screen/isaura?picture=${encodeURIComponent(picture)}`)).json()
    return manifest.icons[0].src as string
  }
  const icon = await service.fetch(await iconFor(cdnUrl))
  const { format, width } = await sharp(await icon.arrayBuffer()).metadata()
  expect([format, width]).toEqual(['png', 240])
  expect(await iconFor('https://elsewhere.example/a.png')).toBe('/pictures/isaura-face.webp')
})
