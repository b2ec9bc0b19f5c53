/*
 * Feeds hand-written bytes to `decodeReply` and compares the events, or the code of the error,
 * that come out. `read` turns each argument into one chunk of the body and collects until the end,
 * so a test decides exactly where the data is split.
 */
import { expect, test } from 'vitest'
import { type ChatStreamEvent, decodeReply } from './ChatSseDecoder'

const bytes = (text: string) => new TextEncoder().encode(text)

async function read(...chunks: (string | Uint8Array)[]): Promise<ChatStreamEvent[]> {
  const body = new ReadableStream<Uint8Array>({
    start(controller) {
      for (const chunk of chunks) controller.enqueue(typeof chunk === 'string' ? bytes(chunk) : chunk)
      controller.close()
    },
  })
  const events: ChatStreamEvent[] = []
  for await (const event of decodeReply(body)) events.push(event)
  return events
}

test('reads the events it knows, however they are written', async () => {
  // The first chunk holds no event at all. The second uses CRLF and spreads its JSON over two
  // `data` lines, which are joined. Unknown names are dropped before their data is parsed, so `no
  // json` does no harm. The last event lacks its closing blank line and is never delivered.
  const events = await read(
    '\uFEFF: a comment\nid: 7\nretry: 10\n\n',
    'event:s\r\ndata:{"messageId":"m",\r\ndata:"content_type":101}\r\n\r\n',
    'event: message\ndata: {"a":1}\n\ndata: {"a":1}\n\nevent: other\ndata: no json\n\n',
    'event: d\ndata: {"message_id":"m","delta":"né 😀"}\n\n',
    'event: f\ndata: {"cut off":1}\n',
  )
  expect(events).toEqual([
    { type: 's', data: { messageId: 'm', message_id: 'm', content_type: 101 } },
    { type: 'd', data: { message_id: 'm', delta: 'né 😀' } },
  ])
})

test('a character may arrive in pieces', async () => {
  // The emoji has four bytes in UTF-8, so the decoder must hold on to incomplete characters
  // between chunks.
  const pieces = [...bytes('event: d\ndata: {"delta":"😀"}\n\n')].map(byte => Uint8Array.of(byte))
  expect(await read(...pieces)).toEqual([{ type: 'd', data: { delta: '😀' } }])
})

// Valid JSON that is no object is an invalid event, while broken JSON and broken UTF-8 share one
// code. The large event reaches the limit with its letters alone, before its end arrives.
test.each<[code: string, ...chunks: (string | Uint8Array)[]]>([
  ['invalid_event', 'event: s\ndata: [1]\n\n'],
  ['invalid_event', 'event: s\ndata: 3\n\n'],
  ['invalid_encoding', 'event: s\ndata: {"a":\n\n'],
  ['invalid_encoding', Uint8Array.of(0xff, 0xfe)],
  ['event_too_large', `event: d\ndata: {"delta":"${'a'.repeat(4_194_304)}`, '"}\n\n'],
])('%s ends the reply', async (code, ...chunks) => {
  await expect(read(...chunks)).rejects.toMatchObject({ code })
})

test('what came before something unreadable still counts, and the connection is given up', async () => {
  let cancelled = false
  const body = new ReadableStream<Uint8Array>({
    // Both events come in one chunk, so the first must be handed out before the second is parsed.
    // The body stays open, which lets the test see the cancellation.
    start: controller => controller.enqueue(bytes('event: d\ndata: {"a":1}\n\nevent: d\ndata: oops\n\n')),
    cancel: () => {
      cancelled = true
    },
  })
  const events = decodeReply(body)
  expect((await events.next()).value).toEqual({ type: 'd', data: { a: 1 } })
  await expect(events.next()).rejects.toMatchObject({ code: 'invalid_encoding' })
  expect(cancelled).toBe(true)
})
