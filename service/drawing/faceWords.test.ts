import sharp from 'sharp'
import { expect, test } from 'vitest'
import { Thread } from '../threads/Thread'
import { faceWords } from './faceWords'

test.each([
  ['isaura', 'long red hair, rosy skin'],
  ['juno', 'short pink hair, fair skin'],
  ['emre', 'short black hair, olive skin'],
  ['ngozi', 'long black hair, brown skin'],
  ['lazaro', 'short silver hair, tan skin'],
  ['hokusai', 'bald, fair skin'],
])('somebody who looks like %s has %s', async (id, words) => {
  const face = sharp(`service/cast/pictures/${id}.webp`).extract({ left: 105, top: 345, width: 540, height: 540 })
  expect(await faceWords(await face.jpeg().toBuffer(), new Thread())).toBe(words)
})

test('hair is found if there is room above it', async () => {
  const face = sharp('service/cast/pictures/thandeka-face.webp').jpeg()
  expect(await faceWords(await face.toBuffer(), new Thread())).toMatch(/black hair/)
})
