/** Streams events as they come, each as one chunk. Stops `events` when the client disconnects. */
export const eventStream = (events: AsyncGenerator<[name: string, data: object]>): Response =>
  new Response(streamed(written(events)), {
    headers: { 'content-type': 'text/event-stream', 'cache-control': 'no-store' },
  })

async function* written(events: AsyncGenerator<[name: string, data: object]>): AsyncGenerator<Uint8Array> {
  for await (const [name, data] of events)
    yield new TextEncoder().encode(`event: ${name}\ndata: ${JSON.stringify(data)}\n\n`)
}

export const streamed = (pieces: AsyncGenerator<Uint8Array>): ReadableStream<Uint8Array> =>
  new ReadableStream({
    async pull(stream) {
      const { done, value } = await pieces.next()
      if (done) stream.close()
      else stream.enqueue(value)
    },
    async cancel() {
      await pieces.return(undefined)
    },
  })
