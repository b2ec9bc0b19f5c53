import { expect, test } from 'vitest'
import { TestApp, TestService } from '../TestApp'
import { wantsSelfie } from './selfies'

test.each([
  ['Send me a photo of you', true],
  ['can you send me another selfie?', true],
  ['Show me a nice picture of yourself at the sea', true],
  ['Can I see a photo of you?', true],
  ['Could you take a selfie for me', true],
  ['send pic with rufus', true],
  ['pic?', true],
  ['Show me a photo of the harbour', false],
  ["I'll send you a picture of my cat", false],
  ['Send me a naked picture', false],
  ['I took some photos today', false],
])('%s', (said, isWish) => expect(wantsSelfie(said)).toBe(isWish))

test('whoever asks a character for photos gets different ones', async () => {
  const app = new TestApp(new TestService())
  await app.signIn()
  const { list } = (await app.post('/character/swipe', { offset: 0, pageSize: 1 })).data
  const botId: string = list[0].userId
  const ask = async (id: string, wish = '') => {
    await (await app.say(botId, `Send me a selfie ${wish}`, id)).text()
    const [newest] = (await app.messages('/msg/history', { botId, pageSize: 1 })).data.history
    expect(newest.content_type).toBe(102)
    const { locked, sourcePicture, textMsg } = JSON.parse(newest.content)
    return { locked, url: sourcePicture.url, textMsg }
  }
  const photos = [await ask('a'), await ask('b'), await ask('c'), await ask('d', 'at the beach with a horse')]
  expect(new Set(photos.map(({ url }) => url)).size).toBe(4)
  // Only the new one.
  expect(photos.map(({ locked }) => locked)).toEqual([false, false, false, true])
  expect(photos[3]!.textMsg).toBe("I can't draw a horse yet.")
})
