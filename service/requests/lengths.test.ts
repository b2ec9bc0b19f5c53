import { expect, test } from 'vitest'
import { TestApp, TestService } from '../TestApp'
import { mostOfRequest } from './lengths'

const tooLong = { errCode: 413 }

test.each([
  ['a name that just fits', '/user/updateProfile', { name: '🌸'.repeat(40) }, { errCode: 0 }],
  ['a longer one', '/user/updateProfile', { name: 'a'.repeat(41) }, tooLong],
  ['a story in the place of an interest', '/user/interest/save', { interestIds: ['a'.repeat(30_000)] }, tooLong],
  ['a message of a whole book', '/chat/v2/llm/stream', { message: { content: 'a'.repeat(30_000) } }, tooLong],
])('%s', async (_, path, body, answer) => {
  const app = new TestApp(new TestService())
  await app.signIn()
  expect(await app.post(path, body)).toMatchObject(answer)
})

test('what is larger than any request is not read', async () => {
  let read = 0
  const body = new ReadableStream({
    pull(stream) {
      stream.enqueue(new Uint8Array(100_000))
      read += 100_000
    },
  })
  const request = { method: 'POST', body, duplex: 'half' } as RequestInit
  expect(await (await new TestService().fetch('/api/user/me', request)).json()).toMatchObject(tooLong)
  expect(read).toBeLessThan(2 * mostOfRequest)
})
