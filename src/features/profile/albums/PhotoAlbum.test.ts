/*
 * Runs albums in a started test app: one test loads somebody else's photos twice, the other stops
 * an upload halfway and starts the app a second time. Both get the app, the album and the uploads
 * from started, and the second replaces network.send so that it decides when an added photo is
 * answered.
 */
import { expect, test, vi } from 'vitest'
import { network, startApp } from '../../../../tests/startApp'
import { UserModel } from '../../../models'

async function started() {
  const app = await startApp()
  const { PhotoAlbum } = await import('./PhotoAlbum')
  const { albumUploads } = await import('./AlbumUploads')
  const openAlbum = (bot: UserModel) => new PhotoAlbum(() => bot, new AbortController().signal)
  return { ...app, openAlbum, albumUploads }
}

test("photos of somebody else's album are in order, also when they come from the device", async () => {
  const { signIn, openAlbum } = await started()
  await signIn()
  const { characters } = await import('../../../characters')
  const isaura = (await characters().find('isaura'))!
  await openAlbum(isaura).load()
  const again = openAlbum(isaura)
  await again.load()
  // isMoved needs ownership as well as a difference between list and order, so it stays false here
  // even while order is empty.
  expect([again.list.items.length > 1, again.isMoved]).toEqual([true, false])
})

test('photos on their way into an album survive the end of the app, and are added once', async () => {
  let uploads = 0
  vi.doMock('../../../media/uploadPicture', () => ({
    uploadPicture: async () => ({ url: `/uploads/${++uploads}`, reason: '' }),
  }))
  const added: unknown[] = []
  let isDown = true
  network.send = async (path, request) => {
    if (!path.includes('/bot/update')) return network.works(path, request)
    // The app ends before the answer arrives.
    if (isDown) return new Promise(() => {})
    added.push(JSON.parse(String(request.body)).photos[0].url)
    return Response.json({ errCode: 0, data: {} })
  }
  const first = await started()
  const creator = await first.signIn()
  const odo = UserModel.make({ userId: 'odo', creator })
  first.albumUploads().add(odo, ['data:image/jpeg;base64,AAAA', 'data:image/jpeg;base64,AAAB'])
  // The address shows that the first picture is uploaded while its update still hangs. The flush
  // then comes before the second start, which has to find that address.
  await expect.poll(() => first.albumUploads().waiting[0]!.url).toBe('/uploads/1')
  await first.boxes.data.flush()

  isDown = false
  const again = await started()
  again.openAlbum(odo)
  await expect.poll(() => again.albumUploads().waiting).toEqual([])
  // Two uploads in all: the first picture goes on with its stored address instead of being
  // uploaded again.
  expect([added, uploads]).toEqual([['/uploads/1', '/uploads/2'], 2])
  vi.doUnmock('../../../media/uploadPicture')
})
