/*
 * Orders pictures of somebody from a story who has an uploaded photo, and checks the price, the
 * limit, and the looks in the stored orders.
 */
import sharp from 'sharp'
import { expect, test } from 'vitest'
import { TestApp, TestService } from '../TestApp'

const mara = { name: 'Mara', age: 34, gender: 1, definition: 'She owns the bookshop.' }

test('a story gets as many pictures as were paid, of people who look like their photos', async () => {
  const service = new TestService(undefined, { GEMS: '100' })
  const app = new TestApp(service)
  await app.signIn()
  const portrait = sharp('service/cast/pictures/juno.webp')
  const face = await portrait.extract({ left: 105, top: 345, width: 540, height: 540 }).jpeg().toBuffer()
  const characters = [{ ...mara, referenceImageUrl: await app.upload(face) }]
  const order = (operationID: string, count: number, price: number) =>
    app.post('/role-play/img/ugc/generate', { operationID, count, price, targetType: 'character', characters })
  // Six pictures cost more than 20, and seven are too many even for 100 gems.
  expect((await order('a', 6, 20)).errCode).toBe(400)
  expect((await order('b', 7, 100)).errCode).toBe(400)
  const { taskId, requestedCount } = (await order('c', 2, 10)).data
  expect(requestedCount).toBe(2)
  // Only the two pictures for 10 were paid, so the refused orders took nothing.
  expect((await app.post('/user/me')).data.user.gems).toBe(90)
  const works = service.storage.all('select work from drawnPicture where drawingId = ?', taskId)
  // The definition tells only of a bookshop, so the pink hair comes from the photo, and both
  // pictures have to share it.
  expect(works.map(({ work }) => JSON.parse(String(work)).traits.hair.colour)).toEqual(['pink', 'pink'])
})
