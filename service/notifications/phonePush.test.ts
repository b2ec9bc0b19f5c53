import { createVerify, generateKeyPairSync } from 'node:crypto'
import { afterEach, expect, test, vi } from 'vitest'
import { phonePushWith } from './phonePush'

afterEach(() => void vi.unstubAllGlobals())

const { publicKey, privateKey } = generateKeyPairSync('rsa', { modulusLength: 2048 })
const key = {
  project_id: 'lamps',
  client_email: 'lamps@example.org',
  private_key: String(privateKey.export({ type: 'pkcs8', format: 'pem' })),
  token_uri: 'https://example.org/token',
}
const notice = JSON.stringify({ userId: 'ada', botId: 'isaura', clientMsgId: '1', title: 'Isaura', text: 'Hello' })

test('a phone gets notices with a signed pass, which is renewed in time, until its app is removed', async () => {
  let now = Date.UTC(2026, 5, 1)
  const passes: string[] = []
  const sent: { url: string; pass: string | null; message: object }[] = []
  vi.stubGlobal('fetch', async (url: string, { body, headers }: RequestInit) => {
    if (url === key.token_uri) {
      passes.push(String((body as URLSearchParams).get('assertion')))
      return Response.json({ access_token: `pass ${passes.length}` })
    }
    const { message } = JSON.parse(String(body))
    sent.push({ url, pass: new Headers(headers).get('authorization'), message })
    return new Response(null, { status: message.token === 'removed' ? 404 : 200 })
  })
  const push = phonePushWith(key, () => now)
  expect(await push('phone', notice)).toBe(true)
  expect(await push('removed', notice)).toBe(false)
  now += 3_600_000
  await push('phone', notice)

  const [head, claims, signature] = passes[0]!.split('.')
  expect(createVerify('RSA-SHA256').update(`${head}.${claims}`).verify(publicKey, signature!, 'base64url')).toBe(true)
  expect(sent.map(({ pass }) => pass)).toEqual(['Bearer pass 1', 'Bearer pass 1', 'Bearer pass 2'])
  expect(sent[0]).toMatchObject({
    url: 'https://fcm.googleapis.com/v1/projects/lamps/messages:send',
    message: {
      notification: { title: 'Isaura', body: 'Hello' },
      data: { userId: 'ada', botId: 'isaura', clientMsgId: '1' },
    },
  })
})
