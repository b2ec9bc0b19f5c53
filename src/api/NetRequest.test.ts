/*
 * Puts a fake `fetch` under `netRequest` and checks both ends of a request: what goes out, and
 * what result the caller gets for each kind of answer, silence or sign-out.
 */
import { createCipheriv } from 'node:crypto'
import { expect, test, vi } from 'vitest'
import { changeAccount, SessionEnded } from '../common/account'
import { log } from '../common/log'
import { settings } from '../common/settings'
import { netRequest } from './services'

const answers = (answer: () => Response | Promise<Response>) => {
  const fetch = vi.fn<(path: string, request: RequestInit) => Promise<Response>>(async () => answer())
  vi.stubGlobal('fetch', fetch)
  return fetch
}
/**
 * Builds the encrypted form of an answer, base64 text under `d`. The cipher needs a key of 32
 * bytes, and its first 16 characters serve as the initialization vector.
 */
function encrypted(json: unknown, key: string) {
  const cipher = createCipheriv('aes-256-cbc', key, key.slice(0, 16))
  return { d: cipher.update(JSON.stringify(json), 'utf8', 'base64') + cipher.final('base64') }
}
const envelope = { errCode: 0, errMsg: '', data: { name: 'Mia 🌸' }, timestamp: 5 }

// Only the fields named in a row are compared. A status of 500 around `errCode` 0 yields error
// code 500, since the HTTP status steps in when the service's own code is 0 or missing. Without a
// readable `errCode` the answer counts as a network error, as it does after a failed decryption.
test.each([
  ['a plain answer', () => Response.json(envelope), { result: true, data: envelope.data, timestamp: 5 }],
  [
    'an encrypted answer',
    () => Response.json(encrypted(envelope, settings.responseKey)),
    { result: true, data: envelope.data },
  ],
  [
    'an answer for another key',
    () => Response.json(encrypted(envelope, settings.messageResponseKey)),
    { result: false, errorCode: null },
  ],
  [
    'a refusal',
    () => Response.json({ errCode: 5, errMsg: 'No', title: 'Sorry' }),
    { result: false, errorCode: 5, errorMsg: 'No', title: 'Sorry', isNetworkError: false },
  ],
  ['a fault that calls itself a success', () => Response.json(envelope, { status: 500 }), { result: false }],
  ['no envelope', () => Response.json({ data: 1 }), { result: false, errorCode: null, isNetworkError: true }],
  [
    'somebody else in the place of the service',
    () => new Response('<h1>Bad gateway</h1>', { status: 502 }),
    { result: false, errorCode: 502, isNetworkError: true },
  ],
  [
    'no network',
    () => Promise.reject(new TypeError('fetch')),
    { result: false, errorCode: null, isNetworkError: true },
  ],
])('%s', async (_, answer, result) => {
  answers(answer)
  expect(await netRequest.post('/user/me')).toMatchObject(result)
})

test('a service that falls silent in the middle of its answer is given up', async () => {
  // The stream gives one chunk and never closes. That chunk restarts the timer, so the request
  // ends about 20 ms after it.
  answers(() => new Response(new ReadableStream({ start: stream => stream.enqueue(new TextEncoder().encode('{"d')) })))
  expect(await netRequest.post('/user/me', {}, { timeout: 20 })).toMatchObject({ result: false, isNetworkError: true })
})

test.each([
  ['without', {}],
  ['with', { signal: new AbortController().signal }],
])('requests %s a signal of their own end with the account', async (_, options) => {
  changeAccount('ada')
  // Settles only by rejecting with the signal's reason, so `SessionEnded` can come only from the
  // account's own signal.
  const silence = (_: string, { signal }: RequestInit) =>
    new Promise((_, reject) => signal?.addEventListener('abort', () => reject(signal.reason)))
  vi.stubGlobal('fetch', silence)
  // Must start while `ada` is signed in, because a request takes the account's signal when it is
  // called.
  const asked = netRequest.post('/user/me', {}, options)
  changeAccount('')
  await expect(asked).rejects.toThrow(SessionEnded)
})

test('what is asked for goes out in order, and stays out of the log', async () => {
  const lines: string[] = []
  log.addOutput(line => lines.push(line))
  const fetch = answers(() => Response.json(envelope))
  await netRequest.post('/user/me', { text: 'secret words', none: null, deep: { z: 2.0, a: null }, b: undefined })
  await netRequest.get('/user/list', { text: 'secret words', none: null, '': 1, cursor: 1, all: true })
  // Sorting and dropping empty values concern the top level only: `deep` keeps its order and its
  // `null`.
  expect(fetch.mock.calls[0]![1].body).toBe('{"deep":{"z":2,"a":null},"text":"secret words"}')
  // The entry with an empty name is dropped as well.
  expect(fetch.mock.calls[1]![0]).toBe(`${settings.apiUrl}/user/list?all=true&cursor=1&text=secret+words`)
  expect(lines).toHaveLength(2)
  // A log line lists the names of the inputs, so `text` may appear there but not its value.
  expect(lines.join()).not.toContain('secret')
})
