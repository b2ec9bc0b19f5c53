/** Sends events as they come. When nobody listens any more, `events` ends where it is. */
export function eventStream(events: AsyncGenerator<[name: string, data: object]>): Response {
  const encoder = new TextEncoder()
  const body = new ReadableStream<Uint8Array>({
    async pull(stream) {
      const { done, value } = await events.next()
      if (done) return stream.close()
      const [name, data] = value
      stream.enqueue(encoder.encode(`event: ${name}\ndata: ${JSON.stringify(data)}\n\n`))
    },
    async cancel() {
      await events.return(undefined)
    },
  })
  return new Response(body, { headers: { 'content-type': 'text/event-stream', 'cache-control': 'no-store' } })
}
